/*
 * Shows a record in a full-screen `Sobreposicao`, with `CabecaTela` on top of a `Tela`. The
 * system's back and the head's own key both call `janela.aoFechar`, and `aoSumir` follows once the
 * way out has ended.
 */
import type { ComponentProps } from 'react';

import { CabecaTela } from '../base/CabecaTela';
import type { PropsJanela } from './Janela';
import { Sobreposicao } from './Sobreposicao';
import { Tela } from '../pagina/Tela';
import { espaco } from '../tema';

type Props = Pick<ComponentProps<typeof CabecaTela>, 'sobretitulo' | 'titulo' | 'umaLinha'> &
  Pick<ComponentProps<typeof Tela>, 'rodape' | 'children'> & { janela: PropsJanela };

/** A record to read, above the screen: `Cartao`s, one a group, under a head that stays. */
export function JanelaTela({ janela, sobretitulo, titulo, umaLinha, rodape, children }: Props) {
  // `semPerda` lets back close at once, as nothing is filled in here; `titulo` also names the
  // window for screen readers.
  return (
    <Sobreposicao
      rotulo={titulo}
      lugar="tela"
      visivel={janela.visivel}
      semPerda
      aoPedirFechar={janela.aoFechar}
      aoSumir={janela.aoSumir}
    >
      <Tela
        topo={
          <CabecaTela
            sobretitulo={sobretitulo}
            titulo={titulo}
            umaLinha={umaLinha}
            aoFechar={janela.aoFechar}
          />
        }
        rodape={rodape}
        estiloConteudo={{ paddingTop: 10, paddingHorizontal: espaco.tela, gap: 10 }}
      >
        {children}
      </Tela>
    </Sobreposicao>
  );
}
