/*
 * Checks the order and timing of answers through the rendered dialogs: queued ones via
 * `useDialogos`, and one held in a screen's state via `ModalFeedback`. Buttons are pressed by
 * their visible label, and the tests wait for a dialog to leave before they expect its outcome.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Botao } from './Botao';
import { CamadaDialogos } from './CamadaDialogos';
import { useDialogos } from './dialogos';
import { ModalFeedback, type Feedback } from './ModalFeedback';

const tocar = (nome: string) => fireEvent.press(screen.getByRole('button', { name: nome }));

test('dialogs asked for together show one after the other, and each answers only once it has gone', async () => {
  const { result } = renderHook(useDialogos);
  render(<CamadaDialogos />);
  const respostas: string[] = [];
  // All three are asked for before anything is pressed, so two must wait in the queue.
  act(() => {
    const { avisar, confirmar } = result.current;
    // Looks at the screen at the moment the promise settles: a title still there is recorded as
    // 'avisou cedo' and fails the comparison at the end.
    void avisar({ tipo: 'success', titulo: 'Salvo' }).then(() => {
      respostas.push(screen.queryByText('Salvo') ? 'avisou cedo' : 'avisou');
    });
    void confirmar({ titulo: 'Excluir?', textoConfirmar: 'Excluir', perigo: true }).then((sim) =>
      respostas.push(`excluir ${sim}`),
    );
    void confirmar({ titulo: 'Sair?', textoConfirmar: 'Sair' }).then((sim) => respostas.push(`sair ${sim}`));
  });

  expect(screen.getByText('Salvo')).toBeTruthy();
  expect(screen.queryByText('Excluir?')).toBeNull();
  expect(respostas).toEqual([]);

  tocar('Ok, entendi');
  await screen.findByText('Excluir?');
  tocar('Excluir');
  await screen.findByText('Sair?');
  tocar('Voltar');
  await waitFor(() => expect(respostas).toEqual(['avisou', 'excluir true', 'sair false']));
  expect(screen.queryByText('Sair?')).toBeNull();
});

test('a feedback reports its closing once, and the next one shows', async () => {
  const fechou = jest.fn();
  function Tela() {
    const [feedback, setFeedback] = useState<Feedback | null>({ tipo: 'error', titulo: 'Primeiro' });
    return (
      <>
        <Botao texto="De novo" aoTocar={() => setFeedback({ tipo: 'info', titulo: 'Segundo' })} />
        <ModalFeedback
          feedback={feedback}
          aoFechar={() => {
            // `feedback` is still set here, as the screen clears it only afterwards; its title
            // tells which closing was reported.
            fechou(feedback?.titulo);
            setFeedback(null);
          }}
        />
      </>
    );
  }
  render(<Tela />);
  tocar('Ok, entendi');
  // Compares the whole list of calls, so a second report of the same closing would fail.
  await waitFor(() => expect(fechou.mock.calls).toEqual([['Primeiro']]));
  expect(screen.queryByText('Primeiro')).toBeNull();

  tocar('De novo');
  await screen.findByText('Segundo');
  tocar('Ok, entendi');
  await waitFor(() => expect(fechou.mock.calls).toEqual([['Primeiro'], ['Segundo']]));
});
