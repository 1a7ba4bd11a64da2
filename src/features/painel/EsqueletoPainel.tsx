import { StyleSheet, View } from 'react-native';

import { GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { Cartao } from '@/ui/pagina/Cartao';
import { Esqueleto, EsqueletoPulsante } from '@/ui/pagina/Esqueleto';
import { Gradiente } from '@/ui/Gradiente';
import { Tela } from '@/ui/pagina/Tela';
import { cores, petala, raios } from '@/ui/tema';

/** The page's own shapes, while it has nothing to show. */
export function EsqueletoPainel() {
  return (
    <Tela
      rolavel={false}
      hero={
        <View style={estilos.hero}>
          <Gradiente tipo="hero" style={StyleSheet.absoluteFill} />
          <View style={estilos.titulos}>
            <View style={[estilos.traco, { width: 132, height: 12 }]} />
            <View style={[estilos.traco, { width: 196, height: 26 }]} />
            <View style={[estilos.traco, { width: 148, height: 12 }]} />
          </View>
          <View style={estilos.ladrilhos}>
            {[0, 1, 2, 3].map((i) => (
              <View key={i} style={estilos.ladrilho} />
            ))}
          </View>
        </View>
      }
    >
      <EsqueletoPulsante style={estilos.corpo}>
        <GradeIndicadores>
          <Indicador altura={92} />
          <Indicador altura={92} />
          <Indicador altura={106} />
          <Indicador altura={106} />
        </GradeIndicadores>
      </EsqueletoPulsante>
    </Tela>
  );
}

const Indicador = ({ altura }: { altura: number }) => (
  <Cartao style={[estilos.cartao, { height: altura }]}>
    <View style={estilos.cabeca}>
      <Esqueleto largura={28} altura={28} emPetala />
      <Esqueleto largura="56%" />
    </View>
    <Esqueleto largura="70%" altura={20} />
    <Esqueleto largura="88%" altura={10} />
  </Cartao>
);

const estilos = StyleSheet.create({
  hero: {
    height: 104,
    paddingTop: 4,
    paddingHorizontal: 16,
    flexDirection: 'row',
    overflow: 'hidden',
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
  },
  titulos: { flex: 1, paddingTop: 16, gap: 10 },
  traco: { borderRadius: 8, backgroundColor: cores.cartao, opacity: 0.7 },
  ladrilhos: { width: 92, flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  ladrilho: { ...petala(44), width: 44, height: 44, backgroundColor: cores.cartao, opacity: 0.5 },
  // Below the place of the period chips.
  corpo: { paddingTop: 60 },
  cartao: { borderRadius: raios.indicador, padding: 10, gap: 8 },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 7 },
});
