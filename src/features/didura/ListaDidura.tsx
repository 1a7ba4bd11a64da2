/*
 * Draws the whole agenda as one virtualised list in which filters, headings, cards and empty notes
 * are all items of different kinds. The caller supplies the items and the filter state. A change
 * of filter goes through `filtrar`, which reports it upwards and then scrolls to where its effect
 * can be seen. The component also compares the present order of items with an earlier one, and
 * stops touches on cards that have moved, so that a tap doesn't land on another appointment.
 */
import { useDeferredValue, useState, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { FaltaReler } from '@/components/tela/FaltaReler';
import type { Profissional } from '@/services/admin/equipe';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Rodinha } from '@/ui/Rodinha';
import { TelaLista } from '@/ui/pagina/Tela';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { useUltimoAssentado } from '@/ui/teclas/useAssentado';
import { cores, espaco } from '@/ui/tema';

import { LinhaFiltros } from './LinhaFiltros';
import { PainelFiltros } from './PainelFiltros';
import { atalhoAtivo, type EstadoFiltros, type EventoFiltros } from './filtros';
import type { ItemDidura } from './itens';
import { useRolagemAosResultados } from './useRolagemLista';

/**
 * The one kind of item that stands for an appointment, so `desenharCartao` needn't deal with
 * headings or notes.
 */
type Cartao = Extract<ItemDidura, { tipo: 'agendamento' }>;

interface Props {
  hero: ReactElement;
  /** Between the hero and the filters. */
  cabecalho: ReactElement;
  /**
   * The filters' item has to come first, since the sticky row is found by its place and not by its
   * kind.
   */
  itens: ItemDidura[];
  /**
   * The items' keys joined by line breaks; it is split again below and compared with `chave`,
   * place by place.
   */
  ordem: string;
  indiceLista: number;
  desenharCartao: (item: Cartao) => ReactElement;
  /** The list is still that of the day before: dimmed until the chosen one has come. */
  deOutroDia: boolean;
  filtros: EstadoFiltros;
  hoje: string;
  aoFiltrar: (evento: EventoFiltros) => void;
  /** For a role without quick chips the filters are always open. */
  comAtalhos: boolean;
  /** Null for a user who has no other professional to choose. */
  profissionais: readonly Profissional[] | null;
  atualizando: boolean;
  /**
   * An empty string means that there is nothing to tell.
   */
  mensagem: string;
  aoFecharMensagem: () => void;
  /**
   * Matters only where the filtered list is empty: a failure with a retry key then takes the place
   * of the empty note.
   */
  falhouDia: boolean;
  /**
   * Used by the list title's key and by both retries; pulling the list down calls `aoPuxar`
   * instead.
   */
  recarregar: () => Promise<unknown>;
  aoPuxar: () => Promise<unknown>;
}

/** Filters, the next appointments and the filtered list: one long list, so that any number of cards scrolls. */
export function ListaDidura(props: Props) {
  const { itens, indiceLista, filtros, hoje, comAtalhos, profissionais, atualizando, mensagem, falhouDia } =
    props;
  // The user's own choice to open the panel. It has no effect for a role without chips.
  const [aberto, setAberto] = useState(false);
  const { refLista, refTitulo, refPainel, ...rolagem } = useRolagemAosResultados(indiceLista);

  // Read again by itself, the agenda puts another visit's keys under the finger. What its user has chosen is expected; a
  // search counts in one drawing with what it finds.
  const [escolhas, setEscolhas] = useState(0);
  const deAntes = useUltimoAssentado(
    props.ordem,
    `${escolhas} ${useDeferredValue(filtros.buscaDidura)}`,
  ).split('\n');
  // A page that stands at its end slides down as it gets shorter, and all its cards with it.
  const desceu = rolagem.pertoDoFim && itens.length < deAntes.length;
  // The first place whose key differs from before; cards from there on take no touches. With a, b,
  // c before and a, x, b, c now it is 1, so the first item stays live. Items merely added at the
  // end give -1, because `i in deAntes` is false for them, and nothing is blocked. A page that
  // slid down gives 0, which blocks every card.
  const mudouEm = desceu ? 0 : itens.findIndex(({ chave }, i) => i in deAntes && chave !== deAntes[i]);

  const painelAberto = aberto || !comAtalhos;
  const atalho = atalhoAtivo(filtros, hoje);
  // Needs both a list of professionals and a chosen one, so a user without that choice sees no
  // name in the heading.
  const deQuem = profissionais && filtros.filtroProfissionalId ? filtros.filtroProfissionalNome : '';
  const filtrado = Boolean(
    filtros.buscaDidura.trim() ||
    (profissionais && filtros.filtroProfissionalId) ||
    filtros.filtroStatus !== 'todos',
  );

  // The parent hears of the event first, then the page scrolls. Clearing and the 'hoje' chip lead
  // back to the filters, other choices to the results. Typing a search moves nothing, so the field
  // stays under the user's eyes; the panel has `aoBuscar` for going to the results.
  function filtrar(evento: EventoFiltros) {
    props.aoFiltrar(evento);
    // A search isn't counted here because its deferred text is already part of the key given to
    // `useUltimoAssentado`.
    if (evento.tipo !== 'busca') setEscolhas((antes) => antes + 1);
    const paraHoje = evento.tipo === 'limpar' || (evento.tipo === 'atalho' && evento.atalho === 'hoje');
    if (paraHoje) rolagem.irAosFiltros();
    else if (evento.tipo !== 'busca') rolagem.mostrarResultados();
  }

  // `posicao` is the index in `itens`, without the list's header, so it can be compared with
  // `mudouEm` as it is.
  function desenhar(item: ItemDidura, posicao: number): ReactElement {
    switch (item.tipo) {
      case 'agendamento':
        // Moved cards lose their touches but look the same. Dimming is for cards marked `doDia`,
        // so the others stay clear while another day loads.
        return (
          <View
            style={[
              estilos.cartao,
              mudouEm >= 0 && posicao >= mudouEm && estilos.parado,
              item.doDia && props.deOutroDia && estilos.deOutroDia,
            ]}
          >
            {props.desenharCartao(item)}
          </View>
        );
      case 'filtros':
        // `longe` forces the panel open when the user comes from far down the list; near the
        // filters the key simply toggles. Without chips a blank of 8 stays as the item, so the
        // sticky index still points at this row.
        return comAtalhos ? (
          <View style={estilos.fixa}>
            <LinhaFiltros
              ativo={atalho}
              aoEscolher={(atalho) => filtrar({ tipo: 'atalho', atalho, hoje })}
              aberto={aberto}
              filtrado={filtrado}
              aoAbrir={() => rolagem.irAosFiltros((longe) => setAberto(longe || !aberto))}
            />
          </View>
        ) : (
          <View style={estilos.semAtalhos} />
        );
      case 'painel':
        // The wrapper stays when the panel is closed, so `refPainel` keeps a view to point at.
        // `collapsable={false}` stops React Native from flattening that view away.
        return (
          <View ref={refPainel} collapsable={false}>
            {painelAberto && (
              <PainelFiltros
                filtros={filtros}
                hoje={hoje}
                profissionais={profissionais}
                aoMudar={filtrar}
                aoBuscar={rolagem.mostrarResultados}
              />
            )}
          </View>
        );
      case 'proximos':
        return (
          <View>
            <TituloSecao
              sobretitulo={deQuem ? `HOJE · ${deQuem.toUpperCase()}` : 'HOJE'}
              titulo="Próximos horários"
              style={estilos.proximos}
            />
            <View style={estilos.frase}>
              {/* It keeps its lines while the update is told in its place: no card moves. */}
              <Texto papel="apoio" style={atualizando && estilos.oculta} aria-hidden={atualizando}>
                Atendimentos do dia em ordem de horário.
              </Texto>
              {atualizando && (
                <View style={estilos.atualizando}>
                  <Rodinha tamanho={18} />
                  <Texto papel="apoio">Atualizando agenda...</Texto>
                </View>
              )}
            </View>
          </View>
        );
      case 'semProximos':
        return <Nada texto={item.texto} />;
      case 'proximosPorLer':
        return (
          <View style={estilos.falha}>
            <FaltaReler texto="Os horários de hoje não puderam ser carregados." de={['didura', 'dia']} />
          </View>
        );
      case 'lista':
        // Kept as a real native view for the same reason as the panel: `refTitulo` belongs to the
        // scrolling to the results.
        return (
          <View ref={refTitulo} collapsable={false}>
            <TituloSecao
              sobretitulo="DIDURA"
              titulo="Diduramentos"
              apoio="Lista filtrada conforme os critérios selecionados."
              acao={{
                texto: 'Atualizar lista',
                icone: atualizando ? 'hourglass-outline' : 'refresh',
                aoTocar: props.recarregar,
              }}
            />
          </View>
        );
      case 'semLista':
        // The retry scrolls to the results after the reload has settled, when the new items can be
        // there.
        return falhouDia ? (
          <EstadoFalha
            // The strip tells why.
            texto=""
            aoTentar={() => void props.recarregar().then(rolagem.mostrarResultados)}
            tentando={atualizando}
            style={estilos.falha}
          />
        ) : (
          <Nada texto={item.texto} />
        );
    }
  }

  // The minimum height applies when something is filtered or the active chip isn't 'hoje'. A short
  // result could otherwise leave the page too short to scroll its title up.
  return (
    <TelaLista
      hero={props.hero}
      ListHeaderComponent={props.cabecalho}
      refLista={refLista}
      data={itens}
      keyExtractor={(item) => item.chave}
      renderItem={({ item, index }) => desenhar(item, index)}
      CellRendererComponent={Celula}
      stickyHeaderIndices={FIXOS}
      onScroll={rolagem.aoRolar}
      onScrollBeginDrag={rolagem.soltar}
      onScrollToIndexFailed={rolagem.aoFalharRolagem}
      aoAtualizar={props.aoPuxar}
      mensagem={
        mensagem !== ''
          ? {
              chave: 0,
              tipo: 'error',
              texto: mensagem,
              aoFechar: props.aoFecharMensagem,
              aoTentar: props.recarregar,
            }
          : null
      }
      contentContainerStyle={{ minHeight: filtrado || atalho !== 'hoje' ? rolagem.alturaMinima : 0 }}
      initialNumToRender={6}
      windowSize={7}
    />
  );
}

/** The filters' row; the list's header counts as the first. */
const FIXOS = [1];

/**
 * The list's wrapper around each item. `onLayout` has to be passed on, as the list learns the
 * cells' sizes from it; `style` and the children come through too, and other cell props are
 * dropped.
 */
function Celula({ children, style, onLayout }: ViewProps & { children?: ReactNode }) {
  return (
    <View style={style} onLayout={onLayout}>
      {children}
    </View>
  );
}

/**
 * The note for an empty section, used for both the next appointments and the filtered list; the
 * item brings its text.
 */
function Nada({ texto }: { texto: string }) {
  return (
    <View style={estilos.nada}>
      <Petala fundo={cores.cartao}>
        <Icone nome="calendar-outline" cor={cores.destaque} />
      </Petala>
      <Texto papel="corpo" cor={cores.apoio} style={estilos.textoNada}>
        {texto}
      </Texto>
    </View>
  );
}

/**
 * `parado` blocks touches without changing the look, so a list that has just moved doesn't
 * flicker.
 */
const estilos = StyleSheet.create({
  cartao: { paddingHorizontal: espaco.tela, paddingBottom: espaco.entreCartoes },
  parado: { pointerEvents: 'none' },
  deOutroDia: { opacity: 0.45, pointerEvents: 'none' },
  proximos: { paddingTop: 8, paddingBottom: 0 },
  frase: { paddingHorizontal: espaco.tela, paddingBottom: 8 },
  oculta: { opacity: 0 },
  fixa: { backgroundColor: cores.fundo },
  semAtalhos: { height: 8 },
  atualizando: {
    position: 'absolute',
    left: espaco.tela,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  falha: { marginHorizontal: espaco.tela },
  nada: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: espaco.tela },
  textoNada: { flex: 1 },
});
