/*
 * Serves the administrator's catalogue: categories with their visuals, and services with their
 * customisation. Requests are checked and normalised by reader functions before a stored record is
 * touched, so a refused one leaves the catalogue as it was. Lists are enriched from the agenda and
 * the team on each request and not stored. A deleted service moves to a separate list, because
 * past appointments still refer to it by id.
 */
import { visualEfetivo } from '@/features/servicos/categorias/visuais';
import type { CategoriaServico, ServicoPayload } from '@/services/admin/catalogo';

import { agenda, porAtender } from '../agenda/amostra';
import { exigirServico } from '../agenda/contrato';
import { prestados } from '../agenda/prestados';
import { excluidos } from '../cadastros';
import { configuracoes } from '../configuracoes/amostra';
import { equipe } from '../equipe/amostra';
import { dia } from '../nucleo/datas';
import { somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { proximoId, numero, ligado, agrupar } from '../nucleo/registros';
import { ADMIN, falhar, rotas, type Pedido, type Rota, exigirTexto, exigir } from '../nucleo/rotas';
import { catalogo, precoNoDia, type ServicoLocal } from './amostra';

/** The services as the lists give them, with what the agenda tells of each. */
export function listarServicos(estado: Estado) {
  // Year and month, the first seven characters of today, serve below as a prefix to pick this
  // month's appointments.
  const mes = dia(estado).slice(0, 7);
  const { profissionais } = equipe(estado);
  // The agenda is walked once and grouped by service, so that the loop below needn't search it for
  // each one. An appointment with three services gives three entries, all with its date and
  // status.
  const feitos = agrupar(
    agenda(estado)
      .agendamentos.filter((a) => a.status !== 'cancelado')
      .flatMap((a) => prestados(a).map((s) => ({ ...s, data: a.data_agendamento, status: a.status }))),
    (s) => s.servico_id,
  );
  return catalogo(estado).servicos.map((servico) => {
    // The groups are dropped and the configurations kept aside, since the list gives just a count
    // and a lowest price. The local name also hides the imported configuracoes inside this
    // callback.
    const { grupos: _grupos, configuracoes, ...registro } = servico;
    const validos = feitos.get(servico.id) ?? [];
    const doMes = validos.filter((s) => s.data.startsWith(mes));
    const concluidos = validos.filter((s) => s.status === 'concluido');
    // Inactive configurations don't count, and the rest are priced with today's promotions. For
    // the sample's Mechas the lowest is "Tradicional + Curto" at 300. Without an active one the
    // result is null, as Math.min of nothing would be Infinity.
    const precos = configuracoes.filter((c) => numero(c.ativo)).map((c) => precoNoDia(c, dia(estado)));
    // agendamentos_mes includes appointments still to come this month, while receita_mes adds up
    // the concluded ones alone. The last appointment is the greatest date by text comparison, and
    // the empty start value becomes null when there is none.
    return {
      ...registro,
      preco: servico.preco.toFixed(2),
      configuracoes_count: configuracoes.length,
      preco_a_partir_de: precos.length ? Math.min(...precos) : null,
      profissionais_nomes: profissionais
        .filter((p) => servico.profissionais_ids.includes(p.id))
        .map((p) => p.nome)
        .join(', '),
      agendamentos_mes: doMes.length,
      receita_mes: somar(
        doMes.filter((s) => s.status === 'concluido'),
        (s) => s.valor,
      ),
      ultimo_agendamento: concluidos.reduce((u, s) => (s.data > u ? s.data : u), '') || null,
    };
  });
}

export function personalizacao(estado: Estado, id: unknown) {
  const { tipo_servico, sinal_tipo, sinal_valor, grupos, configuracoes } = exigirServico(estado, id);
  return { success: true, tipo_servico, sinal_tipo, sinal_valor, grupos, configuracoes };
}

/** A service's fields as sent; everybody active performs it when nobody is named. */
export function lerServico(estado: Estado, corpo: Partial<ServicoPayload>, id: number): ServicoLocal {
  const categoria = catalogo(estado).categorias.find((c) => c.id === numero(corpo.categoria_id));
  if (!categoria) return falhar(422, 'Selecione uma categoria.');
  const nome = exigirTexto(corpo.nome, 'Informe o nome do serviço.');
  // The customisation is taken out so that it isn't spread into the record as a field; its groups
  // and configurations are stored directly on the service.
  const { personalizacao: enviada, ...campos } = corpo;
  const escolhidos = (corpo.profissionais_ids ?? []).map(numero).filter(Boolean);
  const ativos = equipe(estado)
    .profissionais.filter((p) => ligado(p.ativo))
    .map((p) => p.id);
  // Appointments name what they booked by its id, so that none is ever given again.
  const dados = catalogo(estado);
  // An id that was sent is kept, and a missing or zero one takes the next number from the shared
  // counter. Options are numbered before their group: with the counter at 10000, a new group with
  // two new options gives them 10001 and 10002 and itself 10003.
  const comId = <T extends { id?: unknown }>(item: T) => ({
    ...item,
    id: numero(item.id) || ++dados.ultimoId,
  });
  // The fields as sent come first and the checked values override them, including any id in the
  // body. Groups and configurations that aren't sent become empty lists, so an update has to send
  // them again to keep them.
  return {
    ...campos,
    id,
    nome,
    // Without a picture of its own a service wears the company's logo.
    foto_url: corpo.foto_url || configuracoes(estado).empresa.logo_url || '',
    categoria_id: categoria.id,
    categoria_nome: categoria.nome,
    preco: numero(corpo.preco),
    duracao_minutos: numero(corpo.duracao_minutos),
    destaque: Number(ligado(corpo.destaque)),
    ativo: Number(ligado(corpo.ativo)),
    profissionais_ids: escolhidos.length ? escolhidos : ativos,
    grupos: (enviada?.grupos ?? []).map((grupo) => comId({ ...grupo, opcoes: grupo.opcoes?.map(comId) })),
    configuracoes: (enviada?.configuracoes ?? []).map(comId),
  };
}

/** What still has appointments ahead can't go. */
function recusarComAgenda(estado: Estado, servico: ServicoLocal) {
  // Today counts as ahead, whatever the hour. Past appointments, and those no longer waiting to be
  // attended, don't block the deletion.
  const futuro = agenda(estado).agendamentos.some(
    (a) => a.servicos_ids.includes(servico.id) && a.data_agendamento >= dia(estado) && porAtender(a),
  );
  // The caller ignores the result, so the deletion is stopped by falhar throwing, not by a
  // returned value.
  if (futuro) falhar(409, 'Este serviço tem agendamentos em aberto. Desative-o em vez de excluir.');
}

const exigirCategoria = ({ estado, params }: Pedido): CategoriaServico =>
  exigir(catalogo(estado).categorias, params.id, 'Categoria não encontrada.');

export function lerCategoria(corpo: Pedido['corpo']) {
  const nome = exigirTexto(corpo.nome, 'Informe o nome da categoria.');
  const { descricao = '', ordem_exibicao } = corpo;
  // A category is active unless the body says otherwise. Neither id nor visual_id is returned, so
  // saving a category can't change them.
  return { nome, descricao, ordem_exibicao: numero(ordem_exibicao), ativo: Number(ligado(corpo.ativo ?? 1)) };
}

/**
 * What each category wears: the visual chosen for it, else the one that the app suggests for its name. A link is a
 * record of its own, whose id is not the category's.
 */
function vinculos({ estado }: Pedido) {
  const { categorias, visuais } = catalogo(estado);
  return categorias.flatMap(({ id, nome, visual_id = null }) => {
    const visual = visualEfetivo(visuais, numero(visual_id) || null, String(nome));
    // An empty array makes flatMap leave the category out, so the answer may hold fewer links than
    // there are categories.
    if (!visual) return [];
    // Subtracting gives distinct ids in the opposite order: if the next id is 9, category 1 gets
    // link 8 and category 8 gets link 1. Clients must match by categoria_id.
    return {
      id: proximoId(categorias) - id,
      categoria_id: id,
      visual_id,
      visual_tipo: visual.tipo,
      visual_chave: visual.chave,
      visual_nome: visual.nome,
      visual_imagem_url: visual.imagem_url,
      visual_imagem_thumb_url: visual.imagem_thumb_url,
      icone_app: visual.icone_app,
      icone_web: visual.icone_web,
      visual_fallback_global: visual.fallback_global,
    };
  });
}

export const rotasCatalogo: Rota[] = rotas(ADMIN, '/:slug/mobile-admin', {
  'GET /catalogo-visuais': ({ estado }) => catalogo(estado).visuais,
  'GET /categorias-servicos-visuais': vinculos,
  'GET /categorias-servicos': ({ estado }) =>
    [...catalogo(estado).categorias].sort((a, b) => numero(a.ordem_exibicao) - numero(b.ordem_exibicao)),
  'POST /categorias-servicos': ({ estado, corpo }) => {
    const { categorias } = catalogo(estado);
    const categoria = { id: proximoId(categorias), visual_id: null, ...lerCategoria(corpo) };
    categorias.push(categoria);
    return { success: true, categoria };
  },
  'PUT /categorias-servicos/:id': (pedido) => {
    const categoria = Object.assign(exigirCategoria(pedido), lerCategoria(pedido.corpo));
    // Services hold a copy of their category's name, which would go stale if it weren't rewritten
    // here.
    for (const servico of catalogo(pedido.estado).servicos) {
      if (servico.categoria_id === categoria.id) servico.categoria_nome = categoria.nome;
    }
    return { success: true, categoria };
  },
  'PUT /categorias-servicos/:id/visual': (pedido) => {
    const categoria = exigirCategoria(pedido);
    // A zero or missing id clears the choice, and the category goes back to the visual suggested
    // for its name.
    const visual_id = numero(pedido.corpo.visual_id) || null;
    if (visual_id && !catalogo(pedido.estado).visuais.some((v) => v.id === visual_id))
      return falhar(422, 'Visual não encontrado.');
    categoria.visual_id = visual_id;
    return { success: true };
  },
  'DELETE /categorias-servicos/:id': (pedido) => {
    const categoria = exigirCategoria(pedido);
    const dados = catalogo(pedido.estado);
    // Checked before the removal, so that no service is left with a category that doesn't exist.
    // Inactive services count too.
    if (dados.servicos.some((s) => s.categoria_id === categoria.id)) {
      return falhar(409, 'Esta categoria tem serviços. Mova ou exclua os serviços antes.');
    }
    dados.categorias.splice(dados.categorias.indexOf(categoria), 1);
    return { success: true };
  },

  'GET /servicos': ({ estado }) => listarServicos(estado),
  'GET /servicos/:id/personalizacao': ({ estado, params }) => personalizacao(estado, params.id),
  'POST /servicos': ({ estado, corpo }) => {
    const { servicos } = catalogo(estado);
    // Deleted services take part in finding the next id; otherwise a new service could inherit the
    // id, and with it the history, of a deleted one.
    const servico = lerServico(estado, corpo, proximoId([...servicos, ...excluidos(estado).servicos]));
    servicos.push(servico);
    return { success: true, id: servico.id };
  },
  'PUT /servicos/:id': ({ estado, corpo, params }) => {
    const servico = exigirServico(estado, params.id);
    // lerServico runs to its end before anything is assigned, so a refused body changes nothing.
    // The record is updated in place and keeps its position in the list.
    Object.assign(servico, lerServico(estado, corpo, servico.id));
    return { success: true, id: servico.id };
  },
  'DELETE /servicos/:id': ({ estado, params }) => {
    const servico = exigirServico(estado, params.id);
    // Has to come before the splice, as nothing below undoes the removal.
    recusarComAgenda(estado, servico);
    const { servicos } = catalogo(estado);
    servicos.splice(servicos.indexOf(servico), 1);
    // The same record moves over, so a lookup by id still finds its name and price for past
    // appointments.
    excluidos(estado).servicos.push(servico);
    return { success: true };
  },
});
