import type { MensagemTela } from '@/components/tela/useCargaPainel';
import { AVista } from '@/ui/pagina/AVista';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

const CORES = { ok: tons.verde.texto, erro: cores.textoErro, info: cores.apoio } as const;

interface Props {
  mensagem: MensagemTela | null;
  /**
   * It answers the key above it: from above it would move another key under the finger. Scrolled to, as it may come below
   * the screen's edge.
   */
  daTecla?: boolean;
}

/** How a card's own save went. */
export function LinhaMensagem({ mensagem, daTecla = false }: Props) {
  return mensagem ? (
    <AVista quando={daTecla && mensagem.texto}>
      <Texto papel="apoio" peso={500} cor={CORES[mensagem.tipo]} accessibilityRole="alert">
        {mensagem.texto}
      </Texto>
    </AVista>
  ) : null;
}
