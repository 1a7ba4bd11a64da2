import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTecladoAberto } from '../base/AcimaDoTeclado';
import { cores, espaco, raios, sombras } from '../tema';

type Props = {
  /** White with round shoulders, as below an editor. Without it the content fades out behind the keys. */
  folha?: boolean;
  /** A row above the keys. */
  acima?: ReactNode;
  children: ReactNode;
};

/** What stays at the bottom of a screen: its keys, in a row. */
export function Rodape({ folha, acima, children }: Props) {
  const insets = useSafeAreaInsets();
  const tecladoAberto = useTecladoAberto();
  const paddingBottom = tecladoAberto ? espaco.p2 : Math.max(insets.bottom, espaco.p2);
  return (
    <View style={[folha ? estilos.folha : estilos.solto, { paddingBottom }]}>
      {!folha && (
        <LinearGradient
          pointerEvents="none"
          colors={[cores.fundoTransparente, cores.fundo]}
          style={estilos.sumico}
        />
      )}
      {acima}
      <View style={estilos.acoes}>{children}</View>
    </View>
  );
}

const estilos = StyleSheet.create({
  solto: { backgroundColor: cores.fundo, paddingHorizontal: espaco.tela },
  sumico: { position: 'absolute', left: 0, right: 0, top: -20, height: 20 },
  folha: {
    backgroundColor: cores.cartao,
    borderTopLeftRadius: raios.hero,
    borderTopRightRadius: raios.hero,
    paddingHorizontal: espaco.tela,
    paddingTop: 12,
    ...sombras.barra,
  },
  acoes: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
