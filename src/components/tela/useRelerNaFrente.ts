import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

import { janelas } from '@/ui/base/janelas';

import type { CargaPainel } from './useCargaPainel';
import { usePedidaEm } from './useRelerAoVoltar';

/** What was asked for longer ago is old to whoever looks at it again. */
const VALIDADE = 60_000;
/** Past midnight, or after a save, the page reads by itself: that comes first. */
const ESPERA = 300;

/**
 * For a screen that is left open all day: whoever comes back to the app finds it as things are now, or once she is back on
 * it. Nothing is read while something is typed in an open window: a login that has ended would take that with it.
 */
export function useRelerNaFrente(carga: Pick<CargaPainel, 'carregando' | 'falhou' | 'recarregar'>) {
  const navegacao = useNavigation();
  const pedidaEm = usePedidaEm(carga);
  const voltou = useRef(false);
  const conferir = useEffectEvent(() => {
    if (!voltou.current || !navegacao.isFocused() || janelas.algumaMexida()) return;
    voltou.current = false;
    if (Math.abs(Date.now() - pedidaEm.current) > VALIDADE) void carga.recarregar();
  });
  useEffect(() => {
    let relogio: ReturnType<typeof setTimeout>;
    const olhar = () => {
      clearTimeout(relogio);
      relogio = setTimeout(() => conferir(), ESPERA);
    };
    const app = AppState.addEventListener('change', (estado) => {
      if (estado !== 'active') return;
      voltou.current = true;
      olhar();
    });
    const fins = [() => app.remove(), navegacao.addListener('focus', olhar), janelas.ouvir(olhar)];
    return () => {
      clearTimeout(relogio);
      fins.forEach((fim) => fim());
    };
  }, [navegacao]);
}
