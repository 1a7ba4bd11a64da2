import { dia } from '../nucleo/datas';
import type { Estado } from '../nucleo/estado';
import { agenda } from './amostra';
import { ausencias, horaDe, minutosDe, ocupado, turno, type Faixa } from './horarios';

/** Which times a professional has free. */

interface Vaga {
  profissionalId: number;
  data: string;
  minutos: number;
  /** An appointment whose own time counts as free. */
  ignorar?: number;
}

/** The day's appointments; a cancelled one counts when its time was kept. */
const marcados = (estado: Estado, { profissionalId, data, ignorar }: Vaga): Faixa[] =>
  agenda(estado)
    .agendamentos.filter(
      (a) =>
        a.data_agendamento === data &&
        a.profissional_id === profissionalId &&
        a.id !== ignorar &&
        (a.status !== 'cancelado' || Number(a.bloqueia_horario)),
    )
    .map((a) => {
      const inicio = minutosDe(a.hora_agendamento);
      return { inicio, fim: inicio + a.duracao_contratada_minutos };
    });

/** Start times within the shift that hold the whole length; today's begin after now. */
export function horariosLivres(estado: Estado, vaga: Vaga, passo = 30): string[] {
  const jornada = turno(estado, vaga.profissionalId, vaga.data);
  if (!jornada || vaga.minutos <= 0) return [];
  const ocupadas = [...jornada.pausas, ...marcados(estado, vaga)];
  const agora = estado.agora();
  const desde = vaga.data === dia(estado) ? agora.getHours() * 60 + agora.getMinutes() + 1 : 0;
  const livres: string[] = [];
  for (let inicio = jornada.inicio; inicio + vaga.minutos <= jornada.fim; inicio += passo) {
    const faixa = { inicio, fim: inicio + vaga.minutos };
    if (inicio >= desde && !ocupadas.some((o) => ocupado(faixa, o))) livres.push(horaDe(inicio));
  }
  return livres;
}

/** Whether the staff can book this time: outside the shift they may, over another appointment they can't. */
export function estaLivre(estado: Estado, vaga: Vaga, hora: string): boolean {
  const inicio = minutosDe(hora);
  const faixa = { inicio, fim: inicio + vaga.minutos };
  const ocupadas = [...ausencias(estado, vaga.profissionalId, vaga.data), ...marcados(estado, vaga)];
  return !ocupadas.some((o) => ocupado(faixa, o));
}
