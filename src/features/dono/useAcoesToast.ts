import { TIPOS_MENSAGEM } from '@/components/tela/mensagemDaPagina';
import type { Acao } from '@/components/tela/useAcoesPainel';
import type { Falta } from '@/lib/falta';
import { dialogos } from '@/ui/dialogos/dialogos';

import { useAcoesDono } from './useCargaDono';

/** Says what a form misses; the field shows it too. */
export const erroToast = ({ mensagem }: Falta) => dialogos.toast({ tipo: 'error', texto: mensagem });

type AcaoComToast<R> = Omit<Acao<R>, 'sucesso' | 'falha'> & {
  /** Left out where what then shows speaks for itself. */
  sucesso?: string | ((resposta: R) => string);
  falha: string;
};

/** What the writes are about, where something on the screen shows it. */
interface Mostrada {
  recarregar: () => Promise<unknown>;
  carregadoEm?: number;
}
const NADA: Mostrada = { recarregar: async () => undefined };

/** A sheet's writes: how they went is said in a toast, which outlives the sheet. */
export function useAcoesToast({ recarregar, carregadoEm }: Mostrada = NADA) {
  const acoes = useAcoesDono({
    recarregar,
    carregadoEm,
    avisar: (texto, tipo = 'ok') => dialogos.toast({ tipo: TIPOS_MENSAGEM[tipo], texto }),
  });
  return {
    ocupado: acoes.ocupado,
    qual: acoes.qual,
    abrirLido: acoes.abrirLido,
    executar: <R>(id: string | number, { sucesso, aoConcluir, ...acao }: AcaoComToast<R>) =>
      acoes.executar(id, {
        ...acao,
        aoConcluir: (resposta: R) => {
          const texto = typeof sucesso === 'function' ? sucesso(resposta) : sucesso;
          if (texto) dialogos.toast({ tipo: 'success', texto });
          aoConcluir?.(resposta);
        },
      }),
  };
}
