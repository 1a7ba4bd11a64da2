/*
 * Draws the hero in the page's proportions: the picture, or a gradient of the theme's colours
 * where there is none, under two layers of shade. `imagemDoHero` decides which picture a frame
 * gets and whether the phone has to borrow, and is exported so that the notes around the frame
 * follow the same rule. A borrowing phone gets a text panel instead, as its crop depends on the
 * phone's width.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { resolverUrlArquivo } from '@/services/configuracoes';
import { Imagem } from '@/ui/Imagem';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { corHexComAlpha, sanitizarCorHex } from '../cores';
import type { ConfiguracaoEditada } from './configuracao';
import type { TemaEditado } from './tema';
import type { TipoHero } from './useImagensLanding';

/** What the page's hero is made of. */
export interface Hero {
  tema: TemaEditado;
  config: ConfiguracaoEditada;
  /**
   * The last picture tried, after the configuration's and the theme's.
   */
  capa: string;
  /**
   * Null: the gradient falls back on fixed colours.
   */
  coresDiduramento: Record<'cor_primaria' | 'cor_secundaria', string> | null;
}

/** The picture of a frame; a phone without its own takes the other one, cropped by the page as it comes. */
export function imagemDoHero({ tema, config, capa }: Hero, tipo: TipoHero) {
  // The first that isn't blank wins, in this order; undefined if all of them are. The phone's
  // picture has no such list.
  const web = [config.hero_png_url, tema.hero_fg_url, tema.hero_bg_url, capa].find((url) => url.trim());
  const mobile = config.hero_mobile_url.trim();
  // `emprestada` needs a picture to borrow. With none at all it is false, and the phone shows the
  // gradient like the computer.
  return {
    imagem: resolverUrlArquivo(tipo === 'web' ? web : mobile),
    emprestada: tipo === 'mobile' && !mobile && Boolean(web),
  };
}

/** The hero as the page frames it, with both of its layers. */
export function QuadroHero({ hero, tipo }: { hero: Hero; tipo: TipoHero }) {
  const { tema, coresDiduramento } = hero;
  const { imagem, emprestada } = imagemDoHero(hero, tipo);
  // Leaves before the layers are drawn, so the panel's text isn't shaded.
  if (emprestada) {
    return (
      <View style={[estilos.quadro, estilos.mobile, estilos.painel]}>
        <Texto papel="status" centro>
          Sem arte MOBILE própria
        </Texto>
        <Texto papel="dica" centro>
          A Landing usa a WEB como fallback e o crop varia conforme a largura do celular.
        </Texto>
      </View>
    );
  }
  const cor = sanitizarCorHex(tema.hero_overlay_color, '#2f0f1f');
  // The strength at the left edge, fading out to the right. At 0.5 the four stops are 0.5, 0.36,
  // 0.14 and 0, placed at 0, 44, 68 and 100% of the width.
  const geral = tema.hero_overlay_opacidade;
  // The strength at the bottom edge, in black. The first two stops are both clear, so the upper
  // 42% stays free of it; at 0.6 it reaches about 0.25 at 72% of the height and 0.6 at the bottom.
  const sombra = tema.hero_sombra_inferior_opacidade;
  return (
    <View style={[estilos.quadro, estilos[tipo]]}>
      {imagem ? (
        <Imagem source={imagem} contentFit="cover" transition={120} style={StyleSheet.absoluteFill} />
      ) : (
        <LinearGradient
          colors={[
            sanitizarCorHex(tema.cor_primaria, coresDiduramento?.cor_primaria ?? '#8b5cf6'),
            sanitizarCorHex(tema.cor_secundaria, coresDiduramento?.cor_secundaria ?? '#c4b5fd'),
          ]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <LinearGradient
        colors={[
          corHexComAlpha(cor, geral),
          corHexComAlpha(cor, geral * 0.72),
          corHexComAlpha(cor, geral * 0.28),
          corHexComAlpha(cor, 0),
        ]}
        locations={[0, 0.44, 0.68, 1]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient
        colors={[
          corHexComAlpha('#000000', 0),
          corHexComAlpha('#000000', 0),
          corHexComAlpha('#000000', sombra * 0.42),
          corHexComAlpha('#000000', sombra),
        ]}
        locations={[0, 0.42, 0.72, 1]}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

/**
 * The keys `web` and `mobile` must match `TipoHero`, which picks the style by name. The height
 * follows from the width through `aspectRatio`: a phone frame 150 wide is about 167 high.
 */
const estilos = StyleSheet.create({
  quadro: { width: '100%', overflow: 'hidden' },
  web: { aspectRatio: 1920 / 620, borderRadius: 7 },
  mobile: { aspectRatio: 1080 / 1200, borderTopLeftRadius: 19, borderTopRightRadius: 19 },
  painel: { padding: 10, gap: 4, justifyContent: 'center', backgroundColor: cores.quieto },
});
