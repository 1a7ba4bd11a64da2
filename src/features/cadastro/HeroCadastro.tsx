/*
 * Draws the coloured top of a sign-up page: a back key beside a badge, the title and subtitle
 * below them, and decorative tiles at the right. It keeps no state and does no navigation; the
 * parent decides what going back means and when the key is locked. Only the screen's width and its
 * insets are read here, and the width decides how many tiles are drawn.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Ladrilho } from '@/ui/desenhos/Ladrilho';
import { Gradiente } from '@/ui/Gradiente';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, espaco, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

export interface PropsHeroCadastro {
  icone: NomeIcone;
  /**
   * Held to one line that may shrink, and kept from growing with the system's font size, so that
   * the badge stays beside the back key.
   */
  selo: string;
  titulo: string;
  subtitulo: string;
  /**
   * `Moldura` passes the hook's `voltar` here: from step 3 it goes to step 2, and from step 1 it
   * leaves for `/cadastrar`.
   */
  aoVoltar: () => void;
  /**
   * Locks the back key. `Moldura` ties it to `enviando`, so nobody steps back while the account is
   * being created.
   */
  parado: boolean;
}

/** Four tiles, one for each kind of business. */
const LADRILHOS = [
  ['tesoura', 'petalas'],
  ['pente', 'clinica'],
] as const;

export function HeroCadastro({ icone, selo, titulo, subtitulo, aoVoltar, parado }: PropsHeroCadastro) {
  const insets = useSafeAreaInsets();
  // On a narrow screen `slice(1)` drops the first tile of each row, which leaves `petalas` and
  // `clinica` in one column and more room for the text; otherwise `slice(0)` keeps all four.
  const estreita = useEstreita();
  return (
    <View style={estilos.hero}>
      <Gradiente tipo="hero" style={[estilos.fundo, { top: -insets.top }]} />
      <View style={estilos.corpo}>
        <View style={estilos.linha}>
          <Tecla
            rotulo="Voltar"
            icone="chevron-back"
            fundo={cores.cartao}
            desabilitado={parado}
            aoTocar={aoVoltar}
          />
          <View style={estilos.selo}>
            <Icone nome={icone} tamanho={14} cor={cores.iconeEscolhido} />
            <Texto
              papel="sobretitulo"
              cor={cores.marinho}
              linhas={1}
              maxFontSizeMultiplier={1}
              style={{ flexShrink: 1 }}
            >
              {selo}
            </Texto>
          </View>
        </View>
        <Texto papel="tituloTela" titulo maxFontSizeMultiplier={1.1} style={estilos.titulo}>
          {titulo}
        </Texto>
        <Texto papel="apoio" cor={cores.apoioHero} maxFontSizeMultiplier={1.1} style={estilos.subtitulo}>
          {subtitulo}
        </Texto>
      </View>
      <View aria-hidden style={estilos.ladrilhos}>
        {LADRILHOS.map((linha) => (
          <View key={linha[0]} style={estilos.fila}>
            {linha.slice(estreita ? 1 : 0).map((nome) => (
              <Ladrilho key={nome} nome={nome} />
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The hero has a minimum height and not a fixed one, so a title that wraps makes it taller.
 * `minWidth: 0` lets the text column shrink beside the tiles, where a long word could otherwise
 * push them out on the web.
 */
const estilos = StyleSheet.create({
  hero: {
    minHeight: 126,
    flexDirection: 'row',
    gap: 8,
    paddingTop: 4,
    paddingBottom: 10,
    paddingHorizontal: espaco.tela,
    overflow: 'hidden',
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
  },
  fundo: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  corpo: { flex: 1, minWidth: 0 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  selo: {
    flexShrink: 1,
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: 8,
    paddingRight: 12,
    borderRadius: 14,
    backgroundColor: cores.cartao,
  },
  titulo: { lineHeight: 30, marginTop: 4 },
  subtitulo: { lineHeight: 17, maxWidth: 270 },
  ladrilhos: { gap: 4 },
  fila: { flexDirection: 'row', justifyContent: 'flex-end', gap: 4 },
});
