import { ehProdutoAReceber } from './acoes';
import { ehLoteComissao } from './comissoes';
import { normalizarTextoFinanceiro as norm, type ItemFinanceiro } from './item';
import { lerItem } from './leitura';
import { ehPrevistoDiduraFinanceiro } from './listas';

/**
 * A bill stands in the lists with its whole value, and each of its payments again; so does what was sold on credit,
 * beside the bill for the part that was left. Who adds the lists up counts each of them once, here.
 */

/** The bill that an entry pays, as "conta_receber 7"; empty for any other entry. */
function contaPaga(item: ItemFinanceiro): string {
  const referencia = norm(item.referencia_tipo);
  const tabela =
    referencia === 'fiado'
      ? 'conta_receber'
      : ['conta_receber', 'conta_pagar', 'comissao'].find((nome) => referencia.includes(nome));
  return tabela && item.referencia_id ? `${tabela} ${item.referencia_id}` : '';
}

/** The bills that a row stands for: several in a month's commissions, none in a forecast or an order. */
function contasDaLinha(item: ItemFinanceiro): string[] {
  if (ehLoteComissao(item)) return item.ids_comissoes.map((id) => `comissao ${id}`);
  if (item.fonte === 'comissao') return [`comissao ${item.id}`];
  if (item.fonte === 'conta_pagar') return [contaPaga(item) || `conta_pagar ${item.id}`];
  if (ehPrevistoDiduraFinanceiro(item) || ehProdutoAReceber(item)) return [];
  return [contaPaga(item) || `conta_receber ${item.id}`];
}

/** The payments of other bills than these. */
export function semPagamentosDe(
  contas: readonly ItemFinanceiro[],
  pagamentos: readonly ItemFinanceiro[],
): ItemFinanceiro[] {
  const listadas = new Set(contas.flatMap(contasDaLinha));
  return pagamentos.filter((item) => !listadas.has(contaPaga(item)));
}

/** What was left on credit, or a payment of it. */
const ehFiado = (item: ItemFinanceiro): boolean =>
  norm(item.referencia_tipo).includes('fiado') || norm(item.origem).includes('fiado');

/** What the clients bought, paid or not. */
export function vendasUmaVez(
  entradas: readonly ItemFinanceiro[],
  aReceber: readonly ItemFinanceiro[],
  hoje: string,
): ItemFinanceiro[] {
  const vendas = (item: ItemFinanceiro) => [
    item.venda_id && `venda ${item.venda_id}`,
    // A product taken along is a sale of its own.
    item.agendamento_id && lerItem(item, hoje).origem !== 'produto' && `visita ${item.agendamento_id}`,
  ];
  const inteiras = new Set(
    entradas
      .filter((item) => !ehFiado(item))
      .flatMap(vendas)
      .filter(Boolean),
  );
  return [...semPagamentosDe(aReceber, entradas), ...aReceber].filter(
    (item) => !ehFiado(item) || !vendas(item).some((venda) => inteiras.has(venda)),
  );
}
