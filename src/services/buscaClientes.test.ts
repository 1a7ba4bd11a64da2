/*
 * Checks who the client search finds, in which order, and that one person isn't listed twice.
 * Results are compared as plain lists of names, so the order counts in each case. The larger test
 * works the order out a second time, without the search's own code, and compares both.
 */
import type { Cliente } from './admin/clientes';
import { filtrarClientesBusca } from './buscaClientes';

/**
 * An omitted `limite` arrives as undefined, so the search's default of 8 applies.
 */
const buscar = (clientes: Partial<Cliente>[], busca: string, limite?: number) =>
  filtrarClientesBusca(clientes as Cliente[], busca, limite).map((c) => c.nome);

// For "jose" the exact name gets 100 points, "José Lima" 50 for its beginning and "Ana José" 20,
// hence that order. From four digits on without an "@" phones alone are searched, so "2024" misses
// "Turma 2024". "119999" finds the stored 9999 because the typed number holds it.
test.each([
  ['one letter between blanks', ' a ', []],
  ['an accent-free name', 'jose', ['José', 'José Lima', 'Ana José']],
  ['letters with two digits', 'loja 12', ['Loja 12']],
  ['a country code in front', '5511987654321', ['Com hífen']],
  ['nine digits for a stored eight', '976543210', ['Fixo']],
  ['more digits than are stored', '119999', ['Curto']],
  ['four digits, which a name holds too', '2024', ['Fim 2024']],
  ['an e-mail address with four digits', 'LIMA2024@', ['José Lima']],
])('finds by %s', (_caso, busca, achados) => {
  const clientes = [
    { id: 1, nome: 'Ana José' },
    { id: 2, nome: 'José Lima', email: 'lima2024@exemplo.com' },
    { id: 3, nome: 'José' },
    { id: 4, nome: 'Loja 12' },
    { id: 5, nome: 'Com hífen', telefone: '(11) 98765-4321' },
    { id: 6, nome: 'Fixo', telefones_relacionados: [{ numero: 7654_3210 }] },
    { id: 7, nome: 'Curto', telefone_principal: 9999 },
    { id: 8, nome: 'Turma 2024' },
    { id: 9, nome: 'Fim 2024', telefone: '11912342024' },
  ];
  expect(buscar(clientes, busca)).toEqual(achados);
});

// Both names begin with the typed text and get 50 points, so the alphabet decides; the Google link
// would otherwise add 3. The stored "0" occurs within the typed number, which would be a match
// outside the simple search.
test('a simple search puts no Google account first, and finds no phone by a longer number', () => {
  const clientes = [
    { id: 1, nome: 'Ana Zeta', google_id: 'g' },
    { id: 2, nome: 'Ana Alves', telefone: '0' },
  ] as Cliente[];
  const simples = (busca: string) =>
    filtrarClientesBusca(clientes, busca, 6, { simples: true }).map(({ nome }) => nome);
  expect(simples('ana')).toEqual(['Ana Alves', 'Ana Zeta']);
  expect(simples('11908765432')).toEqual([]);
});

// Records 9, 5 and 7 share the key 5. The first doesn't match and so doesn't use the key up; "Bia"
// comes after "Bia Reis" and is skipped, though it is the better match. Records without any code
// share the key 0, so one of them is found.
test('a person appears once, by the first record that matches', () => {
  const clientes = [
    { id: 9, cliente_id_principal: 5, nome: 'Outro nome' },
    { id: 5, cliente_id_principal: 0, nome: 'Bia Reis' },
    { id: 7, cliente_id_principal: 5, nome: 'Bia' },
    { nome: 'Bia sem código' },
    { nome: 'Bia também sem código' },
  ];
  expect(buscar(clientes, 'bia')).toEqual(['Bia Reis', 'Bia sem código']);
  expect(buscar({} as never, 'bia')).toEqual([]);
});

test('typed words are found in any order, without "de"; who has them apart comes last, and no person twice', () => {
  const clientes = [
    { id: 1, cliente_id_principal: 5, nome: 'Ana Paula de Souza', google_id: 'g' },
    { id: 7, nome: 'Ana Lima Souza', google_id: 'g' },
    { id: 5, nome: 'Mariana Souza' },
  ];
  // "Mariana Souza" holds the typed text in one piece and comes first with 20 points, ahead of the
  // 23 of "Ana Lima Souza". "Ana Paula de Souza" has Mariana's key and is left out.
  expect(buscar(clientes, 'ana souza')).toEqual(['Mariana Souza', 'Ana Lima Souza']);
  expect(buscar(clientes, 'ana souza', 1)).toEqual(['Mariana Souza']);
  for (const busca of ['souza ana', 'Ana  da Souza'])
    expect(buscar(clientes, busca)).toEqual(['Ana Lima Souza', 'Ana Paula de Souza']);
});

test('the order is by match, then by the Google link, then as pt-BR sorts names', () => {
  const nomes = [
    'Ana',
    'ana',
    'Aná',
    'Ana Bê',
    'Ana be',
    'Anabela',
    'Ana-Bela',
    "Ana D'Or",
    ' Ana',
    'Ána 2',
    'Ana 10',
    'Anã',
    'Mariana',
    'Diana',
    'Ana Ça',
    'Ana Cb',
    'Ana  Cc',
  ];
  // Gives 34 clients with ids of their own, so none is dropped as a duplicate. Every third name
  // has a Google link on its longer form.
  const clientes = nomes.flatMap((nome, i) => [
    { id: i * 2 + 1, nome },
    { id: i * 2 + 2, nome: `${nome} Z`, google_id: i % 3 ? null : 'g' },
  ]);
  // Mirrors the search's points: 100 for the whole name, 50 for its beginning, 20 for elsewhere,
  // and 3 more with a Google link.
  const pontos = (c: { nome: string; google_id?: string | null }) => {
    const nome = c.nome
      .normalize('NFD')
      .replace(/[\u0300-\u036f]/g, '')
      .toLowerCase()
      .trim();
    return (nome === 'ana' ? 100 : nome.startsWith('ana') ? 50 : 20) + (c.google_id ? 3 : 0);
  };
  const esperado = [...clientes].sort(
    (a, b) => pontos(b) - pontos(a) || a.nome.localeCompare(b.nome, 'pt-BR'),
  );
  expect(buscar(clientes, 'ana', 99)).toEqual(esperado.map((c) => c.nome));
  // With a limit the search discards candidates as it goes, and must still end with the same first
  // six as the full sort.
  expect(buscar(clientes, 'ana', 6)).toEqual(esperado.slice(0, 6).map((c) => c.nome));
});
