import type { ComponentProps } from 'react';

import { CabecaTela } from '../base/CabecaTela';
import type { PropsJanela } from './Janela';
import { Sobreposicao } from './Sobreposicao';
import { TelaLista } from '../pagina/Tela';

type Props<T> = Pick<
  ComponentProps<typeof CabecaTela>,
  'sobretitulo' | 'icone' | 'tom' | 'titulo' | 'quem' | 'apoio' | 'depois' | 'children'
> &
  Omit<ComponentProps<typeof TelaLista<T>>, 'topo' | 'hero' | 'children'> & { janela: PropsJanela };

/** A list that lies above the screen, of any length, under a head that stays. */
export function JanelaLista<T>({
  janela,
  sobretitulo,
  icone,
  tom,
  titulo,
  quem,
  apoio,
  depois,
  children,
  ...lista
}: Props<T>) {
  return (
    <Sobreposicao
      rotulo={titulo}
      lugar="tela"
      visivel={janela.visivel}
      semPerda
      aoPedirFechar={janela.aoFechar}
      aoSumir={janela.aoSumir}
    >
      <TelaLista<T>
        // A list without a key on it is scrolled from the keyboard all the same.
        tabIndex={0}
        {...lista}
        topo={
          <CabecaTela
            sobretitulo={sobretitulo}
            icone={icone}
            tom={tom}
            titulo={titulo}
            quem={quem}
            apoio={apoio}
            aoFechar={janela.aoFechar}
            depois={depois}
          >
            {children}
          </CabecaTela>
        }
      />
    </Sobreposicao>
  );
}
