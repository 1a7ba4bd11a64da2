import type { FichaAvaliacaoModalProps } from './fichaAvaliacao/tipos';

export type { FichaAvaliacaoModalProps, ProfissionalFicha } from './fichaAvaliacao/tipos';

export function FichaAvaliacaoModal(_props: FichaAvaliacaoModalProps) {
  return null;
}
