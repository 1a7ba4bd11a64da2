import { formatarMoeda } from '@/lib/dinheiro';
import { comoLista, paraBoolean } from '@/lib/valores';
import type { RelatorioFinanceiro } from '@/services/admin/financeiro';

import { ehLoteComissao } from './comissoes';
import { formaPagamentoEfetivaFinanceiroItem } from './formas';
import {
  ehDaOperadora,
  ehRecebivelCartaoFinanceiroItem,
  normalizarChaveFinanceira,
  normalizarTextoFinanceiro as norm,
  obterOrigemFinanceiraItem,
  obterPessoaFinanceiroItem,
  obterSaldoAbertoFinanceiroItem,
  obterTituloFinanceiroItem,
  SEM_PESSOA,
  STATUS_ENCERRADOS_FINANCEIRO,
  type ItemFinanceiro,
} from './item';
import { ehPrevistoDiduraFinanceiro } from './listas';
import type { Aba, TipoLancamento } from './tabelas';

/** What a delete or an edit would call; "comissao" and "bloqueado" can have neither. */
export type AcaoExclusao = TabelaEditavel | 'comissao' | 'bloqueado';
export type TabelaEditavel = 'conta_pagar' | 'conta_receber' | 'movimentacao';

/**
 * The same number stands for different records in different tables. The list that an item came in says which it is;
 * only where lists mix (payments among the expenses) do its reference and its origin.
 */
function tabelaDoItem(item: ItemFinanceiro, aba: Aba): TabelaEditavel | null {
  if (item.fonte === 'conta_pagar' || aba === 'a_pagar') return 'conta_pagar';
  if (item.fonte === 'conta_receber' || item.fonte === 'a_receber' || aba === 'em_aberto')
    return 'conta_receber';
  const referencia = norm(item.referencia_tipo);
  const diz = referencia || norm(item.origem || item.tipo);
  if (diz.includes('conta_pagar')) return 'conta_pagar';
  if (diz.includes('conta_receber')) return 'conta_receber';
  const daqui = ehDigitado(item) || (!referencia && obterOrigemFinanceiraItem(item) === 'despesa');
  return daqui || referencia.includes('movimentacao') ? 'movimentacao' : null;
}

/** Typed in here: whatever its other texts say, it is the record of its list. */
const ehDigitado = (item: ItemFinanceiro): boolean => ['manual', 'ajuste'].includes(norm(item.origem));

const DE_OUTRA_AREA = ['servico', 'produto', 'pacote', 'pacote_credito', 'sinal'];

/** Kept by another area: a card's transfer, a package, a product, a visit on credit. */
const ehDeOutraArea = (item: ItemFinanceiro): boolean =>
  ehRecebivelCartaoFinanceiroItem(item) ||
  Boolean(item.agendamento_id) ||
  DE_OUTRA_AREA.includes(obterOrigemFinanceiraItem(item)) ||
  formaPagamentoEfetivaFinanceiroItem(item) === 'fiado' ||
  norm(item.origem).includes('fiado');

export function obterAcaoExclusaoFinanceira(item: ItemFinanceiro, aba: Aba): AcaoExclusao {
  const referencia = norm(item.referencia_tipo);
  const origem = norm(item.origem || item.tipo);
  const deComissao = item.fonte === 'comissao' || item.tipo_comissao || item.comissao_id;
  if (deComissao || referencia.includes('comissao') || origem.includes('comissao')) return 'comissao';
  const tabela = tabelaDoItem(item, aba);
  // A forecast's number is that of a visit.
  if (!tabela || ehPrevistoDiduraFinanceiro(item)) return 'bloqueado';
  if (tabela !== 'conta_receber' || ehDigitado(item)) return tabela;
  if (referencia.includes(tabela) || origem.includes(tabela)) return tabela;
  return referencia || ehDeOutraArea(item) ? 'bloqueado' : tabela;
}

export interface Alvo {
  tabela: TabelaEditavel;
  id: number;
  /** The record itself, where the row shows one of its payments. */
  item: ItemFinanceiro;
}

const PROPRIAS: Record<TabelaEditavel, (string | undefined)[]> = {
  conta_pagar: ['conta_pagar'],
  conta_receber: ['conta_receber', 'a_receber'],
  movimentacao: ['movimento', 'saida'],
};

/** The record that a row's "Editar" and "Excluir" are about; null when there is none, or it has no number. */
export function acharAlvo(
  item: ItemFinanceiro,
  aba: Aba,
  relatorio: RelatorioFinanceiro | null | undefined,
): Alvo | null {
  const tabela = obterAcaoExclusaoFinanceira(item, aba);
  if (tabela === 'comissao' || tabela === 'bloqueado') return null;
  const ehDaTabela = PROPRIAS[tabela].includes(item.fonte);
  // A reference of another kind is another table's: the record's own number is sure.
  const pelaReferencia = !ehDaTabela || norm(item.referencia_tipo).includes(tabela);
  const id = Number(pelaReferencia ? item.referencia_id || item.id : item.id || item.referencia_id);
  if (!(id > 0)) return null;
  const contas = tabela === 'conta_pagar' ? relatorio?.contas_pagar : relatorio?.contas_receber;
  const conta = ehDaTabela || tabela === 'movimentacao' ? null : contas?.find((c) => Number(c.id) === id);
  return { tabela, id, item: conta ?? item };
}

/** What goes besides the row: a payment takes its whole bill along. Empty where the row is the record itself. */
export function avisoContaInteira({ tabela, item: conta }: Alvo, linha: ItemFinanceiro): string {
  if (PROPRIAS[tabela].includes(linha.fonte)) return '';
  const aberto = conta === linha ? 0 : obterSaldoAbertoFinanceiroItem(conta);
  const comAberto = aberto > 0 ? `, com ${formatarMoeda(aberto)} ainda em aberto` : '';
  return `Este lançamento é o pagamento de uma conta. A conta inteira será removida${comAberto}.`;
}

/** Every row of a report's lists; one record may stand in several. */
export const itensDoRelatorio = (relatorio: object | null | undefined): ItemFinanceiro[] =>
  Object.values(relatorio ?? {}).flatMap((lista) => comoLista<ItemFinanceiro>(lista as ItemFinanceiro[]));

/** The record itself, in whichever list holds it by now: once it is paid, a bill leaves the open ones. */
export const acharRegistro = (
  { tabela, id }: Alvo,
  relatorio: RelatorioFinanceiro | null | undefined,
): ItemFinanceiro | undefined =>
  itensDoRelatorio(relatorio).find((item) => {
    const alvo = PROPRIAS[tabela].includes(item.fonte) ? acharAlvo(item, 'geral', null) : null;
    return alvo?.tabela === tabela && alvo.id === id;
  });

/**
 * The record of a row in a newer report of its period: the same row's where it has several. None where the report holds
 * only a payment of it, whose amount would be saved over the whole.
 */
export function acharDeNovo(
  { tabela, id }: Alvo,
  linha: ItemFinanceiro,
  aba: Aba,
  relatorio: RelatorioFinanceiro,
): Alvo | undefined {
  const alvos = itensDoRelatorio(relatorio)
    .filter((i) => i.fonte === linha.fonte && (Number(i.id) === id || Number(i.referencia_id) === id))
    .map((item) => ({ item, alvo: acharAlvo(item, aba, relatorio) }))
    .filter(
      ({ alvo }) => alvo?.tabela === tabela && alvo.id === id && PROPRIAS[tabela].includes(alvo.item.fonte),
    );
  return (alvos.find(({ item }) => item.id === linha.id) ?? alvos[0])?.alvo ?? undefined;
}

/** The kind of entry that the editor opens with. */
export function tipoDoAlvo({ tabela, item }: Alvo, aba: Aba): TipoLancamento {
  if (tabela !== 'movimentacao') return tabela;
  const tipo = norm(item.tipo) || norm(item.origem);
  return tipo === 'despesa' || (aba === 'despesas' && tipo !== 'receita') ? 'despesa' : 'receita';
}

export const ehRecorrente = (item: ItemFinanceiro): boolean =>
  paraBoolean(item.recorrente, Boolean(item.recorrente)) ||
  Boolean(item.recorrencia || item.recorrencia_tipo || item.recorrencia_origem_id);

/** How an open item is settled; null when it can't be, or not any more. */
export type Baixa = 'lote' | 'produto' | 'pacote' | 'receber' | 'comissao' | 'pagar';

export function obterBaixa(item: ItemFinanceiro, aba: Aba): Baixa | null {
  if (ehLoteComissao(item)) return item.status === 'pago' ? null : 'lote';
  const status = normalizarChaveFinanceira(item.status_pagamento || item.status);
  if (STATUS_ENCERRADOS_FINANCEIRO.has(status)) return null;
  if (item.fonte === 'comissao') return 'comissao';
  if (aba === 'a_pagar') return 'pagar';
  if (aba !== 'em_aberto') return null;
  if (ehProdutoAReceber(item)) return 'produto';
  // The forecast of a visit has neither: it is paid when the visit is concluded.
  if (!item.data_vencimento || !('valor_recebido' in item)) return null;
  return ehPacoteAReceber(item) ? 'pacote' : 'receber';
}

/** Whose it is, and all that is open: of whoever brings a part the whole would be booked. */
export function resumoDaBaixa(item: ItemFinanceiro, baixa: Baixa): string {
  const pessoa = baixa === 'comissao' ? item.profissional_nome : obterPessoaFinanceiroItem(item);
  // A card's transfer bears the name of a client who has paid.
  const semNome = !pessoa || pessoa === SEM_PESSOA || ehRecebivelCartaoFinanceiroItem(item);
  const quem = semNome ? obterTituloFinanceiroItem(item) : pessoa;
  return `${quem}: ${formatarMoeda(obterSaldoAbertoFinanceiroItem(item))}, de uma vez só.`;
}

/** An open product sale. A part of it left on credit, or on a card, is a bill like any other. */
export function ehProdutoAReceber(item: ItemFinanceiro): boolean {
  const referencia = norm(item.referencia_tipo);
  if (referencia === 'produto_a_receber') return true;
  if (ehDaOperadora(item) || referencia.includes('conta_receber') || referencia.includes('fiado'))
    return false;
  return String(item.origem ?? '').includes('produto');
}

const ehPacoteAReceber = (item: ItemFinanceiro): boolean =>
  norm(item.origem) === 'pacote' ||
  ['cliente_pacote', 'cliente_pacotes', 'pacote_cliente'].includes(norm(item.referencia_tipo));
