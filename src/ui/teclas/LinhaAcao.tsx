import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icone, type NomeIcone } from '../Icone';
import { Petala } from '../Petala';
import { Rodinha } from '../Rodinha';
import { cores, tons, type Tom } from '../tema';
import { Texto } from '../Texto';
import { Toque } from './Toque';

interface Props {
  icone: NomeIcone;
  tom: Tom;
  sobretitulo?: string;
  titulo: string;
  apoio?: string;
  /** Before the arrow: a figure, a state. */
  valor?: ReactNode;
  /** `valor` stands in the arrow's place. */
  semSeta?: boolean;
  /** What it leads to is on its way. */
  ocupado?: boolean;
  desabilitado?: boolean;
  /** Read out, where `valor` says more than the texts. */
  rotulo?: string;
  aoTocar: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A way to somewhere that says why to go there. */
export function LinhaAcao({
  icone,
  tom,
  sobretitulo,
  titulo,
  apoio,
  valor,
  semSeta,
  ocupado,
  desabilitado,
  rotulo = [titulo, apoio].filter(Boolean).join(', '),
  aoTocar,
  style,
}: Props) {
  return (
    <Toque
      rotulo={rotulo}
      ocupado={ocupado}
      desabilitado={desabilitado}
      onPress={aoTocar}
      style={[estilos.linha, desabilitado && estilos.apagada, style]}
    >
      <Petala icone={icone} fundo={tons[tom].fundo} cor={tons[tom].forte} />
      <View style={estilos.textos}>
        {sobretitulo && <Texto papel="sobretitulo">{sobretitulo}</Texto>}
        <Texto papel="tituloCartao" linhas={sobretitulo ? 1 : undefined}>
          {titulo}
        </Texto>
        {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
      </View>
      {valor}
      {ocupado ? (
        <Rodinha tamanho={18} />
      ) : (
        !semSeta && <Icone nome="chevron-forward" tamanho={18} cor={cores.sutil} />
      )}
    </Toque>
  );
}

const estilos = StyleSheet.create({
  linha: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8 },
  apagada: { opacity: 0.5 },
  textos: { flex: 1, minWidth: 0 },
});
