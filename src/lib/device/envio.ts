import { Directory, File, Paths, UploadType } from 'expo-file-system';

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

/** POSTs a local file as a multipart form. Any HTTP status is an answer; only a failed connection rejects. */
export async function enviarArquivo(envio: ArquivoParaEnviar): Promise<RespostaEnvio> {
  const { status, body } = await new File(envio.uri).upload(envio.url, {
    httpMethod: 'POST',
    uploadType: UploadType.MULTIPART,
    fieldName: envio.campo,
    mimeType: envio.tipo,
    headers: envio.cabecalhos,
    parameters: envio.campos,
  });
  return { status, corpo: body };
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
