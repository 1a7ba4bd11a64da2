/*
 * Picks what to show when the open tab has no rows: an invitation to create a product, a note that
 * no order is pending, a failure with a retry, or an empty history.
 */
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';

import type { AbaProdutos } from './useFiltrosProdutos';

interface Props {
  aba: AbaProdutos;
  /** The history was never read. */
  semHistorico: boolean;
  aoCriarProduto: () => void;
  aoTentar: () => void;
  tentando: boolean;
}

export function ListaVazia({ aba, semHistorico, aoCriarProduto, aoTentar, tentando }: Props) {
  if (aba === 'produtos') {
    return (
      <EstadoVazio
        icone="cube-outline"
        titulo="Nenhum produto encontrado"
        texto="Cadastre um produto ou ajuste os filtros."
        acao={{ texto: 'Cadastrar produto', icone: 'add-circle', aoTocar: aoCriarProduto }}
      />
    );
  }
  if (aba === 'pedidos') {
    return (
      <EstadoVazio
        icone="checkmark-done-outline"
        titulo="Nenhum pedido pendente"
        texto="Quando o cliente reservar produto no agendamento, aparecerá aqui."
      />
    );
  }
  // Must come before the empty history: otherwise a history that was never read would look like
  // one without sales. Only this case uses `aoTentar` and `tentando`.
  if (semHistorico) return <EstadoFalha aoTentar={aoTentar} tentando={tentando} />;
  return (
    <EstadoVazio
      icone="time-outline"
      titulo="Nenhuma venda no histórico"
      texto="As vendas confirmadas, pagas ou canceladas aparecerão aqui."
    />
  );
}
