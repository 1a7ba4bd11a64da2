import { useState } from 'react';
import { StyleSheet, View, useWindowDimensions, type StyleProp, type ViewStyle } from 'react-native';

import { CartaoIndicador, GradeIndicadores } from './CartaoIndicador';
import { Gradiente } from '../Gradiente';
import type { NomeIcone } from '../Icone';
import { LARGURA_ESTREITA, corDaFigura, espaco, tons, type Tom } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

export interface ItemContagem {
  rotulo: string;
  valor: string | number;
  /** What the figure means. Folded until the row is tapped. */
  dica: string;
  tom?: Tom;
  /** For the cards. */
  icone?: NomeIcone;
}

interface Props {
  itens: readonly ItemContagem[];
  /** The first figure leads, on the hero's tint. */
  destaque?: boolean;
  /** A tap opens a card for each figure, in place of the hints below them. */
  emCartoes?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Money may shrink; a count is read whole. */
const larguraDoValor = (valor: string | number) =>
  String(valor).length * (typeof valor === 'number' ? 11.6 : 10);

/** About what the row takes: where it doesn't fit, the figures stand two by two. */
const larguraDaLinha = (itens: readonly ItemContagem[], destaque = false): number =>
  itens.reduce(
    (soma, { rotulo, valor }) => soma + Math.max(rotulo.length * 7.4, larguraDoValor(valor)) + 10,
    2 * espaco.tela - 8 + (destaque ? 22 : 0),
  );

/** A screen's figures in one row. A tap tells what each of them means. */
export function Contagens({ itens, destaque, emCartoes, style }: Props) {
  const [aberta, setAberta] = useState(false);
  const { width, fontScale } = useWindowDimensions();
  const emGrade =
    (width < LARGURA_ESTREITA && (aberta || fontScale > 1)) ||
    larguraDaLinha(itens, destaque) * fontScale > width;
  const cartoes = aberta && emCartoes;
  return (
    <Toque
      // Nothing within a key that has a name can be reached by itself.
      rotulo={itens
        .map(({ rotulo, valor, dica }) => `${rotulo.toLowerCase()}: ${valor}${aberta ? `, ${dica}` : ''}`)
        .join(aberta ? '; ' : ', ')}
      accessibilityHint={aberta ? 'Oculta as explicações' : 'Mostra o que cada número significa'}
      aria-expanded={aberta}
      onPress={() => setAberta(!aberta)}
      style={[!cartoes && estilos.linha, !cartoes && emGrade && estilos.grade, style]}
    >
      {cartoes ? (
        <GradeIndicadores>
          {itens.map(({ valor, ...item }, i) => (
            <CartaoIndicador key={item.rotulo} {...item} valor={String(valor)} principal={i === 0} />
          ))}
        </GradeIndicadores>
      ) : (
        itens.map(({ rotulo, valor, dica, tom = 'marinho' }, i) => (
          <View
            key={rotulo}
            style={[
              estilos.contagem,
              destaque && i === 0 && estilos.primeira,
              aberta && estilos.aberta,
              emGrade && estilos.naGrade,
            ]}
          >
            {destaque && i === 0 && <Gradiente tipo="hero" style={StyleSheet.absoluteFill} />}
            <Texto
              papel="tituloSecao"
              cor={tom === 'marinho' ? undefined : corDaFigura(valor, tons[tom].texto)}
              encolher
              style={estilos.numero}
            >
              {valor}
            </Texto>
            <Texto papel="tecla" palavrasInteiras style={estilos.rotulo}>
              {rotulo}
            </Texto>
            {aberta && (
              <Texto papel="dica" style={!emGrade && estilos.dica}>
                {dica}
              </Texto>
            )}
          </View>
        ))
      )}
    </Toque>
  );
}

const estilos = StyleSheet.create({
  linha: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 6,
    paddingTop: 8,
    paddingHorizontal: espaco.tela,
  },
  grade: { flexWrap: 'wrap', columnGap: 0, rowGap: 4 },
  contagem: { flexShrink: 1, paddingVertical: 4, paddingLeft: 2 },
  primeira: {
    paddingLeft: 12,
    paddingRight: 12,
    overflow: 'hidden',
    borderRadius: 14,
    borderBottomRightRadius: 5,
  },
  aberta: { flexShrink: 1 },
  naGrade: { width: '49%', paddingLeft: 12 },
  numero: { lineHeight: 22 },
  rotulo: { textTransform: 'uppercase' },
  dica: { marginTop: 2, maxWidth: 82 },
});
