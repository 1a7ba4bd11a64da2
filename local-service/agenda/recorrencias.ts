/*
 * Expands a recurrence rule into dates, prices the series and books it. Preview and creation both
 * go through the same planning step, so they judge conflicts and the total alike for the same
 * state and rule. Planning only works things out; creation then books the available dates one by
 * one through the ordinary booking code. A series billed as a single payment also gets one
 * receivable for its whole value.
 */
import { dataParaISO, diaDaSemana, somarDias } from '@/lib/datas';
import { lerDinheiro } from '@/lib/dinheiro';
import type { RecorrenciaDiduramento } from '@/services/admin/agenda';

import { acrescimoDaAvaliacao } from '../fichas/avaliacoes';
import { caixa } from '../financeiro/caixa';
import { emAberto } from '../financeiro/lancamentos';
import { centavos, dividir, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { falhar } from '../nucleo/rotas';
import { agenda } from './amostra';
import { horariosLivres } from './disponibilidade';
import { turno } from './horarios';
import { contratoDaReserva, criarDiduramento } from './reservas';

/** A series of appointments: the rule's dates, their conflicts, and the bookings. */

interface Ocorrencia {
  data: string;
  hora: string;
}

const semana = (data: string) => diaDaSemana(data) ?? 0;

/**
 * Day 0 of the following month is the last day of the wanted one, so a missing day moves back to
 * it: 2025-01-31 plus one month becomes 2025-02-28. Counting from the start date each time lets
 * March return to the 31st.
 */
function diaDoMes(data: string, meses: number, diaMes: number): string {
  const [ano = 0, mes = 1] = data.split('-').map(Number);
  const ultimo = new Date(ano, mes + meses, 0).getDate();
  return dataParaISO(new Date(ano, mes - 1 + meses, Math.min(diaMes, ultimo)));
}

function expandir(regra: RecorrenciaDiduramento): Ocorrencia[] {
  // Custom dates are taken as given: neither the count nor the end date limits them.
  if (regra.tipo_recorrencia === 'personalizada') return regra.ocorrencias_personalizadas;
  const inicio = regra.data_inicio;
  const passo = Math.max(1, numero(regra.intervalo));
  const datas: string[] = [];
  // The count is read again for each candidate, so a series can stop in the middle of a week.
  const cabe = (data: string) =>
    datas.length < regra.quantidade_ocorrencias && (!regra.data_fim || data <= regra.data_fim);
  // The cap of 110 rounds ends the loop even when the end date turns down all further dates and
  // the count is never reached.
  for (let i = 0; i < 110 && datas.length < regra.quantidade_ocorrencias; i++) {
    const candidatas =
      regra.tipo_recorrencia === 'mensal'
        ? [diaDoMes(inicio, i * passo, numero(regra.dia_mes) || Number(inicio.slice(8)))]
        : [...(regra.dias_semana.length ? regra.dias_semana : [semana(inicio)])]
            .sort((a, b) => a - b)
            .map((d) => somarDias(inicio, i * passo * 7 + d - semana(inicio)));
    // Offsets run from the start date's weekday, so the first week can yield earlier days.
    // Starting on day 3 with days 1 and 5, the offsets are -2 and 2 and the first is dropped; a
    // week later they are 5 and 9.
    for (const data of candidatas) if (data >= inicio && cabe(data)) datas.push(data);
  }
  return datas.map((data) => ({ data, hora: regra.hora_padrao.slice(0, 5) }));
}

/** A series takes only working time, unlike a single booking that the staff decide on. */
function livre(estado: Estado, regra: RecorrenciaDiduramento, { data, hora }: Ocorrencia, minutos: number) {
  const vaga = { profissionalId: numero(regra.profissional_id), data, minutos };
  const jornada = turno(estado, vaga.profissionalId, data);
  if (!jornada) return false;
  // The hour must equal one of the generated starts, which run in steps of 5 minutes from the
  // start of the shift: with a shift from 08:00, 09:10 can match and 09:12 can't.
  return horariosLivres(estado, vaga, 5).includes(hora);
}

function planejar(estado: Estado, regra: RecorrenciaDiduramento) {
  // One contract serves the whole series, so each visit has the same length and base price.
  const contrato = contratoDaReserva(
    estado,
    { ...regra, data_agendamento: regra.data_inicio },
    numero(regra.cliente_id_admin) || null,
  );
  const ocorrencias = expandir(regra).map((o) => ({
    ...o,
    disponivel: livre(estado, regra, o, contrato.duracao),
  }));
  if (!ocorrencias.length) falhar(422, 'A regra não gera nenhum atendimento.');
  // An evaluation left to be charged along is charged once, not with every visit.
  const cliente = numero(regra.cliente_id_admin);
  const acrescimo = somar(contrato.itens, (s) => acrescimoDaAvaliacao(estado, cliente, numero(s.servico_id)));
  // The contract's value already holds the surcharge, so it is taken out of each visit and added
  // back once: 120 with 20 of surcharge over 4 visits gives 4 * 100 + 20 = 420.
  const total =
    regra.modelo_valor === 'personalizado'
      ? (lerDinheiro(String(regra.valor_total_contratado ?? '')) ?? 0)
      : centavos(somar(ocorrencias, () => contrato.valor - acrescimo) + acrescimo);
  // Written as a negation so that NaN is refused as well as a negative total.
  if (!(total >= 0)) falhar(422, 'Informe um valor total válido.');
  return { ocorrencias, disponiveis: ocorrencias.filter((o) => o.disponivel), total };
}

export function previsualizar(estado: Estado, regra: RecorrenciaDiduramento) {
  const { ocorrencias, disponiveis, total } = planejar(estado, regra);
  return {
    success: true,
    total_solicitado: ocorrencias.length,
    total_disponivel: disponiveis.length,
    total_conflitos: ocorrencias.length - disponiveis.length,
    ocorrencias,
    valores: { valor_total_contratado: total },
  };
}

export function criarSerie(estado: Estado, regra: RecorrenciaDiduramento) {
  const { ocorrencias, disponiveis, total } = planejar(estado, regra);
  const conflitos = ocorrencias.length - disponiveis.length;
  if (!disponiveis.length) return falhar(409, 'Nenhum horário da recorrência está disponível.');
  // One conflict refuses the whole series unless the rule accepts booking just the free dates.
  if (conflitos && !regra.criar_apenas_disponiveis) {
    return falhar(409, `${conflitos} horário(s) da recorrência não estão disponíveis.`);
  }
  // One above the highest series number in use; the first series gets 1.
  const id = 1 + Math.max(0, ...agenda(estado).agendamentos.map((a) => numero(a.recorrencia_id)));
  // The total is split over the planned visits, conflicts included, so the share of a skipped date
  // isn't moved onto the booked ones.
  const valores = dividir(total, ocorrencias.length);
  const unico = regra.modelo_cobranca === 'pagamento_unico';
  const criados = disponiveis.map(({ data, hora }, i) => {
    // Package credits cover the first visits in order: with 2 to use, the visits at index 0 and 1
    // get the coverage and later ones get none.
    const comCredito = i < numero(regra.pacote_creditos_usar);
    const reserva = {
      ...regra,
      data_agendamento: data,
      hora_agendamento: hora,
      coberturas_pacote: comCredito ? regra.coberturas_pacote : [],
      cupom_codigo: undefined,
    };
    // These extras override what the booking works out itself, so the visit bills its share of the
    // series total and not the contract's price.
    return criarDiduramento(estado, reserva, {
      valor_servico: valores[i],
      valor_contratado_ocorrencia: valores[i],
      recorrencia_id: id,
      recorrencia_nome_plano: regra.nome_plano,
      recorrencia_numero: i + 1,
      recorrencia_total: disponiveis.length,
      recorrencia_modelo_cobranca: regra.modelo_cobranca,
      recorrencia_cobranca_status: 'pendente',
    }).agendamento;
  });
  const [primeiro] = criados;
  // The receivable adds up the visits actually created, and its client and fallback description
  // come from the first one.
  if (unico && primeiro) {
    incluir(caixa(estado).contasReceber, {
      origem: 'recorrencia',
      referencia_tipo: 'conta_receber',
      descricao: regra.nome_plano || `Recorrência · ${primeiro.servico_nome}`,
      categoria: 'Serviços',
      cliente_nome: primeiro.cliente_nome,
      data_vencimento: regra.data_vencimento,
      ...emAberto(somar(criados, (a) => a.valor_servico)),
    });
  }
  return {
    success: true,
    recorrencia_id: id,
    total_criado: criados.length,
    total: criados.length,
    ocorrencias_criadas: criados.map((a) => ({
      id: a.id,
      data: a.data_agendamento,
      hora: a.hora_agendamento,
    })),
  };
}
