/*
 * Reads the administrator's panel from the service and reports back which news the user has seen.
 * The calls go through the one `chamar` made here, each with a company slug and a session token.
 * The dashboard reply is made a record, and its ranking lists then get their picture addresses
 * rewritten. News runs in two steps: one call fetches the next unseen item and puts it in a fixed
 * shape, and its `id` later goes back to mark it as seen.
 */
import { segmento } from '@/services/nucleo/moduloApi';
import { comoRegistro } from '@/services/nucleo/respostas';

import { criarChamada, normalizarSlug, tentar, type Marcador, type Numerico } from './chamada';
import { listaComFotosOuNulo, normalizarUrlComunicacao } from './imagens';

const chamar = criarChamada({ financeiro: 'valor', itens: 'simples' });

interface ItemRanking {
  id?: number;
  nome?: string | null;
  foto_url?: string | null;
  quantidade?: Numerico;
  total?: Numerico;
}

export type TopServico = ItemRanking & { creditos_pacote?: Numerico };
export type TopCliente = ItemRanking & { telefone?: string | null };
export type TopProduto = ItemRanking & { produto_nome?: string | null; categoria?: string | null };

/**
 * Leaves out `quantidade` and `total` because professionals are ranked with figures of their own,
 * so shared ranking code can't count on those two here.
 */
export interface TopProfissional extends Omit<ItemRanking, 'quantidade' | 'total'> {
  atendimentos?: Numerico;
  atendimentos_pacote?: Numerico;
  ticket_medio?: Numerico;
  valor_realizado?: Numerico;
}

/** A product sale that waits for confirmation. */
export interface VendaProdutoPendente {
  id?: number;
  produto_nome?: string | null;
  quantidade?: Numerico;
  cliente_nome?: string | null;
  data_agendamento?: string | null;
  hora_agendamento?: string | null;
  valor_total?: Numerico;
}

/** The company's figures of a period. */
export interface DashboardAdmin {
  /** The chosen period, whatever its length. */
  mes?: {
    total_agendamentos?: Numerico;
    total_agendamentos_liquido?: Numerico;
    total_agendamentos_bruto?: Numerico;
    total_confirmados?: Numerico;
    aguardando_confirmacao?: Numerico;
    total_cancelados?: Numerico;
    total_concluidos?: Numerico;
    total_transacoes_realizadas?: Numerico;
    valor_previsto_liquido?: Numerico;
    valor_previsto?: Numerico;
    valor_concluido?: Numerico;
    valor_concluido_servicos?: Numerico;
    valor_cancelado?: Numerico;
    taxa_cancelamento?: Numerico;
    clientes_novos?: Numerico;
  } | null;
  hoje?: {
    total_agendamentos_liquido?: Numerico;
    total_agendamentos?: Numerico;
    total_concluidos?: Numerico;
  } | null;
  gestao?: {
    clientes_atendidos_periodo?: Numerico;
    clientes_atendidos_mes?: Numerico;
    taxa_retorno_periodo?: Numerico;
    taxa_retorno_mes?: Numerico;
    minutos_disponiveis_periodo?: Numerico;
    minutos_disponiveis_hoje?: Numerico;
    ocupacao_periodo_percentual?: Numerico;
    ocupacao_hoje_percentual?: Numerico;
    clientes_sem_retorno_45d?: Numerico;
    dia_mais_forte?: string | null;
    horario_mais_forte?: string | null;
  } | null;
  pacotes?: {
    ativos?: Numerico;
    clientes_ativos?: Numerico;
    pendentes?: Numerico;
    valor_pendente?: Numerico;
    mes?: {
      vendas?: Numerico;
      receita?: Numerico;
      creditos_consumidos?: Numerico;
      valor_rateado_consumido?: Numerico;
    } | null;
  } | null;
  produtos?: {
    mes?: { receita?: Numerico } | null;
    /**
     * Pending sales can arrive here or in the top-level `vendas_produtos_pendentes`.
     * `buscarDashboardAdminMobile` merges neither into the other, so a reader has to choose
     * between them.
     */
    vendas_pendentes?: VendaProdutoPendente[] | null;
    top_produtos?: TopProduto[] | null;
  } | null;
  financeiro_executivo?: { alertas?: { financeiro?: Marcador } | null } | null;
  top_servicos?: TopServico[];
  top_clientes?: TopCliente[];
  top_profissionais?: TopProfissional[];
  top_produtos?: TopProduto[];
  aniversariantes_mes?:
    { id?: number; nome?: string | null; telefone?: string | null; data_nascimento?: string | null }[] | null;
  vendas_produtos_pendentes?: VendaProdutoPendente[] | null;
}

/** What waits for the administrator in other areas. */
export interface PendenciasAlertas {
  configuracoes?: { avaliacoes_pendentes?: Numerico } | null;
  cupons?: { vales_aguardando_pagamento?: Numerico } | null;
  lista_espera?: { na_fila?: Numerico } | null;
}

/** News from the platform to the people who use the panel. */
export interface ComunicacaoSistema {
  id: number;
  tipo: 'anuncio' | 'atualizacao';
  titulo?: string | null;
  subtitulo?: string | null;
  conteudo?: string | null;
  /**
   * Trimmed, non-empty texts; an empty array when the reply has no list.
   */
  itens: string[];
  imagem_url: string | null;
  link_url?: string | null;
  link_rotulo?: string | null;
  versao?: string | null;
  publicado_em?: string | null;
}

/**
 * A null or empty date reaches `chamar` as undefined, just like a date that was left out.
 */
export async function buscarDashboardAdminMobile(
  slug: string,
  token: string,
  { data_inicio, data_fim }: { data_inicio?: string | null; data_fim?: string | null } = {},
): Promise<DashboardAdmin> {
  const dados = comoRegistro<DashboardAdmin>(
    await chamar(slug, token, 'dashboard', {
      params: { data_inicio: data_inicio || undefined, data_fim: data_fim || undefined },
    }),
  );
  // The spread comes first so that the rewritten lists replace the raw ones. `produtos` is rebuilt
  // only when it has a value: spreading null or undefined adds nothing, so a null group stays
  // null.
  return {
    ...dados,
    top_servicos: listaComFotosOuNulo(slug, dados.top_servicos, 'servicos'),
    top_clientes: listaComFotosOuNulo(slug, dados.top_clientes, 'clientes'),
    top_profissionais: listaComFotosOuNulo(slug, dados.top_profissionais, 'profissionais'),
    top_produtos: listaComFotosOuNulo(slug, dados.top_produtos, 'produtos'),
    ...(dados.produtos && {
      produtos: {
        ...dados.produtos,
        top_produtos: listaComFotosOuNulo(slug, dados.produtos.top_produtos, 'produtos'),
      },
    }),
  };
}

export const buscarPendenciasAlertasAdminMobile = (slug: string, token: string) =>
  chamar<PendenciasAlertas>(slug, token, 'pendencias-alertas');

/**
 * Both news calls must name this area; the dashboard and alert calls leave `area` out.
 */
const COMUNICACOES = 'mobile-atualizacoes';

/** The next communication that this user hasn't seen in the app. */
export async function buscarComunicacaoPendenteAdminMobile(
  slug: string,
  token: string,
): Promise<ComunicacaoSistema | null> {
  const resposta = await chamar<{ atualizacao?: Record<string, unknown> | null } | null>(
    slug,
    token,
    'proxima',
    { area: COMUNICACOES, params: { canal: 'app' } },
  );
  const comunicacao = resposta?.atualizacao;
  // An item without an id couldn't be marked as seen later, so it counts as no news at all.
  if (!comunicacao?.id) return null;
  const itens = Array.isArray(comunicacao.itens) ? comunicacao.itens : [];
  // The cast checks nothing; only the three fields after the spread are put in order, and the
  // others pass as they came. A `tipo` other than "anuncio" becomes "atualizacao", and itens like
  // [" Novo ", null, 3] become ["Novo", "3"].
  return {
    ...(comunicacao as unknown as ComunicacaoSistema),
    tipo: comunicacao.tipo === 'anuncio' ? 'anuncio' : 'atualizacao',
    itens: itens.map((item) => String(item ?? '').trim()).filter(Boolean),
    imagem_url: normalizarUrlComunicacao(comunicacao.imagem_url) || null,
  };
}

export const marcarComunicacaoVisualizadaAdminMobile = (
  slug: string,
  token: string,
  comunicacaoId: Numerico | undefined,
): Promise<{ success: boolean }> =>
  tentar(async () => {
    // Called only for its check: a blank slug throws before the id is looked at.
    normalizarSlug(slug);
    // Text such as "12" becomes 12, while undefined or "abc" becomes 0. The next line then refuses
    // 0, negatives and fractions such as 2.5.
    const id = Number(comunicacaoId) || 0;
    if (!Number.isInteger(id) || id <= 0) throw new Error('Comunicacao invalida.');
    const resposta = await chamar<{ success?: boolean } | null>(slug, token, `${segmento(id)}/visualizar`, {
      area: COMUNICACOES,
      metodo: 'POST',
      corpo: { canal: 'app' },
      leSucesso: true,
    });
    // Only an explicit false counts as failure; an empty reply, or one without `success`, counts
    // as done.
    return { success: resposta?.success !== false };
  });
