import { formatarData, hojeLocal, lerDataHora } from '@/lib/datas';

/**
 * A typed date ("05/01/2026", "05/01/2026 14:30") as the server takes it: empty for none, null for what is no
 * day of the calendar or no time.
 */
export function dataDigitadaParaMysql(texto: unknown, horaPadrao = '00:00'): string | null {
  const limpo = String(texto ?? '').trim();
  if (!limpo) return '';
  const [, dia, mes, ano, hora = horaPadrao] =
    /^(\d{2})\/(\d{2})\/(\d{4})(?: +(\d{2}:\d{2}))?$/.exec(limpo) ?? [];
  if (!dia) return null;
  const valor = `${ano}-${mes}-${dia} ${hora}`;
  return lerDataHora(valor) ? valor : null;
}

/** A stored date back into such a field. */
export function mysqlParaDigitada(valor: unknown, comHora = true): string {
  const [, ano, mes, dia, hora] =
    /^(\d{4})-(\d{2})-(\d{2})(?:[T ](\d{2}:\d{2}))?/.exec(String(valor ?? '')) ?? [];
  if (!dia) return '';
  return `${dia}/${mes}/${ano}${comHora && hora ? ` ${hora}` : ''}`;
}

/** This minute, as such a field shows it. */
export function agoraDigitada(agora: Date = new Date()): string {
  const dois = (parte: number) => String(parte).padStart(2, '0');
  return `${formatarData(hojeLocal(agora))} ${dois(agora.getHours())}:${dois(agora.getMinutes())}`;
}
