import type { StyleProp, ViewStyle } from 'react-native';

import { Icone, type NomeIcone } from '../Icone';
import { Rodinha } from '../Rodinha';
import { cores, raios } from '../tema';
import { Texto } from '../Texto';
import { Toque } from './Toque';

type Props = {
  texto: string;
  icone?: NomeIcone;
  cor?: string;
  /** Where the icon has a colour of its own. */
  corIcone?: string;
  /** White with a line: the way beside the first one. */
  contorno?: boolean;
  /** One of several that share their row's width. */
  reparte?: boolean;
  /** 36 high, for one row of several; the finger still has its 44. */
  baixa?: boolean;
  ocupado?: boolean;
  desabilitado?: boolean;
  aoTocar: () => void;
  /** Read out, where the text alone doesn't tell whom it is about. */
  rotulo?: string;
  style?: StyleProp<ViewStyle>;
};

/** A tinted key within a card, its icon beside the word. `TeclaCartao` has it above, for four in a row. */
export function TeclaLarga({
  texto,
  icone,
  cor = cores.marinho,
  corIcone = cor,
  contorno,
  reparte,
  baixa,
  ocupado,
  desabilitado,
  aoTocar,
  rotulo = texto,
  style,
}: Props) {
  const altura = baixa ? 36 : 44;
  return (
    <Toque
      rotulo={rotulo}
      ocupado={ocupado}
      desabilitado={desabilitado}
      altura={altura}
      onPress={aoTocar}
      style={[
        {
          minHeight: altura,
          paddingHorizontal: reparte ? 8 : 12,
          paddingVertical: 4,
          borderRadius: raios.tecla,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
          gap: 7,
          backgroundColor: cores.proximoPasso,
        },
        reparte && { flex: 1 },
        contorno && { backgroundColor: cores.cartao, borderWidth: 1, borderColor: cores.linhaCampo },
        style,
        desabilitado && { backgroundColor: cores.desligado, borderColor: cores.desligado },
      ]}
    >
      {ocupado ? (
        <Rodinha tamanho={18} cor={cor} />
      ) : (
        icone && <Icone nome={icone} tamanho={18} cor={desabilitado ? cores.textoDesligado : corIcone} />
      )}
      <Texto
        papel={baixa ? 'subrotulo' : 'rotulo'}
        cor={desabilitado ? cores.textoDesligado : cor}
        linhas={2}
        centro
        style={{ flexShrink: 1 }}
      >
        {texto}
      </Texto>
    </Toque>
  );
}
