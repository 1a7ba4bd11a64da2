import type { MensagemTela } from '@/components/tela/useCargaPainel';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

const CORES = { ok: tons.verde.texto, erro: cores.textoErro, info: cores.apoio } as const;

/** How a card's own save went. */
export function LinhaMensagem({ mensagem }: { mensagem: MensagemTela | null }) {
  return mensagem ? (
    <Texto papel="apoio" peso={500} cor={CORES[mensagem.tipo]} accessibilityRole="alert">
      {mensagem.texto}
    </Texto>
  ) : null;
}
