/*
 * Turns the dashboard and the company list into what the first tab shows: texts, numbers, tones
 * and the request behind a tap. Everything here is computed from the arguments, with no state and
 * no calls to the server. Groups of the dashboard are read with optional access and their values
 * pass through numeroSeguro, so a group the server leaves out doesn't break the screen. Functions
 * that depend on the time take it as agora, which keeps one screen on one instant and lets the
 * tests fix it.
 */
import { DIAS_SEMANA, lerDataHora, MESES } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import { comMaiuscula, contar } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import type { DashboardDono, EmpresaDono } from '@/services/dono/empresas';
import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

import type { PedidoAba } from '../contexto';

/**
 * The target of a tap as irPara receives it here: a tab and its details, without chave.
 */
type Pedido = Omit<PedidoAba, 'chave'>;

/**
 * Seven times 24 hours, so the window slides with the clock and doesn't start at midnight.
 */
const SETE_DIAS_MS = 604_800_000;

/** The newest companies of the last seven days, five at most. */
export function novasEmpresas(empresas: readonly EmpresaDono[], agora: Date): EmpresaDono[] {
  // The limit itself still counts. At 10:07 on March 18 it is 10:07 on March 11: a company from
  // 11:07 that day stays, one from 10:06 goes.
  const limite = agora.getTime() - SETE_DIAS_MS;
  // An absent or unreadable date becomes -Infinity and never passes. The sort compares the dates
  // as text, which works because they are written year first; a date without a time comes after
  // those of the same day that have one. filter has already made a new array, so sorting in place
  // leaves the caller's list alone.
  return empresas
    .filter(({ criado_em }) => (lerDataHora(criado_em)?.getTime() ?? -Infinity) >= limite)
    .sort((a, b) => (String(a.criado_em) < String(b.criado_em) ? 1 : -1))
    .slice(0, 5);
}

export function saudacao(nome: string, agora: Date): string {
  const hora = agora.getHours();
  // Each bound belongs to the later greeting: 11 is still "Bom dia", 12 is "Boa tarde" and 18 is
  // "Boa noite". The hours after midnight count as morning.
  const palavra = hora < 12 ? 'Bom dia' : hora < 18 ? 'Boa tarde' : 'Boa noite';
  // Only the first word of the name is used. An empty name, or one that starts with a space, has
  // an empty first piece and gets "Administrador".
  return `${palavra}, ${nome.split(/\s+/)[0] || 'Administrador'}`;
}

/** "Quarta-feira, 17 de dezembro". */
export function dataPorExtenso(agora: Date): string {
  // Both lists are indexed the way Date counts, so DIAS_SEMANA has to begin with Sunday and MESES
  // with January.
  const semana = DIAS_SEMANA[agora.getDay()]!;
  const dia = String(agora.getDate()).padStart(2, '0');
  return `${comMaiuscula(semana)}, ${dia} de ${MESES[agora.getMonth()]}`;
}

/** How much of a free trial is left. */
export function prazoTrial(diasRestantes: unknown): { texto: string; tom: Tom } {
  // The value may come as text: '0' has to become the number 0 for the strict comparison below to
  // find it.
  const dias = numeroSeguro(diasRestantes);
  // The sign is turned for the text, so -2 reads "Venceu há 2 dia(s)".
  if (dias < 0) return { texto: `Venceu há ${-dias} dia(s)`, tom: 'vermelho' };
  if (dias === 0) return { texto: 'Vence hoje', tom: 'vermelho' };
  return { texto: `Faltam ${dias} dia(s)`, tom: dias <= 3 ? 'ambar' : 'ciano' };
}

/** What the partners have asked for: the amount, or how many requests where it didn't come. */
export function textoRepasses({ comissoes }: DashboardDono): string {
  // The amount wins whenever it is above zero. Without it, 2 open requests read "2 pedidos abertos
  // pelos parceiros."
  const valor = numeroSeguro(comissoes?.comissoes_em_solicitacao);
  if (valor > 0) return `${formatarMoeda(valor)} pedidos pelos parceiros.`;
  return `${contar(numeroSeguro(comissoes?.solicitacoes_abertas), 'pedido aberto', 'pedidos abertos')} pelos parceiros.`;
}

/**
 * What one tile shows. Without a pedido the tile is for reading only.
 */
interface Indicador {
  rotulo: string;
  valor: string;
  dica: string;
  icone: NomeIcone;
  tom: Tom;
  pedido?: Pedido;
}

const indicador = (
  rotulo: string,
  valor: string,
  dica: string,
  [icone, tom]: [NomeIcone, Tom],
  pedido?: Pedido,
): Indicador => ({ rotulo, valor, dica, icone, tom, pedido });

const contagem = (valor: unknown) => String(numeroSeguro(valor));
const moeda = (valor: unknown) => formatarMoeda(numeroSeguro(valor));
/**
 * Colour is kept for figures that ask for something: 2 trials ending today get the given tone, 0
 * stays grey.
 */
const quandoHa = (valor: unknown, tom: Tom): Tom => (numeroSeguro(valor) ? tom : 'cinza');

/** The figures of the web's own console, each with the tab that it opens. */
export function indicadores(dashboard: DashboardDono): Indicador[] {
  const { empresas, assinaturas, trials, pagamentos, comissoes } = dashboard;
  // With ?? a zero from trials stands: trial_total 0 beside trial 4 shows 0. Only an absent total
  // falls back to the subscriptions' figure.
  const emTeste = trials?.trial_total ?? assinaturas?.trial;
  // Here || is needed, as a zero must also give way: 0 in the first field and '150' in the second
  // show R$ 150,00.
  const repasses = numeroSeguro(comissoes?.solicitacoes_pagas_mes) || comissoes?.comissoes_pagas_mes;
  const hoje = trials?.trial_vence_hoje;
  const vencidos = trials?.trial_vencidos;
  // prettier-ignore
  return [
    indicador('Empresas', contagem(empresas?.total_empresas), 'Total cadastrado', ['business-outline', 'ciano'], { aba: 'empresas' }),
    indicador('Ativas', contagem(assinaturas?.ativas), 'Assinaturas em dia', ['checkmark-circle-outline', 'esmeralda'], { aba: 'empresas', filtroStatus: 'ativa' }),
    indicador('Trial ativo', contagem(emTeste), 'Ainda em teste', ['hourglass-outline', 'ciano'], { aba: 'empresas', filtroStatus: 'trial' }),
    indicador('Trial vence hoje', contagem(hoje), 'Contato imediato', ['alarm-outline', quandoHa(hoje, 'ambar')]),
    indicador('Vence em 3 dias', contagem(trials?.trial_vence_3_dias), 'Acompanhar conversão', ['calendar-outline', 'cinza']),
    indicador('Trial vencido', contagem(vencidos), 'Próxima cobrança', ['alert-circle-outline', quandoHa(vencidos, 'vermelho')]),
    indicador('Receita do mês', moeda(pagamentos?.receita_mes), 'Pagamentos de clientes confirmados', ['trending-up-outline', 'esmeralda']),
    indicador('Pagamentos confirmados', contagem(pagamentos?.confirmados), 'Clientes pagos no período', ['card-outline', 'esmeralda']),
    indicador('Comissões abertas', moeda(comissoes?.comissoes_abertas), 'A pagar a parceiros', ['people-outline', 'violeta'], { aba: 'comercial', sub: 'comissoes' }),
    indicador('Repasses do mês', moeda(repasses), 'Comissões pagas a parceiros', ['wallet-outline', 'violeta'], { aba: 'comercial', sub: 'repasses' }),
  ];
}

/** What the platform itself has to collect: title, text, how many, tone. */
export const prioridades = ({ trials, pagamentos }: DashboardDono): [string, string, number, Tom][] => [
  [
    'Converter trials',
    'Fale com empresas antes do fim do período grátis.',
    numeroSeguro(trials?.trial_total),
    'ciano',
  ],
  [
    'Pagamentos pendentes',
    'Cobranças Pix aguardando confirmação.',
    numeroSeguro(pagamentos?.pendente),
    'ambar',
  ],
  [
    'Pagamentos vencidos',
    'Empresas que exigem cobrança ativa.',
    numeroSeguro(pagamentos?.vencido),
    'vermelho',
  ],
];
