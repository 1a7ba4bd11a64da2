import { useRef } from 'react';

import { iguais } from './iguais';

/**
 * For a switch that decides about what stands beside it: filling that in switches it on, and taking it back switches it off
 * again. What its user has switched by hand stays until more is filled in. `valores` are 0 where nothing is.
 */
export function useLigaJunto<D extends object>(interruptor: keyof D, valores: (dados: D) => number[]) {
  /** What stood there before it went on by itself. */
  const deAntes = useRef<number[] | null>(null);
  /** These changes, with the switch where it goes along. `guardado`: it is stored as on, and nothing is taken back. */
  return (dados: D, campos: Partial<D>, guardado = false): Partial<D> => {
    if (interruptor in campos) {
      deAntes.current = null;
      return campos;
    }
    const [eram, sao] = [valores(dados), valores({ ...dados, ...campos })];
    const [ligado, encheu] = [dados[interruptor], sao.some((valor, i) => valor > 0 && valor !== eram[i])];
    if (!ligado && encheu) {
      deAntes.current = eram;
      return { ...campos, [interruptor]: true };
    }
    const voltou = iguais(sao, deAntes.current) || !sao.some(Boolean);
    if (!ligado || !deAntes.current || !voltou || guardado) return campos;
    deAntes.current = null;
    return { ...campos, [interruptor]: false };
  };
}
