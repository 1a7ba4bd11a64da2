import { dataParaISO, lerDia, MESES } from '@/lib/datas';

/** A month's days in rows of seven from Sunday; null where another month's day would stand. */
export function diasDoMes(ano: number, mes: number): (string | null)[] {
  const inicio = new Date(ano, mes, 1).getDay();
  const total = new Date(ano, mes + 1, 0).getDate();
  const celulas = Math.ceil((inicio + total) / 7) * 7;
  return Array.from({ length: celulas }, (_, i) => {
    const dia = i - inicio + 1;
    return dia >= 1 && dia <= total ? dataParaISO(new Date(ano, mes, dia)) : null;
  });
}

/** The first of a day's month, so that moving by a month never skips a short one. */
export const mesDe = (dia: string, agora = new Date()): Date => {
  const data = lerDia(dia) ?? agora;
  return new Date(data.getFullYear(), data.getMonth(), 1);
};

export const outroMes = (mes: Date, passos: number): Date =>
  new Date(mes.getFullYear(), mes.getMonth() + passos, 1);

/** "Março De 2026", as the calendar's head writes every word. */
export function nomeDoMes(mes: Date): string {
  const nome = MESES[mes.getMonth()]!;
  return `${nome[0]!.toUpperCase()}${nome.slice(1)} De ${mes.getFullYear()}`;
}
