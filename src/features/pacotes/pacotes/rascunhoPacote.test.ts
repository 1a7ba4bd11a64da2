import {
  filtrarPacotes,
  indicadoresCatalogo,
  PACOTE_VAZIO,
  payloadPacote,
  problemaDoPacote,
  rascunhoDoPacote,
  textoDuracaoPreco,
  type RascunhoPacote,
} from './rascunhoPacote';

const pronto: RascunhoPacote = {
  ...PACOTE_VAZIO,
  nome: ' Clube ',
  valor: '150,00',
  servicos: { 12: 2, 3: 1, 7: 4 },
};

test.each<[Partial<RascunhoPacote>, string]>([
  [{}, ''],
  [{ nome: ' ' }, 'Informe o nome do pacote.'],
  [{ valor: '-5' }, 'Informe um valor válido para o pacote.'],
  [{ valor: '1.200' }, 'Informe um valor válido para o pacote.'],
  [{ valor: '' }, 'Informe um valor válido para o pacote.'],
  [{ valor: '0' }, ''],
  [{ servicos: { 0: 1 } }, 'Selecione ao menos um serviço para o pacote.'],
  [{ qualquerProfissional: false }, 'Selecione ao menos um profissional ou permita qualquer profissional.'],
])('a package with %o: "%s"', (campos, problema) => {
  expect(problemaDoPacote({ ...pronto, ...campos })?.mensagem ?? '').toBe(problema);
});

test('services go in the order of their ids, with at least one credit each', () => {
  const { servicos, nome, foto_url } = payloadPacote({ ...pronto, servicos: { 12: 2, 3: 0, 7: 2.5 } }, ' ');
  expect({ nome, foto_url }).toEqual({ nome: 'Clube', foto_url: null });
  expect(servicos).toEqual([
    { servico_id: 3, quantidade: 1, ordem_exibicao: 0 },
    { servico_id: 7, quantidade: 1, ordem_exibicao: 1 },
    { servico_id: 12, quantidade: 2, ordem_exibicao: 2 },
  ]);
});

test.each([
  ['', null],
  ['30', 30],
  ['1000', 1000],
  ['0', 1],
])('a validity of "%s" is saved as %s', (validade, dias) => {
  expect(payloadPacote({ ...pronto, validade }, '').validade_dias).toBe(dias);
});

test('what is typed as 1.234,56 is that amount', () => {
  expect(payloadPacote({ ...pronto, valor: '1.234,56' }, '').valor).toBe(1234.56);
});

test('a saved package comes back as it was, and keeps what the lists no longer know', () => {
  const rascunho = rascunhoDoPacote({
    id: 4,
    nome: 'Clube',
    descricao: 'Quatro por mês',
    foto_url: 'https://x/clube.jpg',
    valor: '150.50',
    validade_dias: '45.00',
    ativo: 0,
    permitir_qualquer_profissional: 0,
    profissionais: [{ profissional_id: '9' }, { profissional_id: null }],
    servicos: [{ servico_id: '77', quantidade: '3' }],
  });
  expect(rascunho).toMatchObject({ valor: '150,50', validade: '45' });
  expect(payloadPacote(rascunho, rascunho.fotoUrl)).toEqual({
    nome: 'Clube',
    descricao: 'Quatro por mês',
    foto_url: 'https://x/clube.jpg',
    valor: 150.5,
    validade_dias: 45,
    ativo: false,
    permitir_qualquer_profissional: false,
    profissionais_ids: [9],
    servicos: [{ servico_id: 77, quantidade: 3, ordem_exibicao: 0 }],
  });
  expect(rascunhoDoPacote({ id: 4, validade_dias: 0 }).validade).toBe('');
  expect(payloadPacote({ ...rascunho, qualquerProfissional: true }, '').profissionais_ids).toEqual([]);
});

test('a customisable service costs what its options do', () => {
  const servico = { id: 1, nome: 'Mechas', preco: 90, duracao_minutos: 45, preco_a_partir_de: 300 };
  expect(textoDuracaoPreco(servico)).toBe('45 min · R$\u00a090,00');
  expect(textoDuracaoPreco({ ...servico, tipo_servico: 'personalizavel' })).toBe(
    'A partir de R$\u00a0300,00',
  );
});

test('only packages on sale make the figures; accents count in the search', () => {
  const pacotes = [
    { id: 1, nome: 'Café', ativo: 1, total_sessoes: '5', clientes_em_aberto: 2, valor: '100,50' },
    { id: 2, nome: 'Velho', ativo: 0, total_sessoes: 9, clientes_em_aberto: 9, valor: 900 },
    { id: 3, nome: 'Novo', ativo: true, total_sessoes: 2.5, valor: 'x' },
  ];
  expect(indicadoresCatalogo(pacotes)).toEqual({
    ativos: 2,
    creditos: 5,
    contratos: 2,
    catalogo: 'R$\u00a0100,50',
  });
  expect(filtrarPacotes(pacotes, 'ativos', 'cafe')).toEqual([]);
  expect(filtrarPacotes(pacotes, 'inativos', ' VELHO ').map(({ id }) => id)).toEqual([2]);
});
