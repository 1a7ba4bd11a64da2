/*
 * Builds the ready-made looks of the landing page, each a flat record of colours, fonts, shape and
 * texts. The texts come from TEXTOS_TEMA under the same id, and preset joins them to the few
 * values that differ between looks. presetDoTema is the lookup for ids that may be unknown, since
 * it falls back on auto.
 */
import type { NomeIcone } from '@/ui/Icone';

import { TEXTOS_TEMA, type IdTema, type TextosLanding } from './textosTemas';

/** The ready-made looks of the public page, one for each kind of business. */
export const TEMAS_SEGMENTO: readonly { id: IdTema; label: string; icone: NomeIcone }[] = [
  { id: 'auto', label: 'Automático', icone: 'sparkles-outline' },
  { id: 'beleza', label: 'Beleza', icone: 'flower-outline' },
  { id: 'beleza_luxo', label: 'Beleza luxo', icone: 'diamond-outline' },
  { id: 'barbearia', label: 'Barbearia', icone: 'cut-outline' },
  { id: 'clinica', label: 'Clínica', icone: 'heart-outline' },
  { id: 'psicologia', label: 'Psicologia', icone: 'leaf-outline' },
  { id: 'petshop', label: 'Pet shop', icone: 'paw-outline' },
  { id: 'oficina', label: 'Oficina', icone: 'car-outline' },
  { id: 'neutro', label: 'Neutro', icone: 'business-outline' },
];

/**
 * aplicarTemaSegmento copies these fields into the edited theme by name, so they must be named as
 * they are there. What isn't listed, such as the hero's overlay colour, survives a change of look.
 */
export interface PresetTema extends TextosLanding {
  cor_primaria: string;
  cor_secundaria: string;
  cor_destaque: string;
  cor_fundo: string;
  cor_texto: string;
  fonte_titulo: string;
  fonte_texto: string;
  raio_borda: string;
  intensidade_sombra: string;
  hero_layout: string;
  estilo_visual: string;
}

/**
 * The five are all strings, so the compiler can't notice two of them swapped; the order is the
 * only thing that gives each its role.
 */
type Paleta = [primaria: string, secundaria: string, destaque: string, fundo: string, texto: string];

/**
 * The looks share fonte_texto, shadow and hero layout, which are fixed here. The radius comes as a
 * number and is stored with its unit: 36 becomes '36px'. The texts are spread last, so a key they
 * shared with the fields above would win.
 */
const preset = (
  id: IdTema,
  [cor_primaria, cor_secundaria, cor_destaque, cor_fundo, cor_texto]: Paleta,
  fonte_titulo: string,
  raio: number,
  estilo_visual = 'premium',
): PresetTema => ({
  cor_primaria,
  cor_secundaria,
  cor_destaque,
  cor_fundo,
  cor_texto,
  fonte_titulo,
  fonte_texto: 'clean',
  raio_borda: `${raio}px`,
  intensidade_sombra: 'media',
  hero_layout: 'full',
  estilo_visual,
  ...TEXTOS_TEMA[id],
});

/**
 * Used by both auto and beleza_luxo, so a change here recolours the two.
 */
const ROSE: Paleta = ['#b76e79', '#d9a68f', '#c89b68', '#fff8f4', '#251716'];

// prettier-ignore
export const PRESETS_TEMA_SEGMENTO: Record<IdTema, PresetTema> = {
  auto: preset('auto', ROSE, 'elegante', 36),
  beleza: preset('beleza', ['#d66f8e', '#f2a7bd', '#c89b68', '#fff4f7', '#2f1720'], 'elegante', 34),
  beleza_luxo: preset('beleza_luxo', ROSE, 'elegante', 36),
  barbearia: preset('barbearia', ['#a87336', '#c69250', '#15100c', '#f7f1e8', '#1d1712'], 'classica', 26),
  clinica: preset('clinica', ['#3aa7a4', '#78c8c7', '#5b9ca5', '#f4fbfa', '#17383c'], 'clean', 30, 'clean'),
  psicologia: preset('psicologia', ['#7d9a84', '#b6c8ae', '#b8906f', '#f8f4ef', '#27302a'], 'classica', 32, 'clean'),
  petshop: preset('petshop', ['#7da85c', '#a7c87a', '#d59a4b', '#fbf8ef', '#25301d'], 'clean', 30, 'clean'),
  oficina: preset('oficina', ['#f38b2d', '#ffb057', '#2563eb', '#f3f6fa', '#182233'], 'clean', 24, 'impacto'),
  neutro: preset('neutro', ['#8c6d56', '#ad8d70', '#c4a47f', '#f8f6f2', '#25211e'], 'classica', 30),
};

/** The look of an id; the general one where there is none of its own. */
export const presetDoTema = (id: string): PresetTema =>
  Object.hasOwn(PRESETS_TEMA_SEGMENTO, id) ? PRESETS_TEMA_SEGMENTO[id as IdTema] : PRESETS_TEMA_SEGMENTO.auto;
