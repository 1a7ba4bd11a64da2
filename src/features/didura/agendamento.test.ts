/*
 * Checks how an appointment's raw fields are read: its value, paid deposit, closed state, package
 * credits and contracted customisation. The fields come as numbers, texts, nulls or not at all,
 * and many cases differ in just that. Small partial records are cast to the full type, so a field
 * that a case doesn't name is truly absent.
 */
import type { Diduramento } from '@/services/admin/agenda';
import type { Servico } from '@/services/admin/catalogo';

import {
  agendamentoFechado,
  agendamentoTemReservaPacoteMobile,
  obterCoberturasPacoteReservadasMobile,
  obterPersonalizacaoContratadaMobile,
  valorBaseDiduramento,
} from './agendamento';
import { obterSinalPagoDiduramentoMobile } from './formatos';
import { figurasPersonalizacao } from './personalizacao';

const HOJE = '2026-03-18';
/**
 * Service 5 has a promotion that still counts on its last day, and service 6 one that ended the
 * day before. The promotional 130 is above the normal 100, so the test shows that the promotion is
 * taken and not merely the lower price.
 */
const SERVICOS = [
  { id: 4, preco: 90 },
  { id: 5, preco: 100, preco_promocional: 130, promocao_ativa_ate: HOJE },
  { id: 6, preco: 100, preco_promocional: 60, promocao_ativa_ate: '2026-03-17' },
  { id: 7, tipo_servico: 'personalizavel', preco: 0, preco_a_partir_de: 80 },
] as Servico[];
const agendamento = (campos: Partial<Diduramento>) => ({ id: 1, ...campos }) as Diduramento;

// The order of the cases follows the fallbacks: the appointment's own value, the occurrence's, the
// catalogue's and last servico_preco. Two cases differ by one field: with
// valor_contratado_ocorrencia null the result is 0, and with the field absent service 4 gives 90.
test('an appointment is worth what was contracted, then what its service costs today', () => {
  const casos: [Partial<Diduramento>, number][] = [
    [{ valor_servico: '120', fidelidade_valor_desconto: 20 }, 100],
    [{ valor_servico: 10, fidelidade_valor_desconto: 20 }, 0],
    [
      { valor_servico: 120, valor_contratado_ocorrencia: 80, recorrencia_modelo_cobranca: 'pagamento_unico' },
      80,
    ],
    [{ valor_servico: '', valor_contratado_ocorrencia: null, servico_id: 4 }, 0],
    [{ valor_servico: '', servico_id: '4' }, 90],
    [{ valor_servico: 0, servico_id: 4 }, 0],
    [{ servico_id: 5 }, 130],
    [{ servico_id: 6, servico_preco: 70 }, 100],
    [{ servico_id: 99, servico_preco: 70 }, 70],
    [{ servico_id: 7 }, 80],
    [{ servico_id: 7, valor_servico: 140 }, 140],
  ];
  for (const [campos, valor] of casos) {
    // The fields stand on both sides so that a failure shows which case broke.
    expect([campos, valorBaseDiduramento(agendamento(campos), SERVICOS, HOJE)]).toEqual([campos, valor]);
  }
});

test('only a deposit that has come counts as paid', () => {
  expect(obterSinalPagoDiduramentoMobile({ sinal_status: ' Pago ', sinal_valor_calculado: '50' })).toBe(50);
  const aguardado = { sinal_status: 'aguardando', sinal_valor_calculado: 50 };
  expect(obterSinalPagoDiduramentoMobile(aguardado)).toBe(0);
  const contratada = { snapshot: { preco_final: 200 }, servico: null };
  // A deposit still awaited takes nothing off the balance: 200 stays 200.
  expect(figurasPersonalizacao(agendamento(aguardado), contratada).saldo).toBe(200);
});

test('cancelled and concluded appointments are closed, whatever the spelling; all others are open', () => {
  const fechados = ['cancelado', 'concluido', 'Concluído', 'CONCLUÍDO'];
  const abertos = ['', null, 'Agendado', 'pendente', 'confirmado', 'no_show'];
  // Filtering for the wrong answers makes a failure list the very statuses that were misread.
  expect(fechados.filter((status) => !agendamentoFechado(agendamento({ status })))).toEqual([]);
  expect(abertos.filter((status) => agendamentoFechado(agendamento({ status })))).toEqual([]);
});

test('package credits cover what the pairs say, else one credit of the main service', () => {
  const coberturas = (campos: Partial<Diduramento>) =>
    Object.fromEntries(obterCoberturasPacoteReservadasMobile(agendamento(campos)));
  // Dropped are the negative value, the id that isn't whole and the one that isn't a number. A
  // value of 0 is kept, and 17, which has no value, counts as 0.
  expect(coberturas({ pacote_coberturas_reservadas: ' 12:80, 15:0,16:-5,1.5:9,x:3,17 ' })).toEqual({
    12: 80,
    15: 0,
    17: 0,
  });
  const reserva = { pacote_movimento_tipo: 'Reserva', servico_id: 7, pacote_valor_rateado_unitario: 35 };
  expect(coberturas(reserva)).toEqual({ 7: 35 });
  // A consumed credit is no longer a reservation, so the main service isn't covered by it.
  expect(coberturas({ ...reserva, pacote_movimento_tipo: 'consumo' })).toEqual({});
  expect(agendamentoTemReservaPacoteMobile(agendamento({ pacote_movimento_tipo: 'consumo' }))).toBe(false);
  expect(agendamentoTemReservaPacoteMobile(agendamento({ pacote_reservas_ativas_count: '1' }))).toBe(true);
});

test('the contracted customisation is the appointment’s own, or that of one of its services', () => {
  const contratada = (snapshot: unknown) =>
    obterPersonalizacaoContratadaMobile(
      agendamento({ personalizacao_snapshot_json: snapshot as Diduramento['personalizacao_snapshot_json'] }),
    );
  // There is no configuration id here: the one group is what makes it a customisation.
  const proprio = { configuracao: 'Longo', grupos: [{ grupo: 'Tamanho' }] };
  expect(contratada(JSON.stringify(proprio))).toEqual({ snapshot: proprio, servico: null });
  // A text is read like any other record: what a screen couldn't show is left out.
  const avariado = { configuracao: { id: 1 }, grupos: ['x', { grupo: ['Tamanho'] }, { grupo: 'Técnica' }] };
  expect(contratada(JSON.stringify(avariado))?.snapshot).toEqual({ grupos: [{}, { grupo: 'Técnica' }] });

  const comum = { servico_id: 1, nome: 'Corte' };
  const mechas = { servico_id: 2, configuracao_id: 12, personalizacao_snapshot: { configuracao: 'Médio' } };
  // The outer id of 0 and the missing groups keep the snapshot from passing as the appointment's
  // own, so the search goes on to the services.
  const varios = (...servicos: object[]) => ({ configuracao_id: 0, didura_multi_servicos_v2: { servicos } });
  expect(contratada(varios(comum, mechas))).toEqual({ snapshot: { configuracao: 'Médio' }, servico: mechas });
  // The first service that has a configuration id decides. Its snapshot is null, so the result is
  // null, and the second service isn't tried.
  expect(contratada(varios({ ...mechas, personalizacao_snapshot: null }, mechas))).toBeNull();
  for (const ilegivel of ['{', '[1]', [proprio], null, {}]) expect(contratada(ilegivel)).toBeNull();
});
