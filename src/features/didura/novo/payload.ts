/*
 * Builds the record that books one appointment, or a whole series, from the wizard's state and the
 * summary derived from it. The ordinary record is put together in full first; when an evaluation
 * is booked in place of a selected service, a copy overrides its service, option and package
 * fields. The series record spreads the single one and lays the recurrence fields over it, so a
 * key that both have, such as `origem_agendamento`, takes the series' value.
 */
import { somenteDigitos } from '@/lib/telefone';
import type { NovoDiduramento, RecorrenciaDiduramento } from '@/services/admin/agenda';

import { origensDasReservas, type PacoteDoCliente } from './pacotes';
import { camposRecorrencia } from './recorrencia';
import type { ResumoNovo } from './resumo';
import type { EstadoNovo } from './tipos';

interface Opcoes {
  pacotes: readonly PacoteDoCliente[];
  /** A professional's bookings carry no coupon. */
  comCupom: boolean;
}

/** The record that books one appointment. */
export function montarPayloadBaseNovo(
  estado: EstadoNovo,
  resumo: ResumoNovo,
  { pacotes, comCupom }: Opcoes,
): NovoDiduramento {
  const identificado = !estado.naoIdentificado;
  const {
    servicosSelecionadosNovo: servicos,
    principal,
    servicoPersonalizavelNovo: personalizavel,
    configuracaoEscolhidaNovo: configuracao,
  } = resumo;
  // No configuration gives NaN here; that and 0 both become null, so the fields below can test it
  // by truthiness alone.
  const configuracaoId = Number(configuracao?.id) || null;
  // An unidentified client reserves no package credit, which also leaves `origens` without any
  // reservation to draw on.
  const reservas = identificado ? resumo.reservasPacoteNovo : [];
  const origens = origensDasReservas(reservas, pacotes);

  // Found by the phone alone, it is whose name was found with it.
  const nascimento = resumo.clienteId || estado.nome === estado.nomePreenchido ? estado.nascimento : '';

  // With services 7 and 9, where only 9 is customisable, `servico_configuracao_id` is null because
  // 7 leads, while `servicos_configuracoes` still carries 9's choice.
  const corpo: NovoDiduramento = {
    nome: identificado ? estado.nome.trim() : '',
    telefone: identificado ? somenteDigitos(estado.telefone) : '',
    data_nascimento: (identificado && nascimento) || null,
    servico_id: principal ?? 0,
    servicos_ids: servicos.map((servico) => Number(servico.id)),
    duracao_total_ajustada_minutos: servicos.length > 1 ? resumo.duracaoTotalNovo : null,
    profissional_id: resumo.profissional ?? 0,
    data_agendamento: estado.data,
    hora_agendamento: estado.hora,
    observacoes: estado.observacoes.trim(),
    origem_agendamento: 'admin_manual',
    permitir_horario_retroativo: true,
    cliente_nao_identificado: !identificado,
    notificar_cliente: estado.notificar,
    cliente_id_admin: !identificado ? null : origens.length === 1 ? origens[0]! : resumo.clienteId,
    servico_configuracao_id: Number(personalizavel?.id) === principal ? configuracaoId : null,
    servicos_configuracoes:
      personalizavel && configuracaoId
        ? [{ servico_id: Number(personalizavel.id), servico_configuracao_id: configuracaoId }]
        : [],
    cliente_pacote_id: identificado ? resumo.pacotePrincipal : null,
    coberturas_pacote: reservas,
    avaliacao_autodeclarada: estado.autodeclarada,
    avaliacao_para_servico_id: null,
    ...(comCupom && estado.cupom ? { cupom_codigo: estado.cupom } : {}),
  };

  const alvo = estado.avaliacaoPara?.alvoId;
  // The evaluation takes over only while its target is still among the services being sent.
  if (!alvo || !corpo.servicos_ids.includes(alvo)) return corpo;
  // Keys after the spread win. With services 7 and 9 and target 9, only 9 is sent, while the date,
  // contact details and coupon stay. The client is the summary's own, never a package's origin.
  return {
    ...corpo,
    servico_id: alvo,
    servicos_ids: [alvo],
    duracao_total_ajustada_minutos: null,
    cliente_id_admin: identificado ? resumo.clienteId : null,
    servico_configuracao_id: null,
    servicos_configuracoes: [],
    cliente_pacote_id: null,
    coberturas_pacote: [],
    avaliacao_autodeclarada: false,
    avaliacao_para_servico_id: alvo,
  };
}

/** The record that previews or creates a series. */
export const montarPayloadRecorrenciaNovo = (
  estado: EstadoNovo,
  resumo: ResumoNovo,
  opcoes: Opcoes,
): RecorrenciaDiduramento => ({
  ...montarPayloadBaseNovo(estado, resumo, opcoes),
  ...camposRecorrencia(estado.recorrencia, {
    data: estado.data,
    hora: estado.hora,
    creditos: resumo.creditosRecorrencia,
  }),
});
