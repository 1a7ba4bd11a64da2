import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { NiviAvatar } from '@/components/NiviAvatar';
import { Gradiente } from '@/ui/Gradiente';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

/** A bold run within what Nivi says. */
export const B = ({ children }: { children: ReactNode }) => (
  <Texto papel="mensagem" peso={700} cor={cores.marinho} style={estilos.texto}>
    {children}
  </Texto>
);

/** Nivi beside what she says. */
export function Fala({ children }: { children: ReactNode }) {
  return (
    <View style={estilos.linha}>
      <NiviAvatar tamanho={40} />
      <Gradiente tipo="hero" style={estilos.balao}>
        <Texto papel="mensagem" cor={cores.apoioHero} style={estilos.texto}>
          {children}
        </Texto>
      </Gradiente>
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  balao: {
    flex: 1,
    minWidth: 0,
    paddingTop: 12,
    paddingBottom: 13,
    paddingHorizontal: 16,
    borderRadius: 20,
    borderBottomLeftRadius: 6,
  },
  texto: { lineHeight: 23 },
});
