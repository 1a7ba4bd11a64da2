/*
 * Turns the list of tabs into the items of the bottom bar, marking the current one and counting
 * what is overdue on the `cobrar` tab.
 */
import { contar } from '@/lib/texto';
import { BarraInferior } from '@/ui/pagina/BarraInferior';

import { ABAS } from './abas';
import type { IdAba } from './contexto';

interface Props {
  atual: IdAba;
  inadimplentes: number;
  aoEscolher: (aba: IdAba) => void;
}

export function BarraAbas({ atual, inadimplentes, aoEscolher }: Props) {
  return (
    <BarraInferior
      itens={ABAS.map(({ id, rotulo, icone, iconeAtual }) => {
        // With 120 overdue the badge shows "99+", while the label still gets the full 120. At 0
        // the label is the tab's name alone.
        const contagem = id === 'cobrar' ? inadimplentes : 0;
        return {
          chave: id,
          texto: rotulo,
          icone: id === atual ? iconeAtual : icone,
          atual: id === atual,
          contagem: contagem > 99 ? '99+' : contagem,
          rotulo: contagem ? `${rotulo}, ${contar(contagem, 'pendência')}` : rotulo,
          aoTocar: () => aoEscolher(id),
        };
      })}
    />
  );
}
