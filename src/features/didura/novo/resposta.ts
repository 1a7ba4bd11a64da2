import { plural } from '@/lib/texto';
import type { RespostaCriacao, RespostaRecorrencia } from '@/services/admin/agenda';

import { formatarMoeda } from '../formatos';

export function textoCriacao({ agendamento, pacote, cupom }: RespostaCriacao): string {
  const sinal = Number(agendamento?.sinal_valor_calculado || 0);
  const usouPacote =
    pacote?.reservado || pacote?.utilizado || Number(agendamento?.pacote_utilizado || 0) === 1;
  return [
    'O agendamento manual foi criado com sucesso.',
    cupom &&
      `${['Cupom', cupom.codigo].filter(Boolean).join(' ')}: desconto de ${formatarMoeda(cupom.desconto)}.`,
    sinal > 0 ? `Sinal previsto: ${formatarMoeda(sinal)}.` : usouPacote && 'Crédito do pacote reservado.',
  ]
    .filter(Boolean)
    .join(' ');
}

/** How many appointments a series has got, where the reply tells. */
export const totalCriado = ({ ocorrencias_criadas, total_criado, total }: RespostaRecorrencia) =>
  Array.isArray(ocorrencias_criadas) ? ocorrencias_criadas.length : (total_criado ?? total);

export function textoRecorrencia(resposta: RespostaRecorrencia): string {
  const criados = Number(totalCriado(resposta) || 0);
  const foram = plural(criados, 'foi criado', 'foram criados');
  return `${criados || 'Os'} ${plural(criados, 'atendimento')} ${foram} com sucesso.`;
}
