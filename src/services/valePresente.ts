/*
 * Reads, sells, edits and cancels a company's gift cards, keeps the settings of their sale on the
 * booking page, and writes the text that announces a card. The requests go through the local
 * `chamar`, which puts the common path in front. The two tables of labels and the message work on
 * data already loaded and send nothing.
 */
import { formatarMoeda } from '@/lib/dinheiro';

import type { Situacao } from './cupons';
import { criarModuloApi, segmento } from './nucleo/moduloApi';

const modulo = criarModuloApi({
  mensagens: ['error', 'message'],
  campos: [],
  especies: { saldo: 'valor', valores: 'livre' },
});

/**
 * Money arrives as a number or as text, so it goes through `Number` before a comparison and
 * through `formatarMoeda` before it is shown.
 */
export interface ValePresente {
  id: number;
  codigo?: string | null;
  /** The code as people see and type it. */
  codigo_exibicao?: string | null;
  valor_inicial?: number | string;
  saldo?: number | string;
  usado?: number | string;
  situacao?: string | null;
  /** "site" for an order of the company's booking page. */
  origem?: string | null;
  servico_nome?: string | null;
  comprador_cliente_id?: number | null;
  comprador_nome?: string | null;
  comprador_telefone?: string | null;
  presenteado_cliente_id?: number | null;
  presenteado_nome?: string | null;
  presenteado_telefone?: string | null;
  mensagem?: string | null;
  /** None when the card never expires. */
  validade?: string | null;
  observacao?: string | null;
  forma_pagamento?: string | null;
}

/** What an edit may change. */
export interface ValeEdicaoPayload {
  /**
   * Null for someone who is given by name and phone alone.
   */
  presenteado_cliente_id: number | null;
  presenteado_nome: string;
  presenteado_telefone: string;
  mensagem: string;
  validade: string | null;
  observacao: string;
}

/**
 * Amount, payment and buyer exist only here, so `editarVale` has no way to change them after the
 * sale.
 */
export interface ValeVendaPayload extends ValeEdicaoPayload {
  valor: number;
  forma_pagamento: string;
  comprador_cliente_id: number | null;
  comprador_nome: string;
  comprador_telefone: string;
}

export interface MovimentoVale {
  id: number;
  /** "pedido", "venda", "uso", "estorno", "cancelamento" or another kind. */
  tipo?: string | null;
  valor?: number | string;
  saldo_apos?: number | string;
  criado_em?: string | null;
  descricao?: string | null;
  agendamento_id?: number | null;
  servico_nome?: string | null;
  cliente_nome?: string | null;
  data_agendamento?: string | null;
  hora_agendamento?: string | null;
}

/**
 * Comes in the same reply as the list of cards, so the totals and the list belong to one reading.
 */
export interface ResumoVales {
  ativos?: number;
  aguardando?: number;
  vendido_total?: number | string;
  quantidade_vendida?: number;
  saldo_em_aberto?: number | string;
  usado_total?: number | string;
}

/** How gift cards are sold on the company's booking page. */
export interface ConfiguracaoVendaSite {
  site_ativo?: boolean | number;
  titulo?: string | null;
  subtitulo?: string | null;
  /** A list when received; the text as typed when sent. */
  valores?: number[] | string | null;
  permitir_valor_livre?: boolean | number;
  valor_minimo?: number | string | null;
  valor_maximo?: number | string | null;
  permitir_servicos?: boolean | number;
  /** Empty: every active service. */
  servicos_ids?: number[] | null;
  /** 0: no expiry. */
  validade_meses?: number;
}

/**
 * Looked up by `situacao`, which is open text: a value without an entry gives undefined at run
 * time, and the caller needs a fallback for it.
 */
export const SITUACOES_VALE: Record<string, Situacao> = {
  aguardando: { rotulo: 'Aguardando pagamento', cor: '#b45309', fundo: '#fffbeb' },
  ativo: { rotulo: 'Com saldo', cor: '#047857', fundo: '#ecfdf5' },
  usado: { rotulo: 'Totalmente usado', cor: '#1d4ed8', fundo: '#eff6ff' },
  vencido: { rotulo: 'Vencido', cor: '#b45309', fundo: '#fffbeb' },
  cancelado: { rotulo: 'Cancelado', cor: '#b91c1c', fundo: '#fef2f2' },
};

/**
 * The first text is what goes out as `forma_pagamento`, the second what people read. Pairs in an
 * array keep the order in which they are offered.
 */
export const FORMAS_VENDA_VALE: [valor: string, rotulo: string][] = [
  ['pix', 'Pix'],
  ['dinheiro', 'Dinheiro'],
  ['cartao_debito', 'Débito'],
  ['cartao_credito', 'Crédito'],
  ['transferencia', 'Transferência'],
  ['outro', 'Outro'],
];

interface Confirmacao {
  message?: string | null;
}

/**
 * Without `recurso` the address is the collection itself: a plain call lists the cards, a POST
 * sells one. The type of `pedido` is taken from the module's client, so the two can't drift apart.
 */
const chamar = <T>(slug: string, token: string, recurso = '', pedido?: Parameters<typeof modulo.chamar>[3]) =>
  modulo.chamar<T>(slug, token, `mobile-admin/vales-presente${recurso}`, pedido);

export const listarVales = (slug: string, token: string) =>
  chamar<{ vales?: ValePresente[] | null; resumo?: ResumoVales | null }>(slug, token);

export const detalharVale = (slug: string, token: string, id: number) =>
  chamar<{ vale?: ValePresente | null; movimentos?: MovimentoVale[] | null }>(
    slug,
    token,
    `/${segmento(id)}`,
  );

/**
 * The `?? ''` keeps a missing code from being looked up as the word "undefined", and the trimming
 * drops blanks that were pasted along.
 */
export const consultarValePorCodigo = (slug: string, token: string, codigo: string) =>
  chamar<{ vale?: ValePresente | null }>(slug, token, `/consultar/${segmento(String(codigo ?? '').trim())}`);

export const venderVale = (slug: string, token: string, venda: ValeVendaPayload) =>
  chamar<Confirmacao & { vale?: ValePresente | null }>(slug, token, '', { metodo: 'POST', corpo: venda });

/**
 * The reply is typed as a message only. Whoever shows the card must read it again afterwards, as
 * after `cancelarVale` and `confirmarPagamentoVale`.
 */
export const editarVale = (slug: string, token: string, id: number, dados: ValeEdicaoPayload) =>
  chamar<Confirmacao>(slug, token, `/${segmento(id)}`, { metodo: 'PUT', corpo: dados });

export const cancelarVale = (slug: string, token: string, id: number, motivo = '') =>
  chamar<Confirmacao>(slug, token, `/${segmento(id)}/cancelar`, { metodo: 'POST', corpo: { motivo } });

export const confirmarPagamentoVale = (slug: string, token: string, id: number, formaPagamento = 'pix') =>
  chamar<Confirmacao>(slug, token, `/${segmento(id)}/confirmar-pagamento`, {
    metodo: 'POST',
    corpo: { forma_pagamento: formaPagamento },
  });

/** `pix` is the key that the page shows; none when the company has registered none. */
export const obterConfigVendaSite = (slug: string, token: string) =>
  chamar<{
    config?: ConfiguracaoVendaSite | null;
    pix?: { chave?: string | null; favorecido?: string | null } | null;
  }>(slug, token, '/config');

export const salvarConfigVendaSite = (slug: string, token: string, config: ConfiguracaoVendaSite) =>
  chamar<Confirmacao & { config?: ConfiguracaoVendaSite | null }>(slug, token, '/config', {
    metodo: 'PUT',
    corpo: config,
  });

/** The message that announces a gift card on WhatsApp. */
export function textoWhatsVale(vale: Partial<ValePresente>): string {
  // `split` gives at least one text, so a missing name leaves `primeiroNome` empty and the
  // sentence starts with "Você"; "Iara Prado" gives "Iara".
  const [primeiroNome] = String(vale.presenteado_nome ?? '')
    .trim()
    .split(' ');
  const comprador = vale.comprador_nome?.trim();
  const mensagem = vale.mensagem?.trim();
  // The date is turned round as text: "2026-03-20T00:00:00" becomes 20/03/2026. A `Date` could
  // move it to the day before in a time zone west of Greenwich. Without a date, `ano` is empty and
  // the line is left out.
  const [ano, mes, dia] = String(vale.validade ?? '')
    .slice(0, 10)
    .split('-');

  // A message takes the place of the plain "Presente de": with both it reads "Aproveite!" — Rui
  // Prado, and without a buyer the quotation stands alone.
  let dedicatoria = comprador ? `Presente de ${comprador}.` : '';
  if (mensagem) dedicatoria = `"${mensagem}"${comprador ? ` — ${comprador}` : ''}`;

  // Parts that don't apply are empty texts, which the filter drops so that no blank line remains.
  // The balance shows only on a card in part used: of 130 with 30 used it says 100, while an
  // untouched or used-up card says nothing. A missing amount becomes NaN, which is not above 0
  // either.
  return [
    `🎁 ${primeiroNome ? `${primeiroNome}, você` : 'Você'} ganhou um vale-presente de ${formatarMoeda(vale.valor_inicial)}!`,
    dedicatoria,
    `Código: *${vale.codigo_exibicao ?? ''}*`,
    Number(vale.usado) > 0 && Number(vale.saldo) > 0 ? `Saldo: ${formatarMoeda(vale.saldo)}.` : '',
    ano && mes && dia ? `Válido até ${dia}/${mes}/${ano}.` : '',
    'Basta informar o código no atendimento.',
  ]
    .filter(Boolean)
    .join('\n');
}
