/*
 * Draws the two password fields of the second recovery step. What is typed lives in useRecuperacao
 * and changes through its mudar; this component keeps only whether the text is visible.
 */
import { useState } from 'react';

import type { TecladoScroll } from '@/services/useTecladoScroll';
import { Campo } from '@/ui/campos/Campo';
import { Texto } from '@/ui/Texto';

import type { Recuperacao } from './useRecuperacao';

type Props = { tela: Recuperacao; campo: TecladoScroll['campo'] };

/** One eye shows or hides both passwords. */
export function EtapaSenha({ tela, campo }: Props) {
  // Both fields read it but only the first gets aoMudarVista, so the second follows. It starts
  // hidden again each time the step is mounted.
  const [aVista, setAVista] = useState(false);
  return (
    <>
      <Texto papel="tituloDialogo" titulo>
        Crie sua nova senha
      </Texto>
      <Campo
        {...campo('nova')}
        nome="nova"
        rotulo="Nova senha"
        dica="Mínimo 6 caracteres"
        secreto
        aVista={aVista}
        aoMudarVista={setAVista}
        valor={tela.campos.nova}
        aoMudar={(nova) => tela.mudar({ nova })}
        autoComplete="new-password"
      />
      <Campo
        {...campo('nova2')}
        nome="nova2"
        rotulo="Repita a nova senha"
        secreto
        aVista={aVista}
        valor={tela.campos.nova2}
        aoMudar={(nova2) => tela.mudar({ nova2 })}
        autoComplete="new-password"
      />
    </>
  );
}
