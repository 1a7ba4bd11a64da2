import type { Cliente, ClientePayload } from '@/services/clientes';
import { segmento } from '@/services/nucleo/moduloApi';

import { chamar, textoBusca } from './chamada';
import { listaComFotosOuNulo } from './imagens';

/*
 * The clients as the panel's other areas read them, with their photos; the clients' own screen takes `services/clientes`.
 * The calls have the same names there, and other errors.
 */
export type { Cliente };

export const listarClientesAdminMobile = async (
  slug: string,
  token: string,
  busca?: string | null,
): Promise<Cliente[]> =>
  listaComFotosOuNulo(
    slug,
    await chamar(slug, token, 'clientes', { params: { busca: textoBusca(busca) } }),
    'clientes',
  );

export const criarClienteAdminMobile = (slug: string, token: string, cliente: ClientePayload) =>
  chamar(slug, token, 'clientes', { metodo: 'POST', corpo: cliente });

/** Replaces the whole record: what is left out is emptied. */
export const atualizarClienteAdminMobile = (
  slug: string,
  token: string,
  id: number,
  cliente: ClientePayload,
) => chamar(slug, token, `clientes/${segmento(id)}`, { metodo: 'PUT', corpo: cliente });

export const excluirClienteAdminMobile = (slug: string, token: string, id: number) =>
  chamar(slug, token, `clientes/${segmento(id)}`, { metodo: 'DELETE' });
