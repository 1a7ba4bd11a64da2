/*
 * Tests how a stored automation is read, how edits are laid over it and what a save then sends
 * back, and also how the time of a message is shown. Most cases cast a partial reply and pass it
 * through `lerAutomacoes`, so whatever a case leaves out has the reader's defaults before the
 * draft functions see it.
 */
import { quando } from './Envios';
import { lerAutomacoes, lerConfig } from './leitura';
import { comEdicao, conferirCupom, edicaoFeita, paraSalvar, type EdicaoAutomacao } from './rascunho';

test('a typed amount is the one that is saved, or has to be typed again', () => {
  const gravada = lerAutomacoes({ sumido: { cupom: { gerar: true, valor: 10 } } as never }).sumido!;
  // Gives a pair: whether the typed amount is accepted, and the amount that a save would send. The
  // stored coupon names no kind, so it is read as a percentage unless `campos` says otherwise.
  const digitar = (valor: string, campos: Partial<(typeof gravada)['cupom']> = {}) => {
    const editada = { ...gravada, cupom: { ...gravada.cupom, ...campos, valor } };
    return [conferirCupom(editada) === null, paraSalvar(editada, gravada).cupom.valor];
  };
  expect(digitar('1.234,56', { tipo: 'valor' })).toEqual([true, 1234.56]);
  // Refused as money, while 1.234,56 above can be read. Just the first half of the pair is looked
  // at, as such a coupon is stopped before it is saved.
  expect(digitar('1.200', { tipo: 'valor' })[0]).toBe(false);
  expect(digitar('12,125')).toEqual([true, 12.125]);
  expect(digitar('')).toEqual([true, 0]);
  expect(digitar('dez')[0]).toBe(false);
  // Nobody sees the field of a coupon that is off.
  expect(digitar('dez', { gerar: false })).toEqual([true, 10]);
  // 10% must not become R$ 10,00.
  const desligado = { ...gravada.cupom, gerar: false, tipo: 'valor' as const, valor: '1.200' };
  // The typed 1.200 can't be read, so the stored pair goes out whole: 10 together with
  // `percentual`, not 10 with the new `valor`.
  expect(paraSalvar({ ...gravada, cupom: desligado }, gravada).cupom).toMatchObject({
    tipo: 'percentual',
    valor: 10,
  });
});

test('an edit changes its own parameter and service, and nothing that a colleague has changed since', () => {
  const lida = (parametros: object) => lerAutomacoes({ retorno: { parametros } as never }).retorno!;
  const com = (parametros: object, edicao: EdicaoAutomacao) => comEdicao(lida(parametros), edicao).parametros;
  expect(com({ dias: 30, max_dias: 90 }, { dias: 60 })).toEqual({ dias: 60, max_dias: 90 });
  // The key `servico-4` is no parameter of its own: its suffix becomes the key 4 inside
  // `servicos`.
  expect(com({ dias_padrao: 30 }, { 'servico-4': 45 })).toEqual({ dias_padrao: 30, servicos: { 4: 45 } });
  // An emptied field takes the service's entry away.
  expect(com({ servicos: { 4: 45, 9: 15 } }, { 'servico-4': 0 })).toEqual({ servicos: { 9: 15 } });
});

test('a coupon’s field goes over the coupon as a colleague has left it, and an amount never without its kind', () => {
  const cupom = { gerar: true, tipo: 'percentual' as const, valor: 10, validade_dias: 15 };
  const lida = lerAutomacoes({ sumido: { cupom } as never }).sumido!;
  const com = (edicao: EdicaoAutomacao) => comEdicao(lida, edicao).cupom;
  expect(com({ validade_dias: 7 })).toEqual({ ...cupom, validade_dias: 7 });
  // The amount is still the typed text at this stage. It becomes a number when `paraSalvar` builds
  // what is sent.
  expect(com({ desconto: { tipo: 'valor', valor: '15,00' } })).toEqual({
    ...cupom,
    tipo: 'valor',
    valor: '15,00',
  });
});

test('what was typed back to what it was is no edit; what can’t be read is one', () => {
  const lida = lerAutomacoes({
    retorno: { mensagem: 'Oi', cupom: { gerar: true, tipo: 'valor', valor: 15 } } as never,
  }).retorno!;
  const desconto = (valor: string) => ({ desconto: { tipo: 'valor' as const, valor } });
  // 15,0 is read as 15, which is what is stored, and a zero for a service without an entry leaves
  // the parameters untouched.
  expect(edicaoFeita(lida, { mensagem: 'Oi', gerar: true, 'servico-4': 0, ...desconto('15,0') })).toEqual({});
  const feitas = { mensagem: '', gerar: false, 'servico-4': 30, ...desconto('1.200') };
  expect(edicaoFeita(lida, feitas)).toEqual(feitas);
});

test('a message is listed by the phone’s own clock', () => {
  // Half past one in UTC is 22:30 of the day before at three hours behind it, so this case needs
  // the tests to run in such a time zone.
  expect(quando('2026-03-18T01:30:00.000Z')).toBe('17/03,\u00a022:30');
  // Without a zone the text is taken as local time and keeps its hour.
  expect(quando('2026-03-18 09:10:00')).toBe('18/03,\u00a009:10');
  expect([quando('2026-03-18'), quando('ontem')]).toEqual(['18/03', '']);
});

test('what the app doesn’t know of a parameter or a coupon goes back as it came', () => {
  const { sumido, retorno } = lerAutomacoes({
    sumido: {
      ativo: 1 as never,
      mensagem: 'Oi',
      parametros: { dias: 45, canal: 'x' } as never,
      cupom: { gerar: true, tipo: 'valor', valor: '12.5' as never, validade_dias: 10, prefixo: 'V' } as never,
    },
  });
  expect(retorno).toBeUndefined();
  // The edit touches the amount alone. `canal` and `prefixo` pass through because the reader and
  // the save both spread what they were given, and the 1 in `ativo` comes out as a boolean.
  expect(paraSalvar({ ...sumido!, cupom: { ...sumido!.cupom, valor: '15,5' } }, sumido!)).toEqual({
    ativo: true,
    mensagem: 'Oi',
    parametros: { dias: 45, canal: 'x' },
    cupom: { gerar: true, tipo: 'valor', valor: 15.5, validade_dias: 10, prefixo: 'V' },
  });
});

test('rules that didn’t come are not rules', () => {
  expect([lerConfig(null), lerConfig({})]).toEqual([null, null]);
});
