import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Imagem } from './Imagem';
import { cores, petala } from './tema';
import { Texto } from './Texto';

type Props = {
  /** A picture's address, or a bundled picture. Without one, or when it doesn't load, the initials show. */
  fonte?: string | number | null;
  iniciais?: string;
  tamanho?: number;
  fundo?: string;
  corIniciais?: string;
  /** A full circle instead of a petal. */
  redonda?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Who or what a row is about. It only decorates: the name is written beside it. */
export function Foto({
  fonte,
  iniciais = '',
  tamanho = 44,
  fundo = cores.fundoIniciais,
  corIniciais = cores.iniciais,
  redonda,
  style,
}: Props) {
  const [falhou, setFalhou] = useState<Props['fonte']>(null);
  return (
    <View
      style={[
        {
          width: tamanho,
          height: tamanho,
          overflow: 'hidden',
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: fundo,
        },
        redonda ? { borderRadius: tamanho / 2 } : petala(tamanho),
        style,
      ]}
    >
      {(!fonte || falhou === fonte) && (
        <Texto
          papel="nome"
          cor={corIniciais}
          maxFontSizeMultiplier={1}
          aria-hidden
          style={{
            fontSize: Math.max(12, Math.round(tamanho * 0.36)),
            lineHeight: Math.round(tamanho * 0.48),
          }}
        >
          {iniciais}
        </Texto>
      )}
      {fonte ? (
        <Imagem
          source={fonte}
          recyclingKey={String(fonte)}
          contentFit="cover"
          transition={120}
          onError={() => setFalhou(fonte)}
          onLoad={() => setFalhou(null)}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </View>
  );
}
