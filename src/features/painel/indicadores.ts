/*
 * Derives the panel's figures from two replies, the dashboard and the finance report, either of
 * which may be null. calcularFiguras settles for each figure which field wins and what replaces
 * it, and records which replies were available. montarIndicadores then formats those numbers into
 * cards and uses the two flags to show a dash where a 0 would be misleading. distribuicaoStatus
 * works apart from them, straight from the dashboard, and shares out the teeth of the status comb.
 */
import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { RelatorioFinanceiro } from '@/services/admin/financeiro';
import type { DashboardAdmin } from '@/services/admin/painel';
import type { NomeIcone } from '@/ui/Icone';

import { DESCONHECIDO, diaDoValor, formatarContagem, formatarPercentual, primeiroPresente } from './formatos';
import type { IntervaloDashboard } from './periodos';

/**
 * Compared after trimming and lowercasing, so the entries must stay in lower case. An account with
 * a status outside this list adds nothing to the sum.
 */
const ABERTAS = ['pendente', 'parcial', 'vencido'];

type Registro = Record<string, unknown>;
/**
 * Arrays are refused as well, since typeof calls them objects too and reading named totals from
 * one would find nothing.
 */
const objeto = (valor: unknown): Registro | null =>
  valor && typeof valor === 'object' && !Array.isArray(valor) ? (valor as Registro) : null;

/** What is still to be received of the accounts that fall due in the period. */
export function contasReceberAbertas(contas: unknown, { inicio, fim }: IntervaloDashboard): number {
  if (!Array.isArray(contas)) return 0;
  return contas.reduce((soma: number, conta: Registro) => {
    // Dates are compared as text, which follows the calendar as long as inicio and fim are
    // YYYY-MM-DD too. Both ends belong to the period, and an account without a readable date is
    // left out.
    const vencimento = diaDoValor(conta.data_vencimento);
    // An account without a status counts as "pendente", and therefore as open.
    const status = String(conta.status || 'pendente')
      .trim()
      .toLowerCase();
    if (!vencimento || vencimento < inicio || vencimento > fim || !ABERTAS.includes(status)) return soma;
    // Of 100 with 30 received, 70 remain. One that received more than its total adds 0, so it
    // can't lower what the others still owe.
    return soma + Math.max(0, numeroSeguro(conta.valor_total) - numeroSeguro(conta.valor_recebido));
  }, 0);
}

/** Every figure that the page shows, from the two replies of the period. */
export function calcularFiguras(
  dashboard: DashboardAdmin | null,
  financeiro: RelatorioFinanceiro | null,
  intervalo: IntervaloDashboard,
) {
  const mes = dashboard?.mes ?? {};
  const gestao = dashboard?.gestao ?? {};
  // The first of the two blocks that is a real object wins. When neither is, the finance reply
  // counts as unavailable, even if its resumo arrived, and doFinanceiro gives 0 for all its
  // figures.
  const bloco = objeto(financeiro?.financeiro) ?? objeto(financeiro?.resumo_web);
  const totais = objeto(bloco?.totais) ?? {};
  const resumo = objeto(financeiro?.resumo) ?? {};
  const financeiroDisponivel = bloco !== null;
  /** Money that only the finance reply knows. */
  const doFinanceiro = (...valores: unknown[]) => (financeiroDisponivel ? primeiroPresente(...valores) : 0);

  const faturamentoPrevisto = primeiroPresente(mes.valor_previsto_liquido, mes.valor_previsto);
  // A completed value of 0 in the dashboard is kept; only an absent one falls back to the finance
  // totals.
  const faturadoLiquido = primeiroPresente(
    mes.valor_concluido,
    doFinanceiro(totais.faturamento_bruto, totais.receita_bruta),
  );
  const cancelados = numeroSeguro(mes.total_cancelados);
  const bruto = numeroSeguro(mes.total_agendamentos_bruto);
  // Unlike the fallbacks with primeiroPresente, a 0 here also moves on to the second field. The
  // result divides the average ticket below.
  const concluidos = numeroSeguro(mes.total_transacoes_realizadas) || numeroSeguro(mes.total_concluidos);
  const agendamentosValidos = primeiroPresente(mes.total_agendamentos, mes.total_agendamentos_liquido);

  // The order of the arguments given to doFinanceiro is the order of preference. semConcluir is 0
  // when the completed total is absent, as otherwise every appointment would seem forgotten; with
  // 20 valid and 17 completed it is 3. A missing or zero cancellation rate is worked out from the
  // counts: 3 cancelled of 40 give 7.5. Each division is guarded against a zero divisor.
  return {
    agendamentosValidos,
    semConcluir:
      mes.total_concluidos == null
        ? 0
        : Math.max(0, agendamentosValidos - numeroSeguro(mes.total_concluidos)),
    /** False while the period's dashboard could not be read: its figures are unknown, not zero. */
    dashboardDisponivel: dashboard !== null,
    clientesNovos: numeroSeguro(mes.clientes_novos),
    faturamentoPrevisto,
    financeiroDisponivel,
    faturadoLiquido,
    /** What was invoiced, from whichever reply came. */
    textoFaturado: dashboard || financeiroDisponivel ? formatarMoeda(faturadoLiquido) : DESCONHECIDO,
    recebidoPeriodo: doFinanceiro(resumo.recebido_periodo, totais.receita_recebida),
    aReceberAberto: doFinanceiro(
      resumo.a_receber_em_aberto,
      resumo.em_aberto,
      totais.previsto_receber,
      contasReceberAbertas(financeiro?.contas_receber, intervalo),
    ),
    previstoDidura: doFinanceiro(resumo.a_receber_previsto_didura),
    saldoCaixa: doFinanceiro(
      totais.saldo_em_caixa_geral,
      totais.saldo_em_caixa,
      totais.caixa_liquido,
      resumo.caixa_liquido,
    ),
    taxaRetorno: primeiroPresente(gestao.taxa_retorno_periodo, gestao.taxa_retorno_mes),
    ocupacaoPeriodo: primeiroPresente(gestao.ocupacao_periodo_percentual, gestao.ocupacao_hoje_percentual),
    cancelados,
    taxaCancelamento: numeroSeguro(mes.taxa_cancelamento) || (bruto > 0 ? (cancelados / bruto) * 100 : 0),
    realizacaoPrevisto:
      faturamentoPrevisto > 0 ? Math.min(100, Math.max(0, (faturadoLiquido / faturamentoPrevisto) * 100)) : 0,
    ticketMedioServicos: concluidos > 0 ? numeroSeguro(mes.valor_concluido_servicos) / concluidos : 0,
    valorCancelado: numeroSeguro(mes.valor_cancelado),
  };
}

/**
 * Inferred from the returned object, so a figure added there reaches the cards without a second
 * declaration.
 */
export type Figuras = ReturnType<typeof calcularFiguras>;

/**
 * The period's statuses as a comb. Of few appointments each has teeth of its own; many share twenty. What
 * there is always shows, and the rest of the comb stays empty.
 */
export function distribuicaoStatus(dashboard: DashboardAdmin | null) {
  const mes = dashboard?.mes ?? {};
  const contagem = (valor: unknown) => Math.max(0, Math.trunc(numeroSeguro(valor)));
  // Waiting, confirmed, cancelled: quantidades and partes share this order, and whoever draws the
  // comb must follow it.
  const quantidades = [mes.aguardando_confirmacao, mes.total_confirmados, mes.total_cancelados].map(contagem);
  const soma = quantidades.reduce((a, b) => a + b, 0);
  // At least 1, so that the divisions below hold for an empty period, and at least the sum of the
  // three, in case the gross total is missing or smaller.
  const total = Math.max(1, contagem(mes.total_agendamentos_bruto), soma);
  // Up to 20 appointments the comb is a multiple of the total with at least 12 teeth: 5
  // appointments give 3 teeth each, 15 in all, and 1 gives 12. From 21 on there are 20 teeth to
  // share.
  const dentes = total > 20 ? 20 : Math.ceil(12 / total) * total;
  const partes = quantidades.map((n) => (n > 0 ? Math.max(1, Math.round((n / total) * dentes)) : 0));
  // Rounding and the minimum of one tooth can overshoot. With 1, 1 and 198 of 200 the parts are 1,
  // 1 and 20, which is 2 too many for 20 teeth; the largest part gives them up and becomes 18, so
  // the small ones stay visible.
  const excesso = Math.max(0, partes.reduce((a, b) => a + b, 0) - dentes);
  partes[partes.indexOf(Math.max(...partes))]! -= excesso;
  return { quantidades, partes, dentes };
}

export type TomIndicador = 'primary' | 'success' | 'warning' | 'danger' | 'default';

export interface Indicador {
  label: string;
  value: string;
  hint: string;
  icon: NomeIcone;
  tone: TomIndicador;
  rota: string;
}

/**
 * The label of the period is also compared with the exact text "Mês passado", which turns on the
 * hint about unfinished appointments. Rewording that label where it is defined means changing it
 * here too.
 */
export function montarIndicadores(f: Figuras, rotulo: string): Indicador[] {
  // The amounts were already set to 0 when the finance reply was unusable, so only the flag can
  // tell that 0 from a real one.
  const dinheiro = (valor: number) => (f.financeiroDisponivel ? formatarMoeda(valor) : DESCONHECIDO);
  const lido = (texto: string) => (f.dashboardDisponivel ? texto : DESCONHECIDO);
  // The month is over: they count for no money, and for no commission.
  const esquecidos = rotulo === 'Mês passado' && f.semConcluir > 0;
  return [
    {
      label: 'Diduramentos válidos',
      value: lido(formatarContagem(f.agendamentosValidos)),
      hint: `${rotulo} · ${esquecidos ? `${formatarContagem(f.semConcluir)} sem concluir` : 'pela data agendada'}`,
      icon: 'time-outline',
      tone: 'primary',
      rota: '/didura',
    },
    {
      label: 'Novos clientes',
      value: lido(formatarContagem(f.clientesNovos)),
      hint: `${rotulo} · retorno ${lido(formatarPercentual(f.taxaRetorno))}`,
      icon: 'person-add-outline',
      tone: 'default',
      rota: '/admin-clientes',
    },
    {
      label: 'Faturamento previsto',
      value: lido(formatarMoeda(f.faturamentoPrevisto)),
      hint: `${rotulo} · agenda prevista`,
      icon: 'calendar-outline',
      tone: 'default',
      rota: '/didura',
    },
    {
      label: 'Faturado líquido',
      value: dinheiro(f.faturadoLiquido),
      hint: `${rotulo} · após descontos, antes das despesas`,
      icon: 'receipt-outline',
      tone: 'default',
      rota: '/admin-financeiro',
    },
    {
      label: 'Recebido',
      value: dinheiro(f.recebidoPeriodo),
      hint: `${rotulo} · dinheiro efetivamente recebido`,
      icon: 'cash-outline',
      tone: 'success',
      rota: '/admin-financeiro',
    },
    {
      label: 'A receber',
      value: dinheiro(f.aReceberAberto),
      hint: `${rotulo} · contas, fiado e cartão em aberto`,
      icon: 'hourglass-outline',
      tone: 'warning',
      rota: '/admin-financeiro',
    },
    {
      label: 'Previsto na agenda',
      value: dinheiro(f.previstoDidura),
      hint: `${rotulo} · agendado, ainda não realizado`,
      icon: 'calendar-number-outline',
      tone: 'default',
      rota: '/admin-financeiro',
    },
    {
      label: 'Saldo em caixa',
      value: dinheiro(f.saldoCaixa),
      hint: 'Posição atual consolidada · não muda com o filtro',
      icon: 'wallet-outline',
      tone: f.saldoCaixa < 0 ? 'danger' : 'default',
      rota: '/admin-financeiro',
    },
  ];
}
