/*
 * Reads and writes evaluation forms, their models and each service's evaluation settings over
 * HTTP, for the session handed to each function. Requests go through get or enviar, which put the
 * session's base path before the given one and pass its token to pedir inside tentar; the photo
 * upload builds its own request. A single form comes back through lerFicha, which evens out its
 * questions, answers and photos, while list rows are returned as comoRegistros gives them. No
 * state is kept between calls.
 */
import { mensagemLegivel } from '@/lib/falhas';

import { baseUrlApi, enviarAoServico } from './api';
import type {
  ConfiguracaoFichaServico,
  CreditoAvaliacao,
  DadosModeloFicha,
  ExigenciaServico,
  Ficha,
  InicioFicha,
  ItemElegibilidadeFicha,
  ModeloFicha,
  PerguntaFicha,
  PreenchimentoFicha,
  RespostasFicha,
  SessaoFichas,
} from './fichas/registros';
import { comoEnviado, criarModuloApi, ErroApi, segmento } from './nucleo/moduloApi';
import { comoRegistros, comoRegistro, ehRegistro } from './nucleo/respostas';

export * from './fichas/registros';
export * from './fichas/textos';

type Id = number | string;

/**
 * Carries the HTTP status, the server's code and the reply beside the message, so a caller can
 * tell one refusal from another without reading its text. Each of the three stays undefined when
 * it isn't given.
 */
export class ErroFichas extends ErroApi {
  name = 'ErroFichas';

  constructor(mensagem: string, dados: { status?: number; code?: string; data?: unknown } = {}) {
    super(mensagem);
    this.status = dados.status;
    this.code = dados.code;
    this.data = dados.data;
  }
}

const {
  normalizarSlug,
  criarAuthHeaders: authHeaders,
  tentar,
  pedir,
} = criarModuloApi({
  semSlug: 'Slug da empresa não informado.',
  mensagens: ['error', 'mensagem', 'message'],
  reserva: 'Não foi possível concluir a operação.',
  aparaToken: true,
  Erro: ErroFichas,
});

/**
 * With a slug normalised to "aurora", "profissional" gives
 * /aurora/mobile-didura/manual/fichas-avaliacao, and any other perfil, "Profissional" with a
 * capital included, gives /aurora/mobile-fichas-avaliacao.
 */
function caminhoBase({ slug, perfil }: SessaoFichas): string {
  const empresa = normalizarSlug(slug);
  return perfil === 'profissional'
    ? `/${empresa}/mobile-didura/manual/fichas-avaliacao`
    : `/${empresa}/mobile-fichas-avaliacao`;
}

/**
 * The path is built inside the callback, so an error thrown over the slug is met by tentar just as
 * a failed request is.
 */
const get = <T>(sessao: SessaoFichas, caminho: string, params?: Record<string, unknown>) =>
  tentar(() => pedir<T>({ caminho: caminhoBase(sessao) + caminho, params, token: sessao.token }));

/**
 * The default body depends on the method: a DELETE goes without one, the others send an empty
 * object. Leaving corpo out and passing undefined come to the same.
 */
const enviar = <T = unknown>(
  sessao: SessaoFichas,
  metodo: 'POST' | 'PUT' | 'PATCH' | 'DELETE',
  caminho: string,
  corpo: unknown = metodo === 'DELETE' ? undefined : {},
) => tentar(() => pedir<T>({ metodo, caminho: caminhoBase(sessao) + caminho, corpo, token: sessao.token }));

/**
 * Keeps the strings and drops the rest, so ['a', 3, null] gives ['a'] and anything that isn't a
 * list gives [].
 */
const textos = (valor: unknown): string[] =>
  Array.isArray(valor) ? valor.filter((item) => typeof item === 'string') : [];

/** Every field of a question is there: the editor and the fill-in work with all of them. */
const lerPerguntas = (perguntas: unknown): PerguntaFicha[] =>
  comoRegistros<Partial<PerguntaFicha>>(perguntas).map((pergunta) => ({
    ...pergunta,
    id: pergunta.id ?? null,
    titulo: pergunta.titulo ?? '',
    ajuda: pergunta.ajuda ?? '',
    tipo: pergunta.tipo ?? 'texto_curto',
    obrigatoria: Boolean(pergunta.obrigatoria),
    opcoes: textos(pergunta.opcoes),
  }));

/** A text or, for several choices, a list of texts each. */
const lerRespostas = (respostas: unknown): RespostasFicha =>
  Object.fromEntries(
    Object.entries(comoRegistro(respostas)).map(([id, resposta]) => [
      id,
      Array.isArray(resposta) ? textos(resposta) : ehRegistro(resposta) ? '' : String(resposta ?? ''),
    ]),
  );

/**
 * The whole model. Without its questions it counts as not loaded, since a save would erase them; what failed is
 * told by who asked.
 */
function lerModelo({ modelo }: { modelo?: ModeloFicha }): ModeloFicha {
  // An empty list of questions passes; a missing one, or one that isn't a list, is refused. The
  // message is left empty for the caller to fill.
  if (!ehRegistro(modelo) || !Array.isArray(modelo.perguntas)) {
    throw new ErroFichas('');
  }
  return { ...modelo, perguntas: lerPerguntas(modelo.perguntas) };
}

/** The form that a reply holds, if it does. */
function lerFicha({ ficha }: { ficha?: Ficha }): Ficha | undefined {
  // A reply without a form gives undefined where lerModelo would throw, so callers have to handle
  // both outcomes.
  if (!ehRegistro(ficha)) return undefined;
  const { perguntas, respostas, fotos } = ficha;
  // The spread comes first so that the evened-out fields replace the raw ones. Answers { 5: null,
  // 6: ['a', 2] } become { 5: '', 6: ['a'] }.
  return {
    ...ficha,
    perguntas: lerPerguntas(perguntas),
    respostas: lerRespostas(respostas),
    fotos: comoRegistros(fotos),
  };
}

/**
 * Number turns null into 0 and 'x' into NaN, and neither is above 0, so ['12', 0, null, 'x', 12]
 * gives [12, 12]. Duplicates stay in.
 */
const idsValidos = (ids: readonly unknown[]) => ids.map(Number).filter((id) => id > 0);

export async function listarModelosFicha(sessao: SessaoFichas, { incluirInativos = false } = {}) {
  const params = { incluir_inativos: incluirInativos ? '1' : '0' };
  return comoRegistros<ModeloFicha>((await get<{ modelos?: unknown }>(sessao, '/modelos', params)).modelos);
}

export async function buscarModeloFicha(sessao: SessaoFichas, id: Id) {
  return lerModelo(await get(sessao, `/modelos/${segmento(id)}`));
}

/** Updates the model with that id; without one, creates it. */
export async function salvarModeloFicha(
  sessao: SessaoFichas,
  id: Id | null | undefined,
  modelo: DadosModeloFicha,
) {
  // Any falsy id, 0 and '' included, takes the creating branch. The saved model is returned as it
  // came, without lerModelo, so its questions may be absent.
  const corpo = id
    ? await enviar<{ modelo?: ModeloFicha }>(sessao, 'PUT', `/modelos/${segmento(id)}`, modelo)
    : await enviar<{ modelo?: ModeloFicha }>(sessao, 'POST', '/modelos', modelo);
  return corpo.modelo;
}

/** The copy is inactive until somebody reviews it. */
export async function duplicarModeloFicha(sessao: SessaoFichas, id: Id) {
  const corpo = await enviar<{ modelo?: ModeloFicha }>(sessao, 'POST', `/modelos/${segmento(id)}/duplicar`);
  return corpo.modelo;
}

export async function alterarStatusModeloFicha(sessao: SessaoFichas, id: Id, ativo: boolean) {
  await enviar(sessao, 'PATCH', `/modelos/${segmento(id)}/status`, { ativo });
}

export async function excluirModeloFicha(sessao: SessaoFichas, id: Id) {
  await enviar(sessao, 'DELETE', `/modelos/${segmento(id)}`);
}

export async function listarConfigServicosFicha(sessao: SessaoFichas) {
  const { servicos } = await get<{ servicos?: unknown }>(sessao, '/servicos-config');
  return comoRegistros<ConfiguracaoFichaServico>(servicos);
}

/** Gives the saved row, if the reply has it. */
export async function salvarConfigServicoFicha(
  sessao: SessaoFichas,
  servicoId: Id,
  exigencia: ExigenciaServico,
) {
  // Picks the three fields by name because a whole ConfiguracaoFichaServico also fits this
  // parameter, and its other columns must not travel with the save.
  const { avaliacao_exigencia, ficha_modelo_id, servico_avaliacao_id } = exigencia;
  const corpo = { avaliacao_exigencia, ficha_modelo_id, servico_avaliacao_id };
  const caminho = `/servicos/${segmento(servicoId)}/config`;
  return (await enviar<{ config?: ConfiguracaoFichaServico }>(sessao, 'PUT', caminho, corpo)).config;
}

export async function consultarElegibilidadeFicha(
  sessao: SessaoFichas,
  filtro: { clienteId?: Id | null; servicoIds: readonly unknown[]; data?: string | null },
): Promise<ItemElegibilidadeFicha[]> {
  // Ids become numbers before the Set sees them, so '7' and 7 count once. With none left the
  // answer is an empty list and no request is made.
  const ids = [...new Set(idsValidos(filtro.servicoIds))];
  if (!ids.length) return [];
  const corpo = await get<{ itens?: unknown }>(sessao, '/elegibilidade', {
    servico_ids: ids.join(','),
    cliente_id: filtro.clienteId || undefined,
    data: filtro.data || undefined,
  });
  return comoRegistros(corpo.itens);
}

export async function listarAbatimentosFicha(
  sessao: SessaoFichas,
  agendamentoId: Id,
  servicoIds: readonly unknown[] = [],
) {
  // Unlike the eligibility query, this one is sent even without valid service ids; the filter is
  // then undefined instead of an empty text.
  const corpo = await get<{ creditos?: unknown }>(sessao, '/abatimentos', {
    agendamento_id: agendamentoId,
    servico_ids: idsValidos(servicoIds).join(',') || undefined,
  });
  return comoRegistros<CreditoAvaliacao>(corpo.creditos);
}

export async function listarFichas(
  sessao: SessaoFichas,
  filtros: { cliente_id?: Id; agendamento_id?: Id; limite?: number } = {},
) {
  // Rows skip lerFicha, so their questions, answers and photos can be missing; buscarFicha gives
  // the full form.
  return comoRegistros<Ficha>((await get<{ fichas?: unknown }>(sessao, '', filtros)).fichas);
}

export async function buscarFicha(sessao: SessaoFichas, id: Id) {
  return lerFicha(await get(sessao, `/${segmento(id)}`));
}

export async function iniciarFicha(sessao: SessaoFichas, dados: InicioFicha) {
  return lerFicha(await enviar(sessao, 'POST', '', dados));
}

export async function salvarRascunhoFicha(sessao: SessaoFichas, id: Id, dados: PreenchimentoFicha) {
  return lerFicha(await enviar(sessao, 'PUT', `/${segmento(id)}`, dados));
}

/** Refused with "FICHA_PERGUNTAS_PENDENTES" or "FICHA_FOTOS_PENDENTES" while something is missing. */
export async function finalizarFicha(sessao: SessaoFichas, id: Id, dados: PreenchimentoFicha) {
  return lerFicha(await enviar(sessao, 'POST', `/${segmento(id)}/finalizar`, dados));
}

export async function descartarFicha(sessao: SessaoFichas, id: Id, motivo = 'Descartada no preenchimento') {
  await enviar(sessao, 'POST', `/${segmento(id)}/cancelar`, { motivo });
}

export const enviarFotoFicha = (sessao: SessaoFichas, id: Id, uri: string, tipo = 'image/jpeg') =>
  tentar(async () => {
    // enviarAoServico hands back the status and body instead of going through pedir, so the checks
    // that follow decide here what counts as a failure.
    const { status, aceito, corpo } = await enviarAoServico({
      caminho: `${caminhoBase(sessao)}/${segmento(id)}/fotos`,
      uri,
      campo: 'foto',
      nome: 'foto.jpg',
      tipo,
      cabecalhos: authHeaders(sessao.token),
      campos: { momento: 'avaliacao' },
    });
    // Comes before the test of aceito: a reply without a body is an error even with an accepted
    // status, and corpo is read from here on.
    if (!corpo) throw new ErroFichas('Resposta inválida do servidor ao enviar a foto.', { status });
    if (!aceito) {
      const mensagem = mensagemLegivel(corpo.error) || `Erro ao enviar a foto (código ${status}).`;
      // A missing or empty code ends up as undefined, and a numeric one as text.
      throw new ErroFichas(mensagem, { status, code: String(corpo.code ?? '') || undefined, data: corpo });
    }
    return lerFicha(corpo);
  }).catch((falha: ErroFichas) => {
    // Sits outside tentar, so it receives what tentar rejects with, and the upload still rejects
    // after comoEnviado has had the failure's status and data.
    throw comoEnviado(falha, falha.status, falha.data);
  });

export async function removerFotoFicha(sessao: SessaoFichas, id: Id, fotoId: Id) {
  return lerFicha(await enviar(sessao, 'DELETE', `/${segmento(id)}/fotos/${segmento(fotoId)}`));
}

export interface FonteFotoFicha {
  uri: string;
  headers: Record<string, string>;
  cacheKey: string;
}

/** Photos are private: whoever shows one sends the header along and keeps it in memory only. */
export function fonteFotoFicha(sessao: SessaoFichas, id: Id, fotoId: Id): FonteFotoFicha {
  // The address is complete because an image loader, not pedir, will request it. The cache key
  // holds the ids alone, as in "ficha-12-foto-3", so a renewed token leaves it unchanged.
  return {
    uri: `${baseUrlApi()}${caminhoBase(sessao)}/${segmento(id)}/fotos/${segmento(fotoId)}`,
    headers: authHeaders(sessao.token),
    cacheKey: `ficha-${id}-foto-${fotoId}`,
  };
}
