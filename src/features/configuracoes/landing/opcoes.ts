/*
 * Lists, as plain constants, the choices, labels, hints and fallback colours for editing the
 * landing page's theme. Each entry is tied by its field name to a field of the edited theme, so
 * the types reject a name that the theme doesn't have. The Record tables must also cover their
 * whole union, while the arrays may leave a field out without a compile error.
 */
import type { NomeIcone } from '@/ui/Icone';

import type { CampoCorLanding, CampoEscolha, SecaoVisivel } from './tema';
import type { CampoTextoLanding } from './textosTemas';

/** What the editor of the page offers, in the order in which it shows. */

const FONTES = [
  { valor: '', texto: 'Padrão' },
  { valor: 'elegante', texto: 'Elegante' },
  { valor: 'classica', texto: 'Clássica' },
  { valor: 'moderna', texto: 'Moderna' },
  { valor: 'clean', texto: 'Clean' },
  { valor: 'premium', texto: 'Premium' },
];

/**
 * valor is what goes into the theme and texto is its label. The '' of FONTES is also what
 * lerTemaLanding gives for an unset font, so an untouched theme selects "Padrão"; an unset radius
 * reads as '36px', which is "Luxo". A theme's value need not be in its list: the beleza look sets
 * '34px', so a lookup by valor can find nothing.
 */
export const ESCOLHAS: Record<CampoEscolha, { label: string; opcoes: { valor: string; texto: string }[] }> = {
  estilo_visual: {
    label: 'Estilo visual',
    opcoes: [
      { valor: 'premium', texto: 'Premium' },
      { valor: 'clean', texto: 'Clean' },
      { valor: 'impacto', texto: 'Impacto' },
    ],
  },
  hero_layout: {
    label: 'Layout do Hero',
    opcoes: [
      { valor: 'full', texto: 'Fundo inteiro' },
      { valor: 'split', texto: 'Imagem lateral' },
      { valor: 'center', texto: 'Centralizado' },
    ],
  },
  raio_borda: {
    label: 'Raio dos cards',
    opcoes: [
      { valor: '24px', texto: 'Suave' },
      { valor: '30px', texto: 'Premium' },
      { valor: '36px', texto: 'Luxo' },
      { valor: '44px', texto: 'Redondo' },
    ],
  },
  intensidade_sombra: {
    label: 'Sombra',
    opcoes: [
      { valor: 'leve', texto: 'Leve' },
      { valor: 'media', texto: 'Média' },
      { valor: 'forte', texto: 'Forte' },
    ],
  },
  fonte_titulo: { label: 'Fonte dos títulos', opcoes: FONTES },
  fonte_texto: { label: 'Fonte dos textos', opcoes: FONTES },
};

/** The picker's title for each colour. */
export const ROTULOS_CORES_LANDING: Record<CampoCorLanding, string> = {
  cor_primaria: 'Cor principal',
  cor_secundaria: 'Cor secundária',
  cor_destaque: 'Cor destaque',
  cor_fundo: 'Cor fundo',
  cor_texto: 'Cor texto',
  hero_overlay_color: 'Cor do overlay',
};

/**
 * Each reserva repeats the fallback that tema.ts uses for the same field, so the two have to
 * change together. Main and secondary colours can be '' in the edited theme, and theirs match
 * RESERVAS there; cor_destaque, for one, is already '#2563eb' after lerTemaLanding when unset.
 */
export const PALETA: readonly { campo: CampoCorLanding; label: string; reserva: string }[] = [
  { campo: 'cor_primaria', label: 'Principal', reserva: '#12223a' },
  { campo: 'cor_secundaria', label: 'Secundária', reserva: '#17181c' },
  { campo: 'cor_destaque', label: 'Destaque', reserva: '#2563eb' },
  { campo: 'cor_fundo', label: 'Fundo', reserva: '#ffffff' },
  { campo: 'cor_texto', label: 'Texto', reserva: '#0f172a' },
  { campo: 'hero_overlay_color', label: 'Overlay', reserva: '#2f0f1f' },
];

/**
 * These fields are booleans in the edited theme, and lerTemaLanding passes true as their default.
 * Contact has no switch here, though TEXTOS_SECOES has texts for it.
 */
export const SECOES_VISIVEIS: readonly { campo: SecaoVisivel; titulo: string; icone: NomeIcone }[] = [
  { campo: 'mostrar_servicos', titulo: 'Serviços', icone: 'cut-outline' },
  { campo: 'mostrar_galeria', titulo: 'Galeria', icone: 'images-outline' },
  { campo: 'mostrar_sobre', titulo: 'Sobre nós', icone: 'heart-outline' },
  { campo: 'mostrar_profissionais', titulo: 'Profissionais', icone: 'people-outline' },
  { campo: 'mostrar_produtos', titulo: 'Produtos', icone: 'bag-handle-outline' },
  { campo: 'mostrar_avaliacoes', titulo: 'Avaliações', icone: 'star-outline' },
];

export interface TextoPagina {
  campo: CampoTextoLanding;
  rotulo: string;
  dica: string;
  /**
   * Set for hero_subtitulo, sobre_texto and contato_texto; the other entries leave it out, and
   * undefined counts as false.
   */
  multilinha?: boolean;
}

export const TEXTOS_HERO: readonly TextoPagina[] = [
  { campo: 'hero_kicker', rotulo: 'Chamada acima do título', dica: 'Ex.: Página profissional' },
  { campo: 'hero_titulo', rotulo: 'Título principal', dica: 'Ex.: Seu atendimento com hora marcada' },
  {
    campo: 'hero_subtitulo',
    rotulo: 'Subtítulo',
    dica: 'Apresente sua empresa em poucas palavras',
    multilinha: true,
  },
];

/**
 * The order here is services, about, professionals, gallery, contact, which isn't that of
 * SECOES_VISIVEIS: the two lists are independent and can't be paired by index. Products and
 * reviews have a switch there but no texts here.
 */
export const TEXTOS_SECOES: readonly TextoPagina[] = [
  { campo: 'servicos_titulo', rotulo: 'Título dos serviços', dica: 'Ex.: Escolha o serviço ideal' },
  { campo: 'servicos_subtitulo', rotulo: 'Subtítulo dos serviços', dica: 'Texto de apoio dos serviços' },
  { campo: 'sobre_titulo', rotulo: 'Título do Sobre nós', dica: 'Ex.: Uma experiência pensada para você' },
  {
    campo: 'sobre_texto',
    rotulo: 'Texto do Sobre nós',
    dica: 'Conte um pouco sobre o espaço',
    multilinha: true,
  },
  {
    campo: 'profissionais_titulo',
    rotulo: 'Título dos profissionais',
    dica: 'Ex.: Profissionais disponíveis',
  },
  {
    campo: 'profissionais_subtitulo',
    rotulo: 'Subtítulo dos profissionais',
    dica: 'Conheça quem vai cuidar do seu atendimento',
  },
  { campo: 'galeria_titulo', rotulo: 'Título da galeria', dica: 'Ex.: Resultados que encantam' },
  {
    campo: 'galeria_subtitulo',
    rotulo: 'Subtítulo da galeria',
    dica: 'Veja trabalhos, espaço e registros',
  },
  { campo: 'contato_titulo', rotulo: 'Título do contato', dica: 'Ex.: Pronto para agendar?' },
  {
    campo: 'contato_texto',
    rotulo: 'Texto do contato',
    dica: 'Fale com a equipe ou escolha seu horário',
    multilinha: true,
  },
];
