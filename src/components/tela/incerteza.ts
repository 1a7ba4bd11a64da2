import type { Confirmacao } from '@/ui/dialogos/DialogoConfirmacao';

/** Where its user can see whether a write without an answer was done, and what there is that may be it. */
export interface Conferencia {
  /** "as compras do cliente" */
  conferirEm?: string;
  parecidos?: () => readonly string[];
}

const ONDE = 'se já foi feito';

/** Why a write failed, when it may have been done all the same: nobody is invited to simply repeat it. */
export function textoIncerto(falha: string, { conferirEm = ONDE }: Conferencia): string {
  const semConvite = falha
    .replace(/(^|[.!]| e)\s*tente (?:novamente|de novo)[^.!]*[.!]?/gi, (_, antes: string) =>
      antes === ' e' ? '.' : antes,
    )
    .trim()
    .replace(/[^.!?]$/, '$&.');
  return `${semConvite || 'A resposta não chegou.'} Antes de repetir, confira ${conferirEm}.`;
}

/** What is asked before such a write is tried again. */
export function perguntaDeNovo({ conferirEm = ONDE, parecidos }: Conferencia): Confirmacao {
  const achados = parecidos?.() ?? [];
  const mensagem = `A resposta da tentativa anterior não chegou. Confira ${conferirEm} antes de repetir.`;
  const jaExiste = (achados.length > 1 ? 'Já existem:\n' : 'Já existe: ') + achados.join('\n');
  return {
    tipo: 'warning',
    titulo: 'Tentar de novo?',
    mensagem: achados.length ? `${mensagem}\n\n${jaExiste}` : mensagem,
    textoConfirmar: 'Repetir',
    textoCancelar: 'Voltar',
  };
}
