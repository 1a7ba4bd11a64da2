/*
 * Holds the fixed values that the settings offer: colours, quick themes, Pix key types, intervals
 * and amenities. The lists are `as const`, so their entries can't be reassigned in typed code and
 * their values serve as types too. `ChaveComodidade` is taken from the amenities in this way: a
 * row added there widens the type by itself.
 */
import type { NomeIcone } from '@/ui/Icone';

/**
 * This and the next colour are also the first two of `CORES_DIDURA`. They are written out in both
 * places, so a change here doesn't reach that list.
 */
export const COR_PRIMARIA_PADRAO = '#12223a';
export const COR_SECUNDARIA_PADRAO = '#17181c';

/** The colour picker's suggestions. */
export const CORES_SUGERIDAS = [
  '#2563eb', '#1d4ed8', '#0f172a', '#17181c', '#d66f8e', '#b76e79', '#c89b68', '#a87336', '#3aa7a4', '#0f766e',
  '#7d9a84', '#7da85c', '#7c3aed', '#be123c', '#f38b2d', '#ffffff', '#fff4f7', '#f7f1e8', '#f4fbfa', '#f8f4ef',
] as const; // prettier-ignore

/** Below each colour of the booking page. */
export const CORES_DIDURA = ['#12223a', '#17181c', '#2563eb', '#0f766e', '#7c3aed', '#be123c'] as const;

/**
 * As in the other tables here, the colours are lower-case hex codes with their `#`.
 */
export const TEMAS_RAPIDOS_DIDURA = [
  { id: 'qav', label: 'QAV', primaria: '#2563eb', secundaria: '#0f172a' },
  { id: 'executivo', label: 'Executivo', primaria: '#0f172a', secundaria: '#334155' },
  { id: 'dourado', label: 'Dourado', primaria: '#7c2d12', secundaria: '#f59e0b' },
  { id: 'beauty', label: 'Beauty', primaria: '#b76e79', secundaria: '#fff4f7' },
  { id: 'verde', label: 'Verde', primaria: '#0f766e', secundaria: '#3aa7a4' },
] as const;

export const TIPOS_CHAVE_PIX = [
  { value: 'cpf', label: 'CPF' },
  { value: 'cnpj', label: 'CNPJ' },
  { value: 'email', label: 'E-mail' },
  { value: 'telefone', label: 'Telefone' },
  { value: 'aleatoria', label: 'Aleatória' },
] as const;

/**
 * In minutes, ascending. The 30 that the summary falls back to for an emptied interval is one of
 * them.
 */
export const INTERVALOS = [10, 15, 20, 30, 45, 60] as const;

/**
 * `satisfies` checks each row, its icon name included, without widening it. With a type annotation
 * instead, `key` would be any string and `ChaveComodidade` would no longer catch a mistyped one.
 */
export const COMODIDADES = [
  { key: 'tem_wifi', label: 'Wi-Fi', icone: 'wifi-outline' },
  { key: 'tem_estacionamento', label: 'Estacionamento', icone: 'car-outline' },
  { key: 'tem_ar_condicionado', label: 'Ar-condicionado', icone: 'snow-outline' },
  { key: 'tem_banheiro', label: 'Banheiro', icone: 'water-outline' },
  { key: 'tem_acessibilidade', label: 'Acessibilidade', icone: 'accessibility-outline' },
  { key: 'tem_area_espera', label: 'Área de espera', icone: 'people-outline' },
  { key: 'tem_cafe', label: 'Café', icone: 'cafe-outline' },
  { key: 'tem_frigobar', label: 'Frigobar', icone: 'cube-outline' },
  { key: 'tem_pagamento_cartao', label: 'Aceita cartão', icone: 'card-outline' },
  { key: 'tem_pix', label: 'Aceita Pix', icone: 'qr-code-outline' },
] as const satisfies readonly { key: string; label: string; icone: NomeIcone }[];

export type ChaveComodidade = (typeof COMODIDADES)[number]['key'];
