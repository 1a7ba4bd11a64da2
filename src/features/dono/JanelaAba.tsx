import { createContext, useContext, type ComponentProps } from 'react';

import { Janela } from '@/ui/janelas/Janela';

/** Whether the tab around is the one on show. */
export const AbaNaFrente = createContext(true);

/**
 * `Janela` for what a tab opens. A window stands above the whole app, whatever tab it came from: it waits
 * out of sight, as it was, while another tab is shown.
 */
export function JanelaAba<T>({ de, children }: ComponentProps<typeof Janela<T>>) {
  const naFrente = useContext(AbaNaFrente);
  return (
    <Janela de={de}>
      {(valor, janela) =>
        children(valor, {
          ...janela,
          visivel: janela.visivel && naFrente,
          aoSumir: () => {
            if (!janela.visivel) janela.aoSumir();
          },
        })
      }
    </Janela>
  );
}
