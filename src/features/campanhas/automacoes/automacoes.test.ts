import { lerAutomacoes, lerConfig } from './leitura';
import { comIntervalo, lerValorCupom, paraSalvar } from './rascunho';

test.each([
  ['10.5', 10.5],
  ['1.500', 1500],
  ['1.500.5', 1500.5],
  ['1.234,56', 1234.56],
  ['12,', 12],
  ['', 0],
  ['dez', 0],
])('the amount "%s" is %s', (texto, valor) => {
  expect(lerValorCupom(texto)).toBe(valor);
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
  expect(paraSalvar({ ...sumido!, cupom: { ...sumido!.cupom, valor: '15,5' } })).toEqual({
    ativo: true,
    mensagem: 'Oi',
    parametros: { dias: 45, canal: 'x' },
    cupom: { gerar: true, tipo: 'valor', valor: 15.5, validade_dias: 10, prefixo: 'V' },
  });
});

test('rules that didn’t come are not rules', () => {
  expect([lerConfig(null), lerConfig({})]).toEqual([null, null]);
});
