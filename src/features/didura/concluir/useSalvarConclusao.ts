import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import { dentroDe } from '@/lib/dentroDe';
import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import {
  concluirDiduramentoAdminMobile,
  concluirDiduramentoDiduraProfissionalMobile,
  type Diduramento,
} from '@/services/admin/agenda';
import { enviarUmaVez, ESPERA_FALHA } from '@/services/nucleo/enviarUmaVez';
import type { Ficha } from '@/services/fichas';
import { foiRecusada, semLogin, semResposta } from '@/services/nucleo/moduloApi';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';

import { chaveStatus, diaDiduramento } from '../agendamento';
import { ehAvaliacao } from '../fichas';
import { relerAgendamento } from '../relerAgendamento';
import { montarConclusao } from './payload';
import { faltaContaAReceber, resumirConclusao, SEM_CONTA_A_RECEBER } from './resposta';
import { CREDITOS_FALHARAM } from './CartaoCreditos';
import type { Conclusao } from './useConclusao';
import { conferirConclusao } from './validacao';

const ERRO = 'Erro ao concluir atendimento';
const JA_CONCLUIDO = {
  tipo: 'info',
  titulo: 'Atendimento já concluído',
  mensagem: 'Este atendimento já consta como concluído na agenda. Nada foi registrado de novo.',
} as const;
/** Without an answer nobody knows whose conclusion it is: a colleague may have booked another payment. */
const CONFIRA_PAGAMENTO = {
  ...JA_CONCLUIDO,
  mensagem: 'Este atendimento consta como concluído na agenda. Confira o pagamento registrado.',
};
const SEM_ABATER = {
  titulo: 'Concluir sem abater?',
  mensagem: `${CREDITOS_FALHARAM} Se ela já pagou alguma, o valor será cobrado de novo.`,
  textoConfirmar: 'Concluir sem abater',
};

const concluido = (agendamento: Diduramento): boolean =>
  ['concluido', 'concluído'].includes(chaveStatus(agendamento));

const CONCLUIR = {
  admin: concluirDiduramentoAdminMobile,
  profissional: concluirDiduramentoDiduraProfissionalMobile,
};

/** Sends the conclusion once, however often the key is tapped. `aoConcluir` closes the wizard: the server has concluded. */
export function useSalvarConclusao(conclusao: Conclusao, aoConcluir: (ficha: Ficha | null) => void) {
  const { contexto, estado, conferencia } = conclusao;
  const { slug, token, papel } = contexto;
  const agendamento = estado.agendamentoConclusao;
  const { ficha } = conferencia;

  const consultas = useQueryClient();
  /** A try may have been booked: the next one asks the appointment first, or its payments could be booked twice. */
  const incerta = useRef(false);

  const [enviar, enviando] = useAcaoUnica(async () => {
    const registro = montarConclusao(conclusao);
    const daSessao = marcarSessao();

    if (papel === 'generico') {
      if (await contexto.atualizarStatus(agendamento, 'concluido', registro)) aoConcluir(ficha);
      return;
    }

    const concluir = CONCLUIR[papel];
    const jaConcluido = async () => {
      const atual = await relerAgendamento(contexto, agendamento.id, diaDiduramento(agendamento));
      return atual && concluido(atual);
    };
    contexto.marcarOcupado(agendamento.id, true);
    try {
      let resposta;
      try {
        // As it was sent then, whatever was changed since.
        if (!incerta.current || (await jaConcluido()) !== true) {
          resposta = await enviarUmaVez(() => concluir(slug, token, agendamento.id, registro), jaConcluido, {
            ateSaber: true,
          });
        }
      } catch (falha) {
        incerta.current ||= semResposta(falha);
        // It may have arrived all the same, or somebody else was first: the agenda tells by the next tap. Where the login
        // has ended nothing can be read, and what was entered would go.
        if (!semLogin(falha)) void contexto.recarregar();
        // It may be for a reward, a credit or a gift card that a colleague has used meanwhile: they are read again. Where
        // she has used them to conclude this very visit, there is nothing more to pay.
        if (foiRecusada(falha) && !(await dentroDe(ESPERA_FALHA, jaConcluido()).catch(() => false))) {
          conclusao.enviar({ tipo: 'recusada', saldoAPagar: conclusao.valores.saldoAPagar });
          for (const descontos of ['beneficios', 'creditos'])
            void consultas.invalidateQueries({ queryKey: ['conclusao', estado.abertura, descontos] });
          if (estado.valeConclusao.vale) void conclusao.aplicarValeConclusao();
        }
        if (!daSessao()) return;
        void dialogos.avisar({
          tipo: 'error',
          titulo: ERRO,
          mensagem: textoFalha(falha, 'Não foi possível concluir o atendimento.'),
        });
        return;
      }
      await contexto.recarregar();
      if (!daSessao()) return;
      if (!resposta) {
        void dialogos.avisar(CONFIRA_PAGAMENTO);
      } else if (faltaContaAReceber(resposta)) {
        // What was entered stays: somebody must book the debt by hand.
        incerta.current = true;
        void dialogos.avisar({ tipo: 'error', titulo: ERRO, mensagem: SEM_CONTA_A_RECEBER });
        return;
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

  const [salvar] = useAcaoUnica(async function salvarConclusaoAtendimento() {
    if (!slug || !token) return;
    const { agendamentosDia, agendamentosHoje } = contexto;
    const naAgenda = [...agendamentosDia, ...agendamentosHoje].find(({ id }) => id === agendamento.id);
    // Concluded elsewhere: the agenda knows by now.
    if (naAgenda && concluido(naAgenda)) {
      void dialogos.avisar(JA_CONCLUIDO);
      aoConcluir(ficha);
      return;
    }
    const aviso = conferirConclusao(conferencia);
    if (aviso?.etapa) conclusao.irPara(aviso.etapa);
    if (conclusao.apontar(aviso)) return;
    const cobraria = conclusao.falhouCreditos && conclusao.valores.saldoAposSinal > 0;
    if (cobraria && !(await dialogos.confirmar(SEM_ABATER))) return;
    await enviar();
  });
  // While its question stands nothing is being concluded yet.
  return [salvar, enviando] as const;
}
