/*
 * Tests windows that lie above a screen, from the state that opens them to the question asked
 * before what was filled in is lost. The first two tests drive `useAbertura` through `Janela`,
 * with callbacks kept from earlier openings. The next two change something in a window, leave it
 * by the system's back or the sheet's handle, and read the shared `filaDialogos`, which both empty
 * with `dialogos.limpar`. The last one follows the focus of a first field.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { Modal, type TextInput } from 'react-native';

import { Janela, type PropsJanela } from './Janela';
import { Texto } from '../Texto';
import { Campo } from '../campos/Campo';
import { dialogos, filaDialogos } from '../dialogos/dialogos';
import { Chips } from '../escolhas/Chips';
import { Segmentos } from '../escolhas/Segmentos';
import { EditorTelaCheia } from './EditorTelaCheia';
import { Folha } from './Folha';
import { useAbertura, type Abertura } from './useAbertura';

/**
 * `useState` keeps the first `nome` it gets, so a new name shows only if `Janela` mounted another
 * editor. The suffix "sai" makes `visivel` false readable on screen.
 */
function Editor({ nome, janela }: { nome: string; janela: PropsJanela }) {
  const [rascunho] = useState(nome);
  return <Texto>{janela.visivel ? rascunho : `${rascunho} sai`}</Texto>;
}

/** A screen with an editor above it; `fazer` gives what the editor on show was handed. */
function abrirTela() {
  let janela!: PropsJanela;
  const { result } = renderHook(() => useAbertura<string>());
  const tela = () => (
    <Janela de={result.current}>
      {(nome, dada) => {
        janela = dada;
        return <Editor nome={nome} janela={dada} />;
      }}
    </Janela>
  );
  render(tela());
  // The hook lives in a tree of its own, so its new state reaches `Janela` only through this
  // `rerender`. With nothing open the child function isn't called, and the `janela` returned is
  // still the last one handed out.
  return (acao: (editor: Abertura<string>) => void) => {
    act(() => acao(result.current));
    screen.rerender(tela());
    return janela;
  };
}

test('each opening begins anew, and nothing that ends late closes or empties the one after it', () => {
  const fazer = abrirTela();
  const daAna = fazer((editor) => editor.abrir('Ana'));
  fazer((editor) => editor.abrir('Bia'));
  expect(screen.getByText('Bia')).toBeTruthy();
  // Bia has the higher `numero`, so Ana's two callbacks match nothing; the condition fails on
  // "Bia", and `abrirSeLivre` yields to an opening that is visible.
  fazer((editor) => {
    daAna.aoFechar();
    daAna.aoSumir();
    editor.fecharSe((nome) => nome === 'Ana');
    editor.abrirSeLivre('Caio');
  });
  expect(screen.getByText('Bia')).toBeTruthy();
});

test('what was shown stays while it leaves, and is gone after that', () => {
  const fazer = abrirTela();
  const { aoFechar, aoSumir } = fazer((editor) => editor.abrir('Ana'));
  // Closing only turns `visivel` false; the value stays until `aoSumir` sets the opening to null.
  fazer(aoFechar);
  expect(screen.getByText('Ana sai')).toBeTruthy();
  fazer(aoSumir);
  expect(screen.queryByText(/Ana/)).toBeNull();
});

test.each(['typed', 'chosen'])(
  'what was %s goes by the system’s back only when its user says so',
  async (como) => {
    const aoFechar = jest.fn();
    const editor = (salvando = false) => (
      <EditorTelaCheia
        visivel
        titulo="Novo serviço"
        textoSalvar="Salvar"
        aoSalvar={jest.fn()}
        salvando={salvando}
        fechaSalvando="voltar"
        aoFechar={aoFechar}
      >
        <Campo rotulo="Nome" valor="" aoMudar={jest.fn()} />
        <Chips opcoes={[{ valor: 1, texto: 'Cabelo' }]} aoEscolher={jest.fn()} />
        <Segmentos opcoes={[{ valor: 1, texto: 'Simples' }]} escolhido={1} aoEscolher={jest.fn()} />
      </EditorTelaCheia>
    );
    render(editor());
    const voltar = () => act(async () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose'));
    // Async `act` lets the promise behind the question settle, since `aoFechar` is called only in
    // its `then`.
    const responder = (sim: boolean) => act(async () => filaDialogos.concluir(filaDialogos.ler()[0]!, sim));
    // What is chosen already changes nothing.
    fireEvent.press(screen.getByText('Simples'));
    await voltar();
    expect(aoFechar).toHaveBeenCalledTimes(1);

    if (como === 'typed') fireEvent.changeText(screen.getByLabelText('Nome'), 'Barba');
    else fireEvent.press(screen.getByText('Cabelo'));
    // One call was counted above: "no" leaves it at 1, "yes" makes it 2. The mock closes nothing,
    // so the same changed window can be asked about again.
    for (const sim of [false, true]) {
      await voltar();
      expect(filaDialogos.ler()).toMatchObject([{ titulo: 'Sair sem salvar?' }]);
      await responder(sim);
      await waitFor(() => expect(aoFechar).toHaveBeenCalledTimes(sim ? 2 : 1));
    }
    // Its own keys do as they are called; and what is being saved isn't lost.
    fireEvent.press(screen.getByLabelText('Fechar'));
    // The cross made the third call without a question; back while saving makes the fourth, as
    // `fechaSalvando` is "voltar".
    screen.rerender(editor(true));
    await voltar();
    expect(filaDialogos.ler()).toEqual([]);
    expect(aoFechar).toHaveBeenCalledTimes(4);
    dialogos.limpar();
  },
);

test('a slip takes away neither what was filled in nor what is being saved', async () => {
  const aoFechar = jest.fn();
  const folha = (salvando = false) => (
    <Folha titulo="Automações" aoFechar={aoFechar} salvando={salvando}>
      <Campo rotulo="Mensagem" valor="" aoMudar={jest.fn()} />
    </Folha>
  );
  render(folha());
  fireEvent.changeText(screen.getByLabelText('Mensagem'), 'Oi');
  const alca = screen.getByRole('button', { name: 'Fechar' });
  await act(async () => fireEvent.press(alca));
  expect(filaDialogos.ler()).toHaveLength(1);
  await act(async () => dialogos.limpar());
  // While saving, the handle neither asks nor closes.
  screen.rerender(folha(true));
  await act(async () => fireEvent.press(alca));
  expect(filaDialogos.ler()).toEqual([]);
  expect(aoFechar).not.toHaveBeenCalled();
});

test('a new form’s first field asks for the keyboard once its window stands, as Android opens none before', () => {
  const nome = createRef<TextInput>();
  render(
    <Folha titulo="Nova categoria" aoFechar={jest.fn()}>
      <Campo autoFocus rotulo="Nome" valor="" aoMudar={jest.fn()} refCampo={nome} />
    </Folha>,
  );
  expect(screen.getByLabelText('Nome').props.autoFocus).toBe(false);
  expect(nome.current!.focus).toHaveBeenCalledTimes(1);
});
