/*
 * Hosts one settings section in a full-screen editor. The key picks the title, body and optional
 * parts from SECOES, and the section's reading decides whether body, skeleton or failure is shown.
 * Closing, saving and missing fields all come from the shared config, so a body only edits.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import type { PropsJanela } from '@/ui/janelas/Janela';

import type { ChaveSecao } from './secao';
import type { PropsSecao } from './useConfiguracoes';
import { SECOES } from './secoes';

/** About where the preview at the top of a section has gone. */
const ALTURA_DO_PALCO = 240;

/** One section above the settings: its body, and the save that it shares with the others. */
export function SecaoAberta({ chave, config, ...janela }: PropsSecao & PropsJanela & { chave: ChaveSecao }) {
  const { titulo, Corpo, precisa, Faixa, Rodape } = SECOES[chave];
  // True while the scroll offset is above 240, so at exactly 240 the strip is still hidden.
  // Sections without a Faixa don't listen to the scroll.
  const [passou, setPassou] = useState(false);
  const leitura = precisa?.(config);
  // A section without precisa is ready at once. Otherwise null dados keeps the body unmounted and
  // the save disabled.
  const pronta = !leitura || leitura.dados !== null;
  // What couldn't be read promises another try to whoever taps it.
  const tentarAoAbrir = useEffectEvent(() => {
    if (!pronta && leitura.erro) void leitura.recarregar();
  });
  // With no dependencies this runs on mount only, so a reading that fails again waits for the
  // retry button instead of looping.
  useEffect(() => tentarAoAbrir(), []);
  const tentarDeNovo = useTentarDeNovo({ semPerda: true });
  return (
    <EditorTelaCheia
      {...janela}
      semPerda
      aoFechar={() => void config.fechar()}
      sobretitulo="Configurações"
      titulo={titulo}
      textoSalvar="Salvar alterações"
      iconeSalvar="save-outline"
      textoCancelar="Cancelar"
      aoSalvar={() => void config.salvar()}
      salvando={config.salvando}
      faltas={config.faltas}
      salvarDesabilitado={!pronta}
      fechaSalvando="sempre"
      faixa={passou && Faixa && <Faixa config={config} />}
      onScroll={Faixa && (({ nativeEvent }) => setPassou(nativeEvent.contentOffset.y > ALTURA_DO_PALCO))}
      rodape={Rodape && <Rodape config={config} />}
    >
      {!pronta ? (
        leitura.erro ? (
          <EstadoFalha
            texto={leitura.erro}
            aoTentar={() => void tentarDeNovo(leitura.consulta)}
            tentando={leitura.carregando}
          />
        ) : (
          <EsqueletoLista />
        )
      ) : (
        <Corpo config={config} />
      )}
    </EditorTelaCheia>
  );
}
