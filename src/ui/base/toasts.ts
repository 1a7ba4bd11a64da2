import { AccessibilityInfo, Animated } from 'react-native';
import { janelas } from './janelas';
import { useNativeDriver } from './plataforma';
import { contarPrazo } from './prazo';
import type { TipoMensagem } from '../tema';

type Toast = {
  tipo: TipoMensagem;
  texto: string;
  /** In milliseconds. Left out: 2,800, and 4,200 for a failure. */
  duracao?: number;
  /** Over the page's head, where its foot has a message of its own. */
  noAlto?: boolean;
};

let atual: Toast | null = null;
let pararPrazo: (() => void) | undefined;
const ouvintes = new Set<() => void>();
const avisarOuvintes = () => ouvintes.forEach((ouvinte) => ouvinte());

function trocar(toast: Toast | null) {
  atual = toast;
  avisarOuvintes();
}

const opacidade = new Animated.Value(0);
const esmaecer = (toValue: 0 | 1, duration: number) =>
  Animated.timing(opacidade, { toValue, duration, useNativeDriver });

/** Takes the place of the one on show, which has no say any more. */
export function mostrarToast(toast: Toast) {
  const novo = { ...toast };
  pararPrazo?.();
  opacidade.stopAnimation();
  opacidade.setValue(0);
  trocar(novo);
  AccessibilityInfo.announceForAccessibility(novo.texto);
  esmaecer(1, 180).start();
  pararPrazo = contarPrazo(novo.duracao ?? (novo.tipo === 'error' ? 4200 : 2800), () =>
    esmaecer(0, 220).start(() => {
      if (atual === novo) trocar(null);
    }),
  );
}

export function tirarToast() {
  pararPrazo?.();
  trocar(null);
}

/** The toast on show. Only the window on top draws it. */
export const toastAtual = {
  opacidade,
  ouvir(ouvinte: () => void) {
    ouvintes.add(ouvinte);
    const deixarJanelas = janelas.ouvir(ouvinte);
    return () => {
      ouvintes.delete(ouvinte);
      deixarJanelas();
    };
  },
  ler: (janela: string) => (janelas.noTopo(janela) ? atual : null),
};
