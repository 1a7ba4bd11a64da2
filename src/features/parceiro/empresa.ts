import { diasEntre, hojeLocal } from '@/lib/datas';
import { somenteDigitos } from '@/lib/telefone';
import { baseUrlApi } from '@/services/api';
import type { Empresa } from '@/services/parceiro';
import type { CoresTom } from '@/ui/tema';
import { tons } from '@/ui/tema';

/** A company of the portfolio, as all of the partner's screens read it. */

/** Whole days until the next bill, negative once it is overdue; null without one. */
export function diasAteCobranca(valor: unknown, hoje = hojeLocal()): number | null {
  const dias = diasEntre(hoje, String(valor ?? ''));
  return Number.isNaN(dias) ? null : dias;
}

export const venceEmBreve = (dias: number | null) => dias !== null && dias >= 0 && dias <= 3;
export const vencida = (dias: number | null) => dias !== null && dias < 0;
export const semWhatsapp = ({ responsavel_telefone }: Empresa) => !somenteDigitos(responsavel_telefone);

/** The public site, at which companies are booked. */
export const enderecoSite = baseUrlApi;
export const linkPublico = (slug: unknown) =>
  `${enderecoSite()}/${encodeURIComponent(String(slug ?? '').trim())}`;

export function enderecoLogo({ logo_url }: Empresa): string | null {
  const endereco = String(logo_url ?? '').trim();
  if (!endereco || /^https?:\/\//.test(endereco)) return endereco || null;
  return `${enderecoSite()}${endereco.startsWith('/') ? '' : '/'}${endereco}`;
}

/** How the home tells a subscription. */
export function situacaoAssinatura({ assinatura_status }: Empresa): { texto: string; tom: CoresTom } {
  const status = String(assinatura_status ?? '').toLowerCase();
  if (status.includes('trial')) return { texto: 'Em trial', tom: tons.violeta };
  if (status.includes('ativ')) return { texto: 'Ativa', tom: tons.verde };
  if (status.includes('venc') || status.includes('inad')) return { texto: 'Pendente', tom: tons.ambar };
  return { texto: assinatura_status || 'Pendente', tom: tons.azul };
}
