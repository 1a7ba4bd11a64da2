/*
 * Checks, with fake timers and a faked `measure`, that `AosPoucos` adds a part only when its end
 * comes near.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View, type TextInput } from 'react-native';

import { AosPoucos } from './AosPoucos';
import { Tela } from './Tela';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the next part of a long list comes while its end is still out of sight', () => {
  let fim = 5000;
  const medir = jest.fn((fn) => fn(0, 0, 412, 0, 0, fim));
  jest.spyOn(View.prototype as unknown as TextInput, 'measure').mockImplementation(medir);
  render(
    <Tela testID="pagina">
      <AosPoucos itens={Array.from({ length: 50 }, (_, i) => i)}>
        {(i) => <Text key={i}>{`item ${i}`}</Text>}
      </AosPoucos>
    </Tela>,
  );
  const quantos = () => screen.getAllByText(/^item/).length;
  // `fim` holds only during the scroll event. Back at 5000, the 60 ms look after a new part finds
  // the end far off; left at 1500, it would add another part, and 40 would never be seen.
  const rolar = (ate: number) => {
    fim = ate;
    fireEvent.scroll(screen.getByTestId('pagina'), { nativeEvent: { contentOffset: { y: 100 } } });
    fim = 5000;
    act(() => jest.advanceTimersByTime(100));
  };
  act(() => jest.advanceTimersByTime(100));
  rolar(4000);
  expect(quantos()).toBe(20);
  rolar(1500);
  expect(quantos()).toBe(40);
  rolar(1500);
  expect(quantos()).toBe(50);
});
