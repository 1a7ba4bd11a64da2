import { formatarData, lerDia } from '@/lib/datas';
import { confiraDinheiro, lerDinheiro, numeroParaValorTexto } from '@/lib/dinheiro';
import { acharFalta } from '@/lib/falta';
import { comoLista } from '@/lib/valores';
import type {
  CategoriaFinanceira,
  EscopoRecorrencia,
  LancamentoPayload,
  RelatorioFinanceiro,
} from '@/services/admin/financeiro';

import { ehRecorrente, tipoDoAlvo, type Alvo } from './acoes';
import type { Filtros } from './filtros';
import {
  normalizarTextoFinanceiro,
  obterDataFinanceiroItem,
  obterPessoaFinanceiroItem,
  obterTituloFinanceiroItem,
  obterValorFinanceiroItem,
  obterValorPagoFinanceiroItem,
  obterVencimentoFinanceiroItem,
  SEM_PESSOA,
} from './item';
import { CATEGORIAS_PADRAO, type Aba, type TipoLancamento } from './tabelas';
import { textosTipoLancamento } from './textos';

/** An entry as it is typed. */
export interface RascunhoLancamento {
  tipoLancamento: TipoLancamento;
  descricao: string;
  pessoa: string;
  categoria: string;
  valor: string;
  valorPago: string;
  dataMovimento: string;
  formaPagamento: string;
  observacao: string;
  recorrente: boolean;
  recorrencia: string;
  quantidadeRecorrencias: string;
  escopo: EscopoRecorrencia;
  /** The record being changed; none for a new entry. */
  alvo: Alvo | null;
}

export function novoLancamento(hoje: string, tipoLancamento: TipoLancamento = 'receita'): RascunhoLancamento {
  return {
    tipoLancamento,
    descricao: '',
    pessoa: '',
    categoria: '',
    valor: '',
    valorPago: '',
    dataMovimento: hoje,
    formaPagamento: 'nao_informado',
    observacao: '',
    recorrente: false,
    recorrencia: 'mensal',
    quantidadeRecorrencias: '12',
    escopo: 'este',
    alvo: null,
  };
}

export const ehConta = (tipo: TipoLancamento): boolean => tipo === 'conta_pagar' || tipo === 'conta_receber';

const escrever = (valor: number): string => numeroParaValorTexto(valor || null);

/** Stored as 0 by itself: without the field, or by what was received, nobody can say that nothing was paid. */
const nadaPago = ({ valor_pago: pago }: Alvo['item']): boolean =>
  String(pago ?? '').trim() !== '' && Number(pago) === 0;

export function editarLancamento(alvo: Alvo, aba: Aba, hoje: string): RascunhoLancamento {
  const { item } = alvo;
  const tipoLancamento = tipoDoAlvo(alvo, aba);
  const valor = obterValorFinanceiroItem(item);
  const pago = obterValorPagoFinanceiroItem(item);
  const pessoa = obterPessoaFinanceiroItem(item);
  const conta = ehConta(tipoLancamento);
  return {
    tipoLancamento,
    descricao: obterTituloFinanceiroItem(item),
    pessoa: pessoa === SEM_PESSOA ? '' : pessoa,
    categoria: item.categoria || '',
    valor: escrever(valor),
    // An entry paid in full follows its value, so that a corrected amount is the amount in cash.
    valorPago: !conta && valor > 0 && nadaPago(item) ? '0,00' : conta || pago !== valor ? escrever(pago) : '',
    dataMovimento: (conta ? obterVencimentoFinanceiroItem(item) : obterDataFinanceiroItem(item)) || hoje,
    formaPagamento: item.forma_pagamento || 'nao_informado',
    observacao: item.observacao || '',
    recorrente: ehRecorrente(item),
    recorrencia: item.recorrencia || item.recorrencia_tipo || 'mensal',
    quantidadeRecorrencias: '12',
    escopo: 'este',
    alvo,
  };
}

/** A bill stays a bill; money received by mistake as money spent can be put right. */
export const podeTrocarTipo = ({ alvo }: RascunhoLancamento, tipo: TipoLancamento): boolean =>
  !alvo || (alvo.tabela === 'movimentacao' ? !ehConta(tipo) : tipo === alvo.tabela);

export const MAXIMO_DA_SERIE = 60;

/** How many entries a series gets. */
const lerQuantidade = (r: RascunhoLancamento): number => Number(r.quantidadeRecorrencias || 12);

/** The first thing that keeps it from being saved, or null. */
export function conferirLancamento(r: RascunhoLancamento) {
  const valor = lerDinheiro(r.valor) ?? 0;
  const pago = lerDinheiro(r.valorPago) ?? 0;
  const { rotuloPago } = textosTipoLancamento[r.tipoLancamento];
  return acharFalta([
    [!r.descricao.trim(), 'descricao', 'Informe a descrição.'],
    [Number.isNaN(valor), 'valor', confiraDinheiro('Valor')],
    [valor <= 0, 'valor', 'Informe um valor maior que zero.'],
    [!(pago >= 0), 'valorPago', confiraDinheiro(rotuloPago)],
    [!lerDia(r.dataMovimento), 'dataMovimento', 'Informe a data no formato AAAA-MM-DD.'],
    [
      ehConta(r.tipoLancamento) && r.recorrente && lerQuantidade(r) < 2,
      'quantidadeRecorrencias',
      `Quantidade de lançamentos: de 2 a ${MAXIMO_DA_SERIE}.`,
    ],
  ]);
}

/** What is sent; `tipo` goes with movements only. */
export function montarPayload(r: RascunhoLancamento): LancamentoPayload {
  const conta = ehConta(r.tipoLancamento);
  const total = lerDinheiro(r.valor) ?? 0;
  const informado = lerDinheiro(r.valorPago);
  const pessoa = r.pessoa.trim() || null;
  const pago = informado ?? (conta ? 0 : total);
  let status = conta ? 'pendente' : 'pago';
  if (informado && informado > 0) status = informado < total ? 'parcial' : 'pago';
  // The due date may move; the day on which something was paid doesn't.
  const pagaEm = conta && r.alvo && pago > 0 && obterValorPagoFinanceiroItem(r.alvo.item) > 0;
  return {
    descricao: r.descricao.trim(),
    categoria: r.categoria.trim() || null,
    pessoa,
    fornecedor: pessoa,
    cliente_nome: pessoa,
    valor: total,
    valor_total: total,
    valor_pago: pago,
    valor_recebido: informado ?? 0,
    data_movimento: (pagaEm && obterDataFinanceiroItem(r.alvo?.item)) || r.dataMovimento,
    data_vencimento: r.dataMovimento,
    forma_pagamento: r.formaPagamento,
    status,
    observacao: r.observacao.trim() || null,
    recorrente: conta && r.recorrente,
    recorrencia: r.recorrente ? r.recorrencia : null,
    quantidade_recorrencias: r.recorrente ? lerQuantidade(r) : 1,
    escopo: r.escopo,
    tipo: conta ? undefined : r.tipoLancamento,
  };
}

/** Nobody who was told that it was saved should look for it in vain, and type it in again. */
export function avisoForaDoPeriodo(
  rascunho: RascunhoLancamento,
  diaAoAbrir: string,
  { dataInicio, dataFim }: Pick<Filtros, 'dataInicio' | 'dataFim'>,
): string {
  const { tipoLancamento, dataMovimento: dia, recorrente, escopo, alvo } = rascunho;
  // What is still to be received stands in its list whatever its day.
  if (tipoLancamento === 'conta_receber' && montarPayload(rascunho).status !== 'pago') return '';
  // Its list showed it with that day: what is overdue, or was paid in the period.
  if (alvo && dia === diaAoAbrir) return '';
  // One that begins earlier reaches into the period.
  const serie = ehConta(tipoLancamento) && recorrente && (!alvo || escopo !== 'este');
  const fora = dia > dataFim || (dia < dataInicio && !serie);
  return fora ? `A data dele, ${formatarData(dia)}, está fora do período da tela.` : '';
}

/** Which way the money goes, as categories tell it. */
export const direcaoDoTipo = (tipo: TipoLancamento): 'entrada' | 'saida' =>
  tipo === 'despesa' || tipo === 'conta_pagar' ? 'saida' : 'entrada';

export function categoriasDoTipo(
  relatorio: RelatorioFinanceiro | null | undefined,
  tipo: TipoLancamento,
): CategoriaFinanceira[] {
  const proprias = comoLista(relatorio?.categorias);
  const direcao = direcaoDoTipo(tipo);
  const todas = (proprias.length ? proprias : CATEGORIAS_PADRAO).filter(
    ({ tipo: de }) => !de || de === 'ambos' || de === direcao,
  );
  // One name may be kept once for each direction, and once for both.
  return todas.filter(({ nome }, i) => todas.findIndex((outra) => mesmaCategoria(outra.nome, nome)) === i);
}

export const mesmaCategoria = (a: string, b: string): boolean =>
  normalizarTextoFinanceiro(a) === normalizarTextoFinanceiro(b);
