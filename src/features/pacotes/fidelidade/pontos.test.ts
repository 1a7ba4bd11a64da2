/*
 * Checks the loyalty rules on plain objects, without drawing anything: who is near a reward, what
 * the client's status says, which adjustments are refused, how the programme is read and sent, and
 * how rewards are labelled. The inputs mix numbers, strings, 1 for true and absent fields, because
 * the functions have to accept all of these.
 */
import { filtrarPontos, pertoDoPremio, problemaDoAjuste, textoSituacao } from './pontos';
import { payloadPrograma, pontosParaTodos, rascunhoDoPrograma } from './rascunhoPrograma';
import { labelAplicacaoRecompensa, labelBeneficio, labelTipoRecompensa } from './rotulos';

const proxima = (faltam_pontos: number | null, pontos_necessarios: number) => ({
  id: 1,
  proxima_recompensa: { nome: 'Corte', faltam_pontos, pontos_necessarios },
});

// The rows sit on both sides of the limit: a fifth of 50 is 10, so 10 is near and 11 isn't; a
// fifth of 8 rounds up to 2.
test.each([
  [10, 50, true],
  [11, 50, false],
  [2, 8, true],
  [3, 8, false],
])('%s points missing of %s: near is %s', (faltam, precisa, perto) => {
  expect(pertoDoPremio(proxima(faltam, precisa))).toBe(perto);
});

test('points missing that nobody knows: the card says near, the filter leaves the client out', () => {
  expect(pertoDoPremio(proxima(null, 50))).toBe(true);
  expect(filtrarPontos([proxima(null, 50)], 'perto', '')).toEqual([]);
});

test('what a client can do with the points', () => {
  // The balance of 7 is there to lose: it is printed only when there is neither an available
  // reward nor a next one.
  const cliente = { ...proxima(3, 50), saldo_pontos: 7 };
  expect(textoSituacao({ ...cliente, recompensas_disponiveis: 1 })).toBe('1 recompensa disponível agora');
  expect(textoSituacao({ ...cliente, recompensas_disponiveis: 2 })).toBe('Escolhe entre 2 recompensas');
  expect(textoSituacao(cliente)).toBe('Faltam 3 pts para Corte');
  expect(textoSituacao({ id: 1, saldo_pontos: 7 })).toBe('7 pontos ativos');
  // A debt counts as having no points, so the filter keeps -2 as well as 0 and drops 1.
  const [devedor, zerado] = [
    { id: 1, saldo_pontos: -2 },
    { id: 2, saldo_pontos: 0 },
  ];
  expect(filtrarPontos([devedor, zerado, { id: 3, saldo_pontos: 1 }], 'sem_pontos', '')).toEqual([
    devedor,
    zerado,
  ]);
});

// The reason "x" is valid, so the first rows can fail on the points alone. The last row shows that
// a space after the digits is accepted.
test.each([
  ...['0', '', '2.5', '-5', '1.000'].map((pontos) => [
    pontos,
    'x',
    'Informe uma quantidade de pontos maior que zero.',
  ]),
  ['30', ' ', 'Informe o motivo do ajuste para auditoria.'],
  ['30 ', 'Cortesia', ''],
])('an adjustment of "%s" for "%s"', (pontos, motivo, problema) => {
  expect(problemaDoAjuste(pontos!, motivo!)?.mensagem ?? '').toBe(problema);
});

test('the programme is saved with the points of every service, whatever the mode', () => {
  // With no programme saved, the name, the mode and the single point all come from the draft's
  // defaults.
  const vazio = rascunhoDoPrograma({ programa: null, servicos_pontos: [] });
  expect(vazio).toMatchObject({
    nome: 'Programa de Fidelidade',
    ativo: false,
    modo: 'fixo_atendimento',
    pontos: '1',
  });
  const servicos = [{ id: 5 }, { id: 6 }];
  const lido = rascunhoDoPrograma({
    programa: { nome: 'Clube', ativo: 1, modo_pontuacao: 'por_servico', pontos_por_atendimento: 2 },
    servicos_pontos: [{ servico_id: 5, pontos: 3 }],
  });
  // The emptied field goes out as 1, not as the 2 that was read, and service 6, which has no saved
  // points, is still listed with 0.
  expect(payloadPrograma({ ...lido, pontos: '' }, servicos)).toMatchObject({
    ativo: true,
    modo_pontuacao: 'por_servico',
    pontos_por_atendimento: 1,
    servicos_pontos: [
      { servico_id: 5, pontos: 3 },
      { servico_id: 6, pontos: 0 },
    ],
  });
  expect(pontosParaTodos(servicos, 1)).toEqual({ 5: 1, 6: 1 });
});

test('a reward in a line', () => {
  const desconto = {
    id: 1,
    tipo: 'desconto_fixo',
    valor_desconto: '30,00',
    aplica_servicos: 1,
    todos_servicos: 1,
    aplica_produtos: 1,
    produtos_ids: [1, 2],
  };
  // The escape is a no-break space between the symbol and the amount; an ordinary space here would
  // fail the comparison.
  expect(labelTipoRecompensa(desconto)).toBe('R$\u00a030,00 de desconto · todos os serviços e 2 produtos');
  // An empty list wins over the single id.
  expect(
    labelAplicacaoRecompensa({
      id: 1,
      aplica_servicos: 1,
      servicos_ids: [],
      servico_id: 3,
      servico_nome: 'Corte',
    }),
  ).toBe('serviço Corte');
  expect(labelTipoRecompensa({ id: 1, tipo: 'desconto_percentual', percentual_desconto: '12,5' })).toBe(
    '12.5% de desconto',
  );
  expect(labelTipoRecompensa({ id: 1, tipo: 'brinde', brinde_descricao: 'Pente' })).toBe('Brinde · Pente');
  expect(labelTipoRecompensa({ id: 1, tipo: 'brinde', produto_id: 2, quantidade_beneficio: 2 })).toBe(
    'Brinde · 2x produto',
  );
  expect(labelTipoRecompensa({ id: 1, tipo: 'surpresa' })).toBe('Benefício');
  // The kind is recognised in capitals too, and without a description the snapshot's reward name
  // takes its place.
  expect(
    labelBeneficio({
      recompensa_nome_snapshot: 'Kit',
      beneficio_snapshot: { tipo: 'BRINDE', brinde_tipo: 'x' },
    }),
  ).toBe('Brinde · Kit');
});
