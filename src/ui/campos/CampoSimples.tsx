/*
 * A bare text input that passes its text through comoDigitado both when showing it and when
 * reporting it. Each change first calls what useMexer gave, then the parent's aoMudar.
 */
import { TextInput, type TextInputProps } from 'react-native';
import { comoDigitado } from '@/lib/texto';
import { nomeDepois } from './Campo';
import { useMexer } from '../base/janelas';
import { cores, papeis } from '../tema';

/**
 * These go in as valor, aoMudar and dica. They are barred here because `resto` is spread after
 * them and would replace the handler below.
 */
type Props = Omit<
  TextInputProps,
  'value' | 'onChangeText' | 'placeholder' | 'multiline' | 'secureTextEntry'
> & {
  rotulo: string;
  valor: string;
  aoMudar: (texto: string) => void;
  dica?: string;
};

/** Typing without a frame of its own, inside a cell that has one. */
export function CampoSimples({ rotulo, valor, aoMudar, dica, style, ...resto }: Props) {
  const mexer = useMexer();
  return (
    <TextInput
      accessibilityLabel={rotulo}
      accessibilityHint={nomeDepois(rotulo, valor, dica)}
      value={comoDigitado(valor)}
      onChangeText={(texto) => {
        mexer();
        aoMudar(comoDigitado(texto));
      }}
      placeholder={dica}
      placeholderTextColor={cores.sutil}
      maxFontSizeMultiplier={1.25}
      {...resto}
      style={[
        papeis.corpo,
        { padding: 0, lineHeight: undefined, includeFontPadding: false, outlineWidth: 0 },
        style,
      ]}
    />
  );
}
