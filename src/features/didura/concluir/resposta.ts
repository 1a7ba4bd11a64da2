/*
 * Reads the server's answer to a conclusion in two independent ways: resumirConclusao joins short
 * sentences into the success message, and faltaContaAReceber tells whether a credit sale came back
 * without its receivable. Each part of the answer may be missing, so amounts fall back to 0 and
 * lists to empty, and a part with nothing to tell gives an empty text.
 */
import { arredondarCentavos } from '@/lib/dinheiro';
import { plural } from '@/lib/texto';
import { comoLista } from '@/lib/valores';
import type { RespostaConclusao } from '@/services/admin/agenda';

import { formatarMoeda } from '../formatos';

/** What a list really holds: the text is made after the conclusion has succeeded, and nothing in it may fail. */
const lista = <T>(valor: readonly T[] | null | undefined) =>
  comoLista(valor).filter((item) => item !== null && item !== undefined);

/** The server has concluded, but the client's debt isn't in its books: somebody has to look. */
export const SEM_CONTA_A_RECEBER =
  'O atendimento foi processado, mas o servidor não confirmou a criação da conta a receber do fiado. Atualize a Duzava e verifique o Financeiro.';

/**
 * Without an answer or an amount the comparison is with NaN, which gives false. A list that holds
 * only null entries counts as empty, so it is reported as missing.
 */
export const faltaContaAReceber = (resposta: RespostaConclusao | null | undefined): boolean =>
  Number(resposta?.pagamento?.valor_fiado) > 0 && !lista(resposta?.pagamento?.contas_receber_fiado).length;

function textoPacote({ pacote, pagamento }: RespostaConclusao): string {
  const consumos = lista(pacote?.consumos).length;
  // Any one of the three signs is enough to mention the package: the flag, a listed consumption or
  // a payment covered by it.
  if (pacote?.utilizado !== true && !consumos && pagamento?.coberto_por_pacote !== true) return '';
  // Takes the server's total, else the number of entries listed, else 1: a package flagged as used
  // with no details reads as 1 credit.
  return `${Number(pacote?.total_creditos_consumidos) || consumos || 1} crédito(s) de pacote processado(s).`;
}

function textoBeneficios({ fidelidade_beneficios: varios, fidelidade_beneficio: um }: RespostaConclusao) {
  // The list wins whenever it is an array, even an empty one; the single benefit is read only in
  // its absence.
  const beneficios = lista(Array.isArray(varios) ? varios : [um]);
  if (!beneficios.length) return '';
  // A benefit without a valid amount still counts in the number applied, but adds 0 to the sum.
  const soma = beneficios.reduce((total, item) => total + (Number(item?.valor_desconto_aplicado) || 0), 0);
  return `Fidelidade: ${beneficios.length} benefício(s) aplicado(s) (${formatarMoeda(arredondarCentavos(soma))}).`;
}

function textoAvaliacao({ avaliacao, whatsapp }: RespostaConclusao): string {
  // Both flags are needed: an available request that wasn't queued for WhatsApp must not be
  // announced as sent along.
  if (avaliacao?.disponivel === true && whatsapp?.conclusao_enfileirada === true) {
    return `Pedido de avaliação ${avaliacao.tipo === 'google' ? 'Google' : 'QAV'} incluído no WhatsApp.`;
  }
  // Only a recent request is explained; any other reason leaves the message silent about it.
  return avaliacao?.solicitada === true && avaliacao.motivo === 'solicitacao_recente'
    ? 'Avaliação não solicitada novamente porque o cliente recebeu um pedido recentemente.'
    : '';
}

/** What the server did, in the words of the success message. */
export function resumirConclusao(resposta: RespostaConclusao | null | undefined): string {
  const corpo = resposta ?? {};
  const fiado = Number(corpo.pagamento?.valor_fiado) || 0;
  const pontos = Number(corpo.fidelidade?.pontos) || 0;
  const partes = [
    textoPacote(corpo),
    textoBeneficios(corpo),
    fiado > 0 ? `${formatarMoeda(fiado)} lançado em A receber.` : '',
    pontos > 0 ? `Fidelidade: +${pontos} ${plural(pontos, 'ponto')}.` : '',
    textoAvaliacao(corpo),
  ];
  // Empty parts are dropped before joining, so no double spaces appear; when all are empty, the
  // general sentence stands in.
  return (
    partes.filter(Boolean).join(' ') ||
    'Pagamento, serviços realizados e financeiro foram atualizados com sucesso.'
  );
}
