import AsyncStorage from '@react-native-async-storage/async-storage';

/** The device's plain key-value storage. Never for tokens or passwords: those go to armazenamentoSeguro. */

export function lerTexto(chave: string): Promise<string | null> {
  return AsyncStorage.getItem(chave);
}

export function gravarTexto(chave: string, texto: string): Promise<void> {
  return AsyncStorage.setItem(chave, texto);
}

export function removerTexto(chave: string): Promise<void> {
  return AsyncStorage.removeItem(chave);
}
