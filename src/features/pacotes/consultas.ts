import { useQuery, useQueryClient, type QueryClient } from '@tanstack/react-query';

import { manterIguais } from '@/lib/iguais';
import { comoLista } from '@/lib/valores';
import { buscarRegrasPagamentoEmpresaAdminMobile } from '@/services/admin/empresa';
import {
  buscarClienteFidelidadeAdminMobile,
  buscarHistoricoFidelidadeAdminMobile,
  type PeriodoFidelidade,
} from '@/services/admin/fidelidade';
import { listarPacotesClienteAdminMobile, type PacoteCliente } from '@/services/admin/pacotes';

/**
 * What belongs to one client is read under that client's own key: a late reply lands there, whoever is on the
 * screen by then. It counts as read until a write touches it.
 */
export interface Quem {
  slug: string;
  token: string;
}

export const COMPRAS = ['pacotes', 'compras-do-cliente'] as const;
export const CONTA = ['pacotes', 'conta'] as const;
export const REGRAS_CARTAO = ['pacotes', 'regras-cartao'] as const;
const comum = { staleTime: Infinity, refetchOnMount: 'always', structuralSharing: manterIguais } as const;

/** `aoAbrir` false: for what opens above a page that has just read them. */
export const useComprasDoCliente = ({ slug, token }: Quem, clienteId: number, aoAbrir = true) =>
  useQuery({
    ...comum,
    refetchOnMount: aoAbrir && 'always',
    queryKey: [...COMPRAS, slug, Number(clienteId), token],
    queryFn: () => listarPacotesClienteAdminMobile(slug, token, Number(clienteId), true),
  });

export const useContaFidelidade = ({ slug, token }: Quem, clienteId: number) =>
  useQuery({
    ...comum,
    queryKey: [...CONTA, slug, Number(clienteId), token],
    queryFn: () => buscarClienteFidelidadeAdminMobile(slug, token, Number(clienteId)),
  });

export const useExtratoFidelidade = ({ slug, token }: Quem, clienteId: number, periodo: PeriodoFidelidade) =>
  useQuery({
    // Another opening never begins with what was there before the last movement.
    gcTime: 0,
    queryKey: ['pacotes', 'extrato', slug, Number(clienteId), periodo, token],
    queryFn: () => buscarHistoricoFidelidadeAdminMobile(slug, token, Number(clienteId), periodo),
  });

export const useRegrasCartao = ({ slug, token }: Quem) =>
  useQuery({
    ...comum,
    queryKey: [...REGRAS_CARTAO, slug, token],
    queryFn: async () => comoLista((await buscarRegrasPagamentoEmpresaAdminMobile(slug, token)).regras),
  });

/**
 * Reads again what was touched and is on the screen; tells whether all of it came. A reading that is under way doesn't
 * count, be it the first: it may have begun before the write.
 */
async function relerTocados(consultas: QueryClient, queryKey: readonly string[]): Promise<boolean> {
  const tocados = { queryKey, type: 'active', stale: true } as const;
  void consultas.cancelQueries(tocados, { silent: true, revert: false });
  await consultas.refetchQueries(tocados);
  return !consultas.getQueryCache().findAll(tocados).length;
}

/** Marks what a write has touched, or found otherwise than the screen shows it, for the reload that follows it. */
export const marcando = <R>(pedido: Promise<R>, tocar: () => unknown): Promise<R> => pedido.finally(tocar);

export function useRegistrosDoCliente({ slug }: { slug: string }) {
  const consultas = useQueryClient();
  const tocar = (queryKey: readonly unknown[], predicate?: (dados: unknown) => boolean) =>
    consultas.invalidateQueries({
      queryKey,
      refetchType: 'none',
      predicate: predicate && ((consulta) => predicate(consulta.state.data)),
    });
  const temCompra = (id: number) => (dados: unknown) =>
    (dados as PacoteCliente[] | undefined)?.some((compra) => compra.id === id) ?? false;
  /** When the oldest of those on the screen was read. */
  const lidosEm = (queryKey: readonly string[]) =>
    Math.min(
      ...consultas
        .getQueryCache()
        .findAll({ queryKey, type: 'active' })
        .map(({ state }) => state.dataUpdatedAt),
    );
  return {
    tocarCliente: (clienteId: number) => tocar([...COMPRAS, slug, Number(clienteId)]),
    /** Whoever's list holds the purchase: it may stand under another record of the same person. */
    tocarCompra: (compraId: number) => tocar(COMPRAS, temCompra(compraId)),
    tocarConta: (clienteId: number) => tocar([...CONTA, slug, Number(clienteId)]),
    mudarCompra: (compraId: number, mudar: (compra: PacoteCliente) => PacoteCliente) =>
      consultas.setQueriesData<PacoteCliente[]>(
        // Another client's would count as read by it.
        { queryKey: COMPRAS, predicate: ({ state }) => temCompra(compraId)(state.data) },
        (lista) => lista?.map((c) => (c.id === compraId ? mudar(c) : c)),
      ),
    relerCompras: () => relerTocados(consultas, COMPRAS),
    comprasLidasEm: () => lidosEm(COMPRAS),
    relerContas: () => relerTocados(consultas, CONTA),
    contasLidasEm: () => lidosEm(CONTA),
  };
}
