import { useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import { cores, espaco } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

interface PessoaDaFila<Id> {
  id: Id;
  nome: string;
  apoio: string;
  /** 42 wide. */
  foto: ReactNode;
}

interface Props<Id> {
  rotulo: string;
  pessoas: readonly PessoaDaFila<Id>[];
  escolhido: number | null;
  aoEscolher: (id: Id) => void;
  /** The blank on both sides of the row, so that it can run off the edge: 16 on a screen, the padding in a card. */
  margem?: number;
}

/** Who does it: one of a row of people that runs off the screen's edge. Null stands for the company itself. */
export function FilaPessoas<Id extends number | null>({
  rotulo,
  pessoas,
  escolhido,
  aoEscolher,
  margem = espaco.tela,
}: Props<Id>) {
  const rolagem = useRef<ScrollView>(null);
  const mostrada = useRef(false);
  /** Who is chosen when the row opens may stand off the right edge. */
  function mostrar({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (!mostrada.current && layout.x > 200) {
      rolagem.current?.scrollTo({ x: layout.x - margem * 4, animated: false });
    }
    mostrada.current = true;
  }
  return (
    <ScrollView
      ref={rolagem}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      accessibilityRole="radiogroup"
      accessibilityLabel={rotulo}
      style={{ flexGrow: 0, marginHorizontal: -margem }}
      contentContainerStyle={{ gap: 8, paddingHorizontal: margem }}
    >
      {pessoas.map(({ id, nome, apoio, foto }) => {
        const marcada = id === escolhido;
        return (
          <Toque
            key={id}
            papel="radio"
            rotulo={`${nome}, ${apoio}`}
            marcado={marcada}
            onLayout={marcada ? mostrar : undefined}
            onPress={() => aoEscolher(id)}
            style={[estilos.pessoa, marcada && estilos.marcada]}
          >
            {foto}
            <View>
              <Texto papel="rotulo" peso={700} linhas={1} style={estilos.nome}>
                {nome}
              </Texto>
              <Texto papel="rotuloCampo" peso={400} linhas={1}>
                {apoio}
              </Texto>
            </View>
          </Toque>
        );
      })}
    </ScrollView>
  );
}

const estilos = StyleSheet.create({
  pessoa: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 4,
    paddingRight: 14,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
  },
  marcada: { borderColor: cores.linhaEscolhido, backgroundColor: cores.escolhido },
  nome: { lineHeight: 18 },
});
