/** @jest-environment node */
import { usarServico } from '../../../local-service/paraTestes';
import {
  atualizarConfiguracoesEmpresaAdminMobile,
  atualizarRegrasPagamentoEmpresaAdminMobile,
  buscarConfiguracaoAvaliacaoDiduraProfissionalMobile,
  buscarConfiguracaoAvaliacaoEmpresaAdminMobile,
  buscarConfiguracoesEmpresaAdminMobile,
  buscarRegrasLembreteEmpresaAdminMobile,
  buscarRegrasPagamentoEmpresaAdminMobile,
  montarConfiguracoesEmpresa,
} from './empresa';
import {
  atualizarLandingFotoAdminMobile,
  buscarLandingConfigAdminMobile,
  buscarLandingTemaAdminMobile,
  criarLandingFotoAdminMobile,
  listarLandingFotosAdminMobile,
} from './landing';
import {
  buscarComunicacaoPendenteAdminMobile,
  buscarDashboardAdminMobile,
  marcarComunicacaoVisualizadaAdminMobile,
} from './painel';

const SLUG = 'studio-aurora';
/**
 * The clock stands at this moment, which is why the dashboard test can ask for 2025-12-17 as
 * today. The tests below share this one service and look at the last entry of `pedidos` to see
 * what was really sent.
 */
const servico = usarServico({ agora: '2025-12-17T10:07' });
const { token: admin } = servico.sessao('admin');
const { token: rafael } = servico.sessao('profissional');

/**
 * The path is given by its ending, so one answer serves the panel's area and the professional's
 * alike. A later call for the same path takes the place of the earlier one.
 */
const responder = (caminho: string, corpo: unknown) => servico.ajustar({ caminho, status: 200, corpo });

test('house number, district and name go under every name that the server reads', () => {
  // Gathers the values found under all the names and drops repeats, so a list with a single entry
  // means that every name agrees.
  const endereco = (dados: object) => {
    const corpo = montarConfiguracoesEmpresa(SLUG, dados);
    return [
      [
        corpo.numero,
        corpo.numero_local,
        corpo.endereco_numero,
        corpo.empresa?.numero,
        corpo.configuracao?.numero,
        corpo.configuracoes?.numero,
      ],
      [
        corpo.bairro,
        corpo.endereco_bairro,
        corpo.empresa?.bairro,
        corpo.configuracao?.bairro,
        corpo.configuracoes?.bairro,
      ],
    ].map((valores) => [...new Set(valores)]);
  };
  // An empty text is a value: it clears what the older names hold.
  expect(endereco({ numero: '', numero_local: 12, bairro: ' Moema ' })).toEqual([[null], ['Moema']]);
  // With no number at the top level the nested one is used, trimmed. No district is given
  // anywhere, so all its names get null.
  expect(endereco({ configuracoes: { numero: ' 12A ', cor: 1 } })).toEqual([['12A'], [null]]);
  // Fields that the function doesn't know, like `cor`, must survive in the nested copy, and a
  // missing logo is sent as empty text.
  expect(
    montarConfiguracoesEmpresa(SLUG, { configuracoes: { cor: 1 }, nome_exibicao: 'Studio' }),
  ).toMatchObject({
    nome: 'Studio',
    nome_exibicao: 'Studio',
    logo_url: '',
    configuracoes: { cor: 1 },
  });
});

test('the settings come back as they were saved', async () => {
  const dados = await buscarConfiguracoesEmpresaAdminMobile(SLUG, admin);
  // Reading gives the full address. The same address is sent back below and must read the same
  // again, so saving has to undo what reading did.
  expect(dados.logo_url).toBe(`${servico.url}/${SLUG}/assets/uploads/empresa/logo.svg`);
  await atualizarConfiguracoesEmpresaAdminMobile(SLUG, admin, {
    ...dados,
    numero: '77',
    intervalo_minutos: 45,
  });
  // Only `numero` was changed, yet the older names follow, since saving writes it under each of
  // them.
  expect(await buscarConfiguracoesEmpresaAdminMobile(SLUG, admin)).toEqual({
    ...dados,
    numero: '77',
    numero_local: '77',
    endereco_numero: '77',
    endereco_bairro: 'Vila Mariana',
    intervalo_minutos: 45,
  });

  const { regras } = await buscarRegrasPagamentoEmpresaAdminMobile(SLUG, admin);
  // Saving replaces the list: after sending one rule, only that rule is left.
  await atualizarRegrasPagamentoEmpresaAdminMobile(SLUG, admin, regras.slice(0, 1));
  expect((await buscarRegrasPagamentoEmpresaAdminMobile(SLUG, admin)).regras).toEqual(regras.slice(0, 1));
});

test('a reply without settings gives the defaults, a reply with some of them is left alone', async () => {
  // A null record and a missing one are treated alike.
  for (const corpo of [{ configuracao: null }, {}]) {
    responder('/avaliacoes/config', corpo);
    expect(await buscarConfiguracaoAvaliacaoEmpresaAdminMobile(SLUG, admin)).toMatchObject({
      migration_pendente: true,
      dias_entre_solicitacoes: 60,
    });
  }
  // Defaults aren't mixed in: `toEqual` would fail if the 60 days were added to this single flag.
  responder('/avaliacoes/config', { configuracao: { avaliacao_google_ativa: true } });
  expect(await buscarConfiguracaoAvaliacaoDiduraProfissionalMobile(SLUG, rafael)).toEqual({
    avaliacao_google_ativa: true,
  });
  expect(servico.pedidos.at(-1)?.caminho).toBe(`/${SLUG}/mobile-didura/avaliacoes/config`);

  // A refusal is accepted when the server says that it isn't ready; the missing switch then reads
  // as on and the missing list as empty.
  responder('/lembrete-regras', { success: false, migration_pendente: true });
  expect(await buscarRegrasLembreteEmpresaAdminMobile(SLUG, admin)).toEqual({
    success: false,
    migration_pendente: true,
    ativo: true,
    regras: [],
  });
  // The same refusal without that mark is an error, even though a list came with it.
  responder('/lembrete-regras', { success: false, regras: [] });
  await expect(buscarRegrasLembreteEmpresaAdminMobile(SLUG, admin)).rejects.toThrow();
  responder('/lembrete-regras', { ativo: 0, regras: [] });
  expect(await buscarRegrasLembreteEmpresaAdminMobile(SLUG, admin)).toMatchObject({ ativo: false });
  responder('/landing-config', { data: { config: { ativa: 1 } } });
  expect(await buscarLandingConfigAdminMobile(SLUG, admin)).toEqual({ ativa: 1 });
  responder('/landing-tema', { success: true });
  expect(await buscarLandingTemaAdminMobile(SLUG, admin)).toEqual({ success: true });
  // Status 200 isn't enough: an empty record, a web page in place of data and an explicit no must
  // all be rejected.
  for (const nada of [{}, '<html>Entre na rede</html>', { success: false, tema: {} }]) {
    responder('/landing-tema', nada);
    await expect(buscarLandingTemaAdminMobile(SLUG, admin)).rejects.toThrow();
  }
  responder('/landing-fotos', { fotos: null, data: {} });
  expect(await listarLandingFotosAdminMobile(SLUG, admin)).toEqual([]);
});

test('a landing photo changes only in what is given', async () => {
  const imagem_url = `${servico.url}/${SLUG}/assets/uploads/empresa/nova.jpg`;
  const { foto } = await criarLandingFotoAdminMobile(SLUG, admin, { imagem_url, titulo: 'Nova' });
  const id = foto?.id ?? 0;
  // The saved address has lost its host, while the list further down gives the full one again.
  expect(foto?.imagem_url).toBe(`/${SLUG}/assets/uploads/empresa/nova.jpg`);
  await atualizarLandingFotoAdminMobile(SLUG, admin, id, { titulo: 'Outra' });
  expect(servico.pedidos.at(-1)?.corpo).toEqual({ titulo: 'Outra' });
  expect((await listarLandingFotosAdminMobile(SLUG, admin)).at(-1)).toMatchObject({
    id,
    imagem_url,
    titulo: 'Outra',
  });
  // `_t` differs between requests, so only its form is checked.
  expect(servico.pedidos.at(-1)?.query).toEqual({ finalidade: 'todas', _t: expect.stringMatching(/^\d+$/) });
  // Null clears the image and travels as empty text; leaving the field out, as above, keeps it.
  await atualizarLandingFotoAdminMobile(SLUG, admin, id, { imagem_url: null });
  expect(servico.pedidos.at(-1)?.corpo).toEqual({ imagem_url: '' });
});

test('the dashboard counts the period that it is asked for', async () => {
  const hoje = { data_inicio: '2025-12-17', data_fim: '2025-12-17' };
  const painel = await buscarDashboardAdminMobile(SLUG, admin, hoje);
  // The 13 are the 14 of the gross count less 1 cancelled, and they split into 8 confirmed, 2
  // waiting and 3 concluded.
  expect(painel.mes).toMatchObject({
    total_agendamentos: 13,
    total_agendamentos_bruto: 14,
    total_confirmados: 8,
    aguardando_confirmacao: 2,
    total_concluidos: 3,
    total_cancelados: 1,
    valor_concluido: 205,
  });
  expect(painel.top_servicos?.map((s) => s.nome).sort()).toEqual(['Corte', 'Corte feminino', 'Manicure']);
  await buscarDashboardAdminMobile(SLUG, admin);
  expect(servico.pedidos.at(-1)?.query).toEqual({});
  // A bare file name gets the clients' upload folder, a client without a photo gets null, and each
  // missing ranking becomes an empty list.
  responder('/dashboard', { top_clientes: [{ id: 1, foto_url: 'a.jpg' }, { id: 2 }] });
  expect(await buscarDashboardAdminMobile(SLUG, admin)).toEqual({
    top_servicos: [],
    top_clientes: [
      { id: 1, foto_url: `${servico.url}/${SLUG}/assets/uploads/clientes/a.jpg` },
      { id: 2, foto_url: null },
    ],
    top_profissionais: [],
    top_produtos: [],
  });
});

test('a communication is shown until it was seen', async () => {
  expect(await buscarComunicacaoPendenteAdminMobile(SLUG, rafael)).toMatchObject({ id: 1, imagem_url: null });
  await marcarComunicacaoVisualizadaAdminMobile(SLUG, rafael, '1');
  expect(await buscarComunicacaoPendenteAdminMobile(SLUG, rafael)).toBeNull();
  // Entries are trimmed and turned into text: " a " gives "a" and 3 gives "3", while empty text,
  // null and records drop out. The unknown `tipo` becomes "atualizacao".
  responder('/proxima', {
    atualizacao: { id: 3, tipo: 'x', itens: [' a ', '', null, 3, { itens: 1 }], imagem_url: '/assets/x.png' },
  });
  expect(await buscarComunicacaoPendenteAdminMobile(SLUG, rafael)).toEqual({
    id: 3,
    tipo: 'atualizacao',
    itens: ['a', '3'],
    imagem_url: `${servico.url}/assets/x.png`,
  });
  // Emptied so that the last check can show that no bad id led to a request.
  servico.pedidos = [];
  for (const id of [0, -3, 2.5, 'abc', undefined]) {
    await expect(marcarComunicacaoVisualizadaAdminMobile(SLUG, rafael, id)).rejects.toThrow(
      'Comunicacao invalida.',
    );
  }
  expect(servico.pedidos).toEqual([]);
});
