/*
 * Shows the clients it is given in a window of its own, under a header with search, orders,
 * filters and a count. The people come in through `pessoas`, already chosen; the header sends
 * events to `tela.mudarLista`, and the result comes back as new props. Typing here changes the
 * text without applying it: that waits for the search key or the "Buscar" button. Cards open
 * details, messages and campaigns through `tela`.
 */
import { StyleSheet, View } from 'react-native';

import { mensagemDaPagina } from '@/components/tela/mensagemDaPagina';
import { contar, plural } from '@/lib/texto';
import { Botao } from '@/ui/teclas/Botao';
import { Chips } from '@/ui/escolhas/Chips';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Icone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaLista } from '@/ui/janelas/JanelaLista';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, espaco } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { BuscaClientes } from './BuscaClientes';
import { CartaoCliente } from './CartaoCliente';
import type { EstadoLista, EventoLista } from './estadoLista';
import { FILTROS_LISTA, ORDENS } from './filtros';
import type { Pessoa } from './pessoa';
import type { TelaClientes } from './useTelaClientes';

/**
 * The window's own props are taken together as the rest and handed whole to `JanelaLista`, so a
 * new one in `PropsJanela` passes through without a change here.
 */
interface Props extends PropsJanela {
  tela: TelaClientes;
  pessoas: readonly Pessoa[];
}

/** Everybody who fits the page's search and filter, in one list. */
export function ListaClientes({ tela, pessoas, ...janela }: Props) {
  // The cast on `data` only drops `readonly` for the type checker; the array is the same one the
  // caller holds, so it must not be changed in place. Ids become strings because list keys have to
  // be. `abrirNovoCliente` is wrapped so that nothing the button passes on reaches it as an
  // argument.
  return (
    <JanelaLista<Pessoa>
      janela={janela}
      sobretitulo="Consulta"
      titulo="Clientes cadastrados"
      aoAtualizar={tela.carga.atualizar}
      mensagem={mensagemDaPagina(tela.carga)}
      data={pessoas as Pessoa[]}
      keyExtractor={({ cliente }) => String(cliente.id)}
      initialNumToRender={3}
      ListHeaderComponent={
        <Cabecalho
          lista={tela.lista}
          aoMudar={tela.mudarLista}
          encontrados={pessoas.length}
          aoCriar={() => tela.abrirNovoCliente()}
        />
      }
      ListEmptyComponent={
        <Pilha>
          <EstadoVazio icone="people-outline" titulo="Nenhum cliente encontrado." />
        </Pilha>
      }
      renderItem={({ item }) => (
        <CartaoCliente
          pessoa={item}
          hoje={tela.hoje}
          aoAbrir={tela.abrirDetalhesCliente}
          aoEscrever={tela.mensagem.abrir}
          aoCampanha={tela.abrirCampanhaClientes}
        />
      )}
    />
  );
}

interface PropsCabecalho {
  lista: EstadoLista;
  aoMudar: (evento: EventoLista) => void;
  /**
   * How many people are in the list below, after search and filter, not the size of the whole
   * base.
   */
  encontrados: number;
  aoCriar: () => void;
}

/**
 * Works with two texts that may differ: the box shows `buscaTexto`, while the line with the funnel
 * and the summary go by `buscaAplicada`. With "ana" applied and "anab" typed, the line still says
 * "ana" until a search is asked for.
 */
function Cabecalho({ lista, aoMudar, encontrados, aoCriar }: PropsCabecalho) {
  const { buscaAplicada } = lista;
  return (
    <View style={{ paddingBottom: 8 }}>
      <TituloSecao
        icone="search"
        sobretitulo="Busca"
        titulo="Clientes cadastrados"
        apoio="Pesquise por nome ou telefone antes de navegar pela lista."
      />
      <BuscaClientes
        valor={lista.buscaTexto}
        aoMudar={(texto) => aoMudar({ tipo: 'digitar', texto, aplicar: false })}
        dica="Buscar por nome ou telefone"
        semTecla
        aoBuscar={() => aoMudar({ tipo: 'buscar' })}
        aoLimpar={() => aoMudar({ tipo: 'limpar' })}
        style={estilos.busca}
      />
      {buscaAplicada !== '' && (
        <View style={estilos.aplicado}>
          <Icone nome="funnel-outline" tamanho={16} cor={cores.destaque} />
          <Texto papel="apoio" linhas={1} style={{ flex: 1 }}>{`Filtro aplicado: ${buscaAplicada}`}</Texto>
        </View>
      )}
      <Chips
        cheio
        opcoes={ORDENS}
        escolhido={lista.ordenacao}
        aoEscolher={(ordenacao) => aoMudar({ tipo: 'escolher', ordenacao })}
        style={estilos.chips}
      />
      <Texto papel="subrotulo" style={estilos.rotulo}>
        Filtrar relacionamento
      </Texto>
      <Chips
        cheio
        opcoes={FILTROS_LISTA}
        escolhido={lista.filtro}
        aoEscolher={(filtro) => aoMudar({ tipo: 'escolher', filtro })}
      />
      <View style={estilos.teclas}>
        <Botao
          variante="pequeno"
          icone="search"
          texto="Buscar"
          aoTocar={() => aoMudar({ tipo: 'buscar' })}
          style={estilos.tecla}
        />
        <Botao
          variante="pequeno"
          icone="backspace-outline"
          texto="Limpar"
          aoTocar={() => aoMudar({ tipo: 'limpar' })}
          style={estilos.tecla}
        />
      </View>
      <View style={estilos.resumo}>
        <Petala icone="people-outline" fundo={cores.quieto} cor={cores.marinho} />
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="nome" titulo>
            {buscaAplicada
              ? 'Resultado da busca'
              : lista.filtro === 'todos'
                ? 'Todos os clientes'
                : 'Clientes deste filtro'}
          </Texto>
          <Texto papel="apoio">{textoEncontrados(encontrados)}</Texto>
        </View>
        <Tecla
          rotulo="Cadastrar cliente"
          icone="person-add"
          canto="baixoEsquerda"
          fundo={cores.marinho}
          cor={cores.branco}
          aoTocar={aoCriar}
        />
      </View>
    </View>
  );
}

/**
 * Both words get the same number, so noun and participle agree. The page uses it too, which keeps
 * the count worded alike in both places.
 */
export const textoEncontrados = (quantos: number): string =>
  `${contar(quantos, 'cliente')} ${plural(quantos, 'encontrado')}`;

/**
 * The two buttons share their row evenly through `flex: 1`: with 328 of room and a gap of 8, each
 * is 160 wide.
 */
const estilos = StyleSheet.create({
  busca: { marginHorizontal: espaco.tela },
  aplicado: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingTop: 8,
    paddingHorizontal: espaco.tela,
  },
  chips: { marginTop: 8 },
  rotulo: { paddingTop: 12, paddingBottom: 6, paddingHorizontal: espaco.tela },
  teclas: { flexDirection: 'row', gap: 8, paddingTop: 12, paddingHorizontal: espaco.tela },
  tecla: { flex: 1 },
  resumo: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 16,
    paddingHorizontal: espaco.tela,
  },
});
