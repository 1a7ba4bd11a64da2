/*
 * Holds the partner's payout request: it checks for a Pix key, opens the choice of commissions,
 * sends the chosen ids and has the home read again. The hook hands back a ready window, so the
 * screen only renders janela and calls solicitarPagamento from its button. The token and the Pix
 * key come from carga, and carga is reloaded after a success as well as after a failure.
 */
import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { solicitarPagamentoParceiroMobile } from '@/services/parceiro';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos';
import { Janela } from '@/ui/Janela';
import { useAbertura } from '@/ui/useAbertura';

import type { CargaParceiro } from '../useCargaParceiro';
import { EscolhaComissoes } from './EscolhaComissoes';

const SOLICITADO = {
  tipo: 'success',
  sobretitulo: 'Solicitação enviada',
  titulo: 'Pagamento solicitado!',
  mensagem: 'Recebemos sua solicitação. Agora ela ficará em análise para pagamento.',
  textoBotao: 'Entendi',
} as const;

/** Asking to be paid: the choice, the request, and what the home shows afterwards. */
export function useSolicitacao(carga: CargaParceiro) {
  const token = carga.acesso?.token ?? '';
  // A key of blanks alone counts as missing, since it is trimmed before the test.
  const temPix = Boolean(carga.dados?.parceiro.pix_chave?.trim());
  const escolha = useAbertura();

  const [executarSolicitacaoPagamento, solicitandoPagamento] = useAcaoUnica(
    async (ids: readonly number[]) => {
      // Taken before the wait, so that the check afterwards can tell whether the session is still
      // the one that asked. If it isn't, neither the reload nor a dialog follows.
      const daSessao = marcarSessao();
      try {
        await solicitarPagamentoParceiroMobile(token, ids);
      } catch (falha) {
        if (!daSessao()) return false;
        // A failed call doesn't prove that nothing was recorded, so the commissions are read again
        // here too.
        void carga.recarregar();
        const mensagem = textoFalha(falha, 'Erro ao solicitar pagamento.');
        void dialogos.avisar({ tipo: 'error', titulo: 'Erro', mensagem });
        return false;
      }
      if (daSessao()) {
        void carga.recarregar();
        void dialogos.avisar(SOLICITADO);
      }
      // Still true when the session has changed, because the request itself went through.
      return true;
    },
  );

  function solicitarPagamento() {
    if (temPix) return escolha.abrir(true);
    void dialogos.avisar({
      tipo: 'warning',
      titulo: 'Dados Pix pendentes',
      mensagem: 'Cadastre seus dados Pix pelo app antes de solicitar pagamento.',
    });
  }

  return {
    temPix,
    solicitandoPagamento,
    solicitarPagamento,
    janela: (
      <Janela de={escolha}>
        {(_, janela) => (
          <EscolhaComissoes
            {...janela}
            token={token}
            aoSolicitar={async (ids) => (await executarSolicitacaoPagamento(ids)) ?? false}
          />
        )}
      </Janela>
    ),
  };
}
