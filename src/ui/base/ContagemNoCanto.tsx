import { View } from 'react-native';
import { cores } from '../tema';
import { Texto } from '../Texto';

/** A count in the corner of an icon's box; red for what can't wait. */
export function ContagemNoCanto({ texto, alerta }: { texto: string; alerta?: boolean }) {
  return (
    <View
      style={{
        position: 'absolute',
        top: -6,
        right: -6,
        minWidth: 22,
        height: 22,
        borderRadius: 11,
        borderWidth: 2,
        borderColor: cores.cartao,
        backgroundColor: alerta ? cores.erro : cores.marinho,
        paddingHorizontal: 4,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Texto papel="tecla" peso={700} cor={cores.branco} maxFontSizeMultiplier={1}>
        {texto}
      </Texto>
    </View>
  );
}
