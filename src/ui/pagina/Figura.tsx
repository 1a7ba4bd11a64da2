import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Gradiente } from '../Gradiente';
import { cores } from '../tema';
import { Texto } from '../Texto';

interface Props {
  rotulo?: string;
  valor: string;
  dica?: string;
  corValor?: string;
  /** The one of a pair that counts more, on the hero's tint. */
  destaque?: boolean;
  /** The card's only figure: its price, its total. */
  grande?: boolean;
  /** "Sem vencimento" where a figure was expected: too long for one line, it takes two. */
  emPalavras?: boolean;
  /** At the right: a link, or what goes with the figure. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A figure within a card, on the ground's colour. Several stand side by side in a row with a gap of 8. */
export function Figura({
  rotulo,
  valor,
  dica,
  corValor,
  destaque,
  grande,
  emPalavras,
  children,
  style,
}: Props) {
  return (
    <View style={[estilos.caixa, grande && estilos.grande, style]}>
      {destaque && <Gradiente tipo="hero" style={StyleSheet.absoluteFill} />}
      <View style={estilos.textos}>
        {rotulo ? (
          <Texto papel="dica" cor={destaque ? cores.apoioHero : undefined} palavrasInteiras>
            {rotulo}
          </Texto>
        ) : null}
        {emPalavras ? (
          <Texto papel="pilula" peso={700} cor={corValor ?? cores.marinho} palavrasInteiras>
            {valor}
          </Texto>
        ) : (
          <Texto papel={grande ? 'tituloSecao' : 'tituloCartao'} cor={corValor} encolher>
            {valor}
          </Texto>
        )}
        {dica ? <Texto papel="dica">{dica}</Texto> : null}
      </View>
      {children}
    </View>
  );
}

const estilos = StyleSheet.create({
  caixa: {
    flexGrow: 1,
    flexBasis: 0,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    overflow: 'hidden',
    borderRadius: 14,
    paddingVertical: 6,
    paddingHorizontal: 10,
    backgroundColor: cores.fundo,
  },
  grande: { flexBasis: 'auto', paddingHorizontal: 12 },
  textos: { flex: 1, minWidth: 0 },
});
