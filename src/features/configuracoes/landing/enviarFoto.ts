import type { PerfilFoto } from '@/components/foto/perfis';
import { prepararFoto } from '@/components/foto/preparar';
import { executarUploadFotoComRetry } from '@/components/foto/repetir';
import { apagarCopia } from '@/lib/device/envio';
import { ErroAcessoFotos, type ImagemEscolhida } from '@/lib/device/imagens';
import { uploadImagemConfiguracaoMobile } from '@/services/configuracoesUpload';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';

/** Crops, compresses and sends a picked picture; gives the address that the page can show. */
export async function enviarFotoLanding(
  { slug, token }: AcessoPainel,
  imagem: ImagemEscolhida,
  perfil: PerfilFoto,
): Promise<string> {
  try {
    // The phone's own words about a picture that it can't read are of no use to anybody.
    const preparada = await prepararFoto(imagem, perfil).catch(() => {
      throw new Error();
    });
    try {
      const { url } = await executarUploadFotoComRetry(
        () => uploadImagemConfiguracaoMobile(slug, token, 'landing-foto', preparada.uri, preparada.type),
        perfil.tentativas,
      );
      return url;
    } finally {
      apagarCopia(preparada.uri);
    }
  } finally {
    apagarCopia(imagem.uri);
  }
}

/**
 * Opens the gallery, before anything is sent: what is closed without a choice was no action. Never rejects; null where
 * it didn't open, which it says.
 */
export async function abrirGaleria<T>(
  escolher: () => Promise<T>,
  semAcesso: string,
  falha: { titulo: string; mensagem: string },
): Promise<T | null> {
  const daSessao = marcarSessao();
  try {
    return await escolher();
  } catch (erro) {
    if (!daSessao()) return null;
    void dialogos.avisar(
      erro instanceof ErroAcessoFotos
        ? { tipo: 'warning', titulo: 'Permissão necessária', mensagem: semAcesso }
        : { tipo: 'error', ...falha },
    );
    return null;
  }
}
