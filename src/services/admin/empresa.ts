/*
 * Reads and saves the company's settings, its review settings and its rules for reminders and card
 * payments. The settings change form on the way: reading turns the image addresses into ones that
 * can be shown, and saving turns them back and repeats name, number and district under their older
 * names. Replies with rules pass through `lerRegras`, which separates a server that isn't ready
 * from one that refuses. Nothing is kept between calls, so a caller reads again to see what was
 * saved.
 */
import { paraBoolean } from '@/lib/valores';
import { mensagemLegivel } from '@/lib/falhas';
import { ErroApi } from '@/services/nucleo/moduloApi';
import { comoRegistro, comoRegistros, dizQueNao } from '@/services/nucleo/respostas';

import { criarChamada, normalizarSlug, type Marcador, type Numerico } from './chamada';
import { normalizarUrlImagem, prepararUrlParaBanco } from './imagens';

/**
 * Every request below goes through this caller, which is told that `configuracao` holds a record.
 */
const chamar = criarChamada({ configuracao: 'registro' });

/** A card payment rule of the company. */
export interface RegraPagamento {
  id?: number;
  /** "cartao_debito" or "cartao_credito". */
  forma_pagamento?: string | null;
  /**
   * May arrive as text, so convert it before adding: "12" + 1 gives "121" in JavaScript.
   */
  parcelas?: Numerico;
  ativo?: Marcador;
  taxa_operadora_percentual?: Numerico;
  acrescimo_cliente_percentual?: Numerico;
  /** Who bears the fee: "absorver", "manter_liquido" or "acrescimo_manual". */
  tratamento_taxa?: string | null;
  /** "antecipado", or anything else for money that comes as the instalments fall due. */
  modelo_recebimento?: string | null;
  taxa_antecipacao_percentual?: Numerico;
  prazo_primeiro_recebimento_dias?: Numerico;
  intervalo_recebimento_dias?: Numerico;
}

/** How the company asks its clients for reviews. */
export interface ConfiguracaoAvaliacao {
  /**
   * The texts "0" and "false" are truthy in JavaScript, so convert a flag before testing it.
   */
  avaliacao_qav_ativa?: Marcador;
  avaliacao_google_ativa?: Marcador;
  link_avaliacao_google?: string | null;
  solicitar_apos_conclusao?: Marcador;
  exibir_avaliacoes_landing?: Marcador;
  /** Least number of days between two requests to the same client. */
  dias_entre_solicitacoes?: Numerico;
  mensagem_avaliacao?: string | null;
  /** The server has no review settings yet. */
  migration_pendente?: Marcador;
}

interface CopiaEmpresa {
  nome?: string | null;
  numero?: Numerico;
  bairro?: string | null;
  /**
   * Whatever else the copy holds is kept when the settings are saved; only `numero` and `bairro`
   * are overwritten.
   */
  [campo: string]: unknown;
}

/** The company's settings. Name, house number and district also go under older names, and nested. */
export interface ConfiguracoesEmpresa {
  nome?: string | null;
  nome_exibicao?: string | null;
  nome_empresa?: string | null;
  empresa_nome?: string | null;
  segmento?: string | null;
  tipo_negocio?: string | null;
  segmento_id?: Numerico;
  segmento_nome?: string | null;
  telefone?: string | null;
  responsavel_telefone?: string | null;
  whatsapp?: string | null;
  numero_whatsapp?: string | null;
  email?: string | null;
  responsavel_email?: string | null;
  endereco?: string | null;
  /**
   * On saving, the first of the names that isn't null or undefined decides for all of them, and
   * this one is asked first. A change made only to `numero_local` is lost while `numero` still
   * holds the old value.
   */
  numero?: Numerico;
  numero_local?: Numerico;
  endereco_numero?: Numerico;
  bairro?: string | null;
  endereco_bairro?: string | null;
  cidade?: string | null;
  estado?: string | null;
  /**
   * A full address after reading; `montarConfiguracoesEmpresa` turns it into the form that is
   * stored.
   */
  logo_url?: string | null;
  capa_url?: string | null;
  cor_primaria?: string | null;
  cor_secundaria?: string | null;
  instagram_url?: string | null;
  facebook_url?: string | null;
  youtube_url?: string | null;
  tiktok_url?: string | null;
  texto_boas_vindas?: string | null;
  mostrar_preco_cliente?: Marcador;
  mostrar_profissional_cliente?: Marcador;
  intervalo_minutos?: Numerico;
  marketplace_ativo?: Marcador;
  recebimento_sinal_ativo?: Marcador;
  pix_tipo_chave?: string | null;
  pix_chave?: string | null;
  pix_favorecido?: string | null;
  pix_banco?: string | null;
  pix_instrucoes?: string | null;
  tem_wifi?: Marcador;
  tem_estacionamento?: Marcador;
  tem_ar_condicionado?: Marcador;
  tem_banheiro?: Marcador;
  tem_acessibilidade?: Marcador;
  tem_area_espera?: Marcador;
  tem_cafe?: Marcador;
  tem_frigobar?: Marcador;
  tem_pagamento_cartao?: Marcador;
  tem_pix?: Marcador;
  /**
   * The three nested copies are the last places searched for a number or district, and all three
   * are written on saving, even when they were absent.
   */
  empresa?: CopiaEmpresa | null;
  configuracao?: CopiaEmpresa | null;
  configuracoes?: CopiaEmpresa | null;
}

export interface RegraLembrete {
  /** How long before the appointment the reminder goes out. */
  antecedencia_minutos?: Numerico;
  ativo?: Marcador;
  ordem?: Numerico;
}

/**
 * `success` is false only together with a true `migration_pendente`, because `lerRegras` throws on
 * any other refusal.
 */
interface RespostaRegras<T> {
  success: boolean;
  migration_pendente: boolean;
  regras: T[];
}

export type RespostaRegrasPagamento = RespostaRegras<RegraPagamento>;
/**
 * This `ativo` belongs to the reminders as a whole; each rule has its own besides.
 */
export type RespostaRegrasLembrete = RespostaRegras<RegraLembrete> & { ativo: boolean };

/** What is known of the review settings while the server has none. */
export const AVALIACAO_PADRAO: ConfiguracaoAvaliacao = {
  avaliacao_qav_ativa: false,
  avaliacao_google_ativa: false,
  link_avaliacao_google: '',
  solicitar_apos_conclusao: false,
  exibir_avaliacoes_landing: false,
  dias_entre_solicitacoes: 60,
  mensagem_avaliacao: '',
  migration_pendente: true,
};

async function buscarConfiguracaoAvaliacao(
  slug: string,
  token: string,
  area: 'mobile-admin' | 'mobile-didura',
): Promise<ConfiguracaoAvaliacao> {
  const resposta = await chamar<{ configuracao?: ConfiguracaoAvaliacao | null } | null>(
    slug,
    token,
    'avaliacoes/config',
    // A company that never set them gets nothing.
    { area, le: false },
  );
  // The defaults are copied so that a caller who edits the result doesn't change the shared
  // constant. They stand in only for a missing record: one with some fields is returned as it is,
  // so the others may be undefined.
  return resposta?.configuracao ?? { ...AVALIACAO_PADRAO };
}

export const buscarConfiguracaoAvaliacaoEmpresaAdminMobile = (slug: string, token: string) =>
  buscarConfiguracaoAvaliacao(slug, token, 'mobile-admin');

export const buscarConfiguracaoAvaliacaoDiduraProfissionalMobile = (slug: string, token: string) =>
  buscarConfiguracaoAvaliacao(slug, token, 'mobile-didura');

export const atualizarConfiguracaoAvaliacaoEmpresaAdminMobile = async (
  slug: string,
  token: string,
  configuracao: ConfiguracaoAvaliacao,
) =>
  comoRegistro<Record<string, unknown>>(
    await chamar(slug, token, 'avaliacoes/config', { metodo: 'PUT', corpo: configuracao }),
  );

export async function buscarConfiguracoesEmpresaAdminMobile(
  slug: string,
  token: string,
): Promise<ConfiguracoesEmpresa> {
  const resposta = await chamar<{ configuracoes?: ConfiguracoesEmpresa | null } | null>(
    slug,
    token,
    'configuracoes',
  );
  // A reply without settings still gives an object, in which only the two image fields are set.
  const dados = resposta?.configuracoes ?? {};
  const empresa = normalizarSlug(slug);
  // The image fields come after the spread, otherwise the stored addresses would overwrite the
  // converted ones.
  return {
    ...dados,
    logo_url: normalizarUrlImagem(empresa, dados.logo_url, 'empresa'),
    capa_url: normalizarUrlImagem(empresa, dados.capa_url, 'empresa'),
  };
}

/** The trimmed text, or null: the server clears what it gets as null. */
const textoOuNulo = (valor: Numerico | undefined) => String(valor ?? '').trim() || null;

/** Puts name, house number and district under every name by which the server reads them. */
export function montarConfiguracoesEmpresa(slug: string, dados: ConfiguracoesEmpresa): ConfiguracoesEmpresa {
  const { empresa, configuracao, configuracoes } = dados;
  // `??` skips only null and undefined, so an empty text ends the search and becomes null. With
  // `numero` "" and `numero_local` 12 the result is null, not "12"; with `||` a user couldn't
  // clear the number.
  const numero = textoOuNulo(
    dados.numero ??
      dados.numero_local ??
      dados.endereco_numero ??
      configuracao?.numero ??
      configuracoes?.numero ??
      empresa?.numero,
  );
  // Searched in the same order as the number: own names, `configuracao`, `configuracoes`,
  // `empresa`.
  const bairro = textoOuNulo(
    dados.bairro ?? dados.endereco_bairro ?? configuracao?.bairro ?? configuracoes?.bairro ?? empresa?.bairro,
  );
  // Names use `||` instead, so an empty one is passed over: `nome` "" with `nome_exibicao`
  // "Studio" sends "Studio" under both. `nome_empresa` and `empresa_nome` are only read here and
  // go out as they came.
  const outroNome = dados.nome_empresa || dados.empresa_nome || empresa?.nome;
  // `dados` is spread first so that the values worked out above win over the older ones. Spreading
  // a nested copy that is null or undefined adds nothing, which leaves just number and district in
  // it.
  return {
    ...dados,
    nome: dados.nome || dados.nome_exibicao || outroNome,
    nome_exibicao: dados.nome_exibicao || dados.nome || outroNome,
    numero,
    numero_local: numero,
    endereco_numero: numero,
    bairro,
    endereco_bairro: bairro,
    empresa: { ...empresa, numero, bairro },
    configuracao: { ...configuracao, numero, bairro },
    configuracoes: { ...configuracoes, numero, bairro },
    logo_url: prepararUrlParaBanco(slug, dados.logo_url),
    capa_url: prepararUrlParaBanco(slug, dados.capa_url),
  };
}

/**
 * Takes what `buscarConfiguracoesEmpresaAdminMobile` gave with the changes laid over it; the
 * caller needn't convert the images or fill the older names.
 */
export const atualizarConfiguracoesEmpresaAdminMobile = (
  slug: string,
  token: string,
  dados: ConfiguracoesEmpresa,
) => chamar(slug, token, 'configuracoes', { metodo: 'PUT', corpo: montarConfiguracoesEmpresa(slug, dados) });

/** A server that isn't ready for them yet says no, and was read too. */
function lerRegras<T extends object>(corpo: Record<string, unknown>): RespostaRegras<T> {
  const migration_pendente = !!corpo.migration_pendente;
  // The pending mark has to be looked at before throwing, or a server that isn't ready would show
  // up as an error instead of an empty list of rules.
  if (dizQueNao(corpo) && !migration_pendente) throw new ErroApi(mensagemLegivel(corpo.error));
  return { success: !dizQueNao(corpo), migration_pendente, regras: comoRegistros<T>(corpo.regras) };
}

/**
 * Shared by the three reads of rules, whose refusals `lerRegras` judges. `as const` keeps the
 * literal type, which would otherwise widen to `string`.
 */
const DAS_REGRAS = { leSucesso: 'comDados' } as const;

export async function buscarRegrasLembreteEmpresaAdminMobile(
  slug: string,
  token: string,
): Promise<RespostaRegrasLembrete> {
  const corpo = comoRegistro<Record<string, unknown>>(
    await chamar(slug, token, 'configuracoes/lembrete-regras', DAS_REGRAS),
  );
  // A missing switch counts as on, while 0 reads as false.
  return { ...lerRegras<RegraLembrete>(corpo), ativo: paraBoolean(corpo.ativo, true) };
}

/**
 * The switch and the whole list travel together, so a caller who changes only one must send the
 * other as it was read.
 */
export const atualizarRegrasLembreteEmpresaAdminMobile = (
  slug: string,
  token: string,
  regras: { ativo: Marcador; regras: RegraLembrete[] },
) => chamar(slug, token, 'configuracoes/lembrete-regras', { metodo: 'PUT', corpo: regras });

export const buscarRegrasPagamentoEmpresaAdminMobile = async (
  slug: string,
  token: string,
): Promise<RespostaRegrasPagamento> =>
  lerRegras(comoRegistro(await chamar(slug, token, 'configuracoes/regras-pagamento', DAS_REGRAS)));

/** The same for whoever sees only their own agenda. */
export const buscarRegrasPagamentoDiduraProfissionalMobile = async (
  slug: string,
  token: string,
): Promise<RespostaRegrasPagamento> =>
  lerRegras(
    comoRegistro(
      await chamar(slug, token, 'regras-pagamento', { area: 'mobile-didura/manual', ...DAS_REGRAS }),
    ),
  );

/**
 * The list sent replaces the saved one. To change one rule, pass all of them: sending one out of
 * three leaves one.
 */
export const atualizarRegrasPagamentoEmpresaAdminMobile = (
  slug: string,
  token: string,
  regras: RegraPagamento[],
) => chamar(slug, token, 'configuracoes/regras-pagamento', { metodo: 'PUT', corpo: { regras } });
