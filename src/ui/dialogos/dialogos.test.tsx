/*
 * Drives the dialog queue, `ModalFeedback` and the toasts through the rendered screen. The first
 * tests run on real time and wait for dialogs to leave; the group about messages that close by
 * themselves uses fake timers and steps through exact milliseconds. The queue lives in a module,
 * outside React, so requests outlast a render and each test must leave it empty.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { Botao } from '../teclas/Botao';
import { CamadaDialogos } from './CamadaDialogos';
import { dialogos, feedbackBreve } from './dialogos';
import { Folha } from '../janelas/Folha';
import { ModalFeedback, type Feedback } from './ModalFeedback';

const tocar = (nome: string) => fireEvent.press(screen.getByRole('button', { name: nome }));

test('dialogs asked for together show one after the other, and each answers only once it has gone', async () => {
  render(<CamadaDialogos />);
  const respostas: string[] = [];
  act(() => {
    const { avisar, confirmar } = dialogos;
    void avisar({ tipo: 'success', titulo: 'Salvo' }).then(() => {
      respostas.push(screen.queryByText('Salvo') ? 'avisou cedo' : 'avisou');
    });
    void confirmar({ titulo: 'Excluir?', textoConfirmar: 'Excluir', perigo: true }).then((sim) =>
      respostas.push(`excluir ${sim}`),
    );
    // The titles must differ: a question with the same title, message and tone as one in the queue
    // isn't shown, and answers false at once.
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

test('a notice that a double tap asks for twice shows once, and answers both', async () => {
  render(<CamadaDialogos />);
  const fechou = jest.fn();
  // The second call comes within 500 ms of the first with the same title, message and tone, so it
  // gets the first one's promise and adds nothing to the queue.
  const avisar = () => dialogos.avisar({ tipo: 'warning', titulo: 'Informe o nome' }).then(fechou);
  act(() => {
    void avisar();
    void avisar();
  });
  // Finding the key by role throws when two match, so this press also proves that a single dialog
  // is open.
  tocar('Ok, entendi');
  await waitFor(() => expect(fechou).toHaveBeenCalledTimes(2));
  expect(screen.queryByText('Informe o nome')).toBeNull();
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
            fechou(feedback?.titulo);
            setFeedback(null);
          }}
        />
      </>
    );
  }
  render(<Tela />);
  tocar('Ok, entendi');
  await waitFor(() => expect(fechou.mock.calls).toEqual([['Primeiro']]));
  expect(screen.queryByText('Primeiro')).toBeNull();

  tocar('De novo');
  await screen.findByText('Segundo');
  tocar('Ok, entendi');
  await waitFor(() => expect(fechou.mock.calls).toEqual([['Primeiro'], ['Segundo']]));
});

describe('messages that close by themselves', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => {
    // Answers what a test left open, such as the unanswered question below; otherwise it would
    // head the queue in the next test.
    act(() => dialogos.limpar());
    jest.useRealTimers();
  });
  // The async variant lets promise callbacks run between timers, and `act` applies the state
  // changes they cause.
  const passar = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));
  /** The dialog's own coming and going. */
  const MOVIMENTO = 300;

  test('a feedback gives way to a newer one, which gets its own full time, a long one more; a question waits for its answer', async () => {
    const mostrar = feedbackBreve({ duracao: 3200, duracaoErro: 4800 });
    render(<CamadaDialogos />);
    act(() => void mostrar('success', 'Serviço salvo'));
    await passar(3000);
    // Asked 200 ms before the first one's end: the newer message marks the shown one as `cedeu`,
    // which closes it early.
    act(() => void mostrar('error', 'Não foi possível excluir'));
    await passar(MOVIMENTO);
    expect(screen.queryByText('Serviço salvo')).toBeNull();
    // 4400 more is past the 3200 of a success but short of the 4800 of an error.
    await passar(4400);
    expect(screen.getByText('Não foi possível excluir')).toBeTruthy();
    await passar(400 + MOVIMENTO);
    expect(screen.queryByText('Não foi possível excluir')).toBeNull();

    // The text repeats 25 characters 4 times: 100 at 60 ms each make 6000, more than the 3200
    // given, so it is still there at 5900.
    act(() => void mostrar('success', 'Bloqueio salvo', 'Atendimentos já marcados '.repeat(4)));
    await passar(5900);
    expect(screen.getByText('Bloqueio salvo')).toBeTruthy();
    await passar(100 + MOVIMENTO);
    expect(screen.queryByText('Bloqueio salvo')).toBeNull();

    const resposta = jest.fn();
    // Asked in one go, the failure isn't yet noted as shown and so doesn't give way; it runs its
    // 4800, then the question takes over and, without a `duracao`, stays.
    act(() => {
      void mostrar('error', 'Falha ao recarregar');
      void dialogos.confirmar({ titulo: 'Excluir?' }).then(resposta);
    });
    expect(screen.getByText('Falha ao recarregar')).toBeTruthy();
    await passar(60_000);
    expect(screen.getByText('Excluir?')).toBeTruthy();
    expect(resposta).not.toHaveBeenCalled();
  });

  test('in a screen: the time counts only with the app in front, and closing reports once', async () => {
    const aoFechar = jest.fn();
    const ouvir = jest.mocked(AppState.addEventListener);
    // `mudarApp` calls the recorded listeners by hand, so those of earlier renders must be
    // forgotten first.
    ouvir.mockClear();
    render(
      <ModalFeedback feedback={{ tipo: 'success', titulo: 'Pronto', duracao: 3000 }} aoFechar={aoFechar} />,
    );
    const mudarApp = (estado: AppStateStatus) => ouvir.mock.calls.forEach(([, ouvinte]) => ouvinte(estado));
    await passar(2000);
    mudarApp('background');
    await passar(60_000);
    expect(screen.getByText('Pronto')).toBeTruthy();
    mudarApp('active');
    // 2000 before the pause and 900 after make 2900 of 3000; the minute in the background doesn't
    // count.
    await passar(900);
    expect(screen.getByText('Pronto')).toBeTruthy();
    await passar(100 + MOVIMENTO);
    expect(screen.queryByText('Pronto')).toBeNull();
    expect(aoFechar).toHaveBeenCalledTimes(1);
  });

  test('a toast shows once, in the window on top, and stays when that window closes', async () => {
    const Telas = ({ folha }: { folha: boolean }) => (
      <>
        <CamadaDialogos />
        <Folha visivel={folha} aoFechar={jest.fn()} titulo="Editar">
          <Botao texto="Salvar" aoTocar={jest.fn()} />
        </Folha>
      </>
    );
    render(<Telas folha />);
    act(() => dialogos.toast({ tipo: 'success', texto: 'Empresa criada' }));
    await passar(2000);
    act(() => dialogos.toast({ tipo: 'error', texto: 'Sem conexão' }));
    expect(screen.queryByText('Empresa criada')).toBeNull();
    // The sheet is a second window: two matches would mean that the toast was drawn twice.
    expect(screen.getAllByText('Sem conexão')).toHaveLength(1);
    screen.rerender(<Telas folha={false} />);
    await passar(4000);
    expect(screen.getAllByText('Sem conexão')).toHaveLength(1);
    await passar(200 + MOVIMENTO);
    expect(screen.queryByText('Sem conexão')).toBeNull();
  });

  test('the end of the session closes everything and answers what was asked with its no', async () => {
    render(<CamadaDialogos />);
    const respostas: unknown[] = [];
    act(() => {
      void dialogos.confirmar({ titulo: 'Excluir?' }).then((sim) => respostas.push(sim));
      void dialogos
        .perguntar({ titulo: 'Como?', opcoes: [{ valor: 'assim', texto: 'Assim' }], aoVoltar: 'nada' })
        .then((valor) => respostas.push(valor));
      dialogos.toast({ tipo: 'info', texto: 'Um instante' });
    });
    // `limpar` settles the promises without waiting for a dialog to leave; the async `act` lets
    // their callbacks run before the answers are compared.
    await act(async () => dialogos.limpar());
    // Each gets its own `aoVoltar`, in the order asked: 'nada' comes back though it isn't among
    // the options.
    expect(respostas).toEqual([false, 'nada']);
    for (const texto of ['Excluir?', 'Como?', 'Um instante']) expect(screen.queryByText(texto)).toBeNull();
  });
});
