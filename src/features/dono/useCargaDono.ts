import { useAcoesPainel, type Acao } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';

import { useDono } from './contexto';
import { comSessao } from './sessao';

interface Opcoes<T> {
  /** Its own name first ("dono-empresas"), then everything else that the load depends on. */
  chave: readonly unknown[];
  carregar: (token: string, anterior: T | undefined) => Promise<T>;
  falha: string;
}

/**
 * A tab's or a place's load: the frame's, for the platform's owner, who was let in when the console opened. A refused
 * login leads out by itself.
 */
export function useCargaDono<T>({ carregar, ...opcoes }: Opcoes<T>) {
  const { token } = useDono();
  return useCargaPainel({
    ...opcoes,
    guarda: async () => ({ liberado: true as const }),
    carregar: (_, anterior: T | undefined) => comSessao(token, () => carregar(token, anterior)),
  });
}

/** Any of them, for pieces that show how it stands. */
export type CargaDono<T = unknown> = Omit<ReturnType<typeof useCargaDono<T>>, 'trocar'>;

/** The frame's actions, likewise. */
export function useAcoesDono(...tela: Parameters<typeof useAcoesPainel>) {
  const { token } = useDono();
  const acoes = useAcoesPainel(...tela);
  return {
    ...acoes,
    executar: <R>(id: string | number, acao: Acao<R>) =>
      acoes.executar(id, { ...acao, chamar: () => comSessao(token, acao.chamar) }),
    abrirLido: <T>(...[id, ler, ...resto]: Parameters<typeof acoes.abrirLido<T>>) =>
      acoes.abrirLido(id, () => comSessao(token, ler), ...resto),
  };
}
