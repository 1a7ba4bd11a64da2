/*
 * Describes the automatic messages that a company sends its clients and makes the calls that set
 * up, preview, start and list them. The three kinds of TipoAutomacao tie it together: they key the
 * settings, the preview and the summary, and name the path under which one kind is saved. Requests
 * go through `chamar`, which puts the common path in front and hands them to `modulo`. Nothing is
 * kept here between calls.
 */
import { criarModuloApi, segmento, type PedidoApi } from './nucleo/moduloApi';

export type TipoAutomacao = 'aniversario' | 'sumido' | 'retorno';

/**
 * `satisfies` checks each entry while `as const` keeps the literal texts. It doesn't check
 * completeness: a fourth kind added to TipoAutomacao would compile without an entry here.
 */
export const AUTOMACOES_INFO = [
  {
    tipo: 'aniversario',
    titulo: 'Aniversário',
    descricao: 'No dia do aniversário (precisa da data de nascimento no cadastro).',
    icone: 'gift-outline',
  },
  {
    tipo: 'sumido',
    titulo: 'Sentimos sua falta',
    descricao: 'Para quem está há um tempo sem vir e não tem horário marcado.',
    icone: 'heart-outline',
  },
  {
    tipo: 'retorno',
    titulo: 'Hora de voltar',
    descricao: 'Quando chega a hora de repetir o serviço (ex.: corte a cada 30 dias).',
    icone: 'repeat-outline',
  },
] as const satisfies readonly { tipo: TipoAutomacao; titulo: string; descricao: string; icone: string }[];

/** Replaced by the service for each client. */
export const VARIAVEIS_AUTOMACAO = [
  '{primeiro_nome}',
  '{empresa}',
  '{link_agendar}',
  '{servico}',
  '{dias}',
  '{cupom_texto}',
  '{cupom}',
  '{desconto}',
  '{validade_cupom}',
] as const;

/** When and how often the automatic messages may go out. */
export interface ConfiguracaoRelacionamento {
  ativo: boolean;
  janela_inicio: string;
  janela_fim: string;
  /** One limit for all three kinds together. */
  limite_diario: number;
  intervalo_min_dias: number;
  /** From 0, Sunday, to 6. */
  dias_semana: number[];
}

export interface CupomAutomacao {
  /** Each message carries a coupon of its own. */
  gerar: boolean;
  tipo: 'percentual' | 'valor';
  /**
   * Read together with `tipo`: 10 is ten percent with 'percentual', and an amount of 10 with
   * 'valor'.
   */
  valor: number;
  validade_dias: number;
}

/** What belongs to one kind alone; fields that the app doesn't know go back as they came. */
export interface ParametrosAutomacao {
  dias?: number | null;
  max_dias?: number | null;
  dias_padrao?: number | null;
  usar_padrao_todos?: boolean | null;
  /** Days until the client is due again, by the service's id. */
  servicos?: Record<string, number> | null;
}

export interface AutomacaoRelacionamento {
  ativo: boolean;
  mensagem: string;
  /**
   * Comes from the service and is not sent back: salvarAutomacao leaves it out of its type.
   */
  mensagem_padrao?: string | null;
  parametros: ParametrosAutomacao;
  cupom: CupomAutomacao;
}

export type Automacoes = Record<TipoAutomacao, AutomacaoRelacionamento>;
/**
 * A kind may be missing or null, so a reader has to allow for both before looking inside.
 */
type PorTipo<T> = Partial<Record<TipoAutomacao, T | null>>;

/** What would go out today. */
export interface PreviaRelacionamento {
  por_tipo?: PorTipo<{ ativo?: boolean | null; candidatos?: number | null }> | null;
  enviados_hoje?: number | null;
  limite_diario?: number | null;
  dentro_da_janela?: boolean | null;
  exemplos?: PorTipo<{ mensagem?: string | null; cliente?: string | null }> | null;
}

export interface EnvioRelacionamento {
  id: number;
  tipo?: string | null;
  cliente_nome?: string | null;
  criado_em?: string | null;
  cupom_codigo?: string | null;
  cupom_usado?: boolean | null;
}

/** Somebody who gets no automatic messages. */
export interface ClienteOptout {
  cliente_id: number;
  nome?: string | null;
  telefone?: string | null;
}

export interface EnviosRelacionamento {
  envios?: EnvioRelacionamento[] | null;
  resumo_30d?: PorTipo<{ enviados?: number | null; voltaram?: number | null }> | null;
}

/**
 * What `chamar` takes a reply to be when the caller names no type, as the saving calls do.
 */
type Resposta = { message?: string | null };

/**
 * `cliente` is declared as text because the preview's examples carry a client under that name as a
 * plain string, not as a record.
 */
const modulo = criarModuloApi({
  mensagens: ['error', 'message'],
  campos: ['status'],
  especies: { cliente: 'texto' },
});

/**
 * `resto` is joined on without a separator, so it must begin with a slash: '/previa' gives
 * mobile-admin/relacionamento/previa, and the empty default addresses the settings themselves. `T`
 * is the caller's word for the reply's shape; nothing checks it here.
 */
const chamar = <T = Resposta>(
  slug: string,
  token: string,
  resto = '',
  pedido: Omit<PedidoApi, 'caminho' | 'token'> = {},
) => modulo.chamar<T>(slug, token, `mobile-admin/relacionamento${resto}`, pedido);

/**
 * Both parts may be missing, null or incomplete, so the caller has to supply defaults.
 */
export const carregarRelacionamento = (slug: string, token: string) =>
  chamar<{
    config?: Partial<ConfiguracaoRelacionamento> | null;
    automacoes?: Partial<Automacoes> | null;
  }>(slug, token);

export const salvarConfigRelacionamento = (
  slug: string,
  token: string,
  dados: Partial<ConfiguracaoRelacionamento>,
) => chamar(slug, token, '/config', { metodo: 'PUT', corpo: dados });

/**
 * `tipo` goes into the path unescaped, since its type allows just three plain words. Only the top
 * level is partial: `parametros` and `cupom`, when given, must be whole.
 */
export const salvarAutomacao = (
  slug: string,
  token: string,
  tipo: TipoAutomacao,
  dados: Partial<Omit<AutomacaoRelacionamento, 'mensagem_padrao'>>,
) => chamar(slug, token, `/automacoes/${tipo}`, { metodo: 'PUT', corpo: dados });

export const previaRelacionamento = (slug: string, token: string) =>
  chamar<PreviaRelacionamento>(slug, token, '/previa');

/** Puts today's messages in the queue at once; nobody gets the same one twice. */
export const enviarAgoraRelacionamento = (slug: string, token: string) =>
  chamar(slug, token, '/processar', { metodo: 'POST', corpo: {}, repetivel: true });

/**
 * The 60 is only asked for; a longer list would not be cut here.
 */
export const listarEnviosRelacionamento = (slug: string, token: string) =>
  chamar<EnviosRelacionamento>(slug, token, '/envios', { params: { limite: 60 } });

export const listarOptout = (slug: string, token: string) =>
  chamar<{ clientes?: ClienteOptout[] | null }>(slug, token, '/optout');

/**
 * The parameter's name is also the key in the body, so renaming it would change the request.
 */
export const adicionarOptout = (slug: string, token: string, cliente_id: number) =>
  chamar(slug, token, '/optout', { metodo: 'POST', corpo: { cliente_id }, repetivel: true });

/**
 * The entry is addressed by the client's id, as ClienteOptout has no id of its own.
 */
export const removerOptout = (slug: string, token: string, clienteId: number) =>
  chamar(slug, token, `/optout/${segmento(clienteId)}`, { metodo: 'DELETE' });
