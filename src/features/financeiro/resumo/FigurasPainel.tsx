/*
 * Lays out ready-formatted figures as tiles, two to a row, with an optional full-width tile for a
 * total. Each tile takes its dot and text colours from its tone. A full-width tile gets a larger
 * number and a gradient, unless its tone is red, when it gets a pale red ground instead.
 */
import { StyleSheet, View } from 'react-native';

import { Gradiente } from '@/ui/Gradiente';
import { cores, raios, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Figura {
  /**
   * Doubles as the React key, so two figures in one panel can't share a label.
   */
  rotulo: string;
  /**
   * Text and not a number, since a figure may be money or a count of units; the caller formats it.
   */
  valor: string;
  dica: string;
  /**
   * On a full-width tile 'vermelho' also stands for a negative result: it swaps the gradient for
   * the pale red ground and keeps the number in the red text colour.
   */
  tom: Tom;
  /** The sum of the others: across both columns. */
  inteira?: boolean;
}

/** A panel's figures, two a row. */
export function FigurasPainel({ figuras }: { figuras: readonly Figura[] }) {
  return (
    <View style={estilos.grade}>
      {figuras.map(({ rotulo, valor, dica, tom, inteira }) => (
        <View
          key={rotulo}
          style={[
            estilos.figura,
            inteira && estilos.inteira,
            inteira && tom === 'vermelho' && estilos.negativa,
          ]}
        >
          {inteira && tom !== 'vermelho' && <Gradiente tipo="hero" style={StyleSheet.absoluteFill} />}
          <View style={estilos.cabeca}>
            <View style={[estilos.anel, { backgroundColor: tons[tom].linha }]}>
              <View style={[estilos.ponto, { backgroundColor: tons[tom].forte }]} />
            </View>
            <Texto papel="pilula" style={estilos.rotulo}>
              {rotulo}
            </Texto>
          </View>
          <Texto
            papel={inteira ? 'numero' : 'tituloSecao'}
            encolher
            cor={inteira && tom !== 'vermelho' ? cores.destaqueHero : tons[tom].texto}
          >
            {valor}
          </Texto>
          <Texto papel="dica" cor={inteira ? cores.apoioForte : undefined}>
            {dica}
          </Texto>
        </View>
      ))}
    </View>
  );
}

/**
 * Two tiles of 45% plus the gap share a row and flexGrow stretches them to fill it; a third would
 * need 135%, so it wraps. A basis of 100% gives the full-width tile a row of its own. The hidden
 * overflow clips the gradient to the rounded corners.
 */
const estilos = StyleSheet.create({
  grade: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
  figura: {
    flexGrow: 1,
    flexBasis: '45%',
    minWidth: 0,
    overflow: 'hidden',
    borderRadius: raios.chip,
    backgroundColor: cores.fundo,
    paddingTop: 8,
    paddingBottom: 9,
    paddingHorizontal: 10,
  },
  inteira: { flexBasis: '100%' },
  negativa: { backgroundColor: tons.vermelho.palido },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  anel: { width: 16, height: 16, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  ponto: { width: 8, height: 8, borderRadius: 4 },
  rotulo: { flex: 1 },
});
