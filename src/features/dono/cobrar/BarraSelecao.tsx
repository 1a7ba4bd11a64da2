/*
 * Draws the bar that counts the selected companies, with one key to clear the selection and one to
 * go on to charging. Its only state is the animation value; the count and both actions belong to
 * the parent. It slides in when it mounts and has no hidden form, so the parent shows and hides it
 * by mounting and unmounting it.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { contar } from '@/lib/texto';
import { Gradiente } from '@/ui/Gradiente';
import { Icone } from '@/ui/Icone';
import { querMenosMovimento, useNativeDriver } from '@/ui/base/plataforma';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

interface Props {
  quantas: number;
  aoLimpar: () => void;
  aoCobrar: () => void;
}

/**
 * How far below its resting place the bar starts. A bar taller than this would already show its
 * top when the slide begins.
 */
const ALTURA = 104;

/** What happens with the companies that were ticked. It slides up from behind the tabs with the first one. */
export function BarraSelecao({ quantas, aoLimpar, aoCobrar }: Props) {
  // The initialiser runs once, so a new count redraws the text without starting the slide again.
  // With reduced motion the value begins at 0, and the timing below goes from 0 to 0, which shows
  // no movement.
  const [translateY] = useState(() => new Animated.Value(querMenosMovimento() ? 0 : ALTURA));
  useEffect(() => {
    Animated.timing(translateY, { toValue: 0, duration: 220, useNativeDriver }).start();
  }, [translateY]);
  return (
    <Animated.View style={[estilos.barra, { transform: [{ translateY }] }]}>
      <View style={estilos.textos}>
        <Texto papel="tituloCartao" cor={cores.branco} accessibilityLiveRegion="polite">
          {contar(quantas, 'empresa selecionada', 'empresas selecionadas')}
        </Texto>
        <Toque rotulo="Limpar seleção" altura={24} onPress={aoLimpar} style={estilos.limpar}>
          <Texto papel="subrotulo" cor={cores.destaqueSobreMarinho}>
            Limpar seleção
          </Texto>
        </Toque>
      </View>
      <Toque rotulo="Cobrar empresas selecionadas" onPress={aoCobrar} style={estilos.tecla}>
        <Gradiente tipo="marca" style={estilos.aro} />
        <View style={estilos.face}>
          <Texto papel="botao">Cobrar</Texto>
          <Icone nome="arrow-forward" tamanho={20} />
        </View>
      </Toque>
    </Animated.View>
  );
}

/**
 * `barra` is pulled up by its own corner radius, so its rounded top lies over the end of the
 * content above it.
 */
const estilos = StyleSheet.create({
  barra: {
    marginTop: -raios.hero,
    borderTopLeftRadius: raios.hero,
    borderTopRightRadius: raios.hero,
    paddingTop: 12,
    paddingHorizontal: 16,
    // The tabs' round shoulders lie over its foot.
    paddingBottom: raios.hero + 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    backgroundColor: cores.marinho,
  },
  textos: { flex: 1, minWidth: 0 },
  limpar: { alignSelf: 'flex-start', minHeight: 24, justifyContent: 'center' },
  tecla: { minHeight: 52, paddingBottom: 4 },
  aro: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 40, borderRadius: raios.botao },
  face: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 20,
    borderRadius: raios.botao,
    backgroundColor: cores.cartao,
  },
});
