import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { dataParaISO, lerDia } from '../datas';

export interface OpcoesData {
  /** 'YYYY-MM-DD'; anything unreadable opens on today. */
  valor?: string | null;
  minimo?: string | null;
  maximo?: string | null;
}

export interface OpcoesHora {
  /** 'HH:MM'; anything unreadable opens on the present time. */
  valor?: string | null;
  intervaloMinutos?: 1 | 5 | 10 | 15 | 20 | 30;
}

const BOTOES = {
  positiveButton: { label: 'Confirmar' },
  negativeButton: { label: 'Cancelar' },
} as const;

/** The phone's calendar. Gives the day chosen, or null when the user gives up. */
export async function escolherData({ valor, minimo, maximo }: OpcoesData = {}): Promise<string | null> {
  const primeiro = lerDia(minimo);
  const ultimo = lerDia(maximo);
  ultimo?.setHours(23, 59, 59);
  let inicial = lerDia(valor) ?? new Date();
  if (ultimo && inicial > ultimo) inicial = ultimo;
  if (primeiro && inicial < primeiro) inicial = primeiro;
  const escolhida = await abrir({
    mode: 'date',
    value: inicial,
    minimumDate: primeiro ?? undefined,
    maximumDate: ultimo ?? undefined,
  });
  return escolhida && dataParaISO(escolhida);
}

/** The phone's clock, with 24 hours. Gives the time chosen, or null when the user gives up. */
export async function escolherHora({ valor, intervaloMinutos }: OpcoesHora = {}): Promise<string | null> {
  const inicial = new Date();
  const partes = /^(\d{1,2}):(\d{2})/.exec(valor ?? '');
  if (partes && Number(partes[1]) < 24 && Number(partes[2]) < 60) {
    inicial.setHours(Number(partes[1]), Number(partes[2]), 0, 0);
  }
  const escolhida = await abrir({
    mode: 'time',
    value: inicial,
    is24Hour: true,
    minuteInterval: intervaloMinutos,
  });
  if (!escolhida) return null;
  return [escolhida.getHours(), escolhida.getMinutes()].map((n) => String(n).padStart(2, '0')).join(':');
}

type Opcoes = Omit<
  Parameters<typeof DateTimePickerAndroid.open>[0],
  'onValueChange' | 'onDismiss' | 'onError'
>;

function abrir(opcoes: Opcoes): Promise<Date | null> {
  return new Promise((resolver, rejeitar) => {
    DateTimePickerAndroid.open({
      ...BOTOES,
      ...opcoes,
      onValueChange: (_evento, data) => resolver(data),
      onDismiss: () => resolver(null),
      onError: rejeitar,
    });
  });
}
