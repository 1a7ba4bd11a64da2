/*
 * Decides whether a new booking may go on, either from one step of the form to the next or to the
 * server. The checks are written as rules whose boolean is true when something is wrong, paired
 * with the field and the message to show. Both exported functions build such a list from the typed
 * state and the summary derived from it, and pass it to acharFalta, which gives back a Falta or
 * null. The rules for a recurring series are built in one place and spread into both lists.
 * Nothing here changes the state.
 */
import { confiraDinheiro, lerDinheiro } from '@/lib/dinheiro';
import { acharFalta, type Falta } from '@/lib/falta';
import { somenteDigitos } from '@/lib/telefone';

import { MENOR_TELEFONE } from './estadoCliente';
import { origensDasReservas, type PacoteDoCliente } from './pacotes';
import { ocorrenciaLegivel, ocorrenciasEscritas } from './recorrencia';
import type { ResumoNovo } from './resumo';
import type { EstadoNovo, Etapa } from './tipos';

/** What is missing, with the field that shows it. */
type Regra = [falha: boolean, campo: string, mensagem: string];

export const SO_UM_SERVICO = 'Nesta versão, recorrência aceita somente um serviço por atendimento.';
/**
 * This message and the three below are given by the step check and by the final check alike; one
 * constant each keeps the wording equal.
 */
const SEM_SERVICO = 'Selecione pelo menos um serviço.';
const SEM_OPCOES = 'Escolha as opções obrigatórias do serviço personalizável.';
const SEM_HORA = 'Selecione um horário disponível.';
const PACOTE_SEM_CLIENTE = 'Para usar pacote, selecione um cliente já cadastrado.';

const SEM_DATAS = 'Adicione ao menos uma data e horário personalizados.';
const DATAS_ILEGIVEIS = 'Confira as datas (AAAA-MM-DD) e as horas (HH:MM).';

/**
 * Each rule here also requires an active recurrence, so a single booking passes whatever is left
 * over in the series fields.
 */
function regrasDaSerie(
  { recorrencia }: EstadoNovo,
  { servicosSelecionadosNovo: servicos }: ResumoNovo,
): Regra[] {
  const comDatas = recorrencia.ativa && recorrencia.frequencia === 'personalizada';
  // Read even when recurrence is off or has another frequency; comDatas in the rules keeps those
  // entries from counting.
  const escritas = ocorrenciasEscritas(recorrencia.personalizadas);
  // `every` is true for an empty list, so with no entry only the SEM_DATAS rule fails. With two
  // entries of which one is unreadable, only DATAS_ILEGIVEIS does.
  return [
    [recorrencia.ativa && servicos.length > 1, 'recorrencia', SO_UM_SERVICO],
    [comDatas && !escritas.length, 'datas', SEM_DATAS],
    // None is left out because of how it is written.
    [comDatas && !escritas.every(ocorrenciaLegivel), 'datas', DATAS_ILEGIVEIS],
  ];
}

/** What keeps the user on a step, or null. Only this step is checked. */
export function validarEtapa(etapa: Etapa, estado: EstadoNovo, resumo: ResumoNovo): Falta | null {
  const identificado = !estado.naoIdentificado;
  // The lists of all steps are built on each call, but only the one for `etapa` is judged.
  // Record<Etapa, ...> makes a step without a list a type error, which is why step 4 has an empty
  // one.
  const porEtapa: Record<Etapa, Regra[]> = {
    1: [
      [
        identificado && somenteDigitos(estado.telefone).length < MENOR_TELEFONE,
        'telefone',
        'Informe o WhatsApp / telefone do cliente.',
      ],
      [identificado && !estado.nome.trim(), 'nome', 'Informe o nome do cliente.'],
    ],
    2: [
      [!resumo.servicosSelecionadosNovo.length, 'servicos', SEM_SERVICO],
      [!resumo.novoConfiguracaoValida, 'opcoes', SEM_OPCOES],
      [!resumo.profissional, 'profissional', 'Selecione o profissional responsável pelo atendimento.'],
      [resumo.reservasPacoteNovo.length > 0 && !resumo.clienteId, 'pacote', PACOTE_SEM_CLIENTE],
    ],
    3: [
      [!estado.data, 'data', 'Selecione a data do atendimento.'],
      [!estado.hora, 'hora', SEM_HORA],
      ...regrasDaSerie(estado, resumo),
    ],
    4: [],
  };
  return acharFalta(porEtapa[etapa]);
}

/** The check before saving or previewing a series; null when the booking may be sent. */
export function validarFormularioNovo(
  estado: EstadoNovo,
  resumo: ResumoNovo,
  { slug, token, pacotes }: { slug: string; token: string; pacotes: readonly PacoteDoCliente[] },
): Falta | null {
  const { recorrencia } = estado;
  const identificado = !estado.naoIdentificado;
  const combinado = recorrencia.ativa && recorrencia.modelo_valor === 'personalizado';
  // `??` replaces null but not NaN. A null reading becomes 0 and fails only the `total > 0` rule;
  // NaN fails both rules on the total, since `NaN > 0` is false too.
  const total = lerDinheiro(recorrencia.totalContratado) ?? 0;
  // Login, a coupon on a series, credits from more than one origin and the contracted total are
  // checked here and in no step.
  return acharFalta<string>([
    [!slug || !token, 'login', 'Faça login novamente.'],
    [identificado && !estado.nome.trim(), 'nome', 'Informe o nome do cliente.'],
    [identificado && !somenteDigitos(estado.telefone), 'telefone', 'Informe o telefone do cliente.'],
    [!resumo.servicosSelecionadosNovo.length, 'servicos', SEM_SERVICO],
    [!resumo.novoConfiguracaoValida, 'opcoes', SEM_OPCOES],
    [!resumo.profissional, 'profissional', 'Selecione o profissional.'],
    [!estado.data, 'data', 'Selecione a data.'],
    [!estado.hora, 'hora', SEM_HORA],
    [
      recorrencia.ativa && Boolean(estado.cupom),
      'cupom',
      'Cupom de desconto não vale para agendamento recorrente. Remova o cupom ou crie um agendamento avulso.',
    ],
    [resumo.reservasPacoteNovo.length > 0 && !resumo.clienteId, 'pacote', PACOTE_SEM_CLIENTE],
    [
      origensDasReservas(resumo.reservasPacoteNovo, pacotes).length > 1,
      'pacote',
      'Os créditos selecionados pertencem a cadastros relacionados diferentes. Use créditos do mesmo cadastro neste atendimento.',
    ],
    ...regrasDaSerie(estado, resumo),
    [combinado && Number.isNaN(total), 'totalContratado', confiraDinheiro('Valor total contratado')],
    [combinado && !(total > 0), 'totalContratado', 'Informe o valor total contratado da recorrência.'],
  ]);
}
