import { foiRecusada, segmento } from '@/services/nucleo/moduloApi';
import { comoRegistro, comoRegistros } from '@/services/nucleo/respostas';

import { chamar, normalizarSlug, type Marcador, type Numerico } from './chamada';
import { listaComFotos, normalizarUrlImagem, prepararUrlParaBanco } from './imagens';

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

/** What is sent to create or change a service: the whole record, since the server empties what is left out. */
export interface ServicoPayload extends Required<
  Omit<
    Servico,
    | 'id'
    | 'categoria_nome'
    | 'categoria'
    | 'preco_a_partir_de'
    | 'profissionais_nomes'
    | 'configuracoes_count'
    | 'agendamentos_mes'
    | 'receita_mes'
    | 'ultimo_agendamento'
  >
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

export interface RespostaCategoria {
  /** Why the category was saved without its visual. */
  visual_warning?: string;
  [campo: string]: unknown;
}

type Registro = Record<string, unknown>;

const visual = (slug: string, url: unknown): string | null =>
  url ? normalizarUrlImagem(normalizarSlug(slug), url, 'visuais') : null;

export async function listarCatalogoVisuaisAdminMobile(
  slug: string,
  token: string,
): Promise<VisualCatalogo[]> {
  const visuais = comoRegistros<Registro>(await chamar(slug, token, 'catalogo-visuais'));
  return visuais.map((item) => ({
    ...item,
    id: Number(item.id) || 0,
    tipo: item.tipo === 'imagem' ? 'imagem' : 'icone',
    chave: String(item.chave ?? ''),
    nome: String(item.nome || 'Visual'),
    imagem_url: visual(slug, item.imagem_url),
    imagem_thumb_url: visual(slug, item.imagem_thumb_url),
  }));
}

/** The categories, each with its visual. Without the visuals' list they come bare: `visual_id` is undefined. */
export async function listarCategoriasAdminMobile(slug: string, token: string): Promise<CategoriaServico[]> {
  const [lista, vinculos] = await Promise.all([
    chamar(slug, token, 'categorias-servicos'),
    chamar(slug, token, 'categorias-servicos-visuais').then(
      // A refusal is no list without links.
      (resposta) => (Array.isArray(resposta) ? resposta : null),
      () => null,
    ),
  ]);
  const porCategoria = new Map(
    comoRegistros<Registro>(vinculos).map((v) => [Number(v.categoria_id) || 0, v]),
  );
  return comoRegistros<CategoriaServico>(lista).map((categoria) => {
    const vinculo = porCategoria.get(Number(categoria.id));
    return {
      ...categoria,
      ...(vinculos !== null && { visual_id: categoria.visual_id ?? null }),
      ...vinculo,
      // The link is a record of its own: its id must not pass for the category's.
      id: categoria.id,
      visual_imagem_url: visual(slug, vinculo?.visual_imagem_url),
      visual_imagem_thumb_url: visual(slug, vinculo?.visual_imagem_thumb_url),
    };
  });
}

export const salvarVisualCategoriaAdminMobile = (
  slug: string,
  token: string,
  categoriaId: number,
  visualId?: Numerico,
) =>
  chamar(slug, token, `categorias-servicos/${segmento(categoriaId)}/visual`, {
    metodo: 'PUT',
    corpo: { visual_id: visualId ?? null },
  });

/** The id of a new category, wherever the reply names it; null when it doesn't. */
export function extrairCategoriaIdResposta(resposta: unknown): number | null {
  const em = (valor: unknown, campo: string) => (valor as Registro | null | undefined)?.[campo];
  const data = em(resposta, 'data');
  const candidatos = [
    em(resposta, 'id'),
    em(resposta, 'categoria_id'),
    em(resposta, 'insertId'),
    em(em(resposta, 'categoria'), 'id'),
    em(data, 'id'),
    em(em(data, 'categoria'), 'id'),
  ].map(Number);
  return candidatos.find((id) => Number.isInteger(id) && id > 0) ?? null;
}

const VISUAL_NAO_SALVO = 'Categoria criada, mas não foi possível salvar o visual selecionado.';

/** Creates the category, then gives it its visual. A visual that can't be saved leaves a warning. */
export async function criarCategoriaAdminMobile(
  slug: string,
  token: string,
  { visual_id, ...categoria }: CategoriaPayload,
): Promise<RespostaCategoria> {
  const resposta = comoRegistro<RespostaCategoria>(
    await chamar(slug, token, 'categorias-servicos', { metodo: 'POST', corpo: categoria }),
  );
  const id =
    extrairCategoriaIdResposta(resposta) ??
    (await procurarCategoria(slug, token, categoria.nome).catch(() => null));
  if (!id) return visual_id ? { ...resposta, visual_warning: VISUAL_NAO_SALVO } : resposta;
  try {
    await salvarVisualCategoriaAdminMobile(slug, token, id, visual_id);
    return resposta;
  } catch (falha) {
    if (!visual_id) return resposta;
    // Only a refusal has words for it. Whoever is told to try again makes a second category.
    return {
      ...resposta,
      visual_warning: (foiRecusada(falha) && (falha as Error).message) || VISUAL_NAO_SALVO,
    };
  }
}

/** The newest category of that name. */
async function procurarCategoria(slug: string, token: string, nome: unknown): Promise<number | null> {
  const chave = (texto: unknown) =>
    String(texto ?? '')
      .trim()
      .toLowerCase();
  const categorias = await listarCategoriasAdminMobile(slug, token);
  const ids = categorias.filter((c) => chave(c.nome) === chave(nome)).map((c) => Number(c.id) || 0);
  return Math.max(0, ...ids) || null;
}

export async function atualizarCategoriaAdminMobile(
  slug: string,
  token: string,
  id: number,
  { visual_id, ...categoria }: CategoriaPayload,
) {
  const resposta = await chamar(slug, token, `categorias-servicos/${segmento(id)}`, {
    metodo: 'PUT',
    corpo: categoria,
  });
  if (visual_id !== undefined) await salvarVisualCategoriaAdminMobile(slug, token, id, visual_id);
  return resposta;
}

export const excluirCategoriaAdminMobile = (slug: string, token: string, id: number) =>
  chamar(slug, token, `categorias-servicos/${segmento(id)}`, { metodo: 'DELETE' });

export const listarServicosAdminMobile = async (slug: string, token: string): Promise<Servico[]> =>
  listaComFotos(slug, await chamar(slug, token, 'servicos'), 'servicos');

/** The five fields of a customisation, whatever else the reply holds. */
export function normalizarPersonalizacao(resposta: unknown): PersonalizacaoServico {
  const corpo = comoRegistro<Partial<PersonalizacaoServico>>(resposta);
  return {
    tipo_servico: corpo.tipo_servico || 'simples',
    sinal_tipo: corpo.sinal_tipo || 'nenhum',
    sinal_valor: corpo.sinal_valor ?? null,
    grupos: comoRegistros(corpo.grupos),
    configuracoes: comoRegistros(corpo.configuracoes),
  };
}

const pedirPersonalizacao = (slug: string, token: string, servicoId: number) =>
  chamar(slug, token, `servicos/${segmento(servicoId)}/personalizacao`);

export const buscarPersonalizacaoServicoAdminMobile = async (
  slug: string,
  token: string,
  servicoId: number,
): Promise<PersonalizacaoServico> =>
  normalizarPersonalizacao(await pedirPersonalizacao(slug, token, servicoId));

/** The same for the editor, which saves the deposit again and so must know whether the reply told one. */
export interface PersonalizacaoLida extends PersonalizacaoServico {
  sinal: { tipo: string; valor?: Numerico } | null;
}

export async function buscarPersonalizacaoParaEditar(
  slug: string,
  token: string,
  servicoId: number,
): Promise<PersonalizacaoLida> {
  const resposta = await pedirPersonalizacao(slug, token, servicoId);
  const { sinal_tipo, sinal_valor } = comoRegistro<Partial<PersonalizacaoServico>>(resposta);
  return {
    ...normalizarPersonalizacao(resposta),
    sinal: sinal_tipo ? { tipo: sinal_tipo, valor: sinal_valor } : null,
  };
}

const comFotoDeBanco = (slug: string, servico: ServicoPayload) => ({
  ...servico,
  foto_url: prepararUrlParaBanco(slug, servico.foto_url),
});

export const criarServicoAdminMobile = (slug: string, token: string, servico: ServicoPayload) =>
  chamar(slug, token, 'servicos', { metodo: 'POST', corpo: comFotoDeBanco(slug, servico) });

export const atualizarServicoAdminMobile = (
  slug: string,
  token: string,
  id: number,
  servico: ServicoPayload,
) => chamar(slug, token, `servicos/${segmento(id)}`, { metodo: 'PUT', corpo: comFotoDeBanco(slug, servico) });

export const excluirServicoAdminMobile = (slug: string, token: string, id: number) =>
  chamar(slug, token, `servicos/${segmento(id)}`, { metodo: 'DELETE' });
