/*
 * Runs the agenda's loading against a local service whose replies can be made to fail, one path at
 * a time. The first test needs no requests and checks what each role gets to see. The others check
 * what a failed reply leaves behind: the previous load's data, an empty list or an error.
 */
import { usarServico } from '../../../local-service/paraTestes';
import { lerComissao } from './comissao';
import {
  carregarClientes,
  carregarDidura,
  papelDoUsuario,
  profissionaisDaTela,
  servicosDaTela,
} from './carregar';

const servico = usarServico({ agora: '2026-03-18T10:07' });

const equipe = [
  { id: 1, ativo: 1 },
  { id: 4, ativo: 1 },
  { id: 5, ativo: 0 },
];
/**
 * Service 1 is inactive, 2 belongs to professional 9 alone, and 3 names nobody, so professional 4
 * gets just 3.
 */
const servicos = [
  { id: 1, ativo: 0 },
  { id: 2, ativo: 1, profissionais_ids: [9] },
  { id: 3, ativo: 1 },
];

test.each([
  ['EMPRESA_ADMIN', 'admin', [1, 4], [2, 3]],
  ['admin', 'admin', [1, 4], [2, 3]],
  ['profissional', 'profissional', [4], [3]],
  ['recepcao', 'generico', null, null],
] as const)('%s: rights, team and services', (tipo_acesso, papel, daEquipe, oferecidos) => {
  const usuario = { tipo_acesso };
  expect(papelDoUsuario(usuario)).toBe(papel);
  // For the general role the case checks the name of the role and nothing more.
  if (!daEquipe) return;
  const profissionalId = papel === 'profissional' ? 4 : 0;
  const ids = (lista: { id?: unknown }[]) => lista.map(({ id }) => id);
  expect(ids(profissionaisDaTela(equipe, { papel, usuario, profissionalId }))).toEqual(daEquipe);
  expect(ids(servicosDaTela(servicos, { profissionalId }))).toEqual(oferecidos);
});

test('a reload keeps what it could not read: another day still knows the services and the card fees', async () => {
  const { slug, token, usuario } = servico.sessao('profissional');
  const acesso = { liberado: true, slug: slug!, token, usuario: usuario!, papel: 'profissional' } as const;
  const carregar = (dia: string, antes: Awaited<ReturnType<typeof carregarDidura>> | null) =>
    carregarDidura(acesso, { dia, hoje: '2026-03-18' }, antes);
  const aviso = jest.spyOn(console, 'warn').mockImplementation();
  servico.ajustar({ caminho: '/servicos', status: 500 });
  // With no earlier load to fall back on, null says that the services never came, which an empty
  // list wouldn't.
  expect((await carregar('2026-03-18', null)).servicos).toBeNull();
  const corpo = { mes_atual: { a_receber: '120.50' } };
  servico.ajustar({ caminho: '/minhas-comissoes/resumo', status: 200, corpo });
  const lida = await carregar('2026-03-18', null);
  expect(lerComissao(lida.resumoComissao).aReceber).toBe(120.5);
  // The product is above 0 only if both lists have entries. Otherwise the comparison below could
  // pass with two empty lists.
  expect(lida.servicos!.length * lida.regrasPagamento!.length).toBeGreaterThan(0);

  for (const caminho of ['/servicos', '/regras-pagamento']) servico.ajustar({ caminho, status: 500 });
  const { servicos: oferecidos, regrasPagamento } = await carregar('2026-03-19', lida);
  expect({ oferecidos, regrasPagamento }).toEqual({
    oferecidos: lida.servicos,
    regrasPagamento: lida.regrasPagamento,
  });
  // Three failed replies, three warnings: the services in the first load, then services and card
  // rules in the last.
  expect(aviso).toHaveBeenCalledTimes(3);
});

test('a professional who may not see the clients has none; any other failure is one', async () => {
  const { slug, token } = servico.sessao('profissional');
  // Sets the status of the reply before asking, so each call tests one answer.
  const ler = (status: number) => {
    servico.ajustar({ caminho: '/clientes', status });
    return carregarClientes([slug!, token], 'profissional');
  };
  jest.spyOn(console, 'warn').mockImplementation();
  expect(await ler(403)).toEqual([]);
  await expect(ler(500)).rejects.toThrow();
});
