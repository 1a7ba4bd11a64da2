/** @jest-environment node */
import { pessoas } from '../../../local-service/cadastros';
import { registrosDaPessoa } from '../../../local-service/clientes/amostra';
import { usarServico } from '../../../local-service/paraTestes';
import { estadoDaEmpresa } from '../../../local-service/plataforma/empresas';
import { loginMobile } from '../auth';
import { enviarCampanhaAdminMobile, listarCampanhasHistoricoAdminMobile } from './campanhas';
import {
  atualizarCategoriaAdminMobile,
  atualizarServicoAdminMobile,
  buscarPersonalizacaoParaEditar,
  buscarPersonalizacaoServicoAdminMobile,
  criarCategoriaAdminMobile,
  criarServicoAdminMobile,
  excluirCategoriaAdminMobile,
  listarCatalogoVisuaisAdminMobile,
  listarCategoriasAdminMobile,
  listarServicosAdminMobile,
  type CategoriaPayload,
  type ServicoPayload,
} from './catalogo';
import { listarClientesAdminMobile } from './clientes';
import {
  criarProfissionalAdminMobile,
  listarProfissionaisAdminMobile,
  type ProfissionalPayload,
} from './equipe';
import {
  aplicarJornadaSemanalAdminMobile,
  listarBloqueiosProfissionaisAdminMobile,
  listarJornadasProfissionaisAdminMobile,
  salvarBloqueioProfissionalAdminMobile,
  salvarHorarioProfissionalAdminMobile,
} from './jornadas';

const SLUG = 'studio-aurora';
const servico = usarServico();
/**
 * Taken once when the module loads and used by the tests below, one of which also searches an
 * error and the log for this very text.
 */
const { token } = servico.sessao('admin');

// The mock also records what is logged, which the weekday test reads back; restoring it after each
// test keeps one test's calls out of the next.
beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

const CATEGORIA = { nome: 'Podologia', descricao: '', visual_id: 3, ordem_exibicao: 9, ativo: true };
/**
 * Goes through the real listing, so each call adds GET requests to `servico.pedidos`; the result
 * is undefined when no category has exactly that name.
 */
const porNome = async (nome: string) =>
  (await listarCategoriasAdminMobile(SLUG, token)).find((c) => c.nome === nome);
/**
 * Leaves the readings out, so that a test can compare the writes alone, as in "PUT
 * categorias-servicos/3".
 */
const escritas = () =>
  servico.pedidos
    .filter((p) => p.metodo !== 'GET')
    .map((p) => `${p.metodo} ${p.caminho.split('/mobile-admin/')[1]}`);

test('a category keeps its own id under the visual that it wears', async () => {
  const unhas = await porNome('Unhas');
  expect(unhas).toMatchObject({ id: 3, visual_chave: 'unhas', visual_imagem_url: null });
  // The spread sends the whole category back, and only `visual_id` changes the visual: it is taken
  // out of the body and travels in a second PUT, to the category's `/visual` path.
  await atualizarCategoriaAdminMobile(SLUG, token, 3, { ...unhas, nome: 'Mãos e pés', visual_id: 14 });
  expect(await porNome('Mãos e pés')).toMatchObject({ id: 3, visual_chave: 'saude' });

  // A failed reading of the visuals is caught inside the listing, so the categories still come,
  // only without pictures.
  servico.ajustar({ caminho: '/categorias-servicos-visuais', status: 500 });
  expect(await porNome('Cabelo')).toMatchObject({ id: 1, visual_imagem_url: null });
});

// Both replies must end as "not known" and not as "no visual". An undefined `visual_id` makes the
// update skip the visual, whereas a null would be sent and would clear the one chosen.
test.each([
  ['failed', { status: 500 }],
  ['was refused', { status: 200, corpo: { success: false } }],
])('a category whose picture isn’t known, as its reading %s, keeps it', async (_caso, resposta) => {
  servico.ajustar({ caminho: '/categorias-servicos-visuais', ...resposta });
  // The `$` keeps this reply away from `/categorias-servicos-visuais`, which begins with the same
  // text. The row names no `visual_id`, so nothing can fill it in.
  servico.ajustar({ caminho: '/categorias-servicos$', status: 200, corpo: [{ id: 3, nome: 'Unhas' }] });
  const unhas = (await porNome('Unhas'))!;
  await atualizarCategoriaAdminMobile(SLUG, token, 3, { ...unhas, nome: 'Mãos' });
  // Exact equality matters here: a second PUT to `categorias-servicos/3/visual` would mean that
  // the unknown picture had been overwritten.
  expect(escritas()).toEqual(['PUT categorias-servicos/3']);
});

// Candidates are turned into numbers and the first positive integer wins. '0' gives 0 and is
// passed over for '21'; 2.5 is no integer, so the third case finds no id and falls back to a
// search by name.
test.each([
  ['an id as a text, further in', { id: '0', categoria: { id: '21' } }, 'categorias-servicos/21/visual'],
  ['only the inserted id', { insertId: 17 }, 'categorias-servicos/17/visual'],
  ['an id that is none', { id: 2.5 }, 'categorias-servicos/1/visual'],
])('a new category gets its visual from %s', async (_caso, corpo, caminho) => {
  servico.ajustar({ caminho: '/categorias-servicos', metodo: 'POST', status: 200, corpo });
  // The name matters only to the third case: trimmed and in lower case, ' cabelo' equals 'Cabelo',
  // whose id is 1.
  await criarCategoriaAdminMobile(SLUG, token, { ...CATEGORIA, nome: ' cabelo' });
  expect(escritas()).toContain(`PUT ${caminho}`);
  // The visual has a request of its own, so the creating POST must not carry it.
  expect(servico.pedidos[0]?.corpo).not.toHaveProperty('visual_id');
});

test('a created category is a success, with a word when its visual got lost', async () => {
  // A reply without any id forces the search by name. It stands in for the real creation, so no
  // 'Podologia' is there to be found either.
  const semId = () =>
    servico.ajustar({ caminho: '/categorias-servicos', metodo: 'POST', status: 200, corpo: { ok: 1 } });
  const aviso = 'Categoria criada, mas não foi possível salvar o visual selecionado.';
  semId();
  await expect(criarCategoriaAdminMobile(SLUG, token, CATEGORIA)).resolves.toEqual({
    ok: 1,
    visual_warning: aviso,
  });
  semId();
  // Now the search itself fails. That error must not reach the caller, because the category has
  // already been created.
  servico.ajustar({ caminho: '/categorias-servicos', metodo: 'GET', status: 500 });
  await expect(criarCategoriaAdminMobile(SLUG, token, CATEGORIA)).resolves.toHaveProperty(
    'visual_warning',
    aviso,
  );
  semId();
  // With the automatic choice there is no selected visual to lose, so the same missing id gives no
  // warning.
  const automatica = { ...CATEGORIA, visual_id: null };
  await expect(criarCategoriaAdminMobile(SLUG, token, automatica)).resolves.toEqual({ ok: 1 });
  // Here the creation gives a usable id and only the saving of the visual fails, so the warning
  // depends on the kind of failure: a refusal lends its own message, anything else gets the
  // general one.
  const avisoCom = async (categoria: CategoriaPayload, status: number) => {
    servico.ajustar({ caminho: '/visual', metodo: 'PUT', status, corpo: { mensagem: 'Visual inválido' } });
    return (await criarCategoriaAdminMobile(SLUG, token, categoria)).visual_warning;
  };
  expect(await avisoCom(CATEGORIA, 422)).toBe('Visual inválido');
  // Whoever is told to try again makes a second category.
  expect(await avisoCom(CATEGORIA, 0)).toBe(aviso);
  // Even a refusal with words stays silent when no visual was chosen.
  expect(await avisoCom(automatica, 422)).toBeUndefined();
  await expect(excluirCategoriaAdminMobile(SLUG, token, 1)).rejects.toMatchObject({ status: 409 });
});

test('a customised service comes back as it was saved, its photo in stored form', async () => {
  const [corte] = await listarServicosAdminMobile(SLUG, token);
  expect(corte?.foto_url).toBe(`${servico.url}/${SLUG}/assets/uploads/servicos/corte-feminino.svg`);
  // Service 9 lends its groups and configurations to the new one, which gives the round trip
  // something real to compare.
  const { grupos, configuracoes } = await buscarPersonalizacaoServicoAdminMobile(SLUG, token, 9);
  // The cast is needed because the payload type requires every field, and this record leaves some
  // out, such as the description and the deposit.
  const novo = {
    nome: 'Luzes',
    categoria_id: 1,
    tipo_servico: 'personalizavel',
    preco: 0,
    duracao_minutos: 1,
    foto_url: corte?.foto_url,
    ativo: true,
    profissionais_ids: [],
    personalizacao: { grupos, configuracoes },
  } as unknown as ServicoPayload;
  const { id } = (await criarServicoAdminMobile(SLUG, token, novo)) as { id: number };
  // The photo went in as a full address and must leave without the server's part. This reads the
  // last request, so no other call may come between it and the creation.
  expect(servico.pedidos.at(-1)?.corpo).toMatchObject({
    foto_url: `/${SLUG}/assets/uploads/servicos/corte-feminino.svg`,
  });
  await atualizarServicoAdminMobile(SLUG, token, id, { ...novo, nome: 'Luzes finas' });
  const salvo = (await listarServicosAdminMobile(SLUG, token)).find((s) => s.id === id);
  // The empty `profissionais_ids` that was sent comes back as all six, since nobody named means
  // everybody.
  expect(salvo).toMatchObject({
    nome: 'Luzes finas',
    configuracoes_count: 9,
    profissionais_ids: [1, 2, 3, 4, 5, 6],
  });
  expect((await buscarPersonalizacaoServicoAdminMobile(SLUG, token, id)).configuracoes).toEqual(
    configuracoes,
  );

  // A deposit of 0 has to survive as 0 and not turn into null, the unknown `extra` is dropped, and
  // the fields that the reply lacks get their defaults.
  servico.ajustar({ caminho: '/personalizacao', status: 200, corpo: { sinal_valor: 0, extra: 1 } });
  expect(await buscarPersonalizacaoServicoAdminMobile(SLUG, token, id)).toEqual({
    tipo_servico: 'simples',
    sinal_tipo: 'nenhum',
    sinal_valor: 0,
    grupos: [],
    configuracoes: [],
  });
  // Whoever saves the deposit again must know that the reply said nothing about it.
  servico.ajustar({ caminho: '/personalizacao', status: 200, corpo: { grupos: [] } });
  // The normalised fields would say 'nenhum' here, just as for a service without a deposit;
  // `sinal` is built from the raw reply and keeps the two cases apart.
  expect((await buscarPersonalizacaoParaEditar(SLUG, token, id)).sinal).toBeNull();
  // The id becomes a number, and the type is compared exactly: 'IMAGEM' is not 'imagem', so it
  // counts as an icon.
  servico.ajustar({ caminho: '/catalogo-visuais', status: 200, corpo: [{ id: '4', tipo: 'IMAGEM' }] });
  expect(await listarCatalogoVisuaisAdminMobile(SLUG, token)).toEqual([
    { id: 4, tipo: 'icone', chave: '', nome: 'Visual', imagem_url: null, imagem_thumb_url: null },
  ]);
});

test('a new professional signs in and works the hours that were set', async () => {
  const nova = {
    nome: 'Lia Prado',
    login: 'lia.prado',
    senha: 'Lia#2025',
    ativo: true,
    servicos_ids: [4, 5],
  } as ProfissionalPayload;
  const { profissional } = await criarProfissionalAdminMobile(SLUG, token, nova);
  const id = Number(profissional?.id);
  await expect(loginMobile('lia.prado', 'Lia#2025')).resolves.toHaveProperty('token');
  const [lia] = (await listarProfissionaisAdminMobile(SLUG, token)).filter((p) => p.id === id);
  expect(lia).toMatchObject({ servicos_nomes: 'Barba, Manicure', foto_url: '' });
  expect(lia).not.toHaveProperty('senha');
  // The second creation repeats the same login, and the error must carry two suggestions for the
  // form to offer.
  await expect(criarProfissionalAdminMobile(SLUG, token, nova)).rejects.toMatchObject({
    message: 'LOGIN_JA_EXISTE',
    data: { sugestoes: [expect.any(String), expect.any(String)] },
  });

  const semana = [1, 2].map((dia_semana) => ({
    profissional_id: id,
    dia_semana,
    hora_inicio: '09:00',
    hora_fim: '15:00',
    ativo: true,
  }));
  await aplicarJornadaSemanalAdminMobile(SLUG, token, id, semana);
  expect(await listarJornadasProfissionaisAdminMobile(SLUG, token, id)).toHaveLength(2);

  const bloqueio = {
    profissional_id: id,
    data_inicio: '2026-01-02',
    data_fim: '2026-01-03',
    dia_inteiro: true,
  };
  // An id of 0 creates the block; the later call passes the stored id and changes it. The last
  // check also fixes the length, so a second block would fail it.
  await salvarBloqueioProfissionalAdminMobile(SLUG, token, bloqueio, 0);
  const [salvo] = await listarBloqueiosProfissionaisAdminMobile(SLUG, token, id);
  await salvarBloqueioProfissionalAdminMobile(SLUG, token, { ...bloqueio, motivo: 'Curso' }, salvo?.id);
  expect(await listarBloqueiosProfissionaisAdminMobile(SLUG, token, id)).toMatchObject([{ motivo: 'Curso' }]);
});

test('a weekday that is refused tells the reply and hides the token', async () => {
  const dia = { profissional_id: 1, dia_semana: 1, hora_inicio: '09:00', hora_fim: '08:00', ativo: true };
  // Resolves to the error itself, or to null if the saving succeeds, which then fails the check on
  // the message.
  const falhar = () =>
    salvarHorarioProfissionalAdminMobile(SLUG, token, dia).then(
      () => null,
      (erro: unknown) => erro,
    );
  const erro = await falhar();
  expect(erro).toMatchObject({
    message: 'O fim da jornada precisa ser depois do início.',
    response: { status: 422, data: { error: expect.any(String) } },
  });
  const notas = (console.log as jest.Mock).mock.calls;
  // The error is written out twice because a `toJSON` could hide fields from the first form, while
  // the spread shows its own enumerable ones.
  expect(JSON.stringify([erro, { ...(erro as object) }, notas])).not.toContain(token);
  // A reply that is plain text stays readable in `response.data`, but the message is the general
  // sentence.
  servico.ajustar({ caminho: '/profissionais-horarios', status: 500, corpo: 'Página de erro' });
  expect(await falhar()).toMatchObject({
    response: { data: 'Página de erro' },
    message: 'O servidor não confirmou a operação.',
  });
});

// A search of blanks sends no query at all. The expected rows are computed from the service's own
// state, where several records may belong to one person.
test('the clients come one row a person, searched only for a text', async () => {
  const todos = await listarClientesAdminMobile(SLUG, token, '  ');
  expect(servico.pedidos.at(-1)?.query).toEqual({});
  const estado = estadoDaEmpresa(servico.plataforma, SLUG);
  expect(todos).toHaveLength(pessoas(estado).length);
  expect(todos.find((c) => c.cliente_id_principal === 20)).toMatchObject({ registros_relacionados: 2 });
  expect(todos.some((c) => c.foto_url === null)).toBe(true);
  const [mariana] = await listarClientesAdminMobile(SLUG, token, ' mariana alves ');
  expect(mariana).toMatchObject({
    id: 1,
    cliente_ids_relacionados: registrosDaPessoa(estado, 1).map((c) => c.id),
  });
});

test('a campaign tells whom it could not reach, and stays in the history', async () => {
  // `as const` keeps 'aviso' from widening to string, which `NovaCampanha` would not accept.
  const campanha = {
    nome: 'Volta às aulas',
    tipo: 'aviso' as const,
    mensagem: 'Olá!',
    cliente_ids: [1, 2, 13],
  };
  // Three clients are addressed, two reached and one not; the same totals must stand in the first
  // entry of the history.
  const enviada = { total_enviados: 2, total_erros: 1 };
  await expect(enviarCampanhaAdminMobile(SLUG, token, campanha)).resolves.toMatchObject(enviada);
  const [ultima] = await listarCampanhasHistoricoAdminMobile(SLUG, token);
  expect(ultima).toMatchObject({ nome: 'Volta às aulas', ...enviada });
});
