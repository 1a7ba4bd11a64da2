/*
 * Checks that an error found in a folded payment opens that payment. Pressing the save button
 * hands the field found by `acharValorIlegivel` to `faltas`, and ComposicaoPagamento opens the row
 * it belongs to.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { ComFaltas, useFaltas } from '@/ui/campos/useFaltas';
import { Botao } from '@/ui/teclas/Botao';

import { ComposicaoPagamento } from './ComposicaoPagamento';
import type { OpcoesPagamento } from './opcoes';
import { acharValorIlegivel, type LinhasPagamento } from './pagamentos';

const opcoes: OpcoesPagamento = {
  regrasDe: [],
  formas: ['pix', 'dinheiro'],
  rotuloValor: 'Valor',
  estimativa: () => null,
  totais: { saldo: 'a', recebido: 'b', falta: 'c', excede: 'd', distribuido: 'e' },
};

function Formulario() {
  const faltas = useFaltas();
  // The amount '1.2.3' can't be read as a number, and it stands in the first row because the last
  // one is open at the start.
  const [linhas, setLinhas] = useState<LinhasPagamento>([
    { id: 1, forma_pagamento: 'pix', valor: '1.2.3', parcelas: 1, data_vencimento: '' },
    { id: 2, forma_pagamento: 'dinheiro', valor: '10', parcelas: 1, data_vencimento: '' },
  ]);
  return (
    <ComFaltas de={faltas}>
      <Botao texto="Salvar" aoTocar={() => faltas.apontar(acharValorIlegivel(linhas))} />
      <ComposicaoPagamento linhas={linhas} saldo={20} regras={[]} opcoes={opcoes} aoMudar={setLinhas} />
    </ComFaltas>
  );
}

test('a folded payment that a check points to opens with its mark, and folds again for another', () => {
  render(<Formulario />);
  fireEvent.press(screen.getByText('Salvar'));
  expect(screen.getByText(/^Pagamento 1 \(Pix\)/i)).toBeTruthy();
  expect(screen.getByLabelText(/^Editar pagamento 2/)).toBeTruthy();
  // Opening the other row by hand has to work although the check still points to the first.
  fireEvent.press(screen.getByLabelText(/^Editar pagamento 2/));
  expect(screen.getByLabelText(/^Editar pagamento 1/)).toBeTruthy();
});
