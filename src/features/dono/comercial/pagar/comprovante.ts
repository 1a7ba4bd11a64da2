/*
 * Lets the owner pick a receipt as a photo or as a PDF and returns either in the same shape of
 * address, name and MIME type. Both pickers give null when nothing was picked, and both delete the
 * picked copy of a file that they refuse for its size.
 */
import { prepararFoto } from '@/components/foto/preparar';
import { escolherDocumento } from '@/lib/device/documentos';
import { apagarCopia } from '@/lib/device/envio';
import { ErroAcessoFotos, escolherImagem } from '@/lib/device/imagens';
import type { ArquivoComprovante } from '@/services/dono/parceiros';

const LIMITE_BYTES = 10 * 1024 * 1024;
const QUALIDADE = 0.85;

function conferirTamanho({ uri, tamanho }: { uri: string; tamanho?: number }) {
  // A missing or zero size passes, as there is nothing to compare. The limit itself, 10485760
  // bytes, is still accepted.
  if (!tamanho || tamanho <= LIMITE_BYTES) return;
  apagarCopia(uri);
  throw new Error('O comprovante pode ter no máximo 10 MB.');
}

/** A photo or a screenshot of the receipt; null when the owner gives up. */
export async function escolherFotoComprovante(): Promise<ArquivoComprovante | null> {
  try {
    const foto = await escolherImagem({ qualidade: QUALIDADE });
    if (!foto) return null;
    conferirTamanho(foto);
    // The phone's own words about a picture that it can't read are of no use to anybody.
    const nova = await prepararFoto(foto, { qualidadeGaleria: QUALIDADE }).catch(() => null);
    // After a failed preparation nova is null, so the picked copy goes. If the same uri comes
    // back, that file is the result and must stay.
    if (nova?.uri !== foto.uri) apagarCopia(foto.uri);
    if (!nova) throw new Error('Não foi possível abrir a foto. Escolha outra.');
    return { uri: nova.uri, nome: foto.nome || 'comprovante.jpg', mime: nova.type };
  } catch (falha) {
    // The errors thrown inside the try land here too and pass through unchanged.
    if (!(falha instanceof ErroAcessoFotos)) throw falha;
    throw new Error('Permita o acesso às fotos para anexar o comprovante.');
  }
}

export const PDF = 'application/pdf';

export async function escolherPdfComprovante(): Promise<ArquivoComprovante | null> {
  const documento = await escolherDocumento({ tipos: [PDF] });
  if (!documento) return null;
  conferirTamanho(documento);
  return { uri: documento.uri, nome: documento.nome || 'comprovante.pdf', mime: PDF };
}
