/*
 * Makes up the agenda that the local service starts with. Today's fixed table goes in first, then
 * a weekly series, then visits drawn at random for the days from ninety back to thirty ahead. Each
 * passes through `incluir`, which has `contratar` work out price and duration and
 * `montarDiduramento` turn them into a record. The order counts: the drawn visits avoid what is
 * already in the list, and as the draws share one generator, a draw added in the middle changes
 * those after it.
 */
import type { Diduramento } from '@/services/admin/agenda';

import { clientes, type ClienteLocal } from '../clientes/amostra';
import { equipe, servicosDe, type ProfissionalLocal } from '../equipe/amostra';
import { dataHora, dia } from '../nucleo/datas';
import { fatia } from '../nucleo/estado';
import { sorteio } from '../nucleo/sorteio';
import { contratar, itensDoContrato, type Contrato, type ServicoPrestado } from './contrato';
import { horaDe, minutosDe, ocupado, turno } from './horarios';

/** The appointments of the last three months and of the next one, with a full day today. */

export interface DiduramentoLocal extends Diduramento {
  data_agendamento: string;
  hora_agendamento: string;
  status: string;
  servico_id: number;
  servicos_ids: number[];
  profissional_id: number;
  /**
   * In minutes; `colide` adds it to the start to know until when the professional is taken.
   */
  duracao_contratada_minutos: number;
  valor_servico: number;
  /** Taken off the value at the conclusion: rewards, evaluations paid before, courtesies. */
  valor_descontado?: number;
  /** With the price of each; `prestados` gives their shares of what is billed. */
  servicos_prestados: ServicoPrestado[];
  criado_em: string;
}

/** Neither done nor given up. */
export const porAtender = ({ status }: { status: string }): boolean =>
  !['concluido', 'cancelado', 'no_show'].includes(status);

/** An appointment's record from what it contracts and who takes part. */
export function montarDiduramento(
  contrato: Contrato,
  profissional: ProfissionalLocal,
  cliente: Partial<ClienteLocal> | null,
  campos: Pick<DiduramentoLocal, 'data_agendamento' | 'hora_agendamento' | 'status' | 'criado_em'> &
    Partial<DiduramentoLocal>,
): Omit<DiduramentoLocal, 'id'> {
  // The first service stands for the whole visit in the singular fields: 'Corte+Barba' gets the
  // name and price of Corte, while `servicos_ids` holds both. `campos` is spread last, so the
  // caller's values replace the defaults.
  const [principal] = contrato.itens;
  return {
    cliente_id: cliente?.id ?? null,
    cliente_nome: cliente?.nome ?? 'Cliente não identificado',
    cliente_telefone: cliente?.telefone ?? '',
    cliente_data_nascimento: cliente?.data_nascimento ?? null,
    servico_id: Number(principal?.servico_id),
    servico_nome: principal?.nome,
    servicos_ids: contrato.itens.map((item) => Number(item.servico_id)),
    servicos_prestados: itensDoContrato(contrato),
    servico_configuracao_id: contrato.configuracaoId,
    servico_preco: principal?.valor,
    personalizacao_snapshot_json: contrato.snapshot && JSON.stringify(contrato.snapshot),
    profissional_id: profissional.id,
    profissional_nome: profissional.nome,
    profissional_realizado_id: null,
    valor_servico: contrato.valor,
    duracao_contratada_minutos: contrato.duracao,
    servico_duracao: contrato.duracao,
    bloqueia_horario: 0,
    observacoes: '',
    forma_pagamento: null,
    pagamento_status: null,
    sinal_valor_calculado: contrato.sinal,
    sinal_status: contrato.sinal > 0 ? 'aguardando' : '',
    fidelidade_valor_desconto: 0,
    recorrencia_id: null,
    pacote_utilizado: 0,
    pacote_reservas_ativas_count: 0,
    avaliacao_para_servico_id: null,
    avaliacao_status: null,
    ...campos,
  };
}

// time | client | services | professional | status | particulars
const HOJE: [string, string, string, number, string, Partial<DiduramentoLocal>?][] = [
  ['08:00', 'Helena Prates', 'Corte feminino', 1, 'concluido', { forma_pagamento: 'pix' }],
  ['08:30', '9', 'Corte', 2, 'concluido', { forma_pagamento: 'dinheiro' }],
  ['09:00', '10', 'Manicure', 3, 'concluido', { forma_pagamento: 'cartao_credito' }],
  ['09:30', 'Lívia Moura', 'Coloração', 1, 'cancelado'],
  ['10:30', 'Mariana Alves', 'Corte feminino+Escova', 1, 'confirmado'],
  ['11:00', 'João Pedro Martins', 'Corte+Barba', 2, 'agendado'],
  ['11:30', 'Beatriz Nogueira', 'Manicure+Pedicure', 3, 'confirmado'],
  ['13:30', 'Clara Menezes', 'Limpeza de pele', 4, 'confirmado', { avaliacao_status: 'autodeclarada' }],
  ['14:00', '14', 'Barba', 2, 'confirmado'],
  ['14:30', '15', 'Design de sobrancelhas', 6, 'confirmado'],
  ['16:00', 'Sofia Lacerda', 'Escova', 1, 'confirmado'],
  ['16:30', '16', 'Extensão de cílios', 6, 'confirmado'],
  [
    '17:30',
    'Renata Duarte',
    'Mechas+Hidratação',
    1,
    'agendado',
    { avaliacao_status: 'validada', observacoes: 'Couro cabeludo sensível: usar a linha sem amônia.' },
  ],
];

/**
 * Repetition is weight: of eight entries three are pix, two cash, two debit and one credit.
 */
const FORMAS = ['pix', 'pix', 'pix', 'dinheiro', 'dinheiro', 'cartao_debito', 'cartao_debito', 'cartao_credito']; // prettier-ignore

export const agenda = fatia((estado): { agendamentos: DiduramentoLocal[] } => {
  if (!estado.amostra) return { agendamentos: [] };
  const lista: DiduramentoLocal[] = [];
  const sorte = sorteio(2025);
  // Keeps the clients who are their own main record, so one that is linked to another gets no
  // visits.
  const pessoas = clientes(estado).filter((c) => c.cliente_id_principal === c.id);
  const ativos = equipe(estado).profissionais.filter((p) => p.ativo);

  // Adds one visit, `dias` from today. The id is the place in the list plus one, which stays
  // unique because nothing is removed here. `extras` goes in last, so a payment form given in
  // today's table replaces the drawn one. The creation day is three days before the visit or
  // before today, whichever is earlier: a visit in ten days was created three days ago, one of
  // five days ago eight days ago.
  const incluir = (
    dias: number,
    hora: string,
    cliente: ClienteLocal | undefined,
    servicos: { id: number; configuracoes: { id?: number }[] }[],
    profissional: ProfissionalLocal,
    status: string,
    extras: Partial<DiduramentoLocal> = {},
  ) => {
    const data_agendamento = dia(estado, dias);
    const contrato = contratar(estado, {
      servicos_ids: servicos.map((s) => s.id),
      servicos_configuracoes: servicos.flatMap((s) => {
        // The id picks the configuration: service 9 with four of them gets index 9 % 4 = 1, the
        // second. A service with none yields undefined and adds nothing to the list.
        const configuracao = configuracaoUsual(s);
        return configuracao?.id ? [{ servico_id: s.id, servico_configuracao_id: configuracao.id }] : [];
      }),
      data: data_agendamento,
    });
    const concluido = status === 'concluido';
    lista.push({
      id: lista.length + 1,
      ...montarDiduramento(contrato, profissional, cliente ?? null, {
        data_agendamento,
        hora_agendamento: `${hora}:00`,
        status,
        criado_em: dia(estado, Math.min(0, dias) - 3),
        ...(concluido
          ? {
              forma_pagamento: sorte.um(FORMAS),
              pagamento_status: 'pago',
              profissional_realizado_id: profissional.id,
              ...(contrato.sinal ? { sinal_status: 'pago' } : {}),
            }
          : {}),
        ...(status === 'cancelado' && contrato.sinal ? { sinal_status: 'cancelado' } : {}),
        ...extras,
      }),
    });
  };

  for (const [hora, quem, nomes, profissionalId, status, extras] of HOJE) {
    const profissional = ativos.find((p) => p.id === profissionalId)!;
    // Each name must be among the services of that professional exactly as written, since the
    // result is taken as found.
    const servicos = nomes
      .split('+')
      .map((nome) => servicosDe(estado, profissionalId).find((s) => s.nome === nome)!);
    // The table gives a client by name or by id: '9' finds id 9, while a name becomes NaN as a
    // number and equals no id.
    const cliente = pessoas.find((c) => c.nome === quem || c.id === Number(quem));
    incluir(0, hora, cliente, servicos, profissional, status, extras);
  }

  // A weekly haircut, the same day and time every week: today's is the third of twelve.
  const semanal = ativos.find((p) => p.id === 5)!;
  const corte = servicosDe(estado, semanal.id).find((s) => s.nome === 'Corte')!;
  for (let i = 1; i <= 12; i++) {
    // The first falls on day -14, the third on day 0 and the twelfth on day 63. Today's is still
    // confirmed, as only negative days are concluded.
    const dias = (i - 3) * 7;
    incluir(dias, '15:00', pessoas[17], [corte], semanal, dias < 0 ? 'concluido' : 'confirmado', {
      recorrencia_id: 1,
      recorrencia_nome_plano: 'Corte da semana',
      recorrencia_numero: i,
      recorrencia_total: 12,
      recorrencia_modelo_cobranca: 'por_atendimento',
      recorrencia_cobranca_status: 'pendente',
      valor_contratado_ocorrencia: corte.preco,
    });
  }

  // Taken after the fixed visits, so that their clients no longer count as newcomers.
  const vieram = new Set(lista.map((a) => a.cliente_id));
  // Fills one day for the professionals in `time`, moving through each one's shift from its start.
  // `frequentes` says how many of the first known clients count as regulars.
  const encher = (dias: number, time: ProfissionalLocal[], todos: ClienteLocal[], frequentes: number) => {
    const data = dia(estado, dias);
    // Read once, before anything is added. The visits added below need no check against each
    // other, because `inicio` only moves forward for each professional.
    const doDia = lista.filter((a) => a.data_agendamento === data);
    const semanaAntes = dia(estado, dias - 7);
    const conhecidos = todos.filter((c) => c.criado_em <= data);
    const novos = conhecidos.filter((c) => c.criado_em > semanaAntes);
    for (const profissional of time) {
      const jornada = turno(estado, profissional.id, data);
      // Without a shift there is nothing to fill and no draw is made. Otherwise three days in a
      // hundred stay empty, and half of those more than ten days ahead, so the agenda thins out
      // towards the future.
      if (!jornada || sorte.chance(dias > 10 ? 0.5 : 0.03)) continue;
      let inicio = jornada.inicio + 30 * sorte.numero(0, 2);
      const horas = (jornada.fim - jornada.inicio) / 60;
      // Counts attempts, not visits: one that meets a break or another visit is spent too. A
      // ten-hour shift gets between three and eight.
      for (let vez = sorte.numero(3, Math.round(horas * 0.8)); vez > 0; vez--) {
        // What comes first in the catalogue is what most people ask for.
        const oferta = servicosDe(estado, profissional.id).filter((s) => s.ativo);
        // The lower of two draws favours the start of the list: with four services the first comes
        // up in 7 of 16 cases and the last in 1.
        const [a, b] = [sorte.numero(0, oferta.length - 1), sorte.numero(0, oferta.length - 1)];
        const servico = oferta[Math.min(a, b)]!;
        const minutos = Number(configuracaoUsual(servico)?.duracao_minutos ?? servico.duracao_minutos);
        // Who was registered this week comes for the first time.
        const novo = novos.find((c) => !vieram.has(c.id));
        const assiduos = conhecidos.slice(0, frequentes);
        // A newcomer goes first, without a draw. Otherwise six times in ten the choice is among
        // the regulars, else among all clients known by that day.
        const cliente = novo ?? sorte.um(sorte.chance(0.6) ? assiduos : conhecidos);
        // Even a shorter service takes half an hour here.
        const faixa = { inicio, fim: inicio + Math.max(minutos, 30) };
        if (faixa.fim > jornada.fim) break;
        if (
          !jornada.pausas.some((p) => ocupado(faixa, p)) &&
          !doDia.some((marcado) => colide(marcado, profissional.id, faixa))
        ) {
          vieram.add(cliente.id);
          // Compared as text, which follows time as long as both sides run from year to minute.
          // The end counts, so a visit under way has not passed.
          const passou = `${data} ${horaDe(faixa.fim)}` < dataHora(estado);
          incluir(dias, horaDe(inicio), cliente, [servico], profissional, situacao(passou, sorte));
        }
        // The next start is rounded up to the half hour, with another half hour free at times:
        // after an end at 10:10, minute 610, comes 10:30 or 11:00. This also runs after a failed
        // attempt and so carries the search past breaks.
        inicio = Math.ceil(faixa.fim / 30) * 30 + 30 * sorte.numero(0, 1);
      }
    }
  };
  const [daCasa, conhecidas] = [ativos.slice(0, 6), pessoas.slice(0, 180)];
  // Day 0 is left out, because today's table already fills it for the house.
  for (let dias = -90; dias <= 30; dias++) if (dias) encher(dias, daCasa, conhecidas, 70);
  // Only a large salon has others, who have clients of their own and a full day today too.
  const outros = ativos.slice(6);
  for (let dias = -90; dias <= 30; dias++) {
    encher(dias, outros, pessoas.slice(180), 4000);
    // The newcomers go to somebody else each day.
    outros.push(...outros.splice(0, 5));
  }
  return { agendamentos: lista };
});

/** How the sample's clients have a customisable service done. */
const configuracaoUsual = <C>({ id, configuracoes }: { id: number; configuracoes: C[] }): C | undefined =>
  configuracoes[id % configuracoes.length];

/**
 * Cancelling is drawn first and is as likely for past as for coming visits. Of the past ones left,
 * two in a hundred are no-shows.
 */
function situacao(passou: boolean, sorte: ReturnType<typeof sorteio>): string {
  if (sorte.chance(0.08)) return 'cancelado';
  if (passou) return sorte.chance(0.02) ? 'no_show' : 'concluido';
  return sorte.chance(0.55) ? 'confirmado' : 'agendado';
}

/**
 * Only visits of the same professional can clash. One at 16:30 for 60 minutes holds minutes 990 to
 * 1050.
 */
const colide = (a: DiduramentoLocal, profissionalId: number, faixa: { inicio: number; fim: number }) => {
  const inicio = minutosDe(a.hora_agendamento);
  return (
    a.profissional_id === profissionalId &&
    ocupado(faixa, { inicio, fim: inicio + a.duracao_contratada_minutos })
  );
};
