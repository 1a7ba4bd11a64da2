import { lerAutomacoes, lerConfig } from './leitura';
import { comIntervalo, conferirCupom, paraSalvar } from './rascunho';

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

test('a service has an interval of its own until its field is emptied', () => {
  const com = comIntervalo({ dias_padrao: 30 }, 4, 45);
  expect(com).toEqual({ dias_padrao: 30, servicos: { 4: 45 } });
  expect(comIntervalo({ servicos: { 4: 45, 9: 15 } }, 4, 0)).toEqual({ servicos: { 9: 15 } });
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
