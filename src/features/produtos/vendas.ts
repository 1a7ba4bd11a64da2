import { dadosDaForma } from '@/components/pagamento/formas';
import { formatarData } from '@/lib/datas';
import type { PagamentoVendaProduto, VendaProduto } from '@/services/admin/produtos';
import type { Tom } from '@/ui/tema';

/** How sales and clients' orders are told on their cards. */

const limpo = (valor: unknown) =>
  String(valor ?? '')
    .trim()
    .toLowerCase();
const emPalavras = (valor: unknown) => String(valor ?? '').replaceAll('_', ' ');

const SITUACOES: Record<string, [string, Tom]> = {
  pago: ['Pago', 'verde'],
  confirmado: ['Aguardando repasse', 'ambar'],
  cancelado: ['Cancelado', 'vermelho'],
  estornado: ['Estornado', 'vermelho'],
};

export function situacaoDaVenda({ status }: Pick<VendaProduto, 'status'>): { texto: string; tom: Tom } {
  const situacao = limpo(status);
  const [texto, tom] = SITUACOES[situacao] ?? [emPalavras(situacao) || 'Venda', 'cinza' as const];
  return { texto, tom };
}

export const ehPendente = ({ status }: Pick<VendaProduto, 'status'>): boolean =>
  String(status ?? '').toLowerCase() === 'pendente';

export const origemDaVenda = ({ origem }: Pick<VendaProduto, 'origem'>): string =>
  origem === 'cliente_agendamento' ? 'Pedido do cliente' : 'Venda no painel';

export const clienteDaVenda = (venda: VendaProduto, vazio = 'Cliente não informado'): string =>
  venda.cliente_nome || venda.nome_cliente || vazio;

/** A day alone, whatever time follows it. */
export const dataCurta = (valor: unknown): string => formatarData(valor, { vazio: '-' }).slice(0, 10);

export const dataDaVenda = (venda: VendaProduto): string =>
  dataCurta(
    venda.pago_em || venda.vendido_em || venda.confirmado_em || venda.solicitado_em || venda.criado_em,
  );

/** The method, with its instalments where there are several. */
export function nomeDoPagamento({ forma_pagamento: forma, parcelas }: PagamentoVendaProduto): string {
  const vezes = Number(parcelas) || 1;
  const nome = formaDeProduto(forma).label;
  return forma === 'cartao_credito' && vezes > 1 ? `${nome} · ${vezes}x` : nome;
}

export function situacaoDoPagamento({ status, pago_em: pagoEm }: PagamentoVendaProduto): string {
  const situacao = String(status ?? '').toLowerCase();
  if (situacao === 'pago' && pagoEm) return `Recebido em ${dataCurta(pagoEm)}`;
  if (situacao === 'a_receber') return 'Aguardando repasse da operadora';
  return emPalavras(status) || 'Registrado';
}

/** The ways to pay that products know, in the order of their grids. */
export const FORMAS_PAGAMENTO_PRODUTO = [
  'dinheiro',
  'pix',
  'cartao_debito',
  'cartao_credito',
  'transferencia',
  'outro',
] as const;
export type FormaProduto = (typeof FORMAS_PAGAMENTO_PRODUTO)[number];

/** Any other way to pay passes for "Outro" here. */
export const formaDeProduto = (forma: string | null | undefined) =>
  dadosDaForma(FORMAS_PAGAMENTO_PRODUTO.find((valor) => valor === forma));
