import { segmento } from '@/services/nucleo/moduloApi';
import { comoRegistro, comoRegistros } from '@/services/nucleo/respostas';

import { chamar, criarChamada, normalizarSlug, type Marcador, type Numerico } from './chamada';
import { normalizarUrlImagem, prepararUrlParaBanco } from './imagens';

/** The look and the texts of the company's public page. A text that was never set is null. */
export interface TemaLanding {
  tema_base?: string | null;
  /** "premium", "clean" or "impacto". */
  estilo_visual?: string | null;
  cor_primaria?: string | null;
  cor_secundaria?: string | null;
  cor_destaque?: string | null;
  cor_fundo?: string | null;
  cor_texto?: string | null;
  fonte_titulo?: string | null;
  fonte_texto?: string | null;
  raio_borda?: string | null;
  /** "leve", "media" or "forte". */
  intensidade_sombra?: string | null;
  /** "full", "split" or "center". */
  hero_layout?: string | null;
  hero_kicker?: string | null;
  hero_titulo?: string | null;
  hero_subtitulo?: string | null;
  servicos_titulo?: string | null;
  servicos_subtitulo?: string | null;
  sobre_titulo?: string | null;
  sobre_texto?: string | null;
  profissionais_titulo?: string | null;
  profissionais_subtitulo?: string | null;
  galeria_titulo?: string | null;
  galeria_subtitulo?: string | null;
  contato_titulo?: string | null;
  contato_texto?: string | null;
  hero_bg_url?: string | null;
  hero_fg_url?: string | null;
  hero_overlay_color?: string | null;
  hero_overlay_opacidade?: Numerico;
  hero_sombra_inferior_opacidade?: Numerico;
  mostrar_servicos?: Marcador;
  mostrar_galeria?: Marcador;
  mostrar_sobre?: Marcador;
  mostrar_profissionais?: Marcador;
  mostrar_produtos?: Marcador;
  mostrar_avaliacoes?: Marcador;
}

/** Which pictures the company's public page shows, and whether it is published. */
export interface ConfiguracaoLanding {
  ativa?: Marcador;
  /** "capa", "png" or "nenhuma". */
  hero_visual_modo?: string | null;
  hero_png_url?: string | null;
  hero_mobile_url?: string | null;
  mostrar_imagem_sobre?: Marcador;
  mostrar_imagem_contato?: Marcador;
  /** "auto", "selecionada" or "nenhuma". */
  sobre_imagem_origem?: string | null;
  contato_imagem_origem?: string | null;
  sobre_foto_id?: Numerico;
  contato_foto_id?: Numerico;
  /** Each section's image has two names that hold the same. */
  sobre_imagem_url?: string | null;
  imagem_sobre_url?: string | null;
  contato_imagem_url?: string | null;
  imagem_contato_url?: string | null;
}

/** A picture of the company's public page. */
export interface FotoLanding {
  id: number;
  imagem_url?: string | null;
  titulo?: string | null;
  descricao?: string | null;
  tipo?: string | null;
  /** "galeria_publica", "imagem_sobre" or "imagem_contato". */
  finalidade?: string | null;
  ordem?: Numerico;
  ativa?: Marcador;
}

type Corpo = Record<string, unknown>;

/** A saved picture stands in `foto`, in `data` or in the reply itself. */
export type RespostaFotoLanding = Partial<FotoLanding> & {
  foto?: FotoLanding | null;
  data?: FotoLanding | null;
};

/** The record under its own name, under the same name in `data`, or the reply itself. */
function extrair<T extends object>(resposta: unknown, campo: string): T {
  const corpo = comoRegistro<Corpo>(resposta);
  return (corpo[campo] || (corpo.data as Corpo | undefined)?.[campo] || corpo) as T;
}

/** Past every cache: what was just saved must be what is read. */
const semCache = (params: Record<string, unknown> = {}) => ({
  cabecalhos: { 'Cache-Control': 'no-cache', Pragma: 'no-cache' },
  params: { ...params, _t: Date.now() },
});

/** The titles have no length limit, and a save writes them back as they were read. */
const chamarTema = criarChamada({
  hero_titulo: 'longo',
  servicos_titulo: 'longo',
  sobre_titulo: 'longo',
  profissionais_titulo: 'longo',
  galeria_titulo: 'longo',
  contato_titulo: 'longo',
});

export const buscarLandingTemaAdminMobile = async (slug: string, token: string) =>
  extrair<TemaLanding>(await chamarTema(slug, token, 'landing-tema'), 'tema');

export const atualizarLandingTemaAdminMobile = async (slug: string, token: string, tema: TemaLanding) =>
  comoRegistro<Corpo>(await chamar(slug, token, 'landing-tema', { metodo: 'PUT', corpo: tema }));

export const buscarLandingConfigAdminMobile = async (slug: string, token: string) =>
  extrair<ConfiguracaoLanding>(await chamar(slug, token, 'landing-config', semCache()), 'config');

export const atualizarLandingConfigAdminMobile = async (
  slug: string,
  token: string,
  config: ConfiguracaoLanding,
) => comoRegistro<Corpo>(await chamar(slug, token, 'landing-config', { metodo: 'PUT', corpo: config }));

export async function listarLandingFotosAdminMobile(slug: string, token: string): Promise<FotoLanding[]> {
  const resposta = await chamar<Corpo | null>(
    slug,
    token,
    'landing-fotos',
    semCache({ finalidade: 'todas' }),
  );
  const empresa = normalizarSlug(slug);
  return comoRegistros<FotoLanding>(resposta?.fotos ?? resposta?.data ?? resposta).map((foto) => ({
    ...foto,
    imagem_url: normalizarUrlImagem(empresa, foto.imagem_url, 'empresa'),
  }));
}

export const criarLandingFotoAdminMobile = async (
  slug: string,
  token: string,
  foto: Omit<FotoLanding, 'id'>,
): Promise<RespostaFotoLanding> =>
  comoRegistro(
    await chamar(slug, token, 'landing-fotos', {
      metodo: 'POST',
      // A section's own picture takes the place of the one before it.
      repetivel: foto.finalidade !== 'galeria_publica',
      corpo: { ...foto, imagem_url: prepararUrlParaBanco(slug, foto.imagem_url) },
    }),
  );

/** Changes the given fields. A picture that isn't among them stays. */
export const atualizarLandingFotoAdminMobile = async (
  slug: string,
  token: string,
  id: number,
  campos: Partial<FotoLanding>,
): Promise<RespostaFotoLanding> =>
  comoRegistro(
    await chamar(slug, token, `landing-fotos/${segmento(id)}`, {
      metodo: 'PUT',
      corpo:
        campos.imagem_url === undefined
          ? campos
          : { ...campos, imagem_url: prepararUrlParaBanco(slug, campos.imagem_url) },
    }),
  );

export const excluirLandingFotoAdminMobile = (slug: string, token: string, id: number) =>
  chamar(slug, token, `landing-fotos/${segmento(id)}`, { metodo: 'DELETE' });
