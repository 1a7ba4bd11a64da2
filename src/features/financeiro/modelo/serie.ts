import { diasEntre, formatarDiaMes, lerDia, somarDias } from '@/lib/datas';
import { numeroSeguro } from '@/lib/valores';
import type { LinhaSerieStatus, RelatorioFinanceiro } from '@/services/admin/financeiro';

import { normalizarTextoFinanceiro } from './item';

const CONTADORES = ['agendados', 'confirmados', 'concluidos', 'cancelados'] as const;
type Contador = (typeof CONTADORES)[number];
type Contagens = Record<Contador, number>;

/** One day of the chart: everything since the period began. */
export interface PontoSerieStatus extends Contagens {
  data: string;
  label: string;
}

const PONTOS = 21;

const NOMES: Record<Contador, string[]> = {
  agendados: ['agendados', 'agendado', 'total_agendados'],
  confirmados: ['confirmados', 'confirmado', 'total_confirmados'],
  concluidos: ['concluidos', 'concluido', 'total_concluidos'],
  cancelados: ['cancelados', 'cancelado', 'total_cancelados'],
};
const RAIZES: [raiz: string, contador: Contador][] = [
  ['confirm', 'confirmados'],
  ['conclu', 'concluidos'],
  ['cancel', 'cancelados'],
  ['agend', 'agendados'],
];

const primeiro = (linha: LinhaSerieStatus, campos: string[]) =>
  campos.map((campo) => linha[campo]).find((valor) => valor != null);
const primeiroTexto = (linha: LinhaSerieStatus, campos: string[]) =>
  campos.map((campo) => String(linha[campo] ?? '').trim()).find(Boolean) ?? '';

function diaDaLinha(linha: LinhaSerieStatus): string | null {
  const texto = primeiroTexto(linha, [
    'data',
    'dia',
    'data_agendamento',
    'data_movimento',
    'data_referencia',
  ]);
  return /\d{4}-\d{2}-\d{2}/.exec(texto)?.[0] ?? null;
}

/** The server's rows, gathered by day. */
function lerDias(linhas: readonly LinhaSerieStatus[]): Map<string, Contagens> {
  const dias = new Map<string, Contagens>();
  for (const linha of linhas) {
    const data = diaDaLinha(linha);
    if (!data) continue;
    let dia = dias.get(data);
    if (!dia) dias.set(data, (dia = { agendados: 0, confirmados: 0, concluidos: 0, cancelados: 0 }));
    const status = normalizarTextoFinanceiro(
      primeiroTexto(linha, ['status', 'status_agendamento', 'situacao']),
    );
    if (status) {
      const contador = RAIZES.find(([raiz]) => status.includes(raiz))?.[1];
      const vezes = numeroSeguro(primeiro(linha, ['quantidade', 'qtd', 'total', 'agendamentos']));
      if (contador) dia[contador] += vezes;
    } else {
      for (const contador of CONTADORES) dia[contador] += numeroSeguro(primeiro(linha, NOMES[contador]));
    }
  }
  return dias;
}

/**
 * Some replies count each day, others everything up to it. Days that add up to the period's own count are single
 * ones, also when they happen to grow; else values that never fall are taken as summed up.
 */
function jaAcumulado(valores: readonly number[], noPeriodo: readonly number[], contagem: unknown): boolean {
  const somar = (lista: readonly number[]) => lista.reduce((soma, valor) => soma + valor, 0);
  if (numeroSeguro(contagem) > 0 && somar(noPeriodo) === numeroSeguro(contagem)) return false;
  return (
    valores.every((valor, i) => i === 0 || valor >= valores[i - 1]!) &&
    somar(valores) > Math.max(0, ...valores)
  );
}

/** The appointments' states, summed up day by day over the period. */
export function montarSerieStatus(
  r: RelatorioFinanceiro,
  { dataInicio, dataFim }: { dataInicio: string; dataFim: string },
): PontoSerieStatus[] {
  const linhas = r.serie_status ?? r.status_por_dia ?? r.por_dia ?? r.evolucao_status ?? r.didura_por_dia;
  if (!Array.isArray(linhas) || !linhas.length || !lerDia(dataInicio) || !lerDia(dataFim)) return [];

  const dias = lerDias(linhas);
  const registros = [...dias].sort(([a], [b]) => (a < b ? -1 : 1));
  const contagens: Partial<Record<Contador, unknown>> = {
    concluidos: r.resumo?.qtd_concluidos,
    cancelados: r.resumo?.qtd_cancelados,
  };
  const acumulados = new Set(
    CONTADORES.filter((contador) =>
      jaAcumulado(
        registros.map(([, dia]) => dia[contador]),
        registros.filter(([data]) => data >= dataInicio && data <= dataFim).map(([, dia]) => dia[contador]),
        contagens[contador],
      ),
    ),
  );

  const corrente: Contagens = { agendados: 0, confirmados: 0, concluidos: 0, cancelados: 0 };
  const pontos: PontoSerieStatus[] = [];
  const total = diasEntre(dataInicio, dataFim);
  for (let i = 0; i <= total; i++) {
    const data = somarDias(dataInicio, i);
    const dia = dias.get(data);
    if (dia) {
      for (const contador of CONTADORES) {
        corrente[contador] = dia[contador] + (acumulados.has(contador) ? 0 : corrente[contador]);
      }
    }
    pontos.push({ data, label: formatarDiaMes(data), ...corrente });
  }
  return pontos.slice(-PONTOS);
}

const ALTURA = 108;
const BASE = 118;
const ESQUERDA = 24;
const LARGURA = 272;

/** Where the points of one series lie in the chart's box of 308 × 142. */
export function pontosDoGrafico(pontos: readonly PontoSerieStatus[], campo: 'concluidos' | 'cancelados') {
  const maior = Math.max(1, ...pontos.flatMap((ponto) => [ponto.concluidos, ponto.cancelados]));
  return pontos.map((ponto, i) => ({
    x: ESQUERDA + (LARGURA * i) / Math.max(pontos.length - 1, 1),
    y: BASE - (ALTURA * ponto[campo]) / maior,
    valor: ponto[campo],
  }));
}

type Lugar = { x: number; y: number };
const aqui = ({ x, y }: Lugar) => `${x.toFixed(2)} ${y.toFixed(2)}`;

export const montarLinhaPath = (lugares: readonly Lugar[]): string =>
  lugares.map((lugar, i) => `${i ? 'L' : 'M'} ${aqui(lugar)}`).join(' ');

export function montarAreaPath(lugares: readonly Lugar[]): string {
  const [primeiro, ultimo] = [lugares[0], lugares.at(-1)];
  if (!primeiro || !ultimo) return '';
  const fim = `L ${aqui({ x: ultimo.x, y: BASE })} L ${aqui({ x: primeiro.x, y: BASE })} Z`;
  return `${montarLinhaPath(lugares)} ${fim}`;
}
