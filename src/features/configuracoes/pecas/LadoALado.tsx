import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

/** Two fields on one line. */
export const LadoALado = ({ children }: { children: ReactNode }) => (
  <View style={estilos.linha}>{children}</View>
);

export const lados = StyleSheet.create({
  largo: { flex: 1, minWidth: 0 },
  estreito: { width: 96 },
});

/** Half the line, or all of it where a phone number wouldn't fit into half. */
export function useMetade() {
  const { fontScale } = useWindowDimensions();
  return { flexGrow: 1, flexShrink: 1, flexBasis: 150 * Math.max(1, fontScale), minWidth: 0 };
}

const estilos = StyleSheet.create({ linha: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
