import { dataParaISO, formatarData, lerDataHora } from '@/lib/datas';

/** The local day of a moment: "—" without one, "-" where it can't be read. */
export function diaCurto(valor: unknown, vazio = '—'): string {
  if (!valor) return vazio;
  const momento = lerDataHora(valor);
  return momento ? formatarData(dataParaISO(momento)) : '-';
}

/** "Criada em 06/03/2026 · Pago em -" where the second day isn't known. */
export const diasDe = (...dias: readonly (readonly [palavra: string, valor: unknown])[]): string =>
  dias.map(([palavra, valor]) => `${palavra} em ${diaCurto(valor, '-')}`).join(' · ');

/** With its hour, where it has one. */
export function diaHora(valor: unknown): string {
  const momento = lerDataHora(valor);
  if (!momento) return '-';
  const hora = [momento.getHours(), momento.getMinutes()].map((n) => String(n).padStart(2, '0')).join(':');
  return /\d{2}:\d{2}/.test(String(valor)) ? `${diaCurto(valor)}, ${hora}` : diaCurto(valor);
}

/** "Pago em 10/03/2026, 14:05"; "Pago em -" where that isn't known. */
export const quandoFoi = (palavra: string, valor: unknown): string => `${palavra} em ${diaHora(valor)}`;
