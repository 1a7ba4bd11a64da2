import { rotasAcesso } from './acesso';
import type { Rota } from './nucleo';

/** Every concern adds its routes here. */
export const todasAsRotas: Rota[] = [...rotasAcesso];
