import { LinhaForte } from '@/ui/pagina/LinhaForte';

import type { TelaJornadas } from './useJornadas';

/** Whose hours an editor changes. */
export const AplicandoPara = ({ selecionado }: Pick<TelaJornadas, 'selecionado'>) => (
  <LinhaForte inicio="Aplicando para" texto={selecionado?.nome || 'Profissional não selecionado'} />
);
