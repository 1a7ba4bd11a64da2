import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { cores } from './tema';

export type NomeIcone = ComponentProps<typeof Ionicons>['name'];

/** An icon that the service names, or the reserve where the set has none of that name. */
export const iconeOu = (nome: unknown, reserva: NomeIcone): NomeIcone => {
  const limpo = typeof nome === 'string' ? nome.trim() : '';
  return Object.hasOwn(Ionicons.glyphMap, limpo) ? (limpo as NomeIcone) : reserva;
};

type Props = { nome: NomeIcone; tamanho?: number; cor?: string };

/** Decoration: what it means is said by the text or the label beside it. */
export function Icone({ nome, tamanho = 22, cor = cores.marinho }: Props) {
  return (
    <Ionicons
      name={nome}
      size={tamanho}
      color={cor}
      allowFontScaling={false}
      accessible={false}
      aria-hidden
      importantForAccessibility="no"
      style={{ lineHeight: tamanho, width: tamanho, height: tamanho, includeFontPadding: false }}
    />
  );
}
