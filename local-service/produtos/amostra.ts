/*
 * Keeps a company's products and their sales, and holds the two stages that a sale goes through.
 * pedir adds a pending line with its totals, and fechar later takes the payment, books money and
 * commission in the till, and settles the line's status. The sample history is made by the same
 * two functions, so its till entries agree with its sales. While that history is being built the
 * lists are handed to the helpers as arguments, since produtos(estado) has no result yet.
 */
import { agendamentos, cliente } from '../cadastros';
import { fotoDeAmostra } from '../catalogo/amostra';
import { acertar, caixa, lancarComissao, receber } from '../financeiro/caixa';
import type { Conta } from '../financeiro/lancamentos';
import { maisProdutos, seGrande } from '../grande';
import { dataHora, dia } from '../nucleo/datas';
import { centavos } from '../nucleo/dinheiro';
import { fatia, type Estado } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';

/** Products: how a line is sold and booked, and the company's own stock and sales. */

export interface ProdutoLocal {
  id: number;
  nome: string;
  categoria: string | null;
  sku: string | null;
  descricao: string | null;
  foto_url: string | null;
  fotos: string[];
  preco_custo: number;
  preco_venda: number;
  /**
   * Units on hand. Neither pedir nor fechar lowers it; whoever calls them for a real sale does.
   */
  estoque_atual: number;
  estoque_minimo: number;
  ativo: number;
  destaque: number;
  exibir_no_agendamento: number;
  /** It was bought or sold, so it is inactivated instead of deleted. */
  comprado?: boolean;
}

export interface VendaLocal {
  id: number;
  /**
   * A line starts as pendente. Payment makes it pago, or confirmado while card transfers are still
   * to come; taking it back makes it estornado, and one dropped before payment is cancelado.
   */
  status: 'pendente' | 'confirmado' | 'pago' | 'cancelado' | 'estornado';
  origem: 'painel' | 'cliente_agendamento';
  produto_id: number;
  cliente_id: number | null;
  nome_cliente: string | null;
  agendamento_id: number | null;
  quantidade: number;
  valor_unitario: number;
  /**
   * Quantity times unit price, before any discount. valor_total is this less desconto_fidelidade.
   */
  valor_bruto: number;
  desconto_fidelidade: number;
  valor_total: number;
  /**
   * Cost at the moment of the order, so a later change of the product's cost leaves past sales
   * alone.
   */
  custo_total: number;
  profissional_id: number | null;
  forma_pagamento: string | null;
  pagamentos: Pagamento[];
  /** The card operator's transfers that are still awaited. */
  repasses: Conta[];
  solicitado_em: string;
  confirmado_em: string | null;
}

export interface Pagamento {
  forma_pagamento: string;
  valor: number;
  parcelas: number;
}

/**
 * Name, category, cost, price, units in stock, minimum stock and, optionally, a description.
 */
const AMOSTRA: [string, string, number, number, number, number, string?][] = [
  ['Shampoo reparador 300 ml', 'Cabelo', 24.9, 59.9, 14, 4, 'Limpa sem pesar e recupera os fios.'],
  ['Máscara de hidratação', 'Cabelo', 31.5, 79.9, 2, 4],
  ['Creme de mãos', 'Unhas', 9.8, 27.5, 22, 6],
  ['Óleo para barba', 'Barbearia', 18.4, 49.9, 8, 3],
  ['Pomada modeladora', 'Barbearia', 15.2, 42, 1, 3],
  ['Esmalte nude', 'Unhas', 4.35, 12.9, 31, 10],
  ['Escova desembaraçadora', 'Acessórios', 12, 34.9, 0, 2],
  ['Sérum antifrizz', 'Cabelo', 22.7, 64.5, 6, 2],
];

const passados = (estado: Estado, status: string) => agendamentos(estado).filter((a) => a.status === status);

export const produtos = fatia((estado): { catalogo: ProdutoLocal[]; vendas: VendaLocal[] } => {
  // A company that isn't the sample starts with nothing.
  if (!estado.amostra) return { catalogo: [], vendas: [] };
  // The exceptions below go by position: the third product has no photo, the seventh is inactive,
  // the eighth is hidden from booking, and the second and eighth have a gallery. Reordering
  // AMOSTRA moves them to other products.
  const catalogo: ProdutoLocal[] = AMOSTRA.concat(seGrande(estado, maisProdutos)).map(
    ([nome, categoria, custo, venda, estoque, minimo, descricao = null], i) => ({
      id: i + 1,
      nome,
      categoria,
      sku: `AUR-${String(i + 1).padStart(3, '0')}`,
      descricao,
      foto_url: i === 2 ? null : fotoDeAmostra('produtos', nome),
      fotos: [1, 7].includes(i)
        ? [nome, `${nome} aberto`, `${nome} em uso`].map((f) => fotoDeAmostra('produtos', f))
        : [],
      preco_custo: custo,
      preco_venda: venda,
      estoque_atual: estoque,
      estoque_minimo: minimo,
      ativo: i === 6 ? 0 : 1,
      destaque: i < 2 ? 1 : 0,
      exibir_no_agendamento: i === 7 ? 0 : 1,
    }),
  );
  const dados = { catalogo, vendas: [] as VendaLocal[] };

  const concluidos = passados(estado, 'concluido');
  const futuros = agendamentos(estado).filter((a) => ['agendado', 'confirmado'].includes(a.status ?? ''));
  const formas = ['pix', 'dinheiro', 'cartao_credito', 'cartao_debito'];
  const c = caixa(estado);
  // Remembers how many rows the till had before these sales, so that acertar below gets only the
  // ones they add.
  const [contas, comissoes] = [c.contasReceber.length, c.comissoes.length];
  // Positions in the catalogue counted from 1, which is why 1 is subtracted on use.
  const vendidos = [1, 3, 4, 6, 2, 1, 5, 8, 3, 6];
  for (let i = 0; i < (estado.plataforma.grande ? 720 : 36); i++) {
    // Takes every third completed appointment, from the end of the list backwards. Past its start
    // this is undefined, hence the a?. below.
    const a = concluidos[concluidos.length - 1 - i * 3];
    // The first 36 sales follow vendidos in a cycle; the extra ones of the large sample go through
    // the whole catalogue in turn.
    const produto = catalogo[i < 36 ? vendidos[i % vendidos.length]! - 1 : i % catalogo.length]!;
    const quantidade = (i % 2) + 1;
    // Spreads the sales over the past 71 days or so, at hours from 10 to 18. For i = 0 the
    // remainder of -1 stays -1 in JavaScript, which gives today; i = 1 gives two days ago, i = 2
    // four.
    const venda = pedir(estado, dados.vendas, produto, {
      cliente_id: numero(a?.cliente_id) || null,
      quantidade,
      solicitado_em: `${dia(estado, -1 - ((i * 2 - 1) % 71))} 1${i % 9}:05:00`,
    });
    const inteiro = centavos(quantidade * produto.preco_venda);
    // The loyalty programme gave one for nothing, and half of another.
    const desconto = i === 6 ? inteiro : i === 3 ? centavos(inteiro / 2) : 0;
    // For i = 3, two units at 12.90 make 25.80, half is taken off and 12.90 is left. For i = 6
    // nothing is left, so the sale is closed without a payment.
    const valor = centavos(inteiro - desconto);
    const pagamento = { forma_pagamento: formas[i % 4]!, valor, parcelas: i % 4 === 2 ? 2 : 1 };
    fechar(estado, venda, produto, {
      pagamentos: valor ? [pagamento] : [],
      desconto,
      profissional_id: i % 3 ? numero(a?.profissional_id) : null,
    });
  }
  estornar(estado, dados.vendas[4]!, catalogo);
  // Runs after estornar, which puts a filtered array in contasReceber. The rows it removes come
  // after the remembered position, so the older ones keep their places and the slice still starts
  // at the right row.
  acertar(estado, [...c.contasReceber.slice(contas), ...c.comissoes.slice(comissoes)]);
  const [desistencia] = passados(estado, 'cancelado');
  pedir(estado, dados.vendas, catalogo[1]!, {
    origem: 'cliente_agendamento',
    status: 'cancelado',
    cliente_id: numero(desistencia?.cliente_id) || null,
    agendamento_id: desistencia?.id ?? null,
    solicitado_em: `${dia(estado, -4)} 18:20:00`,
  });
  // Leaves up to three orders pending on upcoming appointments, with 1, 2 and 3 units of the
  // first, third and fifth products.
  futuros.slice(0, 3).forEach((a, i) =>
    pedir(estado, dados.vendas, catalogo[i * 2]!, {
      origem: 'cliente_agendamento',
      cliente_id: numero(a.cliente_id) || null,
      agendamento_id: a.id,
      quantidade: i + 1,
    }),
  );
  return dados;
});

/** Takes a paid sale back: its money, its commission and its units. */
function estornar(estado: Estado, venda: VendaLocal, catalogo: readonly ProdutoLocal[]) {
  const c = caixa(estado);
  c.movimentos = c.movimentos.filter((m) => m.venda_id !== venda.id);
  // Compares the objects themselves, not ids, so venda.repasses must hold the very rows that are
  // in the till. It also has to run before repasses is emptied below.
  c.contasReceber = c.contasReceber.filter((conta) => !venda.repasses.includes(conta));
  // Commissions are kept and marked as cancelled, while the money's rows are removed.
  for (const comissao of c.comissoes) {
    if (comissao.venda_id !== venda.id) continue;
    Object.assign(comissao, { status: 'cancelado', status_pagamento: 'cancelado' });
  }
  const produto = catalogo.find((p) => p.id === venda.produto_id);
  if (produto) produto.estoque_atual += venda.quantidade;
  Object.assign(venda, { status: 'estornado', repasses: [] });
}

/** A line of a sale that isn't paid yet. Its units have already left the stock. */
export function pedir(
  estado: Estado,
  lista: VendaLocal[],
  produto: ProdutoLocal,
  dados: Partial<VendaLocal>,
): VendaLocal {
  // An omitted price means the product's current one; a price that was agreed on is kept as given.
  const { quantidade = 1, valor_unitario = produto.preco_venda } = dados;
  const valor = centavos(quantidade * valor_unitario);
  // dados overrides the defaults above it, but the amounts come after it, so a caller can't store
  // a total that disagrees with quantity and price. Two units at 12.90 give 25.80 in both.
  return incluir<VendaLocal>(lista, {
    status: 'pendente',
    origem: 'painel',
    produto_id: produto.id,
    cliente_id: null,
    nome_cliente: null,
    agendamento_id: null,
    desconto_fidelidade: 0,
    custo_total: centavos(quantidade * produto.preco_custo),
    profissional_id: null,
    forma_pagamento: null,
    pagamentos: [],
    repasses: [],
    solicitado_em: dataHora(estado),
    confirmado_em: null,
    ...dados,
    quantidade,
    valor_unitario,
    valor_bruto: valor,
    valor_total: valor,
  });
}

interface Fechamento {
  pagamentos: Pagamento[];
  profissional_id: number | null;
  desconto?: number;
  /**
   * The loyalty redemption behind the discount, passed on to the till with the payment.
   */
  resgateId?: number;
}

/** Takes the payment of a line and books it with the seller's commission. */
export function fechar(estado: Estado, venda: VendaLocal, produto: ProdutoLocal, dados: Fechamento) {
  const { pagamentos, profissional_id, desconto = 0, resgateId } = dados;
  // A pending sale from the panel is booked at the time it was made, which also lets the sample's
  // sales land on their past days. A customer's order counts from now, when it is paid. The status
  // has to be read here, before it changes below.
  const data =
    venda.status === 'pendente' && venda.origem === 'painel' ? venda.solicitado_em : dataHora(estado);
  const item = {
    origem: 'produto',
    referencia_id: venda.id,
    venda_id: venda.id,
    produto_id: produto.id,
    produto_nome: produto.nome,
    categoria: 'Produtos',
    cliente_nome: cliente(estado, venda.cliente_id)?.nome ?? venda.nome_cliente,
    profissional_id,
  };
  venda.desconto_fidelidade = desconto;
  // Must be set before doDia is built, because both the receipt and the commission take the
  // discounted amount.
  venda.valor_total = centavos(venda.valor_bruto - desconto);
  const c = caixa(estado);
  const doDia = { ...item, data: data.slice(0, 10), valor: venda.valor_total };
  // What comes back is the money still awaited. An empty list means that the line is fully paid,
  // which decides the status below.
  const { repasses } = receber(c, estado, { ...doDia, pagamentos, fidelidade_resgate_id: resgateId });
  lancarComissao(c, estado, { ...doDia, custo: venda.custo_total });
  // A line without payments, such as one fully covered by a discount, is recorded as cortesia; two
  // or more payments as multiplo.
  let forma = 'cortesia';
  if (pagamentos.length) forma = pagamentos.length > 1 ? 'multiplo' : pagamentos[0]!.forma_pagamento;
  Object.assign(venda, {
    status: repasses.length ? 'confirmado' : 'pago',
    profissional_id,
    forma_pagamento: forma,
    pagamentos,
    repasses,
    confirmado_em: data,
  });
}
