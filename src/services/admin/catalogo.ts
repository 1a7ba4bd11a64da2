import type { Marcador, Numerico } from './cliente';

/** One choice of an option group. Fields that the service adds are kept and sent back. */
export interface OpcaoPersonalizacao {
  uid?: string | null;
  id?: Numerico;
  nome?: string | null;
  descricao?: string | null;
  referencia?: string | null;
  ordem_exibicao?: Numerico;
  ativo?: Marcador;
  [campo: string]: unknown;
}

/** A question that the client answers when booking a customisable service. */
export interface GrupoPersonalizacao {
  uid?: string | null;
  id?: Numerico;
  nome?: string | null;
  descricao?: string | null;
  obrigatorio?: Marcador;
  selecao_multipla?: Marcador;
  ativo?: Marcador;
  ordem_exibicao?: Numerico;
  opcoes?: OpcaoPersonalizacao[] | null;
  [campo: string]: unknown;
}

/** One combination of options, with its own price and duration. */
export interface ConfiguracaoPersonalizacao {
  id?: number;
  nome?: string | null;
  opcoes_uids?: string[] | null;
  preco_final?: Numerico;
  preco?: Numerico;
  preco_promocional?: Numerico;
  promocao_ativa_ate?: string | null;
  duracao_minutos?: Numerico;
  ativo?: Marcador;
  ordem_exibicao?: Numerico;
  [campo: string]: unknown;
}

export interface PersonalizacaoServico {
  tipo_servico: string;
  sinal_tipo: string;
  sinal_valor: Numerico;
  grupos: GrupoPersonalizacao[];
  configuracoes: ConfiguracaoPersonalizacao[];
}

/** A service of the catalogue. */
export interface Servico {
  id: number;
  categoria_id?: Numerico;
  categoria_nome?: string | null;
  categoria?: string | null;
  foto_url?: string | null;
  nome?: string | null;
  descricao?: string | null;
  /** "simples" or "personalizavel". */
  tipo_servico?: string | null;
  preco?: Numerico;
  preco_promocional?: Numerico;
  /** The last day on which the promotion applies; none when it has no end. */
  promocao_ativa_ate?: string | null;
  preco_a_partir_de?: Numerico;
  duracao_minutos?: Numerico;
  /** "nenhum", "percentual" or "fixo". */
  sinal_tipo?: string | null;
  sinal_valor?: Numerico;
  ordem_exibicao?: Numerico;
  destaque?: Marcador;
  /** Who performs it; nobody named means everybody. */
  profissionais_ids?: Numerico[] | null;
  profissionais_nomes?: string | null;
  ativo?: Marcador;
  configuracoes_count?: Numerico;
  agendamentos_mes?: Numerico;
  receita_mes?: Numerico;
  ultimo_agendamento?: string | null;
}

/** What is sent to create or change a service. */
export interface ServicoPayload extends Omit<
  Servico,
  'id' | 'categoria_nome' | 'categoria' | 'preco_a_partir_de' | 'profissionais_nomes'
> {
  personalizacao?: Pick<PersonalizacaoServico, 'grupos' | 'configuracoes'> | null;
}

/** A category of services, with the visual that it wears. */
export interface CategoriaServico {
  id: number;
  nome?: string | null;
  descricao?: string | null;
  ordem_exibicao?: Numerico;
  ativo?: Marcador;
  /** The chosen entry of the catalogue of visuals; none for the automatic choice. */
  visual_id?: Numerico;
  visual_tipo?: string | null;
  visual_chave?: string | null;
  visual_nome?: string | null;
  visual_imagem_url?: string | null;
  visual_imagem_thumb_url?: string | null;
  icone_app?: string | null;
  icone_web?: string | null;
  visual_fallback_global?: Marcador;
}

export type CategoriaPayload = Pick<
  CategoriaServico,
  'nome' | 'descricao' | 'visual_id' | 'ordem_exibicao' | 'ativo'
>;

/** A picture or an icon that a category can wear. */
export interface VisualCatalogo {
  id: number;
  tipo: 'imagem' | 'icone';
  chave: string;
  nome: string;
  imagem_url: string | null;
  imagem_thumb_url: string | null;
  icone_app?: string | null;
  icone_web?: string | null;
  grupo?: string | null;
  /** Keywords separated by commas. */
  palavras_chave?: string | null;
  ordem?: Numerico;
  fallback_global?: Marcador;
}
