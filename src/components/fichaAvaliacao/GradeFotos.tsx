/*
 * Lays out a form's photos as a grid and opens the pressed one in a full-screen viewer. The id of
 * the open photo is the single piece of state: pressing a photo sets it, closing the viewer sets
 * it back to null, and the viewer derives both its visibility and its picture from it. Removal is
 * left to the caller through aoRemover; the grid redraws from the ficha it receives next.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Ficha, SessaoFichas } from '@/services/fichas';
import { Icone } from '@/ui/Icone';
import { Sobreposicao } from '@/ui/janelas/Sobreposicao';
import { cores, petala } from '@/ui/tema';
import { Toque } from '@/ui/teclas/Toque';

import { FotoPrivada } from './FotoPrivada';

interface Props {
  sessao: SessaoFichas;
  ficha: Ficha;
  /** Without it the photos can only be looked at. */
  aoRemover?: (fotoId: number) => void;
  /**
   * Disables the remove buttons while the caller is working; photos can still be opened.
   */
  ocupado?: boolean;
}

/** The form's photos, three a row; one fills the screen when it is pressed. */
export function GradeFotos({ sessao, ficha, aoRemover, ocupado }: Props) {
  // Holds the photo's id and not its position, so a change in the list can't make it point at
  // another photo.
  const [fotoAberta, setFotoAberta] = useState<number | null>(null);
  // A form without a list gives an empty grid. In each cell the icon is drawn first and the photo
  // laid over it, so the icon is what shows until the picture arrives.
  const fotos = ficha.fotos ?? [];
  return (
    <View style={estilos.grade}>
      {fotos.map(({ id }, i) => (
        <View key={id} style={estilos.celula}>
          <Toque rotulo={`Ver foto ${i + 1}`} onPress={() => setFotoAberta(id)} style={estilos.foto}>
            <Icone nome="image-outline" tamanho={28} cor={cores.sutil} />
            <FotoPrivada sessao={sessao} fichaId={ficha.id} fotoId={id} style={StyleSheet.absoluteFill} />
          </Toque>
          {aoRemover && (
            <Toque
              rotulo="Remover foto"
              altura={28}
              desabilitado={ocupado}
              onPress={() => aoRemover(id)}
              style={estilos.remover}
            >
              <Icone nome="close" tamanho={18} cor={cores.branco} />
            </Toque>
          )}
        </View>
      ))}
      <VisorFoto
        sessao={sessao}
        fichaId={ficha.id}
        fotoId={fotoAberta}
        aoFechar={() => setFotoAberta(null)}
      />
    </View>
  );
}

/**
 * Stays mounted and is driven by fotoId alone: null hides the overlay and removes the photo inside
 * it. The whole surface is the close button, and the cross is just a visual cue within it, without
 * a press handler of its own.
 */
function VisorFoto({
  sessao,
  fichaId,
  fotoId,
  aoFechar,
}: {
  sessao: SessaoFichas;
  fichaId: number;
  fotoId: number | null;
  aoFechar: () => void;
}) {
  // Added to the cross's top offset so it clears the status bar or notch: an inset of 47 places it
  // at 47 + 12 = 59.
  const insets = useSafeAreaInsets();
  // Follows rotation and window resizing. The photo gets the full width and 80% of the height, so
  // an 800-high window gives it 640, and inteira fits the whole picture within that box.
  const { width, height } = useWindowDimensions();
  return (
    <Sobreposicao rotulo="Foto da ficha" lugar="centro" visivel={fotoId !== null} aoPedirFechar={aoFechar}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Fechar foto"
        onPress={aoFechar}
        style={estilos.visor}
      >
        {fotoId !== null && (
          <FotoPrivada
            key={fotoId}
            inteira
            sessao={sessao}
            fichaId={fichaId}
            fotoId={fotoId}
            rotulo="Foto da ficha"
            style={{ width, height: height * 0.8 }}
          />
        )}
        <View style={[estilos.fechar, { top: insets.top + 12 }]}>
          <Icone nome="close" tamanho={24} cor={cores.branco} />
        </View>
      </Pressable>
    </Sobreposicao>
  );
}

/**
 * Three cells of 33.333% add up to 99.999%, just under the full row; a rounder 34% would make 102%
 * and wrap after two. The grid's -4 side margins cancel the 4 of padding in the outer cells, so
 * the photos line up with the content around them. In foto, overflow hidden is what clips the
 * absolutely filled picture to the petal shape.
 */
const estilos = StyleSheet.create({
  grade: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4 },
  celula: { width: '33.333%', padding: 4 },
  foto: {
    aspectRatio: 1,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.esqueleto,
    ...petala(60),
  },
  remover: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.veu,
  },
  visor: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(3, 10, 26, 0.94)',
  },
  fechar: {
    position: 'absolute',
    right: 16,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.vidro,
  },
});
