/*
 * Answers the requests about assessment forms and the models they are built from, reading and
 * changing the data that fichas(estado) holds. A form begins as a draft copied from an active
 * model, gathers answers, a result and photos, and ends as concluded or cancelled. Every change to
 * a started form passes through exigirRascunho, which turns away forms that have left the draft
 * state. Models are written through gravarModelo, whether created, edited or duplicated. Two
 * tables of handlers are mounted at the end: administrators get both, professionals only the
 * team's.
 */
import type { CreditoAvaliacao, ExigenciaServico, Ficha } from '@/services/fichas/registros';

import {
  agendamento,
  pessoaDe,
  profissional,
  servico,
  exigirCliente,
  profissionais,
  servicos,
} from '../cadastros';
import { dataHora, dia } from '../nucleo/datas';
import type { Estado } from '../nucleo/estado';
import { numero } from '../nucleo/registros';
import {
  ADMIN,
  falhar,
  PROFISSIONAL,
  RespostaBruta,
  rotas,
  type Pedido,
  type Rota,
  exigir,
} from '../nucleo/rotas';
import { fichas, type FichaGuardada, type ModeloGuardado } from './amostra';
import { configuracoesDosServicos, elegibilidade, modeloFicha, situacaoDaFicha } from './avaliacoes';

/**
 * Turns a comma-separated query value into numbers and drops entries that come out as zero or NaN,
 * so '4,,7' gives [4, 7]. Without a value the list is empty, which callers read as "no service
 * chosen".
 */
const ids = (texto: string | undefined) => (texto ?? '').split(',').map(numero).filter(Boolean);

const exigirModelo = ({ estado, params }: Pedido): ModeloGuardado =>
  exigir(fichas(estado).modelos, params.id, 'Modelo de ficha não encontrado.');

const exigirFicha = ({ estado, params }: Pedido): FichaGuardada =>
  exigir(fichas(estado).fichas, params.id, 'Ficha de avaliação não encontrada.');

/**
 * The gate for every handler that edits a form. An unknown id fails inside exigirFicha before the
 * status is looked at; a concluded or cancelled form gets 409. It hands back the stored object
 * itself, so callers edit it in place.
 */
function exigirRascunho(pedido: Pedido): FichaGuardada {
  const ficha = exigirFicha(pedido);
  if (ficha.status !== 'rascunho') falhar(409, 'Esta ficha não pode mais ser alterada.');
  return ficha;
}

/**
 * The stored photos carry their bytes. Mapping them to bare ids keeps the bytes out of the answer;
 * a client fetches each picture through the photo route. The situation is worked out on each call
 * rather than stored, so it follows the state of the moment.
 */
const fichaInteira = (estado: Estado, ficha: FichaGuardada): { ficha: Ficha } => ({
  ficha: { ...ficha, situacao: situacaoDaFicha(estado, ficha), fotos: ficha.fotos.map(({ id }) => ({ id })) },
});

/** No more than a list shows: whose form it is, and what for, only the whole form tells by its ids. */
function itemDeLista(estado: Estado, ficha: FichaGuardada): Ficha {
  return {
    id: ficha.id,
    status: ficha.status,
    situacao: situacaoDaFicha(estado, ficha),
    valida_ate: ficha.valida_ate,
    resultado: ficha.resultado,
    cliente_nome: ficha.cliente_nome,
    cliente_foto_url: ficha.cliente_foto_url,
    modelo_nome: ficha.modelo_nome,
    servico_nome: ficha.servico_nome,
    profissional_nome: ficha.profissional_nome,
    realizada_em: ficha.realizada_em,
    criado_em: ficha.criado_em,
    total_fotos: ficha.fotos.length,
  };
}

function itemDeModelo(estado: Estado, modelo: ModeloGuardado) {
  // The questions and general notes are split off so that the list stays small; only the number of
  // questions goes out. The underscore name exists just to leave that field out of resumo.
  const { perguntas, observacoes_gerais: _o, ...resumo } = modelo;
  const dados = fichas(estado);
  return {
    ...resumo,
    total_perguntas: perguntas.length,
    total_servicos: [...dados.exigencias.values()].filter((e) => e.ficha_modelo_id === modelo.id).length,
    total_fichas: dados.fichas.filter((ficha) => ficha.modelo_id === modelo.id).length,
  };
}

/**
 * Creates a model when anterior is absent and replaces it otherwise. The request body becomes the
 * new model, with a few fields normalised on top, so a field that is not sent on an edit is not
 * carried over from the old one. Both checks run before anything is written.
 */
function gravarModelo(pedido: Pedido, anterior?: ModeloGuardado) {
  const { estado, corpo } = pedido;
  const dados = fichas(estado);
  if (!String(corpo.nome ?? '').trim()) falhar(400, 'Informe o nome da ficha.');
  if (!Array.isArray(corpo.perguntas) || !corpo.perguntas.length)
    falhar(400, 'Adicione pelo menos uma pergunta.');
  // The id comes after the spread, so an id in the body cannot override it. A new model takes the
  // highest id plus one: 1, 2 and 5 give 6, and an empty list gives 1 thanks to the leading zero.
  // Questions that already have an id keep it, since answers are stored under question ids; new
  // ones draw from the shared counter.
  const modelo = {
    ...corpo,
    id: anterior?.id ?? Math.max(0, ...dados.modelos.map((m) => m.id)) + 1,
    nome: String(corpo.nome).trim(),
    validade_dias: numero(corpo.validade_dias) || null,
    fotos_minimo: Math.max(1, numero(corpo.fotos_minimo)),
    perguntas: corpo.perguntas.map((p: { id: number | null }) => ({
      ...p,
      id: p.id || dados.proximaPergunta++,
    })),
  } as ModeloGuardado;
  // The old model is found by object identity, so anterior must be the very object held in the
  // list, as exigirModelo finds it. Its position in the list stays the same.
  dados.modelos = anterior
    ? dados.modelos.map((m) => (m === anterior ? modelo : m))
    : [...dados.modelos, modelo];
  return { modelo };
}

/** The server takes only what is sent: a draft without result fields keeps those it has. */
function preencher(ficha: FichaGuardada, { estado, corpo }: Pedido) {
  const { respostas, resultado, observacao_final, valor_estimado, duracao_estimada_minutos } = corpo;
  // The answers sent replace the stored set as a whole; they are not merged question by question.
  if (respostas) ficha.respostas = respostas;
  // The result decides for the whole group below. Once it is sent, the notes, value, duration and
  // recommended professional are all overwritten, including those left out of the body.
  if (resultado === undefined) return;
  const recomendado = profissional(estado, corpo.profissional_recomendado_id);
  Object.assign(ficha, {
    resultado,
    observacao_final,
    valor_estimado,
    duracao_estimada_minutos,
    profissional_recomendado_id: recomendado?.id ?? null,
    profissional_recomendado_nome: recomendado?.nome ?? null,
  });
}

function finalizar(pedido: Pedido) {
  const { estado } = pedido;
  const ficha = exigirRascunho(pedido);
  // The last edits are applied before the checks, so a form can be completed and finished in one
  // request. When a check below fails, the draft keeps what was just filled in and stays a draft.
  preencher(ficha, pedido);
  // An answer counts only if it has a length: an empty text or an empty list leaves a required
  // question pending. Answers are looked up by the question id as a string.
  const pendentes = ficha.perguntas.filter((p) => p.obrigatoria && !ficha.respostas?.[String(p.id)]?.length);
  if (pendentes.length) {
    falhar(422, `Responda as perguntas obrigatórias: ${pendentes.map((p) => p.titulo).join(' ')}`, {
      code: 'FICHA_PERGUNTAS_PENDENTES',
    });
  }
  // Photos are demanded only in the 'obrigatoria' mode, and then at least one even if the form
  // says 0. In other modes the minimum is 0 and the check below cannot fail.
  const minimo = ficha.fotos_modo === 'obrigatoria' ? Math.max(1, numero(ficha.fotos_minimo)) : 0;
  if (ficha.fotos.length < minimo) {
    falhar(422, `Adicione pelo menos ${minimo} ${minimo === 1 ? 'foto' : 'fotos'} para finalizar.`, {
      code: 'FICHA_FOTOS_PENDENTES',
    });
  }
  if (!ficha.resultado) falhar(422, 'Escolha o resultado da avaliação.');
  // From here on exigirRascunho refuses the form, so status, date and validity are set together
  // after all the checks.
  ficha.status = 'concluida';
  ficha.realizada_em = dataHora(estado);
  // The validity counts from the day of conclusion, not of creation. Without a number of days the
  // form has no end date.
  ficha.valida_ate = ficha.validade_dias ? dia(estado, ficha.validade_dias) : null;
  return fichaInteira(estado, ficha);
}

/** Whose form it is. An appointment without an identified client can have one all the same. */
function donoDaFicha({ estado, corpo }: Pedido) {
  // The unidentified owner is used only when no client was sent and the appointment exists without
  // a client of its own. In the other cases exigirCliente decides, so an appointment that does
  // have a client cannot yield an anonymous form.
  const atendimento = agendamento(estado, corpo.agendamento_id);
  return corpo.cliente_id || !atendimento || atendimento.cliente_id
    ? exigirCliente(estado, corpo.cliente_id)
    : { id: null, nome: 'Cliente não identificado', foto_url: null };
}

function iniciar(pedido: Pedido) {
  const { estado, corpo } = pedido;
  const dados = fichas(estado);
  const modelo = modeloFicha(estado, corpo.modelo_id);
  if (!modelo?.ativo) return falhar(400, 'Este modelo de ficha não está disponível.');
  const pessoa = donoDaFicha(pedido);
  const avaliador = exigir(profissionais(estado), corpo.profissional_id, 'Profissional não encontrado.');
  const avaliado = servico(estado, corpo.servico_id);
  // The model's questions, photo rules and validity are copied into the form, so later edits to
  // the model leave forms already started as they were. The number is drawn only after model,
  // owner and professional have been found, so a refused request uses none up. The service is
  // optional and leaves null in both of its fields.
  const ficha: FichaGuardada = {
    id: dados.proximaFicha++,
    status: 'rascunho',
    modelo_id: modelo.id,
    modelo_nome: modelo.nome,
    servico_id: avaliado ? numero(avaliado.id) : null,
    servico_nome: avaliado?.nome ?? null,
    profissional_id: numero(avaliador.id),
    profissional_nome: avaliador.nome,
    cliente_id: numero(pessoa.id) || null,
    cliente_nome: pessoa.nome,
    cliente_foto_url: pessoa.foto_url ?? null,
    agendamento_id: numero(corpo.agendamento_id) || null,
    ficha_anterior_id: numero(corpo.ficha_anterior_id) || null,
    perguntas: structuredClone(modelo.perguntas),
    observacoes_gerais: modelo.observacoes_gerais,
    fotos_modo: modelo.fotos_modo,
    fotos_minimo: numero(modelo.fotos_minimo),
    validade_dias: numero(modelo.validade_dias) || null,
    respostas: {},
    fotos: [],
    valor_estimado: null,
    duracao_estimada_minutos: null,
    observacao_final: '',
    criado_em: dataHora(estado),
    realizada_em: null,
    valida_ate: null,
  };
  dados.fichas.push(ficha);
  return fichaInteira(estado, ficha);
}

/** What both the administrators and the team may do. */
const daEquipe: Record<string, Rota['responder']> = {
  'GET /modelos': ({ estado, query }) => ({
    modelos: fichas(estado)
      .modelos.filter((modelo) => modelo.ativo || query.incluir_inativos === '1')
      .map((modelo) => itemDeModelo(estado, modelo)),
  }),
  'GET /servicos-config': ({ estado }) => ({ servicos: configuracoesDosServicos(estado) }),
  'GET /elegibilidade': ({ estado, query }) => ({
    itens: elegibilidade(estado, {
      clienteId: query.cliente_id,
      servicoIds: ids(query.servico_ids),
      data: query.data,
    }),
  }),
  'GET /abatimentos': ({ estado, query }) => {
    // The appointment tells whose credits to look for. Its own service is the target only when the
    // query names no services; with servico_ids '3,5' just those two count.
    const atendimento = agendamento(estado, query.agendamento_id);
    const alvos = ids(query.servico_ids);
    const creditos: CreditoAvaliacao[] = fichas(estado)
      .cobrancas.filter(
        (item) =>
          item.tipo === 'abatimento' &&
          pessoaDe(estado, item.cliente_id) === pessoaDe(estado, atendimento?.cliente_id),
      )
      .filter(
        (item) =>
          alvos.includes(item.servico_alvo_id) ||
          (!alvos.length && numero(atendimento?.servico_id) === item.servico_alvo_id),
      )
      .map((item) => {
        const alvo = servico(estado, item.servico_alvo_id)?.nome ?? '';
        return {
          agendamento_avaliacao_id: item.agendamento_avaliacao_id,
          servico_avaliacao_nome: `Avaliação de ${alvo}`,
          valor: item.valor,
          data_avaliacao: item.data_avaliacao,
          servico_alvo_nome: alvo,
        };
      });
    return { creditos };
  },
  'GET ': ({ estado, query }) => ({
    fichas: fichas(estado)
      .fichas.filter(
        (ficha) =>
          !query.cliente_id || pessoaDe(estado, ficha.cliente_id) === pessoaDe(estado, query.cliente_id),
      )
      .filter((ficha) => !query.agendamento_id || ficha.agendamento_id === numero(query.agendamento_id))
      .sort((a, b) => String(b.criado_em).localeCompare(String(a.criado_em)))
      .slice(0, numero(query.limite) || undefined)
      .map((ficha) => itemDeLista(estado, ficha)),
  }),
  'POST ': iniciar,
  'GET /:id': (pedido) => fichaInteira(pedido.estado, exigirFicha(pedido)),
  'PUT /:id': (pedido) => {
    // Saving a draft checks nothing about required questions or photos; that waits until the form
    // is finished.
    const ficha = exigirRascunho(pedido);
    preencher(ficha, pedido);
    return fichaInteira(pedido.estado, ficha);
  },
  'POST /:id/finalizar': finalizar,
  'POST /:id/cancelar': (pedido) => {
    // Cancelling keeps the form and its photos in the list, and there is no way back to draft
    // here.
    const ficha = exigirRascunho(pedido);
    ficha.status = 'cancelada';
    ficha.cancelada_motivo = String(pedido.corpo.motivo ?? '');
    return { success: true };
  },
  'POST /:id/fotos': (pedido) => {
    const ficha = exigirRascunho(pedido);
    const arquivo = pedido.arquivos.find((item) => item.campo === 'foto');
    if (!arquivo) return falhar(400, 'Envie uma foto.');
    // The limit is checked before the id is drawn and the photo added, so the twentieth is
    // accepted and the next one gets 409.
    if (ficha.fotos.length >= 20) return falhar(409, 'Esta ficha já tem 20 fotos.');
    const id = fichas(pedido.estado).proximaFoto++;
    ficha.fotos.push({ id, tipo: arquivo.tipo, bytes: arquivo.bytes });
    return fichaInteira(pedido.estado, ficha);
  },
  'GET /:id/fotos/:fotoId': (pedido) => {
    // Reading a photo asks only that the form exists, so pictures of concluded and cancelled forms
    // can still be opened.
    const foto = exigir(exigirFicha(pedido).fotos, pedido.params.fotoId, 'Foto não encontrada.');
    return new RespostaBruta(foto.tipo, foto.bytes);
  },
  'DELETE /:id/fotos/:fotoId': (pedido) => {
    const ficha = exigirRascunho(pedido);
    // An id that matches no photo changes nothing, and the form is returned as usual.
    ficha.fotos = ficha.fotos.filter((foto) => foto.id !== numero(pedido.params.fotoId));
    return fichaInteira(pedido.estado, ficha);
  },
};

const daAdministracao: Record<string, Rota['responder']> = {
  'GET /modelos/:id': (pedido) => ({ modelo: exigirModelo(pedido) }),
  'POST /modelos': (pedido) => gravarModelo(pedido),
  'PUT /modelos/:id': (pedido) => gravarModelo(pedido, exigirModelo(pedido)),
  'POST /modelos/:id/duplicar': (pedido) => {
    // The copy is deep, so the new model shares no questions or options with the one it came from.
    const { nome, ...modelo } = structuredClone(exigirModelo(pedido));
    // Null ids make gravarModelo number the questions afresh. The model's own id needs no
    // clearing, because without anterior a new one is given. The copy starts inactive, so iniciar
    // refuses it until it is switched on.
    const perguntas = modelo.perguntas.map((item) => ({ ...item, id: null }));
    return gravarModelo({
      ...pedido,
      corpo: { ...modelo, nome: `${nome} (cópia)`, ativo: false, perguntas },
    } as Pedido);
  },
  'PATCH /modelos/:id/status': (pedido) => {
    // Only a literal true activates the model; any other value switches it off.
    exigirModelo(pedido).ativo = pedido.corpo.ativo === true;
    return { success: true };
  },
  'DELETE /modelos/:id': (pedido) => {
    const modelo = exigirModelo(pedido);
    const dados = fichas(pedido.estado);
    // A form of any status blocks the deletion, cancelled ones included.
    if (dados.fichas.some((ficha) => ficha.modelo_id === modelo.id)) {
      falhar(409, 'Este modelo já foi usado em fichas de clientes e não pode ser excluído.');
    }
    dados.modelos = dados.modelos.filter((item) => item !== modelo);
    // The service settings that pointed to the model go with it. As new ids are the highest plus
    // one, a deleted id can be given out again, and a setting left behind would then attach to an
    // unrelated model.
    for (const [id, exigencia] of dados.exigencias) {
      if (exigencia.ficha_modelo_id === modelo.id) dados.exigencias.delete(id);
    }
    return { success: true };
  },
  'PUT /servicos/:id/config': ({ estado, params, corpo }) => {
    const { id } = exigir(servicos(estado), params.id, 'Serviço não encontrado.');
    const exigencia: ExigenciaServico = {
      avaliacao_exigencia: corpo.avaliacao_exigencia,
      ficha_modelo_id: numero(corpo.ficha_modelo_id) || null,
      servico_avaliacao_id: numero(corpo.servico_avaliacao_id) || null,
    };
    // A service may go without a model only when it demands no assessment. Other levels need one
    // that modeloFicha can find.
    if (exigencia.avaliacao_exigencia !== 'nenhuma' && !modeloFicha(estado, exigencia.ficha_modelo_id)) {
      falhar(400, 'Selecione o modelo de ficha deste serviço.');
    }
    // Replaces the service's earlier setting whole; the answer is then read back through the same
    // function that builds the full list.
    fichas(estado).exigencias.set(id, exigencia);
    return { config: configuracoesDosServicos(estado).find((item) => item.servico_id === id) };
  },
};

/**
 * For administrators the two tables are merged into one; the professionals' path has no handlers
 * for writing models or service settings.
 */
export const rotasFichas: Rota[] = [
  ...rotas(ADMIN, '/:slug/mobile-fichas-avaliacao', { ...daEquipe, ...daAdministracao }),
  ...rotas(PROFISSIONAL, '/:slug/mobile-didura/manual/fichas-avaliacao', daEquipe),
];
