import { Children, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTextoGrande } from '../larguras';

/** Fields that share a row; where larger texts would be cut in it, they stand one below the other. */
export function LadoALado({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const empilhados = useTextoGrande();
  return (
    <View style={[{ flexDirection: empilhados ? 'column' : 'row', gap: 8 }, style]}>
      {/* Each as high as it is: what shares a row's width would share the height here. */}
      {empilhados ? Children.map(children, (campo) => campo && <View>{campo}</View>) : children}
    </View>
  );
}
