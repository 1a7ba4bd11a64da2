/*
 * Draws what stands above the list of the products screen: the keys to create a product and
 * register a sale, four figures, the tab picker and the heading of the open tab. It keeps no data
 * of its own: the open tab is read from `filtros` and a tap goes back through `filtros.setAba`,
 * while counts and lists come from `dados`. Only the products tab adds search and filters, and
 * only the history tab can warn that its list may be out of date.
 */
import { View } from 'react-native';

import { FaltaReler } from '@/components/tela/FaltaReler';
import { formatarMoeda } from '@/lib/dinheiro';
import { Botao } from '@/ui/teclas/Botao';
import { Contagens } from '@/ui/pagina/Contagens';
import { useEstreita } from '@/ui/larguras';
import { Pilha } from '@/ui/pagina/Pilha';
import { Quantidade } from '@/ui/base/Quantidade';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { FiltrosEstoque } from './FiltrosEstoque';
import { indicadores } from './produto';
import type { Filtros } from './useFiltrosProdutos';
import type { DadosProdutos } from './useTelaProdutos';

interface Props {
  /**
   * Read for the figures, the count of pending orders and the state of the history.
   */
  dados: DadosProdutos;
  /**
   * Holds the open tab and its setter, and goes whole to the stock filters.
   */
  filtros: Filtros;
  /** How many rows the tab shows. */
  total: number;
  aoCriarProduto: () => void;
  aoVender: () => void;
}

/** Everything above the tab's rows. */
export function Cabecalho({ dados, filtros, total, aoCriarProduto, aoVender }: Props) {
  // When narrow, both keys give up their icons so that the labels get the width.
  const estreita = useEstreita();
  const { aba } = filtros;
  // `total` belongs to the open tab, so the count on the orders segment is taken from
  // `pedidosPendentes` and stays right while another tab is open. In the history, the count waits
  // until `historicoVendas` is there: a list not yet read shows no number instead of 0. The notice
  // to read again needs that list too, since without it there are no rows that could be out of
  // date.
  return (
    <View>
      <Pilha style={{ flexDirection: 'row' }}>
        <Botao
          variante="secundario"
          aoLado
          texto="Novo produto"
          icone={estreita ? undefined : 'add'}
          aoTocar={aoCriarProduto}
          style={{ flex: 1 }}
        />
        <Botao
          texto="Registrar venda"
          icone={estreita ? undefined : 'cart-outline'}
          aoTocar={aoVender}
          style={{ flex: 1.16 }}
        />
      </Pilha>
      <Contagens destaque emCartoes itens={figuras(dados)} style={{ paddingTop: 8 }} />
      <Pilha style={{ paddingTop: 8 }}>
        <Segmentos
          opcoes={[
            { valor: 'produtos', texto: 'Produtos' },
            { valor: 'pedidos', texto: 'Pedidos', contagem: dados.pedidosPendentes.length },
            { valor: 'historico', texto: 'Histórico' },
          ]}
          escolhido={aba}
          aoEscolher={filtros.setAba}
        />
      </Pilha>
      {aba === 'produtos' && (
        <>
          <TituloSecao
            sobretitulo="Estoque"
            titulo="Produtos cadastrados"
            apoio="Gerencie estoque, preço e exibição no agendamento."
          />
          <FiltrosEstoque produtos={dados.produtos} filtros={filtros} total={total} />
        </>
      )}
      {aba === 'pedidos' && (
        <TituloSecao
          sobretitulo="Pedidos do cliente"
          titulo="Produtos aguardando confirmação"
          apoio="Pedidos feitos no agendamento aguardam confirmação."
          aoLado={<Quantidade texto={total} />}
        />
      )}
      {aba === 'historico' && dados.historicoVendas && dados.historicoVelho && (
        <Pilha>
          <FaltaReler texto="Esta lista pode não mostrar as últimas vendas." de={['produtos']} />
        </Pilha>
      )}
      {aba === 'historico' && (
        <TituloSecao
          sobretitulo="Histórico de vendas"
          titulo="Vendas processadas"
          apoio="Confira produto, vendedor, valor, forma de pagamento e situação do recebimento."
          aoLado={dados.historicoVendas && <Quantidade texto={total} />}
        />
      )}
    </View>
  );
}

/**
 * Turns the indicators into the items for `Contagens`. The month's revenue is formatted as money,
 * and the number of sales appears only in its hint.
 */
function figuras({ resumo, produtos }: DadosProdutos) {
  const { total, ativos, baixoEstoque, receitaMes, vendasMes } = indicadores(resumo, produtos);
  // `as const` keeps `icone` and `tom` as exact words for the type checker; without it they would
  // widen to `string`.
  return [
    { rotulo: 'Total', valor: total, dica: 'Produtos cadastrados', icone: 'cube-outline', tom: 'marinho' },
    {
      rotulo: 'Ativos',
      valor: ativos,
      dica: 'Disponíveis para venda',
      icone: 'checkmark-circle-outline',
      tom: 'esmeralda',
    },
    {
      rotulo: 'Baixo estoque',
      valor: baixoEstoque,
      dica: 'Abaixo do mínimo',
      icone: 'warning-outline',
      tom: 'ambar',
    },
    {
      rotulo: 'Vendido no mês',
      valor: formatarMoeda(receitaMes),
      dica: `${vendasMes} vendas registradas`,
      icone: 'trending-up-outline',
      tom: 'ciano',
    },
  ] as const;
}
