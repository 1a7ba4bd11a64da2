import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import type { Diduramento } from '@/services/admin/agenda';

import { ler, lugarDoMomento } from './leitura';

/** Its hour has come. Without a readable day nobody can say that it hasn't. */
export const comecou = (agendamento: Diduramento, agora: Date): boolean =>
  ler(agendamento).instante <= lugarDoMomento(agora);

/** Calls at every full minute, when appointments begin, and as the app comes back to the front. */
function aCadaMinuto(avisar: () => void) {
  let relogio: ReturnType<typeof setTimeout>;
  const esperar = () => {
    relogio = setTimeout(
      () => {
        avisar();
        esperar();
      },
      60_000 - (Date.now() % 60_000),
    );
  };
  esperar();
  const escuta = AppState.addEventListener('change', avisar);
  return () => {
    clearTimeout(relogio);
    escuta.remove();
  };
}

/** Whether its hour has come, also while the page stays open. */
export function useComecou(agendamento: Diduramento): boolean {
  const olhar = () => comecou(agendamento, new Date());
  return useSyncExternalStore(aCadaMinuto, olhar, olhar);
}
