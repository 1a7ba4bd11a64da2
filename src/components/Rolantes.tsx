import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, View, type LayoutChangeEvent } from 'react-native';

import { AosPoucos } from '@/ui/pagina/AosPoucos';

interface PropsLista<T> {
  itens: readonly T[];
  /** The first of them is in view when the list opens. */
  escolhidos?: readonly (number | null)[];
  /** Some rows and a half: the half one tells that there are more. */
  altura: number;
  /** Between two rows. */
  vao?: number;
  children: (item: T, id: number) => ReactNode;
}

interface Props<T> extends PropsLista<T> {
  /** What the items were searched for: with another search the list begins anew, at what fits best. */
  busca?: string;
}

/** A list that grows with the company scrolls by itself within a form, and what comes after it stays near. */
export const Rolantes = <T extends { id?: unknown }>({ busca = '', escolhidos, ...lista }: Props<T>) =>
  lista.itens.length > 0 && <Lista key={busca} {...lista} escolhidos={busca ? [] : escolhidos} />;

/** Less of a row than this, seen or cut off, doesn't tell that there are more. */
const SINAL = 12;

function Lista<T extends { id?: unknown }>({ itens, escolhidos = [], altura, vao, children }: PropsLista<T>) {
  const [inicial] = useState(() => itens.findIndex(({ id }) => escolhidos.includes(Number(id))));
  const rolagem = useRef<ScrollView>(null);
  const mostrado = useRef(false);
  const medido = useRef(false);
  const [fim, setFim] = useState(altura);
  function mostrar({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (mostrado.current) return;
    mostrado.current = true;
    rolagem.current?.scrollTo({ y: layout.y - layout.height, animated: false });
  }
  /**
   * Where the box would end with a whole row, it ends within that one. This is settled as the list opens: a row that grows
   * once it is chosen moves nothing below the box.
   */
  function cortar({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const base = layout.y + layout.height;
    const noFim = layout.y <= altura - SINAL && base > altura - SINAL;
    if (!noFim || medido.current) return;
    medido.current = true;
    if (base < altura + SINAL) setFim(base - 2 * SINAL);
  }
  return (
    <ScrollView
      ref={rolagem}
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0, maxHeight: fim }}
      contentContainerStyle={{ gap: vao }}
    >
      <AosPoucos ateOFim itens={itens} aberta={Math.max(0, inicial)}>
        {(item) => {
          const id = Number(item.id);
          return (
            <View
              key={id}
              onLayout={(evento) => {
                if (item === itens[inicial]) mostrar(evento);
                if (item !== itens.at(-1)) cortar(evento);
              }}
            >
              {children(item, id)}
            </View>
          );
        }}
      </AosPoucos>
    </ScrollView>
  );
}
