/** The browser serves development only and has no secure storage: its values are readable by the page. */
const PREFIXO = 'duzava-seguro:';

export class ErroDecifrar extends Error {}

export async function lerSeguro(chave: string): Promise<string | null> {
  return window.localStorage.getItem(PREFIXO + chave);
}

export async function gravarSeguro(chave: string, texto: string): Promise<void> {
  window.localStorage.setItem(PREFIXO + chave, texto);
}

export async function removerSeguro(chave: string): Promise<void> {
  window.localStorage.removeItem(PREFIXO + chave);
}
