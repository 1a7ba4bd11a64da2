import { numeroSeguro } from '@/lib/valores';
import type { ComissaoParceiro } from '@/services/parceiro';
import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

/** What a commission's status means. The service words it freely, so that parts of words decide. */

const contem = (valor: unknown, ...partes: string[]): boolean => {
  const texto = String(valor ?? '').toLowerCase();
  return partes.some((parte) => texto.includes(parte));
};

export const comissaoPaga = ({ status }: ComissaoParceiro) => contem(status, 'pago', 'paga', 'quitado');
export const comissaoLiberada = ({ status }: ComissaoParceiro) => contem(status, 'liber');
export const comissaoSolicitada = ({ status, solicitacao_status }: ComissaoParceiro) =>
  contem(status, 'solicit') || contem(solicitacao_status, 'solicit', 'aprov');

/** Free to be asked for: no payout request that is still open holds it. */
export const comissaoDisponivel = (comissao: ComissaoParceiro) =>
  comissaoLiberada(comissao) &&
  !['pendente', 'solicitado', 'aprovado'].includes(
    String(comissao.solicitacao_status ?? '')
      .trim()
      .toLowerCase(),
  );

/** Asked for and not paid yet: with what is free and what is paid, each commission counts once. */
export const comissaoAguardando = (comissao: ComissaoParceiro) =>
  !comissaoPaga(comissao) &&
  !comissaoDisponivel(comissao) &&
  (comissaoLiberada(comissao) || comissaoSolicitada(comissao));

export const somarComissoes = (comissoes: readonly ComissaoParceiro[]): number =>
  comissoes.reduce((soma, { valor_comissao }) => soma + numeroSeguro(valor_comissao), 0);

export interface Situacao {
  texto: string;
  tom: Tom;
  icone: NomeIcone;
}

const aberta = (texto: string): Situacao => ({ texto, tom: 'ambar', icone: 'time' });

export function situacaoComissao(comissao: ComissaoParceiro): Situacao {
  const { status } = comissao;
  if (comissaoPaga(comissao)) return { texto: 'Paga', tom: 'verde', icone: 'checkmark-circle' };
  const cancelada = contem(status, 'cancel');
  // A text that holds both reads as released, and still wears the cancelled tone.
  const texto = comissaoLiberada(comissao)
    ? comissaoDisponivel(comissao)
      ? 'Liberada'
      : 'Solicitada'
    : cancelada
      ? 'Cancelada'
      : contem(status, 'pend', 'abert')
        ? 'Em aberto'
        : status || 'Sem status';
  return cancelada ? { texto, tom: 'vermelho', icone: 'close-circle' } : aberta(texto);
}
