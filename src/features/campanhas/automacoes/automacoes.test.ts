import { quando } from './Envios';
import { lerAutomacoes, lerConfig } from './leitura';
import { comEdicao, conferirCupom, paraSalvar, type EdicaoAutomacao } from './rascunho';

test('a typed amount is the one that is saved, or has to be typed again', () => {
  const gravada = lerAutomacoes({ sumido: { cupom: { gerar: true, valor: 10 } } as never }).sumido!;
  const digitar = (valor: string, campos: Partial<(typeof gravada)['cupom']> = {}) => {
    const editada = { ...gravada, cupom: { ...gravada.cupom, ...campos, valor } };
    return [conferirCupom(editada) === null, paraSalvar(editada, gravada).cupom.valor];
  };
  expect(digitar('1.234,56', { tipo: 'valor' })).toEqual([true, 1234.56]);
  expect(digitar('1.200', { tipo: 'valor' })[0]).toBe(false);
  expect(digitar('12,125')).toEqual([true, 12.125]);
  expect(digitar('')).toEqual([true, 0]);
  expect(digitar('dez')[0]).toBe(false);
  // Nobody sees the field of a coupon that is off.
  expect(digitar('dez', { gerar: false })).toEqual([true, 10]);
});

test('an edit changes its own parameter and service, and nothing that a colleague has changed since', () => {
  const lida = (parametros: object) => lerAutomacoes({ retorno: { parametros } as never }).retorno!;
  const com = (parametros: object, edicao: EdicaoAutomacao) => comEdicao(lida(parametros), edicao).parametros;
  expect(com({ dias: 30, max_dias: 90 }, { dias: 60 })).toEqual({ dias: 60, max_dias: 90 });
  expect(com({ dias_padrao: 30 }, { 'servico-4': 45 })).toEqual({ dias_padrao: 30, servicos: { 4: 45 } });
  // An emptied field takes the service's entry away.
  expect(com({ servicos: { 4: 45, 9: 15 } }, { 'servico-4': 0 })).toEqual({ servicos: { 9: 15 } });
});

test('a message is listed by the phone’s own clock', () => {
  expect(quando('2026-03-18T01:30:00.000Z')).toBe('17/03,\u00a022:30');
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
