import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { semFoco } from '@/ui/base/plataforma';

/**
 * A page that keeps its searches, its filters and its place while another one shows. It is built when it is first
 * opened. While it is away nothing is drawn on it, but it keeps its size: a list that loses it loses its place.
 */
export function Guardada({ aberta, children }: { aberta: boolean; children: ReactNode }) {
  const [ultima, setUltima] = useState<ReactNode>(null);
  if (aberta && ultima !== children) setUltima(children);
  if (!aberta && !ultima) return null;
  return (
    <View
      aria-hidden={!aberta}
      importantForAccessibility={aberta ? 'auto' : 'no-hide-descendants'}
      style={aberta ? estilos.aberta : [estilos.guardada, semFoco]}
    >
      {aberta ? children : ultima}
    </View>
  );
}

const estilos = StyleSheet.create({
  aberta: { flex: 1 },
  guardada: { ...StyleSheet.absoluteFill, opacity: 0, pointerEvents: 'none' },
});
