import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { clienteConsultas } from '@/lib/consultas';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

import { useRegistro } from './useRegistro';

const Consultas = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={clienteConsultas}>{children}</QueryClientProvider>
);
const ACESSO = { slug: 'aurora', token: 't' } as AcessoPainel;
/** The screen hears of a reply a moment after it came: in turns, as a busy machine takes longer but keeps the order. */
const passar = () =>
  act(async () => {
    for (let vez = 0; vez < 3; vez++) await new Promise((pronto) => setTimeout(pronto, 0));
  });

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
  for (let vez = 0; vez < 2; vez++) {
    const enviado = await act(() => result.current.marcar().sobreAgora());
    expect(enviado).toEqual({ maximo: 6, taxa3: '4.49' });
    expect(result.current.dados).toEqual(enviado);
  }
});

it('what was typed back is forgotten where nothing else is stored, and what belongs to an edit stays with it', async () => {
  let lido: { chave: string; dono: string; nome: string } | null = {
    chave: 'a',
    dono: 'Bia',
    nome: 'Aurora',
  };
  const ler = async () => lido ?? Promise.reject(new Error('Sem sinal.'));
  const opcoes = { nome: 'w', acesso: ACESSO, ler, falha: 'Erro', juntos: ['chave', 'dono'] as const };
  const { result } = renderHook(() => useRegistro(opcoes), { wrapper: Consultas });
  await passar();
  const fecharSecao = () => act(() => result.current.esquecerDesfeitas());
  act(() => result.current.mudar({ chave: 'b', nome: 'Aurora' }));
  fecharSecao();
  lido = { chave: 'c', dono: 'Caio', nome: 'Lua' };
  expect(await act(() => result.current.marcar().sobreAgora())).toEqual({
    chave: 'b',
    dono: 'Bia',
    nome: 'Lua',
  });

  // Whether the last save was done couldn't be read.
  lido = null;
  await act(() => result.current.recarregar());
  await passar();
  act(() => result.current.mudar({ nome: 'Lua' }));
  fecharSecao();
  lido = { chave: 'b', dono: 'Bia', nome: 'Sol' };
  expect(await act(() => result.current.marcar().sobreAgora())).toEqual({
    chave: 'b',
    dono: 'Bia',
    nome: 'Lua',
  });
});

it('what was read before a save doesn’t come back over it', async () => {
  const leituras: ((taxa: string) => void)[] = [];
  const ler = () => new Promise<{ taxa: string }>((vir) => leituras.push((taxa) => vir({ taxa })));
  const { result } = renderHook(() => useRegistro({ nome: 'x', acesso: ACESSO, ler, falha: 'Erro' }), {
    wrapper: Consultas,
  });
  leituras[0]!('3');
  await passar();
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
  abrir().unmount();
  const { result, unmount } = abrir();
  leituras[0]!('de antes');
  await passar();
  expect(result.current.dados).toBeNull();
  leituras[1]!('3');
  await passar();
  expect(result.current.dados).toEqual({ taxa: '3' });

  act(() => result.current.mudar({ taxa: '9' }));
  const enviado = act(() => result.current.marcar().sobreAgora());
  unmount();
  leituras[2]!('3');
  expect(await enviado).toEqual({ taxa: '9' });
});
