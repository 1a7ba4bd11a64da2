import { dataParaISO, lerDia } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';

import type { ConfiguracaoPersonalizacao, Servico } from './admin/catalogo';

/*
 * What a service costs and how long it takes. A customisable one has neither of its own: both come with the options
 * that a client chooses. What an appointment has contracted counts before anything here.
 */

export const ehPersonalizavel = (servico: Pick<Servico, 'tipo_servico'> | null | undefined): boolean =>
  String(servico?.tipo_servico || 'simples').toLowerCase() === 'personalizavel';

/**
 * The last day of a promotion, typed or stored as "2026-12-31" or "31/12/2026", with a time behind it or without its
 * marks: "2026-12-31". Empty for an empty text, null for what is no day of the calendar.
 */
export function lerFimPromocao(valor: unknown): string | null {
  const texto = String(valor ?? '').trim();
  if (!texto) return '';
  const iso = /^(\d{4})-(\d{1,2})-(\d{1,2})(?!\d)/.exec(texto);
  const nosso =
    /^(\d{1,2})[/.-](\d{1,2})[/.-](\d{4})(?!\d)/.exec(texto) ?? /^(\d{2})(\d{2})(\d{4})$/.exec(texto);
  const [ano, mes, dia] = iso ? iso.slice(1) : (nosso?.slice(1).reverse() ?? []);
  const data = lerDia(`${ano}-${mes?.padStart(2, '0')}-${dia?.padStart(2, '0')}`);
  return data && dataParaISO(data);
}

/** Whether a promotion still runs on a day. Without an end it always does. */
function promocaoVale(fim: unknown, hoje: string): boolean {
  const ultimo = lerFimPromocao(fim) ?? String(fim).slice(0, 10);
  return !ultimo || ultimo >= hoje;
}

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
  const fim = servico.promocao_ativa_ate || servico.servico_promocao_ativa_ate;
  if (promocional > 0 && promocaoVale(fim, hoje)) return promocional;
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
  return ehPersonalizavel(servico) ? preco : `${preco} · ${duracaoServico(servico)}\u00a0min`;
}

/** Unlike a service's, a combination's promotion applies only below its own price. */
export function precoConfiguracao(configuracao: ConfiguracaoPersonalizacao, hoje: string): number {
  const base = Number(configuracao.preco_final) || Number(configuracao.preco) || 0;
  const promocional = Number(configuracao.preco_promocional || 0);
  const vale =
    promocional > 0 &&
    promocaoVale(configuracao.promocao_ativa_ate, hoje) &&
    (base === 0 || promocional < base);
  return vale ? promocional : base;
}
