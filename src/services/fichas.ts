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
  PreenchimentoFicha,
  SessaoFichas,
} from './fichas/registros';
import { criarModuloApi, ErroApi, segmento } from './moduloApi';

export * from './fichas/registros';
export * from './fichas/textos';

type Id = number | string;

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

function caminhoBase({ slug, perfil }: SessaoFichas): string {
  const empresa = normalizarSlug(slug);
  return perfil === 'profissional'
    ? `/${empresa}/mobile-didura/manual/fichas-avaliacao`
    : `/${empresa}/mobile-fichas-avaliacao`;
}

const get = <T>(sessao: SessaoFichas, caminho: string, params?: Record<string, unknown>) =>
  tentar(() => pedir<T>({ caminho: caminhoBase(sessao) + caminho, params, token: sessao.token }));

const enviar = <T = unknown>(
  sessao: SessaoFichas,
  metodo: 'POST' | 'PUT' | 'PATCH' | 'DELETE',
  caminho: string,
  corpo: unknown = metodo === 'DELETE' ? undefined : {},
) => tentar(() => pedir<T>({ metodo, caminho: caminhoBase(sessao) + caminho, corpo, token: sessao.token }));

const lista = <T>(valor: T[] | undefined): T[] => (Array.isArray(valor) ? valor : []);
const idsValidos = (ids: readonly unknown[]) => ids.map(Number).filter((id) => id > 0);

export async function listarModelosFicha(sessao: SessaoFichas, { incluirInativos = false } = {}) {
  const params = { incluir_inativos: incluirInativos ? '1' : '0' };
  return lista((await get<{ modelos?: ModeloFicha[] }>(sessao, '/modelos', params))?.modelos);
}

export async function buscarModeloFicha(sessao: SessaoFichas, id: Id) {
  return (await get<{ modelo: ModeloFicha }>(sessao, `/modelos/${segmento(id)}`)).modelo;
}

/** Updates the model with that id; without one, creates it. */
export async function salvarModeloFicha(
  sessao: SessaoFichas,
  id: Id | null | undefined,
  modelo: DadosModeloFicha,
) {
  const corpo = id
    ? await enviar<{ modelo: ModeloFicha }>(sessao, 'PUT', `/modelos/${segmento(id)}`, modelo)
    : await enviar<{ modelo: ModeloFicha }>(sessao, 'POST', '/modelos', modelo);
  return corpo.modelo;
}

/** The copy is inactive until somebody reviews it. */
export async function duplicarModeloFicha(sessao: SessaoFichas, id: Id) {
  return (await enviar<{ modelo: ModeloFicha }>(sessao, 'POST', `/modelos/${segmento(id)}/duplicar`)).modelo;
}

export async function alterarStatusModeloFicha(sessao: SessaoFichas, id: Id, ativo: boolean) {
  await enviar(sessao, 'PATCH', `/modelos/${segmento(id)}/status`, { ativo });
}

export async function excluirModeloFicha(sessao: SessaoFichas, id: Id) {
  await enviar(sessao, 'DELETE', `/modelos/${segmento(id)}`);
}

export async function listarConfigServicosFicha(sessao: SessaoFichas) {
  return lista((await get<{ servicos?: ConfiguracaoFichaServico[] }>(sessao, '/servicos-config'))?.servicos);
}

/** Gives the saved row, if the reply has it. */
export async function salvarConfigServicoFicha(
  sessao: SessaoFichas,
  servicoId: Id,
  exigencia: ExigenciaServico,
) {
  const { avaliacao_exigencia, ficha_modelo_id, servico_avaliacao_id } = exigencia;
  const corpo = { avaliacao_exigencia, ficha_modelo_id, servico_avaliacao_id };
  const caminho = `/servicos/${segmento(servicoId)}/config`;
  return (await enviar<{ config?: ConfiguracaoFichaServico }>(sessao, 'PUT', caminho, corpo))?.config;
}

export async function consultarElegibilidadeFicha(
  sessao: SessaoFichas,
  filtro: { clienteId?: Id | null; servicoIds: readonly unknown[]; data?: string | null },
): Promise<ItemElegibilidadeFicha[]> {
  const ids = [...new Set(idsValidos(filtro.servicoIds))];
  if (!ids.length) return [];
  const corpo = await get<{ itens?: ItemElegibilidadeFicha[] }>(sessao, '/elegibilidade', {
    servico_ids: ids.join(','),
    cliente_id: filtro.clienteId || undefined,
    data: filtro.data || undefined,
  });
  return lista(corpo?.itens);
}

export async function listarAbatimentosFicha(
  sessao: SessaoFichas,
  agendamentoId: Id,
  servicoIds: readonly unknown[] = [],
) {
  const corpo = await get<{ creditos?: CreditoAvaliacao[] }>(sessao, '/abatimentos', {
    agendamento_id: agendamentoId,
    servico_ids: idsValidos(servicoIds).join(',') || undefined,
  });
  return lista(corpo?.creditos);
}

export async function listarFichas(
  sessao: SessaoFichas,
  filtros: { cliente_id?: Id; agendamento_id?: Id; limite?: number } = {},
) {
  return lista((await get<{ fichas?: Ficha[] }>(sessao, '', filtros))?.fichas);
}

export async function buscarFicha(sessao: SessaoFichas, id: Id) {
  return (await get<{ ficha: Ficha }>(sessao, `/${segmento(id)}`)).ficha;
}

export async function iniciarFicha(sessao: SessaoFichas, dados: InicioFicha) {
  return (await enviar<{ ficha: Ficha }>(sessao, 'POST', '', dados)).ficha;
}

export async function salvarRascunhoFicha(sessao: SessaoFichas, id: Id, dados: PreenchimentoFicha) {
  return (await enviar<{ ficha: Ficha }>(sessao, 'PUT', `/${segmento(id)}`, dados)).ficha;
}

/** Refused with "FICHA_PERGUNTAS_PENDENTES" or "FICHA_FOTOS_PENDENTES" while something is missing. */
export async function finalizarFicha(sessao: SessaoFichas, id: Id, dados: PreenchimentoFicha) {
  return (await enviar<{ ficha: Ficha }>(sessao, 'POST', `/${segmento(id)}/finalizar`, dados)).ficha;
}

export async function descartarFicha(sessao: SessaoFichas, id: Id, motivo = 'Descartada no preenchimento') {
  await enviar(sessao, 'POST', `/${segmento(id)}/cancelar`, { motivo });
}

export const enviarFotoFicha = (sessao: SessaoFichas, id: Id, uri: string, tipo = 'image/jpeg') =>
  tentar(async () => {
    const url = `${baseUrlApi()}${caminhoBase(sessao)}/${segmento(id)}/fotos`;
    const { status, corpo } = await enviarAoServico({
      url,
      uri,
      campo: 'foto',
      nome: 'foto.jpg',
      tipo,
      cabecalhos: { ...authHeaders(sessao.token), Accept: 'application/json' },
      campos: { momento: 'avaliacao' },
    });
    let dados: { ficha?: Ficha; error?: string; code?: string } | null;
    try {
      dados = JSON.parse(corpo || '{}');
    } catch {
      throw new ErroFichas('Resposta inválida do servidor ao enviar a foto.', { status });
    }
    if (status < 200 || status > 299) {
      const mensagem = dados?.error || `Erro ao enviar a foto (código ${status}).`;
      throw new ErroFichas(mensagem, { status, code: dados?.code, data: dados });
    }
    return dados?.ficha as Ficha;
  });

export async function removerFotoFicha(sessao: SessaoFichas, id: Id, fotoId: Id) {
  return (await enviar<{ ficha: Ficha }>(sessao, 'DELETE', `/${segmento(id)}/fotos/${segmento(fotoId)}`))
    .ficha;
}

export interface FonteFotoFicha {
  uri: string;
  headers: Record<string, string>;
  cacheKey: string;
}

/** Photos are private: whoever shows one sends the header along and keeps it in memory only. */
export function fonteFotoFicha(sessao: SessaoFichas, id: Id, fotoId: Id): FonteFotoFicha {
  return {
    uri: `${baseUrlApi()}${caminhoBase(sessao)}/${segmento(id)}/fotos/${segmento(fotoId)}`,
    headers: authHeaders(sessao.token),
    cacheKey: `ficha-${id}-foto-${fotoId}`,
  };
}
