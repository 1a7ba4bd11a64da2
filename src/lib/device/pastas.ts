import { Directory } from 'expo-file-system';

/** Asks for a folder and writes a new UTF-8 document into it. A failure to create or write it rejects. */
export async function gravarTextoEmPastaEscolhida(
  nome: string,
  texto: string,
  tipoMime: string,
): Promise<'gravado' | 'cancelado'> {
  let pasta: Directory;
  try {
    pasta = await Directory.pickDirectoryAsync();
  } catch (erro) {
    if ((erro as { code?: string })?.code === 'ERR_PICKER_CANCELLED') return 'cancelado';
    throw erro;
  }
  pasta.createFile(nome, tipoMime).write(texto);
  return 'gravado';
}
