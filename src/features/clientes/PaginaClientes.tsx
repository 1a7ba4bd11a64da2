/*
 * Puts the clients' page together as one list: figures, search and filters in its header, the
 * cards of one page as its items, and birthdays, ranking and opportunities in its footer. `base`
 * gives the whole, `consulta` the people who fit the search in their order, and `tela` the state
 * and the actions. Choices go back as events to `mudarLista`. Those made through `mudarEMostrar`
 * also bring the search and the list into view; the opportunities open the full list in its window
 * instead.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { TelaPainelLista } from '@/components/tela/TelaPainel';
import { contar } from '@/lib/texto';
import { AVista } from '@/ui/pagina/AVista';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Depois } from '@/ui/pagina/Depois';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';
import { ResumoLista } from '@/ui/pagina/ResumoLista';
import { Rodinha } from '@/ui/Rodinha';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { agrupar, type BaseClientes } from './base';
import { CartaoCliente } from './CartaoCliente';
import { paginar, type EventoLista } from './estadoLista';
import { FiltrosPagina } from './FiltrosPagina';
import { Indicadores } from './Indicadores';
import { textoEncontrados } from './ListaClientes';
import { Oportunidades } from './Oportunidades';
import { Paginas } from './Paginas';
import { Aniversariantes, Ranking } from './Paineis';
import type { Pessoa } from './pessoa';
import type { ConsultaClientes } from './useConsulta';
import type { TelaClientes } from './useTelaClientes';

/**
 * The fixed part of the page's heading; the status with the counts is added on render. `as const`
 * keeps the literal types of the names in it.
 */
export const HERO = {
  selo: 'CLIENTES',
  iconeSelo: 'people',
  titulo: 'Clientes e Relacionamento',
  ladrilhos: ['petalas', 'espelho', 'listras'],
  rotuloAtualizar: 'Atualizar clientes',
  statusAtualizando: 'Atualizando clientes...',
} as const;

/** How many cards there may be on the screen below the search. */
const A_VISTA = 2;
/**
 * Height of the empty card that holds the place of one still to come. Far from the real height,
 * the list would jump as the cards arrive.
 */
const ALTURA_CARTAO = 284;

interface Props {
  tela: TelaClientes;
  base: BaseClientes;
  /**
   * Its `clientesOrdenados` holds all who fit, across the pages; the page is cut from it here.
   */
  consulta: ConsultaClientes;
}

/** The page: figures, the list a page at a time, and who deserves attention. */
export function PaginaClientes({ tela, base, consulta }: Props) {
  const { carga, hoje, lista, mudarLista } = tela;
  // A counter rather than a flag, because it has to differ after every choice: picking the same
  // filter twice goes from 4 to 5 to 6, and `AVista` gets a new value each time.
  const [escolhas, setEscolhas] = useState(0);
  // Counted over the whole base, so the figures, birthdays and opportunities don't change with the
  // search or the filter.
  const grupos = agrupar(base, hoje);
  // The page number is the one in `consulta.mostrada`, beside the people it belongs to, and not
  // the one in `lista`, which the filters show.
  const pagina = paginar(consulta.clientesOrdenados, consulta.mostrada.pagina);
  /** The list comes into view: above the keyboard too, for who types. */
  const mudarEMostrar = (evento: EventoLista) => {
    mudarLista(evento);
    // Counts from the value before, so two choices made before the next render still add two.
    setEscolhas((antes) => antes + 1);
  };

  // An empty list has two texts. "Nenhum cliente cadastrado ainda." needs an empty base and a load
  // that didn't fail; after a failure nobody can tell whether there are clients, so the text about
  // the filter stands.
  return (
    <TelaPainelLista<Pessoa>
      carga={carga}
      hero={{
        ...HERO,
        status: `${contar(base.clientes.length, 'cliente')} · ${grupos.clientesComWhatsapp} com WhatsApp`,
        iconeStatus: 'checkmark-circle',
      }}
      data={pagina.clientesDaPagina}
      keyExtractor={({ cliente }) => String(cliente.id)}
      initialNumToRender={2}
      cabecalho={
        <View style={{ gap: 12 }}>
          <Pilha>
            <Botao
              icone="person-add-outline"
              texto="Cadastrar cliente"
              aoTocar={() => tela.abrirNovoCliente()}
            />
          </Pilha>
          <Indicadores
            base={base}
            grupos={grupos}
            aoFiltrar={(filtro) => mudarEMostrar({ tipo: 'escolher', filtro })}
          />
          <TituloSecao
            sobretitulo="BASE DE RELACIONAMENTO"
            titulo="Clientes cadastrados"
            apoio={`${base.clientes.length} pessoa(s) consolidada(s) · toque no card para abrir a ficha completa.`}
            style={{ paddingTop: 0, paddingBottom: 0 }}
          />
          <AVista quando={escolhas} noTopo style={{ marginTop: -4 }}>
            <FiltrosPagina lista={lista} aoMudar={mudarEMostrar} />
            <ResumoLista
              texto={textoEncontrados(consulta.clientesOrdenados.length)}
              apoio={`Página ${pagina.paginaAtual} de ${pagina.totalPaginas}`}
            />
          </AVista>
        </View>
      }
      renderItem={({ item, index }) => {
        // Made once for both ways out below, so a card shown at once and one shown later are the
        // same.
        const cartao = (
          <CartaoCliente
            pessoa={item}
            hoje={hoje}
            aoAbrir={tela.abrirDetalhesCliente}
            aoEscrever={tela.mensagem.abrir}
            aoCampanha={tela.abrirCampanhaClientes}
          />
        );
        // Ten new cards at once would hold up the typing that brings them.
        if (index < A_VISTA) return cartao;
        // The rest come one after another, 40 apart: index 2 gets (2 - 2 + 1) * 40 = 40, index 3
        // gets 80, and index 9, the last of ten, 320.
        return (
          <Depois
            atraso={(index - A_VISTA + 1) * 40}
            enquanto={<Cartao elevado style={{ height: ALTURA_CARTAO }} />}
          >
            {cartao}
          </Depois>
        );
      }}
      ListEmptyComponent={
        <Pilha style={{ paddingBottom: 8 }}>
          {base.clientes.length || carga.falhou ? (
            <EstadoVazio
              icone="people-outline"
              titulo="Nenhum cliente para este filtro."
              texto="Altere a busca ou os filtros para visualizar outros clientes."
            />
          ) : (
            <EstadoVazio icone="people-outline" titulo="Nenhum cliente cadastrado ainda." />
          )}
        </Pilha>
      }
      ListFooterComponent={
        <>
          <Paginas {...pagina} aoMudar={(numero) => mudarEMostrar({ tipo: 'pagina', pagina: numero })} />
          <Aniversariantes
            pessoas={grupos.clientesAniversariantes}
            aoAbrir={tela.abrirDetalhesCliente}
            aoVerTodos={() => mudarEMostrar({ tipo: 'escolher', filtro: 'aniversariantes' })}
          />
          <Ranking
            pessoas={base.ordenar('maior_gasto')}
            aoAbrir={tela.abrirDetalhesCliente}
            aoVerTodos={() =>
              mudarEMostrar({ tipo: 'escolher', filtro: 'top_clientes', ordenacao: 'maior_gasto' })
            }
          />
          <Oportunidades
            grupos={grupos}
            aoListar={(filtro) => {
              // Calls `mudarLista` directly, without touching `escolhas`: the result is seen in
              // the window, so the page behind has no need to move.
              mudarLista({ tipo: 'escolher', filtro });
              tela.listaCompleta.abrir(true);
            }}
            aoCampanha={tela.abrirCampanhaClientes}
          />
          {carga.carregando && <Atualizando />}
        </>
      }
    />
  );
}

/**
 * Stands at the foot of the list while `carga.carregando` holds, with the same words the heading
 * is given.
 */
const Atualizando = () => (
  <View
    style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, paddingTop: 16 }}
  >
    <Rodinha tamanho={18} />
    <Texto papel="apoio">{HERO.statusAtualizando}</Texto>
  </View>
);
