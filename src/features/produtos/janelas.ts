import type { Produto } from '@/services/admin/produtos';
import type { PropsJanela } from '@/ui/janelas/Janela';

import type { DadosProdutos, TelaProdutos } from './useTelaProdutos';

/** What the editor, the restock and both wizards get from the screen. */
export interface PropsJanelaProdutos extends PropsJanela {
  /** As last read: stock and rules stay current while they are open. */
  dados: DadosProdutos;
  acesso: { slug: string; token: string };
  acoes: TelaProdutos['acoes'];
}

/** For what changes a product. */
export interface ComSalvo {
  /** Puts what was just saved into the page's data. */
  mostrarSalvo: (id: number, salvo: Partial<Produto>) => void;
}
