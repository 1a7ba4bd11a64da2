import { filtrar, indexar, opcoesStatus, SEM_FILTROS } from './filtros';
import { totaisMensalidades } from './mensalidades';
import { calcularValores, conferir, FORMULARIO, lerAcesso, montarPayload } from './nova/formulario';

const EMPRESAS = [
  { id: 1, nome: 'Ateliê Manacá', slug: 'atelie', assinatura_status: 'TRIAL', parceiro_id: null },
  { id: 2, nome: 'Barbearia', assinatura_status: 'ativa', parceiro_id: 7, parceiro_nome: 'Caio Ferraz' },
  {
    id: 3,
    nome: 'Clínica',
    assinatura_status: 'pausada',
    parceiro_id: 8,
    responsavel_telefone: '11970415582',
  },
  { id: 4, nome: null, assinatura_status: null },
];

test.each([
  [{}, [1, 2, 3, 4]],
  [{ status: 'trial' }, [1]],
  [{ status: 'vencida' }, []],
  [{ parceiro: 'direta' }, [1, 4]],
  [{ parceiro: '7' }, [2]],
  [{ busca: ' atelie ' }, [1]],
  [{ busca: 'ferraz', parceiro: '8' }, []],
  [{ busca: '1197' }, [3]],
  [{ busca: '(11) 97041-55' }, [3]],
  [{ busca: '+55 11 97041-5582' }, [3]],
])('the filter %j leaves %j', (filtros, ids) => {
  const achadas = filtrar(indexar(EMPRESAS), { ...SEM_FILTROS, ...filtros });
  expect(achadas.map(({ id }) => id)).toEqual(ids);
});

test('only known states that some company is in are offered, and all companies are counted', () => {
  expect(opcoesStatus(EMPRESAS).map(({ texto, contagem }) => `${texto} ${contagem}`)).toEqual([
    'Todas 4',
    'Trial 1',
    'Ativa 1',
  ]);
});

test('monthly fees add up by what became of them', () => {
  const lista = [
    ['pago', '89.90'],
    ['PAGO', 10],
    ['pendente', 5],
    ['vencido', 6],
    ['cancelado', 99],
    [null, 99],
  ].map(([status, valor], id) => ({ id, status: status as string, valor }));
  expect(totaisMensalidades(lista)).toEqual({ recebido: 99.9, emAberto: 11 });
});

const PARCEIROS = [{ id: 7, valor_base_mensal: '30' }, { id: 8, valor_base_mensal: 0 }, { id: 9 }];
const PREENCHIDO = {
  ...FORMULARIO,
  nome: ' Bom Corte ',
  segmento_id: '2',
  documento: '12.345.678/0001-95',
  responsavel_nome: '  Marcos Antunes',
  responsavel_telefone: '(11) 99999-8888',
  responsavel_email: ' Marcos@Corte.com ',
  parceiro_id: '7',
  valor_cliente_final: '1.234,50',
};

test('an untouched form names what it lacks; the segment only where there are some', () => {
  const campos = (listas: Parameters<typeof conferir>[1]) => conferir(FORMULARIO, listas).map((f) => f.campo);
  expect(campos({ temSegmentos: true })).toEqual([
    'nome',
    'segmento_id',
    'responsavel_nome',
    'responsavel_telefone',
    'responsavel_email',
  ]);
  expect(campos({ temSegmentos: false, semVendedor: true })).toContain('parceiro_id');
  expect(conferir({ ...PREENCHIDO, segmento_id: '' }, { temSegmentos: false })).toEqual([]);
});

test.each([
  ['1.234,50', 1234.5, 1204.5],
  ['25', 25, 0],
  ['', 0, 0],
  ['1.200', NaN, NaN],
  ['-5', NaN, NaN],
  ['abc', NaN, NaN],
])('a fee of %p is %p, of which the partner gets %p', (valor_cliente_final, cliente, comissao) => {
  const formulario = { ...PREENCHIDO, valor_cliente_final };
  expect(calcularValores(formulario, PARCEIROS)).toEqual({ cliente, base: 30, comissao });
  expect(conferir(formulario, { temSegmentos: true })).toHaveLength(Number.isNaN(cliente) ? 1 : 0);
});

test('what is sent, and the access that comes of it', () => {
  expect(montarPayload(PREENCHIDO, PARCEIROS)).toEqual({
    nome: 'Bom Corte',
    documento: '12345678000195',
    segmento_id: 2,
    parceiro_id: 7,
    responsavel_nome: 'Marcos Antunes',
    responsavel_telefone: '11999998888',
    responsavel_email: 'marcos@corte.com',
    admin_nome: '',
    admin_login: 'admin',
    valor_cliente_final: '1234.5',
    valor_base_plataforma: '30',
  });
  // Only a missing base takes the usual one.
  const bases = ['8', '9', ''].map(
    (parceiro_id) => montarPayload({ ...PREENCHIDO, parceiro_id }, PARCEIROS).valor_base_plataforma,
  );
  expect(bases).toEqual(['0', '20', '20']);

  const resposta = { empresa: { slug: 'bom-corte' }, usuario_admin: { senha_provisoria: 'Abc123' } };
  const { texto, login } = lerAcesso(resposta, PREENCHIDO);
  expect(login).toBe('admin');
  expect(texto.split('\n')).toEqual([
    'Olá, Marcos! Seu acesso à QAV Duzava está pronto.',
    '',
    expect.stringMatching(/^Painel: http.*\/bom-corte\/login\.html$/),
    'Login: admin',
    'Senha provisória: Abc123',
  ]);
});
