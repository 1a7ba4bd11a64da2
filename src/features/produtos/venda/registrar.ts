/*
 * Turns the finished sale into the request that registers it, and the answer into the message that
 * the seller reads.
 */
import { comoLista } from '@/lib/valores';
import type { registrarVendasProdutosAdminMobile, VendaProdutosPayload } from '@/services/admin/produtos';

import { TOLERANCIA } from './beneficios';
import { idDoCliente, itensDaVenda, type EstadoVenda } from './estado';
import type { montarPagamento } from './pagamento';

/**
 * Blank texts and a client id of 0 are sent as null. A typed name without a picked client goes
 * with a null id, so the buyer needn't be registered.
 */
export const montarVenda = (
  { itens, vendedorId, cliente, nomeAvulso, observacao }: EstadoVenda,
  pagamento: ReturnType<typeof montarPagamento>,
): VendaProdutosPayload => ({
  itens: itensDaVenda(itens),
  ...pagamento,
  profissional_id: vendedorId === null ? null : String(vendedorId),
  cliente_id: idDoCliente(cliente) || null,
  nome_cliente: cliente?.nome || nomeAvulso.trim() || null,
  observacao: observacao.trim() || null,
});

export function relatoVenda(
  { itens, pagamentos = [] }: VendaProdutosPayload,
  totalAPagar: number,
  resposta?: Awaited<ReturnType<typeof registrarVendasProdutosAdminMobile>>,
) {
  // The server's counts win when they are there and not 0; otherwise they come from what was sent:
  // quantities 2 and 3 make 2 products and 5 units.
  const n = Number(resposta?.resumo?.itens) || itens.length;
  const unidades =
    Number(resposta?.resumo?.unidades) || itens.reduce((soma, { quantidade }) => soma + quantidade, 0);
  return {
    titulo: n > 1 ? 'Venda registrada' : 'Produto vendido',
    mensagem:
      totalAPagar <= TOLERANCIA
        ? `${n} produto(s) e ${unidades} unidade(s) registrados. A Fidelidade zerou a cobrança desta venda.`
        : `${n} produto(s), ${unidades} unidade(s) e ${comoLista(pagamentos).length} forma(s) de pagamento registradas.`,
  };
}
