import { paraBoolean } from '@/lib/valores';
import type { TemaLanding } from '@/services/admin/landing';

import { limitarFracao, sanitizarCorHex } from '../cores';
import { presetDoTema } from './temas';
import { CAMPOS_TEXTO_LANDING, TEXTOS_TEMA, type CampoTextoLanding } from './textosTemas';

const FLAGS = [
  'mostrar_servicos',
  'mostrar_galeria',
  'mostrar_sobre',
  'mostrar_profissionais',
  'mostrar_produtos',
  'mostrar_avaliacoes',
] as const;
export type SecaoVisivel = (typeof FLAGS)[number];

export type CampoCorLanding =
  'cor_primaria' | 'cor_secundaria' | 'cor_destaque' | 'cor_fundo' | 'cor_texto' | 'hero_overlay_color';

/** Fields that hold one of a few values. */
export type CampoEscolha =
  'estilo_visual' | 'hero_layout' | 'raio_borda' | 'intensidade_sombra' | 'fonte_titulo' | 'fonte_texto';

/**
 * The page's look and texts as they are edited. A text that the page never had is null until somebody types in it;
 * an empty one is hidden. An empty main or secondary colour is the booking page's.
 */
export type TemaEditado = Record<CampoTextoLanding, string | null> &
  Record<SecaoVisivel, boolean> &
  Record<CampoCorLanding | CampoEscolha | 'tema_base' | 'hero_bg_url' | 'hero_fg_url', string> &
  Record<'hero_overlay_opacidade' | 'hero_sombra_inferior_opacidade', number>;

const cheio = (valor: unknown, padrao: string): string => String(valor ?? '') || padrao;
const fracao = (valor: unknown, padrao: number): number => limitarFracao(valor ?? padrao);

const campos = <C extends string, V>(nomes: readonly C[], valor: (nome: C) => V) =>
  Object.fromEntries(nomes.map((nome) => [nome, valor(nome)])) as Record<C, V>;

export const lerTemaLanding = (tema: TemaLanding): TemaEditado => ({
  tema_base: cheio(tema.tema_base, 'auto'),
  estilo_visual: cheio(tema.estilo_visual, 'premium'),
  cor_primaria: cheio(tema.cor_primaria, ''),
  cor_secundaria: cheio(tema.cor_secundaria, ''),
  cor_destaque: cheio(tema.cor_destaque, '#2563eb'),
  cor_fundo: cheio(tema.cor_fundo, '#ffffff'),
  cor_texto: cheio(tema.cor_texto, '#0f172a'),
  fonte_titulo: cheio(tema.fonte_titulo, ''),
  fonte_texto: cheio(tema.fonte_texto, ''),
  raio_borda: cheio(tema.raio_borda, '36px'),
  intensidade_sombra: cheio(tema.intensidade_sombra, 'media'),
  hero_layout: cheio(tema.hero_layout, 'full'),
  hero_bg_url: cheio(tema.hero_bg_url, ''),
  hero_fg_url: cheio(tema.hero_fg_url, ''),
  hero_overlay_color: cheio(tema.hero_overlay_color, '#2f0f1f'),
  hero_overlay_opacidade: fracao(tema.hero_overlay_opacidade, 0.55),
  hero_sombra_inferior_opacidade: fracao(tema.hero_sombra_inferior_opacidade, 0.66),
  ...campos(CAMPOS_TEXTO_LANDING, (campo) => tema[campo] ?? null),
  ...campos(FLAGS, (campo) => paraBoolean(tema[campo], true)),
});

/** The booking page's colours, which stand in for the page's own. Null: they aren't known. */
export type CoresDiduramento = Record<'cor_primaria' | 'cor_secundaria', string> | null;

const RESERVAS = { cor_primaria: '#12223a', cor_secundaria: '#17181c' } as const;

/** What is written for a page: a colour that isn't known is left unset, like a text that was never there. */
export function montarPayloadLandingTemaApp(tema: TemaEditado, cores: CoresDiduramento): TemaLanding {
  const daEmpresa = (campo: keyof typeof RESERVAS) => {
    if (!tema[campo] && !cores) return null;
    return sanitizarCorHex(tema[campo], sanitizarCorHex(cores?.[campo], RESERVAS[campo]));
  };
  return {
    ...tema,
    ...campos(CAMPOS_TEXTO_LANDING, (campo) => tema[campo]?.trim() ?? null),
    cor_primaria: daEmpresa('cor_primaria'),
    cor_secundaria: daEmpresa('cor_secundaria'),
    cor_destaque: sanitizarCorHex(tema.cor_destaque, '#2563eb'),
    cor_fundo: sanitizarCorHex(tema.cor_fundo, '#ffffff'),
    cor_texto: sanitizarCorHex(tema.cor_texto, '#0f172a'),
    hero_overlay_color: sanitizarCorHex(tema.hero_overlay_color, '#2f0f1f'),
  };
}

/** One of the page's texts is the company's own, not that of its look. */
export const temTextoProprio = (tema: TemaEditado): boolean => {
  const doTema = presetDoTema(tema.tema_base);
  return CAMPOS_TEXTO_LANDING.some((campo) => {
    const texto = tema[campo]?.trim();
    return Boolean(texto) && texto !== doTema[campo];
  });
};

/** A ready-made look takes the place of colours, fonts and, unless told otherwise, texts; all else stays. */
export const aplicarTemaSegmento = (id: string, comTextos = true): Partial<TemaEditado> => ({
  ...Object.fromEntries(
    Object.entries(presetDoTema(id)).filter(([campo]) => comTextos || !(campo in TEXTOS_TEMA.auto)),
  ),
  tema_base: id,
});
