import { createContext, useContext, useEffect } from 'react';

/** The screens, and above them every window that is open: the last one is on top. */
const pilha: string[] = [];
const ouvintes = new Set<() => void>();
/** The windows in which something was typed, ticked or chosen. */
const mexidas = new Set<string>();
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
  /** Something was filled in there: it goes only by its user's own decision. */
  mexer: (id: string) => void mexidas.add(id),
  mexida: (id: string) => mexidas.has(id),
  /** The same of any window that is open now. */
  algumaMexida: () => pilha.slice(1).some((id) => mexidas.has(id)),
  esquecer: (id: string) => void mexidas.delete(id),
  ouvir(ouvinte: () => void) {
    ouvintes.add(ouvinte);
    return () => {
      ouvintes.delete(ouvinte);
    };
  },
};

/** The window in which a piece stands: the screens, or the `Sobreposicao` around it. */
export const JanelaDaqui = createContext('telas');

/** For what is filled in: called when its user does, it marks the window around. */
export function useMexer(): () => void {
  const janela = useContext(JanelaDaqui);
  return () => janelas.mexer(janela);
}

/** The same for what no field holds, as a picture. */
export function useMexidaQuando(preenchida: boolean) {
  const janela = useContext(JanelaDaqui);
  useEffect(() => {
    if (preenchida) janelas.mexer(janela);
  }, [preenchida, janela]);
}

const fecharem = async () => {
  while (janelas.algumaAberta()) await new Promise((pronto) => setTimeout(pronto, 300));
};
let espera: Promise<void> | undefined;

/** Settles when nothing stands above the screens any more: for all who wait together, in the order in which they came. */
export const janelasFechadas = (): Promise<void> =>
  (espera ??= fecharem().finally(() => {
    espera = undefined;
  }));
