/*
 * Carries a payment request from the tap to the updated home. solicitarPagamento checks for a Pix
 * key and opens the choice through aoEscolher; enviar then sends the chosen ids, marks them as
 * requested in the loaded data and starts a reload. After each wait the session is checked before
 * anything on screen is touched.
 */
import { textoIncerto } from '@/components/tela/incerteza';
import { comSalvo } from '@/components/tela/naLista';
import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { comoLista } from '@/lib/valores';
import { enviarUmaVez, type Conferido } from '@/services/nucleo/enviarUmaVez';
import { fariaDeNovo, semLogin } from '@/services/nucleo/moduloApi';
import {
  buscarDashboardParceiroMobile,
  solicitarPagamentoParceiroMobile,
  type ComissaoParceiro,
} from '@/services/parceiro';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';

import { comissaoAguardando } from '../comissao';
import type { CargaParceiro } from '../useCargaParceiro';

const SOLICITADO = {
  tipo: 'success',
  sobretitulo: 'Solicitação enviada',
  titulo: 'Pagamento solicitado!',
  mensagem: 'Recebemos sua solicitação. Agora ela ficará em análise para pagamento.',
  textoBotao: 'Entendi',
} as const;

/** Whether each of them shows by now that it was asked for. One that isn't there says nothing. */
async function jaSolicitadas(token: string, ids: readonly number[]): Promise<Conferido> {
  const { comissoes } = await buscarDashboardParceiroMobile(token);
  const pedidas = comoLista<ComissaoParceiro>(comissoes).filter(({ id }) => ids.includes(Number(id)));
  // Three answers: with ids 4 and 7, undefined if 7 isn't in the list, false if it is there
  // without a waiting request, true if both are waiting. ids must hold no duplicates, or the
  // lengths never match.
  return pedidas.length < ids.length ? undefined : pedidas.every(comissaoAguardando);
}

/** Asking to be paid: the choice, the request, and what the home shows afterwards. */
export function useSolicitacao(carga: CargaParceiro, aoEscolher: () => void) {
  const token = carga.acesso?.token ?? '';
  // A key made of spaces counts as none.
  const temPix = Boolean(carga.dados?.parceiro.pix_chave?.trim());

  const [executarSolicitacaoPagamento, solicitandoPagamento] = useAcaoUnica(
    async (ids: readonly number[]) => {
      // Taken before the first wait, so that it stands for the session in which the request was
      // started.
      const daSessao = marcarSessao();
      try {
        // The second function is the means of finding out whether the request went through, by
        // reading the dashboard again.
        await enviarUmaVez(
          () => solicitarPagamentoParceiroMobile(token, ids),
          () => jaSolicitadas(token, ids),
          { ateSaber: true },
        );
      } catch (falha) {
        // Another session is on screen by now, so neither a reload nor a message belongs there.
        if (!daSessao()) return false;
        if (!semLogin(falha)) void carga.recarregar();
        const texto = textoFalha(falha, 'Erro ao solicitar pagamento.');
        // For these failures the text sends the partner to the payment history to check, as the
        // request may have been made.
        const mensagem = fariaDeNovo(falha)
          ? textoIncerto(texto, { conferirEm: 'o histórico de pagamentos' })
          : texto;
        void dialogos.avisar({ tipo: 'error', titulo: 'Erro', mensagem });
        return false;
      }
      if (daSessao()) {
        // A reload that fails doesn't leave them there as free to be asked for.
        const pedida = { solicitacao_status: 'solicitado' };
        // The ids are marked one after the other on the data as it stands, before the reload
        // starts.
        carga.trocar((dados) => ({
          ...dados,
          comissoes: ids.reduce((lista, id) => comSalvo(lista, id, pedida), dados.comissoes),
        }));
        void carga.recarregar();
        void dialogos.avisar(SOLICITADO);
      }
      // True even when the session has changed, because the request was made.
      return true;
    },
  );

  // Sends nothing itself; without a Pix key it stops at a warning.
  function solicitarPagamento() {
    if (temPix) return aoEscolher();
    void dialogos.avisar({
      tipo: 'warning',
      titulo: 'Dados Pix pendentes',
      mensagem: 'Cadastre seus dados Pix pelo app antes de solicitar pagamento.',
    });
  }

  // enviar gives false when the single-run wrapper has no result to hand back, so callers always
  // get a boolean.
  return {
    temPix,
    solicitandoPagamento,
    solicitarPagamento,
    /** Tells whether the request was made. */
    enviar: async (ids: readonly number[]) => (await executarSolicitacaoPagamento(ids)) ?? false,
  };
}
