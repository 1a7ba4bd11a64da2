/*
 * Lists the clients with search and filters, and points out whose packages are due for renewal.
 * Clients and insights are two separate readings, joined here through an index by client id. When
 * the insights are missing the clients are still listed, but the chips, the renewal notice and the
 * package line of each row fall away. Opening a client is handed to the screen, and offers go
 * through the shared actions.
 */
import { useDeferredValue, useMemo, useState } from 'react';

import { Busca } from '@/ui/campos/Busca';
import { Chips, type OpcaoChip } from '@/ui/escolhas/Chips';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { PaginaLista } from '../Pagina';
import { AvisoRenovacao } from './AvisoRenovacao';
import { filtrarClientes, indicePorCliente, sugereRenovar, type FiltroClientes } from './contratos';
import { LinhaClientePacotes } from './LinhaClientePacotes';
import type { PropsSegmento } from './segmento';
import { OFERTA_LOTE } from './useAcoesPacotes';

/**
 * Built on each render because the renewal chip carries the current count.
 */
const filtros = (renovacoes: number): OpcaoChip<FiltroClientes>[] => [
  { valor: 'todos', texto: 'Todos' },
  { valor: 'renovacao', texto: 'Renovação', icone: 'refresh-outline', contagem: renovacoes },
  { valor: 'com_pacotes', texto: 'Com pacotes' },
  { valor: 'pendente', texto: 'Pagamento pendente' },
  { valor: 'sem_pacotes', texto: 'Sem pacotes' },
];

/** Every client, with what there is to know of their packages. */
export function ListaClientes({ tela, dados, acoes }: PropsSegmento) {
  const [busca, setBusca] = useState('');
  // Keeps the user's choice even while the insights are missing, so it applies again once they are
  // there.
  const [filtro, setFiltro] = useState<FiltroClientes>('todos');
  const procurada = useDeferredValue(busca);
  const { clientes, insights } = dados;
  // The fallback array is made inside the memo and the dependency is insights itself; a new empty
  // array as dependency would rebuild the index on every render.
  const porCliente = useMemo(() => indicePorCliente(insights ?? []), [insights]);
  // Counted over all insights, before search and filter. Missing insights give 0, which also hides
  // the notice and its key for sending to everyone.
  const renovacoes = insights?.filter(sugereRenovar).length ?? 0;
  // Without the insights nobody can be told apart by them.
  const emVigor = insights ? filtro : 'todos';
  const { selecionarClientePacote } = tela;

  // The index is asked with a number, so an id that arrives as the text "7" finds the entry of
  // client 7. The empty title looks at the full list: with 40 clients and no match it says that
  // none was found, with 0 that none is registered. The busy key "oferta-" plus the id is the one
  // the client's own page uses, so an offer under way shows in both places.
  return (
    <PaginaLista
      tela={tela}
      dados={dados}
      data={filtrarClientes(clientes, porCliente, emVigor, procurada)}
      keyExtractor={({ id }) => String(id)}
      cabecalho={
        <>
          <Pilha espacamento={12}>
            <TituloSecao
              recuo={false}
              sobretitulo="CLIENTES"
              titulo="Gerenciar pacotes por cliente"
              apoio="Localize clientes, acompanhe créditos e encontre oportunidades de renovação."
              style={{ paddingTop: 0, paddingBottom: 0 }}
            />
            {renovacoes > 0 && (
              <AvisoRenovacao
                quantas={renovacoes}
                enviando={acoes.ocupado(OFERTA_LOTE)}
                aoVer={() => setFiltro('renovacao')}
                aoEnviar={acoes.confirmarEnvioRenovacaoLote}
              />
            )}
            <Busca valor={busca} aoMudar={setBusca} dica="Nome, telefone ou e-mail" autoCapitalize="words" />
          </Pilha>
          {insights && <Chips opcoes={filtros(renovacoes)} escolhido={filtro} aoEscolher={setFiltro} />}
        </>
      }
      ListEmptyComponent={
        <Pilha>
          <EstadoVazio
            icone="people-outline"
            titulo={clientes.length ? 'Nenhum cliente encontrado' : 'Nenhum cliente cadastrado'}
          />
        </Pilha>
      }
      renderItem={({ item }) => (
        <LinhaClientePacotes
          cliente={item}
          insight={porCliente.get(Number(item.id))}
          lido={insights !== null}
          ofertando={acoes.ocupado(`oferta-${item.id}`)}
          aoAbrir={() => selecionarClientePacote(item)}
          aoOfertar={() => acoes.enviarOfertaRenovacao(item.id)}
        />
      )}
    />
  );
}
