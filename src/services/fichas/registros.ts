/** The evaluation forms' records, as they travel. */

export interface SessaoFichas {
  slug: string;
  token: string;
  /** Exactly "profissional" takes the professional's own paths. */
  perfil: string;
}

export type TipoPergunta =
  'texto_curto' | 'texto_longo' | 'sim_nao' | 'selecao_unica' | 'selecao_multipla' | 'numero' | 'data';

export const TIPOS_PERGUNTA_FICHA: readonly { key: TipoPergunta; label: string }[] = [
  { key: 'texto_curto', label: 'Texto curto' },
  { key: 'texto_longo', label: 'Texto longo' },
  { key: 'sim_nao', label: 'Sim / Não' },
  { key: 'selecao_unica', label: 'Seleção única' },
  { key: 'selecao_multipla', label: 'Múltipla seleção' },
  { key: 'numero', label: 'Número' },
  { key: 'data', label: 'Data' },
];

export interface PerguntaFicha {
  /** Null for a question that a save of the model adds. */
  id: number | null;
  titulo: string;
  ajuda: string;
  /** A type that this app doesn't know is kept as it came. */
  tipo: TipoPergunta | (string & {});
  obrigatoria: boolean;
  opcoes: string[];
}

export type FotosModo = 'nao' | 'opcional' | 'obrigatoria';

export interface ModeloFicha {
  id: number;
  nome: string;
  descricao?: string | null;
  /** Null means no expiry. */
  validade_dias: number | string | null;
  fotos_modo: FotosModo;
  fotos_minimo: number | string | null;
  observacoes_gerais?: string | null;
  ativo: boolean;
  /** Null for the service's own time. */
  avaliacao_duracao_minutos: number | null;
  /** 0 is free; null for the service's own price. */
  avaliacao_valor: number | null;
  avaliacao_abater: boolean;
  /** Only the full model carries its questions. */
  perguntas?: PerguntaFicha[];
  total_perguntas?: number;
  total_servicos?: number;
  total_fichas?: number;
}

/** What a save of a model sends. */
export type DadosModeloFicha = Required<
  Omit<ModeloFicha, 'id' | 'total_perguntas' | 'total_servicos' | 'total_fichas'>
>;

export type ExigenciaAvaliacao = 'nenhuma' | 'recomendada' | 'obrigatoria';

export interface ExigenciaServico {
  avaliacao_exigencia: ExigenciaAvaliacao;
  ficha_modelo_id: number | null;
  servico_avaliacao_id: number | null;
}

export interface ConfiguracaoFichaServico extends ExigenciaServico {
  servico_id: number;
  servico_nome: string;
  categoria_id?: number | null;
  categoria_nome?: string | null;
  duracao_minutos?: number | null;
  preco?: number | null;
  foto_url?: string | null;
  ativo: boolean;
  modelo_nome?: string | null;
  avaliacao_duracao_efetiva?: number | null;
  avaliacao_valor_efetivo?: number | null;
  avaliacao_abater?: boolean;
}

/** Question id as text -> answer. A list for "selecao_multipla", a text for every other type. */
export type RespostasFicha = Record<string, string | string[]>;

export interface FotoFicha {
  id: number;
}

export type ResultadoFicha = 'aprovado' | 'necessita_preparo' | 'nao_recomendado' | 'aguardando_cliente';

export const RESULTADOS_FICHA: Readonly<
  Record<ResultadoFicha, { rotulo: string; curto: string; cor: string; fundo: string }>
> = {
  aprovado: { rotulo: 'Aprovado para o serviço', curto: 'Aprovado', cor: '#047857', fundo: '#ecfdf5' },
  necessita_preparo: {
    rotulo: 'Necessita tratamento / preparação',
    curto: 'Necessita preparo',
    cor: '#b45309',
    fundo: '#fffbeb',
  },
  nao_recomendado: { rotulo: 'Não recomendado', curto: 'Não recomendado', cor: '#b91c1c', fundo: '#fef2f2' },
  aguardando_cliente: {
    rotulo: 'Aguardando decisão do cliente',
    curto: 'Aguardando cliente',
    cor: '#1d4ed8',
    fundo: '#eff6ff',
  },
};

export interface Ficha {
  id: number;
  /** Only "rascunho" can be edited. */
  status: 'rascunho' | 'concluida' | 'cancelada';
  situacao?: 'valida' | 'vencida' | null;
  valida_ate?: string | null;
  resultado?: ResultadoFicha | null;
  modelo_id?: number | null;
  modelo_nome?: string | null;
  servico_id?: number | null;
  servico_nome?: string | null;
  profissional_id?: number | null;
  profissional_nome?: string | null;
  cliente_id?: number | null;
  cliente_nome?: string | null;
  cliente_foto_url?: string | null;
  agendamento_id?: number | null;
  ficha_anterior_id?: number | null;
  realizada_em?: string | null;
  criado_em?: string | null;
  /** Items of a list only. */
  total_fotos?: number;
  valor_estimado?: number | null;
  duracao_estimada_minutos?: number | null;
  profissional_recomendado_id?: number | null;
  profissional_recomendado_nome?: string | null;
  observacao_final?: string | null;
  cancelada_motivo?: string | null;
  /** From here on: the full form only. */
  perguntas?: PerguntaFicha[];
  observacoes_gerais?: string | null;
  fotos_modo?: FotosModo;
  fotos_minimo?: number | null;
  validade_dias?: number | null;
  respostas?: RespostasFicha | null;
  fotos?: FotoFicha[];
}

/** What the fill-in modal opens: an existing form, or a new one for a client. */
export type AberturaFicha =
  | { tipo: 'abrir'; fichaId: number }
  | {
      tipo: 'nova';
      clienteId: number;
      clienteNome: string;
      servicoId?: number | null;
      agendamentoId?: number | null;
      profissionalId?: number | null;
    };

/** What starts a form. */
export interface InicioFicha {
  modelo_id: number;
  servico_id: number | null;
  profissional_id: number;
  /** None for an appointment whose client isn't identified. */
  cliente_id: number | null;
  agendamento_id: number | null;
  ficha_anterior_id: number | null;
}

/** What a draft save and the finalisation send. The five result fields travel together or not at all. */
export interface PreenchimentoFicha {
  respostas: RespostasFicha;
  resultado?: ResultadoFicha | null;
  observacao_final?: string;
  valor_estimado?: number | null;
  duracao_estimada_minutos?: number | null;
  profissional_recomendado_id?: number | null;
}

/** How an earlier evaluation's charge changes the price of the service now booked. */
export interface AjusteAvaliacao {
  /** "abatimento" is subtracted, "acrescimo" added; any other value changes nothing. */
  tipo: 'abatimento' | 'acrescimo' | (string & {});
  valor?: number | null;
  data_avaliacao?: string | null;
  servico_alvo_id?: number | null;
}

/** Whether a client may book a service, as far as its evaluation goes. */
export interface ItemElegibilidadeFicha {
  servico_id: number;
  servico_nome: string;
  avaliacao_exigencia: ExigenciaAvaliacao;
  /** "validada" when the client has a valid approved form; anything else is pending. */
  situacao: 'validada' | (string & {});
  ficha?: Pick<
    Ficha,
    'id' | 'modelo_nome' | 'realizada_em' | 'valida_ate' | 'valor_estimado' | 'duracao_estimada_minutos'
  > | null;
  ultima_ficha?: Pick<Ficha, 'id' | 'status' | 'situacao' | 'valida_ate' | 'resultado'> | null;
  modelo_nome?: string | null;
  modelo_validade_dias?: number | null;
  avaliacao_duracao_efetiva?: number | null;
  avaliacao_valor_efetivo?: number | null;
  avaliacao_abater?: boolean;
  ajuste_avaliacao?: AjusteAvaliacao | null;
}

/** A paid evaluation whose value can be deducted when the target service is concluded. */
export interface CreditoAvaliacao {
  agendamento_avaliacao_id: number;
  servico_avaliacao_nome: string;
  valor: number;
  data_avaliacao?: string | null;
  servico_alvo_nome: string;
}
