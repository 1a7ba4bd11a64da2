import { useEffect, useRef, useState } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';

import { medirNaTela } from '@/lib/device/teclado';

import { ALTURA_LINHA_FILTROS } from './LinhaFiltros';
import type { ItemDidura } from './itens';

/** So far down, the filters' row is not yet at the top. */
const ALTURA_ACIMA_DOS_FILTROS = 240;
/** Fields hidden by less than this are still in sight. */
const FOLGA = 40;

const TENTATIVAS = 8;
/** What a scroll takes to come to rest. */
const REPOUSO = 400;

/** Brings the list's heading up to the filters' row, once the choice that asked for it is on screen. */
export function useRolagemAosResultados(indice: number) {
  const posicao = useRef(0);
  const refLista = useRef<FlatList<ItemDidura>>(null);
  const refTitulo = useRef<View>(null);
  const refPainel = useRef<View>(null);
  const [pedido, setPedido] = useState(0);
  const [pertoDoFim, setPertoDoFim] = useState(false);
  /** So high the page has to be for the heading to come up to the filters' row, however little stands below it. */
  const [alturaMinima, setAlturaMinima] = useState(0);
  const tentativas = useRef(0);
  /** How many of the list's pieces the last one has drawn. */
  const alcancado = useRef(0);
  const proxima = useRef<ReturnType<typeof setTimeout>>(undefined);

  const rolarMais = (distancia: number) =>
    refLista.current?.scrollToOffset({ offset: Math.max(0, posicao.current + distancia), animated: true });

  /** How far below the filters' row something begins; negative when it has scrolled away under it. */
  function medirDesdeLinha(alvo: View | null, fn: (distancia: number, alturaVisor: number) => void) {
    const lista = refLista.current?.getNativeScrollRef() as Parameters<typeof medirNaTela>[0];
    medirNaTela(alvo, (lugar) =>
      medirNaTela(lista, (visor) => fn(lugar.y - visor.y - ALTURA_LINHA_FILTROS, visor.altura)),
    );
  }

  /** Tells whether the filters' fields, which open below the row, would be out of sight; then goes there. */
  function irAosFiltros(responder: (longe: boolean) => void = () => {}) {
    soltar();
    if (posicao.current < ALTURA_ACIMA_DOS_FILTROS) return responder(false);
    if (!refPainel.current) {
      responder(true);
      refLista.current?.scrollToIndex({ index: 1, viewOffset: ALTURA_LINHA_FILTROS, animated: true });
      return;
    }
    medirDesdeLinha(refPainel.current, (distancia) => {
      const longe = distancia < -FOLGA;
      responder(longe);
      if (longe) rolarMais(distancia);
    });
  }

  /** Whoever scrolls goes where they want. */
  const soltar = () => clearTimeout(proxima.current);
  function tentarDeNovo(em: number) {
    soltar();
    proxima.current = setTimeout(() => atual.current(), em);
  }

  function rolar() {
    if (++tentativas.current > TENTATIVAS) return;
    // Cards above it that are drawn meanwhile push the heading away again.
    tentarDeNovo(REPOUSO);
    if (!refTitulo.current) {
      refLista.current?.scrollToIndex({ index: indice, viewOffset: ALTURA_LINHA_FILTROS, animated: true });
      return;
    }
    // The list's own record of where things are lags behind a choice that changes what lies above.
    medirDesdeLinha(refTitulo.current, (distancia, alturaVisor) => {
      if (Math.abs(distancia) <= 1) return soltar();
      setAlturaMinima(Math.ceil(posicao.current + distancia + alturaVisor));
      requestAnimationFrame(() => rolarMais(distancia));
    });
  }
  const atual = useRef(rolar);
  useEffect(() => {
    atual.current = rolar;
  });
  useEffect(() => {
    if (!pedido) return;
    tentativas.current = 0;
    alcancado.current = 0;
    const quadro = requestAnimationFrame(() => atual.current());
    return () => {
      cancelAnimationFrame(quadro);
      clearTimeout(proxima.current);
    };
  }, [pedido]);

  return {
    refLista,
    refTitulo,
    refPainel,
    alturaMinima,
    irAosFiltros,
    soltar,
    /** Less than a screen from it. */
    pertoDoFim,
    aoRolar: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      posicao.current = contentOffset.y;
      setPertoDoFim(contentSize.height - contentOffset.y < 2 * layoutMeasurement.height);
    },
    mostrarResultados: () => setPedido((n) => n + 1),
    /** The heading lies below cards that were never drawn: goes near it, and tries again from there. */
    aoFalharRolagem: (info: {
      index: number;
      averageItemLength: number;
      highestMeasuredFrameIndex: number;
    }) => {
      // One that gets further doesn't count: on a full day some cards more are drawn each time.
      if (info.highestMeasuredFrameIndex > alcancado.current) tentativas.current = 0;
      alcancado.current = info.highestMeasuredFrameIndex;
      refLista.current?.scrollToOffset({ offset: info.averageItemLength * info.index, animated: false });
      tentarDeNovo(60);
    },
  };
}
