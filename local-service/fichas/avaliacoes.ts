import type {
  AjusteAvaliacao,
  ConfiguracaoFichaServico,
  ExigenciaServico,
  Ficha,
  ItemElegibilidadeFicha,
} from '@/services/fichas/registros';

import { pessoaDe, servico, servicos } from '../cadastros';
import { dia } from '../nucleo/datas';
import type { Estado } from '../nucleo/estado';
import { numero } from '../nucleo/registros';
import { fichas, type CobrancaAvaliacao, type FichaGuardada } from './amostra';

/** Whether a client may book a service, and what evaluations add to its price or take off it. */

const SEM_EXIGENCIA: ExigenciaServico = {
  avaliacao_exigencia: 'nenhuma',
  ficha_modelo_id: null,
  servico_avaliacao_id: null,
};

export const modeloFicha = (estado: Estado, id: unknown) =>
  fichas(estado).modelos.find((modelo) => modelo.id === numero(id));

const exigenciaDoServico = (estado: Estado, servicoId: unknown): ExigenciaServico =>
  fichas(estado).exigencias.get(numero(servicoId)) ?? SEM_EXIGENCIA;

/** How long an evaluation of the service takes, what it costs, and whether that is deducted later. */
export function avaliacaoEfetiva(estado: Estado, servicoId: unknown) {
  const exigencia = exigenciaDoServico(estado, servicoId);
  const modelo = modeloFicha(estado, exigencia.ficha_modelo_id);
  const padrao = servico(estado, exigencia.servico_avaliacao_id);
  const valor = numero(padrao ? padrao.preco : modelo?.avaliacao_valor);
  return {
    duracao: numero(padrao ? padrao.duracao_minutos : modelo?.avaliacao_duracao_minutos) || 30,
    valor,
    abater: Boolean(modelo?.avaliacao_abater) && valor > 0,
  };
}

export function configuracoesDosServicos(estado: Estado): ConfiguracaoFichaServico[] {
  return servicos(estado).map((item) => {
    const exigencia = exigenciaDoServico(estado, item.id);
    const efetiva = avaliacaoEfetiva(estado, item.id);
    return {
      servico_id: numero(item.id),
      servico_nome: item.nome ?? '',
      categoria_id: numero(item.categoria_id) || null,
      categoria_nome: item.categoria_nome ?? null,
      duracao_minutos: numero(item.duracao_minutos) || null,
      preco: numero(item.preco),
      foto_url: item.foto_url ?? null,
      ativo: item.ativo === undefined || numero(item.ativo) === 1,
      ...exigencia,
      modelo_nome: modeloFicha(estado, exigencia.ficha_modelo_id)?.nome ?? null,
      avaliacao_duracao_efetiva: efetiva.duracao,
      avaliacao_valor_efetivo: efetiva.valor,
      avaliacao_abater: efetiva.abater,
    };
  });
}

export function situacaoDaFicha(estado: Estado, ficha: FichaGuardada, data = dia(estado)): Ficha['situacao'] {
  if (ficha.status !== 'concluida') return null;
  return ficha.valida_ate && ficha.valida_ate < data ? 'vencida' : 'valida';
}

/** What a client's next booking of a service takes into account. */
const cobrancaPendente = (estado: Estado, clienteId: unknown, servicoId: number) =>
  fichas(estado).cobrancas.find(
    (item) =>
      pessoaDe(estado, item.cliente_id) === pessoaDe(estado, clienteId) &&
      item.servico_alvo_id === servicoId &&
      !item.somada_em,
  );

function ajusteDaAvaliacao(estado: Estado, clienteId: number, servicoId: number): AjusteAvaliacao | null {
  const cobranca = cobrancaPendente(estado, clienteId, servicoId);
  if (!cobranca) return null;
  const { tipo, valor, data_avaliacao, servico_alvo_id } = cobranca;
  return { tipo, valor, data_avaliacao, servico_alvo_id };
}

/** For each service that asks for an evaluation: whether this client has a valid, approved one on that day. */
export function elegibilidade(
  estado: Estado,
  { clienteId, servicoIds, data }: { clienteId: unknown; servicoIds: readonly unknown[]; data?: string },
): ItemElegibilidadeFicha[] {
  const cliente = pessoaDe(estado, clienteId);
  return servicoIds.map(numero).flatMap((id) => {
    const exigencia = exigenciaDoServico(estado, id);
    if (exigencia.avaliacao_exigencia === 'nenhuma') return [];
    const modelo = modeloFicha(estado, exigencia.ficha_modelo_id);
    const doServico = fichas(estado)
      .fichas.filter((ficha) => cliente && pessoaDe(estado, ficha.cliente_id) === cliente)
      .filter((ficha) => ficha.servico_id === id)
      .filter((ficha) => ficha.status !== 'cancelada')
      .sort((a, b) => b.id - a.id);
    // The last one counts: a later "no" outweighs an earlier "yes".
    const emVigor = doServico.find((ficha) => situacaoDaFicha(estado, ficha, data) === 'valida');
    const valida = emVigor?.resultado === 'aprovado' ? emVigor : undefined;
    const ultima = doServico[0];
    const efetiva = avaliacaoEfetiva(estado, id);
    return {
      servico_id: id,
      servico_nome: servico(estado, id)?.nome ?? '',
      avaliacao_exigencia: exigencia.avaliacao_exigencia,
      situacao: valida ? 'validada' : 'pendente',
      ficha: valida
        ? {
            id: valida.id,
            modelo_nome: valida.modelo_nome,
            realizada_em: valida.realizada_em,
            valida_ate: valida.valida_ate,
            valor_estimado: valida.valor_estimado,
            duracao_estimada_minutos: valida.duracao_estimada_minutos,
          }
        : null,
      ultima_ficha:
        !valida && ultima
          ? {
              id: ultima.id,
              status: ultima.status,
              situacao: situacaoDaFicha(estado, ultima, data),
              valida_ate: ultima.valida_ate,
              resultado: ultima.resultado,
            }
          : null,
      modelo_nome: modelo?.nome ?? null,
      modelo_validade_dias: numero(modelo?.validade_dias) || null,
      avaliacao_duracao_efetiva: efetiva.duracao,
      avaliacao_valor_efetivo: efetiva.valor,
      avaliacao_abater: efetiva.abater,
      ajuste_avaliacao: ajusteDaAvaliacao(estado, cliente, id),
    };
  });
}

/** The mandatory evaluations that a booking lacks: with any, it is refused. */
export const avaliacoesPendentes = (estado: Estado, reserva: Parameters<typeof elegibilidade>[1]) =>
  elegibilidade(estado, reserva).filter(
    (item) => item.avaliacao_exigencia === 'obrigatoria' && item.situacao !== 'validada',
  );

/** The evaluation state of an ordinary appointment; null when none of its services asks for one. */
export function statusAvaliacao(
  estado: Estado,
  reserva: Parameters<typeof elegibilidade>[1] & { autodeclarada?: boolean },
): 'validada' | 'autodeclarada' | 'pendente' | null {
  const itens = elegibilidade(estado, reserva);
  if (!itens.length) return null;
  if (itens.every((item) => item.situacao === 'validada')) return 'validada';
  return reserva.autodeclarada ? 'autodeclarada' : 'pendente';
}

/** Whether the appointment's form is finalised, which an evaluation's conclusion asks for. */
export const fichaFinalizada = (estado: Estado, agendamentoId: unknown): boolean =>
  fichas(estado).fichas.some(
    (ficha) => ficha.agendamento_id === numero(agendamentoId) && ficha.status === 'concluida',
  );

/**
 * To be told when an evaluation appointment is concluded. A form that deducts its evaluation makes it free for whoever
 * books the service: what was paid comes off its price, and what wasn't is never charged. With any other form the
 * evaluation is paid on top of the service, now or along with it.
 */
export function registrarCobrancaAvaliacao(
  estado: Estado,
  { paga, ...cobranca }: Omit<CobrancaAvaliacao, 'tipo'> & { paga: boolean },
): void {
  const { abater } = avaliacaoEfetiva(estado, cobranca.servico_alvo_id);
  if (cobranca.valor <= 0 || (paga && !abater)) return;
  const tipo = paga ? 'abatimento' : abater ? 'incluida' : 'acrescimo';
  fichas(estado).cobrancas.push({ ...cobranca, tipo });
}

/** What evaluations left to be charged with this service, for a client. */
export const acrescimoDaAvaliacao = (estado: Estado, clienteId: unknown, servicoId: number): number => {
  const ajuste = ajusteDaAvaliacao(estado, pessoaDe(estado, clienteId), servicoId);
  return ajuste?.tipo === 'acrescimo' ? numero(ajuste.valor) : 0;
};

/** Ties the evaluations not yet paid to the booking that takes them along; a cancelled one lets them go. */
export function somarAcrescimos(
  estado: Estado,
  clienteId: unknown,
  servicosIds: number[],
  agendamentoId: number,
) {
  for (const servicoId of servicosIds) {
    const cobranca = cobrancaPendente(estado, clienteId, servicoId);
    if (cobranca && cobranca.tipo !== 'abatimento') cobranca.somada_em = agendamentoId;
  }
}

export function soltarAcrescimos(estado: Estado, agendamentoId: number) {
  for (const item of fichas(estado).cobrancas) if (item.somada_em === agendamentoId) item.somada_em = null;
}

/** Once the service is concluded, its client has paid them. */
export function usarAcrescimos(estado: Estado, agendamentoId: number) {
  const dados = fichas(estado);
  dados.cobrancas = dados.cobrancas.filter((item) => item.somada_em !== agendamentoId);
}

/** To be told when a conclusion deducts an evaluation, or charges it along. */
export function usarCobrancaAvaliacao(estado: Estado, agendamentoAvaliacaoId: unknown): void {
  const dados = fichas(estado);
  dados.cobrancas = dados.cobrancas.filter(
    (item) => item.agendamento_avaliacao_id !== numero(agendamentoAvaliacaoId),
  );
}
