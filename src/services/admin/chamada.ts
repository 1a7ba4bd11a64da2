import type { Especies } from '@/services/nucleo/especies';
import { criarModuloApi, type PedidoApi } from '@/services/nucleo/moduloApi';

/** A number as the service writes it: it may come as text, or not at all. */
export type Numerico = number | string | null;
/** A flag as the service writes it: true or false, 1 or 0, as a number or as text. */
export type Marcador = boolean | number | string | null;

export const { normalizarSlug, criarAuthHeaders, tratarErroApi, tentar } = criarModuloApi();

/** Where a call belongs: the panel, a professional's own agenda, or the system communications. */
type Area = 'mobile-admin' | 'mobile-didura/manual' | 'mobile-didura' | 'mobile-atualizacoes';

interface Chamada extends Omit<PedidoApi, 'caminho' | 'token'> {
  area?: Area;
}

/** The panel's calls for a module that names the kinds of its own fields. */
export function criarChamada(especies?: Especies) {
  const painel = criarModuloApi({ especies });
  /** One call of the panel. `recurso` is the path below the area; its ids go through `segmento`. */
  return <T = unknown>(
    slug: string,
    token: string,
    recurso: string,
    { area = 'mobile-admin', ...pedido }: Chamada = {},
  ): Promise<T> => painel.chamar<T>(slug, token, `${area}/${recurso}`, pedido);
}

export const chamar = criarChamada();

/** A search text as a query value: absent when nothing is left of it. */
export const textoBusca = (busca?: string | null): string | undefined => busca?.trim() || undefined;
