/*
 * Checks CampoDesdeUm together with desdeUm, the value going round through state as in a form.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { CampoDesdeUm } from './CampoDesdeUm';
import { desdeUm } from './noLimite';

function Dias() {
  const [valor, setValor] = useState('');
  return <CampoDesdeUm rotulo="Dias" valor={valor} aoMudar={(texto) => setValor(desdeUm(texto, 365))} />;
}

it.each([
  ['0', '1'],
  ['05', '5'],
  ['0030', '30'],
  ['15', '15'],
])('"%s" typed key by key is %s', (teclas, mostrado) => {
  render(<Dias />);
  const campo = () => screen.getByLabelText('Dias');
  // Each key is added to what is shown: for "05", the "0" shows "1", then "15" arrives and is read
  // as "05".
  for (const tecla of teclas) fireEvent.changeText(campo(), campo().props.value + tecla);
  expect(campo()).toHaveProp('value', mostrado);
});
