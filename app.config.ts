import type { ExpoConfig } from 'expo/config';

/**
 * Build settings. Each has a default that makes the local run work; a release build must name the
 * service's address (see src/lib/configuracao.ts, which reads them).
 */
const config: ExpoConfig = {
  name: 'QAV Duzava',
  slug: 'qav-duzava',
  scheme: 'qavduzava',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'web'],
  icon: './assets/icon.png',
  backgroundColor: '#f3f8fa',
  android: {
    package: 'br.com.qavduzava.app',
    adaptiveIcon: {
      foregroundImage: './assets/icon-foreground.png',
      backgroundImage: './assets/icon-background.png',
      monochromeImage: './assets/icon-monochrome.png',
      backgroundColor: '#14b8a6',
    },
    permissions: [
      'android.permission.INTERNET',
      'android.permission.POST_NOTIFICATIONS',
      'android.permission.VIBRATE',
    ],
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.CAMERA',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
    softwareKeyboardLayoutMode: 'resize',
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    'expo-router',
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 288, backgroundColor: '#cdf3ee', resizeMode: 'contain' },
    ],
    [
      'expo-font',
      {
        fonts: ['400Regular', '500Medium', '600SemiBold', '700Bold'].map(
          (face) => `node_modules/@expo-google-fonts/gabarito/${face}/Gabarito_${face}.ttf`,
        ),
      },
    ],
    [
      'expo-notifications',
      { icon: './assets/notification.png', color: '#0f9f90', defaultChannel: 'default' },
    ],
    ['expo-image-picker', { cameraPermission: false, microphonePermission: false }],
    ['expo-secure-store', { configureAndroidBackup: true }],
    './scripts/plugin-links',
  ],
  experiments: { typedRoutes: false, reactCompiler: true },
  extra: {
    /** The service's base URL. Empty means the local service of `npm start`. */
    urlServico: process.env.QAV_URL_SERVICO ?? '',
    /** Switches the diagnostic step log on. */
    debugLogin: process.env.QAV_DEBUG_LOGIN ?? '',
    eas: { projectId: process.env.QAV_PROJETO_PUSH ?? '' },
  },
};

export default config;
