import { dialogos } from '@/ui/dialogos/dialogos';

/** Why a payment can't be made any more. */
export const encerrado = (pago: boolean): string =>
  pago ? 'Este pagamento já consta como feito.' : 'Este pagamento não está mais em aberto.';

/** It isn't any more what its sheet showed. */
export class PagamentoMudou extends Error {}

/**
 * How a payment's end is told. Where its sheet was closed before the answer came, the message may stand above the next
 * payment's: it then says what it is about.
 */
export const relatoPagamento = (oQue: string, naFolha: () => boolean) => ({
  // A commission and a payout may have the same number.
  registro: oQue,
  sucesso: () => (naFolha() ? 'Pagamento registrado.' : `Pagamento registrado. ${oQue}.`),
  falha: 'Erro ao registrar o pagamento.',
  aoFalhar: (texto: string, falha: unknown) =>
    // Whoever has sent the money already must know: a toast may pass unread.
    falha instanceof PagamentoMudou
      ? dialogos.avisar({ tipo: 'warning', titulo: 'Os dados deste pagamento mudaram', mensagem: texto })
      : dialogos.toast({ tipo: 'error', texto: naFolha() ? texto : `${oQue}: ${texto}` }),
});
