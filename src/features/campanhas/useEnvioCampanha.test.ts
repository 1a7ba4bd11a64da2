import { renderHook } from '@testing-library/react-native';

import {
  enviarCampanhaAdminMobile,
  listarCampanhasHistoricoAdminMobile,
  type NovaCampanha,
} from '@/services/admin/campanhas';

import { usarServico } from '../../../local-service/paraTestes';
import { useEnvioCampanha } from './useEnvioCampanha';

const servico = usarServico();

test('a campaign whose answer got lost is looked for before it is sent again; another one is sent', async () => {
  const { slug, token } = servico.sessao('admin') as { slug: string; token: string };
  const nova: NovaCampanha = {
    nome: 'Feriado',
    tipo: 'aviso',
    mensagem: 'Fechamos na sexta.',
    cliente_ids: [1],
  };
  const antes = await listarCampanhasHistoricoAdminMobile(slug, token);
  const { result } = renderHook(() => useEnvioCampanha({ slug, token }));

  // The server took it, but neither its answer nor the history can be had.
  await enviarCampanhaAdminMobile(slug, token, nova);
  servico.ajustar({ caminho: '/campanhas', status: 0, vezes: 3 });
  await expect(result.current(nova, antes)).rejects.toThrow();
  const depois = await listarCampanhasHistoricoAdminMobile(slug, token).catch(() => antes);
  await expect(result.current(nova, depois)).resolves.toMatchObject({ total_enviados: 1 });
  expect(await listarCampanhasHistoricoAdminMobile(slug, token)).toHaveLength(antes.length + 1);

  await result.current(nova, await listarCampanhasHistoricoAdminMobile(slug, token));
  expect(await listarCampanhasHistoricoAdminMobile(slug, token)).toHaveLength(antes.length + 2);
});
