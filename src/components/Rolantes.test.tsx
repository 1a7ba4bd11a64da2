/*
 * Checks which height a list asked to be 200 high settles on, from row measurements fired by hand.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, StyleSheet } from 'react-native';

import { Texto } from '@/ui/Texto';

import { Rolantes } from './Rolantes';

// Where row 3 ends, then the expected height. An end at 220 keeps 200; 194 and 206 lie too near it
// and give 170 and 182, both 24 above the row's end.
test.each([
  ['ends within a row, as told', 220, 200],
  ['never ends just below a row', 194, 170],
  ['never lacks just a row’s edge', 206, 182],
])('a list that scrolls by itself %s', (_caso, fimDaLinha, altura) => {
  const itens = [1, 2, 3, 4, 5].map((id) => ({ id }));
  render(
    <Rolantes itens={itens} altura={200}>
      {({ id }) => <Texto>{`Linha ${id}`}</Texto>}
    </Rolantes>,
  );
  const medir = (fim: number) =>
    fireEvent(screen.getByText('Linha 3'), 'layout', {
      nativeEvent: { layout: { y: fim - 60, height: 60 } },
    });
  // This first measurement decides. The one at 198 is near 200 too, yet must leave the height
  // alone.
  medir(fimDaLinha);
  // A row above has grown as it was chosen.
  medir(198);
  const { style } = screen.UNSAFE_getByType(ScrollView).props;
  expect(StyleSheet.flatten(style)).toHaveProperty('maxHeight', altura);
});
