/*
 * Draws one figure with its label and hint in a low card that can also act as a button. Whether a
 * handler is given decides if it can be pressed and how it is announced. Narrow screens get
 * tighter spacing, a smaller petal and, for longer values, smaller type, so that the row still
 * fits.
 */
import { StyleSheet, View } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Petala } from '@/ui/Petala';
import { cores, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

interface Props {
  rotulo: string;
  dica: string;
  valor: string;
  icone: NomeIcone;
  tom?: Tom;
  /**
   * Leaving it out makes the card plain text: the role changes from button to text and touch is
   * disabled.
   */
  aoTocar?: () => void;
}

/** A figure in one low row, on a rim of its tone. */
export function IndicadorPlano({ rotulo, dica, valor, icone, tom = 'ciano', aoTocar }: Props) {
  const estreita = useEstreita();
  const lado = estreita ? 28 : 32;
  // The spoken label joins label, value and hint in their original case; only the visible label is
  // put in capitals. On a narrow screen "12" keeps the large figure style while "120", being over
  // two characters, takes the smaller one; on a wide screen both stay large.
  return (
    <Toque
      papel={aoTocar ? 'button' : 'text'}
      rotulo={`${rotulo}: ${valor} ${dica}`}
      desabilitado={!aoTocar}
      onPress={aoTocar}
      style={estilos.cartao}
    >
      <View style={[estilos.aro, { backgroundColor: tons[tom].forte }]} />
      <View style={[estilos.face, estreita && estilos.estreita]}>
        <Petala tamanho={lado} fundo={tons[tom].palido}>
          <Icone nome={icone} tamanho={18} cor={tons[tom].forte} />
        </Petala>
        <View style={estilos.textos}>
          <Texto papel="tecla" encolher style={[estilos.rotulo, estreita && { letterSpacing: 0 }]}>
            {rotulo.toUpperCase()}
          </Texto>
          <Texto papel="dica" linhas={1} palavrasInteiras>
            {dica}
          </Texto>
        </View>
        <Texto papel={estreita && valor.length > 2 ? 'tituloSecao' : 'numero'} maxFontSizeMultiplier={1.1}>
          {valor}
        </Texto>
      </View>
    </Toque>
  );
}

/**
 * The rim is made by layering: aro fills the bottom 40 points and is drawn first, then face covers
 * all but the 3 points left by the card's bottom padding. Swapping their order would hide the foot
 * of the face, and the face has no bottom border so that it meets the rim directly.
 */
const estilos = StyleSheet.create({
  cartao: { flexGrow: 1, paddingBottom: 3, borderRadius: 18 },
  aro: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 40, borderRadius: 18 },
  face: {
    flexGrow: 1,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    paddingLeft: 9,
    paddingRight: 12,
    borderRadius: 18,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
  },
  estreita: { gap: 7, paddingLeft: 7, paddingRight: 10 },
  textos: { flex: 1, minWidth: 0 },
  rotulo: { letterSpacing: 0.4 },
});
