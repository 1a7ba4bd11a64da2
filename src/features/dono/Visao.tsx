import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** One of a tab's views: made on its first showing, and kept as it was while another one shows. */
export function Visao({ visivel, children }: { visivel: boolean; children: ReactNode }) {
  const [vista, setVista] = useState(visivel);
  if (visivel && !vista) setVista(true);
  if (!vista) return null;
  return <View style={[estilos.cheia, !visivel && estilos.escondida]}>{children}</View>;
}

const estilos = StyleSheet.create({
  cheia: { flex: 1 },
  escondida: { display: 'none' },
});
