/*
 * Draws `LinhaAcao` within a border and ground that its callers can't restyle.
 */
import type { ComponentProps } from 'react';

import { LinhaAcao } from './LinhaAcao';
import { cores, raios } from '../tema';

/** The same line as a card of its own. */
export function CartaoAcao(linha: Omit<ComponentProps<typeof LinhaAcao>, 'style'>) {
  // `style` follows the spread, so nothing that `linha` carries can replace it.
  return (
    <LinhaAcao
      {...linha}
      style={{
        backgroundColor: cores.cartao,
        borderWidth: 1,
        borderColor: cores.linha,
        borderRadius: raios.cartao,
        paddingHorizontal: 12,
      }}
    />
  );
}
