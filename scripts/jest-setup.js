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

// The phone's uploader: it sends files of this machine over real HTTP, as the phone sends its own.
jest.mock('expo-file-system', () => ({
  UploadType: { BINARY_CONTENT: 0, MULTIPART: 1 },
  File: jest.requireActual('./jest-arquivo').Arquivo,
  Directory: { pickDirectoryAsync: jest.fn() },
}));
