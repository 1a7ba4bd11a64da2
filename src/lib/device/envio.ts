import { Directory, File, Paths } from 'expo-file-system';

export interface ArquivoParaEnviar {
  url: string;
  /** The local file, as the picture picker or `prepararImagem` gave it. */
  uri: string;
  /** The form field that carries the file. */
  campo: string;
  /** For a file that has no name of its own, as in the browser; the phone sends the file's. */
  nome?: string;
  tipo: string;
  cabecalhos?: Record<string, string>;
  /** Further form fields. */
  campos?: Record<string, string>;
}

export interface RespostaEnvio {
  status: number;
  corpo: string;
}

/**
 * POSTs a local file as a multipart form. Any HTTP status is an answer; only a failed connection rejects. This way it goes
 * through the app's own HTTP client, which sends it once: the file system's uploader brings one that sends it again when
 * the line breaks, and Expo's `fetch` takes no files by their address.
 */
export async function enviarArquivo(envio: ArquivoParaEnviar): Promise<RespostaEnvio> {
  const formulario = new FormData();
  for (const [campo, valor] of Object.entries(envio.campos ?? {})) formulario.append(campo, valor);
  const arquivo = { uri: envio.uri, name: new File(envio.uri).name, type: envio.tipo };
  formulario.append(envio.campo, arquivo as unknown as Blob);
  return new Promise((resolver, rejeitar) => {
    const pedido = new XMLHttpRequest();
    pedido.open('POST', envio.url);
    // No cookies, as the app's other requests.
    pedido.withCredentials = false;
    for (const [nome, valor] of Object.entries(envio.cabecalhos ?? {})) pedido.setRequestHeader(nome, valor);
    pedido.onload = () => resolver({ status: pedido.status, corpo: pedido.responseText });
    pedido.onerror = pedido.ontimeout = () => rejeitar(new Error('No answer came.'));
    pedido.send(formulario);
  });
}

/** Removes the copy that the app keeps of a picked or prepared file. The user's own file stays. */
export function apagarCopia(uri: string): void {
  try {
    if (uri.startsWith(Paths.cache.uri)) new File(uri).delete();
  } catch {
    // Gone already, or no copy of ours.
  }
}

/** Where answers were kept once, and where a picked or prepared file stays when the app is closed during its upload. */
const SOBRAS = ['http-cache', 'ImagePicker', 'ImageManipulator', 'DocumentPicker'];

/** Clients' photos may lie there. Only as the app starts: nothing is picked yet. */
export function apagarSobras(): void {
  for (const nome of SOBRAS) {
    try {
      const pasta = new Directory(Paths.cache, nome);
      if (pasta.exists) pasta.delete();
    } catch {
      // The next start tries again.
    }
  }
}
