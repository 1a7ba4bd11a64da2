import { DIAS_SEMANA_CURTOS, dataParaISO, diaDaSemana, somarDias } from '@/lib/datas';
import {
  listarDiduramentosAdminMobile,
  listarDiduramentosDiduraProfissionalMobile,
  type Diduramento,
} from '@/services/admin/agenda';
import {
  buscarDisponibilidadeDiduraAdminMobile,
  buscarDisponibilidadeDiduraProfissionalMobile,
} from '@/services/admin/disponibilidade';
import { duracaoServico } from '@/services/precoServico';

import { diaDiduramento } from './agendamento';
import type { ContextoDidura } from './contexto';
import { horaParaMinutos, normalizarStatus } from './formatos';

const ABERTURA = 8 * 60;
const FECHAMENTO = 18 * 60;
const DIAS_BUSCADOS = 90;
const DIAS_POR_VEZ = 7;
const DIAS_OFERECIDOS = 10;

/** A day with free start times. */
export interface DiaDisponivel {
  iso: string;
  /** Day of the month, two digits. */
  numero: string;
  /** "qua" */
  semana: string;
  horarios: string[];
  /** Those that the app may choose by itself, where they aren't all: the others are for the user to pick. */
  propostos?: string[];
}

/** "fallback": the server didn't answer, and the times come from the appointments already loaded. */
export type OrigemHorarios = 'servidor' | 'fallback';

export interface Horarios extends Pick<DiaDisponivel, 'horarios' | 'propostos'> {
  origem: OrigemHorarios;
}

/** What a look-up of free times needs from the agenda's screen. */
export type AgendaCarregada = Pick<
  ContextoDidura,
  'slug' | 'token' | 'papel' | 'hoje' | 'dataDidura' | 'agendamentosDia' | 'agendamentosHoje' | 'servicos'
>;

export interface PedidoHorarios {
  data: string;
  servicoId: number;
  profissionalId: number;
  configuracaoId?: number | null;
  /** An appointment that is being moved: its own slot counts as free. */
  ignorarId?: number | null;
  duracaoMinutos?: number;
  /** The booking reserves other minutes than the server knows of: drops the times where they don't fit. */
  filtrarMulti?: boolean;
  /** The minutes for which the server looks up free times: those of the main service alone. */
  duracaoServidor?: number;
  /** Also offers today's earlier hours, to register what has already happened. */
  incluirRetroativos?: boolean;
  /** The service whose evaluation is booked in its place. */
  avaliacaoParaServicoId?: number | null;
}

type Vaga = Pick<PedidoHorarios, 'data' | 'profissionalId' | 'ignorarId'>;

/** Minutes from midnight. */
interface Intervalo {
  inicio: number;
  fim: number;
}

/** When a professional is taken on a day. A cancelled appointment counts only while it blocks its time. */
export function intervalosOcupados(
  agendamentos: readonly Diduramento[],
  { data, profissionalId, ignorarId }: Vaga,
  servicos: AgendaCarregada['servicos'],
): Intervalo[] {
  const vistos = new Set<string>();
  return agendamentos.flatMap((item) => {
    const id = String(item.id);
    if (vistos.has(id) || (ignorarId && id === String(ignorarId))) return [];
    if (diaDiduramento(item) !== data || Number(item.profissional_id || 0) !== profissionalId) return [];
    vistos.add(id);
    if (normalizarStatus(item.status) === 'cancelado' && !Number(item.bloqueia_horario || 0)) return [];

    const inicio = horaParaMinutos(item.hora_agendamento);
    const fim = inicio + Math.max(1, duracaoDiduramento(item, servicos));
    return inicio >= 0 && Number.isFinite(fim) ? [{ inicio, fim }] : [];
  });
}

function duracaoDiduramento(item: Diduramento, servicos: AgendaCarregada['servicos']): number {
  const propria = [item.duracao_contratada_minutos, item.duracao_minutos, item.servico_duracao]
    .map(Number)
    .find((minutos) => minutos > 0);
  if (propria) return propria;
  const servico = servicos?.find(({ id }) => Number(id) === Number(item.servico_id || 0));
  return duracaoServico(servico) || 30;
}

const cabe = (inicio: number, duracao: number, ocupados: readonly Intervalo[]) =>
  ocupados.every((ocupado) => inicio >= ocupado.fim || inicio + duracao <= ocupado.inicio);

const escreverHora = (minutos: number) =>
  [Math.floor(minutos / 60), minutos % 60].map((parte) => String(parte).padStart(2, '0')).join(':');

/** The day's times worked out from the appointments already loaded, for when the server doesn't answer. */
export function gerarHorariosLocaisFallbackMobile(
  agenda: AgendaCarregada,
  pedido: Vaga & Pick<PedidoHorarios, 'duracaoMinutos' | 'incluirRetroativos'>,
  agora: Date,
): string[] {
  const { data, incluirRetroativos = true } = pedido;
  const duracao = Math.max(1, Number(pedido.duracaoMinutos) || 30);
  const passo = Math.min(60, Math.max(15, duracao));
  const carregados = [...agenda.agendamentosDia, ...agenda.agendamentosHoje];
  const ocupados = intervalosOcupados(carregados, pedido, agenda.servicos);
  const minutoAtual = agora.getHours() * 60 + agora.getMinutes();
  const soFuturos = !incluirRetroativos && data === agenda.hoje;

  const horarios: string[] = [];
  for (let inicio = ABERTURA; inicio + duracao <= FECHAMENTO; inicio += passo) {
    if (soFuturos && inicio <= minutoAtual) continue;
    if (cabe(inicio, duracao, ocupados)) horarios.push(escreverHora(inicio));
  }
  return horarios;
}

/** Keeps the times at which the booking's whole duration fits between the professional's appointments. */
export function filtrarHorariosPorDuracaoTotalMobile(
  horarios: readonly string[],
  duracao: number,
  ocupados: readonly Intervalo[],
): string[] {
  return horarios.filter((hora) => {
    const inicio = horaParaMinutos(hora);
    return inicio >= 0 && cabe(inicio, duracao, ocupados);
  });
}

/**
 * The server's times at which the whole booking fits the professional's hours. Only free times tell these hours to
 * everybody: one that follows the last without a gap carries on the same stretch of work.
 */
export function cabemNaJornada(horarios: readonly string[], duracao: number, doServidor: number): string[] {
  const inicios = horarios.map(horaParaMinutos);
  const passo = Math.min(...inicios.slice(1).map((inicio, i) => inicio - inicios[i]!), 60);
  return horarios.filter((_, i) => {
    let ultimo = i;
    while (
      inicios[ultimo]! + doServidor < inicios[i]! + duracao &&
      inicios[ultimo + 1]! - inicios[ultimo]! <= Math.max(passo, doServidor)
    ) {
      ultimo++;
    }
    return inicios[ultimo]! + doServidor >= inicios[i]! + duracao;
  });
}

async function agendamentosDoDia(agenda: AgendaCarregada, data: string): Promise<Diduramento[]> {
  // While another day loads, or has failed to, the list is still the one of the day before.
  const carregados = [...agenda.agendamentosDia, ...agenda.agendamentosHoje];
  const doDia = carregados.filter((item) => diaDiduramento(item) === data);
  if (data === agenda.dataDidura && doDia.length) return doDia;
  const listar =
    agenda.papel === 'profissional'
      ? listarDiduramentosDiduraProfissionalMobile
      : listarDiduramentosAdminMobile;
  try {
    return await listar(agenda.slug, agenda.token, data);
  } catch {
    return doDia;
  }
}

async function buscarNoServidor(
  agenda: AgendaCarregada,
  pedido: PedidoHorarios,
  agora: Date,
): Promise<Pick<Horarios, 'horarios' | 'propostos'>> {
  const { data, servicoId, profissionalId, configuracaoId, ignorarId, avaliacaoParaServicoId } = pedido;
  const buscar =
    agenda.papel === 'profissional'
      ? buscarDisponibilidadeDiduraProfissionalMobile
      : buscarDisponibilidadeDiduraAdminMobile;
  const resposta = await buscar(agenda.slug, agenda.token, {
    data,
    servico_id: servicoId,
    profissional_id: profissionalId,
    ...(configuracaoId ? { servico_configuracao_id: configuracaoId } : {}),
    ...(ignorarId ? { ignorar_agendamento_id: ignorarId } : {}),
    ...(!ignorarId && avaliacaoParaServicoId === servicoId
      ? { avaliacao_para_servico_id: avaliacaoParaServicoId }
      : {}),
  });

  let horarios = Array.isArray(resposta.horarios) ? resposta.horarios : [];
  let propostos = horarios;
  const duracao = Number(pedido.duracaoMinutos) || 0;
  if (pedido.filtrarMulti && duracao > 0) {
    const ocupados = intervalosOcupados(await agendamentosDoDia(agenda, data), pedido, agenda.servicos);
    const dentro = cabemNaJornada(horarios, duracao, pedido.duracaoServidor || duracao);
    horarios = filtrarHorariosPorDuracaoTotalMobile(horarios, duracao, ocupados);
    propostos = horarios.filter((hora) => dentro.includes(hora));
  }
  if (pedido.incluirRetroativos && data === agenda.hoje) {
    const todos = new Set([...horarios, ...gerarHorariosLocaisFallbackMobile(agenda, pedido, agora)]);
    horarios = [...todos].sort((a, b) => horaParaMinutos(a) - horaParaMinutos(b));
  }
  return propostos.length === horarios.length ? { horarios } : { horarios, propostos };
}

/** The free start times of a day. Never rejects: the loaded agenda stands in for a server that fails. */
export async function buscarHorariosComFallbackMobile(
  agenda: AgendaCarregada,
  pedido: PedidoHorarios,
  agora: Date = new Date(),
): Promise<Horarios> {
  try {
    return { ...(await buscarNoServidor(agenda, pedido, agora)), origem: 'servidor' };
  } catch {
    const { incluirRetroativos = false } = pedido;
    const horarios = gerarHorariosLocaisFallbackMobile(agenda, { ...pedido, incluirRetroativos }, agora);
    return { horarios, origem: 'fallback' };
  }
}

export function montarDiaDisponivel(iso: string, horarios: string[], propostos?: string[]): DiaDisponivel {
  return {
    iso,
    numero: iso.slice(8, 10),
    semana: DIAS_SEMANA_CURTOS[diaDaSemana(iso) ?? 0]!,
    horarios,
    propostos,
  };
}

export interface DiasLivres {
  dias: DiaDisponivel[];
  /** A day up to this one that isn't among them has no free time. */
  ate: string;
  origem: OrigemHorarios;
}

/**
 * The next days with free times, asked a week at a time; each week's result is told as it comes. Stops asking,
 * and rejects, once the signal says that another search has taken its place.
 */
export async function buscarDiasDisponiveis(
  hoje: string,
  buscarDia: (iso: string) => Promise<Horarios>,
  sinal?: AbortSignal,
  aoAvancar?: (parcial: DiasLivres) => void,
): Promise<DiasLivres> {
  const achados: DiaDisponivel[] = [];
  let origem: OrigemHorarios = 'servidor';
  for (let inicio = 0; ; inicio += DIAS_POR_VEZ) {
    const tamanho = Math.min(DIAS_POR_VEZ, DIAS_BUSCADOS - inicio);
    const datas = Array.from({ length: tamanho }, (_, i) => somarDias(hoje, inicio + i));
    const respostas = await Promise.all(datas.map(buscarDia));
    if (sinal?.aborted) throw new Error('Busca de horários substituída.');
    respostas.forEach((resposta, i) => {
      if (resposta.origem === 'fallback') origem = 'fallback';
      if (resposta.horarios.length) {
        achados.push(montarDiaDisponivel(datas[i]!, resposta.horarios, resposta.propostos));
      }
    });
    const dias = achados.slice(0, DIAS_OFERECIDOS);
    const cheio = dias.length === DIAS_OFERECIDOS;
    const resultado = { dias, ate: cheio ? dias.at(-1)!.iso : datas.at(-1)!, origem };
    if (cheio || inicio + tamanho >= DIAS_BUSCADOS) return resultado;
    aoAvancar?.(resultado);
  }
}

export function horarioPassou(data: string, hora: string, agora: Date): boolean {
  const hoje = dataParaISO(agora);
  if (data !== hoje) return data < hoje;
  return horaParaMinutos(hora) <= agora.getHours() * 60 + agora.getMinutes();
}

/** The time that a day proposes: the first still to come, or else its first; none outside the hours of work. */
export function horarioSugerido(
  { iso, horarios, propostos = horarios }: Pick<DiaDisponivel, 'iso' | 'horarios' | 'propostos'>,
  agora: Date,
): string {
  return propostos.find((hora) => !horarioPassou(iso, hora, agora)) ?? propostos[0] ?? '';
}
