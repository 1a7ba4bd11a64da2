/*
 * Pins down how commissions are read and summed, with a fixed day in place of the clock. The first
 * group covers status texts, unreadable amounts and the split between free and requested; the
 * second covers the edges of the periods.
 */
import type { ComissaoParceiro } from '@/services/parceiro';

import { situacaoComissao } from '../comissao';
import { calcularGanhosPeriodo, escolherFocoHoje, resumirCarteira, type IdPeriodo } from './indicadores';

const HOJE = '2026-03-18';
/**
 * Worth 10 unless told otherwise, so the sums below can be read as a count of commissions.
 */
const comissao = (dados: Partial<ComissaoParceiro>): ComissaoParceiro => ({ valor_comissao: 10, ...dados });

describe('commissions', () => {
  // The first row holds the order of the checks: a text with both words reads as paid. An unknown
  // status is shown as it came.
  test.each([
    ['PAGA, depois cancelada', 'Paga', 'verde'],
    ['quitado', 'Paga', 'verde'],
    ['liberada', 'Liberada', 'ambar'],
    ['cancelada', 'Cancelada', 'vermelho'],
    ['pendente', 'Em aberto', 'ambar'],
    ['em análise', 'em análise', 'ambar'],
    ['', 'Sem status', 'ambar'],
  ])('%s reads as %s', (status, texto, tom) => {
    expect(situacaoComissao({ status })).toMatchObject({ texto, tom });
  });

  test('an amount that can’t be read adds nothing, a text of a number counts', () => {
    // '12.5' and 7 make 19.5; the other four add nothing to the sum but are still among the 6
    // counted.
    const valores = ['12.5', null, '', 'R$ 9', undefined, 7] as const;
    const lista = valores.map((valor_comissao) => ({ status: 'liberada', valor_comissao }));
    expect(resumirCarteira([], lista, HOJE)).toMatchObject({ valorLiberado: 19.5, comissoesLiberadas: 6 });
  });

  test('what was asked for is still released, but no longer to be asked for', () => {
    const lista = ['pendente', ' Solicitado', 'aprovado', 'recusado', null].map((solicitacao_status) =>
      comissao({ status: 'liberada', solicitacao_status }),
    );
    const resumo = resumirCarteira([], lista, HOJE);
    // All five are released, which makes 50. Three are waiting and two are free, so 30 and 20 add
    // up to the 50 again.
    expect(resumo).toMatchObject({ valorLiberado: 50, valorSolicitado: 20 });
    // Each commission counts once on the page.
    expect(resumo).toMatchObject({ valorDisponivel: 20, comissoesDisponiveis: 2, valorAguardando: 30 });
    expect(lista.map((item) => situacaoComissao(item).texto)).toEqual([
      ...['Solicitada', 'Solicitada', 'Solicitada'],
      ...['Liberada', 'Liberada'],
    ]);
    const paga = comissao({ status: 'paga', solicitacao_status: 'aprovado' });
    expect(resumirCarteira([], [paga], HOJE)).toMatchObject({ valorPago: 10, valorAguardando: 0 });
    // The currency sign is followed by a no-break space; a plain one would fail the comparison.
    expect(escolherFocoHoje(resumo).descricao).toBe(
      'Você tem R$\u00a020,00 disponível para solicitar pagamento.',
    );
    // The first three are all asked for, so nothing is free, and with no companies the last
    // message is left.
    expect(escolherFocoHoje(resumirCarteira([], lista.slice(0, 3), HOJE)).titulo).toBe(
      'Carteira sob controle',
    );
  });
});

describe('earnings of a period', () => {
  // The dates sit on the edges: the first second of January, the last of December, and a text that
  // is no date. Company 1 appears as number and as text, and 0 stands for no customer.
  const lista = [
    comissao({
      status: 'paga',
      criado_em: '2026-01-01 00:00:00',
      pago_em: '2026-02-10 10:00:00',
      empresa_id: 1,
    }),
    comissao({ status: 'paga', criado_em: '2025-12-31 23:59:59', pago_em: null, empresa_id: 2 }),
    comissao({ status: 'cancelada', criado_em: '2026-01-31', empresa_id: '1' }),
    comissao({ status: 'liberada', criado_em: '2026-01-15T12:00:00', empresa_id: 0 }),
    comissao({ status: 'liberada', criado_em: 'ontem' }),
  ];
  // Expected are generated, paid, open, quantity and customers. In January three were created,
  // worth 30; the one marked paid was paid in February, so paid is 0 and open is 20. The unknown
  // period 'x' gives the same as the current month.
  test.each<[IdPeriodo | 'x', string, number[]]>([
    ['mes-atual', '2026-01-31', [30, 0, 20, 3, 1]],
    ['x', '2026-01-31', [30, 0, 20, 3, 1]],
    ['mes-passado', '2026-01-31', [10, 10, 0, 1, 1]],
    ['ultimos-3', '2026-02-28', [40, 20, 20, 4, 2]],
  ])('%s on %s', (periodo, hoje, esperado) => {
    const ganhos = calcularGanhosPeriodo(lista, periodo as IdPeriodo, hoje);
    // Compares by position, so the order of the keys returned by calcularGanhosPeriodo matters
    // here.
    expect(Object.values(ganhos)).toEqual(esperado);
  });
});
