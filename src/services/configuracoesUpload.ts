import { criarUpload, normalizarUrlImagem, type ImagemEnviada } from './admin/imagens';
import { criarModuloApi, type OpcoesModulo } from './nucleo/moduloApi';

const textos: OpcoesModulo = { semSlug: 'Slug da empresa não informado.', campos: [] };

const enviar = criarUpload({
  ...criarModuloApi({ ...textos, mensagens: ['error', 'message'] }),
  trecho: 180,
});

export type TipoImagemConfiguracao = 'empresa-logo' | 'empresa-capa' | 'landing-foto';

/** Sends one of the settings' pictures, already cropped and compressed. Without an address it failed. */
export async function uploadImagemConfiguracaoMobile(
  slug: string,
  token: string,
  tipo: TipoImagemConfiguracao,
  uri: string,
  mimeType = 'image/jpeg',
): Promise<ImagemEnviada> {
  const resposta = await enviar(slug, token, tipo, { uri, type: mimeType });
  if (!resposta.url) throw new Error('O servidor não retornou a URL da imagem.');
  return resposta;
}

const hero = criarModuloApi({
  ...textos,
  mensagens: ['error'],
  reserva: 'Não foi possível gerar a imagem do celular.',
});

/** Has the phone's hero picture made from the one for computers. */
export const gerarHeroMobileAutomaticoMobile = (
  slug: string,
  token: string,
  url_web: string,
): Promise<string> =>
  hero.tentar(async () => {
    const { url_mobile } = await hero.chamar<{ url_mobile?: unknown }>(
      slug,
      token,
      'mobile-admin/landing-hero/mobile-auto',
      { metodo: 'POST', repetivel: true, corpo: { url_web }, cabecalhos: { Accept: 'application/json' } },
    );
    const url = normalizarUrlImagem(hero.normalizarSlug(slug), url_mobile, 'empresa');
    if (!url) throw new Error('O servidor não retornou a imagem do celular.');
    return url;
  });
