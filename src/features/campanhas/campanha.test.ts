/*
 * Tests the campaign from its audiences to the outcome of sending: who falls into which audience,
 * how events change the draft, and what a link from the clients page opens. State is checked by
 * folding a list of events through `reduzir` from a known start, so the order of the events in a
 * case is part of what it tests.
 */
import type { Cliente } from '@/services/admin/clientes';

import { aplicarEntrega, lerEntrega } from './entrega';
import { conferirEnvio } from './envio';
import { CAMPANHA_INICIAL, perdaAoSair, reduzir, type EventoCampanha } from './estado';
import { preencherVariaveisCampanha } from './modelos';
import { calcularPublicos, idsDe, type ChavePublico } from './publicos';
import { resumirSelecao } from './selecao';

/**
 * A fixed day, as the audiences depend on it: 2026-02-16 lies 30 days before it and 2026-02-15
 * lies 31.
 */
const HOJE = '2026-03-18';
/**
 * By default a client with a full phone number and a visit eight days before `HOJE`, so a case
 * states what matters to it.
 */
const cliente = (id: number, mais: Partial<Cliente> = {}): Cliente => ({
  id,
  nome: `Cliente ${id}`,
  telefone: '11987654321',
  ultima_visita: '2026-03-10',
  ...mais,
});

test('each audience takes its own', () => {
  // Client 9 was last seen in January but has an appointment on the day after `HOJE`, which keeps
  // them out of `inativos` below.
  const publicos = calcularPublicos(
    [
      cliente(1, { total_agendamentos: 5, ultima_visita: '2026-02-28' }),
      cliente(2, { total_agendamentos: 2, ultima_visita: '2026-02-16' }),
      cliente(3, { total_agendamentos: 2, ultima_visita: '2026-02-15' }),
      cliente(4, { total_agendamentos: 0, ultima_visita: null, data_nascimento: '10/03/1990' }),
      cliente(5, { total_agendamentos: 3, telefone: '1198', data_nascimento: '1990-03-10' }),
      cliente(6, { total_agendamentos: 1, data_nascimento: '1/3/1990' }),
      cliente(7, { total_agendamentos: 1, ultima_visita: 'há tempos' }),
      cliente(8, { total_agendamentos: 1, ultima_visita: null }),
      cliente(9, {
        total_agendamentos: 1,
        ultima_visita: '2026-01-15',
        proximo_agendamento_data: '2026-03-19',
      }),
    ],
    HOJE,
  );
  const ids = (publico: ChavePublico) => idsDe(publicos[publico]);
  expect(ids('com_historico')).toEqual([1, 2, 3, 5, 6, 7, 8, 9]);
  expect(ids('sem_historico')).toEqual([4]);
  // Thirty days ago isn't long enough, and who never came hasn't been away; a day that can't be read was long ago.
  expect(ids('inativos')).toEqual([3, 7]);
  // The month decides, not the day: the 1st and the 10th of March are already past on the 18th.
  // Three ways of writing a date are read.
  expect(ids('aniversariantes')).toEqual([4, 5, 6]);
  expect(ids('sem_telefone')).toEqual([5]);
  expect(ids('top_clientes')).toEqual([5]);
  // `alcancaveis` holds the same audiences without those who can't be written to: client 5 has
  // just 1198 as a phone.
  expect(idsDe(publicos.alcancaveis.top_clientes)).toEqual([]);
  expect(publicos.oportunidades).toBe(4);
  // Found without a phone, or never found: nobody knows of one.
  const telefones = new Map([
    [1, true],
    [5, false],
  ]);
  expect(resumirSelecao(telefones, [1, 5, 99])).toEqual({ selecionados: 3, comTelefone: 1, semTelefone: 2 });
});

test('what was typed stays until something asks for a new text', () => {
  // Runs the events from the initial state and gives the message that is left at the end.
  const apos = (...eventos: EventoCampanha[]) => eventos.reduce(reduzir, CAMPANHA_INICIAL).mensagem;
  const assunto = [{ tipo: 'assunto', texto: 'horário de feriado' }, { tipo: 'sairDoAssunto' }] as const;
  expect(apos(...assunto)).toContain('horário de feriado');
  // The key of a variable takes the tap while the subject still has the focus.
  expect(apos(assunto[0], { tipo: 'variavel', variavel: '{nome}' })).toMatch(
    /horário de feriado.* \{nome\}$/,
  );
  // Leaving the subject doesn't replace a message typed by hand, while `gerar` does.
  expect(apos({ tipo: 'mensagem', texto: 'minha' }, ...assunto)).toBe('minha');
  expect(apos({ tipo: 'mensagem', texto: 'minha' }, ...assunto, { tipo: 'gerar' })).toContain(
    'horário de feriado',
  );
  // Choosing a tone counts as asking for a new text, so the typed one gives way.
  expect(apos({ tipo: 'mensagem', texto: 'minha' }, { tipo: 'tom', tom: 'profissional' })).toMatch(/^Olá/);
});

test('the next campaign starts without the words and the recipients of the last one', () => {
  const escrita: EventoCampanha[] = [
    { tipo: 'modelo', modelo: 'promocao', selecao: [3, 8] },
    { tipo: 'mensagem', texto: 'minha' },
  ];
  // Applies one more event to a draft that already has a template, two recipients and typed words.
  const depois = (evento: EventoCampanha) => [...escrita, evento].reduce(reduzir, CAMPANHA_INICIAL);
  expect(depois({ tipo: 'enviada' })).toEqual(CAMPANHA_INICIAL);
  const outra = { modelo: 'reativar_clientes', selecao: [5], publico: 'inativos' } as const;
  expect(depois({ tipo: 'modelo', ...outra })).toMatchObject(outra);
});

test('own words go to the audience tapped last, unless clients were picked by hand', () => {
  // Builds the tap on an audience, with the clients it would select.
  const para = (...selecao: number[]) => ({ tipo: 'destinar', publico: 'todos', selecao }) as const;
  // Starts with 3 and 8 selected by the template, not by hand, so an audience may still replace
  // them.
  const apos = (...eventos: EventoCampanha[]) =>
    eventos.reduce(
      reduzir,
      reduzir(CAMPANHA_INICIAL, { tipo: 'modelo', modelo: 'promocao', selecao: [3, 8] }),
    );
  expect(apos(para(5, 6), para(7)).selecao).toEqual([7]);
  // Taking 8 out by hand leaves 3, and from then on the audience's 5 and 6 don't get in.
  expect(apos({ tipo: 'alternar', id: 8 }, para(5, 6)).selecao).toEqual([3]);
  // A selection that came from an audience alone is nothing to lose on leaving.
  expect(perdaAoSair(apos(para(5, 6)))).toBeNull();
  // Whoever comes from the clients page with one client has picked her there.
  const daPagina = { tipo: 'modelo', modelo: 'manual', selecao: [4], umaSo: true } as const;
  // `umaSo` makes the given client count as picked by hand, so 4 stays.
  expect(apos(daPagina, para(5, 6)).selecao).toEqual([4]);
});

test('a campaign that says itself that it reached nobody has failed; one that says nothing hasn’t', () => {
  // An explicit zero with errors throws. Without totals there is nothing to judge by, and the
  // reply is handed back as it came.
  expect(() => conferirEnvio({ total_enviados: 0, total_erros: 3 })).toThrow('Nenhuma mensagem');
  expect(conferirEnvio({})).toEqual({});
});

test('a name with a dollar sign is shown as it is', () => {
  // In a replacement string `$&` stands for the matched text and `$'` for what follows it, so a
  // plain string replace would garble this name. The variable occurs twice to show that both
  // places are filled.
  expect(preencherVariaveisCampanha('{nome}, {nome}!', cliente(1, { nome: "Jo $& $' Lu" }))).toBe(
    "Jo $& $' Lu, Jo $& $' Lu!",
  );
});

describe('what the clients page hands over', () => {
  // The main id of client 5 is client 1's own id, which is the clash that one of the cases below
  // is about.
  const publicos = calcularPublicos(
    [
      cliente(1, { total_agendamentos: 1, total_gasto: 50, ultima_visita: '2026-01-01' }),
      cliente(2, { cliente_id_principal: 70 }),
      cliente(3, { telefone: '' }),
      cliente(5, { cliente_id_principal: 1 }),
    ],
    HOJE,
  );
  // Passes the parameters through reading and applying, as coming from the clients page.
  // `lerEntrega` gives null for another origin, hence the assertion.
  const entregue = (parametros: Record<string, string>) =>
    aplicarEntrega(lerEntrega({ origem: 'clientes', ...parametros })!, publicos);

  // Main ids go before own ids, so 1 finds client 5. An unknown filter falls back to everyone with
  // a phone, and `toString`, a name that plain objects inherit, must not pass for a template.
  test.each([
    ['a client by the main id', { cliente_id: '70' }, [2]],
    ['a client whose main id is another’s own', { cliente_id: '1' }, [5]],
    ['a client without a phone', { cliente_id: '3' }, []],
    ['a client who isn’t there', { cliente_id: '99' }, []],
    ['whoever spent something', { filtro: 'top_clientes' }, [1]],
    ['an unknown filter', { filtro: 'parados_30', modelo: 'toString' }, [1, 2, 5]],
    ['those without a phone', { filtro: 'sem_telefone', abrir: '1' }, []],
  ])('%s', (_, parametros, selecao) => {
    expect(entregue(parametros).evento).toMatchObject({ selecao });
  });

  test('from elsewhere it is nothing', () => {
    expect(lerEntrega({ filtro: 'inativos', abrir: '1' })).toBeNull();
    // Those without a phone can't be written to, so the link opens the recipients and not the
    // composer.
    expect(entregue({ filtro: 'sem_telefone', abrir: '1' }).abre).toBe('destinatarios');
    expect(entregue({ filtro: 'inativos', abrir: '1' }).abre).toBe('compositor');
  });
});
