/*
 * Draws a `Texto` whose role follows `type` and whose colour follows the device's scheme; anything
 * but 'dark', null included, counts as light.
 */
import type { ComponentProps } from 'react';
import { useColorScheme } from 'react-native';

import { cores, type Papel } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

const papeis = {
  default: 'corpo',
  defaultSemiBold: 'rotulo',
  title: 'boasVindas',
  subtitle: 'tituloSecao',
  link: 'chip',
} as const satisfies Record<string, Papel>;

type Props = Omit<ComponentProps<typeof Texto>, 'papel' | 'cor'> & {
  type?: keyof typeof papeis;
  lightColor?: string;
  darkColor?: string;
};

/** A text that follows the device's light or dark theme. */
export function ThemedText({ type = 'default', lightColor, darkColor, ...resto }: Props) {
  const escuro = useColorScheme() === 'dark';
  const padrao = type === 'link' ? cores.destaque : cores.texto;
  // Each override counts in its own scheme only: with just `lightColor` given, a dark device still
  // shows `marca` for a link and `branco` otherwise.
  const cor = escuro ? (darkColor ?? (type === 'link' ? cores.marca : cores.branco)) : (lightColor ?? padrao);
  return <Texto papel={papeis[type]} cor={cor} titulo={type === 'title'} {...resto} />;
}
