import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

/**
 * A page that keeps its searches, its filters and its place while another one shows. It is built when it is first
 * opened, and while it is away nothing is drawn on it.
 */
export function Guardada({ aberta, children }: { aberta: boolean; children: ReactNode }) {
  const [ultima, setUltima] = useState<ReactNode>(null);
  if (aberta && ultima !== children) setUltima(children);
  if (!aberta && !ultima) return null;
  return <View style={{ flex: 1, display: aberta ? 'flex' : 'none' }}>{aberta ? children : ultima}</View>;
}
