import { horaValida } from '@/lib/datas';
import type { Falta } from '@/lib/falta';
import type { HorarioFuncionamento } from '@/services/configuracoesExtras';

export const NOMES_DIAS = ['Domingo', 'Segunda', 'Terça', 'Quarta', 'Quinta', 'Sexta', 'Sábado'] as const;
/** As the page lists them: Monday first. */
export const ORDEM_DIAS = [1, 2, 3, 4, 5, 6, 0] as const;

export interface DiaHorario {
  aberto: boolean;
  inicio: string;
  fim: string;
}

/** The company's week, with one lunch break for all of it. */
export interface RascunhoHorario {
  /** By weekday, Sunday first. */
  dias: DiaHorario[];
  almoco: { ativo: boolean; inicio: string; fim: string };
}

/** A weekday's stored openings by the clock. The service may add seconds, and keeps them in any order. */
function faixasDo(horarios: readonly HorarioFuncionamento[], dia: number): HorarioFuncionamento[] {
  const hora = (valor: unknown) => String(valor ?? '').slice(0, 5);
  return horarios
    .filter((faixa) => Number(faixa.dia_semana) === dia)
    .map((faixa) => ({
      dia_semana: dia,
      hora_inicio: hora(faixa.hora_inicio),
      hora_fim: hora(faixa.hora_fim),
    }))
    .sort((a, b) => a.hora_inicio.localeCompare(b.hora_inicio));
}

/** The first break that the stored week has, in the order in which its days came. */
function almocoGuardado(horarios: readonly HorarioFuncionamento[]) {
  for (const dia of new Set(horarios.map((faixa) => Number(faixa.dia_semana)))) {
    const faixas = faixasDo(horarios, dia);
    const antes = faixas.findIndex((faixa, i) => faixa.hora_fim < (faixas[i + 1]?.hora_inicio ?? ''));
    if (antes >= 0) return { inicio: faixas[antes]!.hora_fim, fim: faixas[antes + 1]!.hora_inicio };
  }
  return null;
}

export function rascunhoHorario(horarios: readonly HorarioFuncionamento[]): RascunhoHorario {
  const dias = NOMES_DIAS.map((_, dia) => {
    const faixas = faixasDo(horarios, dia);
    return {
      aberto: horarios.length ? faixas.length > 0 : dia !== 0,
      inicio: faixas[0]?.hora_inicio ?? '09:00',
      fim: faixas.at(-1)?.hora_fim ?? (dia === 6 ? '14:00' : '18:00'),
    };
  });
  const almoco = almocoGuardado(horarios);
  return { dias, almoco: { ativo: almoco !== null, ...(almoco ?? { inicio: '12:00', fim: '13:00' }) } };
}

const mesmoDia = (a: DiaHorario, b: DiaHorario): boolean =>
  a.aberto === b.aberto && (!a.aberto || (a.inicio === b.inicio && a.fim === b.fim));

const mesmoAlmoco = (a: RascunhoHorario['almoco'], b: RascunhoHorario['almoco']): boolean =>
  a.ativo === b.ativo && (!a.ativo || (a.inicio === b.inicio && a.fim === b.fim));

/** The week as it is now, with the days and the lunch break that were touched since `antes`, changed back or not. */
export const sobreALida = (
  lida: RascunhoHorario,
  rascunho: RascunhoHorario,
  antes: RascunhoHorario,
): RascunhoHorario => ({
  dias: rascunho.dias.map((dia, i) => (dia === antes.dias[i] ? lida.dias[i]! : dia)),
  almoco: rascunho.almoco === antes.almoco ? lida.almoco : rascunho.almoco,
});

function dividir(dia_semana: number, { inicio, fim }: DiaHorario, almoco: RascunhoHorario['almoco']) {
  const dentro = almoco.ativo && almoco.inicio > inicio && almoco.fim < fim;
  const faixas = dentro
    ? [
        [inicio, almoco.inicio],
        [almoco.fim, fim],
      ]
    : [[inicio, fim]];
  return faixas.map(([hora_inicio = '', hora_fim = '']) => ({ dia_semana, hora_inicio, hora_fim }));
}

/** A day, as the form's check calls it. */
export const campoDoDia = (dia: number) => `dia ${dia}`;

type Preparo = { falta: Falta } | { horarios: HorarioFuncionamento[] };

/**
 * The week to send. A day that nobody changed since `antes` keeps its stored openings, which may be finer than this
 * form can say.
 */
export function prepararHorarios(
  rascunho: RascunhoHorario,
  antes: RascunhoHorario,
  guardados: readonly HorarioFuncionamento[],
): Preparo {
  const falta = (campo: string, mensagem: string) => ({ falta: { campo, mensagem } });
  const { almoco } = rascunho;
  const almocoIgual = mesmoAlmoco(almoco, antes.almoco);
  const intacto = (dia: number) =>
    guardados.length > 0 && almocoIgual && mesmoDia(rascunho.dias[dia]!, antes.dias[dia]!);

  for (const [dia, { aberto, inicio, fim }] of rascunho.dias.entries()) {
    if (aberto && !intacto(dia) && !(horaValida(inicio) && horaValida(fim) && inicio < fim)) {
      return falta(
        campoDoDia(dia),
        `Confira o horário de ${NOMES_DIAS[dia]}: use HH:MM e o fechamento depois da abertura.`,
      );
    }
  }
  if (!rascunho.dias.some((dia) => dia.aberto))
    return falta('dias', 'Ligue pelo menos um dia de atendimento.');
  const almocoValido = horaValida(almoco.inicio) && horaValida(almoco.fim) && almoco.inicio < almoco.fim;
  if (almoco.ativo && !almocoIgual && !almocoValido) {
    return falta('almoco', 'Confira o horário de almoço: use HH:MM e o fim depois do início.');
  }
  return {
    horarios: rascunho.dias.flatMap((dia, i) => {
      if (intacto(i)) return faixasDo(guardados, i);
      return dia.aberto ? dividir(i, dia, almoco) : [];
    }),
  };
}
