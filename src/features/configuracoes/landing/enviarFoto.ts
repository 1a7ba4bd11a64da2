import type { PerfilFoto } from '@/components/foto/perfis';
import { prepararFoto } from '@/components/foto/preparar';
import { executarUploadFotoComRetry } from '@/components/foto/repetir';
import type { Relato } from '@/components/tela/useAcoesPainel';
import { apagarCopia } from '@/lib/device/envio';
import { ErroAcessoFotos, type ImagemEscolhida } from '@/lib/device/imagens';
import { uploadImagemConfiguracaoMobile } from '@/services/configuracoesUpload';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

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

/** Null when the user gave up in the gallery; a warning where the phone doesn't open it. */
export async function comAcessoAsFotos<T>(
  escolher: () => Promise<T>,
  mensagem: string,
): Promise<{ escolha: T } | { recusa: Relato }> {
  try {
    return { escolha: await escolher() };
  } catch (falha) {
    if (!(falha instanceof ErroAcessoFotos)) throw new Error();
    return { recusa: { tipo: 'warning', titulo: 'Permissão necessária', mensagem } };
  }
}
