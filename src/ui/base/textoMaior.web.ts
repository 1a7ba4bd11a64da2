import { Dimensions, StyleSheet, Text, TextInput, type TextProps } from 'react-native';

/**
 * A phone whose text is set larger draws every text larger, up to the text's own limit. A browser doesn't: in it
 * `localStorage.texto = 1.3` shows how the app then looks.
 */
const texto = Number(localStorage.getItem('texto') ?? 1);

type Desenho = { render: (props: TextProps & { dataSet?: object }, ref: unknown) => unknown };

function aumentar(peca: unknown) {
  const desenho = peca as Desenho;
  const { render } = desenho;
  desenho.render = (props, ref) => {
    const limite = props.allowFontScaling === false ? 1 : props.maxFontSizeMultiplier;
    const vezes = Math.min(texto, limite ?? texto);
    const { fontSize, lineHeight, letterSpacing } = StyleSheet.flatten(props.style) ?? {};
    const maior = {
      fontSize: fontSize && fontSize * vezes,
      lineHeight: lineHeight && lineHeight * vezes,
      letterSpacing: Number(letterSpacing ?? 0) * vezes,
    };
    return render({ ...props, dataSet: { vezes }, style: [props.style, maior] }, ref);
  };
}

if (texto !== 1) {
  [Text, TextInput].forEach(aumentar);
  const avisar = ({ window }: { window: { fontScale: number } }) => (window.fontScale = texto);
  avisar({ window: Dimensions.get('window') });
  Dimensions.addEventListener('change', avisar);
}
