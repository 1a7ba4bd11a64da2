/*
 * Shows one highlight as a 4:5 picture with an optional badge over it and a title and text below.
 * An empty string leaves its element out, which matters because mesclarDestaques blanks the texts
 * that only repeat the built-in ones.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { Imagem } from '@/ui/Imagem';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { SlideDestaque } from './destaques';

const ALTURA_MAXIMA = 490;

/** The picture takes the height that the texts leave. */
export function Slide({ slide }: { slide: SlideDestaque }) {
  // The 32 leaves 16 free on each side, and 1.25 turns the remaining width into the height of a
  // 4:5 frame. A window 390 wide gives 358 × 1.25 = 447.5; from 424 up the result stays at 490.
  const altura = Math.min(ALTURA_MAXIMA, (useWindowDimensions().width - 32) * 1.25);
  return (
    <View style={estilos.slide}>
      <View style={[estilos.quadro, { flexBasis: altura }]}>
        <Imagem
          source={slide.imagem}
          contentFit="cover"
          recyclingKey={slide.id}
          style={StyleSheet.absoluteFill}
          accessible={false}
        />
        {slide.kicker !== '' && (
          <View style={estilos.selo}>
            <Icone nome={slide.icone} tamanho={16} cor={cores.iconeEscolhido} />
            <Texto papel="sobretitulo" cor={cores.marinho} linhas={1} style={estilos.encolhe}>
              {slide.kicker}
            </Texto>
          </View>
        )}
      </View>
      <View style={estilos.textos}>
        {slide.titulo !== '' && (
          <Texto papel="tituloTela" centro titulo style={estilos.titulo}>
            {slide.titulo}
          </Texto>
        )}
        {slide.texto !== '' && (
          <Texto papel="mensagem" centro style={estilos.texto}>
            {slide.texto}
          </Texto>
        )}
      </View>
    </View>
  );
}

/**
 * The computed height is only a flex basis: the frame may shrink to 160 when the texts need room,
 * and aspectRatio then narrows it to 128.
 */
const estilos = StyleSheet.create({
  slide: { flex: 1, alignItems: 'center', overflow: 'hidden' },
  quadro: {
    flexShrink: 1,
    minHeight: 160,
    aspectRatio: 4 / 5,
    borderRadius: raios.dialogo,
    overflow: 'hidden',
    backgroundColor: cores.escolhido,
  },
  selo: {
    alignSelf: 'flex-start',
    minHeight: 32,
    margin: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 4,
    paddingLeft: 10,
    paddingRight: 14,
    borderRadius: 16,
    backgroundColor: cores.branco,
  },
  encolhe: { flexShrink: 1 },
  textos: { alignItems: 'center', gap: 8, paddingTop: 28, paddingHorizontal: 24 },
  titulo: { maxWidth: 306, lineHeight: 32 },
  texto: { maxWidth: 320 },
});
