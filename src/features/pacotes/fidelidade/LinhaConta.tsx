import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  titulo: string;
  /** Below it; empty ones are left out. */
  linhas: readonly string[];
  /** At the right: a key, a pill. */
  aoLado: ReactNode;
  primeira: boolean;
  apagada?: boolean;
  /** What stands at the right belongs to the title, not to the whole row. */
  peloTopo?: boolean;
  /** Below the lines: a key for this row alone. */
  children?: ReactNode;
}

/** A row of an account's card, a line between it and the one above. */
export function LinhaConta({ titulo, linhas, aoLado, primeira, apagada, peloTopo, children }: Props) {
  const cor = apagada ? cores.textoDesligado : undefined;
  return (
    <View style={[estilos.linha, peloTopo && estilos.peloTopo, !primeira && estilos.seguinte]}>
      <View style={estilos.textos}>
        <Texto papel="rotulo" cor={cor}>
          {titulo}
        </Texto>
        {linhas.filter(Boolean).map((linha) => (
          <Texto key={linha} papel="apoio" cor={cor}>
            {linha}
          </Texto>
        ))}
        {children}
      </View>
      {aoLado}
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  peloTopo: { alignItems: 'flex-start' },
  seguinte: { marginTop: 10, paddingTop: 10, borderTopWidth: 1, borderTopColor: cores.linha },
  textos: { flex: 1, minWidth: 0 },
});
