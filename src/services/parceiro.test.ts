/** @jest-environment node */
import { alertar } from '@/lib/device/alertas';
import { abrirLink, abrirNavegador } from '@/lib/device/links';

import { usarServico } from '../../local-service/paraTestes';
import { abrirComprovante } from './abrirComprovante';
import { verificarAcessoParceiro } from './sessao/guardaParceiro';
import {
  buscarDashboardParceiroMobile,
  buscarPixParceiroMobile,
  confirmarRecebimentoPagamentoParceiroMobile,
  gerarLinkComprovanteParceiroMobile,
  solicitarPagamentoParceiroMobile,
} from './parceiro';
import { buscarSegmentosPublicos } from './segmentosPublicos';
import { carregarSessao, salvarSessao } from './session';

jest.mock('@/lib/device/alertas', () => ({ alertar: jest.fn() }));
jest.mock('@/lib/device/links', () => ({ abrirLink: jest.fn(), abrirNavegador: jest.fn() }));

const servico = usarServico({ quem: 'parceiro', agora: '2026-03-18T10:07' });
const { token } = servico.sessao('parceiro');

// Wipes recorded calls but keeps implementations: `links` goes on answering in each test, while
// `lastCall` can't come from an earlier one.
beforeEach(() => jest.clearAllMocks());

test('a failure carries its text alone, with the status where the server answered', async () => {
  // Anchored at both ends: without an answer from the server there is no " | HTTP ..." behind the
  // text.
  await expect(buscarPixParceiroMobile('  ')).rejects.toThrow(/^Token não informado\.$/);
  expect(servico.pedidos).toEqual([]);
  servico.ajustar({ caminho: '/pix', status: 400, corpo: { error: 'Sem chave.', message: 'outra' } });
  const falha = await buscarPixParceiroMobile(token).catch((erro: Error) => erro);
  // `error` wins over `message` when both come.
  expect(falha).toMatchObject({ message: 'Sem chave. | HTTP 400' });
  // An Error's message isn't enumerable, so this looks at whatever other fields the failure
  // carries.
  expect(JSON.stringify(falha)).not.toContain(token);
});

test('notes: the receipt’s is trimmed, the request’s goes as it is', async () => {
  await confirmarRecebimentoPagamentoParceiroMobile(token, 2, '  ');
  await solicitarPagamentoParceiroMobile(token, [1], ' oi ');
  // Two blanks become null after trimming, while " oi " keeps its blanks because the request only
  // replaces an empty note.
  expect(servico.pedidos.map(({ corpo }) => corpo)).toEqual([
    { observacao_recebimento: null },
    { comissao_ids: [1], observacao_parceiro: ' oi ' },
  ]);
});

test('what is requested is no longer free, and only one’s own records are found', async () => {
  await solicitarPagamentoParceiroMobile(token, [1]);
  // The commission is already held by the first request, so the second is a conflict; the text is
  // matched by its HTTP suffix.
  await expect(solicitarPagamentoParceiroMobile(token, [1])).rejects.toThrow('409');
  const { comissoes } = await buscarDashboardParceiroMobile(token);
  expect(comissoes?.find(({ id }) => id === 1)?.solicitacao_status).toBe('solicitado');
  await expect(gerarLinkComprovanteParceiroMobile(token, 'solicitacao', 99)).rejects.toThrow('404');
});

describe('receipt', () => {
  // Gives no `baixar`, which the missing link case below relies on.
  const links = jest.fn(async () => ({ visualizar: 'https://v' }));
  // Taps a button of the last alert by its text, then waits 5 ms for the promises behind it to
  // settle. If there is no such button nothing is tapped and no error is raised.
  const escolher = (texto: string) => {
    const botoes = jest.mocked(alertar).mock.lastCall?.[2];
    botoes?.find((botao) => botao.texto === texto)?.aoTocar?.();
    return new Promise((pronto) => setTimeout(pronto, 5));
  };

  test('its links are asked for once it is known what for, and it ends when it is open', async () => {
    // The order matters: the receipt must have put its question before `escolher` looks for the
    // button.
    const [desistencia, vista] = [abrirComprovante(links), escolher('Cancelar')];
    await Promise.all([desistencia, vista]);
    expect(links).not.toHaveBeenCalled();
    const aberto = abrirComprovante(links);
    await escolher('Visualizar');
    await aberto;
    expect(abrirNavegador).toHaveBeenCalledWith('https://v');
  });

  test.each([
    ['a missing link', links, 'O servidor não devolveu o link do comprovante.'],
    ['no app for it', async () => ({ baixar: 'https://b' }), 'Tente novamente em instantes.'],
    ['a refusal', () => Promise.reject(new Error('Expirou. | HTTP 410')), 'Expirou. | HTTP 410'],
  ])('%s is told', async (_, buscar, mensagem) => {
    // With the purpose given as `baixar` no button needs tapping. `false` stands for a link that
    // no app could open, and each failure ends in an alert instead of a rejection.
    jest.mocked(abrirLink).mockResolvedValue(false);
    await abrirComprovante(buscar, 'baixar');
    expect(alertar).toHaveBeenCalledWith('Não foi possível abrir o comprovante', mensagem);
  });
});

test('who may see the partners’ screens', async () => {
  // The blank before the profile is deliberate: it must not shut a partner out.
  await salvarSessao({ ...servico.sessao('parceiro'), perfil: ' parceiro' });
  expect(await verificarAcessoParceiro()).toMatchObject({ liberado: true, nome: 'Caio Ferraz' });
  await salvarSessao(servico.sessao('admin'));
  expect(await verificarAcessoParceiro()).toEqual({ liberado: false, destino: '/login' });
  // With `soToken` the profile isn't looked at, so the same admin session now passes.
  expect(await verificarAcessoParceiro({ soToken: true })).toMatchObject({ liberado: true });
  await salvarSessao({ token: '', usuario: {} });
  // A session without a token is left in place by default; only `limpaSemToken` removes it.
  await verificarAcessoParceiro();
  expect(await carregarSessao()).not.toBeNull();
  await verificarAcessoParceiro({ limpaSemToken: true });
  expect(await carregarSessao()).toBeNull();
});

test('segments: the second address where the first fails, only whole rows, by name', async () => {
  // The row with id 0 and the null are dropped, " Ótica " is trimmed, and Nails moves ahead of it
  // although it came later.
  const segmentos = [{ id: 2, nome: ' Ótica ', slug: 'otica' }, { id: 0, nome: 'X', slug: 'x' }, null];
  servico.ajustar({ caminho: '/api/publico/segmentos', status: 503 });
  servico.ajustar({ caminho: '/empresas/segmentos', status: 200, corpo: [...segmentos, { id: 3, nome: 'Nails', slug: 'n' }] }); // prettier-ignore
  expect(await buscarSegmentosPublicos()).toEqual([
    { id: 3, nome: 'Nails', slug: 'n' },
    { id: 2, nome: 'Ótica', slug: 'otica' },
  ]);
});
