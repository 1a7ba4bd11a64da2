/*
 * Checks how client records are merged into people, and how those people are found by name, phone
 * or id. Most cases build a small list, index it and compare ids or names. The last one looks for
 * a person in past appointments, without any index.
 */
import type { Cliente } from '@/services/admin/clientes';

import {
  acharCliente,
  acharNoHistorico,
  buscarClientes,
  clientesDoTelefone,
  fonteDe,
  indexarClientes,
} from './clientes';

/**
 * Drops the index entries and keeps the merged records, which are only put together when cliente
 * is read.
 */
const unirClientes = (lista: Cliente[]) => indexarClientes(lista).map(({ cliente }) => cliente);
const pessoa = (id: number, nome: string, mais: Partial<Cliente> = {}): Cliente => ({ id, nome, ...mais });

describe('one identity per person', () => {
  test('a linked record joins the records it names, an unlinked one never joins', () => {
    const a = pessoa(5, 'Ana', { telefone: '(31) 98888-1111' });
    const b = pessoa(7, '', { cliente_id_principal: 5, telefone: '5531977772222', email: 'ANA@x.com ' });
    expect(unirClientes([a, b])).toEqual([
      expect.objectContaining({
        id: 5,
        nome: 'Ana',
        email: 'ANA@x.com ',
        emails_relacionados: ['ana@x.com'],
        cliente_ids_relacionados: [5, 7],
        registros_relacionados: 2,
        telefones_relacionados: ['31988881111', '31977772222'],
      }),
    ]);
    // Order matters: the linking record comes first here, and an unlinked one never joins, so two
    // people remain. The empty name shows as 'Cliente', and its id is the 5 it names as principal.
    expect(unirClientes([b, a]).map(({ id, nome }) => [id, nome])).toEqual([
      [5, 'Cliente'],
      [5, 'Ana'],
    ]);
  });

  test('a record that links two groups makes them one', () => {
    const lista = [
      pessoa(1, 'A', { cliente_ids_relacionados: [10] }),
      pessoa(2, 'Outra'),
      pessoa(3, 'C', { cliente_ids_relacionados: [30] }),
      pessoa(4, 'D', { cliente_ids_relacionados: [30, 10] }),
    ];
    const unidos = unirClientes(lista);
    expect(unidos.map(({ nome }) => nome)).toEqual(['A', 'Outra']);
    // sort() without a comparator orders numbers as text, hence 10 before 3. The spread keeps the
    // record's own array in its order.
    expect([...unidos[0]!.cliente_ids_relacionados].sort()).toEqual([1, 10, 3, 30, 4]);
  });
});

test.each([
  ['lidos', 'Bia', 'has nobody else'],
  ['lendo', 'Bia', 'is being read'],
  ['falhou', 'Bia', 'has failed'],
  ['lendo', 'Mari', 'has nobody else'],
] as const)('a list that is "%s", searched for %s, %s', (estadoClientes, busca, diz) => {
  // 'Mari' finds Mariana even while the list is being read, so nothing is pending; 'Bia' finds
  // nobody, and only a list that was read can settle that.
  const clientes = [pessoa(1, 'Mariana Alves')];
  const { pendente } = fonteDe(
    { clientes, estadoClientes, relerClientes: jest.fn(), tentar: jest.fn() },
    busca,
  );
  expect(pendente ? (pendente.falhou ? 'has failed' : 'is being read') : 'has nobody else').toBe(diz);
});

describe('searching', () => {
  const indice = indexarClientes([
    pessoa(1, 'Mariana Alves', { telefone: '5531999991234' }),
    pessoa(2, 'Joana Mári'),
    pessoa(3, 'Mári', { google_id: 'g' }),
    pessoa(4, 'Mari', { telefone: '(31) 3333-4444' }),
    pessoa(5, 'Mário Costa', { google_conectado: 1 }),
  ]);
  const nomes = (busca: string) => buscarClientes(indice, busca).map(({ nome }) => nome);

  // One letter or three digits find nobody. Case, accents and outer spaces don't count; whole
  // names lead, names that begin with the text follow, and a match in a later word comes last.
  test.each([
    ['m', []],
    ['MARÍ ', ['Mári', 'Mari', 'Mário Costa', 'Mariana Alves', 'Joana Mári']],
    ['31 9', []],
    ['99999-1234', ['Mariana Alves']],
    ['5531999991234', ['Mariana Alves']],
    ['3133334444', ['Mari']],
  ])('%s', (busca, esperados) => expect(nomes(busca)).toEqual(esperados));

  test('keeps the best eight, by name when they tie', () => {
    // Names run backwards, from 'Cliente 30' to 'Cliente 01', so the expected order can't come
    // from the list's own. No limit is passed: eight is the search's default.
    const muitos = Array.from({ length: 30 }, (_, i) =>
      pessoa(i + 1, `Cliente ${String(30 - i).padStart(2, '0')}`),
    );
    const achados = buscarClientes(indexarClientes(muitos), 'cliente').map(({ nome }) => nome);
    expect(achados).toEqual(Array.from({ length: 8 }, (_, i) => `Cliente 0${i + 1}`));
  });

  test('a phone finds whoever has its last eight digits; a hand-over prefers the id', () => {
    expect(clientesDoTelefone(indice, '11 99999-1234').map(({ id }) => id)).toEqual([1]);
    expect(clientesDoTelefone(indice, '31988881234')).toEqual([]);
    // Two phones in one field find her by either, but for one that is somebody's own or still being typed.
    const dois = indexarClientes([
      pessoa(6, 'Bia', { telefone: '(11) 97430-1188 / (11) 98765-4321' }),
      pessoa(7, 'Mãe', { telefone: '(11) 97226-3108 / (11) 97430-1199' }),
      pessoa(8, 'Filha', { telefone: '(11) 97226-3108' }),
    ]);
    const achados = ['11974301188', '987654321', '1197430118', '11972263108'].map((um) =>
      clientesDoTelefone(dois, um).map(({ id }) => id),
    );
    // The second phone in Bia's field matches by its last eight digits, the first because a whole
    // phone follows it. The third search lacks a digit. The last phone is the daughter's own, so
    // the mother, who has it beside another, is left out.
    expect(achados).toEqual([[6], [6], [], [8]]);
    // The id wins although the phone belongs to client 1; an unknown id falls back to the phone,
    // and id 0 without a phone finds nobody.
    expect(acharCliente(indice, { id: 2, telefone: '5531999991234' })?.id).toBe(2);
    expect(acharCliente(indice, { id: 99, telefone: '+55 (31) 99999-1234' })?.id).toBe(1);
    expect(acharCliente(indice, { id: 0 })).toBeNull();
  });
});

test('the latest appointment with the phone tells who it is', () => {
  const item = (id: number, data: string, nome: string, telefone = '31999991234') => ({
    id,
    data_agendamento: data,
    hora_agendamento: '10:00:00',
    cliente_nome: nome,
    cliente_telefone: telefone,
    cliente_data_nascimento: '1990-05-04T00:00:00',
  });
  // The third is later but has another phone, and the fourth has no readable date, so it can't
  // displace the second, whose 55 prefix doesn't prevent the match.
  const lista = [
    item(1, '2026-01-10', 'Antes'),
    item(2, '2026-02-10', 'Depois', '5531999991234'),
    item(3, '2026-03-10', 'Outra', '31900000000'),
    item(4, 'sem data', 'Ilegível'),
  ];
  expect(acharNoHistorico(lista, '31999991234')).toEqual({ nome: 'Depois', nascimento: '1990-05-04' });
  expect(acharNoHistorico(lista, '31911111111')).toBeNull();
});
