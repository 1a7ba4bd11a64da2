/*
 * Shows the load's message as a banner, or nothing while it is null. The banner's close action and
 * a tap around it share `limparMensagem`, and the message goes away once its owner passes null.
 */
import { Pressable } from 'react-native';

import { FaixaMensagem } from '@/ui/FaixaMensagem';

import type { MensagemTela as Mensagem } from './useCargaPainel';

const TIPOS = { ok: 'success', erro: 'error', info: 'info' } as const;

export interface ComMensagem {
  mensagem: Mensagem | null;
  limparMensagem: () => void;
}

/** The screen's message; a tap anywhere on it clears it. */
export function MensagemTela({ carga }: { carga: ComMensagem }) {
  if (!carga.mensagem) return null;
  // Kept out of the tab order and not grouped into one accessible element, so that the banner
  // inside stays reachable by itself.
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={carga.limparMensagem}>
      <FaixaMensagem
        tipo={TIPOS[carga.mensagem.tipo]}
        texto={carga.mensagem.texto}
        aoFechar={carga.limparMensagem}
      />
    </Pressable>
  );
}
