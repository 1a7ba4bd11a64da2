import { Campo } from '@/ui/campos/Campo';

import type { TextoPagina } from './opcoes';
import type { TemaEditado } from './tema';

interface Props {
  textos: readonly TextoPagina[];
  tema: TemaEditado;
  aoMudar: (campos: Partial<TemaEditado>) => void;
}

/** Some of the page's texts. An emptied one is hidden on the page. */
export const TextosPagina = ({ textos, tema, aoMudar }: Props) =>
  textos.map(({ campo, ...props }) => (
    <Campo
      key={campo}
      {...props}
      valor={tema[campo] ?? ''}
      aoMudar={(texto) => aoMudar({ [campo]: texto })}
    />
  ));
