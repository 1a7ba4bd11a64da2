/*
 * Stands in for the agenda while nothing has been loaded. Plain shapes are laid out with fixed
 * sizes, so it needs no props, state or data. The hero's shapes are drawn by hand, and those of
 * the cards come from the shared skeleton pieces.
 */
import { StyleSheet, View } from 'react-native';

import { Cartao } from '@/ui/pagina/Cartao';
import { Esqueleto, EsqueletoPulsante } from '@/ui/pagina/Esqueleto';
import { Gradiente } from '@/ui/Gradiente';
import { Pilha } from '@/ui/pagina/Pilha';
import { Tela } from '@/ui/pagina/Tela';
import { cores, petala, raios } from '@/ui/tema';

/** The agenda before its first load: the hero's place, and three cards in their own shapes. */
export function EsqueletoDidura() {
  // The hero lies outside the pulsing wrapper, so its bars stand still while the three cards pulse
  // together under one wrapper.
  return (
    <Tela
      hero={
        <View style={estilos.hero}>
          <Gradiente tipo="hero" style={StyleSheet.absoluteFill} />
          <View style={estilos.tecla} />
          <View style={estilos.titulos}>
            <View style={[estilos.traco, { width: 72, height: 10 }]} />
            <View style={[estilos.traco, { width: 112, height: 20 }]} />
            <View style={[estilos.traco, { width: 148, height: 12 }]} />
          </View>
          <View style={estilos.tecla} />
        </View>
      }
    >
      <EsqueletoPulsante style={estilos.cartoes}>
        <Pilha>
          {[0, 1, 2].map((i) => (
            <CartaoEsqueleto key={i} />
          ))}
        </Pilha>
      </EsqueletoPulsante>
    </Tela>
  );
}

/**
 * One card: the hour's block on the left, three lines and two pills beside it, and a row of four
 * keys below. The keys share the width equally through `flex: 1`, whatever the screen's width.
 */
function CartaoEsqueleto() {
  return (
    <Cartao elevado style={estilos.cartao}>
      <View style={estilos.cabeca}>
        <Esqueleto largura={94} altura={92} style={petala(55)} />
        <View style={estilos.textos}>
          <Esqueleto largura="62%" altura={16} />
          <Esqueleto largura="34%" />
          <Esqueleto largura="88%" />
          <View style={estilos.pilulas}>
            <Esqueleto largura={122} altura={26} raio={raios.pilula} />
            <Esqueleto largura={84} altura={26} raio={raios.pilula} />
          </View>
        </View>
      </View>
      <View style={estilos.teclas}>
        {[0, 1, 2, 3].map((i) => (
          <View key={i} style={estilos.teclaCartao}>
            <Esqueleto largura={18} altura={14} raio={6} />
            <Esqueleto largura={52} altura={10} />
          </View>
        ))}
      </View>
    </Cartao>
  );
}

/**
 * The hero's height and lower corners match those of `HeroFino`, whose `minHeight` is 72 too;
 * change both together, or the page jumps when the real one takes its place. The three bars fit in
 * it: 10 + 20 + 12 with two gaps of 6 make 54, and 60 with the padding above.
 */
const estilos = StyleSheet.create({
  hero: {
    height: 72,
    paddingTop: 6,
    paddingHorizontal: 16,
    flexDirection: 'row',
    gap: 12,
    overflow: 'hidden',
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
  },
  tecla: { ...petala(44), width: 44, height: 44, backgroundColor: cores.cartao, opacity: 0.7 },
  titulos: { flex: 1, gap: 6 },
  traco: { borderRadius: 8, backgroundColor: cores.cartao, opacity: 0.7 },
  cartoes: { paddingTop: 12 },
  cartao: { padding: 12 },
  cabeca: { flexDirection: 'row', gap: 12 },
  textos: { flex: 1, paddingTop: 3, gap: 7 },
  pilulas: { flexDirection: 'row', gap: 4, marginTop: 2 },
  teclas: { flexDirection: 'row', gap: 6, marginTop: 8 },
  teclaCartao: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center', gap: 5 },
});
