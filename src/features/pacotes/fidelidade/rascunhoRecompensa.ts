/*
 * Keeps a reward as typed text and choices while it is written, and converts it from and to the
 * service's form. A saved reward is opened as a draft, changed by functions that leave the draft
 * they are given untouched, checked, and then turned into a payload. Choices made for one kind
 * stay in the draft when the kind changes, so the check and the payload both look at the kind
 * before they use a field. The check has to come first, because the payload converts without
 * refusing anything.
 */
import { lerDinheiro, lerPercentual, numeroParaValorTexto } from '@/lib/dinheiro';
import { acharFalta, type Falta } from '@/lib/falta';
import { comoLista, inteiroNoCampo, ligado } from '@/lib/valores';
import type { Produto } from '@/services/admin/produtos';
import type { RecompensaFidelidade, RecompensaFidelidadePayload } from '@/services/admin/fidelidade';

import type { DadosPacotes } from '../carregar';
import { contem, numero } from '../conversoes';

/**
 * The type and the lookup in rascunhoDaRecompensa both come from this list. TiposRecompensa keeps
 * its own, with texts and icons.
 */
export const TIPOS = ['servico_gratis', 'desconto_fixo', 'desconto_percentual', 'brinde'] as const;
export type TipoRecompensa = (typeof TIPOS)[number];
export type TipoBrinde = 'personalizado' | 'produto';

/** The reward being written. */
export interface RascunhoRecompensa {
  /**
   * Null until the reward has been saved; the payload doesn't carry it.
   */
  id: number | null;
  nome: string;
  /**
   * As typed, and turned into a number only by the check and the payload.
   */
  pontos: string;
  tipo: TipoRecompensa;
  servicosIds: number[];
  produtosIds: number[];
  todosServicos: boolean;
  /** A discount starts with all services by itself: nobody has chosen them. */
  todosPeloDesconto: boolean;
  todosProdutos: boolean;
  valor: string;
  percentual: string;
  descricao: string;
  aplicaServicos: boolean;
  aplicaProdutos: boolean;
  brindeTipo: TipoBrinde;
  brindeDescricao: string;
  /**
   * As typed, and used only for a gift from the stock.
   */
  quantidadeBeneficio: string;
  /** A described gift's own, which has no field. */
  quantidadeDescrita: number;
  ativo: boolean;
}

/**
 * One shared object that new drafts start from, so it must not be changed in place. Services are
 * on from the start, which lets a first change to a discount cover all of them.
 */
export const RECOMPENSA_VAZIA: RascunhoRecompensa = {
  id: null,
  nome: '',
  pontos: '',
  tipo: 'servico_gratis',
  servicosIds: [],
  produtosIds: [],
  todosServicos: false,
  todosPeloDesconto: false,
  todosProdutos: false,
  valor: '',
  percentual: '',
  descricao: '',
  aplicaServicos: true,
  aplicaProdutos: false,
  brindeTipo: 'personalizado',
  brindeDescricao: '',
  quantidadeBeneficio: '1',
  quantidadeDescrita: 1,
  ativo: true,
};

/** What each kind of reward asks for works with these. */
export interface PropsBeneficio {
  dados: DadosPacotes;
  rascunho: RascunhoRecompensa;
  /**
   * Takes a step from the present draft to the next, which is the shape of functions such as
   * trocarTipo and aplicarProdutos.
   */
  aplicar: (mudar: (rascunho: RascunhoRecompensa) => RascunhoRecompensa) => void;
}

/**
 * The list wins if it has anything in it; an empty or missing one falls back to the single id. []
 * with 3 gives [3], and no list with "8" gives [8].
 */
function idsDe(ids: unknown, id: unknown): number[] {
  const lista = comoLista(ids as unknown[]).map(Number);
  if (lista.length) return lista;
  return id ? [Number(id)] : [];
}

export function rascunhoDaRecompensa(r: RecompensaFidelidade): RascunhoRecompensa {
  // A kind that isn't known opens as a free service, so the draft holds a valid kind whatever was
  // saved.
  const tipo = TIPOS.find((nome) => nome === r.tipo) ?? 'servico_gratis';
  const servicosIds = idsDe(r.servicos_ids, r.servico_id);
  const produtosIds = idsDe(r.produtos_ids, r.produto_id);
  // brinde_tipo may be missing, so a product id also tells a gift from the stock. aplica_produtos
  // counts only when the kind is a gift, because discounts set it as well.
  const doEstoque =
    r.brinde_tipo === 'produto' || r.produto_id || (tipo === 'brinde' && ligado(r.aplica_produtos));
  // Whole and at least 1: 0 becomes 1, and 2.7 becomes 2.
  const quantidade = Math.max(1, Math.trunc(numero(r.quantidade_beneficio)));
  return {
    id: r.id,
    nome: r.nome || '',
    pontos: inteiroNoCampo(numero(r.pontos_necessarios)),
    tipo,
    servicosIds,
    produtosIds,
    todosServicos:
      r.todos_servicos != null ? ligado(r.todos_servicos) : ligado(r.aplica_servicos) && !servicosIds.length,
    todosPeloDesconto: false,
    todosProdutos:
      r.todos_produtos != null ? ligado(r.todos_produtos) : ligado(r.aplica_produtos) && !produtosIds.length,
    valor: numeroParaValorTexto(r.valor_desconto),
    percentual: r.percentual_desconto == null ? '' : String(numero(r.percentual_desconto)).replace('.', ','),
    descricao: r.descricao || '',
    aplicaServicos: tipo === 'servico_gratis' || ligado(r.aplica_servicos),
    aplicaProdutos: tipo !== 'servico_gratis' && ligado(r.aplica_produtos),
    brindeTipo: doEstoque ? 'produto' : 'personalizado',
    brindeDescricao: r.brinde_descricao || (tipo === 'brinde' && r.descricao) || '',
    quantidadeBeneficio: String(quantidade),
    quantidadeDescrita: doEstoque ? 1 : quantidade,
    ativo: ligado(r.ativo),
  };
}

/**
 * Another kind of reward. What only the kind before applied to isn't sent, but stays chosen: else a discount on two
 * services would be one on all of them after a look at "Brinde".
 */
export function trocarTipo(r: RascunhoRecompensa, tipo: TipoRecompensa): RascunhoRecompensa {
  // Without this, choosing the current discount again would recompute its services and undo a
  // deliberate "none".
  if (tipo === r.tipo) return r;
  // Else any service would be free after a look at the discounts.
  const escolhidos = r.todosServicos && !r.todosPeloDesconto;
  // Takes back an "all services" that came from the discount itself and keeps one that somebody
  // ticked. An empty draft taken to a discount and on to a gift has all services, then none; back
  // at a discount it has all again.
  if (tipo === 'servico_gratis' || tipo === 'brinde')
    return { ...r, tipo, todosServicos: escolhidos, todosPeloDesconto: false };
  // The products chosen for a gift are what its discount is on, and no services that nobody has chosen.
  if (ehBrindeDoEstoque(r) && !r.aplicaProdutos && r.produtosIds.length > 0)
    return trocarTipo({ ...r, aplicaProdutos: true, aplicaServicos: escolhidos }, tipo);
  const algum = r.servicosIds.length > 0;
  // Services stay off only when the discount applies to products and no service is chosen;
  // otherwise it would apply to nothing.
  const aplicaServicos = r.aplicaServicos || algum || !r.aplicaProdutos;
  // With service 4 chosen and "all" not ticked, this is false and the discount stays on that one.
  // With none chosen it is true, and the next line records that nobody asked for it.
  const todosServicos = aplicaServicos && (escolhidos || !algum);
  return { ...r, tipo, aplicaServicos, todosServicos, todosPeloDesconto: todosServicos && !escolhidos };
}

/** The same goes for the two kinds of gift. */
export const selecionarTipoBrinde = (r: RascunhoRecompensa, brindeTipo: TipoBrinde): RascunhoRecompensa => ({
  ...r,
  brindeTipo,
});

/** Whether a discount reaches services: at first all of them. */
export const aplicarServicos = (r: RascunhoRecompensa, liga: boolean): RascunhoRecompensa => ({
  ...r,
  aplicaServicos: liga,
  todosServicos: liga && (r.todosServicos || !r.servicosIds.length),
  todosPeloDesconto: r.todosPeloDesconto || !r.todosServicos,
  servicosIds: liga ? r.servicosIds : [],
});

/**
 * Switching off forgets the chosen products, and switching on with none chosen means all of them,
 * so the switch alone gives a valid discount.
 */
export const aplicarProdutos = (r: RascunhoRecompensa, liga: boolean): RascunhoRecompensa => ({
  ...r,
  aplicaProdutos: liga,
  todosProdutos: liga && (r.todosProdutos || !r.produtosIds.length),
  produtosIds: liga ? r.produtosIds : [],
});

export const ehDesconto = ({ tipo }: RascunhoRecompensa): boolean =>
  tipo === 'desconto_fixo' || tipo === 'desconto_percentual';

/**
 * Both parts are needed: brindeTipo keeps its value after the kind has changed, so on its own it
 * would also match a discount.
 */
const ehBrindeDoEstoque = (r: RascunhoRecompensa) => r.tipo === 'brinde' && r.brindeTipo === 'produto';

/** Why it can't be saved, the first reason only; null when it can. */
export function problemaDaRecompensa(r: RascunhoRecompensa): Falta | null {
  // Worked out whatever the kind, and so used below only together with a condition on the kind.
  const semServicos = !r.todosServicos && !r.servicosIds.length;
  const semProdutos = !r.todosProdutos && !r.produtosIds.length;
  // A percentage that can't be read becomes 0, which the check for more than zero refuses.
  const percentual = lerPercentual(r.percentual) ?? 0;
  const quantidade = Number(r.quantidadeBeneficio);
  // The order of the rows is the order in which problems are reported: name and points first, then
  // what the kind asks for. Each later row names its kind, so a leftover from another kind can't
  // block saving.
  return acharFalta<keyof RascunhoRecompensa>([
    [!r.nome.trim(), 'nome', 'Informe o nome da recompensa.'],
    [Number(r.pontos) <= 0, 'pontos', 'Informe quantos pontos são necessários.'],
    [
      r.tipo === 'servico_gratis' && semServicos,
      'servicosIds',
      'Selecione ao menos um serviço ou marque todos os serviços.',
    ],
    [
      r.tipo === 'desconto_fixo' && !(Number(lerDinheiro(r.valor)) > 0),
      'valor',
      'Informe o valor do desconto.',
    ],
    [
      r.tipo === 'desconto_percentual' && !(percentual > 0 && percentual <= 100),
      'percentual',
      'Informe um percentual entre 0 e 100.',
    ],
    [
      ehDesconto(r) && !r.aplicaServicos && !r.aplicaProdutos,
      'aplicaServicos',
      'Defina se o desconto vale para serviços, produtos ou ambos.',
    ],
    [
      ehDesconto(r) && r.aplicaServicos && semServicos,
      'servicosIds',
      'Nos serviços, selecione alguns itens ou marque todos.',
    ],
    [
      ehDesconto(r) && r.aplicaProdutos && semProdutos,
      'produtosIds',
      'Nos produtos, selecione alguns itens ou marque todos.',
    ],
    [
      r.tipo === 'brinde' && r.brindeTipo === 'personalizado' && !r.brindeDescricao.trim(),
      'brindeDescricao',
      'Informe qual brinde o cliente receberá.',
    ],
    [
      ehBrindeDoEstoque(r) && semProdutos,
      'produtosIds',
      'Selecione ao menos um produto do brinde ou marque todos os produtos.',
    ],
    [
      ehBrindeDoEstoque(r) && (quantidade < 1 || quantidade > 9999),
      'quantidadeBeneficio',
      'Informe uma quantidade válida para o benefício.',
    ],
  ]);
}

/**
 * [8] gives 8, while [4, 5], an empty list or "all" gives null.
 */
const unico = (ids: readonly number[], todos: boolean): number | null =>
  !todos && ids.length === 1 ? ids[0]! : null;

/**
 * Expects a draft for which problemaDaRecompensa returned null: empty points, for instance, would
 * go out as 0.
 */
export function payloadRecompensa(r: RascunhoRecompensa): RecompensaFidelidadePayload {
  const brinde = r.tipo === 'brinde';
  const gratis = r.tipo === 'servico_gratis';
  // A free service applies to services whatever the switch says, since that switch belongs to the
  // discounts.
  const emServicos = gratis || (ehDesconto(r) && r.aplicaServicos);
  const emProdutos = ehBrindeDoEstoque(r) || (ehDesconto(r) && r.aplicaProdutos);
  // Choices left from another kind are dropped here and stay in the draft: a gift that still holds
  // service 4 sends an empty list.
  const servicos_ids = emServicos ? r.servicosIds : [];
  const produtos_ids = emProdutos ? r.produtosIds : [];
  // A described gift has no quantity field, so it sends back the number it was opened with and
  // ignores whatever was typed for the stock.
  const quantidade = ehBrindeDoEstoque(r) ? Number(r.quantidadeBeneficio) : r.quantidadeDescrita;
  // A blank description becomes null. For a gift this value also goes out as descricao, in place
  // of the draft's own.
  const brinde_descricao = brinde ? r.brindeDescricao.trim() || null : null;
  return {
    nome: r.nome.trim(),
    pontos_necessarios: Number(r.pontos),
    tipo: r.tipo,
    servicos_ids,
    servico_id: unico(servicos_ids, r.todosServicos),
    todos_servicos: emServicos && r.todosServicos,
    produtos_ids,
    produto_id: unico(produtos_ids, r.todosProdutos),
    todos_produtos: emProdutos && r.todosProdutos,
    valor_desconto: r.tipo === 'desconto_fixo' ? lerDinheiro(r.valor) : null,
    percentual_desconto: r.tipo === 'desconto_percentual' ? lerPercentual(r.percentual) : null,
    aplica_servicos: emServicos,
    aplica_produtos: emProdutos,
    brinde_tipo: brinde ? r.brindeTipo : null,
    brinde_descricao,
    quantidade_beneficio: brinde ? quantidade : 1,
    descricao: brinde ? brinde_descricao : r.descricao.trim() || null,
    ativo: r.ativo,
  };
}

/** Products that can be chosen: those in use, and an inactive one that already is. */
export const produtosParaEscolher = (
  produtos: readonly Produto[],
  escolhidos: readonly number[],
  busca: string,
): Produto[] =>
  produtos.filter(
    (produto) =>
      (ligado(produto.ativo) || escolhidos.includes(Number(produto.id))) &&
      contem([produto.nome, produto.categoria, produto.sku], busca),
  );
