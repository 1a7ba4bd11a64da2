/*
 * Frames content as a card with an optional heading, which can also be a key, carry a gradient
 * rim, or both. The content is built once, then wrapped in a pressable or a plain view, and that
 * in turn in the rim if asked for.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gradiente } from '../Gradiente';
import { cores, raios, sombras } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type Props = {
  /** Small capitals above the title. */
  sobretitulo?: string;
  titulo?: string;
  apoio?: string;
  /** Beside the title, at the right. */
  aoLado?: ReactNode;
  /** The brand's rim: only for what comes next. */
  aro?: boolean;
  /** An item of a list: a little lifted, and tighter. */
  elevado?: boolean;
  /**
   * Makes the whole card one key; `rotulo` is used only then.
   */
  aoTocar?: () => void;
  rotulo?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function Cartao({
  sobretitulo,
  titulo,
  apoio,
  aoLado,
  aro,
  elevado,
  aoTocar,
  rotulo,
  style,
  children,
}: Props) {
  // Without one of these three texts there is no heading row, and `aoLado` isn't drawn either.
  const temCabeca = Boolean(sobretitulo || titulo || apoio);
  const conteudo = (
    <>
      {temCabeca && (
        <View style={[estilos.cabeca, children ? estilos.cabecaComCorpo : null]}>
          <View style={estilos.textos}>
            {sobretitulo ? <Texto papel="sobretitulo">{sobretitulo}</Texto> : null}
            {titulo ? (
              <Texto papel="tituloCartao" titulo>
                {titulo}
              </Texto>
            ) : null}
            {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
          </View>
          {aoLado}
        </View>
      )}
      {children}
    </>
  );
  // Order matters: `dentroDoAro` follows `elevado` to take away its shadow and padding, and the
  // caller's `style` has the last word. With a rim, that `style` still lands on the inner card,
  // not on the gradient around it.
  const estilo = [
    estilos.cartao,
    sobretitulo ? estilos.comSobretitulo : null,
    elevado && estilos.elevado,
    aro && estilos.dentroDoAro,
    style,
  ];
  const cartao = aoTocar ? (
    <Toque rotulo={rotulo} onPress={aoTocar} style={estilo}>
      {conteudo}
    </Toque>
  ) : (
    <View style={estilo}>{conteudo}</View>
  );
  if (!aro) return cartao;
  return (
    <Gradiente tipo="marca" style={estilos.aro}>
      {cartao}
    </Gradiente>
  );
}

/**
 * The rim's 2 at the sides plus the inner radius of 23 make the outer 25, which keeps both curves
 * parallel. Its 2 plus the padding of 11 equals the raised card's border of 1 plus 12, so the
 * content stands equally far in.
 */
const estilos = StyleSheet.create({
  cartao: {
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.cartao,
    padding: 14,
  },
  comSobretitulo: { paddingTop: 12 },
  elevado: { padding: 12, ...sombras.cartao },
  aro: { borderRadius: 25, paddingTop: 2, paddingHorizontal: 2, paddingBottom: 6 },
  dentroDoAro: { borderWidth: 0, borderRadius: 23, padding: 11, boxShadow: undefined },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  cabecaComCorpo: { marginBottom: 10 },
  textos: { flex: 1, minWidth: 0 },
});
