/*
 * Pins down how the client list is filtered, ordered, searched, grouped and paged, and what a
 * client's card, messages and hand-offs say. Five made-up records go through one BaseClientes,
 * which most tests share; the others read their own clients with lerPessoa. Everything that
 * depends on the date takes the same fixed day, so results don't move with the clock. The expected
 * ids are written out by hand from the records, so changing a record means working through the
 * tables again.
 */
import type { Cliente } from '@/services/clientes';

import { agrupar, BaseClientes, chaveDoNome, type Consulta } from './base';
import { etiquetasDe, textoProximo } from './cartao';
import {
  filtroCampanhaCliente,
  filtroCampanhaDetalhe,
  parametrosAgendamento,
  parametrosCampanha,
  textoContato,
  textoMensagem,
} from './contato';
import { LISTA_INICIAL, paginar, reduzirLista } from './estadoLista';
import { lerHoje, lerPessoa } from './pessoa';

/**
 * Idle days and birthday months are counted from here. Client 1's last visit, 2026-02-16, lies
 * exactly 30 days back, so she tests the edge of 'parados_30'.
 */
const HOJE = lerHoje('2026-03-18');

/**
 * The records differ in form on purpose: figures as text or numbers, dates as ISO text or day
 * first, phones in the main field, among the related ones or only in the notes. Client 4 points to
 * main record 9, while the 0 of client 1 stands for no main record. Clients 3 and 5 have no
 * spending, which makes a tie for the order by spending.
 */
const CLIENTES: Cliente[] = [
  {
    id: 1,
    cliente_id_principal: 0,
    nome: 'Érica Souza',
    telefone: '+55 (11) 98765-4321',
    total_agendamentos: '2',
    total_gasto: '80.5',
    ultima_visita: '2026-02-16 10:00:00',
    data_nascimento: '1990-03-31',
    origem_cliente: 'indicacao',
  },
  // Idle for ever: its day can't be read.
  {
    id: 2,
    nome: 'Ana',
    telefone: '98765-432',
    total_agendamentos: 4,
    ultima_visita: '16/02/2026',
    total_gasto: 900,
  },
  { id: 3, nome: 'eva Lima', telefone: '1198765432', total_agendamentos: 1, data_nascimento: '05/03/1981' },
  {
    id: 4,
    cliente_id_principal: 9,
    nome: 'Bia',
    telefones_relacionados: [{ numero: '3133334444' }],
    observacoes: 'Prima de Caio Lima',
    total_gasto: 10,
    ultima_visita: '2026-03-18',
    proxima_visita: 1,
  },
  {
    id: 5,
    nome: 'Caio Reis Lima',
    observacoes: 'Trabalho: 011 91234-5678',
    total_agendamentos: 1,
    ultima_visita: '2026-04-01',
    proximo_agendamento_data: '2026-04-02',
  },
];

/**
 * Shared between tests without harm: com and sem return a new base and leave this one's clients as
 * they are.
 */
const base = new BaseClientes(CLIENTES);
/**
 * A row names only what differs from the plain list. The ids are those of the records, not of the
 * main ones, so client 4 shows up as 4 although its Pessoa has id 9.
 */
const consultar = (consulta: Partial<Consulta>) =>
  base
    .consultar({ filtro: 'todos', ordenacao: 'recentes', busca: '', ...consulta }, HOJE)
    .map(({ cliente }) => cliente.id);

// 'recentes' compares the visits as text, downwards: '2026-04-01', '2026-03-18', '2026-02-16
// 10:00:00', then '16/02/2026', then the empty one, hence 5, 4, 1, 2, 3. Under 'maior_gasto'
// clients 3 and 5 both have 0 and stay in the order of the records. Client 2's eight digits and
// client 4's related number don't count as a phone for the filters, though the search finds the
// related one.
test.each([
  [{}, [5, 4, 1, 2, 3]],
  [{ ordenacao: 'maior_gasto' }, [2, 1, 4, 3, 5]],
  [{ ordenacao: 'mais_agendamentos' }, [2, 1, 3, 5, 4]],
  [{ ordenacao: 'nome' }, [2, 4, 5, 1, 3]],
  [{ filtro: 'com_whatsapp' }, [1, 3]],
  [{ filtro: 'sem_telefone' }, [5, 4, 2]],
  [{ filtro: 'recorrentes' }, [1, 2]],
  [{ filtro: 'com_historico' }, [5, 1, 2, 3]],
  [{ filtro: 'sem_visita' }, [4, 3]],
  [{ filtro: 'sem_historico' }, [4, 3]],
  [{ filtro: 'inativos' }, [1, 2]],
  [{ filtro: 'parados_30' }, [1, 2]],
  [{ filtro: 'parados_60' }, [2]],
  [{ filtro: 'parados_90' }, [2]],
  [{ filtro: 'aniversariantes' }, [1, 3]],
  [{ filtro: 'com_proximo_agendamento' }, [5, 4]],
  [{ filtro: 'top_clientes' }, [4, 1, 2]],
  [{ busca: ' ERICA ' }, [1]],
  [{ busca: '4321' }, [1]],
  [{ busca: '11987654321' }, [1]],
  [{ busca: '+55 11 98765-4321' }, [1]],
  [{ busca: '+55 (31) 3333-4444' }, [4]],
  [{ busca: '98765–4321' }, [1]],
  [{ busca: '011 91234-5678' }, [5]],
  // Single words are searched in names alone, and whoever has them stands after the others.
  [{ busca: 'caio de lima' }, [5]],
  [{ busca: 'caio lima' }, [4, 5]],
  [{ busca: 'indicacao' }, [1]],
  [{ busca: 'indicação' }, [1]],
  [{ busca: 'souza', filtro: 'sem_telefone' }, []],
] as [Partial<Consulta>, number[]][])('%j', (consulta, ids) => {
  // The order counts too. For 'caio lima' the notes of client 4 hold the whole phrase and client 5
  // only has both words in the name, so 4 comes first although 5 was there more recently.
  expect(consultar(consulta)).toEqual(ids);
});

test('what was read of one client is found at once, and one who was deleted isn’t; the others stay as they were read', () => {
  // Ana has no main record, so the renamed copy keeps id 2 and takes her place; without Érica that
  // place is the first.
  const [erica, ana, ...outros] = base.pessoas;
  const nova = lerPessoa({ ...ana!.cliente, nome: 'Joana' });
  const depois = base.com(nova).sem(erica!.id);
  expect(depois.pessoas).toEqual([nova, ...outros]);
  // Being the same objects matters, not just equal ones: the base keeps its search texts in a map
  // by Pessoa, so a copy would have them worked out again.
  outros.forEach((pessoa, i) => expect(depois.pessoas[i + 1]).toBe(pessoa));
  expect(depois.clientes).toHaveLength(4);
  const achar = (busca: string) => depois.consultar({ filtro: 'todos', ordenacao: 'nome', busca }, HOJE);
  // The renamed client is a new key in that map, so she is found by her new name and not by texts
  // kept for the old one.
  expect([achar('joana'), achar('erica')]).toEqual([[nova], []]);
});

test('names stand as the language orders them, accents, signs and capitals included', () => {
  const nomes =
    "Ana|ana|Aná|Ana Lima|Ana-Lima|Ana2|Analu|Álvaro|Alvaro|D'Ávila|Dara|Çelik|Cezar|Zé|Óscar|Ítalo|Igor".split(
      '|',
    );
  const ordenados = [...nomes].sort((a, b) => (chaveDoNome(a) < chaveDoNome(b) ? -1 : 1));
  // 'Ana' and 'ana' share one key, so which of the two comes first is left open and capitals are
  // taken out of the comparison.
  const semCaixa = (lista: string[]) => lista.map((nome) => nome.toLowerCase());
  expect(semCaixa(ordenados)).toEqual(semCaixa([...nomes].sort(new Intl.Collator('pt-BR').compare)));
});

test('the groups count the whole base', () => {
  const { clientesAniversariantes, ...totais } = agrupar(base, HOJE);
  expect(totais).toEqual({
    clientesComWhatsapp: 2,
    clientesSemTelefone: 3,
    clientesRecorrentes: 2,
    clientesTop: 3,
    clientesParados30: 2,
  });
  // Client 1 was born on 31 March and client 3 on '05/03/1981', read day first: the month counts,
  // not whether the day has passed.
  expect(clientesAniversariantes.map(({ id }) => id)).toEqual([1, 3]);
  // 80.5 + 900 + 10; the first comes as text and has to be added as a number, and clients without
  // a figure add 0.
  expect(base.totalGastoBase).toBe(990.5);
});

test('a shorter list shows its last page, and any choice the first one', () => {
  const de = (quantos: number) => Array.from({ length: quantos }, (_, i) => i);
  // Ten to a page: 25 clients make three pages, the last with five. With 20 there is no page 3, so
  // page 2 is shown, and an empty list still has one page.
  expect(paginar(de(25), 3)).toMatchObject({ totalPaginas: 3, paginaAtual: 3, faixa: '21–25 de 25' });
  expect(paginar(de(20), 3)).toMatchObject({ totalPaginas: 2, paginaAtual: 2, faixa: '11–20 de 20' });
  expect(paginar([], 1)).toMatchObject({ totalPaginas: 1, clientesDaPagina: [] });

  const terceira = { ...LISTA_INICIAL, pagina: 3 };
  // Typing without applying keeps the text as typed, space included, and leaves the applied search
  // and the page alone. 'buscar' then applies the trimmed text and goes back to page 1.
  const digitada = reduzirLista(terceira, { tipo: 'digitar', texto: ' bia', aplicar: false });
  expect(digitada).toMatchObject({ buscaTexto: ' bia', buscaAplicada: '', pagina: 3 });
  expect(reduzirLista(digitada, { tipo: 'buscar' })).toMatchObject({ buscaAplicada: 'bia', pagina: 1 });
  expect(reduzirLista(terceira, { tipo: 'escolher', ordenacao: 'nome' })).toMatchObject({
    filtro: 'todos',
    ordenacao: 'nome',
    pagina: 1,
  });
});

test('a card tells at most five things, the phone last', () => {
  const etiquetas = (cliente: Partial<Cliente>) =>
    etiquetasDe(lerPessoa({ id: 1, ...cliente }), HOJE).map(({ texto }) => texto);
  // Enough for seven labels: 'Sem visita' and 'Sem WhatsApp' would follow, but fall off after the
  // fifth.
  const completa = {
    google_conectado: true,
    registros_relacionados: 3,
    pacotes_ativos: 1,
    creditos_pacote_disponiveis: 4,
    pacotes_pendentes: 1,
    total_agendamentos: 4,
  };
  expect(etiquetas(completa)).toEqual([
    'Google',
    '3 cadastros',
    '4 créditos',
    'Pacote pendente',
    'Recorrente',
  ]);
  // Without a visit on record the client is 'Sem visita' and not idle; a visit whose date can't be
  // read, as in the next check, makes her idle instead.
  expect(etiquetas({ total_agendamentos: 2 })).toEqual(['Recorrente', 'Sem visita', 'Sem WhatsApp']);
  expect(etiquetas(CLIENTES[1]!)).toEqual(['Recorrente', 'Parado 60+', 'Sem WhatsApp']);

  const proximo = (cliente: Partial<Cliente>) => textoProximo(lerPessoa({ id: 1, ...cliente }));
  expect(
    proximo({
      proximo_agendamento_data: '2026-04-02',
      proximo_agendamento_hora: '09:30:00',
      proximo_servico: 'Corte',
    }),
  ).toBe('02/04/2026 · 09:30 · Corte');
  // An hour without its date says nothing, so it is left out while the service stays.
  expect(proximo({ proximo_servico: 'Corte', proximo_agendamento_hora: '09:30' })).toBe(
    'Sem próximo horário · Corte',
  );
});

test('hand-offs name the audience, and the main record, or the own one where there is none', () => {
  const [erica, ana, eva, bia] = base.pessoas;
  // Érica is idle and has her birthday this month, and being idle wins. Ana is idle too, but can't
  // be written to, which is asked first.
  const filtros = [erica, ana, eva, bia].map((pessoa) => filtroCampanhaCliente(pessoa!, HOJE));
  expect(filtros).toEqual(['parados_30', 'sem_telefone', 'aniversariantes', 'sem_telefone']);
  // Whoever comes again isn't told that she was missed.
  const volta = lerPessoa({ ...CLIENTES[0]!, proximo_agendamento_data: '2026-03-19' });
  expect(filtroCampanhaCliente(volta, HOJE)).toBe('aniversariantes');
  expect(filtroCampanhaDetalhe(bia!)).toBe('top_clientes');
  expect([erica!.id, bia!.id]).toEqual([1, 9]);
  // The audience alone decides: even with a client's id there is no campaign for those without a
  // phone.
  expect(parametrosCampanha('sem_telefone', 1)).toBeNull();
  expect(parametrosCampanha('inativos')).toEqual({
    origem: 'clientes',
    filtro: 'inativos',
    modelo: 'reativar_clientes',
    assunto: 'retorno de clientes inativos',
    abrir: '1',
  });
  expect(parametrosCampanha('todos', 9)).toMatchObject({ cliente_id: '9' });
  // The id is the main record's, 9, while the name and phone come from the record itself. Bia's
  // only number is among the related ones, so the phone goes out empty.
  expect(parametrosAgendamento(bia!)).toEqual({
    novo: '1',
    clienteId: '9',
    clienteNome: 'Bia',
    clienteTelefone: '',
    clienteDataNascimento: '',
  });
});

test('a client without a name or a phone is still written to and passed on', () => {
  // A name of blanks counts as no name.
  const ninguem = lerPessoa({ id: 1, nome: ' ' });
  expect(textoMensagem(ninguem, 'cumprimento')).toBe('Olá cliente, tudo bem?');
  expect(textoContato(lerPessoa({ id: 1 }))).toEqual({
    titulo: 'Contato de cliente',
    texto: 'Não informado',
  });
  // The country code 55 is dropped for display, so 5511987654321 reads (11) 98765-4321.
  expect(textoContato(lerPessoa({ id: 1, nome: 'Ana', telefone: '5511987654321', email: 'a@b.c' }))).toEqual({
    titulo: 'Contato de Ana',
    texto: 'Ana · (11) 98765-4321 · a@b.c',
  });
});
