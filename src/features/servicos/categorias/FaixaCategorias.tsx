/*
 * Draws the strip of category cards above which one card stands for all services. The list data
 * starts with a null entry for that card, so a category at index i of the array sits at place i +
 * 1 in the strip, and the scrolling and layout sums count on that shift. Services are counted per
 * category on each render, and the counts go to the cards. When the chosen category changes place,
 * an effect scrolls its card to the middle; taps go back to the parent, which owns the choice.
 */
import { useEffect, useRef } from 'react';
import { FlatList, useWindowDimensions } from 'react-native';

import type { CategoriaServico, Servico } from '@/services/admin/catalogo';
import { espaco } from '@/ui/tema';

import { CartaoCategoria, CartaoTodos, type AcaoCategoria } from './CartaoCategoria';

interface Props {
  categorias: readonly CategoriaServico[];
  servicos: readonly Servico[];
  /** The category that filters the list, or none. */
  escolhida: number | null;
  /** The action under way on a category. */
  emCurso: (categoria: CategoriaServico) => string | undefined;
  aoVerTodos: () => void;
  aoAgir: (acao: AcaoCategoria, categoria: CategoriaServico) => void;
}

const VAO = 8;

/**
 * Worked widths: a window of 320 gives 300, one of 350 gives 287, and one of 360 stops at 292.
 * Below 230 the floor of 210 holds.
 */
const larguraDoCartao = (janela: number) =>
  janela <= 340 ? Math.max(210, janela - 20) : Math.min(0.82 * janela, 292);

/** The categories side by side. The chosen one comes to the middle. */
export function FaixaCategorias({ categorias, servicos, escolhida, emCurso, aoVerTodos, aoAgir }: Props) {
  const { width } = useWindowDimensions();
  const largura = larguraDoCartao(width);
  const lista = useRef<FlatList<CategoriaServico | null>>(null);
  const total = new Map<number, number>();
  for (const { categoria_id } of servicos) {
    // Ids are turned into numbers so that "3" and 3 share one count. Services without a category
    // gather under 0; the card for all still counts them, since it takes the length of the list.
    const id = Number(categoria_id ?? 0);
    total.set(id, (total.get(id) ?? 0) + 1);
  }

  // A chosen id that the list doesn't hold gives -1 + 1 = 0, the card for all.
  const posicao = escolhida === null ? 0 : categorias.findIndex(({ id }) => Number(id) === escolhida) + 1;
  // Starts at the first position, so mounting scrolls nowhere. A new window width runs the effect
  // again but stops at the comparison, as the position is the same.
  const mostrada = useRef(posicao);
  useEffect(() => {
    if (mostrada.current === posicao) return;
    mostrada.current = posicao;
    lista.current?.scrollToOffset({
      offset: Math.max(0, espaco.tela + posicao * (largura + VAO) - (width - largura) / 2),
      animated: true,
    });
  }, [posicao, largura, width]);

  return (
    <FlatList
      ref={lista}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ gap: VAO, paddingHorizontal: espaco.tela }}
      initialNumToRender={3}
      data={[null, ...categorias]}
      keyExtractor={(categoria, i) => (categoria ? String(categoria.id ?? `sem-id-${i}`) : 'todos')}
      getItemLayout={(_itens, index) => ({
        index,
        length: largura + VAO,
        offset: espaco.tela + index * (largura + VAO),
      })}
      renderItem={({ item: categoria }) =>
        categoria ? (
          <CartaoCategoria
            categoria={categoria}
            servicos={total.get(Number(categoria.id)) ?? 0}
            largura={largura}
            escolhida={escolhida === Number(categoria.id)}
            emCurso={emCurso(categoria)}
            aoAgir={aoAgir}
          />
        ) : (
          <CartaoTodos
            servicos={servicos.length}
            largura={largura}
            escolhida={escolhida === null}
            aoTocar={aoVerTodos}
          />
        )
      }
    />
  );
}
