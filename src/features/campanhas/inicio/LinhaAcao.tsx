import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { cores, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

interface Props {
  icone: NomeIcone;
  tom: Tom;
  sobretitulo?: string;
  titulo: string;
  apoio: string;
  /** Before the arrow: a figure. */
  valor?: ReactNode;
  desabilitada?: boolean;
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
  desabilitada,
  aoTocar,
  style,
}: Props) {
  return (
    <Toque
      rotulo={`${titulo}, ${apoio}`}
      desabilitado={desabilitada}
      onPress={aoTocar}
      style={[estilos.linha, desabilitada && estilos.apagada, style]}
    >
      <Petala icone={icone} fundo={tons[tom].fundo} cor={tons[tom].forte} />
      <View style={estilos.textos}>
        {sobretitulo && <Texto papel="sobretitulo">{sobretitulo}</Texto>}
        <Texto papel="tituloCartao" linhas={sobretitulo ? 1 : undefined}>
          {titulo}
        </Texto>
        <Texto papel="apoio">{apoio}</Texto>
      </View>
      {valor}
      <Icone nome="chevron-forward" tamanho={18} cor={cores.sutil} />
    </Toque>
  );
}

const estilos = StyleSheet.create({
  linha: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8 },
  apagada: { opacity: 0.5 },
  textos: { flex: 1, minWidth: 0 },
});
