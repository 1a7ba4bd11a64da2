import { memo, type ComponentType } from 'react';

import type { Empresa } from '../empresa/empresa';
import type { PropsSecao } from '../useConfiguracoes';

/** A card that shows only these fields of the company: what is typed into another card doesn't draw it anew. */
export const deCampos = (Cartao: ComponentType<PropsSecao>, campos: readonly (keyof Empresa)[]) =>
  memo(Cartao, ({ config: antes }, { config: depois }) =>
    campos.every((campo) => antes.empresa.registro.dados?.[campo] === depois.empresa.registro.dados?.[campo]),
  );
