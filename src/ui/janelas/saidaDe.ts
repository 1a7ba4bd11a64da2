import { janelas } from '../base/janelas';
import { perguntarSair } from '../dialogos/perguntarSair';

/**
 * How a window is left by anything but its own keys: the system's back, a slip. Where something was filled in there, it
 * is asked first; `semPerda` says that nothing would be lost.
 */
export function saidaDe(janela: string, aoFechar: () => void, semPerda = false) {
  const perderia = () => !semPerda && janelas.mexida(janela);
  return {
    perderia,
    sair() {
      if (!perderia()) return aoFechar();
      void perguntarSair().then((sim) => {
        if (sim) aoFechar();
      });
    },
  };
}
