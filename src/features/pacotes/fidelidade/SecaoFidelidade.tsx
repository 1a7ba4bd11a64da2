/*
 * Draws the loyalty section as three panes, opened by tela.segmentoFidelidade, plus one window for
 * writing a reward. The programme draft is held here, above the panes, so the introduction shows
 * the draft's active switch in whichever pane it appears. One actions object serves the draft, the
 * panes and the window. A new reward opens the window on the empty draft; an existing one goes
 * through the edit action first, and the window opens on a draft made from the reward that action
 * hands back.
 */
import type { RecompensaFidelidade } from '@/services/admin/fidelidade';
import { Janela } from '@/ui/janelas/Janela';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { Guardada } from '../Guardada';
import { Clientes } from './Clientes';
import { EditorRecompensa } from './EditorRecompensa';
import { Introducao } from './Introducao';
import { Programa } from './Programa';
import { Recompensas } from './Recompensas';
import { RECOMPENSA_VAZIA, rascunhoDaRecompensa, type RascunhoRecompensa } from './rascunhoRecompensa';
import { useAcoesFidelidade, type PropsFidelidade } from './useAcoesFidelidade';
import { usePrograma } from './usePrograma';

export function SecaoFidelidade({ acesso, tela, dados }: Omit<PropsFidelidade, 'acoes'>) {
  const acoes = useAcoesFidelidade(tela);
  const programa = usePrograma(dados, acoes);
  const editor = useAbertura<RascunhoRecompensa>();
  const { segmentoFidelidade: segmento } = tela;
  const abrirNovaRecompensa = () => editor.abrir(RECOMPENSA_VAZIA);
  const partes = { acesso, tela, dados, acoes };
  // Clientes gets this function and folds the introduction as it needs; the other two panes get
  // the finished element, with dobrada false.
  const introducao = (dobrada = false) => (
    <Introducao
      dados={dados}
      ativo={programa.rascunho.ativo}
      dobrada={dobrada}
      aoVerPremios={tela.abrirPodemResgatar}
    />
  );
  return (
    <>
      <Guardada aberta={segmento === 'programa'}>
        <Programa {...partes} programa={programa} introducao={introducao()} />
      </Guardada>
      <Guardada aberta={segmento === 'clientes'}>
        <Clientes {...partes} introducao={introducao} />
      </Guardada>
      <Guardada aberta={segmento === 'recompensas'}>
        <Recompensas
          {...partes}
          introducao={introducao()}
          aoCriar={abrirNovaRecompensa}
          aoEditar={(recompensa: RecompensaFidelidade) =>
            acoes.abrirEditarRecompensa(recompensa, (lida) => editor.abrir(rascunhoDaRecompensa(lida)))
          }
        />
      </Guardada>
      <Janela de={editor}>
        {(inicial, janela) => (
          <EditorRecompensa janela={janela} dados={dados} acoes={acoes} inicial={inicial} />
        )}
      </Janela>
    </>
  );
}
