import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { dataParaISO, lerDia } from '../datas';

export interface OpcoesData {
  /** 'YYYY-MM-DD'; anything unreadable opens on today. */
  valor?: string | null;
  minimo?: string | null;
  maximo?: string | null;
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
  return new Promise((resolver, rejeitar) => {
    DateTimePickerAndroid.open({
      ...BOTOES,
      mode: 'date',
      value: inicial,
      minimumDate: primeiro ?? undefined,
      maximumDate: ultimo ?? undefined,
      onValueChange: (_evento, data) => resolver(data ? dataParaISO(data) : null),
      onDismiss: () => resolver(null),
      onError: rejeitar,
    });
  });
}
