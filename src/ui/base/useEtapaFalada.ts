import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';

/** A wizard's next step opens below the key that the finger is on: whoever can't see it hears which one it is. */
export function useEtapaFalada(etapas: readonly string[], atual: number, nome = 'Etapa') {
  const dita = useRef(atual);
  useEffect(() => {
    if (dita.current === atual) return;
    dita.current = atual;
    const titulo = etapas[atual];
    if (titulo)
      AccessibilityInfo.announceForAccessibility(`${nome} ${atual + 1} de ${etapas.length}: ${titulo}`);
  });
}
