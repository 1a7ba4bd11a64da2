import type { ComponentProps, ReactElement } from 'react';

import type { TelaAba } from './TelaAba';

/** What each of a tab's views shows above its own content: the tab's head, and the keys that change the view. */
export interface PropsVisao {
  cabeca: Pick<ComponentProps<typeof TelaAba>, 'kicker' | 'titulo' | 'apoio' | 'direita'>;
  visoes: ReactElement;
}
