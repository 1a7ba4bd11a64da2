/*
 * Draws a coloured strip with an icon, a text and, if it can be closed, a cross. It keeps no
 * state: `aoFechar` only reports the tap, and the caller takes the strip away. Screen readers get
 * it as an alert, announced politely.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Icone } from './Icone';
import { cores, mensagens, type TipoMensagem } from './tema';
import { Texto } from './Texto';
import { Toque } from './Toque';

type Props = {
  /** "neutra": something under way. */
  tipo: TipoMensagem | 'neutra';
  texto: string;
  /**
   * Without it there is no cross, and the right padding is 14 instead of 0.
   */
  aoFechar?: () => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * Has the same three fields that are read from `mensagens`, so the drawing needs no case of its
 * own for it.
 */
const NEUTRA = { fundo: cores.quieto, texto: cores.apoio, icone: 'time-outline' } as const;

/** A message that stays in the page until it is closed. */
export function FaixaMensagem({ tipo, texto, aoFechar, style }: Props) {
  const cor = tipo === 'neutra' ? NEUTRA : mensagens[tipo];
  return (
    <View
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={[
        {
          minHeight: 48,
          borderRadius: 16,
          backgroundColor: cor.fundo,
          paddingVertical: 4,
          paddingLeft: 14,
          paddingRight: aoFechar ? 0 : 14,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 10,
        },
        style,
      ]}
    >
      <Icone nome={cor.icone} tamanho={22} cor={cor.texto} />
      <Texto papel="chip" cor={cor.texto} style={{ flex: 1, lineHeight: 18, paddingVertical: 6 }}>
        {texto}
      </Texto>
      {aoFechar && (
        <Toque
          rotulo="Fechar mensagem"
          altura={40}
          onPress={aoFechar}
          style={{ width: 44, height: 40, alignItems: 'center', justifyContent: 'center' }}
        >
          <Icone nome="close" tamanho={20} cor={cor.texto} />
        </Toque>
      )}
    </View>
  );
}
