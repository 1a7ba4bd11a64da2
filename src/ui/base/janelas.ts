import { createContext } from 'react';

/** The screens, and above them every window that is open: the last one is on top. */
const pilha: string[] = [];
const ouvintes = new Set<() => void>();
const avisarOuvintes = () => ouvintes.forEach((ouvinte) => ouvinte());

export const janelas = {
  entrar(id: string) {
    pilha.push(id);
    avisarOuvintes();
    return () => {
      pilha.splice(pilha.indexOf(id), 1);
      avisarOuvintes();
    };
  },
  noTopo: (id: string) => pilha.at(-1) === id,
  /** What stands open now, without what is leaving already: the same text means the same windows. */
  abertas: () => pilha.join(),
  /** Something lies above the screens, and hides what they say. */
  algumaAberta: () => pilha.length > 1,
  ouvir(ouvinte: () => void) {
    ouvintes.add(ouvinte);
    return () => {
      ouvintes.delete(ouvinte);
    };
  },
};

/** The window in which a piece stands: the screens, or the `Sobreposicao` around it. */
export const JanelaDaqui = createContext('telas');

/** Settles when nothing stands above the screens any more. */
export async function janelasFechadas(): Promise<void> {
  while (janelas.algumaAberta()) await new Promise((pronto) => setTimeout(pronto, 300));
}
