import type { ExpoConfig } from 'expo/config';

const fonte = (fontFamily: string, arquivo: string, weight = 400) => ({
  fontFamily,
  fontDefinitions: [{ path: `node_modules/${arquivo}`, weight }],
});

const urlServico = process.env.QAV_URL_SERVICO ?? '';

/** What expo-notifications brings for planned notifications and for a number on the icon: the app has neither. */
const SEM_USO_NOS_AVISOS = [
  'android.permission.RECEIVE_BOOT_COMPLETED',
  'android.permission.READ_APP_BADGE',
  'com.anddoes.launcher.permission.UPDATE_COUNT',
  'com.htc.launcher.permission.READ_SETTINGS',
  'com.htc.launcher.permission.UPDATE_SHORTCUT',
  'com.huawei.android.launcher.permission.CHANGE_BADGE',
  'com.huawei.android.launcher.permission.READ_SETTINGS',
  'com.huawei.android.launcher.permission.WRITE_SETTINGS',
  'com.majeur.launcher.permission.UPDATE_BADGE',
  'com.oppo.launcher.permission.READ_SETTINGS',
  'com.oppo.launcher.permission.WRITE_SETTINGS',
  'com.sec.android.provider.badge.permission.READ',
  'com.sec.android.provider.badge.permission.WRITE',
  'com.sonyericsson.home.permission.BROADCAST_BADGE',
  'com.sonymobile.home.permission.PROVIDER_INSERT_BADGE',
  'me.everything.badger.permission.BADGE_COUNT_READ',
  'me.everything.badger.permission.BADGE_COUNT_WRITE',
];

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
    /** One more for each release: the store refuses a number that it already has. */
    versionCode: 1,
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
      ...SEM_USO_NOS_AVISOS,
    ],
    softwareKeyboardLayoutMode: 'resize',
    // Android hands out no push token without it.
    googleServicesFile: process.env.QAV_GOOGLE_SERVICES || undefined,
  },
  web: { bundler: 'metro', output: 'single', lang: 'pt-BR', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-router', { sitemap: false }],
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 288, backgroundColor: '#cdf3ee', resizeMode: 'contain' },
    ],
    [
      'expo-font',
      {
        // By name and weight, because Android slants only such fonts for italics.
        android: {
          fonts: [
            ...['400Regular', '500Medium', '600SemiBold', '700Bold'].map((face) =>
              fonte(
                `Gabarito_${face}`,
                `@expo-google-fonts/gabarito/${face}/Gabarito_${face}.ttf`,
                parseInt(face, 10),
              ),
            ),
            fonte('ionicons', '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
          ],
        },
      },
    ],
    [
      'expo-notifications',
      { icon: './assets/notification.png', color: '#0f9f90', defaultChannel: 'default' },
    ],
    ['expo-image-picker', { cameraPermission: false, microphonePermission: false }],
    ['expo-secure-store', { configureAndroidBackup: true }],
    './scripts/plugin-links',
    './scripts/plugin-textos',
    './scripts/plugin-teclados',
    './scripts/plugin-pedidos',
    './scripts/plugin-assinatura',
    // An installed app refuses plain HTTP, unless it is built for such an address.
    ['expo-build-properties', { android: { usesCleartextTraffic: urlServico.startsWith('http://') } }],
  ],
  experiments: { typedRoutes: false, reactCompiler: true },
  extra: {
    /** The service's base URL. Empty means the local service of `npm start`. */
    urlServico,
    /** Switches the diagnostic step log on. */
    debugLogin: process.env.QAV_DEBUG_LOGIN ?? '',
    eas: { projectId: process.env.QAV_PROJETO_PUSH ?? '' },
  },
};

export default config;
