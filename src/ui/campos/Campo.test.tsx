import { render, screen } from '@testing-library/react-native';

import { Busca } from './Busca';
import { Campo } from './Campo';
import { CampoSimples } from './CampoSimples';

const ROTULO = 'Segunda: abre às';
const escrito = { rotulo: ROTULO, dica: '09:00', aoMudar: jest.fn() };

/** As Android's screen reader does: a field's text or example comes in the label's place, and a hint that repeats the label not at all. */
function ouvir(): string {
  const { value, placeholder, accessibilityHint: dica } = screen.getByLabelText(ROTULO).props;
  return [value || placeholder, dica !== ROTULO && dica].filter(Boolean).join(', ');
}

test.each([
  ['08:00', '08:00'],
  ['', '09:00'],
])('a field that holds "%s" and shows no label tells what it is for', (valor, dito) => {
  for (const campo of [
    <Campo key="campo" compacto valor={valor} {...escrito} />,
    <CampoSimples key="simples" valor={valor} {...escrito} />,
    <Busca key="busca" valor={valor} {...escrito} />,
  ]) {
    const { unmount } = render(campo);
    expect(ouvir()).toBe(`${dito}, ${ROTULO}.`);
    unmount();
  }
});
