/*
 * Decides how an appointment relates to its evaluation forms: what its card shows, which form
 * opens and what is offered once an evaluation is concluded. An appointment is an evaluation when
 * it names a service under `avaliacao_para_servico_id`, and both the card and a new form turn on
 * that test. Booked services are reduced to positive numeric ids, so that they can be looked up in
 * a set like the one built here from the requirements. Nothing is stored between calls: each
 * result comes from the arguments alone.
 */
import type { Diduramento } from '@/services/admin/agenda';
import type { Servico } from '@/services/admin/catalogo';
import {
  RESULTADOS_FICHA,
  type AberturaFicha,
  type ConfiguracaoFichaServico,
  type Ficha,
} from '@/services/fichas';

import { obterSnapshotPersonalizacaoMobile, servicosDoSnapshot } from './agendamento';
import type { InicioNovo } from './contexto';

/**
 * Conversion comes before the Set, so that 7 and '7' count as one id; null, 0 and unreadable text
 * fail the comparison. ['7', 7, null, 3] gives [7, 3]: the order of first appearance stays, and
 * `aberturaDaFicha` falls back on the first id.
 */
const idsPositivos = (ids: unknown[]) => [...new Set(ids.map(Number).filter((id) => id > 0))];

/** The ids of every service that the appointment books. */
export const servicosDoDiduramentoFicha = (agendamento: Diduramento): number[] =>
  idsPositivos([
    ...servicosDoSnapshot(obterSnapshotPersonalizacaoMobile(agendamento)).map((item) => item.servico_id),
    agendamento.servico_id,
  ]);

/** Services that ask for an evaluation, and those whose time and value an evaluation uses. */
export const servicosLigadosAFichas = (
  exigencias: readonly ConfiguracaoFichaServico[],
): ReadonlySet<number> =>
  new Set(
    exigencias.flatMap((item) =>
      idsPositivos([item.avaliacao_exigencia === 'nenhuma' ? 0 : item.servico_id, item.servico_avaliacao_id]),
    ),
  );

/**
 * A missing or unreadable id becomes 0 or NaN, and neither is above 0, so such an appointment
 * counts as an ordinary one.
 */
export const ehAvaliacao = (agendamento: Diduramento): boolean =>
  Number(agendamento.avaliacao_para_servico_id) > 0;

export interface SeloAvaliacao {
  texto: string;
  cor: string;
  fundo: string;
}

/**
 * The first entry is chosen by the kind of appointment, the other three by its `avaliacao_status`.
 */
const SELOS: Record<string, SeloAvaliacao> = {
  avaliacao: { texto: '✦ Atendimento de avaliação', cor: '#0e7490', fundo: '#ecfeff' },
  validada: { texto: '✓ Avaliação validada', cor: '#047857', fundo: '#ecfdf5' },
  autodeclarada: { texto: 'Avaliação autodeclarada', cor: '#b45309', fundo: '#fffbeb' },
  pendente: { texto: 'Avaliação pendente', cor: '#1d4ed8', fundo: '#eff6ff' },
};

/** The evaluation line of a card: its badge, and the label of the key that opens the form. */
export function linhaAvaliacao(agendamento: Diduramento, ligados: ReadonlySet<number>) {
  // The negated comparison also turns away NaN, which `<= 0` would let through.
  if (!(Number(agendamento.cliente_id) > 0)) return null;
  const avaliacao = ehAvaliacao(agendamento);
  const status = String(agendamento.avaliacao_status ?? '');
  // `Object.hasOwn` keeps a status such as 'constructor' from reaching an inherited property, and
  // an ordinary appointment can't take the evaluation badge through its status. An unknown status
  // gets no badge.
  const selo =
    SELOS[avaliacao ? 'avaliacao' : Object.hasOwn(SELOS, status) && status !== 'avaliacao' ? status : ''];
  // A function, so that the booked services are gathered only for ordinary appointments, and only
  // when some service is linked at all.
  const ligada = () =>
    ligados.size > 0 && servicosDoDiduramentoFicha(agendamento).some((id) => ligados.has(id));
  const acao = avaliacao ? 'Preencher ficha' : ligada() ? 'Ficha de avaliação' : null;
  return selo || acao ? { selo: selo ?? null, acao } : null;
}

/** Opens the form in progress, else the finalised one, else a new one. */
export function aberturaDaFicha(
  agendamento: Diduramento,
  fichas: readonly Ficha[],
  exigencias: readonly ConfiguracaoFichaServico[],
): AberturaFicha {
  // Two passes, because a draft wins wherever it stands: with a finalised form 4 before a draft 9,
  // form 9 opens. Among several of one status the first in the list is taken.
  const ficha =
    fichas.find(({ status }) => status === 'rascunho') ?? fichas.find(({ status }) => status === 'concluida');
  if (ficha) return { tipo: 'abrir', fichaId: ficha.id };

  const servicos = servicosDoDiduramentoFicha(agendamento);
  // A merely recommended evaluation counts here too, since only 'nenhuma' is left out.
  const exigido = servicos.find((id) =>
    exigencias.some((item) => Number(item.servico_id) === id && item.avaliacao_exigencia !== 'nenhuma'),
  );
  // An evaluation's form is for the service it evaluates, not for the one booked. Otherwise, with
  // services 3 and 8 booked and only 8 asking for an evaluation, the form is for 8; if neither
  // asks, it is for 3.
  return {
    tipo: 'nova',
    clienteId: Number(agendamento.cliente_id),
    clienteNome: agendamento.cliente_nome ?? '',
    servicoId: ehAvaliacao(agendamento)
      ? Number(agendamento.avaliacao_para_servico_id)
      : (exigido ?? servicos[0] ?? null),
    agendamentoId: agendamento.id,
    profissionalId: Number(agendamento.profissional_id) || null,
  };
}

/** The service that an evaluation appointment evaluates. */
export function nomeServicoAvaliado(
  agendamento: Diduramento,
  servicosCatalogo: readonly Servico[],
  exigencias: readonly ConfiguracaoFichaServico[],
): string {
  const id = Number(agendamento.avaliacao_para_servico_id);
  const servico = servicosCatalogo.find((item) => Number(item.id) === id);
  // The requirements also carry service names, and serve for a service that isn't in the catalogue
  // given.
  const nome = servico
    ? servico.nome
    : exigencias.find((item) => Number(item.servico_id) === id)?.servico_nome;
  // `||` lets an empty name fall through as a missing one does. A booked 'Avaliação de Peeling'
  // then yields 'Peeling'.
  return nome || String(agendamento.servico_nome ?? '').replace(/^Avaliação de\s*/i, '') || 'o serviço';
}

/** What is offered after an evaluation appointment was concluded. */
export function ofertaAposAvaliacao(
  agendamento: Diduramento,
  ficha: Ficha | null,
  nome: string,
  exigencias: readonly ConfiguracaoFichaServico[],
) {
  const resultado = ficha?.resultado;
  // Without a form there is no result to weigh, so the plain offer is made; a form that has no
  // result counts as not approved.
  const aprovado = !ficha || resultado === 'aprovado';
  const alvo = Number(agendamento.avaliacao_para_servico_id);
  // This changes only the wording for a result that isn't approved.
  const soRecomendada = exigencias.some(
    (item) => Number(item.servico_id) === alvo && item.avaliacao_exigencia === 'recomendada',
  );
  // Reading `curto` of a result that the table lacks would throw; an empty label leaves the result
  // line out of the message.
  const rotulo =
    resultado && Object.hasOwn(RESULTADOS_FICHA, resultado) ? RESULTADOS_FICHA[resultado].curto : '';
  return {
    titulo: 'Avaliação concluída',
    mensagem:
      `${agendamento.cliente_nome || 'A cliente'} fez a avaliação de ${nome}.` +
      (rotulo ? `\nResultado: ${rotulo}.` : '') +
      '\n\n' +
      (aprovado
        ? `Deseja agendar ${nome} agora? Pode ser para agora mesmo ou para outro dia.`
        : soRecomendada
          ? 'O resultado não foi "aprovado". A avaliação é só recomendada: o serviço pode ser agendado assim mesmo.'
          : 'O resultado não foi "aprovado". Para agendar o serviço, a agenda vai pedir uma ficha aprovada ou a autodeclaração.'),
    acao: `Didurar ${nome}`,
  };
}

/** The booking of the evaluated service, filled in from the evaluation and with whoever did that. */
export const inicioAposAvaliacao = (agendamento: Diduramento, profissionalId: number | null): InicioNovo => ({
  origem: 'avaliacao',
  clienteId: Number(agendamento.cliente_id) || 0,
  clienteNome: agendamento.cliente_nome ?? '',
  clienteTelefone: agendamento.cliente_telefone ?? '',
  clienteNascimento: agendamento.cliente_data_nascimento ?? '',
  servicoId: Number(agendamento.avaliacao_para_servico_id) || 0,
  profissionalId: profissionalId || Number(agendamento.profissional_id) || null,
});
