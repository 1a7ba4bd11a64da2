import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTextoGrande } from './larguras';

/** Fields that share a row; where larger texts would be cut in it, they stand one below the other. */
export function LadoALado({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const flexDirection = useTextoGrande() ? 'column' : 'row';
  return <View style={[{ flexDirection, gap: 8 }, style]}>{children}</View>;
}
