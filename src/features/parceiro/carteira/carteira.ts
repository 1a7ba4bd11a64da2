/*
 * Turns the companies from the service into lines ready to sort, search, filter and count, and
 * words their status, bill and WhatsApp message. montarLinhas must run first: it works out the
 * days and folds the texts once, and the filters, the summary and situacaoLinha rely on those
 * fields. The raw company stays in the line for what is shown as written.
 */
import { formatarData, hojeLocal, lerDia } from '@/lib/datas';
import { formasDoTelefone, formasProcuradas, linkWhatsapp } from '@/lib/telefone';
import { semAcentos } from '@/lib/texto';
import type { ComissaoParceiro, Empresa } from '@/services/parceiro';
import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

import { comissaoDisponivel, somarComissoes } from '../comissao';
import { diasAteCobranca, linkPublico, semWhatsapp, venceEmBreve, vencida } from '../empresa';

/** A company with what its card, its place and its filters go by, worked out once for each load. */
export interface Linha {
  /**
   * The id, or failing that the slug, then the name. It identifies the card in lists and when it
   * is toggled.
   */
  chave: string;
  empresa: Empresa;
  /**
   * Days to the next bill: negative when overdue, 0 today, null without a readable date.
   */
  dias: number | null;
  /**
   * Without accents or capitals, for comparing; the text to show is empresa.assinatura_status.
   */
  status: string;
  /** What a search looks through. */
  busca: string;
}

/**
 * Puts lines without a bill after the dated ones. A plain null would subtract as 0 and rank as due
 * today.
 */
const SEM_COBRANCA = 99_999;
/**
 * Equal days give 0, which is falsy, so the name decides, in Portuguese order.
 */
const porCobranca = (a: Linha, b: Linha) =>
  (a.dias ?? SEM_COBRANCA) - (b.dias ?? SEM_COBRANCA) ||
  String(a.empresa.nome ?? '').localeCompare(String(b.empresa.nome ?? ''), 'pt-BR');

/** The most urgent first. */
export function montarLinhas(empresas: readonly Empresa[], hoje = hojeLocal()): Linha[] {
  // The map makes a new array, so the sort leaves the caller's list as it was.
  return empresas
    .map((empresa) => {
      const { id, slug, nome, responsavel_nome, responsavel_telefone, assinatura_status, plano_nome } =
        empresa;
      // Several written forms of the number go into the search text, so it can be found however it
      // is typed.
      const telefones = formasDoTelefone(responsavel_telefone);
      const campos = [slug, responsavel_nome, ...telefones, assinatura_status, plano_nome];
      return {
        chave: String(id || slug || nome || 'empresa'),
        empresa,
        dias: diasAteCobranca(empresa.proxima_cobranca_em, hoje),
        status: semAcentos(assinatura_status),
        busca: semAcentos([nome, ...campos].map((campo) => campo ?? '').join(' ')),
      };
    })
    .sort(porCobranca);
}

const ativa = ({ status }: Linha) => /ativa|ativo/.test(status);

/**
 * The "as const" keeps each valor as a literal, from which IdFiltro is built; a new entry here
 * extends that type by itself.
 */
export const FILTROS = [
  { valor: 'todos', texto: 'Todos', passa: () => true },
  { valor: 'ativas', texto: 'Ativas', passa: ativa },
  { valor: 'trial', texto: 'Trial', passa: ({ status }: Linha) => status.includes('trial') },
  { valor: 'proximos-3', texto: 'Vencem 3d', passa: ({ dias }: Linha) => venceEmBreve(dias) },
  { valor: 'vencidas', texto: 'Vencidas', passa: ({ dias }: Linha) => vencida(dias) },
  { valor: 'sem-status', texto: 'Sem status', passa: ({ empresa }: Linha) => !empresa.assinatura_status },
] as const;

export type IdFiltro = (typeof FILTROS)[number]['valor'];

export function filtrarLinhas(linhas: readonly Linha[], busca: string, filtro: IdFiltro): Linha[] {
  const passa = FILTROS.find(({ valor }) => valor === filtro)?.passa ?? FILTROS[0].passa;
  // The search is folded like linha.busca, or "SAO JOAO" would miss "São João". One matching form
  // is enough, but the filter must pass as well.
  const formas = formasProcuradas(semAcentos(busca));
  return linhas.filter((linha) => formas.some((forma) => linha.busca.includes(forma)) && passa(linha));
}

/**
 * The groups overlap: an overdue company whose status holds "ativa" counts in both, so the counts
 * needn't add up to total.
 */
export function resumirLinhas(linhas: readonly Linha[], comissoes: readonly ComissaoParceiro[]) {
  const contar = (teste: (linha: Linha) => boolean) => linhas.filter(teste).length;
  const total = linhas.length;
  const ativas = contar(({ status }) => status.includes('ativa'));
  // The check on total keeps an empty portfolio at 0 instead of NaN; 1 of 3 gives 33.
  return {
    total,
    ativas,
    vencidas: contar(({ dias }) => vencida(dias)),
    proximas3: contar(({ dias }) => venceEmBreve(dias)),
    conversao: total ? Math.round((ativas * 100) / total) : 0,
    valorLiberado: somarComissoes(comissoes.filter(comissaoDisponivel)),
    semWhatsapp: contar(({ empresa }) => semWhatsapp(empresa)),
  };
}

export function textoCobranca(dias: number | null): string {
  // Null has to leave first, since it would slip past the comparisons and read "Vence em nulld".
  // After that -2 gives "Vencido há 2d" and 5 gives "Vence em 5d".
  if (dias === null) return 'Sem cobrança';
  if (dias < 0) return `Vencido há ${-dias}d`;
  if (dias === 0) return 'Vence hoje';
  return dias === 1 ? 'Vence amanhã' : `Vence em ${dias}d`;
}

export const dataCobranca = ({ proxima_cobranca_em }: Empresa): string =>
  lerDia(proxima_cobranca_em) ? formatarData(proxima_cobranca_em) : '-';

/**
 * The first match wins, so an overdue company reads "Vencida" even with an active subscription. A
 * status that fits no case is shown as the service wrote it.
 */
export function situacaoLinha(linha: Linha): { texto: string; tom: Tom; icone: NomeIcone } {
  if (vencida(linha.dias)) return { texto: 'Vencida', tom: 'vermelho', icone: 'alert-circle' };
  if (ativa(linha)) return { texto: 'Ativa', tom: 'verde', icone: 'checkmark-circle' };
  if (linha.status.includes('trial')) return { texto: 'Trial', tom: 'azul', icone: 'time' };
  return { texto: linha.empresa.assinatura_status || 'Sem status', tom: 'cinza', icone: 'help-circle' };
}

/** Opens the WhatsApp app on a chat with whoever answers for the company; empty without a number. */
export function linkConversa(empresa: Empresa): string {
  const { nome, slug, assinatura_status, responsavel_telefone } = empresa;
  const texto = [
    'Olá! Tudo bem? Aqui é da QAV Duzava.',
    '',
    `Estou entrando em contato sobre a empresa ${nome ?? ''}.`,
    `Link: ${linkPublico(slug)}`,
    '',
    `Status: ${assinatura_status || 'sem status'}`,
    `Próxima cobrança: ${dataCobranca(empresa)}`,
  ].join('\n');
  return linkWhatsapp(responsavel_telefone, texto, { app: true });
}
