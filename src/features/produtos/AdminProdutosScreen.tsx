/*
 * Shows the admin's products, pending orders and sales history as one list whose tab decides which
 * rows it holds. useTelaProdutos supplies the loaded data and the running actions, and
 * useFiltrosProdutos the tab and the search. Both feed linhasDaAba, and each row is drawn as the
 * card its tipo asks for. Taps on a card either act at once or set the value of aberto, and the
 * window at the bottom picks its content from that value. What an editor saves is put into the
 * loaded data by carga.trocar, so the list follows without a new reading.
 */
import { useDeferredValue } from 'react';

import { comSalvo } from '@/components/tela/naLista';
import { EsperaPainel, TelaPainelLista } from '@/components/tela/TelaPainel';
import { contar } from '@/lib/texto';
import type { Produto, VendaProduto } from '@/services/admin/produtos';
import { Janela } from '@/ui/janelas/Janela';
import { Pilha } from '@/ui/pagina/Pilha';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { Cabecalho } from './Cabecalho';
import { CartaoPedido } from './CartaoPedido';
import { CartaoProduto, type AcaoProduto } from './CartaoProduto';
import { CartaoVenda } from './CartaoVenda';
import { EditorProduto } from './editor/EditorProduto';
import { filtrarProdutos } from './listas';
import { ListaVazia } from './ListaVazia';
import { produtoAtivo } from './produto';
import { ReporEstoque } from './ReporEstoque';
import { chavePedido, chaveProduto, useAcoesProdutos } from './useAcoesProdutos';
import { useFiltrosProdutos, type Filtros } from './useFiltrosProdutos';
import { useTelaProdutos, type DadosProdutos } from './useTelaProdutos';
import { ConfirmarPedido } from './venda/ConfirmarPedido';
import { NovaVenda } from './venda/NovaVenda';

/**
 * Orders and sales carry the same record, so tipo has to tell them apart. It chooses the card and
 * goes into the key, where pedido-5 and venda-5 stay distinct.
 */
type Linha = { tipo: 'produto'; produto: Produto } | { tipo: 'pedido' | 'venda'; venda: VendaProduto };

/**
 * What the window shows, with what it needs for it. A null product means a new one in the editor
 * and a sale not started from a product; restocking can't do without one.
 */
type Aberto =
  | { tipo: 'editor' | 'venda'; produto: Produto | null }
  | { tipo: 'estoque'; produto: Produto }
  | { tipo: 'pedido'; pedido: VendaProduto };

const HERO = {
  selo: 'PRODUTOS',
  iconeSelo: 'cube',
  titulo: 'Produtos e Estoque',
  ladrilhos: ['petalas', 'listras', 'esmalte'],
  rotuloAtualizar: 'Atualizar produtos',
  statusAtualizando: 'Atualizando produtos...',
} as const;

export default function AdminProdutosScreen() {
  const tela = useTelaProdutos();
  const filtros = useFiltrosProdutos();
  // The list follows a moment behind the typing.
  const procurados = useDeferredValue(filtros.produtos);
  // A single state for all four windows, so no two of them can be open together.
  const aberto = useAbertura<Aberto>();
  const { excluir, cancelarVenda } = useAcoesProdutos(tela);
  const { carga, acoes } = tela;
  const { acesso, dados } = carga;

  // Must stay below the hooks: React needs them called in the same order on each render, loaded or
  // not.
  if (!dados || !acesso) return <EsperaPainel carga={carga} hero={HERO} frase="Carregando produtos..." />;

  const abrirNovoProduto = () => aberto.abrir({ tipo: 'editor', produto: null });
  const abrirVendaAvulsa = (produto: Produto | null) => aberto.abrir({ tipo: 'venda', produto });
  // Deleting goes straight to its action, the others open a window. Whatever isn't named here ends
  // up as a sale, so a new kind of AcaoProduto needs its own branch.
  const agir = (acao: AcaoProduto, produto: Produto) => {
    if (acao === 'excluir') excluir(produto);
    else if (acao === 'estoque') aberto.abrir({ tipo: 'estoque', produto });
    else if (acao === 'editar') aberto.abrir({ tipo: 'editor', produto });
    else abrirVendaAvulsa(produto);
  };
  // Only the product search is replaced by its delayed copy; the tab stays current and switches at
  // once. The header gets the undelayed filters, but its total counts these rows.
  const linhas = linhasDaAba(dados, { ...filtros, produtos: procurados });
  // Counted over all products, so the figure in the hero doesn't move with the search.
  const ativos = dados.produtos.filter(produtoAtivo).length;

  return (
    <>
      <TelaPainelLista<Linha>
        carga={carga}
        hero={{
          ...HERO,
          status: `${contar(ativos, 'ativo')} · ${contar(dados.pedidosPendentes.length, 'pedido')}`,
          iconeStatus: 'checkmark-circle',
          soAoPedir: true,
          aoAtualizar: () => carga.atualizar({ calado: true }),
        }}
        cabecalho={
          <Cabecalho
            dados={dados}
            filtros={filtros}
            total={linhas.length}
            aoCriarProduto={abrirNovoProduto}
            aoVender={() => abrirVendaAvulsa(null)}
          />
        }
        data={linhas}
        keyExtractor={(linha) =>
          linha.tipo === 'produto' ? chaveProduto(linha.produto.id) : `${linha.tipo}-${linha.venda.id}`
        }
        ListEmptyComponent={
          <Pilha>
            <ListaVazia
              aba={filtros.aba}
              semHistorico={!dados.historicoVendas}
              aoCriarProduto={abrirNovoProduto}
              aoTentar={() => void carga.atualizar()}
              tentando={carga.carregando}
            />
          </Pilha>
        }
        renderItem={({ item: linha }) => {
          if (linha.tipo === 'produto') {
            const { produto } = linha;
            // The same key names the row's running action and the row itself, so only the card
            // being worked on shows as busy.
            return (
              <CartaoProduto produto={produto} emCurso={acoes.qual(chaveProduto(produto.id))} aoAgir={agir} />
            );
          }
          const { venda } = linha;
          // Past sales are only shown. A pending order can be confirmed, through the window, or
          // cancelled, through cancelarVenda.
          return linha.tipo === 'venda' ? (
            <CartaoVenda venda={venda} />
          ) : (
            <CartaoPedido
              pedido={venda}
              emCurso={acoes.qual(chavePedido(venda.id))}
              aoConfirmar={(pedido) => aberto.abrir({ tipo: 'pedido', pedido })}
              aoCancelar={cancelarVenda}
            />
          );
        }}
      />
      <Janela de={aberto}>
        {(valor, janela) => {
          // Merges the saved fields into the product with that id. It starts from the data as they
          // stand at that moment, not from those of this render, so a reload in between isn't
          // undone.
          const mostrarSalvo = (id: number, salvo: Partial<Produto>) =>
            carga.trocar((antes) => ({ ...antes, produtos: comSalvo(antes.produtos, id, salvo) }));
          // What all four windows receive, including the window's own props from Janela.
          const comum = { ...janela, dados, acesso, acoes };
          // The tipo narrows valor, so each case gets the right payload: a product that may be
          // null, one that can't be, or an order.
          switch (valor.tipo) {
            case 'editor':
              return <EditorProduto {...comum} mostrarSalvo={mostrarSalvo} produto={valor.produto} />;
            case 'estoque':
              return <ReporEstoque {...comum} mostrarSalvo={mostrarSalvo} produto={valor.produto} />;
            case 'venda':
              return <NovaVenda {...comum} produto={valor.produto} />;
            case 'pedido':
              return <ConfirmarPedido {...comum} pedido={valor.pedido} />;
          }
        }}
      </Janela>
    </>
  );
}

/**
 * The search applies to products alone; orders and history come whole, in the order they were
 * loaded.
 */
function linhasDaAba(dados: DadosProdutos, { aba, produtos }: Pick<Filtros, 'aba' | 'produtos'>): Linha[] {
  switch (aba) {
    case 'produtos':
      return filtrarProdutos(dados.produtos, produtos).map((produto) => ({ tipo: 'produto', produto }));
    case 'pedidos':
      return dados.pedidosPendentes.map((venda) => ({ tipo: 'pedido', venda }));
    case 'historico':
      // The history may be absent and then gives no rows. The screen passes that on as
      // semHistorico, so the empty list can tell it from a history without sales.
      return (dados.historicoVendas ?? []).map((venda) => ({ tipo: 'venda', venda }));
  }
}
