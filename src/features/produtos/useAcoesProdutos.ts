/*
 * Deletes a product or cancels a pending order straight from its card. Each action asks for
 * confirmation and runs through the screen's acoes under a key built from the kind and the id, so
 * that a product and an order with the same number stay apart. The sending goes through
 * enviarUmaVez together with a check of the server's state, which is why a success can come
 * without an answer to report.
 */
import { ligado } from '@/lib/valores';
import {
  cancelarVendaProdutoAdminMobile,
  conferirVendaProduto,
  excluirProdutoAdminMobile,
  listarProdutosAdminMobile,
  listarVendasProdutosAdminMobile,
  type Produto,
  type VendaProduto,
} from '@/services/admin/produtos';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';

import type { TelaProdutos } from './useTelaProdutos';

/** Products and orders can have the same number. */
export const chaveProduto = (id: number): string => `produto-${id}`;
export const chavePedido = (id: number): string => `pedido-${id}`;

/**
 * Deleting has two good endings: a product with history is only made inactive, and the message
 * must say so. The answer may be undefined here, and then the wording claims no more than that the
 * product is off sale.
 */
const relatoExclusao = (resposta: Awaited<ReturnType<typeof excluirProdutoAdminMobile>> | undefined) =>
  resposta && ligado(resposta.inativado)
    ? {
        titulo: 'Produto inativado',
        mensagem: `${resposta.message || 'O produto tem histórico e foi inativado.'} Ele não aparece mais para venda, mas o histórico foi preservado.`,
      }
    : {
        titulo: 'Produto excluído',
        // Without an answer nobody has said whether its history keeps it.
        mensagem: resposta ? 'O produto foi excluído.' : 'O produto não aparece mais para venda.',
      };

/** What the cards do by themselves, without a sheet. */
export function useAcoesProdutos({ carga: { acesso }, acoes }: TelaProdutos) {
  return {
    excluir(produto: Produto) {
      // Without access there is no shop or token to send with, so the tap does nothing, not even
      // ask.
      if (!acesso) return;
      const { slug, token } = acesso;
      void acoes.executar(chaveProduto(produto.id), {
        nome: 'excluir',
        confirmar: {
          titulo: 'Excluir produto',
          mensagem: `Deseja excluir "${produto.nome || 'Produto'}"? Se ele já tiver vendas ou compras de estoque, será apenas inativado para preservar o histórico.`,
          exclui: true,
        },
        // The check compares the product as it was on the card with the one now listed. Being
        // inactive proves that the deletion worked only if the product was active before; one that
        // was already inactive would look deleted without any change.
        chamar: () =>
          enviarUmaVez(
            () => excluirProdutoAdminMobile(slug, token, produto.id),
            conferirNaLista(
              produto.id,
              () => listarProdutosAdminMobile(slug, token),
              (atual) => ligado(produto.ativo) && !ligado(atual.ativo),
              { some: true },
            ),
          ),
        sucesso: relatoExclusao,
        falha: { titulo: 'Erro ao excluir produto', mensagem: 'Erro ao excluir produto.' },
      });
    },
    cancelarVenda(pedido: VendaProduto) {
      if (!acesso) return;
      const { slug, token } = acesso;
      void acoes.executar(chavePedido(pedido.id), {
        nome: 'cancelar',
        confirmar: {
          titulo: 'Cancelar pedido',
          mensagem: 'Cancelar este produto pendente e devolver o estoque?',
          textoConfirmar: 'Cancelar pedido',
          textoCancelar: 'Não',
          exclui: true,
        },
        // The list is read after the confirmation, not taken from the page, whose copy may be old
        // by then.
        chamar: async () => {
          // The same call takes back a sale: what a colleague has confirmed meanwhile is one, and paid.
          const pendentes = await listarVendasProdutosAdminMobile(slug, token, 'pendente');
          // Throwing ends the action before any cancellation is sent, so the sale and its stock
          // stay as they are.
          if (!pendentes.some(({ id }) => id === pedido.id)) {
            throw new Error('Este pedido não está mais pendente.');
          }
          return enviarUmaVez(
            () => cancelarVendaProdutoAdminMobile(slug, token, pedido.id),
            conferirVendaProduto(acesso, pedido.id, ['cancelado']),
          );
        },
        sucesso: {
          titulo: 'Pedido cancelado',
          mensagem: 'O pedido foi cancelado e o estoque foi devolvido.',
        },
        falha: { titulo: 'Erro ao cancelar venda', mensagem: 'Erro ao cancelar venda.' },
      });
    },
  };
}
