import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';

type Props = Pick<
  ComponentProps<typeof Botao>,
  'texto' | 'icone' | 'ocupado' | 'desabilitado' | 'aoTocar'
> & {
  aoCancelar: () => void;
  textoCancelar?: string;
  /** What is under way has to be waited for. */
  preso?: boolean;
};

/** A sheet's two keys: the way back, and what it is there for. */
export const TeclasFolha = ({ aoCancelar, textoCancelar = 'Cancelar', preso, ...tecla }: Props) => (
  <View style={estilos.teclas}>
    <Botao
      variante="secundario"
      texto={textoCancelar}
      desabilitado={preso}
      aoTocar={aoCancelar}
      style={estilos.cancelar}
    />
    <Botao {...tecla} style={estilos.tecla} />
  </View>
);

const estilos = StyleSheet.create({
  teclas: { flexDirection: 'row', gap: 8 },
  cancelar: { flex: 1 },
  tecla: { flex: 1.4 },
});
