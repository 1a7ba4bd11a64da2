import { useRef } from 'react';

import { iguais } from './iguais';

/**
 * For a switch that decides about what stands beside it: filling that in switches it on, and taking it back switches it off
 * again. What its user has switched by hand stays until more is filled in. `valores` are 0 where nothing is.
 */
export function useLigaJunto<D extends object>(interruptor: keyof D, valores: (dados: D) => number[]) {
  /** What stood there before it went on by itself, on the screen and in the stored record. */
  const deAntes = useRef<{ eram: number[]; base: unknown } | null>(null);
  /** These changes, with the switch where it goes along. Once other values are stored nothing is taken back. */
  return (dados: D, campos: Partial<D>, guardado: D | null = null): Partial<D> => {
    if (interruptor in campos) {
      deAntes.current = null;
      return campos;
    }
    const [eram, sao] = [valores(dados), valores({ ...dados, ...campos })];
    const base = guardado && [guardado[interruptor], ...valores(guardado)];
    if (!dados[interruptor]) {
      if (!sao.some((valor, i) => valor > 0 && valor !== eram[i])) return campos;
      deAntes.current = { eram, base };
      return { ...campos, [interruptor]: true };
    }
    const voltou = iguais(sao, deAntes.current?.eram) || !sao.some(Boolean);
    if (!deAntes.current || !voltou || !iguais(base, deAntes.current.base)) return campos;
    deAntes.current = null;
    return { ...campos, [interruptor]: false };
  };
}
