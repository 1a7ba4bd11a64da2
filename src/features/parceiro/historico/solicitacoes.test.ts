/*
 * Pins how a request's status and dates turn into a label, a number of finished steps and a
 * filter, and how dates and amounts fall back when values are missing.
 */
import { diaCurto, diaHora } from '../datas';
import { etapas, filtrar, situacao, totalComissoes, valorPedido } from './solicitacoes';

describe('payout requests', () => {
  // Reduces the timeline to its done flags, so the table can state a plain count of finished
  // steps.
  const feitas = (s: Parameters<typeof etapas>[0]) => etapas(s).map(({ feita }) => feita);
  test.each([
    [{ status: ' PAGO ', recebimento_confirmado_em: '2026-03-01 10:00:00' }, 'Recebido', 4, 'confirmados'],
    [{ status: 'quitada' }, 'Pago · confirmar', 3, 'confirmar'],
    [{ status: 'aprovado' }, 'Aprovado', 1, 'andamento'],
    [{ status: 'aprovado', aprovado_em: '2026-03-01' }, 'Aprovado', 2, 'andamento'],
    [{ status: 'recusado' }, 'Recusado', 1, null],
    [{ status: 'pendente' }, 'Solicitado', 1, null],
  ] as const)('%j', (s, texto, passos, filtro) => {
    expect(situacao(s).texto).toBe(texto);
    expect(feitas(s).filter(Boolean)).toHaveLength(passos);
    // Collects the filters that accept the request. Expecting one id or an empty list also proves
    // that no request of the table shows up under two of them.
    const onde = (['andamento', 'confirmar', 'confirmados'] as const).filter((id) => filtrar([s], id).length);
    expect(onde).toEqual(filtro ? [filtro] : []);
  });

  test('a bare date is a local day; amounts fall back only when missing', () => {
    expect([diaCurto('2026-03-09'), diaCurto(null), diaCurto('logo')]).toEqual(['09/03/2026', '—', '-']);
    expect([diaHora('2026-03-09'), diaHora('2026-03-09 08:05:00')]).toEqual([
      '09/03/2026',
      '09/03/2026, 08:05',
    ]);
    // A requested amount of 0 is a real value and must win over valor.
    expect([valorPedido({ valor_solicitado: 0, valor: 150 }), valorPedido({ valor: 150 })]).toEqual([0, 150]);
    expect(totalComissoes({ total_comissoes: null, total_comissoes_vinculadas: 2 })).toBe(2);
  });
});
