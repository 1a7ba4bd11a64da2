import { cleanup, render, waitFor } from '@testing-library/react-native';
import { ExpoRoot } from 'expo-router';
import { store } from 'expo-router/build/global-state/router-store';
import { readdirSync } from 'node:fs';
import path from 'node:path';

import { clienteConsultas } from '@/lib/consultas';
import { dialogos } from '@/ui/dialogos/dialogos';

const PASTA = path.join(__dirname, '../app');

/** The app's own routes; each is loaded when it is first opened. */
const rotas = Object.assign((rota: string) => jest.requireActual(path.join(PASTA, rota)), {
  keys: () => readdirSync(PASTA, { recursive: true, encoding: 'utf8' }).map((rota) => `./${rota}`),
  resolve: (rota: string) => rota,
  id: 'rotas',
});

/** Loads a route's code, which takes long on a busy machine: what waits for the screen must not count it. */
const carregar = (rota: string) => {
  const arquivo = `./${/^\/([\w-]*)/.exec(rota)?.[1] || 'index'}.tsx`;
  if (rotas.keys().includes(arquivo)) rotas(arquivo);
};
carregar('/_layout');

// Replies come when they come, and redraw the screen as on a phone.
beforeAll(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));

afterEach(() => {
  cleanup();
  clienteConsultas.clear();
  dialogos.limpar();
});

/**
 * Opens a route as the app does, with its frame, its navigation and its dialogs. With `usarServico` it is the
 * real screen on real replies: `abrirTela('/didura')`, then `await screen.findByText('Mariana Alves')`.
 */
export function abrirTela(rota: string) {
  carregar(rota);
  const tela = render(<ExpoRoot context={rotas} location={rota} />);
  return Object.assign(tela, {
    /** Where the app is now, with its parameters: "/didura?data=2026-03-18". */
    caminho: () => store.getRouteInfo().pathnameWithParams,
  });
}

/** Until the screen has read all that it reads by itself: a failure set after that meets what the test does next. */
export const tudoLido = () => waitFor(() => expect(clienteConsultas.isFetching()).toBe(0));
