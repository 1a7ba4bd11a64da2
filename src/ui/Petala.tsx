import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Icone, type NomeIcone } from './Icone';
import { cores, petala, type CantoPetala } from './tema';

type Props = {
  icone?: NomeIcone;
  tamanho?: number;
  tamanhoIcone?: number;
  fundo?: string;
  cor?: string;
  canto?: CantoPetala;
  style?: StyleProp<ViewStyle>;
  /** In place of the icon: a number, a letter. */
  children?: ReactNode;
};

/** A petal that only shows: an icon or a number beside its text. */
export function Petala({
  icone,
  tamanho = 44,
  tamanhoIcone = Math.round(tamanho / 2),
  fundo = cores.escolhido,
  cor = cores.iconeEscolhido,
  canto,
  style,
  children,
}: Props) {
  return (
    <View
      style={[
        {
          width: tamanho,
          height: tamanho,
          backgroundColor: fundo,
          alignItems: 'center',
          justifyContent: 'center',
        },
        petala(tamanho, canto),
        style,
      ]}
    >
      {icone ? <Icone nome={icone} tamanho={tamanhoIcone} cor={cor} /> : children}
    </View>
  );
}
