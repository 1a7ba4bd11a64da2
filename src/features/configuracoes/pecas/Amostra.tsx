import type { StyleProp, ViewStyle } from 'react-native';

import { Icone } from '@/ui/Icone';
import { cores } from '@/ui/tema';
import { Toque } from '@/ui/teclas/Toque';

import { sobreCor } from './contraste';

interface Props {
  cor: string;
  escolhida: boolean;
  altura: number;
  /** What the colour is for, where several rows offer the same ones. */
  para?: string;
  aoTocar: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A colour that can be taken as it is. */
export function Amostra({ cor, escolhida, altura, para, aoTocar, style }: Props) {
  const nome = cor.toUpperCase();
  return (
    <Toque
      rotulo={para ? `${para}: ${nome}` : nome}
      escolhido={escolhida}
      altura={altura}
      onPress={aoTocar}
      style={[
        {
          height: altura,
          borderRadius: 12,
          borderWidth: 1,
          borderColor: cores.vidroEscuro,
          backgroundColor: cor,
          alignItems: 'center',
          justifyContent: 'center',
        },
        style,
      ]}
    >
      {escolhida && <Icone nome="checkmark" tamanho={20} cor={sobreCor(cor)} />}
    </Toque>
  );
}
