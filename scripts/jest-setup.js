/* global jest */
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// The phone's secure store, kept in memory. It refuses the same keys.
jest.mock('expo-secure-store', () => {
  const valores = new Map();
  const aceita = (chave) => {
    if (!/^[\w.-]+$/.test(chave)) throw new Error(`Invalid key provided to SecureStore: ${chave}`);
    return chave;
  };
  return {
    getItemAsync: jest.fn(async (chave) => valores.get(aceita(chave)) ?? null),
    setItemAsync: jest.fn(async (chave, valor) => void valores.set(aceita(chave), valor)),
    deleteItemAsync: jest.fn(async (chave) => void valores.delete(aceita(chave))),
  };
});

jest.mock('expo-file-system', () => ({
  File: jest.requireActual('./jest-arquivo').Arquivo,
  Directory: { pickDirectoryAsync: jest.fn() },
}));
// The phone's request: it sends files of this machine over real HTTP, as the phone sends its own. Axios settles its way of
// asking as it is loaded, and would take this one.
require('axios');
globalThis.XMLHttpRequest = require('./jest-arquivo').PedidoComFormulario;
globalThis.FormData = require('react-native/Libraries/Network/FormData').default;

// However slow the machine, a reply comes before the app stops waiting for it. Where a test wants it late:
// `jest.mocked(dentroDe).mockResolvedValueOnce(undefined)`.
jest.mock('../src/lib/dentroDe', () => ({ dentroDe: jest.fn((ms, pedido) => pedido) }));
// Likewise a page opens with all that it waits for.
jest.mock('../src/components/tela/useVista', () => {
  const { usePrimeiraVista } = jest.requireActual('../src/components/tela/useVista');
  return { usePrimeiraVista: (pronta, chegando) => usePrimeiraVista(pronta, chegando, 600_000) };
});

// The phone's calendar and clock: closed without a choice, unless a test chooses.
jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(({ onDismiss }) => onDismiss()), dismiss: jest.fn() },
}));

// The picture picker, closed likewise; the pictures that a test chooses are "prepared" as they are.
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({ canceled: true, assets: null })),
}));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
  ImageManipulator: {
    manipulate: jest.fn((uri) => {
      const contexto = { crop: jest.fn(), resize: jest.fn(), release: jest.fn() };
      const saveAsync = jest.fn(async () => ({ uri, width: 100, height: 100 }));
      return Object.assign(contexto, { renderAsync: async () => ({ saveAsync, release: jest.fn() }) });
    }),
  },
}));

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));

jest.mock('expo-notifications', () => {
  const assinar = () => jest.fn(() => ({ remove: jest.fn() }));
  return {
    AndroidImportance: { MAX: 7 },
    setNotificationChannelAsync: jest.fn(async () => null),
    setNotificationHandler: jest.fn(),
    getPermissionsAsync: jest.fn(async () => ({ status: 'granted' })),
    requestPermissionsAsync: jest.fn(async () => ({ status: 'granted' })),
    getExpoPushTokenAsync: jest.fn(async () => ({ type: 'expo', data: 'token-push-de-teste' })),
    getLastNotificationResponse: jest.fn(() => null),
    addNotificationReceivedListener: assinar(),
    addNotificationResponseReceivedListener: assinar(),
  };
});

// A phone with a status bar and a gesture bar.
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

// The icons' font is there from the start, and animations end as they begin.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));
Object.defineProperty(require('react-native').Platform, 'isDisableAnimations', { get: () => true });

// A small phone, with its texts at their usual size.
const janela = { width: 360, height: 780, scale: 3, fontScale: 1 };
require('react-native').Dimensions.set({ window: janela, screen: janela });
