import { dataParaISO, diasEntre, somarDias } from '@/lib/datas';

interface Relogio {
  agora: () => Date;
}

/** A local day, `dias` away from the service's today, as year-month-day. */
export const dia = ({ agora }: Relogio, dias = 0): string => somarDias(dataParaISO(agora()), dias);

/** The service's clock as it writes it: "2025-03-09 14:30:00". */
export function dataHora({ agora }: Relogio): string {
  const momento = agora();
  return `${dataParaISO(momento)} ${momento.toTimeString().slice(0, 8)}`;
}

/** The days from one to another, both included. */
export const diasDe = (inicio: string, fim: string): string[] =>
  Array.from({ length: Math.max(0, diasEntre(inicio, fim) + 1) || 0 }, (_, i) => somarDias(inicio, i));

/** Whether a day, with or without its time, lies in a period; both ends belong to it. */
export const entre =
  (inicio: string, fim: string) =>
  (data: unknown): boolean => {
    const d = String(data ?? '').slice(0, 10);
    return d >= inicio && d <= fim;
  };
