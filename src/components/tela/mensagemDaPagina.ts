import type { Mensagem } from '@/ui/base/MensagemPagina';

import type { MensagemTela } from './useCargaPainel';

/** How a screen's kinds of message look. */
export const TIPOS_MENSAGEM = { ok: 'success', erro: 'error', info: 'info' } as const;

export interface ComMensagem {
  mensagem: MensagemTela | null;
  fecharMensagem: () => void;
  atualizando: boolean;
  atualizar: () => Promise<unknown>;
}

/** What a screen's load has to say, for the `mensagem` of its `Tela`. */
export function mensagemDaPagina(carga: ComMensagem): Mensagem | null {
  if (!carga.mensagem) return null;
  const { texto, tipo, em = 0, daCarga } = carga.mensagem;
  return {
    chave: em,
    texto,
    tipo: TIPOS_MENSAGEM[tipo],
    aoFechar: carga.fecharMensagem,
    ...(daCarga && { aoTentar: carga.atualizar, tentando: carga.atualizando }),
  };
}
