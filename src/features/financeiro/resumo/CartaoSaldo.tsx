/*
 * Draws the cash balance on a dark card with a gradient edge along the bottom, a small badge and a
 * row of bars. The balance comes in as a plain number and is only formatted here. The bars are
 * ornament: their heights are constants that don't follow the balance, and they are hidden from
 * screen readers and touches.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';

import { formatarMoeda } from '@/lib/dinheiro';
import { Gradiente } from '@/ui/Gradiente';
import { Icone } from '@/ui/Icone';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

/**
 * Heights in units of the 24-high drawing, so 24 is the tallest that fits. Bars start 11 apart and
 * are 7 wide: the fifth runs from 44 to 51 within a width of 54, and a sixth, starting at 55,
 * would fall outside.
 */
const BARRAS = [9, 14, 19, 16, 24];

/** The page's lead figure: what the company has, whatever the period. */
export function CartaoSaldo({ saldoEmCaixa }: { saldoEmCaixa: number }) {
  // SVG counts y from the top, so each bar starts at 24 - altura to stand on the bottom edge: a
  // height of 9 starts at 15. Opacity climbs from 0.3 to 0.98 at the fifth bar.
  return (
    <View style={estilos.cartao}>
      <Gradiente tipo="marca" style={estilos.aro} />
      <View style={estilos.face}>
        <View style={estilos.linha}>
          <Texto
            papel="sobretitulo"
            cor={tons.ciano.linha}
            encolher
            maxFontSizeMultiplier={1}
            style={estilos.sobretitulo}
          >
            Saldo em caixa
          </Texto>
          <View style={estilos.selo}>
            <Icone nome="pulse-outline" tamanho={14} cor={tons.petroleo.linha} />
            <Texto papel="tecla" cor={cores.sobreMarinho} maxFontSizeMultiplier={1}>
              Sua empresa em movimento
            </Texto>
          </View>
        </View>
        <Texto papel="boasVindas" cor={cores.branco} encolher style={estilos.valor}>
          {formatarMoeda(saldoEmCaixa)}
        </Texto>
        <View style={estilos.linha}>
          <Texto papel="apoio" cor={cores.sobreMarinho} style={estilos.cresce}>
            Saldo acumulado geral da empresa
          </Texto>
          <Svg width={54} height={24} viewBox="0 0 54 24" pointerEvents="none" aria-hidden>
            {BARRAS.map((altura, i) => (
              <Rect
                key={i}
                x={11 * i}
                y={24 - altura}
                width={7}
                height={altura}
                rx={2}
                fill={cores.marca}
                opacity={0.3 + 0.17 * i}
              />
            ))}
          </Svg>
        </View>
      </View>
    </View>
  );
}

/**
 * The gradient lies behind the face and shows through the 4 points of bottom padding on cartao.
 */
const estilos = StyleSheet.create({
  cartao: { paddingBottom: 4, borderRadius: raios.cartao },
  aro: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 48, borderRadius: raios.cartao },
  face: {
    backgroundColor: cores.marinho,
    borderRadius: raios.cartao,
    paddingVertical: 12,
    paddingLeft: 16,
    paddingRight: 14,
  },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  cresce: { flex: 1, minWidth: 0 },
  sobretitulo: { flex: 1, minWidth: 0, letterSpacing: 0.4 },
  selo: {
    minHeight: 24,
    borderRadius: 9,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    backgroundColor: cores.vidro,
  },
  valor: { marginTop: 4 },
});
