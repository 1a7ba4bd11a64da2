import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { SlideDestaque } from './destaques';

const ALTURA_MAXIMA = 490;

/** `larguraMaxima` leaves room for the texts on a low screen. */
export function Slide({ slide, larguraMaxima }: { slide: SlideDestaque; larguraMaxima: number }) {
  const largura = Math.max(200, Math.min(larguraMaxima, ALTURA_MAXIMA * 0.8));
  return (
    <View style={estilos.slide}>
      <View style={[estilos.quadro, { width: largura, height: largura * 1.25 }]}>
        <Image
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

const estilos = StyleSheet.create({
  slide: { alignItems: 'center' },
  quadro: { borderRadius: raios.dialogo, overflow: 'hidden', backgroundColor: cores.escolhido },
  selo: {
    position: 'absolute',
    left: 14,
    top: 14,
    maxWidth: '90%',
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: 10,
    paddingRight: 14,
    borderRadius: 16,
    backgroundColor: cores.branco,
  },
  encolhe: { flexShrink: 1 },
  textos: { alignItems: 'center', gap: 8, paddingTop: 28, paddingHorizontal: 24 },
  titulo: { maxWidth: 330, lineHeight: 32 },
  texto: { maxWidth: 320 },
});
