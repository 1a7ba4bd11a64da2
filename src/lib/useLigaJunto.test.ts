/*
 * Feeds changes one by one to the function that the hook returns and checks where the switch ends.
 * That one function serves a whole sequence, because the hook remembers between calls what stood
 * there before it switched on.
 */
import { renderHook } from '@testing-library/react-native';

import { useLigaJunto } from './useLigaJunto';

type Cartao = { ligado: boolean; taxa: number; outra: number };
const DESLIGADO: Cartao = { ligado: false, taxa: 0, outra: 0 };

test.each<[string, Cartao, Partial<Cartao>[], boolean]>([
  ['filled in', DESLIGADO, [{ taxa: 5 }], true],
  ['taken back', DESLIGADO, [{ taxa: 5 }, { taxa: 0 }], false],
  ['one of two taken back', DESLIGADO, [{ taxa: 5 }, { outra: 2 }, { taxa: 0 }], true],
  ['emptied where something stood', { ...DESLIGADO, taxa: 10 }, [{ taxa: 1 }, { taxa: 0 }], false],
  ['one digit more, and away again', { ...DESLIGADO, taxa: 10 }, [{ taxa: 105 }, { taxa: 10 }], false],
  ['switched off again', DESLIGADO, [{ taxa: 5 }, { ligado: false }], false],
  ['switched on by hand', DESLIGADO, [{ ligado: true }, { taxa: 5 }, { taxa: 0 }], true],
  [
    'switched by hand after it went on',
    DESLIGADO,
    [{ taxa: 5 }, { ligado: false }, { ligado: true }, { taxa: 0 }],
    true,
  ],
  ['nothing but a nought', DESLIGADO, [{ taxa: 0 }], false],
])('a switch and what it decides about: %s', (_, inicial, passos, ligado) => {
  const { result } = renderHook(() => useLigaJunto<Cartao>('ligado', ({ taxa, outra }) => [taxa, outra]));
  // Each step works on the record the step before left. From taxa 10, 105 is new and above 0, so
  // the switch goes on; 10 again equals the remembered values, so it goes off.
  const fim = passos.reduce<Cartao>(
    (dados, campos) => Object.assign({}, dados, result.current(dados, campos)),
    inicial,
  );
  expect(fim.ligado).toBe(ligado);
});

test('what stands switched on isn’t switched anew, nor off once something else is stored', () => {
  const { result } = renderHook(() => useLigaJunto<Cartao>('ligado', ({ taxa }) => [taxa]));
  const com = result.current;
  // A colleague may have switched it off meanwhile.
  expect(com({ ...DESLIGADO, ligado: true }, { taxa: 5 })).toEqual({ taxa: 5 });
  const ligar = () => Object.assign({}, DESLIGADO, com(DESLIGADO, { taxa: 5 }, DESLIGADO));
  expect(com(ligar(), { taxa: 0 }, DESLIGADO)).toEqual({ taxa: 0, ligado: false });
  // The stored record now holds the switch on and taxa 5, not the remembered off and 0, so nothing
  // is taken back.
  const salvo = ligar();
  expect(com(salvo, { taxa: 0 }, salvo)).toEqual({ taxa: 0 });
});
