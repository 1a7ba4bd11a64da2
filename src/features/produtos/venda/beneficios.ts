/*
 * Names and describes loyalty rewards, finds the chosen one and works out what it leaves to pay.
 * The functions are pure, and calcularTotais trusts its caller to pass a benefit that
 * beneficioEscolhido let through.
 */
import { arredondarCentavos, formatarMoeda } from '@/lib/dinheiro';
import { ligado } from '@/lib/valores';
import type { BeneficioFidelidade } from '@/services/admin/fidelidade';

/** A client's redeemed rewards, as a sale of products can use them. */

const TIPOS: Record<string, string> = {
  desconto_fixo: 'Desconto em R$',
  desconto_percentual: 'Desconto percentual',
  brinde: 'Produto grátis',
};

export const tipoDoBeneficio = ({ recompensa_tipo: tipo }: BeneficioFidelidade): string =>
  TIPOS[
    String(tipo ?? '')
      .trim()
      .toLowerCase()
  ] ?? 'Benefício';

export function descricaoBeneficioProdutoVenda(beneficio: BeneficioFidelidade): string {
  const valor = formatarMoeda(beneficio.valor_desconto_aplicavel);
  switch (beneficio.recompensa_tipo) {
    case 'brinde': {
      // Missing, zero or negative quantities are shown as 1.
      const quantidade = Math.max(1, Number(beneficio.quantidade_beneficio) || 1);
      return `${quantidade}x ${beneficio.produto_nome || 'produto'} grátis`;
    }
    case 'desconto_percentual':
      return `${Number(beneficio.percentual_desconto) || 0}% de desconto · economia de ${valor}`;
    case 'desconto_fixo':
      return `${valor} de desconto`;
    default:
      return beneficio.produto_nome || 'Benefício de Fidelidade';
  }
}

/**
 * Null as well when the redemption is in the list but no longer eligible, so a stale choice takes
 * no discount.
 */
export const beneficioEscolhido = (beneficios: readonly BeneficioFidelidade[], resgateId: number | null) =>
  (resgateId !== null &&
    beneficios.find(({ resgate_id: id, elegivel }) => Number(id) === resgateId && ligado(elegivel))) ||
  null;

/** What remains to be paid of a subtotal. A benefit never takes more than there is. */
export function calcularTotais(subtotal: number, beneficio: BeneficioFidelidade | null) {
  // No benefit, an unreadable amount or a negative one all become 0.
  const aplicavel = Math.max(0, Number(beneficio?.valor_desconto_aplicavel) || 0);
  // A benefit of 100 on a subtotal of 80 gives a discount of 80, leaves 0 to pay and sets coberto.
  // Without a benefit coberto stays false, even at a subtotal of 0.
  const desconto = arredondarCentavos(Math.min(Math.max(0, subtotal), aplicavel));
  const totalAPagar = arredondarCentavos(Math.max(0, subtotal - desconto));
  return { subtotal, desconto, totalAPagar, coberto: beneficio !== null && totalAPagar <= TOLERANCIA };
}

/** A difference of one cent closes a payment. */
export const TOLERANCIA = 0.01;
