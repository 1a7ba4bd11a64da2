import type { PacoteCliente } from '@/services/admin/pacotes';
import { cores, mensagens } from '@/ui/tema';

import { contagem } from '../conversoes';

/** More teeth than this can't be told apart. */
const MAIS_DENTES = 20;

export const COR_CREDITO = {
  disponivel: cores.marca,
  reservado: mensagens.warning.faixa,
  consumido: cores.alca,
} as const;

/** A contract's credits as a comb: one tooth each, or twenty in proportion. */
export function dentesDosCreditos(totais: PacoteCliente['totais']): string[] {
  const partes = (['disponivel', 'reservado', 'consumido'] as const).map(
    (nome) => [COR_CREDITO[nome], contagem(totais?.[nome])] as const,
  );
  const total = partes.reduce((soma, [, quantos]) => soma + quantos, 0);
  const dentes = Math.min(total, MAIS_DENTES);
  let soma = 0;
  return partes.flatMap(([cor, quantos]) => {
    const de = total && Math.round((soma * dentes) / total);
    soma += quantos;
    return Array<string>(total && Math.round((soma * dentes) / total) - de).fill(cor);
  });
}
