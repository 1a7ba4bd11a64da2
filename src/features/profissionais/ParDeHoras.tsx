/*
 * Sets two time fields in a row, with an optional arrow over the seam, and supplies the typed
 * field that can stand there. The field keeps no state: each change passes through `mascararHora`
 * before the owner gets it, and shows once it returns as `valor`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { mascararHora } from '@/lib/datas';
import { Campo } from '@/ui/campos/Campo';
import { Icone } from '@/ui/Icone';
import { cores } from '@/ui/tema';

/** Two times side by side, from one to the other. */
export function ParDeHoras({ seta, children }: { seta?: boolean; children: ReactNode }) {
  return (
    <View style={estilos.par}>
      {children}
      {seta && (
        <View style={estilos.seta}>
          <Icone nome="arrow-forward" tamanho={16} cor={cores.destaque} />
        </View>
      )}
    </View>
  );
}

interface Props {
  rotulo: string;
  valor: string;
  aoMudar: (hora: string) => void;
  dica?: string;
}

/** A time that is typed: its four digits are enough. */
export function CampoHoraDigitada({ rotulo, valor, aoMudar, dica }: Props) {
  return (
    <Campo
      rotulo={rotulo}
      valor={valor}
      aoMudar={(texto) => aoMudar(mascararHora(texto))}
      dica={dica}
      keyboardType="number-pad"
      selectTextOnFocus
      style={estilos.campo}
    />
  );
}

/**
 * The arrow is absolute, so it takes no width from the fields. Its margin of -14, half of 28,
 * centres it: in a row 300 wide it spans 136 to 164.
 */
const estilos = StyleSheet.create({
  par: { flexDirection: 'row', gap: 8 },
  campo: { flex: 1, minWidth: 0 },
  seta: {
    position: 'absolute',
    left: '50%',
    top: 16,
    width: 28,
    height: 28,
    marginLeft: -14,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
    pointerEvents: 'none',
  },
});
