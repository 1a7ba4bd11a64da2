import { rotasAcesso } from './acesso';
import { rotasConta } from './conta';
import { rotasFichas } from './fichasRotas';
import type { Rota } from './nucleo';

/** Every concern adds its routes here. */
export const todasAsRotas: Rota[] = [...rotasAcesso, ...rotasConta, ...rotasFichas];
