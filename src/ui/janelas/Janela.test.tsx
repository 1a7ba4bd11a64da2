import { act, render, renderHook, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { Janela, type PropsJanela } from './Janela';
import { Texto } from '../Texto';
import { useAbertura, type Abertura } from './useAbertura';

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
  fazer(aoFechar);
  expect(screen.getByText('Ana sai')).toBeTruthy();
  fazer(aoSumir);
  expect(screen.queryByText(/Ana/)).toBeNull();
});
