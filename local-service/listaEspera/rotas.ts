/*
 * Lets admins run the waiting list and lets a client accept an offer through a public route.
 * Handlers reach the queue through `fila`, which first expires overdue offers and may close their
 * requests, so even a read can change state. Lookups then see only requests that still wait, and
 * finished ones count as absent. Offering a time is left to `ofertar`, while accepting one creates
 * the appointment here.
 */
import type { NovoPedidoListaEspera } from '@/services/listaEspera';

import { criarDiduramento } from '../agenda/reservas';
import { servico } from '../cadastros';
import { dia } from '../nucleo/datas';
import type { Estado } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { ADMIN, exigir, exigirTexto, falhar, rotas, type Pedido, type Rota } from '../nucleo/rotas';
import { PADROES, type PedidoLocal } from './amostra';
import { aberta, encerrar, fila, ofertar, pedidoPublico } from './fila';

/**
 * Returns a new array holding the same request objects: changing a request changes the queue, but
 * reordering this array does not.
 */
const esperando = (estado: Estado) => fila(estado).pedidos.filter((p) => p.status === 'aguardando');

export const naFila = (estado: Estado): number => esperando(estado).length;

const exigirPedido = ({ estado, params }: Pedido) =>
  exigir(esperando(estado), params.id, 'Este pedido não está mais na fila.');

/**
 * The id in the path is the offer's, not the request's. Overdue offers have been expired by the
 * time of the search, so they end in the 404 like unknown ids.
 */
function exigirOferta({ estado, params }: Pedido) {
  const pedido = esperando(estado).find((p) => aberta(p)?.id === numero(params.id));
  return pedido ? { pedido, oferta: aberta(pedido)! } : falhar(404, 'Esta oferta já terminou.');
}

function lerDatas({ data_inicio, data_fim }: Pedido['corpo']) {
  // Dates are compared as year-month-day text, which sorts in calendar order. Equal dates pass and
  // mean a single day.
  if (!data_inicio || !data_fim || data_fim < data_inicio) {
    return falhar(422, 'A data final deve ser igual ou depois da inicial.');
  }
  return { data_inicio, data_fim };
}

/**
 * Used for both adding and editing, so an edit must send all of these fields: a missing note
 * becomes empty and a missing professional becomes null, meaning anybody.
 */
const lerPedido = (corpo: Pedido['corpo']) => ({
  nome: exigirTexto(corpo.nome, 'Informe o nome.'),
  profissional_id: numero(corpo.profissional_id) || null,
  periodo: String(corpo.periodo || 'qualquer'),
  observacao: String(corpo.observacao ?? ''),
  ...lerDatas(corpo),
});

function painel(estado: Estado) {
  const { pedidos } = fila(estado);
  const abertos = pedidos.filter((p) => p.status === 'aguardando');
  const desde = dia(estado, -30);
  // Requests still waiting have no closing day and drop out. The filter also makes a copy, so
  // sorting the history below leaves the queue's order alone.
  const historico = pedidos.filter((p) => p.encerradoEm && p.encerradoEm >= desde);
  const porServico = new Map<number, number>();
  return {
    resumo: {
      na_fila: abertos.length,
      ofertas_em_andamento: abertos.filter(aberta).length,
      encaixados_30d: historico.filter((p) => p.status === 'atendido').length,
      ofertas_sem_resposta_30d: pedidos.flatMap((p) => p.ofertas).filter((o) => o.status === 'expirada')
        .length,
    },
    fila: abertos.map((p, i) => {
      // Counts places within each service as the queue is walked: for services A, B, A the places
      // are 1, 1, 2, while the overall places are 1, 2, 3.
      const posicao = (porServico.get(p.servico_id) ?? 0) + 1;
      porServico.set(p.servico_id, posicao);
      return { ...pedidoPublico(estado, p), posicao: i + 1, posicao_servico: posicao };
    }),
    historico: historico
      .sort((a, b) => String(b.encerradoEm).localeCompare(String(a.encerradoEm)))
      .map((p) => pedidoPublico(estado, p)),
  };
}

function mover(pedido: Pedido) {
  const alvo = exigirPedido(pedido);
  const { pedidos } = fila(pedido.estado);
  const ordem = esperando(pedido.estado);
  // Any direction other than "subir" moves down. Past either end the index finds nothing, and the
  // request stays where it is.
  const vizinho = ordem[ordem.indexOf(alvo) + (pedido.corpo.direcao === 'subir' ? -1 : 1)];
  if (!vizinho) return { success: true, message: 'Este pedido já está no fim do caminho.' };
  // The swap needs positions in the full list, where closed requests may stand between the two.
  // Moving B up in A, closed X, B gives B, X, A.
  const [a, b] = [pedidos.indexOf(alvo), pedidos.indexOf(vizinho)];
  [pedidos[a], pedidos[b]] = [vizinho, alvo];
  return { success: true };
}

/** What the client does on the page behind the offer's link: the held time becomes an appointment. */
function aceitar(pedido: Pedido) {
  const { estado } = pedido;
  const { pedido: alvo, oferta } = exigirOferta(pedido);
  // The appointment is created before anything is marked: if this throws, the offer stays open and
  // the request keeps waiting.
  criarDiduramento(
    estado,
    {
      nome: alvo.nome,
      telefone: alvo.telefone,
      data_nascimento: null,
      servico_id: alvo.servico_id,
      servicos_ids: [alvo.servico_id],
      duracao_total_ajustada_minutos: null,
      profissional_id: oferta.profissional_id,
      data_agendamento: oferta.data_agendamento,
      hora_agendamento: oferta.hora_agendamento,
      observacoes: alvo.observacao,
      cliente_nao_identificado: false,
      notificar_cliente: true,
      cliente_id_admin: alvo.cliente_id,
      servico_configuracao_id: alvo.servico_configuracao_id,
      servicos_configuracoes: [],
      cliente_pacote_id: null,
      coberturas_pacote: [],
      avaliacao_autodeclarada: true,
      avaliacao_para_servico_id: null,
    },
    {},
  );
  oferta.status = 'aceita';
  Object.assign(alvo, { status: 'atendido', encerradoEm: dia(estado) } satisfies Partial<PedidoLocal>);
  return { success: true };
}

export const rotasListaEspera: Rota[] = [
  ...rotas(null, '/api/publico/:slug/lista-espera', { 'POST /ofertas/:id/aceitar': aceitar }),
  ...rotas(ADMIN, '/:slug/mobile-admin/lista-espera', {
    'GET /': ({ estado }) => painel(estado),
    'GET /config': ({ estado }) => ({ config: fila(estado).config, padroes: PADROES }),
    'PUT /config': ({ estado, corpo }) => {
      const tudo = fila(estado);
      // Merges over the current settings, so fields left out keep their values.
      tudo.config = { ...tudo.config, ...corpo };
      return { success: true, config: tudo.config, message: 'Configuração salva.' };
    },
    'POST /': ({ estado, corpo }) => {
      const novo = corpo as NovoPedidoListaEspera;
      const oQue = servico(estado, novo.servico_id) ?? falhar(422, 'Escolha o serviço.');
      // The fields are checked while the record is being built, so a failed check adds nothing. A
      // new request joins at the end of the queue.
      const { nome } = incluir(fila(estado).pedidos, {
        ...lerPedido(corpo),
        status: 'aguardando',
        telefone: exigirTexto(novo.telefone, 'Informe o WhatsApp com DDD.'),
        cliente_id: novo.cliente_id || null,
        origem: 'equipe',
        servico_id: oQue.id,
        servico_configuracao_id: novo.servico_configuracao_id || null,
        ofertas: [],
        encerradoEm: null,
        motivo_encerramento: null,
      });
      return { success: true, message: `${nome} entrou na lista de espera.` };
    },
    'PUT /:id': (pedido) => {
      // The whole body is read before the assignment, so an invalid field leaves the request
      // unchanged. Phone, service and offers are not touched.
      Object.assign(exigirPedido(pedido), lerPedido(pedido.corpo));
      return { success: true, message: 'Pedido atualizado.' };
    },
    'POST /:id/mover': mover,
    'POST /:id/cancelar': (pedido) => {
      // Also cancels an offer that is still open, which frees its time for others.
      encerrar(pedido.estado, exigirPedido(pedido), 'cancelado', 'Removido pela equipe.');
      return { success: true, message: 'Pedido removido da fila.' };
    },
    'POST /:id/ofertar': (pedido) => {
      const alvo = exigirPedido(pedido);
      if (!fila(pedido.estado).config.ativo) return falhar(409, 'A lista de espera está desligada.');
      // `ofertar` returns null both for an open offer and for no free time, so the first case is
      // told apart here.
      if (aberta(alvo)) return falhar(409, `${alvo.nome} já tem uma vaga oferecida e ainda pode responder.`);
      return ofertar(pedido.estado, alvo)
        ? { success: true, message: `Vaga oferecida para ${alvo.nome} pelo WhatsApp.` }
        : { success: true, message: 'Nenhum horário livre para este pedido no momento.' };
    },
    'POST /ofertas/:id/cancelar': (pedido) => {
      // Only the offer ends; the request keeps its place and can be offered another time.
      exigirOferta(pedido).oferta.status = 'cancelada';
      return { success: true, message: 'Oferta cancelada.' };
    },
    'POST /processar': ({ estado }) => {
      const { config } = fila(estado);
      if (!config.ativo) return { ativo: false, ofertas: [] };
      // Runs in queue order, and each offer is stored before the next request is tried, so a time
      // just offered is skipped for those behind. Requests that get nothing add no entry.
      return { ativo: true, ofertas: esperando(estado).flatMap((p) => ofertar(estado, p) ?? []) };
    },
  }),
];
