import { StyleSheet, View } from 'react-native';

import { cores, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  desconto: string;
  codigo: string;
  tom: Tom;
  /** What the notches at the perforation show: the card's own ground. */
  fundo: string;
  apagado?: boolean;
  /** Alone above a form, in place of beside a coupon's lines. */
  grande?: boolean;
}

/** The coupon as a paper ticket: what it gives, and the code below the perforation. */
export function Bilhete({ desconto, codigo, tom, fundo, apagado, grande }: Props) {
  // Faded by its colours: the letters stay readable.
  const cor = apagado
    ? { fundo: cores.desligado, texto: cores.textoDesligado, forte: cores.sutil }
    : tons[tom];
  return (
    <View style={[estilos.bilhete, grande && estilos.grande, { backgroundColor: cor.fundo }]}>
      <Texto
        papel={grande ? 'numero' : 'tituloSecao'}
        cor={cor.texto}
        centro
        encolher
        maxFontSizeMultiplier={1.1}
        style={estilos.desconto}
      >
        {desconto}
      </Texto>
      <View style={estilos.picote} aria-hidden>
        <View style={[estilos.entalhe, estilos.esquerdo, { backgroundColor: fundo }]} />
        {Array.from({ length: grande ? 24 : 10 }, (_, i) => (
          <View key={i} style={[estilos.ponto, { backgroundColor: cor.forte }]} />
        ))}
        <View style={[estilos.entalhe, estilos.direito, { backgroundColor: fundo }]} />
      </View>
      <Texto
        papel="status"
        cor={cor.texto}
        centro
        // A longer one takes two lines.
        encolher={codigo.length <= 12}
        maxFontSizeMultiplier={1}
        style={estilos.codigo}
      >
        {codigo}
      </Texto>
    </View>
  );
}

const estilos = StyleSheet.create({
  bilhete: {
    width: 108,
    minHeight: 80,
    borderRadius: 18,
    borderBottomRightRadius: 7,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 8,
  },
  grande: { width: '100%', minHeight: 104 },
  desconto: { alignSelf: 'stretch', paddingHorizontal: 4 },
  picote: {
    alignSelf: 'stretch',
    height: 14,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  entalhe: { width: 7, height: 14 },
  esquerdo: { borderTopRightRadius: 7, borderBottomRightRadius: 7 },
  direito: { borderTopLeftRadius: 7, borderBottomLeftRadius: 7 },
  ponto: { width: 3, height: 3, borderRadius: 2, opacity: 0.45 },
  codigo: { paddingHorizontal: 4, letterSpacing: 0.4, maxWidth: '100%' },
});
