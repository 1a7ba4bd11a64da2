/*
 * Turns a raw service record into what the catalogue shows: price, deposit, length, performers and
 * the month's figures. Fields may arrive as numbers, as numeric text or not at all, so the
 * functions convert them first and fall back to 0 or to a fixed text. The promotion rule is the
 * base for the price, and the price in turn feeds the detail's figures. Days are compared as text
 * written year first, which is also how the caller has to pass today's date.
 */
import { dataParaISO, formatarData } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import { resumirNomes } from '@/lib/texto';
import { ligado, normalizarIdsNumericos } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import type { Profissional } from '@/services/admin/equipe';
import { ehPersonalizavel, lerFimPromocao } from '@/services/precoServico';

/** What the catalogue tells about one service. */

export const semFoto = ({ foto_url }: Pick<Servico, 'foto_url'>): boolean => !String(foto_url ?? '').trim();

/** A promotion's last day; empty when it has none that can be read. */
function fimDaPromocao(valor: unknown): string {
  const dia = lerFimPromocao(valor);
  // Only null goes on to the attempts below; any other answer is final.
  if (dia !== null) return dia;
  const texto = String(valor).trim();
  // The day is cut out of the text rather than read through a Date, where the time zone could
  // shift it: '2026-03-18T01:00:00Z' stays 2026-03-18.
  if (/^\d{4}-\d{2}-\d{2}/.test(texto)) return texto.slice(0, 10);
  const data = new Date(texto);
  // Text that is no date, such as 'natal', gives an empty end, which the caller takes as no end at
  // all.
  return Number.isNaN(data.getTime()) ? '' : dataParaISO(data);
}

/** A promotional price counts through its last day, and for good without one. */
export function servicoTemPromocaoAtiva(
  { preco_promocional, promocao_ativa_ate }: Pick<Servico, 'preco_promocional' | 'promocao_ativa_ate'>,
  hoje: string,
): boolean {
  // Written as a negated "above 0" so that text that is no number is refused too: NaN > 0 is
  // false, but NaN <= 0 would be false as well.
  if (!(Number(preco_promocional ?? 0) > 0)) return false;
  const fim = fimDaPromocao(promocao_ativa_ate);
  // Days written year first sort as text in the order of time. With today at 2026-03-18, an end on
  // that day still counts and one on 2026-03-17 doesn't.
  return !fim || fim >= hoje;
}

export interface PrecoMostrado {
  texto: string;
  aPartirDe: boolean;
  /** The regular price beside a running promotion. */
  antes: string | null;
}

export function precoMostrado(servico: Servico, hoje: string): PrecoMostrado {
  if (ehPersonalizavel(servico)) {
    // Only a missing starting price falls back to preco; a 0 is kept and shown as such.
    const preco = servico.preco_a_partir_de ?? servico.preco;
    return { texto: formatarMoeda(preco), aPartirDe: true, antes: null };
  }
  // Decided once for both fields, so the old price appears exactly when the promotional one is
  // shown: 239.9 with '280.00' as antes.
  const promocao = servicoTemPromocaoAtiva(servico, hoje);
  return {
    texto: formatarMoeda(promocao ? servico.preco_promocional : servico.preco),
    aPartirDe: false,
    antes: promocao ? formatarMoeda(servico.preco) : null,
  };
}

/**
 * A missing count, or one that is no number, becomes 0.
 */
const configuracoesDe = ({ configuracoes_count }: Servico) => Number(configuracoes_count) || 0;

export const textoConfiguracoes = (servico: Servico): string => `${configuracoesDe(servico)} config.`;

export const nomeDaCategoria = ({ categoria_nome }: Servico): string => categoria_nome || 'Sem categoria';

/** "45 min", or "9 config." */
export const medida = (servico: Servico): string =>
  ehPersonalizavel(servico) ? textoConfiguracoes(servico) : `${Number(servico.duracao_minutos) || 0} min`;

export const subtitulo = (servico: Servico): string => `${nomeDaCategoria(servico)} · ${medida(servico)}`;

/**
 * A missing or empty type means the same as 'nenhum'.
 */
export const exigeSinal = ({ sinal_tipo }: Servico): boolean => (sinal_tipo || 'nenhum') !== 'nenhum';

export function textoSinal({ sinal_tipo, sinal_valor }: Servico): string {
  // Going through Number drops trailing zeros: '12.50' is shown as 12.5%.
  if (sinal_tipo === 'percentual') return `${Number(sinal_valor) || 0}%`;
  return sinal_tipo === 'fixo' ? formatarMoeda(sinal_valor) : 'Não exige';
}

/** Whom a choice of ids names; nobody chosen means everybody. */
export function textoProfissionais(ids: readonly number[], profissionais: readonly Profissional[]): string {
  if (!ids.length) return 'Todos os profissionais';
  // Filtering the team, not the ids, gives the names in the team's order and skips ids nobody has.
  // Members without a name drop out as well.
  const nomes = profissionais.filter((p) => ids.includes(Number(p.id))).flatMap(({ nome }) => nome || []);
  // When no chosen id leads to a name, the number of ids is told, so that a choice is never
  // mistaken for "everybody".
  return nomes.length ? resumirNomes(nomes) : `${ids.length} selecionado(s)`;
}

/**
 * Names that came with the service win over the ids; the team is only looked up when they are
 * missing or blank.
 */
export const linhaProfissionais = (servico: Servico, profissionais: readonly Profissional[]): string =>
  servico.profissionais_nomes?.trim()
    ? servico.profissionais_nomes
    : textoProfissionais(normalizarIdsNumericos(servico.profissionais_ids), profissionais);

/** "16/12/2025", or a dash. */
export const formatarUltimoDiduramento = (valor: unknown): string => formatarData(valor, { ilegivel: '—' });

/** What is told of the month; a missing figure counts as 0. */
export const mesDoServico = (servico: Servico) => ({
  agendamentos: Number(servico.agendamentos_mes) || 0,
  receita: formatarMoeda(servico.receita_mes),
  ultimo: formatarUltimoDiduramento(servico.ultimo_agendamento),
});

/** The detail's figures. */
export function figuras(
  servico: Servico,
  hoje: string,
): { rotulo: string; valor: string; dica?: string; promocao?: boolean }[] {
  const { agendamentos, receita, ultimo } = mesDoServico(servico);
  const { texto, antes } = precoMostrado(servico, hoje);
  const personalizavel = ehPersonalizavel(servico);
  // An old price exists only while a promotion runs, so antes doubles as the promotion's flag. A
  // customizable service never has one and is never marked.
  return [
    {
      rotulo: personalizavel ? 'A partir de' : 'Preço',
      valor: texto,
      promocao: antes !== null,
      dica: personalizavel ? `${configuracoesDe(servico)} configurações` : undefined,
    },
    { rotulo: 'Agend. no mês', valor: String(agendamentos), dica: `${receita} realizado` },
    { rotulo: 'Sinal', valor: textoSinal(servico) },
    { rotulo: 'Último agendamento', valor: ultimo },
    { rotulo: 'Ordem', valor: String(Number(servico.ordem_exibicao) || 0) },
    { rotulo: 'Destaque', valor: ligado(servico.destaque) ? 'Sim' : 'Não' },
  ];
}
