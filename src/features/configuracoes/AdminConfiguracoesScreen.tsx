/*
 * Draws the settings home and, in a window above it, whichever section is open. One object from
 * useConfiguracoes goes whole to the home's blocks and to the open section, so both work on the
 * same state. Until the first load is over and access is known, only the waiting panel is drawn.
 */
import { EsperaPainel, TelaPainel } from '@/components/tela/TelaPainel';
import { Janela } from '@/ui/janelas/Janela';

import { Acessos } from './inicio/Acessos';
import { Areas } from './inicio/Areas';
import { Coberto } from './inicio/Coberto';
import { Situacao } from './inicio/Situacao';
import { SecaoAberta } from './SecaoAberta';
import { useConfiguracoes } from './useConfiguracoes';

export default function AdminConfiguracoesScreen() {
  const config = useConfiguracoes();
  const { carga, acesso, empresa } = config;
  const nome = empresa.registro.dados?.nome.trim();
  const segmento = empresa.segmento?.nome;
  // Header parts that need no data. The full header spreads them too, so title and badge don't
  // change when the waiting panel gives way.
  const espera = {
    selo: 'Configurações',
    iconeSelo: 'settings',
    titulo: 'Configurações',
    rotuloAtualizar: 'Atualizar configurações',
    ladrilhos: ['petalas', 'listras', 'pente'],
  } as const;
  // A name made of spaces trims to '' and falls back to 'Sua empresa'; the check icon needs both
  // name and segment.
  const hero = {
    ...espera,
    status: empresa.registro.dados
      ? `${nome || 'Sua empresa'} · ${segmento || 'complete o perfil'}`
      : 'Sua empresa',
    iconeStatus: nome && segmento ? 'checkmark-circle' : 'information-circle',
    statusAtualizando: 'Atualizando configurações...',
  } as const;
  if (carga.primeiraCarga || !acesso) return <EsperaPainel carga={carga} hero={espera} />;
  return (
    <>
      <Coberto coberto={config.secao.aberta?.visivel === true}>
        <TelaPainel carga={carga} hero={hero} semIndicador>
          <Situacao config={config} />
          <Areas config={config} />
          <Acessos config={config} />
        </TelaPainel>
      </Coberto>
      <Janela de={config.secao}>
        {(chave, janela) => <SecaoAberta {...janela} chave={chave} config={config} />}
      </Janela>
    </>
  );
}
