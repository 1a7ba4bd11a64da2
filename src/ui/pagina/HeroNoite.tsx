/*
 * Draws the head as a night gradient with a tile drawing over it and the caller's content on top.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LadrilhosHero, type DesenhoHero } from '../desenhos/LadrilhosHero';
import { Gradiente } from '../Gradiente';
import { espaco, raios } from '../tema';

/** The navy head of those who look after several companies. Its screen takes `noite`. */
export function HeroNoite({ desenho, children }: { desenho: DesenhoHero; children: ReactNode }) {
  // The gradient begins `insets.top` above the head, where `overflow: 'hidden'` clips it. With an
  // inset of 40 and a head 120 high it is 160 high and shows its lower 120, so it can go on from a
  // status bar strip of the same gradient.
  const insets = useSafeAreaInsets();
  return (
    <View style={estilos.hero}>
      <Gradiente tipo="noite" style={[estilos.fundo, { top: -insets.top }]} />
      <LadrilhosHero desenho={desenho} />
      {children}
    </View>
  );
}

const estilos = StyleSheet.create({
  hero: {
    paddingTop: 4,
    paddingBottom: 14,
    paddingHorizontal: espaco.tela,
    overflow: 'hidden',
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
  },
  fundo: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
