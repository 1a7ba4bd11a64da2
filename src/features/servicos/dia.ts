import { dataParaISO, lerDia } from '@/lib/datas';

/**
 * The last day of a promotion, typed or stored as "2026-12-31" or "31/12/2026", with a time behind it or without its
 * marks: "2026-12-31". Empty for an empty text, null for what is no day of the calendar.
 */
export function lerFimPromocao(valor: unknown): string | null {
  const texto = String(valor ?? '').trim();
  if (!texto) return '';
  const iso = /^(\d{4})-(\d{1,2})-(\d{1,2})(?!\d)/.exec(texto);
  const nosso =
    /^(\d{1,2})[/.-](\d{1,2})[/.-](\d{4})(?!\d)/.exec(texto) ?? /^(\d{2})(\d{2})(\d{4})$/.exec(texto);
  const [ano, mes, dia] = iso ? iso.slice(1) : (nosso?.slice(1).reverse() ?? []);
  const data = lerDia(`${ano}-${mes?.padStart(2, '0')}-${dia?.padStart(2, '0')}`);
  return data && dataParaISO(data);
}
