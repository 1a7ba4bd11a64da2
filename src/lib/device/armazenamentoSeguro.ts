import * as SecureStore from 'expo-secure-store';
import { criarCofre } from './cofre';

export { ErroDecifrar } from './cofre';

const cofre = criarCofre({
  ler: (chave) => SecureStore.getItemAsync(chave),
  gravar: (chave, valor) => SecureStore.setItemAsync(chave, valor),
  remover: (chave) => SecureStore.deleteItemAsync(chave),
});

/** Null when there is none; an ErroDecifrar when the entry is there but can no longer be decrypted. */
export const lerSeguro = cofre.ler;
export const gravarSeguro = cofre.gravar;
export const removerSeguro = cofre.remover;
