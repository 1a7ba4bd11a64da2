/*
 * Sets the hero's two frames on a dark stage, one in a browser window and one in a phone, with a
 * key that leads to the real page. The pictures and layers are drawn by `QuadroHero`; what is here
 * is the surroundings: measures, outlines and notes. Both frames get the same `hero`, so an edit
 * to the theme or the pictures shows in both at once.
 */
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Gradiente } from '@/ui/Gradiente';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { imagemDoHero, QuadroHero, type Hero } from './QuadroHero';

interface Props {
  hero: Hero;
  aoAbrirPagina: () => void;
}

/** The top of the published page, on a computer and on a phone. */
export function PreviaHero({ hero, aoAbrirPagina }: Props) {
  // On a narrow screen the phone gets 140 instead of 160 and loses its right margin, and the key
  // loses its icon, which leaves the browser more room.
  const estreita = useEstreita();
  // Asks the same function as the frame itself, so the note under the stage appears exactly when
  // the phone shows its panel instead of a picture.
  const { emprestada } = imagemDoHero(hero, 'mobile');
  return (
    <View style={estilos.bloco}>
      <Gradiente tipo="hero" style={estilos.palco}>
        <Texto papel="sobretitulo" cor={cores.destaqueHero}>
          Prévia fiel do Hero
        </Texto>
        <Texto papel="tituloCartao" titulo>
          Enquadramento publicado
        </Texto>
        <Texto papel="apoio" cor={cores.apoioHero}>
          Imagem, crop, overlay geral e sombra inferior usam as mesmas proporções da Landing publicada.
        </Texto>
        <View style={estilos.quadros}>
          <View style={estilos.web}>
            <Medidas icone="desktop-outline" nome="WEB" medidas="1920 × 620" proporcao="96:31" />
            <View style={estilos.navegador}>
              <View style={estilos.aba} />
              <QuadroHero hero={hero} tipo="web" />
            </View>
            <View style={estilos.cresce} />
            <Botao
              variante="pequeno"
              icone={estreita ? undefined : 'open-outline'}
              texto="Página real"
              aoTocar={aoAbrirPagina}
            />
          </View>
          <View style={{ width: estreita ? 140 : 160, marginRight: estreita ? 0 : 10 }}>
            <Medidas icone="phone-portrait-outline" nome="MOBILE" medidas="1080 × 1200" proporcao="9:10" />
            <View style={estilos.celular}>
              <QuadroHero hero={hero} tipo="mobile" />
            </View>
          </View>
        </View>
      </Gradiente>
      {emprestada && (
        <Texto papel="dica" style={estilos.nota}>
          Envie uma arte MOBILE para ter preview 1:1 · 9:10
        </Texto>
      )}
      <Texto papel="dica" style={estilos.nota}>
        Esta prévia representa exatamente o enquadramento da imagem e as duas camadas do Hero. Tipografia e
        restante da página devem ser conferidos em “Página real”.
      </Texto>
    </View>
  );
}

interface PropsMedidas {
  icone: NomeIcone;
  nome: string;
  /**
   * Written by hand, as is the proportion: 1920 × 620 divided by 20 is 96:31, and 1080 × 1200
   * divided by 120 is 9:10. The frames take theirs from the styles of `QuadroHero`, so a change
   * there has to be made here too.
   */
  medidas: string;
  proporcao: string;
}

/**
 * The proportion is nested in the text of the measures, so both flow and shrink as one line.
 */
const Medidas = ({ icone, nome, medidas, proporcao }: PropsMedidas) => (
  <View style={estilos.medidas}>
    <View style={estilos.nome}>
      <Icone nome={icone} tamanho={16} cor={cores.destaqueHero} />
      <Texto papel="sobretitulo" cor={cores.destaqueHero}>
        {nome}
      </Texto>
    </View>
    <Texto papel="tecla" cor={cores.apoioHero} encolher>
      {medidas}
      <Texto papel="dica" cor={cores.apoioHero}>
        {` · ${proporcao}`}
      </Texto>
    </Texto>
  </View>
);

/**
 * The stage has no padding at the bottom and the phone no bottom border, so the phone seems to go
 * on below the edge; the browser's column brings its own 14 instead. There `cresce` takes up the
 * spare height and pushes the key down. The small tab lies in the window's top padding: 4 from the
 * top and 3 high, it ends at 7, before the frame begins at 10. The phone's outer radius of 24 less
 * its border of 5 gives 19, the radius of the frame inside.
 */
const estilos = StyleSheet.create({
  bloco: { gap: 8 },
  palco: { borderRadius: raios.cartao, paddingTop: 14, paddingHorizontal: 14, overflow: 'hidden' },
  quadros: { flexDirection: 'row', gap: 16, marginTop: 12 },
  web: { flex: 1, minWidth: 0, paddingBottom: 14 },
  cresce: { flex: 1, minHeight: 8 },
  medidas: { marginBottom: 6, gap: 1 },
  nome: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  navegador: {
    borderRadius: 10,
    paddingTop: 10,
    paddingHorizontal: 3,
    paddingBottom: 3,
    backgroundColor: cores.marinho,
  },
  aba: {
    position: 'absolute',
    left: 7,
    top: 4,
    width: 14,
    height: 3,
    borderRadius: 2,
    backgroundColor: cores.linhaCampo,
  },
  celular: {
    borderWidth: 5,
    borderBottomWidth: 0,
    borderColor: cores.marinho,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: cores.marinho,
  },
  nota: { marginHorizontal: 4 },
});
