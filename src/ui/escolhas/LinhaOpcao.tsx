import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Icone, type NomeIcone } from '../Icone';
import { Petala } from '../Petala';
import { cores } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type Props = {
  titulo: string;
  apoio?: string;
  icone?: NomeIcone;
  /** In place of the icon: a photo (44). */
  antes?: ReactNode;
  /** In place of the arrow or the tick: a value, a pill. */
  depois?: ReactNode;
  /** `undefined`: the row leads somewhere. True or false: it is one of a choice. */
  escolhido?: boolean;
  desabilitado?: boolean;
  aoTocar?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A 52 high row: an option of a choice, or a way to somewhere. */
export function LinhaOpcao({
  titulo,
  apoio,
  icone,
  antes,
  depois,
  escolhido,
  desabilitado,
  aoTocar,
  style,
}: Props) {
  const ehEscolha = escolhido !== undefined;
  return (
    <Toque
      papel={ehEscolha ? 'radio' : 'button'}
      rotulo={apoio ? `${titulo}, ${apoio}` : titulo}
      marcado={escolhido}
      desabilitado={desabilitado}
      onPress={aoTocar}
      style={[
        {
          minHeight: 52,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 12,
          paddingHorizontal: 10,
          paddingVertical: 4,
          borderRadius: 18,
          opacity: desabilitado ? 0.55 : 1,
        },
        escolhido && { backgroundColor: cores.escolhido },
        style,
      ]}
    >
      {antes ??
        (icone && (
          <Petala icone={icone} fundo={escolhido ? cores.cartao : cores.quieto} cor={cores.marinho} />
        ))}
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="campo" peso={escolhido ? 700 : 500} cor={cores.marinho}>
          {titulo}
        </Texto>
        {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
      </View>
      {depois ??
        (escolhido ? (
          <Icone nome="checkmark" tamanho={24} cor={cores.iconeEscolhido} />
        ) : ehEscolha ? null : (
          aoTocar && <Icone nome="chevron-forward" tamanho={18} cor={cores.sutil} />
        ))}
    </Toque>
  );
}
