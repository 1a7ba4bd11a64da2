/*
 * Gives a company its starting settings, from its own data to the rules and photos of its public
 * page. configuracoes chooses by estado.amostra between the full sample of amostra and the nearly
 * bare set of nova, and both start from registrada. The type is taken from amostra, so a new
 * section there has to be added to nova too. Both build their sections anew on each call, as the
 * routes change them in place.
 */
import type {
  ConfiguracaoAvaliacao,
  ConfiguracoesEmpresa,
  RegraLembrete,
  RegraPagamento,
} from '@/services/admin/empresa';
import type { ConfiguracaoLanding, FotoLanding, TemaLanding } from '@/services/admin/landing';

import { fotoDeAmostra } from '../catalogo/amostra';
import { fatia, type Estado } from '../nucleo/estado';
import { empresaDoSlug } from '../plataforma/empresas';
import { SEGMENTOS } from '../plataforma/segmentos';

/** The company's settings, its rules and its public page. */

/** What is known of a company from its registration; the rest is as it is before anybody has chosen. */
function registrada({ plataforma, slug }: Estado): ConfiguracoesEmpresa {
  // If no registration is found, the name and contacts are undefined, while the segment falls back
  // to empty text and a null id.
  const registro = empresaDoSlug(plataforma, slug);
  const segmento = SEGMENTOS.find((s) => s.id === registro?.segmento_id);
  // Switches are 1 or 0. These values hold for the sample too wherever AURORA has none, such as
  // the 30 minute interval.
  return {
    nome: registro?.nome,
    nome_exibicao: registro?.nome,
    segmento: segmento?.slug ?? '',
    segmento_id: segmento?.id ?? null,
    segmento_nome: segmento?.nome ?? '',
    whatsapp: registro?.responsavel_telefone,
    email: registro?.responsavel_email,
    mostrar_preco_cliente: 1,
    mostrar_profissional_cliente: 1,
    intervalo_minutos: 30,
    marketplace_ativo: 0,
    recebimento_sinal_ativo: 0,
  };
}

/**
 * Laid over registrada, so it wins where both have a value, as with the WhatsApp number and the
 * email. It has no name or segment: those still come from the registration.
 */
const AURORA: ConfiguracoesEmpresa = {
  telefone: '(11) 3884-2200',
  whatsapp: '(11) 97700-4400',
  email: 'contato@studioaurora.com.br',
  endereco: 'Rua Domingos de Morais',
  numero: '1280',
  bairro: 'Vila Mariana',
  cidade: 'São Paulo',
  estado: 'SP',
  logo_url: fotoDeAmostra('empresa', 'logo'),
  capa_url: fotoDeAmostra('empresa', 'capa'),
  cor_primaria: '#12223a',
  cor_secundaria: '#17181c',
  instagram_url: 'https://www.instagram.com/studioaurora',
  facebook_url: '',
  youtube_url: '',
  tiktok_url: '',
  texto_boas_vindas: 'Que bom ter você aqui. Escolha o serviço e o melhor horário.',
  marketplace_ativo: 1,
  recebimento_sinal_ativo: 1,
  pix_tipo_chave: 'email',
  pix_chave: 'contato@studioaurora.com.br',
  pix_favorecido: 'Studio Aurora Ltda.',
  pix_banco: '',
  pix_instrucoes: 'Envie o comprovante pelo WhatsApp.',
  tem_wifi: 1,
  tem_ar_condicionado: 1,
  tem_cafe: 1,
  tem_pagamento_cartao: 1,
  tem_pix: 1,
};

/**
 * Debit takes its number of instalments as id and credit one more: debit 1 gives 1, and credit 1,
 * 2 and 3 give 2, 3 and 4. A debit rule with 2 instalments would clash with the first credit one.
 * Percentages are texts with two decimals. The first payment comes after 1 day for debit and 30
 * for credit.
 */
const cartao = (forma: string, parcelas: number, taxa: string, tratamento = 'absorver'): RegraPagamento => ({
  id: parcelas + (forma === 'cartao_debito' ? 0 : 1),
  forma_pagamento: forma,
  parcelas,
  ativo: 1,
  taxa_operadora_percentual: taxa,
  tratamento_taxa: tratamento,
  acrescimo_cliente_percentual: '0.00',
  modelo_recebimento: 'conforme_parcelas',
  taxa_antecipacao_percentual: '0.00',
  prazo_primeiro_recebimento_dias: forma === 'cartao_debito' ? 1 : 30,
  intervalo_recebimento_dias: 30,
});

/**
 * The id is also the place in the order. Photo 4 is the only one that starts switched off.
 */
const foto = (id: number, titulo: string, tipo: string, finalidade = 'galeria_publica'): FotoLanding => ({
  id,
  imagem_url: fotoDeAmostra('empresa', titulo),
  titulo,
  descricao: '',
  tipo,
  finalidade,
  ordem: id,
  ativa: id === 4 ? 0 : 1,
});

/**
 * The reminders are set 1440 and 120 minutes ahead, which is a day and two hours. sobre_foto_id
 * has to match the id of the photo made with 'imagem_sobre', which is 5.
 */
const amostra = (estado: Estado) => ({
  empresa: { ...registrada(estado), ...AURORA },
  avaliacao: {
    avaliacao_qav_ativa: 1,
    avaliacao_google_ativa: 1,
    link_avaliacao_google: 'https://g.page/r/studio-aurora/review',
    solicitar_apos_conclusao: 1,
    exibir_avaliacoes_landing: 1,
    dias_entre_solicitacoes: 60,
    mensagem_avaliacao: 'Sua opinião é muito importante para nós.',
    migration_pendente: false,
  } as ConfiguracaoAvaliacao,
  regrasPagamento: [
    cartao('cartao_debito', 1, '1.49'),
    cartao('cartao_credito', 1, '3.19'),
    cartao('cartao_credito', 2, '3.89'),
    cartao('cartao_credito', 3, '4.49', 'manter_liquido'),
  ],
  lembretes: {
    ativo: true,
    regras: [
      { antecedencia_minutos: 1440, ativo: 1, ordem: 0 },
      { antecedencia_minutos: 120, ativo: 1, ordem: 1 },
    ] as RegraLembrete[],
  },
  tema: {
    tema_base: 'beleza',
    estilo_visual: 'premium',
    cor_primaria: '#d66f8e',
    cor_secundaria: '#f2a7bd',
    cor_destaque: '#c89b68',
    cor_fundo: '#fff4f7',
    cor_texto: '#2f1720',
    hero_overlay_color: '#2f0f1f',
    hero_overlay_opacidade: 0.4,
    hero_sombra_inferior_opacidade: 0.5,
    hero_titulo: 'Seu momento começa aqui',
    hero_subtitulo: null,
    servicos_titulo: 'O que fazemos',
    mostrar_produtos: 0,
    mostrar_galeria: 1,
  } as TemaLanding,
  landing: {
    ativa: 1,
    hero_visual_modo: 'png',
    hero_png_url: fotoDeAmostra('empresa', 'hero web'),
    hero_mobile_url: fotoDeAmostra('empresa', 'hero mobile'),
    sobre_foto_id: 5,
  } as ConfiguracaoLanding,
  fotos: [
    foto(1, 'Recepção', 'ambiente'),
    foto(2, 'Fachada', 'fachada'),
    foto(3, 'Morena iluminada', 'resultado'),
    foto(4, 'Equipe', 'equipe'),
    foto(5, 'Nossa história', 'ambiente', 'imagem_sobre'),
  ],
});

type Configuracoes = ReturnType<typeof amostra>;

/**
 * Reviews and reminders start switched off and the lists start empty, but the page is already
 * active. Its hero mode is 'capa', as there are no hero images yet.
 */
const nova = (estado: Estado): Configuracoes => ({
  empresa: registrada(estado),
  avaliacao: {
    avaliacao_qav_ativa: 0,
    avaliacao_google_ativa: 0,
    link_avaliacao_google: '',
    solicitar_apos_conclusao: 0,
    exibir_avaliacoes_landing: 0,
    dias_entre_solicitacoes: 30,
    mensagem_avaliacao: '',
    migration_pendente: false,
  },
  regrasPagamento: [],
  lembretes: { ativo: false, regras: [] },
  tema: { tema_base: 'auto', estilo_visual: 'premium' },
  landing: { ativa: 1, hero_visual_modo: 'capa' },
  fotos: [],
});

export const configuracoes = fatia((estado): Configuracoes =>
  estado.amostra ? amostra(estado) : nova(estado),
);
