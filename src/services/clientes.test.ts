/*
 * Checks, against the local service, how the client calls read odd replies and what is left of a
 * refusal by the time the caller catches it.
 */
import { usarServico } from '../../local-service/paraTestes';

import {
  atualizarClienteAdminMobile,
  buscarHistoricoClienteAdminMobile,
  listarClientesAdminMobile,
  type ClientePayload,
} from './clientes';
import type { ErroApi } from './nucleo/moduloApi';

const servico = usarServico();
const acesso = () => ['studio-aurora', servico.sessao('admin').token] as const;

test('a reply of another shape is an empty list; blanks search for nothing', async () => {
  servico.ajustar({ caminho: '/clientes', status: 200, corpo: { total: 3 } });
  expect(await listarClientesAdminMobile(...acesso(), '  ')).toEqual([]);
  // The blank search is trimmed to nothing and its parameter left out, rather than sent empty.
  expect(servico.pedidos.at(-1)!.query).toEqual({});
  servico.ajustar({ caminho: '/historico', status: 200, corpo: { cliente: null } });
  expect(await buscarHistoricoClienteAdminMobile(...acesso(), 1)).toEqual({
    cliente: undefined,
    historico: [],
  });
});

test('a refusal carries its text alone', async () => {
  servico.ajustar({ caminho: '/clientes/1', status: 409, corpo: { message: 'Outro', error: 'CPF em uso.' } });
  // The catch turns the rejection into a value, so that several checks can be made on the same
  // error.
  const falha = await atualizarClienteAdminMobile(...acesso(), 1, {} as ClientePayload).catch(
    (erro: unknown) => erro as ErroApi,
  );
  expect(falha).toMatchObject({ message: 'CPF em uso.' });
  // The status stays out of the error, so a caller cannot branch on it.
  expect(falha).not.toMatchObject({ status: 409 });
  expect(falha).not.toHaveProperty('data.error');
});
