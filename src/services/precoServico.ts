import { dataParaISO } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';

import type { ConfiguracaoPersonalizacao, Servico } from './admin/catalogo';

/*
 * What a service costs and how long it takes. A customisable one has neither of its own: both come with the options
 * that a client chooses. What an appointment has contracted counts before anything here.
 */

export const ehPersonalizavel = (servico: Pick<Servico, 'tipo_servico'> | null | undefined): boolean =>
  String(servico?.tipo_servico || 'simples').toLowerCase() === 'personalizavel';

interface ServicoComPreco extends Pick<Servico, 'tipo_servico' | 'preco_a_partir_de'> {
  preco?: unknown;
  servico_preco?: unknown;
  valor_servico?: unknown;
  preco_promocional?: unknown;
  servico_preco_promocional?: unknown;
  promocao_ativa_ate?: unknown;
  servico_promocao_ativa_ate?: unknown;
}

/**
 * The service's price on a day; of a customisable one the lowest, 0 when that isn't known. A running promotion
 * applies even when it is above the list price.
 */
export function precoFinalServicoMobile(
  servico: ServicoComPreco,
  hoje: string = dataParaISO(new Date()),
): number {
  if (ehPersonalizavel(servico)) return Math.max(0, Number(servico.preco_a_partir_de) || 0);
  const promocional = Number(servico.preco_promocional || servico.servico_preco_promocional || 0);
  const fim = String(servico.promocao_ativa_ate || servico.servico_promocao_ativa_ate || '').slice(0, 10);
  if (promocional > 0 && (!fim || fim >= hoje)) return promocional;
  return Number(servico.preco || servico.servico_preco || servico.valor_servico || 0);
}

/** Minutes; 0 when only the chosen options tell. */
export const duracaoServico = (
  servico: Pick<Servico, 'tipo_servico' | 'duracao_minutos'> | undefined,
): number => (ehPersonalizavel(servico) ? 0 : Number(servico?.duracao_minutos) || 0);

/** "R$ 90,00", or "A partir de R$ 80,00". */
export function textoPrecoServico(servico: ServicoComPreco, hoje?: string): string {
  const preco = precoFinalServicoMobile(servico, hoje);
  if (!ehPersonalizavel(servico)) return formatarMoeda(preco);
  return preco > 0 ? `A partir de ${formatarMoeda(preco)}` : 'Personalizável';
}

/** Price and, where the service has one, duration: "R$ 90,00 · 45 min". */
export function textoPrecoDuracao(servico: Servico, hoje?: string): string {
  const preco = textoPrecoServico(servico, hoje);
  return ehPersonalizavel(servico) ? preco : `${preco} · ${duracaoServico(servico)} min`;
}

/** Unlike a service's, a combination's promotion applies only below its own price. */
export function precoConfiguracao(configuracao: ConfiguracaoPersonalizacao, hoje: string): number {
  const base = Number(configuracao.preco_final || configuracao.preco || 0);
  const promocional = Number(configuracao.preco_promocional || 0);
  const fim = String(configuracao.promocao_ativa_ate || '').slice(0, 10);
  const vale = promocional > 0 && (!fim || fim >= hoje) && (base === 0 || promocional < base);
  return vale ? promocional : base;
}
