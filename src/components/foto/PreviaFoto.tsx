import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Imagem } from '@/ui/Imagem';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  fonte: string;
  /** Read out. */
  rotulo: string;
  ocupado: boolean;
  /** Below the wheel. */
  textoOcupado?: string;
  /** The whole picture with room around it, as a logo needs; without it the picture fills the frame. */
  inteira?: boolean;
  /** In place of a picture that isn't there or doesn't load. */
  vazia: ReactNode;
  style?: StyleProp<ViewStyle>;
  estiloVazia?: StyleProp<ViewStyle>;
}

/** The picture of a field in its frame, or what the frame holds without one. */
export function PreviaFoto({
  fonte,
  rotulo,
  ocupado,
  textoOcupado,
  inteira,
  vazia,
  style,
  estiloVazia,
}: Props) {
  const [quebrada, setQuebrada] = useState('');
  const mostra = fonte !== '' && fonte !== quebrada;
  return (
    <View style={[estilos.moldura, style, !mostra && estiloVazia]}>
      {fonte !== '' && (
        <Imagem
          source={fonte}
          accessible={mostra}
          accessibilityLabel={rotulo}
          contentFit={inteira ? 'contain' : 'cover'}
          transition={120}
          onError={() => setQuebrada(fonte)}
          onLoad={() => setQuebrada('')}
          style={[StyleSheet.absoluteFill, ocupado && estilos.apagada]}
        />
      )}
      {!mostra && !ocupado && vazia}
      {ocupado && <Rodinha tamanho={24} />}
      {ocupado && textoOcupado && <Texto papel="rotulo">{textoOcupado}</Texto>}
    </View>
  );
}

const estilos = StyleSheet.create({
  moldura: {
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.cartao,
  },
  apagada: { opacity: 0.45 },
});
