/*
 * Checks the texts and flags that the screen's rows are built from, with literal items as input.
 * An item goes through montarLinha for a given tab, and the result is turned to JSON and back so
 * that no-break blanks can be swapped for plain ones in every field at once. Batches are first
 * gathered by agruparComissoesMensais and then read like any other item. Rows of the daily view
 * and the points of attention have their own builders, the latter fed by marcarFontes and
 * montarListas in that order.
 */
import { pontosDeAtencao } from './atencao';
import { agruparComissoesMensais } from './comissoes';
import { montarLinhaDoDia } from './diario';
import { filtrosIniciais } from './filtros';
import type { ItemFinanceiro } from './item';
import { marcarFontes } from './leitura';
import { montarLinha } from './linha';
import { montarListas, type Fluxo } from './listas';
import type { Aba } from './tabelas';

/**
 * Fixed, so that what counts as overdue doesn't depend on the day of the run. A due day equal to
 * it is still on time; 2025-03-09 is already late.
 */
const HOJE = '2025-03-10';

/** With plain blanks, as one reads it. */
const ler = (item: ItemFinanceiro, aba: Aba) =>
  JSON.parse(JSON.stringify(montarLinha(item, aba, HOJE)).replaceAll('\u00a0', ' '));

/**
 * The two dates differ on purpose: the row has to show the due day, 20/03/2025, and not the day on
 * which the 40 came in. What is left is 100 − 40 = 60.
 */
const CONTA: ItemFinanceiro = {
  id: 7,
  fonte: 'a_receber',
  cliente_nome: 'Ana',
  valor: 100,
  valor_recebido: 40,
  status: 'parcial',
  data_recebimento: '2025-03-01',
  data_vencimento: '2025-03-20',
};

// Each case names the item, the tab it is shown in and the part of the row it is about. The tab
// matters as much as the item: the same record shows what is left under "em_aberto" and what was
// received under "receitas".
test.each<[string, ItemFinanceiro, Aba, object]>([
  [
    'a bill paid in part stands with what is left, by its due day',
    CONTA,
    'em_aberto',
    {
      valor: 'R$ 60,00',
      pago: 'Pago: R$ 40,00',
      total: 'Total: R$ 100,00',
      quem: 'Ana · 20/03/2025',
      vencida: false,
      textoBaixa: 'Marcar como recebida',
    },
  ],
  [
    'a card transfer is waited for',
    { fonte: 'a_receber', origem: 'cartao_operadora', valor: 5, data_vencimento: HOJE },
    'em_aberto',
    {
      status: { texto: 'Aguardando repasse', tom: 'ambar', icone: 'time' },
      quem: 'Não informado · 10/03/2025',
    },
  ],
  [
    "a late transfer is its operator's",
    { fonte: 'a_receber', pagamento_transacao_id: 3, valor: 5, data_vencimento: '2025-03-09' },
    'em_aberto',
    { status: { texto: 'Repasse atrasado', tom: 'vermelho', icone: 'alert-circle' } },
  ],
  [
    'nothing has come in yet of what was paid by card',
    { fonte: 'movimento', forma_pagamento: 'cartao_debito', valor: 40, valor_pago: 0, status: 'confirmado' },
    'receitas',
    { valor: 'R$ 0,00', status: { texto: 'Pago no cartão' } },
  ],
  [
    'nor of a split payment, while cards are filtered by',
    {
      fonte: 'movimento',
      pagamentos: [{ forma_pagamento: 'pix' }, { forma_pagamento: 'cartao_credito' }],
      valor_pago: 30,
      recebidoNaForma: 0,
      status: 'confirmado',
    },
    'receitas',
    { valor: 'R$ 0,00', status: { texto: 'Pago no cartão' } },
  ],
  [
    'nor of what is owed',
    { fonte: 'movimento', forma_pagamento: 'fiado', valor: 40, valor_pago: 0, status: 'confirmado' },
    'receitas',
    { valor: 'R$ 0,00', status: { texto: 'Confirmado' } },
  ],
  [
    'a service paid in part tells its price too',
    { fonte: 'movimento', origem: 'servico', valor: 100, valor_pago: 40, status: 'pago' },
    'receitas',
    {
      valor: 'R$ 40,00',
      servico: 'Serviço: R$ 100,00',
      pago: '',
      textoBaixa: '',
      quem: 'Não informado · Sem data',
    },
  ],
  [
    'a commission without a due day goes by its movement, not by its payment',
    { fonte: 'comissao', valor_comissao: 9, valor_pago: 9, data_pagamento: HOJE, data_agendamento: HOJE },
    'comissoes',
    { quem: 'Não informado · Sem data' },
  ],
  [
    'a commission among the money spent',
    { fonte: 'saida', origem: 'comissao', valor: 9, data_movimento: '2025-03-02', data_pagamento: HOJE },
    'despesas',
    { quem: 'Não informado · Vence 02/03/2025' },
  ],
  [
    'a split payment, line by line',
    {
      fonte: 'movimento',
      forma_pagamento: 'multiplo',
      valor: 90,
      status: 'pago',
      pagamentos: [
        { forma_pagamento: 'cartao_credito', valor: 50, parcelas: 3 },
        { forma_pagamento: 'fiado', valor: 40, parcelas: 1, data_vencimento: '2025-04-01' },
      ],
    },
    'receitas',
    {
      forma: '2 formas · Cartão crédito + Fiado',
      pagamentos: [
        { texto: 'Cartão crédito · 3x', valor: 'R$ 50,00' },
        { texto: 'Fiado · vence 01/04/2025', valor: 'R$ 40,00' },
      ],
    },
  ],
])('%s', (_nome, item, aba, esperado) => {
  // Compares the named fields alone, so a new field in the row doesn't break these cases; a field
  // that must be empty has to be listed as ''.
  expect(ler(item, aba)).toMatchObject(esperado);
});

test('a batch counts what it pays', () => {
  // Due one day before HOJE, which is what makes the open batch "Vencido" further down.
  const comissao = { pagamento_modo: 'mensal', profissional_nome: 'Ana', data_vencimento: '2025-03-09' };
  // Both share professional, day and open state, so they fall into one batch of 10 + 5 = 15. The
  // origin "produto" makes the second count as a product; the first, without an origin, counts as
  // a service.
  const [lote] = agruparComissoesMensais([
    { ...comissao, id: 1, valor_comissao: 10 },
    { ...comissao, id: 2, valor_comissao: 5, origem: 'produto' },
  ]);
  // Gathered by itself because it is paid: nothing in it is pending, so its row offers no text for
  // paying.
  const [paga] = agruparComissoesMensais([{ ...comissao, id: 3, valor_comissao: 8, status: 'pago' }]);
  expect(ler(paga!, 'comissoes')).toMatchObject({ valor: 'R$ 8,00', textoBaixa: '' });
  expect(ler(lote!, 'comissoes')).toMatchObject({
    titulo: 'Pagamento mensal de comissões',
    quem: 'Ana · Vence 09/03/2025',
    valor: 'R$ 15,00',
    lote: '2 comissão(ões) · 1 serviço(s) · 1 produto(s)',
    textoBaixa: 'Pagar lote (2)',
    editavel: false,
    status: { texto: 'Vencido' },
  });
});

// The flow, not the item, decides the sign: the last two cases hold the same item and differ in
// "saida" and "entrada" alone. A loyalty redemption that was still paid for, 40 by Pix, reads as
// an ordinary entry and leaves its discount of 30 untold. The minus is the typographic sign, not a
// hyphen.
test.each<[ItemFinanceiro, Fluxo, string, string]>([
  [{ origem: 'pacote_credito' }, 'informativo', 'Ana · crédito de pacote utilizado', 'crédito'],
  [
    { motivo_sem_valor: 'fidelidade', servico_nome: ' Corte ', fidelidade_valor_desconto: 70 },
    'informativo',
    'Ana · Corte coberto pela Fidelidade · R$ 70,00',
    'R$ 0,00',
  ],
  [
    {
      fidelidade_resgate_id: 4,
      fidelidade_valor_desconto: 30,
      forma_pagamento: 'pix',
      valor: 40,
      status: 'pago',
    },
    'entrada',
    'Ana · Pix',
    '+ R$ 40,00',
  ],
  [{ forma_pagamento: 'cortesia', valor: 9 }, 'informativo', 'Ana · Cortesia', 'R$ 0,00'],
  [{ movimento_sem_valor: 1 }, 'informativo', 'Ana · Sem cobrança', 'R$ 0,00'],
  [{ forma_pagamento: 'pix', valor: 9, status: 'pago' }, 'saida', 'Ana · Pix', '− R$ 9,00'],
  [{ forma_pagamento: 'pix', valor: 9, status: 'pago' }, 'entrada', 'Ana · Pix', '+ R$ 9,00'],
])('in its day: %j', (item, fluxo, subtitulo, valor) => {
  // The client is added to every case here, which is why each expected subtitle begins with "Ana".
  const linha = montarLinhaDoDia({ item: { ...item, cliente_nome: 'Ana' }, fluxo }, HOJE);
  expect([linha.subtitulo, linha.valor].map((texto) => texto.replaceAll('\u00a0', ' '))).toEqual([
    subtitulo,
    valor,
  ]);
});

test('attention goes to four overdue items, then two to receive and two to pay', () => {
  // Ids start again at 0 with each call, so entries of different groups share ids, and the choice
  // of points must not rely on ids being unique.
  const contas = (data_vencimento: string, n: number) =>
    Array.from({ length: n }, (_, i) => ({
      id: i,
      descricao: 'Luz',
      pessoa: 'Ana',
      valor: 5,
      data_vencimento,
    }));
  // Six bills are overdue and three are due today, more than may be shown of either, so both
  // limits are put to the test. The second receivable copies an ordinary one and differs in its
  // day and in its origin, the card operator.
  const listas = montarListas(
    marcarFontes({
      a_receber: [...contas('2025-03-20', 1), { ...contas('2025-03-21', 1)[0], origem: 'cartao_operadora' }],
      contas_pagar: [...contas('2025-03-01', 6), ...contas(HOJE, 3)],
    }),
    filtrosIniciais(HOJE),
    HOJE,
  );
  const pontos = pontosDeAtencao(listas, HOJE);
  // The order is part of the rule: overdue first, then receivables, then bills. The indexes used
  // below rest on it, 4 being the first receivable after four overdue ones.
  expect(pontos.map((ponto) => ponto.tipo).join(' ')).toBe(
    'vencido vencido vencido vencido receber receber pagar pagar',
  );
  expect(pontos[0]).toMatchObject({ titulo: 'Luz está vencido', detalhe: '01/03/2025 · Ana' });
  expect(pontos[4]).toMatchObject({ titulo: 'Receber de Ana', detalhe: 'Luz · 20/03/2025' });
  // The copied item still bears the name Ana, yet the title names the operator, who is the one
  // that owes the transfer.
  expect(pontos[5]).toMatchObject({ titulo: 'Receber da operadora do cartão' });
});
