import { createContext, use, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { AccessibilityInfo } from 'react-native';

import type { Falta } from '@/lib/falta';

import { useAVista } from '../pagina/AVista';

export interface Faltas {
  lista: readonly Falta[];
  /** The first one's, for a form that tells it above its save key; empty again once that field was changed. */
  mensagem: string;
  /**
   * Takes what a check gave back and tells whether anything is missing. `dizer` says it as the form does; once its
   * dialog has gone, the fields are marked and the first of them is in view.
   */
  apontar: <F extends Falta>(
    faltas: F | readonly F[] | null | undefined,
    dizer?: (primeira: F) => unknown,
  ) => boolean;
  mudou: (campo: string) => void;
}

/** A form's missing fields: its frame gets them as `faltas`, each field its `nome`. */
export function useFaltas(): Faltas {
  const [lista, setLista] = useState<readonly Falta[]>([]);
  return {
    lista,
    mensagem: lista[0]?.mensagem ?? '',
    apontar(faltas, dizer) {
      const novas = !faltas ? [] : 'campo' in faltas ? [faltas] : faltas;
      const [primeira] = novas;
      // Copies: what is told again is shown again.
      const marcar = () => setLista(novas.map((falta) => ({ ...falta })));
      if (!primeira || !dizer) marcar();
      else {
        setLista([]);
        void Promise.resolve(dizer(primeira)).then(marcar);
      }
      return Boolean(primeira);
    },
    mudou: (campo) =>
      setLista((antes) => {
        const outras = antes.filter((falta) => falta.campo !== campo && falta.com !== campo);
        return outras.length < antes.length ? outras : antes;
      }),
  };
}

/** For `apontar`, where nothing but the fields tells what they miss: whoever can't see them hears the first. */
export const soNosCampos = ({ mensagem }: Falta) => AccessibilityInfo.announceForAccessibility(mensagem);

const Daqui = createContext<Pick<Faltas, 'lista' | 'mudou'>>({ lista: [], mudou: () => {} });

/** For a form without a frame of its own: a section of a page. */
export function ComFaltas({ de, children }: { de: Faltas | undefined; children: ReactNode }) {
  return de ? <Daqui value={de}>{children}</Daqui> : children;
}

/** The field to be seen to first, for what has to unfold before it can show it. */
export const useChamada = (): Falta | null => use(Daqui).lista[0] ?? null;

/** What is missing in a field, until its value changes or the form no longer has the field. `peca` goes to its outermost view. */
export function useFalta(nome: string | undefined, valor: unknown) {
  const { lista, mudou } = use(Daqui);
  const falta = nome === undefined ? undefined : lista.find(({ campo }) => campo === nome);
  /** The one to be seen to first. */
  const chamada = falta && falta === lista[0] ? falta : null;
  const peca = useAVista(chamada);
  const antes = useRef(valor);
  useEffect(() => {
    if (antes.current === valor) return;
    antes.current = valor;
    if (nome !== undefined) mudou(nome);
  }, [nome, valor, mudou]);
  const sair = useEffectEvent(() => {
    if (falta) mudou(falta.campo);
  });
  useEffect(() => () => sair(), []);
  return { mensagem: falta?.mensagem, chamada, peca };
}
