/*
 * Runs the `useRegistro` hook against readings that the tests control, and checks which user edits
 * survive when the stored record changes underneath. A case lets the first reading settle, edits
 * through `mudar`, takes a mark with `marcar`, and then looks at what `sobreAgora` would send or
 * what the screen and the cache hold. The tests share one query client, so each uses a record name
 * of its own and the cache is emptied after each. Some readings answer with a variable that
 * changes midway, others are promises answered by hand to fix the order of replies.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { clienteConsultas } from '@/lib/consultas';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

import { useRegistro } from './useRegistro';

const Consultas = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={clienteConsultas}>{children}</QueryClientProvider>
);
/**
 * The cast leaves just the two fields that the hook hands to `ler`. Being non-null, it also
 * enables the query at the first render.
 */
const ACESSO = { slug: 'aurora', token: 't' } as AcessoPainel;
/** The screen hears of a reply a moment after it came: in turns, as a busy machine takes longer but keeps the order. */
const passar = () =>
  act(async () => {
    for (let vez = 0; vez < 3; vez++) await new Promise((pronto) => setTimeout(pronto, 0));
  });

// The cases of the table below share the record name 'w': without `clear` one could start from the
// record that the case before left in the cache.
afterEach(() => {
  cleanup();
  clienteConsultas.clear();
});

it('what the record of a failed save no longer has stays on the screen, and goes with the next one', async () => {
  let lido: { maximo: number; taxa3?: string } = { maximo: 3, taxa3: '4.49' };
  const { result } = renderHook(
    () => useRegistro({ nome: 'y', acesso: ACESSO, ler: async () => lido, falha: 'Erro' }),
    { wrapper: Consultas },
  );
  await passar();
  lido = { maximo: 2 };
  act(() => result.current.mudar({ maximo: 6 }));
  // Neither round is settled or refused. The first rereads `{ maximo: 2 }`, finds `taxa3` missing
  // and turns the '4.49' on the screen into an edit; the second sends it again only because that
  // edit was kept.
  for (let vez = 0; vez < 2; vez++) {
    const enviado = await act(() => result.current.marcar().sobreAgora());
    expect(enviado).toEqual({ maximo: 6, taxa3: '4.49' });
    expect(result.current.dados).toEqual(enviado);
  }
});

interface Pix {
  chave: string;
  dono: string;
  nome: string;
}
/**
 * The two records differ in every field, so a result shows field by field whose value won.
 */
const DE_ANTES: Pix = { chave: 'a', dono: 'Bia', nome: 'Aurora' };
const DE_OUTRO: Pix = { chave: 'c', dono: 'Caio', nome: 'Lua' };
type Marca = ReturnType<ReturnType<typeof useRegistro<Pix>>['marcar']>;
/**
 * `ler` reads this variable at each call, so assigning it decides what the next reading brings.
 */
let lidoAgora = DE_ANTES;
/** A save that a check stops after the colleague's. */
const LER_OUTRO = (marca: Marca) => {
  lidoAgora = DE_OUTRO;
  return marca.sobreAgora(false);
};

// Each row has a label, the steps, and the fields expected over the colleague's record. An object
// is an edit; a function gets a fresh mark. Typing back 'Aurora' over 'Sol' leaves no edit, even
// once 'Lua' was read, as the field held 'Aurora' when first touched. But where the user had typed
// 'Lua' and 'Lua' was then read, the field is touched anew, so 'Aurora' counts as a change.
test.each<[string, (Partial<Pix> | ((marca: Marca) => unknown))[], Partial<Pix>]>([
  ['typed', [{ nome: 'Sol' }], { nome: 'Sol' }],
  ['typed back', [{ nome: 'Sol' }, { nome: 'Aurora' }], {}],
  ['one of two that belong together', [{ chave: 'b' }], { chave: 'b', dono: 'Bia' }],
  ['that one typed back', [{ chave: 'b' }, { chave: 'a' }], {}],
  [
    'one typed back, the other not',
    [{ chave: 'b' }, { dono: 'Duda' }, { chave: 'a' }],
    { chave: 'a', dono: 'Duda' },
  ],
  [
    'typed back after a save without an answer',
    [{ chave: 'b' }, (marca) => marca.sobreAgora(), { chave: 'a' }],
    { chave: 'a', dono: 'Bia' },
  ],
  [
    'typed back after a save that the server refused',
    [{ chave: 'b' }, (marca) => marca.sobreAgora().then(marca.recusar), { chave: 'a' }],
    {},
  ],
  [
    'the same after one without an answer',
    [
      { chave: 'b' },
      (marca) => marca.sobreAgora(),
      (marca) => marca.sobreAgora().then(marca.recusar),
      { chave: 'a' },
    ],
    { chave: 'a', dono: 'Bia' },
  ],
  [
    'typed back after a save that a check has stopped',
    [{ nome: 'Sol' }, (marca) => marca.sobreAgora(false), { nome: 'Aurora' }],
    {},
  ],
  [
    'typed back after the colleague’s record was read',
    [{ chave: 'b', nome: 'Sol' }, LER_OUTRO, { chave: 'a' }, { nome: 'Aurora' }],
    {},
  ],
  [
    'one of two typed back after that',
    [{ chave: 'b' }, { dono: 'Duda' }, LER_OUTRO, { chave: 'a' }],
    { chave: 'a', dono: 'Duda' },
  ],
  [
    'what the colleague had chosen too, and was changed back after that',
    [{ nome: 'Lua' }, LER_OUTRO, { nome: 'Aurora' }],
    { nome: 'Aurora' },
  ],
  [
    'typed and typed back after a success',
    [{ nome: 'Sol' }, (marca) => marca.sobreAgora().then(marca.assentar), { nome: 'Mar' }, { nome: 'Sol' }],
    {},
  ],
])('what goes over a colleague’s newer record: %s', async (_, passos, esperado) => {
  // An earlier case leaves the colleague's record here.
  lidoAgora = DE_ANTES;
  const opcoes = { nome: 'w', acesso: ACESSO, falha: 'Erro', juntos: ['chave', 'dono'] as const };
  const { result } = renderHook(() => useRegistro<Pix>({ ...opcoes, ler: async () => lidoAgora }), {
    wrapper: Consultas,
  });
  await passar();
  for (const passo of passos) {
    await act(async () => {
      if (typeof passo === 'function') await passo(result.current.marcar());
      else result.current.mudar(passo);
    });
  }
  // Only now does the colleague's record lie under the edits in every case. An expected `{}` means
  // that it would be sent back untouched.
  lidoAgora = DE_OUTRO;
  await act(() => result.current.recarregar());
  expect(await act(() => result.current.marcar().sobreAgora())).toEqual({ ...DE_OUTRO, ...esperado });
});

it('what is typed back or anew while a save is on its way stays above what was saved', async () => {
  const ler = async () => DE_ANTES;
  const { result } = renderHook(() => useRegistro({ nome: 'v', acesso: ACESSO, ler, falha: 'Erro' }), {
    wrapper: Consultas,
  });
  await passar();
  act(() => result.current.mudar({ chave: 'b', dono: 'Duda' }));
  // The mark holds chave 'b' and dono 'Duda', whatever is typed after it.
  const marca = result.current.marcar();
  act(() => result.current.mudar({ chave: 'a' }));
  // Typing 'a' back had dropped that edit. As 'b' leaves all the same, `sobreAgora` makes 'a' an
  // edit again.
  await act(() => marca.sobreAgora());
  act(() => result.current.mudar({ dono: 'Bia', nome: 'Sol' }));
  act(() => result.current.mudar({ nome: 'Aurora' }));
  act(() => marca.assentar());
  await passar();
  expect(result.current.guardado()).toEqual({ ...DE_ANTES, chave: 'b', dono: 'Duda' });
  expect(result.current.dados).toEqual(DE_ANTES);
  expect(result.current.mudou()).toBe(true);
});

it('what was read before a save doesn’t come back over it', async () => {
  // One answering function per call of `ler`, in the order of the calls, so a test can answer an
  // old reading late.
  const leituras: ((taxa: string) => void)[] = [];
  const ler = () => new Promise<{ taxa: string }>((vir) => leituras.push((taxa) => vir({ taxa })));
  const { result } = renderHook(() => useRegistro({ nome: 'x', acesso: ACESSO, ler, falha: 'Erro' }), {
    wrapper: Consultas,
  });
  leituras[0]!('3');
  await passar();
  // Not awaited: this second reading stays open until it is answered below, after the save was
  // settled.
  void act(() => void result.current.recarregar());

  act(() => result.current.mudar({ taxa: '9' }));
  act(() => result.current.marcar().assentar());
  leituras[1]!('3');
  await passar();
  expect(result.current.dados).toEqual({ taxa: '9' });
  expect(result.current.mudou()).toBe(false);
});

it('each opening reads for itself, but a save that goes on after the page was left keeps its reading', async () => {
  const leituras: ((taxa: string) => void)[] = [];
  const ler = () => new Promise<{ taxa: string }>((vir) => leituras.push((taxa) => vir({ taxa })));
  const abrir = () =>
    renderHook(() => useRegistro({ nome: 'z', acesso: ACESSO, ler, falha: 'Erro' }), { wrapper: Consultas });
  // Leaving with no save under way cancels the first reading, so its late answer must not fill the
  // second opening.
  abrir().unmount();
  const { result, unmount } = abrir();
  leituras[0]!('de antes');
  await passar();
  expect(result.current.dados).toBeNull();
  leituras[1]!('3');
  await passar();
  expect(result.current.dados).toEqual({ taxa: '3' });

  act(() => result.current.mudar({ taxa: '9' }));
  // Awaited only after `unmount`: the save's own reading is the third, still open when the page
  // goes.
  const enviado = act(() => result.current.marcar().sobreAgora());
  unmount();
  leituras[2]!('3');
  expect(await enviado).toEqual({ taxa: '9' });
});
