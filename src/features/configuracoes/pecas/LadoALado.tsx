import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Two fields on one line. */
export const LadoALado = ({ children }: { children: ReactNode }) => (
  <View style={estilos.linha}>{children}</View>
);

export const lados = StyleSheet.create({
  largo: { flex: 1, minWidth: 0 },
  /** Half the line, or all of it where a phone wouldn't fit into half. */
  metade: { flexGrow: 1, flexShrink: 1, flexBasis: 150, minWidth: 0 },
  estreito: { width: 96 },
});

const estilos = StyleSheet.create({ linha: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
