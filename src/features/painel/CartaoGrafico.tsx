import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

export function CartaoGrafico({
  sobretitulo,
  titulo,
  children,
}: {
  sobretitulo: string;
  titulo: string;
  children: ReactNode;
}) {
  return (
    <View style={estilos.cartao}>
      <Texto papel="status" cor={cores.destaque} style={estilos.sobretitulo}>
        {sobretitulo}
      </Texto>
      <Texto papel="subrotulo" style={estilos.titulo}>
        {titulo}
      </Texto>
      {children}
    </View>
  );
}

const estilos = StyleSheet.create({
  cartao: {
    flexGrow: 1,
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.indicador,
    padding: 12,
  },
  sobretitulo: { lineHeight: 16 },
  titulo: { lineHeight: 16, marginTop: 2 },
});
