import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { formatarMoeda } from '@/lib/dinheiro';
import type { Produto } from '@/services/admin/produtos';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { fotoDoProduto, inteiro } from '../produto';
import { subtotalDoItem, unidadesDoItem, type EventoVenda, type ItemVenda } from './estado';

interface Props {
  item: ItemVenda;
  produto: Produto;
  enviar: (evento: EventoVenda) => void;
  aoRemover: () => void;
}

/** As wide as the typed amount needs. */
const larguraDoValor = (valor: string) => Math.max(104, 52 + valor.length * 10);
/** The field's own edges lie under the keys beside it. */
const BORDA = 14;
const larguraDaQuantidade = (quantidade: string) => 2 * BORDA + Math.max(32, 6 + quantidade.length * 10);
/** What the card's edges, the counter and the gaps take of the screen; and the least width of a figure. */
const [OCUPADO, ALGARISMO] = [192, 6.5];

/** A chosen product: how many, at what price. */
export function CartaoItem({ item, produto, enviar, aoRemover }: Props) {
  const { produtoId } = item;
  const nome = produto.nome || 'Produto';
  const estoque = inteiro(produto.estoque_atual);
  const subtotal = formatarMoeda(subtotalDoItem(item));
  const larguraValor = larguraDoValor(item.valor);
  const { width } = useWindowDimensions();
  const embaixo = width - OCUPADO - larguraValor < subtotal.length * ALGARISMO;
  const mudar = (campos: Partial<Pick<ItemVenda, 'quantidade' | 'valor'>>) =>
    enviar({ tipo: 'item', produtoId, campos });
  const passo = (unidades: 1 | -1) => (
    <Toque
      rotulo={`${unidades > 0 ? 'Mais' : 'Menos'} um: ${nome}`}
      onPress={() => enviar({ tipo: 'passo', produtoId, unidades })}
      style={estilos.passo}
    >
      <Icone nome={unidades > 0 ? 'add' : 'remove'} tamanho={20} cor={cores.marinho} />
    </Toque>
  );
  return (
    <Cartao elevado style={estilos.cartao}>
      <View style={estilos.topo}>
        <FotoRegistro registro={{ nome, foto_url: fotoDoProduto(produto) }} tipo="produto" tamanho={46} />
        <View style={estilos.textos}>
          <Texto papel="nome">{nome}</Texto>
          <Texto papel="apoio" cor={unidadesDoItem(item) > estoque ? cores.textoErro : undefined}>
            {`Estoque disponível: ${estoque}`}
          </Texto>
        </View>
        <Toque rotulo={`Remover ${nome}`} onPress={aoRemover} style={estilos.remover}>
          <Icone nome="trash-outline" tamanho={20} cor={cores.apoioForte} />
        </Toque>
      </View>
      <View style={estilos.campos}>
        <View>
          <Texto papel="dica" peso={500} style={estilos.rotulo}>
            Quantidade
          </Texto>
          <View style={estilos.contador}>
            {passo(-1)}
            <CampoNumero
              rotulo={`Quantidade de ${nome}`}
              compacto
              semMoldura
              textAlign="center"
              selectTextOnFocus
              zero="1"
              maxDigitos={5}
              valor={item.quantidade}
              aoMudar={(quantidade) => mudar({ quantidade })}
              style={[estilos.quantidade, { width: larguraDaQuantidade(item.quantidade) }]}
            />
            {passo(1)}
          </View>
        </View>
        <View style={{ width: larguraValor }}>
          <Texto papel="dica" peso={500} style={estilos.rotulo}>
            Valor unitário
          </Texto>
          <CampoDinheiro
            rotulo={`Valor unitário de ${nome}`}
            compacto
            selectTextOnFocus
            valor={item.valor}
            aoMudar={(valor) => mudar({ valor })}
          />
        </View>
        <View style={embaixo ? estilos.subtotalEmbaixo : estilos.subtotal}>
          <Texto papel="dica" peso={500} style={[estilos.rotulo, estilos.direita]}>
            Subtotal
          </Texto>
          <Texto papel="nome" encolher={!embaixo} style={!embaixo && estilos.total}>
            {subtotal}
          </Texto>
        </View>
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cartao: { padding: 10 },
  topo: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  remover: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
  campos: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6 },
  rotulo: { marginBottom: 3 },
  contador: {
    height: 46,
    marginVertical: -1,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 14,
    borderWidth: 1,
    borderColor: cores.linhaCampo,
    backgroundColor: cores.cartao,
  },
  passo: { width: 44, height: 44, zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  quantidade: { marginHorizontal: -BORDA },
  subtotalEmbaixo: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    gap: 8,
  },
  subtotal: { flex: 1, minWidth: 0, alignItems: 'stretch' },
  direita: { textAlign: 'right' },
  total: { lineHeight: 44, textAlign: 'right' },
});
