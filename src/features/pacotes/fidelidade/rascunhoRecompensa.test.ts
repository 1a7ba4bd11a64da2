/*
 * Follows a reward's draft from opening or first typing, through changes of kind, to the check and
 * the payload. Most drafts are derived from one another with the functions under test, so a change
 * to trocarTipo shows up in many cases at once. Comparisons are mostly made on payloads: a draft
 * may hold choices left from another kind, as long as they aren't sent.
 */
import {
  aplicarProdutos,
  aplicarServicos,
  payloadRecompensa,
  problemaDaRecompensa,
  produtosParaEscolher,
  rascunhoDaRecompensa,
  RECOMPENSA_VAZIA,
  selecionarTipoBrinde,
  trocarTipo,
  type RascunhoRecompensa,
} from './rascunhoRecompensa';

/**
 * Service 4 matters beyond this draft: the discounts below inherit it, so they start on that one
 * service and not on all.
 */
const gratis: RascunhoRecompensa = { ...RECOMPENSA_VAZIA, nome: 'Corte', pontos: '10', servicosIds: [4] };
/**
 * The amount is typed before the change of kind, which has to carry it along.
 */
const fixo = trocarTipo({ ...gratis, valor: '1.234,56' }, 'desconto_fixo');
const percentual = trocarTipo({ ...gratis, percentual: '12,5' }, 'desconto_percentual');
const brinde = trocarTipo({ ...gratis, brindeDescricao: 'Pente' }, 'brinde');
/**
 * Still holds the description "Pente" and service 4, but no product, so it can't be saved as it
 * stands.
 */
const produto = selecionarTipoBrinde(brinde, 'produto');

test.each<[string, RascunhoRecompensa, string]>([
  ['a free service', gratis, ''],
  ['no name', { ...gratis, nome: ' ' }, 'Informe o nome da recompensa.'],
  ['no points', { ...gratis, pontos: '0' }, 'Informe quantos pontos são necessários.'],
  [
    'no service',
    { ...gratis, servicosIds: [] },
    'Selecione ao menos um serviço ou marque todos os serviços.',
  ],
  ['an amount with thousands', fixo, ''],
  ['an amount that nobody means', { ...fixo, valor: '1.200' }, 'Informe o valor do desconto.'],
  ['100 %', { ...percentual, percentual: '100' }, ''],
  ['more than 100 %', { ...percentual, percentual: '100,5' }, 'Informe um percentual entre 0 e 100.'],
  [
    'a discount on nothing',
    { ...fixo, aplicaServicos: false },
    'Defina se o desconto vale para serviços, produtos ou ambos.',
  ],
  [
    'no product ticked',
    { ...aplicarProdutos(fixo, true), todosProdutos: false },
    'Nos produtos, selecione alguns itens ou marque todos.',
  ],
  ['a gift of nothing', { ...brinde, brindeDescricao: '' }, 'Informe qual brinde o cliente receberá.'],
  [
    'a gift from the stock without a product',
    produto,
    'Selecione ao menos um produto do brinde ou marque todos os produtos.',
  ],
  [
    'too many of them',
    { ...produto, todosProdutos: true, quantidadeBeneficio: '10000' },
    'Informe uma quantidade válida para o benefício.',
  ],
])('a reward with %s', (_caso, rascunho, problema) => {
  // An empty text stands for no problem. Only the first problem is reported, so a failing row has
  // to pass the checks that come before its own.
  expect(problemaDaRecompensa(rascunho)?.mensagem ?? '').toBe(problema);
});

test('each kind is sent with what belongs to it, and nothing of the kind before', () => {
  expect(payloadRecompensa(gratis)).toMatchObject({
    servico_id: 4,
    servicos_ids: [4],
    aplica_servicos: true,
  });
  // The single id is filled only for exactly one service; with two, the list alone names them.
  expect(payloadRecompensa({ ...gratis, servicosIds: [4, 5] })).toMatchObject({ servico_id: null });
  expect(payloadRecompensa(fixo)).toMatchObject({ valor_desconto: 1234.56, percentual_desconto: null });
  expect(payloadRecompensa(percentual)).toMatchObject({ valor_desconto: null, percentual_desconto: 12.5 });
  // Service 4 is still in this draft, yet the list goes out empty because a gift doesn't apply to
  // services. The gift's description is sent in both description fields.
  expect(payloadRecompensa({ ...produto, produtosIds: [8], quantidadeBeneficio: '2' })).toMatchObject({
    servicos_ids: [],
    produto_id: 8,
    aplica_servicos: false,
    aplica_produtos: true,
    brinde_tipo: 'produto',
    brinde_descricao: 'Pente',
    descricao: 'Pente',
    quantidade_beneficio: 2,
  });
  // How many products were to be given has no field any more, and keeps nobody from saving.
  const descrito = selecionarTipoBrinde({ ...produto, quantidadeBeneficio: '0' }, 'personalizado');
  // A quantity of 0 would stop a gift from the stock, but a described gift isn't checked for it
  // and sends its own quantity, here 1.
  expect(problemaDaRecompensa(descrito)).toBeNull();
  expect(payloadRecompensa(descrito)).toMatchObject({ produtos_ids: [], quantidade_beneficio: 1 });
  // Product 8 stays in the draft after the change and has to be missing from the payload.
  const deVolta = trocarTipo({ ...produto, produtosIds: [8] }, 'servico_gratis');
  expect(payloadRecompensa(deVolta)).toMatchObject({
    produtos_ids: [],
    brinde_tipo: null,
    quantidade_beneficio: 1,
  });
});

test('a discount starts on all services, unless it is for products or some were chosen', () => {
  expect(trocarTipo(RECOMPENSA_VAZIA, 'desconto_fixo').todosServicos).toBe(true);
  expect(fixo.todosServicos).toBe(false);
  // Products alone are enough for a discount to apply to something, so services aren't switched on
  // by themselves.
  const soProdutos = { ...RECOMPENSA_VAZIA, aplicaServicos: false, aplicaProdutos: true };
  expect(trocarTipo(soProdutos, 'desconto_percentual').aplicaServicos).toBe(false);
  // Product 8, picked for the gift, becomes what the discount is on, and services stay off because
  // none were chosen.
  const doBrinde = trocarTipo({ ...produto, servicosIds: [], produtosIds: [8] }, 'desconto_fixo');
  expect(payloadRecompensa(doBrinde)).toMatchObject({
    aplica_servicos: false,
    todos_servicos: false,
    aplica_produtos: true,
    produtos_ids: [8],
  });
  // Switching services off drops service 4, so switching them on again marks all of them, but as
  // the discount's own doing.
  const emNada = aplicarServicos(fixo, false);
  // Nobody has chosen them for a free service.
  expect(trocarTipo(aplicarServicos(emNada, true), 'servico_gratis').todosServicos).toBe(false);
  // Choosing the current kind again returns the very same object; otherwise a discount that
  // applies to nothing would get services switched back on.
  expect(trocarTipo(emNada, 'desconto_fixo')).toBe(emNada);
});

test.each<[string, RascunhoRecompensa]>([
  ['some services', fixo],
  ['all services', { ...fixo, servicosIds: [], todosServicos: true }],
  [
    'a product',
    { ...aplicarServicos(aplicarProdutos(fixo, true), false), todosProdutos: false, produtosIds: [8] },
  ],
  ['nothing yet', { ...gratis, servicosIds: [] }],
  ['any service for free', { ...gratis, servicosIds: [], todosServicos: true }],
])('a look at the other kinds leaves a reward on %s as it was', (_caso, desconto) => {
  // One of these can be the reward's own kind, where both changes do nothing; the others make a
  // real round trip.
  for (const tipo of ['brinde', 'servico_gratis', 'desconto_percentual'] as const) {
    const deVolta = trocarTipo(trocarTipo(desconto, tipo), desconto.tipo);
    expect(payloadRecompensa(deVolta)).toEqual(payloadRecompensa(desconto));
  }
  // The longer way round, through a gift from the stock. In the product case the discount already
  // applies to products, so coming back must not treat product 8 as newly chosen for a gift.
  const vistos = selecionarTipoBrinde(trocarTipo(desconto, 'brinde'), 'produto');
  expect(payloadRecompensa(trocarTipo(vistos, desconto.tipo))).toEqual(payloadRecompensa(desconto));
  // The discount's services and products are still in the draft here; only the payload leaves them
  // out.
  const emBrinde = payloadRecompensa(trocarTipo(desconto, 'brinde'));
  expect(emBrinde).toMatchObject({ servicos_ids: [], produtos_ids: [], aplica_produtos: false });
});

test('an untouched reward goes back as it came', () => {
  const desconto = {
    nome: 'Bônus',
    pontos_necessarios: 1200,
    tipo: 'desconto_fixo',
    servicos_ids: [4],
    servico_id: 4,
    todos_servicos: false,
    produtos_ids: [],
    produto_id: null,
    todos_produtos: true,
    valor_desconto: 30.5,
    percentual_desconto: null,
    aplica_servicos: true,
    aplica_produtos: true,
    brinde_tipo: null,
    brinde_descricao: null,
    quantidade_beneficio: 1,
    descricao: 'No mês do aniversário',
    ativo: false,
  };
  // The same reward as the service may give it, with decimals as strings. The expected payload has
  // plain numbers and no id.
  const lida = { ...desconto, id: 1, pontos_necessarios: '1200.00', valor_desconto: '30.50' };
  // Points lose their decimals, since the field takes whole numbers, while the amount gets a comma
  // and keeps two places.
  expect(rascunhoDaRecompensa(lida)).toMatchObject({ pontos: '1200', valor: '30,50' });
  expect(payloadRecompensa(rascunhoDaRecompensa(lida))).toEqual(desconto);
  // A percentage, unlike an amount, loses its trailing zero: "12.50" opens as "12,5".
  const emPercentual = { ...lida, tipo: 'desconto_percentual', percentual_desconto: '12.50' };
  expect(rascunhoDaRecompensa(emPercentual).percentual).toBe('12,5');
  const pentes = rascunhoDaRecompensa({
    id: 1,
    tipo: 'brinde',
    brinde_descricao: 'Pente',
    quantidade_beneficio: 2,
  });
  // Typed for products of the stock, a quantity is theirs.
  expect(payloadRecompensa({ ...pentes, quantidadeBeneficio: '5' }).quantidade_beneficio).toBe(2);
});

test('a saved reward opens as what it is, also where the service leaves fields out', () => {
  // Without brinde_tipo, the product id is enough to make this a gift from the stock. The id
  // becomes a number, and the general description fills in for the gift's.
  expect(
    rascunhoDaRecompensa({ id: 1, tipo: 'brinde', produto_id: '8', descricao: 'Kit', ativo: 1 }),
  ).toMatchObject({ brindeTipo: 'produto', produtosIds: [8], brindeDescricao: 'Kit', todosProdutos: false });
  expect(
    rascunhoDaRecompensa({ id: 1, tipo: 'desconto_fixo', aplica_servicos: 1, servicos_ids: [] }),
  ).toMatchObject({ todosServicos: true, aplicaServicos: true });
  expect(rascunhoDaRecompensa({ id: 1, tipo: 'outro' }).tipo).toBe('servico_gratis');
});

test('an inactive product stays while it is chosen', () => {
  const produtos = [
    { id: 1, nome: 'Óleo', sku: 'OL-1', ativo: 1 },
    { id: 2, nome: 'Pente', ativo: 0 },
  ];
  const achar = (ids: number[], busca = '') => produtosParaEscolher(produtos, ids, busca).map(({ id }) => id);
  // Being chosen brings the inactive product 2 back, but doesn't exempt it from the search: "ol-1"
  // matches only the first product's sku, whatever the case.
  expect([achar([]), achar([2]), achar([2], 'ol-1')]).toEqual([[1], [1, 2], [1]]);
});
