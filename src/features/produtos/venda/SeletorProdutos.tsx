/*
 * Lays the products out as tiles in a strip that scrolls sideways, and reports a tap on any of
 * them. It holds no selection: the caller passes the chosen ids and changes them in answer to
 * aoTocar. The products are cut into columns first, because a horizontal FlatList renders one item
 * per column and not per tile.
 */
import { FlatList, PixelRatio, StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { formatarMoeda } from '@/lib/dinheiro';
import type { Produto } from '@/services/admin/produtos';
import { Icone } from '@/ui/Icone';
import { cores, espaco, petala } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { fotoDoProduto, inteiro } from '../produto';

interface Props {
  produtos: readonly Produto[];
  /**
   * Numeric ids. A product's own id goes through Number before it is looked up, since includes
   * doesn't convert.
   */
  escolhidos: readonly number[];
  aoTocar: (produto: Produto) => void;
}

/** Room for a name of three lines, or for one of two above a long price; the texts' part of it grows with them. */
const [LADO, ALTURA, TEXTOS] = [118, 128, 62];
/**
 * Used in the styles and in getItemLayout alike: a column takes 118 + 8 = 126, so index 3 gets the
 * offset 378. Were the two to differ, the list would misplace its columns.
 */
const VAO = 8;

/** What can be sold, in two rows that scroll sideways together. */
export function SeletorProdutos({ produtos, escolhidos, aoTocar }: Props) {
  // Up to three products stay in a single row. With 7 there are two rows and ceil(7 / 2) = 4
  // columns, the last with one tile; the order runs down each column, then to the right.
  const linhas = produtos.length > 3 ? 2 : 1;
  const colunas = Array.from({ length: Math.ceil(produtos.length / linhas) }, (_, i) =>
    produtos.slice(i * linhas, (i + 1) * linhas),
  );
  return (
    <FlatList
      horizontal
      data={colunas}
      keyExtractor={(coluna) => String(coluna[0]?.id)}
      getItemLayout={(_dados, index) => ({ length: LADO + VAO, offset: (LADO + VAO) * index, index })}
      initialNumToRender={5}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={estilos.lista}
      contentContainerStyle={estilos.conteudo}
      renderItem={({ item: coluna }) => (
        <View style={estilos.coluna}>
          {coluna.map((produto) => (
            <Ladrilho
              key={produto.id}
              produto={produto}
              escolhido={escolhidos.includes(Number(produto.id))}
              aoTocar={aoTocar}
            />
          ))}
        </View>
      )}
    />
  );
}

interface PropsLadrilho {
  produto: Produto;
  escolhido: boolean;
  aoTocar: (produto: Produto) => void;
}

function Ladrilho({ produto, escolhido, aoTocar }: PropsLadrilho) {
  const nome = produto.nome || 'Produto';
  // The no-break space keeps the stock and its "un." on one line.
  const apoio = `${formatarMoeda(produto.preco_venda)} · ${inteiro(produto.estoque_atual)}\u00a0un.`;
  // With a price of four digits the stock takes a line of its own.
  const longo = apoio.length > 19;
  // The height follows the system's font scale: 128 at 1, and 128 + 62 × 0.1 = 134.2 at 1.1. A
  // long price line takes one of the name's three lines, so the tile needn't grow for it.
  return (
    <Toque
      papel="checkbox"
      rotulo={`${nome}, ${apoio}`}
      marcado={escolhido}
      onPress={() => aoTocar(produto)}
      style={[
        estilos.ladrilho,
        { height: ALTURA + TEXTOS * (PixelRatio.getFontScale() - 1) },
        escolhido && estilos.escolhido,
      ]}
    >
      <FotoRegistro registro={{ nome, foto_url: fotoDoProduto(produto) }} tipo="produto" tamanho={42} />
      {escolhido && (
        <View style={estilos.marca}>
          <Icone nome="checkmark" tamanho={16} cor={cores.branco} />
        </View>
      )}
      <Texto
        papel="pilula"
        cor={cores.marinho}
        linhas={longo ? 2 : 3}
        maxFontSizeMultiplier={1.1}
        style={estilos.nome}
      >
        {nome}
      </Texto>
      <Texto papel="dica" linhas={2} maxFontSizeMultiplier={1.1}>
        {apoio}
      </Texto>
    </Toque>
  );
}

/**
 * The list's negative margin and the content's equal padding belong together: tiles scroll to the
 * screen's edge, yet the first one lines up with the page. The chosen style changes only colours,
 * so a tap moves nothing.
 */
const estilos = StyleSheet.create({
  lista: { flexGrow: 0, marginHorizontal: -espaco.tela },
  conteudo: { gap: VAO, paddingHorizontal: espaco.tela },
  coluna: { gap: VAO },
  ladrilho: {
    width: LADO,
    paddingTop: 6,
    paddingLeft: 7,
    paddingRight: 4,
    borderRadius: 20,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
  },
  escolhido: { borderColor: cores.linhaEscolhido, backgroundColor: cores.escolhido },
  marca: {
    position: 'absolute',
    right: 8,
    top: 8,
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.destaque,
    ...petala(26, 'baixoEsquerda'),
  },
  nome: { minHeight: 32, marginTop: 4 },
});
