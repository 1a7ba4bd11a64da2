import { View, type StyleProp, type ViewStyle } from 'react-native';
import { FormaInterruptor } from './Interruptor';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type Props = {
  /** Small capitals above: for a row that is a card of its own. */
  sobretitulo?: string;
  titulo: string;
  apoio?: string;
  /** In a word, before the switch. */
  estado?: string;
  ligado: boolean;
  aoMudar: (ligado: boolean) => void;
  desabilitado?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A setting that is on or off. The whole row can be pressed. */
export function LinhaInterruptor({
  sobretitulo,
  titulo,
  apoio,
  estado,
  ligado,
  aoMudar,
  desabilitado,
  style,
}: Props) {
  return (
    <Toque
      papel="switch"
      rotulo={titulo}
      accessibilityHint={apoio}
      marcado={ligado}
      desabilitado={desabilitado}
      onPress={() => aoMudar(!ligado)}
      style={[
        {
          minHeight: 52,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 12,
          opacity: desabilitado ? 0.55 : 1,
        },
        style,
      ]}
    >
      <View style={{ flex: 1, minWidth: 0 }}>
        {sobretitulo ? <Texto papel="sobretitulo">{sobretitulo}</Texto> : null}
        <Texto papel={sobretitulo ? 'tituloCartao' : 'rotulo'}>{titulo}</Texto>
        {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
      </View>
      {estado ? <Texto papel="rotulo">{estado}</Texto> : null}
      <FormaInterruptor ligado={ligado} />
    </Toque>
  );
}
