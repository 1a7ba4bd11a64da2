import { useColorScheme, View, type ViewProps } from 'react-native';

import { cores } from '@/ui/tema';

type Props = ViewProps & { lightColor?: string; darkColor?: string };

/** A ground that follows the device's light or dark theme. */
export function ThemedView({ lightColor = cores.branco, darkColor = cores.texto, style, ...resto }: Props) {
  const escuro = useColorScheme() === 'dark';
  return <View style={[{ backgroundColor: escuro ? darkColor : lightColor }, style]} {...resto} />;
}
