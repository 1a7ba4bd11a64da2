/*
 * Defines the shortcuts of the administration menu, splits them between the bottom bar and the
 * "more" sheet, and counts what waits behind each. The title of a shortcut is its identity: the
 * split, the counts and the special look of the help entry all look it up. A count goes from
 * quantidadeBadgeAtalho to textoBadge for the eye, while rotuloAcessivel words a count for screen
 * readers.
 */
import { contar } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import type { DashboardAdmin, PendenciasAlertas } from '@/services/admin/painel';
import type { NomeIcone } from '@/ui/Icone';

/**
 * titulo must be unique, because it also serves as the React key of the row and as the key of the
 * count.
 */
export interface AtalhoMenu {
  titulo: string;
  subtitulo: string;
  /** In its place while something waits there: where to find it. */
  ondePendente?: string;
  icone: NomeIcone;
  /** The area's colour. */
  cor: string;
  rota: string;
  /** A shorter label for the bottom bar. */
  rotuloRodape?: string;
}

/**
 * The order here is the order on screen in the sheet, since filtering keeps it. A title changed
 * here must also be changed in NO_RODAPE and in the table of counts, or the shortcut moves to the
 * sheet or loses its badge without an error.
 */
export const atalhosMenu: readonly AtalhoMenu[] = [
  {
    titulo: 'Configurações',
    subtitulo: 'Empresa, visual e regras',
    ondePendente: 'Avaliações em “Landing page”',
    icone: 'settings-outline',
    cor: '#6366f1',
    rota: '/admin-configuracoes',
  },
  {
    titulo: 'Serviços',
    subtitulo: 'Categorias e valores',
    icone: 'briefcase-outline',
    cor: '#2563eb',
    rota: '/admin-servicos',
  },
  {
    titulo: 'Pacotes e Fidelidade',
    rotuloRodape: 'Pacotes',
    subtitulo: 'Créditos, pontos e recompensas',
    icone: 'gift-outline',
    cor: '#7c3aed',
    rota: '/admin-pacotes',
  },
  {
    titulo: 'Produtos',
    subtitulo: 'Estoque e vendas',
    icone: 'cube-outline',
    cor: '#0f766e',
    rota: '/admin-produtos',
  },
  {
    titulo: 'Profissionais',
    subtitulo: 'Equipe e acessos',
    icone: 'people-outline',
    cor: '#8b5cf6',
    rota: '/admin-profissionais',
  },
  {
    titulo: 'Clientes',
    subtitulo: 'Cadastro e histórico',
    icone: 'person-outline',
    cor: '#10b981',
    rota: '/admin-clientes',
  },
  {
    titulo: 'Fichas de avaliação',
    subtitulo: 'Modelos e anamnese',
    icone: 'clipboard-outline',
    cor: '#0e7490',
    rota: '/admin-fichas',
  },
  {
    titulo: 'Campanhas',
    subtitulo: 'Envios e promoções',
    icone: 'megaphone-outline',
    cor: '#f59e0b',
    rota: '/admin-campanhas',
  },
  {
    titulo: 'Cupons e vale-presente',
    subtitulo: 'Descontos e presentes',
    icone: 'pricetags-outline',
    cor: '#db2777',
    rota: '/admin-cupons',
  },
  {
    titulo: 'Duzava',
    subtitulo: 'Visão completa',
    icone: 'calendar-outline',
    cor: '#0891b2',
    rota: '/didura',
  },
  {
    titulo: 'Lista de espera',
    subtitulo: 'Fila e encaixes automáticos',
    icone: 'hourglass-outline',
    cor: '#0e7490',
    rota: '/admin-lista-espera',
  },
  {
    titulo: 'Suporte',
    subtitulo: 'Reporte falhas ou solicite ajuda',
    icone: 'help-buoy-outline',
    cor: '#dc2626',
    rota: '/admin-suporte',
  },
  {
    titulo: 'Financeiro',
    subtitulo: 'Valores e relatórios',
    icone: 'cash-outline',
    cor: '#0f766e',
    rota: '/admin-financeiro',
  },
  {
    titulo: 'Segurança da conta',
    subtitulo: 'Pergunta para recuperar a senha',
    icone: 'shield-checkmark-outline',
    cor: '#0b5cff',
    rota: '/admin-seguranca',
  },
  {
    titulo: 'Primeiros passos',
    subtitulo: 'Assistente Nivi',
    icone: 'sparkles-outline',
    cor: '#19c6a3',
    rota: '/admin-nivi',
  },
];

/**
 * Only membership matters; the order of these titles has no effect on the bar.
 */
const NO_RODAPE = ['Serviços', 'Pacotes e Fidelidade', 'Produtos', 'Duzava', 'Financeiro'];

export const atalhosRodape = atalhosMenu.filter(({ titulo }) => NO_RODAPE.includes(titulo));
/**
 * The exact complement of the bar's list, so a new shortcut lands here unless its title is added
 * to NO_RODAPE, and none can be in both or in neither.
 */
export const atalhosMais = atalhosMenu.filter(({ titulo }) => !NO_RODAPE.includes(titulo));

/** What the badges count. */
export interface FontesBadges {
  /**
   * Both replies may be null, for instance before they arrive; the counts that depend on them then
   * go through numeroSeguro as absent values.
   */
  dashboard: DashboardAdmin | null;
  pendencias: PendenciasAlertas | null;
  vendasProdutosPendentes: number;
}

export function quantidadeBadgeAtalho(atalho: AtalhoMenu, fontes: FontesBadges): number {
  const { dashboard, pendencias, vendasProdutosPendentes } = fontes;
  const hoje = dashboard?.hoje;
  // The whole table is built on each call and one entry is read from it. For "Duzava" the count is
  // today's appointments less those completed, so 8 with 5 completed leave 3; the net total is
  // preferred, even when it is 0, and the other total serves only when it is absent.
  const contagens: Record<string, number> = {
    'Pacotes e Fidelidade': numeroSeguro(dashboard?.pacotes?.pendentes),
    Produtos: numeroSeguro(vendasProdutosPendentes),
    Configurações: numeroSeguro(pendencias?.configuracoes?.avaliacoes_pendentes),
    'Cupons e vale-presente': numeroSeguro(pendencias?.cupons?.vales_aguardando_pagamento),
    'Lista de espera': numeroSeguro(pendencias?.lista_espera?.na_fila),
    Duzava:
      numeroSeguro(hoje?.total_agendamentos_liquido ?? hoje?.total_agendamentos) -
      numeroSeguro(hoje?.total_concluidos),
  };
  // A shortcut without an entry has nothing to count and gives 0. The lower limit matters for the
  // subtraction above, which drops below zero if more were completed than the total holds.
  return Math.max(0, contagens[atalho.titulo] ?? 0);
}

/**
 * Sums the raw counts rather than the badge texts, so a row showing "99+" still adds its full
 * number.
 */
export const totalBadgesMais = (fontes: FontesBadges): number =>
  atalhosMais.reduce((soma, atalho) => soma + quantidadeBadgeAtalho(atalho, fontes), 0);

/** What a badge shows; undefined when there is none. */
export function textoBadge(quantidade: number): string | undefined {
  if (quantidade <= 0) return undefined;
  // 99 is still shown as it is, and 100 becomes "99+", which keeps the badge narrow.
  return quantidade > 99 ? '99+' : String(Math.trunc(quantidade));
}

/**
 * Any missing step on the way to the alert gives false, so an unread dashboard raises no warning.
 */
export const temAlertaFinanceiro = (dashboard: DashboardAdmin | null): boolean =>
  !!dashboard?.financeiro_executivo?.alertas?.financeiro;

/**
 * The alert takes precedence over the count: with both, only the financial warning is spoken. With
 * neither, the label stays unchanged.
 */
export function rotuloAcessivel(rotulo: string, quantidade: number, alerta = false): string {
  if (alerta) return `${rotulo}, há pendência financeira vencendo hoje ou vencida`;
  return quantidade > 0 ? `${rotulo}, ${contar(quantidade, 'pendência')}` : rotulo;
}
