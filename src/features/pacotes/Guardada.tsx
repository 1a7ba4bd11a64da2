import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

/**
 * A page that keeps its searches, its filters and its place while another one shows. It is built when it is first
 * opened.
 */
export function Guardada({ aberta, children }: { aberta: boolean; children: ReactNode }) {
  const [vista, setVista] = useState(aberta);
  if (aberta && !vista) setVista(true);
  if (!vista && !aberta) return null;
  return <View style={{ flex: 1, display: aberta ? 'flex' : 'none' }}>{children}</View>;
}
