/*
 * Turns the dashboard and the figures already derived from it into three lists of card contents,
 * all formatted text. Amounts and counts read straight from the dashboard go through a helper that
 * accepts missing values; those in `f` are formatted directly. A null dashboard still gives full
 * lists, so the number of cards doesn't change with the data. An entry with a `rota` becomes a
 * card that opens that screen.
 */
import { formatarMoeda } from '@/lib/dinheiro';
import type { DashboardAdmin } from '@/services/admin/painel';

import type { Figura } from './CartaoFigura';
import { formatarContagem, formatarPercentual, numeroSeguro } from './formatos';
import type { Figuras } from './indicadores';

/**
 * For amounts that may be missing or not be numbers: `numeroSeguro` comes first, so
 * `formatarMoeda` isn't handed the raw value.
 */
const dinheiro = (valor: unknown) => formatarMoeda(numeroSeguro(valor));

/**
 * The top service is the first of the ranking as it arrives, unsorted here. `||` rather than `??`
 * makes an empty name a dash too.
 */
export const leituraRapida = (dashboard: DashboardAdmin | null, f: Figuras): Figura[] => [
  {
    label: '💰 Ticket médio de serviços',
    value: formatarMoeda(f.ticketMedioServicos),
    hint: 'Produção dos serviços / atendimentos concluídos',
  },
  {
    label: '🏆 Serviço destaque',
    value: dashboard?.top_servicos?.[0]?.nome || '-',
    hint: 'Maior volume no ranking atual',
    texto: true,
  },
  {
    label: '🎂 Aniversariantes',
    value: String(dashboard?.aniversariantes_mes?.length ?? 0),
    hint: 'Clientes para campanha no período',
    rota: '/admin-campanhas',
  },
  {
    label: '📆 Faturado líquido no período',
    value: formatarMoeda(f.faturadoLiquido),
    hint: 'Toque para financeiro',
    rota: '/admin-financeiro',
  },
  {
    label: '🛒 Produtos no período',
    value: dinheiro(dashboard?.produtos?.mes?.receita),
    hint: 'Faturamento de vendas confirmadas',
    rota: '/admin-produtos',
  },
];

export function saudeNegocio(dashboard: DashboardAdmin | null, f: Figuras): Figura[] {
  // The empty object lets each field below be read without a check of its own; a missing day or
  // hour then shows as a dash.
  const gestao = dashboard?.gestao ?? {};
  return [
    {
      label: 'Ocupação no período',
      value: formatarPercentual(f.ocupacaoPeriodo),
      hint: 'Minutos agendados sobre a jornada',
    },
    {
      label: 'Taxa de retorno',
      value: formatarPercentual(f.taxaRetorno),
      hint: 'Clientes atendidos no período com histórico',
    },
    {
      label: 'Sem retorno há 45+ dias (atual)',
      value: formatarContagem(gestao.clientes_sem_retorno_45d),
      hint: 'Situação atual da base para recuperação',
      rota: '/admin-campanhas',
    },
    {
      label: 'Dia mais procurado',
      value: gestao.dia_mais_forte || '-',
      hint: 'Maior volume de agendas no período',
    },
    {
      label: 'Horário mais procurado',
      value: gestao.horario_mais_forte || '-',
      hint: 'Faixa com maior concentração de agendas',
    },
  ];
}

export function desempenhoPacotes(dashboard: DashboardAdmin | null): Figura[] {
  const pacotes = dashboard?.pacotes ?? {};
  // `mes` holds the chosen period's numbers, while the fields directly on `pacotes` tell how
  // things stand now, as the labels say.
  const periodo = pacotes.mes ?? {};
  // Revenue and sales count appear in the first two cards with their places swapped: the value of
  // one is the hint of the other.
  return [
    {
      label: 'Receita de pacotes no período',
      value: dinheiro(periodo.receita),
      hint: `${formatarContagem(periodo.vendas)} venda(s) recebida(s)`,
    },
    {
      label: 'Pacotes vendidos no período',
      value: formatarContagem(periodo.vendas),
      hint: `${dinheiro(periodo.receita)} recebidos`,
    },
    {
      label: 'Créditos usados no período',
      value: formatarContagem(periodo.creditos_consumidos),
      hint: `${dinheiro(periodo.valor_rateado_consumido)} atribuídos`,
    },
    {
      label: 'Pacotes ativos agora',
      value: formatarContagem(pacotes.ativos),
      hint: `${formatarContagem(pacotes.clientes_ativos)} cliente(s) com pacote`,
    },
    {
      label: 'Pagamentos pendentes agora',
      value: formatarContagem(pacotes.pendentes),
      hint: `${dinheiro(pacotes.valor_pendente)} a receber`,
      rota: '/admin-financeiro',
    },
  ];
}
