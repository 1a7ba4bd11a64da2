import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { espaco } from '../tema';

type Props = { espacamento?: number; style?: StyleProp<ViewStyle>; children?: ReactNode };

/** Cards one below the other, indented from the screen's edges. */
export function Pilha({ espacamento = espaco.entreCartoes, style, children }: Props) {
  return <View style={[{ paddingHorizontal: espaco.tela, gap: espacamento }, style]}>{children}</View>;
}
