/**
 * Days are texts "YYYY-MM-DD" of the user's own calendar. They are never taken from an ISO string in UTC,
 * which is already tomorrow at nine in the evening.
 */
export const DIAS_SEMANA = [
  'domingo',
  'segunda-feira',
  'terça-feira',
  'quarta-feira',
  'quinta-feira',
  'sexta-feira',
  'sábado',
] as const;
export const DIAS_SEMANA_CURTOS = ['dom', 'seg', 'ter', 'qua', 'qui', 'sex', 'sáb'] as const;
export const MESES = [
  'janeiro',
  'fevereiro',
  'março',
  'abril',
  'maio',
  'junho',
  'julho',
  'agosto',
  'setembro',
  'outubro',
  'novembro',
  'dezembro',
] as const;

const dois = (numero: number) => String(numero).padStart(2, '0');

/** The local day of a moment. */
export function dataParaISO(data: Date): string {
  return `${String(data.getFullYear()).padStart(4, '0')}-${dois(data.getMonth() + 1)}-${dois(data.getDate())}`;
}

export function hojeLocal(agora: Date = new Date()): string {
  return dataParaISO(agora);
}

const DIA = /^(\d{4})-(\d{2})-(\d{2})/;

/** The local midnight of the day that a text begins with; null when it begins with no day of the calendar. */
export function lerDia(valor: unknown): Date | null {
  const partes = DIA.exec(String(valor ?? '').trim());
  return partes && montar(Number(partes[1]), Number(partes[2]), Number(partes[3]));
}

/**
 * The moment told by the server's "2025-03-09 14:30:00", in local time and read by its parts, since engines
 * differ on that form. A text with a zone of its own ("…T14:30:00Z") keeps it; a day alone is its midnight.
 */
export function lerDataHora(valor: unknown): Date | null {
  const texto = String(valor ?? '').trim();
  const partes = /^(\d{4})-(\d{2})-(\d{2})(?:[T ]+(\d{2}):(\d{2})(?::(\d{2}))?)?(.*)$/.exec(texto);
  if (!partes) return null;
  const [ano, mes, dia, hora, minuto, segundo] = partes.slice(1, 7).map((parte) => Number(parte ?? 0));
  if (partes[4] && /(Z|[+-]\d{2}:?\d{2})$/i.test(partes[7] ?? '')) {
    const instante = new Date(texto.replace(/^(\S+) +/, '$1T').replace(/([+-]\d{2})(\d{2})$/, '$1:$2'));
    return Number.isNaN(instante.getTime()) ? null : instante;
  }
  if (hora! > 23 || minuto! > 59 || segundo! > 59) return null;
  return montar(ano!, mes!, dia!, hora, minuto, segundo);
}

/** Moves a day by whole days; an unreadable day comes back as it is. */
export function somarDias(dia: string, dias: number): string {
  const data = lerDia(dia);
  if (!data) return dia;
  data.setDate(data.getDate() + dias);
  return dataParaISO(data);
}

/** Whole days from one day to another, negative when it lies before; NaN when either is unreadable. */
export function diasEntre(de: string, ate: string): number {
  return numeroDoDia(ate) - numeroDoDia(de);
}

/** By the calendar alone: asking the phone for the local midnight takes long over thousands of records. */
function numeroDoDia(valor: string): number {
  const [ano = NaN, mes = 0, dia] = (DIA.exec(valor.trim())?.slice(1) ?? []).map(Number);
  const data = new Date(Date.UTC(ano, mes - 1, dia));
  if (ano < 100) data.setUTCFullYear(ano);
  const existe = data.getUTCMonth() === mes - 1 && data.getUTCDate() === dia;
  return existe ? data.getTime() / 86_400_000 : NaN;
}

/** 0 is Sunday; null when there is no day. */
export function diaDaSemana(valor: unknown): number | null {
  return lerDia(valor)?.getDay() ?? null;
}

interface SemData {
  /** Shown for a missing value; "—" when left out. */
  vazio?: string;
  /** Shown for a text that holds no date; the text itself when left out. */
  ilegivel?: string;
}

/** "09/03/2025" from any text that begins with year, month and day, as written: no time zone moves it. */
export function formatarData(valor: unknown, opcoes: SemData = {}): string {
  return formatar(valor, opcoes, ([ano, mes, dia]) => `${dia}/${mes}/${ano}`);
}

/** "09/03". */
export function formatarDiaMes(valor: unknown, opcoes: SemData = {}): string {
  return formatar(valor, opcoes, ([, mes, dia]) => `${dia}/${mes}`);
}

/** "09/03/2025 às 14:30", or the date alone when the value has no time. */
export function formatarDataHora(
  valor: unknown,
  { ligacao = ' às ', ...opcoes }: SemData & { ligacao?: string } = {},
): string {
  return formatar(valor, opcoes, ([ano, mes, dia, hora]) =>
    hora ? `${dia}/${mes}/${ano}${ligacao}${hora}` : `${dia}/${mes}/${ano}`,
  );
}

/** A date field while it is typed: digits become "09/03/2025", or "09/03/2025 14:30" with `comHora`. */
export function mascararData(texto: string, comHora = false): string {
  const n = texto.replace(/\D/g, '').slice(0, comHora ? 12 : 8);
  const data = [n.slice(0, 2), n.slice(2, 4), n.slice(4, 8)].filter(Boolean).join('/');
  const hora = [n.slice(8, 10), n.slice(10, 12)].filter(Boolean).join(':');
  return hora ? `${data} ${hora}` : data;
}

/** A time field while it is typed: "0830" becomes "08:30". */
export function mascararHora(texto: string): string {
  const n = texto.replace(/\D/g, '').slice(0, 4);
  return n.length > 2 ? `${n.slice(0, 2)}:${n.slice(2)}` : n;
}

/** "HH:MM" with two digits each. */
export const horaValida = (hora: string): boolean => /^([01]\d|2[0-3]):[0-5]\d$/.test(hora);

function montar(ano: number, mes: number, dia: number, hora = 0, minuto = 0, segundo = 0): Date | null {
  const data = new Date(ano, mes - 1, dia, hora, minuto, segundo);
  if (ano < 100) data.setFullYear(ano);
  return data.getMonth() === mes - 1 && data.getDate() === dia ? data : null;
}

function formatar(
  valor: unknown,
  { vazio = '—', ilegivel }: SemData,
  escrever: (partes: string[]) => string,
) {
  const texto = String(valor || '').trim();
  if (!texto) return vazio;
  const partes = /^(\d{4})-(\d{2})-(\d{2})(?:[T ](\d{2}:\d{2}))?/.exec(texto);
  return partes ? escrever(partes.slice(1)) : (ilegivel ?? texto);
}
