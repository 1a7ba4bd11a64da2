import { View, type StyleProp, type ViewStyle } from 'react-native';
import { cores } from './tema';

type Props = {
  /** How much of the whole, 0 to 1. */
  valor?: number;
  dentes?: number;
  altura?: number;
  cor?: string;
  corVazio?: string;
  /** A colour for each tooth, in place of `valor`: a split payment. */
  coresDentes?: readonly string[];
  /** Without it the comb is decoration beside its figures. */
  rotulo?: string;
  style?: StyleProp<ViewStyle>;
};

/** The comb: how much. One tooth is one equal part. */
export function Pente({
  valor = 0,
  dentes = 20,
  altura = 20,
  cor = cores.marca,
  corVazio = cores.dente,
  coresDentes,
  rotulo,
  style,
}: Props) {
  const parte = Math.min(1, Math.max(0, Number.isFinite(valor) ? valor : 0));
  // Something is never shown as nothing, nor a part as the whole.
  const cheios =
    parte === 0 ? 0 : parte === 1 ? dentes : Math.min(dentes - 1, Math.max(1, Math.round(parte * dentes)));
  const lista = coresDentes ?? Array.from({ length: dentes }, (_, i) => (i < cheios ? cor : corVazio));
  return (
    <View
      accessible={Boolean(rotulo)}
      accessibilityRole={rotulo ? 'progressbar' : undefined}
      accessibilityLabel={rotulo}
      accessibilityValue={rotulo ? { min: 0, max: 100, now: Math.round(parte * 100) } : undefined}
      aria-hidden={!rotulo}
      style={[{ flexDirection: 'row', height: altura, gap: altura > 12 ? 3 : 2 }, style]}
    >
      {lista.map((corDente, i) => (
        <View key={i} style={{ flex: 1, borderRadius: altura > 12 ? 3 : 2, backgroundColor: corDente }} />
      ))}
    </View>
  );
}
