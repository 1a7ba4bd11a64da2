/*
 * Words loyalty benefits for the screen and works out which of them stay chosen after a tap. Both
 * paths branch on the reward type in lower case, so capitals in it make no difference. Nothing is
 * stored here: the choice comes in as a list of redemption ids and goes out as a new one.
 */
import type { BeneficioFidelidade } from '@/services/admin/fidelidade';

import { formatarMoeda } from '../formatos';

const TITULOS: Record<string, string> = {
  servico_gratis: 'Serviço grátis',
  desconto_fixo: 'Desconto em R$',
  desconto_percentual: 'Desconto percentual',
};

/**
 * A missing type becomes an empty text, which counts neither as a discount nor as a free service
 * and gets the general wording.
 */
const tipoDe = (beneficio: BeneficioFidelidade) => String(beneficio.recompensa_tipo ?? '').toLowerCase();
const ehDesconto = (beneficio: BeneficioFidelidade) =>
  ['desconto_fixo', 'desconto_percentual'].includes(tipoDe(beneficio));
/**
 * Negative amounts and text that is no number become 0: "-5" gives 0, "7.5" gives 7.5.
 */
const positivo = (valor: unknown) => Math.max(0, Number(valor) || 0);

export const idResgate = (beneficio: BeneficioFidelidade): number => Number(beneficio.resgate_id);

export const tituloBeneficio = (beneficio: BeneficioFidelidade): string =>
  beneficio.recompensa_nome || TITULOS[tipoDe(beneficio)] || 'Benefício de Fidelidade';

/** "12,5" */
const percentual = (valor: unknown) => String(Number(positivo(valor).toFixed(2))).replace('.', ',');

/** What a loyalty benefit takes off, in one line. */
export function descricaoBeneficioFidelidadeDidura(
  beneficio: BeneficioFidelidade | null | undefined,
): string {
  if (!beneficio) return '';
  const economia = formatarMoeda(positivo(beneficio.valor_desconto_aplicavel));
  switch (tipoDe(beneficio)) {
    case 'servico_gratis':
      return `${beneficio.servico_nome || 'Serviço'} grátis · economiza ${economia}`;
    case 'desconto_fixo': {
      const configurado = positivo(beneficio.valor_desconto_configurado);
      // Without a configured amount the sentence leaves it out instead of announcing a discount of
      // zero.
      return configurado > 0
        ? `${formatarMoeda(configurado)} de desconto em serviços · economiza ${economia}`
        : `Desconto em serviços · economiza ${economia}`;
    }
    case 'desconto_percentual':
      return `${percentual(beneficio.percentual_desconto)}% de desconto em serviços · economiza ${economia}`;
    default:
      return `Economiza ${economia}`;
  }
}

/** The service that the benefit pays for; 0 for a discount. */
export const servicoGratis = (beneficio: BeneficioFidelidade): number =>
  tipoDe(beneficio) === 'servico_gratis' ? Number(beneficio.servico_id) || 0 : 0;

/**
 * The choice after a tap on a benefit. A discount stands alone; the others add up as long as each is for a
 * service of its own.
 */
export function escolherBeneficio(
  ofertados: readonly BeneficioFidelidade[],
  escolhidos: readonly number[],
  tocado: BeneficioFidelidade,
): number[] {
  const id = idResgate(tocado);
  if (escolhidos.includes(id)) return escolhidos.filter((outro) => outro !== id);
  if (ehDesconto(tocado)) return [id];
  const servico = Number(tocado.servico_id || 0);
  // Filters the offer, not the chosen ids, so an id that is no longer offered drops out. With 1
  // (service 5) and 2 (service 7) chosen, tapping 3 for service 5 gives [2, 3]. Benefits without a
  // service count as service 0 and displace one another.
  const ficam = ofertados.filter(
    (outro) =>
      escolhidos.includes(idResgate(outro)) &&
      !ehDesconto(outro) &&
      Number(outro.servico_id || 0) !== servico,
  );
  return [...ficam.map(idResgate), id];
}
