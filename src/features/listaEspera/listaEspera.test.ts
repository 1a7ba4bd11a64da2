import { comEdicoes, edicoesFeitas, edicoesRestantes } from '@/lib/edicoes';
import type { PedidoListaEspera } from '@/services/listaEspera';

import {
  formularioDoPedido,
  formularioNovo,
  payloadNovo,
  problemaDoPedido,
  profissionaisDoServico,
  reduzir,
  type Evento,
} from './editor/formulario';
import { filtrarFila, relogio, segundosDaOferta, servicosDaFila, textoEncaixe } from './fila';

const HOJE = '2026-03-18';
const clara: PedidoListaEspera = {
  id: 1,
  nome: 'Clara Menezes',
  telefone: '1197',
  servico_id: 2,
  servico_nome: 'Escova',
};
const otavio: PedidoListaEspera = {
  id: 2,
  nome: 'Otávio',
  servico_id: 4,
  servico_nome: 'Barba',
  profissional_nome: 'Rafael',
};

test('the queue is searched without accents, by service too, and keeps its order', () => {
  const achar = (busca: string, servicoId: number | null = null) =>
    filtrarFila([otavio, clara], { busca, servicoId }).map(({ id }) => id);
  expect([achar(''), achar('OTAVIO'), achar('rafael'), achar('', 2), achar('otavio', 2)]).toEqual([
    [2, 1],
    [2],
    [2],
    [1],
    [],
  ]);
  const telefone = (busca: string, telefone: string) =>
    filtrarFila([{ ...clara, telefone }], { busca, servicoId: null }).length === 1;
  expect(telefone('97226-3108', '5511972263108')).toBe(true);
  expect(telefone('+55 11 97226-3108', '(11) 97226-3108')).toBe(true);
  expect([telefone('1-08', '11972263108'), telefone('98226-3108', '11972263108')]).toEqual([false, false]);
  expect(servicosDaFila([clara, { ...clara, id: 3 }])).toEqual([]);
  expect(servicosDaFila([otavio, clara, otavio]).map(({ texto }) => texto)).toEqual(['Barba', 'Escova']);
});

test.each([
  [299, 0, '04:59'],
  [299, 1000, '04:58'],
  [299, -900, '04:59'],
  [7200, 0, '120:00'],
  [5, 9000, '00:00'],
  [undefined, 0, '00:00'],
])('an offer of %s s, %d ms later, shows %s', (segundos_restantes, passados, texto) => {
  expect(relogio(segundosDaOferta({ id: 1, segundos_restantes }, passados))).toBe(texto);
});

test('only an accepted offer tells of a place found', () => {
  const oferta = {
    id: 1,
    data_agendamento: '2026-03-20 00:00:00',
    hora_agendamento: '14:30',
    profissional_nome: 'Ana',
  };
  expect(textoEncaixe({ id: 1, ofertas: [{ ...oferta, status: 'expirada' }] })).toBe('');
  expect(textoEncaixe({ id: 1, ofertas: [{ ...oferta, status: 'aceita' }] })).toBe(
    'Encaixado em 20/03 às 14:30 com Ana',
  );
});

describe('the editor', () => {
  const servico = { id: 5, nome: 'Corte' };
  const novo = formularioNovo(HOJE, { dias_maximos: 3 }, [servico]);
  const seguir = (...eventos: Evento[]) => eventos.reduce(reduzir, novo);

  test('a new request runs for a week, or for as long as the rules allow', () => {
    expect([novo.dataInicio, novo.dataFim, novo.servicoId]).toEqual([HOJE, '2026-03-21', 5]);
    expect(formularioNovo(HOJE, { dias_maximos: 0 }, []).dataFim).toBe('2026-03-25');
  });

  test('a typed name is no longer the chosen client, and the phone stays', () => {
    const cliente = { id: 9, cliente_id_principal: 4, nome: 'Bia', telefone: '5531988887777' };
    const escolhida = seguir({ tipo: 'cliente', cliente });
    expect(escolhida).toMatchObject({ clienteId: 4, nome: 'Bia', telefone: '(31) 98888-7777' });
    expect(reduzir(escolhida, { tipo: 'nome', nome: 'Bia L' })).toMatchObject({
      clienteId: null,
      telefone: '(31) 98888-7777',
    });
    const editado = formularioDoPedido({ ...clara, cliente_id: 8 }, HOJE);
    expect(reduzir(editado, { tipo: 'nome', nome: 'Clara M.' }).clienteId).toBe(8);
  });

  test('another service drops what was chosen of the last one; a later start takes the end along', () => {
    const mudado = seguir(
      { tipo: 'profissional', id: 3 },
      { tipo: 'configuracao', id: 7 },
      { tipo: 'servico', id: 6 },
      { tipo: 'inicio', dia: '2026-03-24' },
    );
    expect(mudado).toMatchObject({ profissionalId: null, configuracaoId: null, dataFim: '2026-03-24' });
    expect(profissionaisDoServico([{ id: 1 }, { id: 2 }], { id: 6, profissionais_ids: ['2'] })).toEqual([
      { id: 2 },
    ]);
  });

  test.each<[string, Partial<typeof novo>]>([
    ['A data final deve ser igual ou depois da inicial.', { dataFim: '2026-03-17', nome: '' }],
    ['Informe o nome.', { nome: '  ' }],
    ['Informe o WhatsApp com DDD.', { telefone: '98888-777' }],
    ['Escolha o serviço.', { servicoId: null }],
    ['Escolha as datas no calendário.', { dataInicio: '', dataFim: '' }],
    ['', { dataFim: '' }],
    ['', { id: 1, telefone: '', servicoId: null }],
  ])('"%s"', (problema, campos) => {
    expect(
      problemaDoPedido({ ...novo, nome: 'Bia', telefone: '31988887777', ...campos })?.mensagem ?? '',
    ).toBe(problema);
  });

  test('what is sent: one day when no end was chosen, no service as no field', () => {
    const enviado = payloadNovo({ ...novo, nome: ' Bia ', dataFim: '', servicoId: null });
    expect(enviado).toMatchObject({ nome: 'Bia', data_fim: HOJE, notificar: true });
    expect('servico_id' in enviado).toBe(false);
  });
});

test('edits of the rules lie over the newest record, and what changed during a save is still to be saved', () => {
  const lida = { ativo: true, dias_maximos: 30, segredo: 'x' };
  const enviadas: Partial<typeof lida> = { dias_maximos: 10 };
  expect(comEdicoes(lida, enviadas)).toEqual({ ativo: true, dias_maximos: 10, segredo: 'x' });
  expect(comEdicoes(null, enviadas)).toBeNull();
  expect(edicoesRestantes({ dias_maximos: 12, ativo: false }, enviadas)).toEqual({
    dias_maximos: 12,
    ativo: false,
  });
  expect(edicoesRestantes({ dias_maximos: 10, ativo: false }, enviadas)).toEqual({ ativo: false });
  // Ticked and unticked: a save must not bring it back over what a colleague has set since.
  const dias = { dias_semana: [1, 3], limite: 5 };
  expect(edicoesFeitas(dias, { dias_semana: [1, 3], limite: 6 })).toEqual({ limite: 6 });
});
