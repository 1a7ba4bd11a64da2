import type { ItemVendaProduto } from '@/services/admin/produtos';

import { agendamento, cliente, profissional, servico } from '../cadastros';
import { beneficios, usarResgates, type ItemBeneficio } from '../fidelidade/beneficios';
import { centavos, repartir, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { numero } from '../nucleo/registros';
import { falhar, exigir } from '../nucleo/rotas';
import { fechar, produtos, type Pagamento, type ProdutoLocal, type VendaLocal } from './amostra';

/** What a sale of products must satisfy, and how it is shown. */

interface Pagar {
  pagamentos: Pagamento[];
  resgateId: number;
  desconto: number;
}

/** How a request pays for these lines. Refuses what doesn't add up before anything is changed. */
export function conferirPagamento(
  estado: Estado,
  clienteId: unknown,
  itens: readonly ItemBeneficio[],
  corpo: Record<string, unknown>,
): Pagar {
  const resgateId = numero(corpo.fidelidade_resgate_id);
  const beneficio = resgateId
    ? beneficios(estado, clienteId, 'produtos', itens).find((b) => b.resgate_id === resgateId)
    : null;
  if (resgateId && !beneficio?.elegivel) return falhar(409, 'Este benefício não se aplica a esta venda.');
  const desconto = numero(beneficio?.valor_desconto_aplicavel);
  const total = centavos(somar(itens, (item) => item.valor) - desconto);
  if (total <= 0.01) return { pagamentos: [], resgateId, desconto };

  let pagamentos = Array.isArray(corpo.pagamentos) ? (corpo.pagamentos as Pagamento[]) : [];
  if (!pagamentos.length) {
    // One form for the whole amount, as the finance screen sends it.
    const forma_pagamento = String(corpo.forma_pagamento || 'outro');
    pagamentos = [{ forma_pagamento, valor: total, parcelas: numero(corpo.parcelas) || 1 }];
  }
  if (Math.abs(somar(pagamentos, (p) => p.valor) - total) > 0.01) {
    return falhar(422, 'Os pagamentos não fecham com o total da venda.');
  }
  return { pagamentos, resgateId, desconto };
}

/** Closes lines that were sold together: one benefit and one composition of payments for all of them. */
export function vender(estado: Estado, linhas: VendaLocal[], pagar: Pagar, profissionalId: unknown) {
  const itens = linhas.map(itemDaVenda);
  if (pagar.resgateId) usarResgates(estado, linhas[0]?.cliente_id, [pagar.resgateId], 'produtos', itens);
  let resta = pagar.desconto;
  const descontos = linhas.map((linha) => {
    const parte = Math.min(resta, linha.valor_bruto);
    resta = centavos(resta - parte);
    return parte;
  });
  const valores = linhas.map((linha, i) => centavos(linha.valor_bruto - descontos[i]!));
  const partes = repartir(valores, pagar.pagamentos);
  linhas.forEach((linha, i) => {
    const produto = produtos(estado).catalogo.find((p) => p.id === linha.produto_id)!;
    fechar(estado, linha, produto, {
      pagamentos: partes[i]!,
      profissional_id: numero(profissionalId) || null,
      desconto: descontos[i],
      resgateId: descontos[i] ? pagar.resgateId : undefined,
    });
  });
  return linhas.some((linha) => linha.repasses.length) ? { status: 'a_receber' } : null;
}

export const itemDaVenda = (v: VendaLocal): ItemBeneficio => ({
  id: v.produto_id,
  valor: v.valor_bruto,
  quantidade: v.quantidade,
});

export const exigirProduto = (estado: Estado, id: unknown): ProdutoLocal =>
  exigir(produtos(estado).catalogo, id, 'Produto não encontrado.');

/** The products of a sale; refuses more units than there are. */
export function conferirEstoque(estado: Estado, itens: readonly ItemVendaProduto[]): ProdutoLocal[] {
  if (!itens.length) return falhar(422, 'Escolha pelo menos um produto.');
  return itens.map((item) => {
    const produto = exigirProduto(estado, item.produto_id);
    const pedidas = somar(
      itens.filter((i) => numero(i.produto_id) === produto.id),
      (i) => i.quantidade,
    );
    if (numero(item.quantidade) <= 0) return falhar(422, `Informe a quantidade de ${produto.nome}.`);
    if (pedidas > produto.estoque_atual) {
      return falhar(409, `Estoque insuficiente de ${produto.nome}: restam ${produto.estoque_atual} un.`);
    }
    return produto;
  });
}

/** The units of a sale that won't be go back to the shelf. */
export function cancelarVenda(estado: Estado, venda: VendaLocal) {
  venda.status = 'cancelado';
  exigirProduto(estado, venda.produto_id).estoque_atual += venda.quantidade;
}

/** Nobody comes for what was ordered with a cancelled appointment. */
export function cancelarPedidos(estado: Estado, agendamentoId: number) {
  for (const venda of produtos(estado).vendas) {
    if (venda.agendamento_id === agendamentoId && venda.status === 'pendente') cancelarVenda(estado, venda);
  }
}

/** What was sold in a period, however its money comes. */
export const vendidas = (estado: Estado, noPeriodo: (data: unknown) => boolean): VendaLocal[] =>
  produtos(estado).vendas.filter(
    (v) => ['confirmado', 'pago'].includes(v.status) && noPeriodo(v.confirmado_em),
  );

export const pendentes = (estado: Estado): VendaLocal[] =>
  produtos(estado).vendas.filter((v) => v.status === 'pendente');

/** What clients ordered with a booking of the period and haven't taken yet. */
export const pedidosDeClientes = (estado: Estado, noPeriodo: (data: unknown) => boolean): VendaLocal[] =>
  pendentes(estado).filter(
    (v) =>
      v.origem === 'cliente_agendamento' &&
      noPeriodo(agendamento(estado, v.agendamento_id)?.data_agendamento),
  );

/** A sale as the app reads it; card lines follow their transfers. */
export function registroVenda(estado: Estado, venda: VendaLocal) {
  const { repasses, ...campos } = venda;
  const produto = produtos(estado).catalogo.find((p) => p.id === venda.produto_id);
  const a = agendamento(estado, venda.agendamento_id);
  const aguarda = repasses.some((r) => r.status !== 'pago');
  const status = venda.status === 'confirmado' && !aguarda ? 'pago' : venda.status;
  const pessoa = cliente(estado, venda.cliente_id);
  return {
    ...campos,
    status,
    produto_nome: produto?.nome ?? 'Produto',
    produto_foto_url: produto?.foto_url ?? null,
    cliente_nome: pessoa?.nome ?? null,
    telefone: String(pessoa?.telefone ?? ''),
    servico_nome: servico(estado, a?.servico_id)?.nome ?? null,
    data_agendamento: a?.data_agendamento ?? null,
    profissional_nome: profissional(estado, venda.profissional_id)?.nome ?? null,
    vendido_em: venda.confirmado_em,
    pago_em: status === 'pago' ? venda.confirmado_em : null,
    criado_em: venda.solicitado_em,
    pagamentos: venda.pagamentos.map((p, i) => {
      const espera = aguarda && p.forma_pagamento.startsWith('cartao');
      return {
        id: i + 1,
        ...p,
        status: espera ? 'a_receber' : 'pago',
        pago_em: espera ? null : venda.confirmado_em,
      };
    }),
  };
}
