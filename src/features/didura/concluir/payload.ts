/*
 * Builds the request that concludes an appointment from the wizard's state, the values already
 * calculated, the benefits and the assessment credit, and settles who is recorded as having done
 * the work. It validates nothing, so whatever has to be checked must be checked before
 * montarConclusao is called. Deductions that come to 0 are sent as null, together with the id or
 * code they belong to.
 */
import { paraComposicao, type LinhaPagamento } from '@/components/pagamento/pagamentos';
import { arredondarCentavos } from '@/lib/dinheiro';
import type { ConclusaoDiduramento, Diduramento, PagamentoComposicao } from '@/services/admin/agenda';
import type { Profissional } from '@/services/admin/equipe';
import type { BeneficioFidelidade } from '@/services/admin/fidelidade';
import type { CreditoAvaliacao } from '@/services/fichas';

import { agendamentoTemReservaPacoteMobile } from '../agendamento';
import type { ContextoDidura } from '../contexto';
import { ehAvaliacao } from '../fichas';
import type { EstadoConclusao } from './estado';
import { idResgate } from './fidelidade';
import { pagamentoUnico } from './servicosRealizados';
import type { ValoresConclusao } from './valores';

/**
 * Only a "fiado" row sends its due date; for any other method the date is null, even if the row
 * still holds one.
 */
const comVencimento = (linha: LinhaPagamento): PagamentoComposicao => ({
  ...paraComposicao(linha),
  data_vencimento: linha.forma_pagamento === 'fiado' ? linha.data_vencimento : null,
});

interface Dados {
  estado: EstadoConclusao;
  valores: ValoresConclusao;
  beneficios: readonly BeneficioFidelidade[];
  credito: CreditoAvaliacao | null;
  /**
   * The role decides both who is recorded as performer and whether a gift card is sent.
   */
  contexto: Pick<ContextoDidura, 'papel' | 'profissionalId'>;
}

/** Who did it: a professional concludes only what is his. */
export const quemRealizou = (
  { profissionalRealizadoId }: EstadoConclusao,
  { papel, profissionalId }: Dados['contexto'],
): number | null => (papel === 'profissional' ? profissionalId : profissionalRealizadoId) || null;

/** The team, and whoever the visit is booked with: who has left since would be recorded unseen. */
export function quemPodeTerFeito(
  equipe: readonly Profissional[],
  { profissional_id, profissional_nome: nome }: Diduramento,
): readonly Profissional[] {
  // A booking without a professional gives 0 or NaN here; neither is above 0, so nobody is added
  // to the team.
  const id = Number(profissional_id);
  const saiu = id > 0 && !equipe.some((item) => Number(item.id) === id);
  return saiu ? [{ id, nome: nome || 'Profissional' }, ...equipe] : equipe;
}

/** What is sent to conclude the appointment. */
export function montarConclusao({
  estado,
  valores,
  beneficios,
  credito,
  contexto,
}: Dados): ConclusaoDiduramento {
  const { agendamentoConclusao: agendamento, solicitacaoAvaliacao, valeConclusao } = estado;
  const { abatimentoAvaliacao } = valores;
  // For any role but admin the gift card counts as 0, which also keeps its code out of the
  // request.
  const valorVale = contexto.papel === 'admin' ? valores.valorValeUsado : 0;
  // With nothing left to pay, rows still in the state are ignored and the list goes out empty.
  const pagamentos = valores.saldoAPagar > 0 ? estado.pagamentosConclusao.map(comVencimento) : [];
  const [primeiro] = pagamentos;
  // One method is named only when a single row pays everything and isn't "fiado"; a split, a lone
  // "fiado" or no row at all is sent as "outro".
  const unico = pagamentos.length === 1 && primeiro?.forma_pagamento !== 'fiado' ? primeiro : null;
  // Credit and courtesy bring in no money now, so they stay out of valor_pago: 60 by pix and 40 as
  // "fiado" send 60, with both rows in pagamentos.
  const recebidos = pagamentos.filter(
    ({ forma_pagamento: forma }) => forma !== 'fiado' && forma !== 'cortesia',
  );
  // Every benefit passed in is redeemed; the first id is repeated in the singular field, which is
  // null when there are none.
  const resgates = beneficios.map(idResgate);

  return {
    forma_pagamento: unico?.forma_pagamento ?? 'outro',
    parcelas: primeiro?.parcelas ?? 1,
    valor_pago: arredondarCentavos(recebidos.reduce((soma, { valor }) => soma + valor, 0)),
    pagamentos,
    observacao_pagamento: estado.observacaoPagamento.trim() || null,
    servicos_realizados_ids: [...estado.servicosRealizados],
    valor_servicos_realizados: valores.valorConclusao,
    profissional_realizado_id: quemRealizou(estado, contexto),
    pagamento_pacote: pagamentoUnico(agendamento) || agendamentoTemReservaPacoteMobile(agendamento),
    fidelidade_resgate_id: resgates[0] ?? null,
    fidelidade_resgates_ids: resgates,
    avaliacao_solicitar: solicitacaoAvaliacao !== 'nenhuma',
    avaliacao_tipo: solicitacaoAvaliacao === 'nenhuma' ? null : solicitacaoAvaliacao,
    abatimento_avaliacao_id: (abatimentoAvaliacao > 0 && credito?.agendamento_avaliacao_id) || null,
    abatimento_avaliacao_valor: abatimentoAvaliacao || null,
    avaliacao_cobrar_junto: ehAvaliacao(agendamento) && estado.cobrarAvaliacaoJunto,
    vale_presente_codigo: (valorVale > 0 && valeConclusao.vale?.codigo) || null,
    vale_presente_valor: valorVale || null,
  };
}
