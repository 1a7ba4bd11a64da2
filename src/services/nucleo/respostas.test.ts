/** @jest-environment node */
import axios from 'axios';

import { RespostaBruta } from '../../../local-service/nucleo/rotas';
import { usarServico } from '../../../local-service/paraTestes';
import { USUARIOS, type Quem } from '../../../local-service/plataforma/usuarios';
import { todasAsRotas } from '../../../local-service/rotas';
import { listarDiduramentosAdminMobile } from '../admin/agenda';
import { listarServicosAdminMobile } from '../admin/catalogo';
import { listarClientesAdminMobile } from '../admin/clientes';
import { listarCupons } from '../cupons';
import { buscarLandingTemaAdminMobile } from '../admin/landing';
import { buscarFicha, buscarModeloFicha } from '../fichas';
import { buscarSuporteParceiroMobile } from '../parceiro';
import { criarModuloApi } from './moduloApi';
import { lerResposta } from './respostas';

const SLUG = 'studio-aurora';
const servico = usarServico();
const { token } = servico.sessao('admin');
const sessao = { slug: SLUG, token, perfil: 'admin' };

/**
 * Tests of different modules share this reply, whatever path they ask for. It must be set before
 * the call that is to get it.
 */
const responder = (corpo: unknown, status = 200) => servico.ajustar({ caminho: '/', status, corpo });

/** What the local service answers to every reading, with ids that the sample company has. */
async function lerTudo(): Promise<[caminho: string, corpo: unknown][]> {
  const pedidos = todasAsRotas
    .filter(({ metodo }) => metodo === 'GET')
    .flatMap(({ caminho, papeis }) => {
      // The first user whose access type the route admits. A route without `papeis` matches nobody
      // and falls back to 'admin'.
      const [quem = 'admin'] = (Object.keys(USUARIOS) as Quem[]).filter((nome) =>
        papeis?.includes(USUARIOS[nome].tipo_acesso),
      );
      // A path with a parameter besides `:slug` is asked for three times, with ids 1, 2 and 3; any
      // other path once, with an id that goes unused.
      return (/:(?!slug)/.test(caminho) ? ['1', '2', '3'] : ['']).map((id) => ({ caminho, quem, id }));
    });
  // The parameters are replaced in `caminho` before it is joined to the base URL, where `/:\w+/g`
  // would also match a port. `:slug` goes first, or it would be taken for an id.
  const lidos = await Promise.all(
    pedidos.map(async ({ caminho, quem, id }): Promise<[string, unknown][]> => {
      // By a client of its own, so that the reply comes unread.
      const { data, status } = await axios.get<unknown>(
        servico.url + caminho.replace(':slug', SLUG).replace(/:\w+/g, id),
        { headers: { Authorization: `Bearer ${servico.sessao(quem).token}` }, validateStatus: null },
      );
      // An id that doesn't exist gives another status and adds an empty list, which `flat`
      // removes.
      return status === 200 && typeof data === 'object' ? [[caminho, data]] : [];
    }),
  );
  return lidos.flat();
}

test('what is sound passes as it came, whatever is asked for', async () => {
  const lidos = await lerTudo();
  // Without a minimum, the loop below would pass even if no reading had succeeded.
  expect(lidos.length).toBeGreaterThan(100);
  // A field that changes here needs its name in `especies`.
  for (const [caminho, corpo] of lidos) {
    // Taken before the reading, since `lerResposta` changes the body in place and both texts would
    // otherwise show the result. A dropped field becomes undefined, which JSON leaves out, so the
    // texts differ.
    const antes = JSON.stringify(corpo);
    const depois = JSON.stringify(lerResposta(corpo));
    if (antes !== depois) expect([caminho, JSON.parse(depois)]).toEqual([caminho, JSON.parse(antes)]);
  }
});

const MARIANA = { id: 1, nome: 'Mariana', telefone: '11987654321' };
// Each case gives a reply and the clients expected from it. `telefone` 11987654321 turns into text
// as a number may, while `observacoes: true` is dropped. `pacotes_ativos: '2'` stays, because a
// 'valor' may be a text. `cliente_ids_relacionados` is a list by its word `ids`, so 'x' goes.
test.each([
  ['what is no record leaves a list', [null, MARIANA, 7, 'x', [MARIANA]], [MARIANA]],
  ['a list without a record is empty', ['x', 3], []],
  ['a record in place of the list is empty', { id: 1 }, []],
  [
    'a text is a text',
    [{ id: 1, nome: { nome: 1 }, telefone: 11987654321, email: ['x'], observacoes: true }],
    [{ id: 1, telefone: '11987654321' }],
  ],
  [
    'an amount is never a record',
    [{ id: 1, total_gasto: {}, pacotes_ativos: '2' }],
    [{ id: 1, pacotes_ativos: '2' }],
  ],
  [
    'lists inside are lists',
    [{ id: 1, cliente_ids_relacionados: 'x', telefones_relacionados: [null, '11', { numero: 1 }] }],
    [{ id: 1, telefones_relacionados: ['11', { numero: 1 }] }],
  ],
])('%s', async (_caso, corpo, esperado) => {
  responder(corpo);
  const clientes = await listarClientesAdminMobile(SLUG, token);
  // `foto_url` is kept out of the comparison. `toEqual` takes a field that is undefined for a
  // missing one, which is how a dropped value looks after reading.
  expect(clientes.map(({ foto_url: _foto, ...cliente }) => cliente)).toEqual(esperado);
});

test.each([
  ['a page', new RespostaBruta('text/html', '<!DOCTYPE html><h1>Entre no Wi-Fi</h1>')],
  ['half a reply', new RespostaBruta('application/json', '[{"id":1,"no')],
  ['a text', 'texto'],
])("%s in place of data is a failure in the module's words, not an empty list", async (_caso, corpo) => {
  // The status is 200 here, yet the error carries none: what came can't be used as data.
  responder(corpo);
  await expect(listarDiduramentosAdminMobile(SLUG, token)).rejects.toMatchObject({
    message: 'Erro inesperado ao comunicar com o servidor.',
    status: undefined,
  });
});

test.each([
  [{ error: { a: 1 }, message: 'Cupom em uso.' }, 'Cupom em uso.'],
  [
    { error: "Cannot read properties of undefined (reading 'id')" },
    'O servidor não conseguiu concluir a operação.',
  ],
  [
    new RespostaBruta('text/html', '<h1>502 Bad Gateway</h1>'),
    'O servidor não conseguiu concluir a operação.',
  ],
  [{ error: '<b>Erro</b>', message: ['x'] }, 'O servidor não conseguiu concluir a operação.'],
])('a refusal tells only what was written for people: %j', async (corpo, texto) => {
  responder(corpo, 500);
  // The anchors make the whole message count; a plain string would pass on a mere part of it, with
  // server text around it.
  await expect(listarCupons(SLUG, token)).rejects.toThrow(new RegExp(`^${texto}$`));
});

test('a model without its questions is not loaded; a form has every field that is drawn', async () => {
  responder({ modelo: { id: 1, nome: 'Ficha', perguntas: null } });
  await expect(buscarModeloFicha(sessao, 1)).rejects.toThrow();
  responder({
    ficha: {
      id: 1,
      status: { status: 1 },
      perguntas: [{ id: 7, opcoes: [{ x: 1 }] }],
      respostas: { 7: { x: 1 } },
    },
  });
  // Inside `ficha` an 'envelope' such as `status` must be a text, so the record there is dropped.
  // The empty `titulo` is not the work of `lerResposta`, which never adds a field.
  expect(await buscarFicha(sessao, 1)).toMatchObject({
    status: undefined,
    perguntas: [{ id: 7, titulo: '', opcoes: [] }],
    respostas: { 7: '' },
  });
});

test('a module names the kinds of its own fields, in replies and refusals alike', async () => {
  // All three go against the shared names: `foto_obrigatoria_em` would be a text by its last word
  // and lose its false, `itens` is a 'contagem' and `saudacao` a text.
  const { chamar } = criarModuloApi({
    especies: { foto_obrigatoria_em: 'valor', itens: 'simples', saudacao: 'registro' },
  });
  const corpo = { foto_obrigatoria_em: false, itens: ['Novo', { itens: 1 }, null, 2], saudacao: 'Olá' };
  const lido = { foto_obrigatoria_em: false, itens: ['Novo', 2] };
  responder(corpo);
  expect(await chamar(SLUG, token, 'x')).toEqual(lido);
  // A list of nothing but records normally returns early from `lerLista` untouched; 'simples' is
  // the exception and empties it.
  responder({ itens: [{ itens: 1 }] });
  expect(await chamar(SLUG, token, 'x')).toEqual({ itens: [] });
  responder(corpo, 400);
  await expect(chamar(SLUG, token, 'x')).rejects.toMatchObject({ data: lido });
});

test('what was typed as a list comes whole, and so do titles without a length limit', async () => {
  // 'solta' keeps each element, null and 3 included, but records in it are still read field by
  // field, so `texto` loses its record.
  const passos = ['Abra a agenda', { titulo: 'Cadastre', texto: { x: 1 } }, null, 3];
  responder({ suporte: { passos, ajudas: 'Como vender?; Como receber?' } });
  expect(await buscarSuporteParceiroMobile('token')).toEqual({
    suporte: { passos: [passos[0], { titulo: 'Cadastre' }, null, 3], ajudas: 'Como vender?; Como receber?' },
  });
  // Both names end in `titulo` and match `CURTO`, so as plain texts both would be cut from 400 to
  // 300 characters. `hero_titulo` stays whole only by a kind that the module names itself.
  const longo = 'a'.repeat(400);
  responder({ tema: { hero_titulo: longo, fonte_titulo: longo } });
  expect(await buscarLandingTemaAdminMobile(SLUG, token)).toEqual({
    hero_titulo: longo,
    fonte_titulo: longo.slice(0, 300),
  });
});

test('in development a dropped value is told once a name, and never shown', () => {
  const avisar = jest.spyOn(console, 'warn').mockImplementation();
  // A new record each time: reading sets `envia_email` to undefined in place, and a second reading
  // of the same one would no longer meet the boolean.
  const ler = () => lerResposta([{ envia_email: true, nome: 'Ana' }]);
  ler();
  expect(avisar).not.toHaveBeenCalled();
  // Under 'test' `avisarDescarte` returns before it remembers the name, so the first reading
  // hasn't used up the warning. The names are kept for as long as the module is loaded; this one
  // must not be dropped in development earlier in these tests.
  jest.replaceProperty(process, 'env', { ...process.env, NODE_ENV: 'development' });
  ler();
  ler();
  expect(avisar.mock.calls).toEqual([[expect.stringMatching(/"envia_email".*"texto".*"boolean"/)]]);
  expect(avisar.mock.calls[0]?.[0]).not.toContain('true');
  // Puts back `process.env` as well as `console.warn`, so that later tests run without warnings
  // again.
  jest.restoreAllMocks();
});

test('a reading that got nothing has failed; an empty list is one', async () => {
  // An empty list shown for any of these would look like a company without services.
  for (const corpo of [null, '', {}]) {
    responder(corpo);
    await expect(listarServicosAdminMobile(SLUG, token)).rejects.toThrow();
  }
  responder([]);
  expect(await listarServicosAdminMobile(SLUG, token)).toEqual([]);
});
