import { dialogos } from '@/ui/dialogos/dialogos';

/**
 * How a payment's end is told. Where its sheet was closed before the answer came, the message may stand above the next
 * payment's: it then says what it is about.
 */
export const relatoPagamento = (oQue: string, naFolha: () => boolean) => ({
  sucesso: () => (naFolha() ? 'Pagamento registrado.' : `Pagamento registrado. ${oQue}.`),
  falha: 'Erro ao registrar o pagamento.',
  aoFalhar: (texto: string) =>
    dialogos.toast({ tipo: 'error', texto: naFolha() ? texto : `${oQue}: ${texto}` }),
});
