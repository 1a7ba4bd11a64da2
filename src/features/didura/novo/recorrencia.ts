import { diaDaSemana, horaValida, lerDia } from '@/lib/datas';
import { semEnfeite } from '@/lib/dinheiro';

export const FREQUENCIAS = [
  { valor: 'semanal', texto: 'Semanal' },
  { valor: 'quinzenal', texto: 'Quinzenal' },
  { valor: 'mensal', texto: 'Mensal' },
  { valor: 'personalizada', texto: 'Personalizada' },
] as const;
export type Frequencia = (typeof FREQUENCIAS)[number]['valor'];

/** A date and a time typed by hand. */
export interface OcorrenciaPersonalizada {
  id: string;
  data: string;
  hora: string;
}

/** The rule of a series, as typed. */
export interface Recorrencia {
  ativa: boolean;
  frequencia: Frequencia;
  intervalo: string;
  ocorrencias: string;
  fim: string;
  /** 0 is Sunday. Null follows the first day, until the user chooses. */
  diasSemana: readonly number[] | null;
  personalizadas: readonly OcorrenciaPersonalizada[];
  modelo_valor: 'catalogo' | 'personalizado';
  modelo_cobranca: 'por_atendimento' | 'pagamento_unico';
  nomePlano: string;
  totalContratado: string;
  /** Empty follows the first day. */
  vencimento: string;
  criar_apenas_disponiveis: boolean;
  /** Package credits to use, as typed; null leaves it to the way in which the series is paid. */
  creditos: string | null;
}

export const SEM_RECORRENCIA: Recorrencia = {
  ativa: false,
  frequencia: 'semanal',
  intervalo: '1',
  ocorrencias: '12',
  fim: '',
  diasSemana: null,
  personalizadas: [],
  modelo_valor: 'catalogo',
  modelo_cobranca: 'por_atendimento',
  nomePlano: '',
  totalContratado: '',
  vencimento: '',
  criar_apenas_disponiveis: false,
  creditos: null,
};

export function adicionarOcorrenciaPersonalizada(
  linhas: readonly OcorrenciaPersonalizada[],
  { data, hora }: { data: string; hora: string },
  agora: Date,
): OcorrenciaPersonalizada[] {
  const sorte = Math.random().toString(36).slice(2, 8).padEnd(6, '0');
  return [...linhas, { id: `rec-${agora.getTime()}-${sorte}`, data, hora: hora || '09:00' }];
}

const emBranco = ({ data, hora }: OcorrenciaPersonalizada) => !data.trim() && !hora.trim();

export const ocorrenciaLegivel = ({ data, hora }: OcorrenciaPersonalizada): boolean =>
  /^\d{4}-\d{2}-\d{2}$/.test(data) && lerDia(data) !== null && horaValida(hora);

/** The rows that the server gets. */
export const ocorrenciasLegiveis = (linhas: readonly OcorrenciaPersonalizada[]) =>
  linhas.filter(ocorrenciaLegivel).map(({ data, hora }) => ({ data, hora }));

/** Those in which something was typed. */
export const ocorrenciasEscritas = (linhas: readonly OcorrenciaPersonalizada[]) =>
  linhas.filter((linha) => !emBranco(linha));

const entre = (valor: number, minimo: number, maximo: number) => Math.min(maximo, Math.max(minimo, valor));

const MAXIMO = 104;

/** A typed number of appointments: beyond what a series can have, its field shows the most at once. */
export const ateOMaximo = (texto: string): string => (Number(texto) > MAXIMO ? String(MAXIMO) : texto);

/** The number of appointments; an empty field means 12. */
const quantidadeDigitada = ({ ocorrencias }: Recorrencia): number => Number(ocorrencias || 12);

/** "Every so many weeks or months"; an empty field means 1. */
const intervaloDigitado = ({ intervalo }: Recorrencia): number => Number(intervalo || 1);

/** How many appointments the booking makes. */
export function quantidadeOcorrencias(regra: Recorrencia): number {
  if (!regra.ativa) return 1;
  if (regra.frequencia !== 'personalizada') return quantidadeDigitada(regra);
  return Math.max(1, regra.personalizadas.filter(({ data, hora }) => data && hora).length);
}

/**
 * The package credits that the series uses: at least 1, and no more than there are. By itself it takes all of them, but
 * for a plan that is paid once: its whole total is billed, whatever they cover.
 */
export function creditosUsados({ creditos, modelo_cobranca }: Recorrencia, maximo: number): number {
  const semDigitar = modelo_cobranca === 'pagamento_unico' ? 1 : maximo;
  return entre(creditos === null ? semDigitar : Number(creditos || 1), 1, Math.max(1, maximo));
}

const ehSemanal = ({ frequencia }: Recorrencia) => frequencia === 'semanal' || frequencia === 'quinzenal';

/** The weekdays of a weekly series that begins on `data`. */
export function diasDaSerie({ diasSemana }: Recorrencia, data: string): number[] {
  const inicio = diaDaSemana(data);
  return [...(diasSemana ?? (inicio === null ? [] : [inicio]))];
}

/** When the series really begins; null where the user's own weekdays leave the chosen day out. */
export function primeiroDaSerie(
  regra: Recorrencia,
  escolhido: { data: string; hora: string },
): { data: string; hora: string } | null {
  if (!regra.ativa) return escolhido;
  if (regra.frequencia === 'personalizada') {
    const ordem = ({ data, hora }: { data: string; hora: string }) => `${data} ${hora}`;
    const [primeira] = ocorrenciasLegiveis(regra.personalizadas).sort((a, b) =>
      ordem(a) < ordem(b) ? -1 : 1,
    );
    return primeira ?? escolhido;
  }
  const dias = diasDaSerie(regra, escolhido.data);
  const fora = ehSemanal(regra) && dias.length > 0 && !dias.includes(diaDaSemana(escolhido.data) ?? -1);
  return fora ? null : escolhido;
}

/** The fields that a series adds to a booking. */
export function camposRecorrencia(
  regra: Recorrencia,
  { data, hora, creditos }: { data: string; hora: string; creditos: number },
) {
  const { frequencia } = regra;
  const semanal = ehSemanal(regra);
  const dias = diasDaSerie(regra, data);
  return {
    origem_agendamento: 'admin_recorrente',
    tipo_recorrencia: semanal ? 'semanal' : frequencia,
    data_inicio: data,
    hora_padrao: hora,
    intervalo: frequencia === 'quinzenal' ? 2 : intervaloDigitado(regra),
    quantidade_ocorrencias: quantidadeDigitada(regra),
    data_fim: regra.fim || null,
    dia_mes: frequencia === 'mensal' ? Number(data.slice(8, 10)) : null,
    // With every day unticked, the series keeps to its first one.
    dias_semana: !semanal ? [] : dias.length ? dias : diasDaSerie(SEM_RECORRENCIA, data),
    ocorrencias_personalizadas: ocorrenciasLegiveis(regra.personalizadas),
    modelo_valor: regra.modelo_valor,
    modelo_cobranca: regra.modelo_cobranca,
    nome_plano: regra.nomePlano.trim() || null,
    valor_total_contratado:
      (regra.modelo_valor === 'personalizado' && semEnfeite(regra.totalContratado)) || null,
    data_vencimento: (regra.modelo_cobranca === 'pagamento_unico' && regra.vencimento) || data,
    criar_apenas_disponiveis: regra.criar_apenas_disponiveis,
    pacote_creditos_usar: creditos,
  };
}
