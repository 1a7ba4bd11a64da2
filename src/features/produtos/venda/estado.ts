/*
 * Holds a sale while it is being typed and the rules for changing, adding up and checking it.
 * Quantity and price stay text in the state, so that a half-typed field survives, and become
 * numbers in the sums, in the checks and in itensDaVenda. iniciarVenda and reduzirVenda make each
 * state; the rest only reads it.
 */
import { arredondarCentavos, confiraDinheiro, lerDinheiro } from '@/lib/dinheiro';
import type { Cliente } from '@/services/admin/clientes';
import type { ItemVendaProduto, Produto } from '@/services/admin/produtos';

import { alerta, valorOuZero, type Aviso } from '../compra';
import { inteiro, numero, textoDeValor } from '../produto';

/** One product of the sale, as it is typed. */
export interface ItemVenda {
  /**
   * Identifies the item: the reducer keeps at most one per product.
   */
  produtoId: number;
  quantidade: string;
  valor: string;
}

export interface EstadoVenda {
  itens: readonly ItemVenda[];
  /** Null for the store itself. */
  vendedorId: number | null;
  cliente: Cliente | null;
  busca: string;
  /** For somebody who isn't registered. */
  nomeAvulso: string;
  observacao: string;
}

export type EventoVenda =
  | { tipo: 'produto'; produto: Produto }
  | { tipo: 'remover'; produtoId: number }
  | { tipo: 'item'; produtoId: number; campos: Partial<Pick<ItemVenda, 'quantidade' | 'valor'>> }
  | { tipo: 'passo'; produtoId: number; unidades: 1 | -1 }
  | { tipo: 'cliente'; cliente: Cliente | null }
  | {
      tipo: 'campos';
      campos: Partial<Pick<EstadoVenda, 'vendedorId' | 'busca' | 'nomeAvulso' | 'observacao'>>;
    };

/**
 * Starts at one unit and the product's selling price, which can then be typed over for this sale
 * alone.
 */
const itemDe = (produto: Produto): ItemVenda => ({
  produtoId: Number(produto.id),
  quantidade: '1',
  valor: textoDeValor(numero(produto.preco_venda, 0)),
});

export const iniciarVenda = (produto: Produto | null): EstadoVenda => ({
  itens: produto ? [itemDe(produto)] : [],
  vendedorId: null,
  cliente: null,
  busca: '',
  nomeAvulso: '',
  observacao: '',
});

export function reduzirVenda(estado: EstadoVenda, evento: EventoVenda): EstadoVenda {
  // Replaces just the matching item and leaves the others as the same objects. An unknown id
  // changes no item.
  const mudarItem = (produtoId: number, mudar: (item: ItemVenda) => Partial<ItemVenda>): EstadoVenda => ({
    ...estado,
    itens: estado.itens.map((item) => (item.produtoId === produtoId ? { ...item, ...mudar(item) } : item)),
  });
  const sem = (produtoId: number) => estado.itens.filter((item) => item.produtoId !== produtoId);
  switch (evento.tipo) {
    case 'produto': {
      // A tap on a product is a toggle: if taking it out shortens the list it was there and stays
      // out, otherwise it joins at the end. Adding it again brings back quantity 1 and the listed
      // price, not what was typed before.
      const outros = sem(Number(evento.produto.id));
      const estava = outros.length < estado.itens.length;
      return { ...estado, itens: estava ? outros : [...outros, itemDe(evento.produto)] };
    }
    case 'remover':
      return { ...estado, itens: sem(evento.produtoId) };
    case 'item':
      return mudarItem(evento.produtoId, () => evento.campos);
    case 'passo':
      // From an emptied field, plus one gives 2, as the field counted as 1. Minus one never goes
      // below 1; taking the item out is left to remover.
      return mudarItem(evento.produtoId, (item) => ({
        quantidade: String(Math.max(1, unidadesMostradas(item) + evento.unidades)),
      }));
    case 'cliente':
      // The name follows the pick, so no typed name outlives it; null clears it.
      return {
        ...estado,
        cliente: evento.cliente,
        busca: '',
        nomeAvulso: evento.cliente?.nome?.trim() ?? '',
      };
    case 'campos':
      return { ...estado, ...evento.campos };
  }
}

/** An emptied quantity counts as 1 for its own row, so that its steps and its subtotal go on from there. */
const unidadesMostradas = ({ quantidade }: ItemVenda): number => Math.max(1, Number(quantidade));
export const subtotalDoItem = (item: ItemVenda): number => valorOuZero(item.valor) * unidadesMostradas(item);

/**
 * Unlike the row's own count, an empty field is 0 here. At a price of 10 the row shows 10 while
 * the sale adds 0, and validarItens stops it.
 */
export const unidadesDoItem = ({ quantidade }: ItemVenda): number => Number(quantidade);

export const somarVenda = (itens: readonly ItemVenda[]) => ({
  unidades: itens.reduce((soma, item) => soma + unidadesDoItem(item), 0),
  subtotal: arredondarCentavos(
    itens.reduce((soma, item) => soma + unidadesDoItem(item) * valorOuZero(item.valor), 0),
  ),
});

export const itensDaVenda = (itens: readonly ItemVenda[]): ItemVendaProduto[] =>
  itens.map((item) => ({
    produto_id: item.produtoId,
    quantidade: unidadesDoItem(item),
    valor_unitario: valorOuZero(item.valor),
  }));

/** The id that stands for a person; 0 for a record that can't be chosen. */
export const idDoCliente = (cliente: Cliente | null): number =>
  Number(cliente?.cliente_id_principal || cliente?.id) || 0;

/** As the checks call a product's card. */
export const campoDoItem = ({ produtoId }: ItemVenda): string => `item-${produtoId}`;

/** The first thing that keeps the chosen products from being sold. */
export function validarItens(itens: readonly ItemVenda[], produtos: readonly Produto[]): Aviso | null {
  if (!itens.length) {
    return alerta('itens', 'Selecione os produtos', 'Adicione pelo menos um produto para continuar.');
  }
  for (const item of itens) {
    const campo = campoDoItem(item);
    const produto = produtos.find(({ id }) => Number(id) === item.produtoId);
    const valor = lerDinheiro(item.valor) ?? 0;
    // Negated on purpose: NaN fails every comparison, so valor < 0 would let it through.
    if (produto && !(valor >= 0)) {
      return alerta(campo, 'Revise os produtos', confiraDinheiro(`Valor unitário de "${produto.nome}"`));
    }
    // Also catches a quantity or price of zero, and a product no longer on the list.
    if (!produto || !unidadesDoItem(item) || !valor) {
      return alerta(campo, 'Revise os produtos', 'Confira quantidade e valor dos itens selecionados.');
    }
    // Selling the last unit is allowed: with 5 in stock, 5 pass and 6 don't.
    if (unidadesDoItem(item) > inteiro(produto.estoque_atual)) {
      return alerta(campo, 'Estoque insuficiente', `"${produto.nome}" não possui estoque suficiente.`);
    }
  }
  return null;
}
