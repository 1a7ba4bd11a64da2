/*
 * Finds a free time for a waiting request by walking its days, then the professionals who qualify,
 * then each one's free hours. It reads the agenda and changes nothing; the caller records the
 * result as an offer and passes in the times already taken.
 */
import type { ConfigListaEspera } from '@/services/listaEspera';

import { horariosLivres } from '../agenda/disponibilidade';
import { minutosDe } from '../agenda/horarios';
import { profissionais, servico } from '../cadastros';
import { dia, diasDe } from '../nucleo/datas';
import type { Estado } from '../nucleo/estado';
import { numero } from '../nucleo/registros';

/** What somebody waits for. */
export interface Procura {
  servico_id: number;
  /** Null for anybody who performs the service. */
  profissional_id: number | null;
  data_inicio: string;
  data_fim: string;
  periodo: string;
}

export interface Vaga {
  profissional_id: number;
  data_agendamento: string;
  hora_agendamento: string;
}

/**
 * Minutes from midnight, with the end excluded: 12:00 is minute 720 and belongs to "tarde", not
 * "manha".
 */
const PERIODOS: Record<string, [inicio: number, fim: number]> = {
  manha: [0, 12 * 60],
  tarde: [12 * 60, 18 * 60],
  noite: [18 * 60, 24 * 60],
};

/** The first free time that fits, past those in `tomadas`. */
export function acharVaga(
  estado: Estado,
  procura: Procura,
  config: ConfigListaEspera,
  tomadas: readonly Vaga[] = [],
): Vaga | null {
  const oQue = servico(estado, procura.servico_id);
  // An unknown service or one without a duration is searched as 30 minutes.
  const minutos = numero(oQue?.duracao_minutos) || 30;
  const quemFaz = oQue?.profissionais_ids ?? [];
  const quem = profissionais(estado).filter(
    ({ id, ativo }) =>
      Number(ativo) &&
      (procura.profissional_id ? id === procura.profissional_id : !quemFaz.length || quemFaz.includes(id)),
  );
  const [de, ate] = PERIODOS[procura.periodo] ?? [0, 24 * 60];
  const agora = estado.agora();
  // At 10:20 with 60 minutes' notice this is 680, so today's times start at 11:20. Near midnight
  // it can exceed the day's minutes, which rules out today only.
  const cedoDemais = agora.getHours() * 60 + agora.getMinutes() + numero(config.antecedencia_minima_minutos);
  const hoje = dia(estado);
  const inicio = procura.data_inicio < hoje ? hoje : procura.data_inicio;
  // Days come before professionals, so an earlier day wins whoever is free. Within a day, the
  // first professional with a fitting time is taken, even if another is free sooner.
  for (const data of diasDe(inicio, procura.data_fim)) {
    for (const { id: profissionalId } of quem) {
      const doDia = tomadas.filter(
        (v) => v.profissional_id === profissionalId && v.data_agendamento === data,
      );
      const hora = horariosLivres(estado, { profissionalId, data, minutos }).find((livre) => {
        const minuto = minutosDe(livre);
        return (
          minuto >= de &&
          minuto < ate &&
          (data > hoje || minuto >= cedoDemais) &&
          !doDia.some((v) => v.hora_agendamento === livre)
        );
      });
      if (hora) return { profissional_id: profissionalId, data_agendamento: data, hora_agendamento: hora };
    }
  }
  return null;
}
