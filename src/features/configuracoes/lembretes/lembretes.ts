import type { RegraLembrete, RespostaRegrasLembrete } from '@/services/admin/empresa';

import type { Recusa } from '../salvar';

const MINUTOS = { minutos: 1, horas: 60, dias: 1440 } as const;
export type UnidadeLembrete = keyof typeof MINUTOS;
const MAXIMO_MINUTOS = 43_200;

/** One reminder as it is edited. */
export interface LembreteUi {
  id: string;
  /** Digits, as typed. */
  valor: string;
  unidade: UnidadeLembrete;
}

export interface Lembretes {
  ativos: boolean;
  linhas: LembreteUi[];
  migracaoPendente: boolean;
}

/** In the largest unit that gives a whole number. */
function emUnidade(minutos: unknown): Omit<LembreteUi, 'id'> {
  const total = Math.max(1, Math.trunc(Number(minutos) || 120));
  const unidade = total % MINUTOS.dias === 0 ? 'dias' : total % MINUTOS.horas === 0 ? 'horas' : 'minutos';
  return { valor: String(total / MINUTOS[unidade]), unidade };
}

export const novoLembreteUi = (minutos = 120): LembreteUi => ({
  id: `lembrete-${Date.now()}-${Math.random().toString(36).slice(2, 7)}`,
  ...emUnidade(minutos),
});

export const lerLembretes = ({ ativo, regras, migration_pendente }: RespostaRegrasLembrete): Lembretes => ({
  ativos: ativo,
  linhas: (regras.length ? regras : [{ antecedencia_minutos: 120 }]).map(({ antecedencia_minutos }, i) => ({
    id: `lembrete-${i}-${antecedencia_minutos ?? ''}`,
    ...emUnidade(antecedencia_minutos),
  })),
  migracaoPendente: migration_pendente,
});

const emMinutos = ({ valor, unidade }: LembreteUi) => Math.trunc(Number(valor) || 0) * MINUTOS[unidade];

/** What can be sent, from the earliest to the latest, each once. */
export function montarRegrasLembreteMobile(linhas: readonly LembreteUi[]): RegraLembrete[] {
  return [...new Set(linhas.map(emMinutos))]
    .filter((total) => total >= 1 && total <= MAXIMO_MINUTOS)
    .sort((a, b) => b - a)
    .map((antecedencia_minutos) => ({ antecedencia_minutos }));
}

/**
 * A reminder that can't be sent must not be left out under "Configurações salvas"; an amount of 0 is none. While they are
 * off their fields are locked.
 */
export function conferirLembretes({ ativos, linhas }: Lembretes): Recusa | null {
  const titulo = 'Lembrete inválido';
  const longe = ativos && linhas.find((linha) => emMinutos(linha) > MAXIMO_MINUTOS);
  if (longe) return { campo: longe.id, titulo, mensagem: 'Lembrete: até 30 dias antes.' };
  if (montarRegrasLembreteMobile(linhas).length) return null;
  const mensagem = 'Cadastre pelo menos um lembrete entre 1 minuto e 30 dias.';
  return { campo: 'lembretes', titulo, mensagem };
}
