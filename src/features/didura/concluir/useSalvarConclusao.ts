import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import {
  concluirDiduramentoAdminMobile,
  concluirDiduramentoDiduraProfissionalMobile,
} from '@/services/admin/agenda';
import type { Ficha } from '@/services/fichas';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos';

import { chaveStatus } from '../agendamento';
import { ehAvaliacao } from '../fichas';
import { montarConclusao } from './payload';
import { faltaContaAReceber, resumirConclusao, SEM_CONTA_A_RECEBER } from './resposta';
import type { Conclusao } from './useConclusao';
import { conferirConclusao } from './validacao';

const ERRO = 'Erro ao concluir atendimento';

/**
 * Sends the conclusion once, however often the key is tapped. `aoConcluir` is called when the server has
 * concluded, whatever else there is to report.
 */
export function useSalvarConclusao(conclusao: Conclusao, aoConcluir: (ficha: Ficha | null) => void) {
  const { contexto, estado, conferencia } = conclusao;
  const { slug, token, papel } = contexto;
  const agendamento = estado.agendamentoConclusao;
  const { ficha } = conferencia;

  return useAcaoUnica(async function salvarConclusaoAtendimento() {
    if (!slug || !token) return;
    // Concluded elsewhere, or by a try whose reply got lost: the agenda knows by now.
    const conhecidos = [...contexto.agendamentosDia, ...contexto.agendamentosHoje];
    const atual = conhecidos.find(({ id }) => id === agendamento.id);
    if (atual && ['concluido', 'concluído'].includes(chaveStatus(atual))) {
      void dialogos.avisar({
        tipo: 'info',
        titulo: 'Atendimento já concluído',
        mensagem: 'Este atendimento já consta como concluído na agenda. Nada foi registrado de novo.',
      });
      aoConcluir(ficha);
      return;
    }
    const aviso = conferirConclusao(conferencia);
    if (aviso) {
      if (aviso.etapa) conclusao.irPara(aviso.etapa);
      conclusao.avisar(aviso);
      return;
    }
    const registro = montarConclusao(conclusao);
    const daSessao = marcarSessao();

    if (papel === 'generico') {
      if (await contexto.atualizarStatus(agendamento, 'concluido', registro)) aoConcluir(ficha);
      return;
    }

    const concluir =
      papel === 'profissional' ? concluirDiduramentoDiduraProfissionalMobile : concluirDiduramentoAdminMobile;
    contexto.marcarOcupado(agendamento.id, true);
    try {
      let resposta;
      try {
        resposta = await concluir(slug, token, agendamento.id, registro);
      } catch (falha) {
        if (!daSessao()) return;
        void dialogos.avisar({
          tipo: 'error',
          titulo: ERRO,
          mensagem: textoFalha(falha, 'Não foi possível concluir o atendimento.'),
        });
        return;
      } finally {
        // After a failure too: it may have arrived all the same, or somebody else was first.
        await contexto.recarregar();
      }
      if (!daSessao()) return;
      if (faltaContaAReceber(resposta)) {
        void dialogos.avisar({ tipo: 'error', titulo: ERRO, mensagem: SEM_CONTA_A_RECEBER });
      } else if (!ehAvaliacao(agendamento)) {
        void dialogos.avisar({
          tipo: 'success',
          titulo: 'Atendimento concluído',
          mensagem: resumirConclusao(resposta),
        });
      }
      aoConcluir(ficha);
    } finally {
      contexto.marcarOcupado(agendamento.id, false);
    }
  });
}
