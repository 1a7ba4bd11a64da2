import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

type Props = { antes: ReactNode; primeira?: boolean; children: ReactNode };

/** A row of the lower sections' cards: a petal, and what it stands for. */
export function LinhaLista({ antes, primeira, children }: Props) {
  return (
    <View style={[estilos.linha, !primeira && estilos.divisa]}>
      {antes}
      <View style={estilos.cresce}>{children}</View>
    </View>
  );
}

type PropsRegistro = Omit<Props, 'children'> & {
  nome: string;
  /** At the right of the name. */
  valor?: string;
  linhas: string[];
  /** A pill at the right: below the value, or in its place. */
  depois?: ReactNode;
};

export function LinhaRegistro({ nome, valor, linhas, depois, ...linha }: PropsRegistro) {
  return (
    <LinhaLista {...linha}>
      <View style={estilos.lado}>
        <Texto papel="rotulo" linhas={2} style={estilos.cresce}>
          {nome}
        </Texto>
        {valor ? (
          <View style={estilos.valor}>
            <Texto papel="rotulo" peso={700} encolher style={estilos.direita}>
              {valor}
            </Texto>
          </View>
        ) : (
          <View style={estilos.noLugar}>{depois}</View>
        )}
      </View>
      <View style={estilos.lado}>
        <View style={estilos.cresce}>
          {linhas.map((texto) => (
            <Texto key={texto} papel="apoio" linhas={2}>
              {texto}
            </Texto>
          ))}
        </View>
        {valor ? depois : null}
      </View>
    </LinhaLista>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  divisa: { borderTopWidth: 1, borderColor: cores.quieto },
  cresce: { flex: 1, minWidth: 0 },
  lado: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  valor: { width: 96 },
  // Higher than the name, without moving it.
  noLugar: { marginVertical: -4 },
  direita: { textAlign: 'right' },
});
