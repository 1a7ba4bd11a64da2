/*
 * Draws the financial tabs as a row that scrolls sideways and keeps the active one near the middle
 * of the window. Each tab reports its place when it is laid out; the places are kept in a ref, and
 * an effect scrolls to the active one when the tab or the window's width changes. The choice
 * itself belongs to the parent, which gets it through `aoEscolher`.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { cores, espaco, petala, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { ABAS_FINANCEIRAS, type Aba } from './modelo/tabelas';

interface Props {
  abaAtiva: Aba;
  aoEscolher: (aba: Aba) => void;
}

/** Each kind of money in its colour. The chosen tab is brought into view, also when a figure has led to it. */
export function Abas({ abaAtiva, aoEscolher }: Props) {
  const { width: janela } = useWindowDimensions();
  const fila = useRef<ScrollView>(null);
  // A ref and not state: recording a place must not draw the row again.
  const lugares = useRef(new Map<Aba, { x: number; width: number }>());
  useEffect(() => {
    const lugar = lugares.current.get(abaAtiva);
    // Puts the tab's centre at the window's centre. A tab at x 300 that is 120 wide, in a window
    // of 360, gives 300 + 60 - 180 = 180. The x counts from the start of the scrolled content
    // because each measured View is a direct child of it. A tab that hasn't been laid out yet has
    // no place, and nothing scrolls.
    if (lugar) fila.current?.scrollTo({ x: lugar.x + lugar.width / 2 - janela / 2, animated: true });
  }, [abaAtiva, janela]);
  return (
    <ScrollView
      ref={fila}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      accessibilityRole="tablist"
      contentContainerStyle={estilos.fila}
    >
      {ABAS_FINANCEIRAS.map((aba) => (
        <View
          key={aba.valor}
          onLayout={({ nativeEvent }) => lugares.current.set(aba.valor, nativeEvent.layout)}
        >
          <AbaFinanceira aba={aba} ativa={aba.valor === abaAtiva} aoEscolher={aoEscolher} />
        </View>
      ))}
    </ScrollView>
  );
}

interface PropsAba {
  aba: (typeof ABAS_FINANCEIRAS)[number];
  ativa: boolean;
  aoEscolher: (aba: Aba) => void;
}

function AbaFinanceira({ aba, ativa, aoEscolher }: PropsAba) {
  // The tab's tone supplies the pale background, the border, the text and the icon. When active,
  // the full colour is laid over the first two, last in the style list so that it wins, and the
  // text and icon turn white.
  const tom = tons[aba.tom];
  // White on the amber's text colour would look brown.
  const cheio = aba.tom === 'ambar' ? cores.ambarCheio : tom.texto;
  return (
    <Toque
      papel="tab"
      rotulo={aba.label}
      escolhido={ativa}
      onPress={() => aoEscolher(aba.valor)}
      style={[
        estilos.aba,
        { backgroundColor: tom.palido, borderColor: tom.linha },
        ativa && { backgroundColor: cheio, borderColor: cheio },
      ]}
    >
      <View style={[estilos.petala, ativa && estilos.petalaAtiva]}>
        <Icone nome={aba.icon} tamanho={17} cor={ativa ? cores.branco : tom.forte} />
      </View>
      <Texto papel="chip" cor={ativa ? cores.branco : tom.texto}>
        {aba.label}
      </Texto>
    </Toque>
  );
}

const estilos = StyleSheet.create({
  fila: { gap: 8, paddingHorizontal: espaco.tela },
  aba: {
    minHeight: 44,
    borderRadius: raios.chip,
    borderWidth: 1,
    paddingLeft: 8,
    paddingRight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  petala: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.cartao,
    ...petala(28),
  },
  petalaAtiva: { backgroundColor: cores.vidro },
});
