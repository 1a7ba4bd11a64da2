/*
 * Draws a sample of the agenda as one or two rows of tiles sized from the window width. The tiles
 * take their measure from lado, and both rows come out equally wide: three squares and one
 * appointment that spans two cells. Names and hours are fixed samples.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import pessoa1 from '@assets/pessoa-1.webp';
import pessoa2 from '@assets/pessoa-2.webp';
import pessoa3 from '@assets/pessoa-3.webp';
import { Imagem } from '@/ui/Imagem';
import { Ladrilho } from '@/ui/desenhos/Ladrilho';
import { cores, coresPessoas, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

const VAO = 6;

type Horario = { hora: string; nome: string; servico: string; tom: 'verde' | 'ambar' };
type Canto = 'baixoDireita' | 'baixoEsquerda' | 'cimaDireita';

/** What the app looks like inside. Decoration only: a day of the agenda among the salon's tiles. */
export function Vitrine({ linhas = 2 }: { linhas?: 1 | 2 }) {
  const { width } = useWindowDimensions();
  // A row is five cells and four gaps inside 14 of padding at each side. At a width of 390 a cell
  // is (390 − 28 − 24) / 5 = 67.6; from 560 up it stays at 101.6, the same width limit that the
  // login form has.
  const lado = (Math.min(width, 560) - 28 - 4 * VAO) / 5;
  return (
    <View
      style={estilos.vitrine}
      pointerEvents="none"
      aria-hidden
      importantForAccessibility="no-hide-descendants"
    >
      <View style={estilos.linha}>
        <Pessoa lado={lado} foto={pessoa1} fundo={coresPessoas[0]} canto="baixoDireita" />
        <Agendado lado={lado} hora="10:30" nome="Mariana" servico="Escova" tom="verde" />
        <Ladrilho nome="pente" tamanho={lado} />
        <Pessoa lado={lado} foto={pessoa2} fundo={coresPessoas[1]} canto="baixoEsquerda" />
      </View>
      {linhas === 2 && (
        <View style={estilos.linha}>
          <Ladrilho nome="tesoura" tamanho={lado} />
          <Pessoa lado={lado} foto={pessoa3} fundo={coresPessoas[2]} canto="cimaDireita" />
          <Ladrilho nome="listras" tamanho={lado} />
          <Agendado lado={lado} hora="11:15" nome="Otávio" servico="Barba" tom="ambar" />
        </View>
      )}
    </View>
  );
}

function Pessoa({ lado, foto, fundo, canto }: { lado: number; foto: number; fundo: string; canto: Canto }) {
  // The corner that canto names gets radius 8 and the others 34; the specific radii override
  // borderRadius, which in effect sets only the top left.
  const cantos = {
    borderRadius: 34,
    borderBottomRightRadius: canto === 'baixoDireita' ? 8 : 34,
    borderBottomLeftRadius: canto === 'baixoEsquerda' ? 8 : 34,
    borderTopRightRadius: canto === 'cimaDireita' ? 8 : 34,
  };
  // The photo is 1.22 times the tile, which clips it: 0.11 goes at each side, 0.08 at the top and
  // 0.14 at the bottom.
  return (
    <View style={[{ width: lado, height: lado, overflow: 'hidden', backgroundColor: fundo }, cantos]}>
      <Imagem
        source={foto}
        style={{ width: lado * 1.22, height: lado * 1.22, marginTop: lado * -0.08, marginLeft: lado * -0.11 }}
      />
    </View>
  );
}

function Agendado({ lado, hora, nome, servico, tom }: Horario & { lado: number }) {
  // The width includes the gap that two separate cells would have between them, which keeps the
  // columns of both rows in line. Text scaling is capped at 1 because the box has a fixed size;
  // the hour also drops to 16.5 when a cell is under 68, as with 67.6.
  return (
    <View style={[estilos.agendado, { width: lado * 2 + VAO, height: lado }]}>
      <View style={[estilos.hora, { width: Math.min(62, lado * 0.86), backgroundColor: tons[tom].fundo }]}>
        <Texto
          papel="nome"
          cor={tons[tom].texto}
          maxFontSizeMultiplier={1}
          style={{ fontSize: lado < 68 ? 16.5 : 19 }}
        >
          {hora}
        </Texto>
      </View>
      <View style={estilos.textos}>
        <Texto papel="subrotulo" peso={700} cor={cores.marinho} linhas={1} maxFontSizeMultiplier={1}>
          {nome}
        </Texto>
        <Texto papel="rotuloCampo" peso={400} linhas={1} maxFontSizeMultiplier={1}>
          {servico}
        </Texto>
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  vitrine: { gap: VAO, paddingTop: 20, paddingHorizontal: 14, alignItems: 'center' },
  linha: { flexDirection: 'row', gap: VAO },
  agendado: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderRadius: 26,
    backgroundColor: cores.branco,
  },
  hora: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    borderBottomRightRadius: 6,
  },
  textos: { flex: 1, minWidth: 0 },
});
