/*
 * Checks that a long press on the pairing code hands `copiar` the groups joined with nothing
 * between, although the label spells them out character by character.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { CodigoPareamento } from './CodigoPareamento';
import { copiar } from './copiar';

jest.mock('./copiar');

test('the code is copied whole, as WhatsApp takes it', () => {
  render(<CodigoPareamento partes={['K7QM', '2XPA']} rotulo="Código" passos={[]} />);
  fireEvent(screen.getByLabelText('Código: K 7 Q M 2 X P A'), 'longPress');
  expect(copiar).toHaveBeenCalledWith('K7QM2XPA', 'Código copiado.');
});
