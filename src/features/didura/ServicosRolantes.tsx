import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, View, type LayoutChangeEvent } from 'react-native';

import type { Servico } from '@/services/admin/catalogo';
import { AosPoucos } from '@/ui/pagina/AosPoucos';

interface Props {
  servicos: readonly Servico[];
  /** In view when the list opens. */
  escolhido: number | null;
  /** Some rows, and half of the next one to tell that there are more. */
  altura: number;
  children: (servico: Servico, id: number) => ReactNode;
}

/** A company has many services: they scroll by themselves, and what comes after them stays near. */
export function ServicosRolantes({ servicos, escolhido, altura, children }: Props) {
  const [inicial] = useState(escolhido);
  const rolagem = useRef<ScrollView>(null);
  const mostrado = useRef(false);
  function mostrar({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (mostrado.current) return;
    mostrado.current = true;
    rolagem.current?.scrollTo({ y: layout.y - layout.height, animated: false });
  }
  return (
    <ScrollView ref={rolagem} nestedScrollEnabled style={{ flexGrow: 0, maxHeight: altura }}>
      <AosPoucos ateOFim itens={servicos}>
        {(servico) => {
          const id = Number(servico.id);
          return (
            <View key={id} onLayout={id === inicial ? mostrar : undefined}>
              {children(servico, id)}
            </View>
          );
        }}
      </AosPoucos>
    </ScrollView>
  );
}
