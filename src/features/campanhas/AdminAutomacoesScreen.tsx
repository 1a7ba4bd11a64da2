/*
 * Shows the automatic messages and lets them be edited: a master switch, the general rules, a card
 * with an editor for each type, the sendings, and the clients who get none. Data, edits and
 * actions come from `useAutomacoes`; the screen itself keeps only which panel is open and the
 * field errors. Opening a panel sets `aberto`, which brings up a docked key that saves just that
 * panel.
 */
import { useState } from 'react';

import { EsperaPainel, TelaPainel } from '@/components/tela/TelaPainel';
import { AUTOMACOES_INFO, type TipoAutomacao } from '@/services/relacionamento';
import { AVista } from '@/ui/pagina/AVista';
import { Botao } from '@/ui/teclas/Botao';
import { Pilha } from '@/ui/pagina/Pilha';
import { Rodape } from '@/ui/pagina/Rodape';
import { tons } from '@/ui/tema';
import { soNosCampos, useFaltas } from '@/ui/campos/useFaltas';

import { CartaoAutomacao } from './automacoes/CartaoAutomacao';
import { EditorAutomacao } from './automacoes/EditorAutomacao';
import { Envios } from './automacoes/Envios';
import { Mestre } from './automacoes/Mestre';
import { Regras } from './automacoes/Regras';
import { SemMensagens } from './automacoes/SemMensagens';
import { useAutomacoes } from './automacoes/useAutomacoes';

/**
 * Used by both the waiting view and the loaded one, so the header keeps its titles when the data
 * arrives; only the status is added then. `as const` keeps the icon and tile names as literal
 * types.
 */
const HERO = {
  selo: 'CAMPANHAS · AUTOMÁTICAS',
  iconeSelo: 'flash',
  titulo: 'Mensagens Automáticas',
  ladrilhos: ['petalas', 'calendario', 'listras'],
  voltarPara: '/admin-campanhas',
  rotuloVoltar: 'Voltar',
} as const;

const corStatus = (ativo: boolean) => (ativo ? tons.verde.texto : tons.ambar.texto);

/** The messages that go out by themselves: birthdays, clients who stayed away, services due again. */
export default function AdminAutomacoesScreen() {
  // `acoes.ocupado` is asked by key: a type or `regras` for the save key, `enviar` for sending
  // now, and one such as `cliente-7` for each client, so that one busy row doesn't stand for the
  // others.
  const tela = useAutomacoes();
  const { carga, dados, config, acoes } = tela;
  /** One at a time: its save key is docked. */
  const [aberto, setAberto] = useState<TipoAutomacao | 'regras' | null>(null);
  const faltas = useFaltas();
  // Stays below the hooks, which have to run on each render, also while there is nothing to show
  // yet.
  if (!dados || !config)
    return <EsperaPainel carga={carga} hero={HERO} frase="Carregando mensagens automáticas…" />;

  // Undefined when nothing is open and when the rules are. The footer exists only while something
  // is open, so in there undefined means the rules.
  const infoAberta = AUTOMACOES_INFO.find(({ tipo }) => tipo === aberto);
  // While active, the status carries the time window: from 08:00 to 18:00 it would read "Ativas ·
  // 08:00 às 18:00".
  return (
    <TelaPainel
      carga={carga}
      hero={{
        ...HERO,
        iconeStatus: config.ativo ? 'checkmark-circle' : 'pause-circle',
        corStatus: corStatus(config.ativo),
        corIconeStatus: corStatus(config.ativo),
        status: config.ativo ? `Ativas · ${config.janela_inicio} às ${config.janela_fim}` : 'Desligadas',
      }}
      faltas={faltas}
      rodape={
        aberto && (
          <Rodape folha>
            <Botao
              texto={infoAberta ? `Salvar ${infoAberta.titulo.toLowerCase()}` : 'Salvar regras'}
              icone="checkmark"
              ocupado={acoes.ocupado(aberto)}
              aoTocar={() => {
                // What `salvarAutomacao` returns goes to `faltas.apontar`, the same `faltas` that
                // the panel gets; the rules are saved without this step.
                if (infoAberta) faltas.apontar(tela.salvarAutomacao(infoAberta.tipo), soNosCampos);
                else tela.salvarRegras();
              }}
              style={{ flex: 1 }}
            />
          </Rodape>
        )
      }
    >
      <Pilha>
        <Mestre
          ativo={config.ativo}
          previa={dados.previa}
          enviando={acoes.ocupado('enviar')}
          salvando={tela.salvando}
          aoAlternar={(ativo) => void tela.alternar('todas', ativo)}
          aoEnviar={() => void tela.enviarAgora()}
        />
        <AVista quando={aberto === 'regras'}>
          <Regras
            config={config}
            editadas={tela.regrasEditadas}
            aberto={aberto === 'regras'}
            aoAbrir={(abre) => setAberto(abre ? 'regras' : null)}
            aoMudar={tela.mudarRegras}
          />
        </AVista>
        {AUTOMACOES_INFO.map((info) => {
          const { tipo } = info;
          // The order of the cards follows `AUTOMACOES_INFO`, and a type for which the hook has
          // nothing is left out instead of drawn empty.
          const automacao = tela.automacao(tipo);
          if (!automacao) return null;
          // Tapping the open card closes it, and tapping another replaces it, the rules included.
          // This only changes `aberto`: edits go to `tela` through `mudarAutomacao`, and
          // `temEdicoes` tells the card whether its type has some.
          return (
            <AVista key={tipo} quando={aberto === tipo}>
              <CartaoAutomacao
                info={info}
                automacao={automacao}
                previa={dados.previa}
                todasLigadas={config.ativo}
                aberto={aberto === tipo}
                editada={tela.temEdicoes(tipo)}
                aoAbrir={() => setAberto(aberto === tipo ? null : tipo)}
                aoAlternar={(ativo) => void tela.alternar(tipo, ativo)}
              >
                <EditorAutomacao
                  tipo={tipo}
                  automacao={automacao}
                  servicos={dados.servicos}
                  exemplo={dados.previa.exemplos?.[tipo]}
                  aoMudar={(campos) => tela.mudarAutomacao(tipo, campos)}
                />
              </CartaoAutomacao>
            </AVista>
          );
        })}
        <Envios {...dados.envios} />
        <SemMensagens
          clientes={dados.optout}
          acesso={tela.acesso}
          ocupado={(id) => acoes.ocupado(`cliente-${id}`)}
          aoIncluir={(id) => void tela.deixarDeEnviar(id)}
          aoTirar={(id) => void tela.voltarAEnviar(id)}
        />
      </Pilha>
    </TelaPainel>
  );
}
