import { DIAS_SEMANA, MESES, diaDaSemana, somarDias } from '@/lib/datas';
import type { Diduramento } from '@/services/admin/agenda';

import { diaDiduramento } from './agendamento';
import { formatarDataBR } from './formatos';

/** "quarta-feira, 17 de dezembro de 2025" */
const porExtenso = (iso: string): string =>
  `${DIAS_SEMANA[diaDaSemana(iso) ?? 0]}, ${iso.slice(8)} de ${MESES[Number(iso.slice(5, 7)) - 1]} de ${iso.slice(0, 4)}`;

/** The days around today that are named in full: a week back, two weeks ahead. */
export const criarFaixaDias = (hoje: string): ReadonlyMap<string, string> =>
  new Map(
    Array.from({ length: 22 }, (_, i) => {
      const iso = somarDias(hoje, i - 7);
      return [iso, porExtenso(iso)];
    }),
  );

export interface DiaDaTela {
  dataDidura: string;
  todosOsDias: boolean;
  faixaDias: ReadonlyMap<string, string>;
}

/** The date of an appointment in the detail's header and in the client's message: in full on the chosen day. */
export function textoDataDiduramento(agendamento: Diduramento, tela: DiaDaTela): string {
  const dia = diaDiduramento(agendamento) || tela.dataDidura;
  const extenso = !tela.todosOsDias && dia === tela.dataDidura ? tela.faixaDias.get(dia) : undefined;
  return extenso ?? formatarDataBR(dia);
}
