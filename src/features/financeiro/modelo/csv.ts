import { aosPoucos } from '@/lib/aosPoucos';
import { dataParaISO } from '@/lib/datas';
import { numeroSeguro } from '@/lib/valores';

import { descricaoFormaPagamentoFinanceiroItem } from './formas';
import {
  ehCortesiaFinanceiraItem,
  ehPremiacaoFidelidadeFinanceiraItem,
  identidadeFinanceiraItem,
  obterPessoaFinanceiroItem,
  obterTituloFinanceiroItem,
  type ItemFinanceiro,
} from './item';
import { lerItem } from './leitura';
import type { Listas } from './listas';

const TITULOS = [
  'Data',
  'Tipo',
  'Origem',
  'Descrição',
  'Categoria',
  'Pessoa',
  'Status',
  'Pagamento',
  'Quantidade',
  'Valor total',
  'Valor pago',
  'Valor pendente',
  'Custo',
  'Lucro',
];

const SAIDAS = ['despesa', 'conta_pagar', 'comissao'];

/** What these lists hold is paid by the company, whatever it is about: a product's commission, a typed bill. */
const LISTAS_DE_SAIDA: (string | undefined)[] = ['saida', 'conta_pagar', 'comissao'];

function tipoDoItem(item: ItemFinanceiro, origem: string): string {
  const informativo =
    origem === 'pacote_credito' ||
    numeroSeguro(item.movimento_sem_valor) === 1 ||
    ehCortesiaFinanceiraItem(item) ||
    ehPremiacaoFidelidadeFinanceiraItem(item);
  if (informativo) return 'informativo';
  if (LISTAS_DE_SAIDA.includes(item.fonte)) return 'despesa';
  return String(item.tipo || (SAIDAS.includes(origem) ? 'despesa' : 'receita'));
}

function linhaDoItem(item: ItemFinanceiro, hoje: string): (string | number)[] {
  const { data, origem, status, valor, recebido, aberto } = lerItem(item, hoje);
  const tipo = tipoDoItem(item, origem);
  const custo = numeroSeguro(item.custo_total ?? item.custo);
  return [
    data,
    tipo,
    origem,
    obterTituloFinanceiroItem(item),
    String(item.categoria || item.produto_categoria || ''),
    obterPessoaFinanceiroItem(item),
    status,
    descricaoFormaPagamentoFinanceiroItem(item),
    numeroSeguro(item.quantidade || 1),
    valor,
    recebido,
    aberto,
    custo,
    tipo === 'despesa' ? -recebido : Math.max(0, recebido - custo),
  ];
}

/** The shortest digits that read back as the same number: large and tiny ones would come with an exponent. */
function escreverNumero(valor: number): string {
  const texto = String(valor || 0);
  if (!texto.includes('e')) return texto;
  return Math.abs(valor) >= 1 ? BigInt(valor).toString() : valor.toFixed(20).replace(/\.?0+$/, '');
}

/** A spreadsheet runs what begins like a formula: a client may have typed it as a name. */
const desarmar = (texto: string): string => (/^[=+\-@\t\r\n]/.test(texto) ? `'${texto}` : texto);

const celula = (valor: string | number): string =>
  `"${(typeof valor === 'number' ? escreverNumero(valor) : desarmar(valor)).replaceAll('"', '""')}"`;

const escreverLinha = (valores: readonly (string | number)[]) => valores.map(celula).join(';');

/** Everything listed, once each: what stands in two lists reads the same in both. */
function semRepetidos(itens: readonly ItemFinanceiro[]): ItemFinanceiro[] {
  const vistos = new Set<string>();
  return itens.filter((item) => {
    // Records of different tables may share number, kind and day.
    const chave = `${identidadeFinanceiraItem(item)}|${obterTituloFinanceiroItem(item)}`;
    return !vistos.has(chave) && vistos.add(chave);
  });
}

/** The file's text: marked as UTF-8, so that a spreadsheet reads its accents. */
export async function montarCSV(listas: Listas, hoje: string): Promise<string> {
  const itens = semRepetidos([
    ...listas.entradas,
    ...listas.saidasRealizadas,
    ...listas.aReceber,
    ...listas.aPagar,
    ...listas.movimentosInformativos,
    ...listas.pacoteConsumos,
  ]);
  const linhas = [escreverLinha(TITULOS)];
  await aosPoucos(itens, (item) => linhas.push(escreverLinha(linhaDoItem(item, hoje))));
  return `\ufeff${linhas.join('\n')}`;
}

export function nomeDoArquivo(agora: Date): string {
  const hora = [agora.getHours(), agora.getMinutes(), agora.getSeconds()];
  return `financeiro-${dataParaISO(agora)}-${hora.map((n) => String(n).padStart(2, '0')).join('')}`;
}
