import { comOutroTelefone, escolher, telefoneDoNome, type Escolhida } from '@/components/clientes/escolhida';
import { diasEntre, somarDias } from '@/lib/datas';
import { acharFalta, type Falta } from '@/lib/falta';
import { somenteDigitos } from '@/lib/telefone';
import { ligado, normalizarIdsNumericos } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import type { Cliente } from '@/services/admin/clientes';
import type { Profissional } from '@/services/admin/equipe';
import {
  telefoneBR,
  type ConfigListaEspera,
  type EdicaoPedidoListaEspera,
  type NovoPedidoListaEspera,
  type PedidoListaEspera,
} from '@/services/listaEspera';

export interface Formulario {
  /** Null for a new request. */
  id: number | null;
  clienteId: number | null;
  nome: string;
  telefone: string;
  /** The client who was chosen, while the phone is still hers. */
  escolhida: Escolhida | null;
  servicoId: number | null;
  configuracaoId: number | null;
  /** Null for whoever is free first. */
  profissionalId: number | null;
  /** YYYY-MM-DD, or empty. */
  dataInicio: string;
  dataFim: string;
  periodo: string;
  observacao: string;
  notificar: boolean;
}

const diasMaximos = (config: ConfigListaEspera | null) => Number(config?.dias_maximos) || 30;

/** The last day that a new request may ask for. */
export const ultimoDia = (hoje: string, config: ConfigListaEspera | null) =>
  somarDias(hoje, diasMaximos(config));

export const formularioNovo = (
  hoje: string,
  config: ConfigListaEspera | null,
  servicos: readonly Servico[],
): Formulario => ({
  id: null,
  clienteId: null,
  nome: '',
  telefone: '',
  escolhida: null,
  servicoId: servicos[0]?.id ?? null,
  configuracaoId: null,
  profissionalId: null,
  dataInicio: hoje,
  dataFim: somarDias(hoje, Math.min(7, diasMaximos(config))),
  periodo: 'qualquer',
  observacao: '',
  notificar: true,
});

export const formularioDoPedido = (pedido: PedidoListaEspera, hoje: string): Formulario => ({
  id: pedido.id,
  clienteId: pedido.cliente_id || null,
  nome: pedido.nome ?? '',
  telefone: pedido.telefone ?? '',
  escolhida: null,
  servicoId: pedido.servico_id ?? null,
  configuracaoId: pedido.servico_configuracao_id || null,
  profissionalId: pedido.profissional_id || null,
  dataInicio: String(pedido.data_inicio ?? '') < hoje ? hoje : String(pedido.data_inicio),
  dataFim: pedido.data_fim ?? '',
  periodo: pedido.periodo || 'qualquer',
  observacao: pedido.observacao ?? '',
  notificar: false,
});

export type Evento =
  | { tipo: 'campos'; campos: Partial<Pick<Formulario, 'periodo' | 'observacao' | 'notificar'>> }
  | { tipo: 'nome'; nome: string }
  | { tipo: 'telefone'; telefone: string }
  | { tipo: 'cliente'; cliente: Cliente }
  | { tipo: 'servico'; id: number }
  | { tipo: 'configuracao'; id: number | null }
  | { tipo: 'profissional'; id: number | null }
  | { tipo: 'inicio' | 'fim'; dia: string };

export function reduzir(estado: Formulario, evento: Evento): Formulario {
  switch (evento.tipo) {
    case 'campos':
      return { ...estado, ...evento.campos };
    case 'nome':
      // Another name is another person, unless a request's name is being corrected.
      return {
        ...estado,
        nome: evento.nome,
        telefone: telefoneDoNome(evento.nome, estado.telefone, estado.escolhida),
        clienteId: estado.id ? estado.clienteId : null,
      };
    case 'telefone': {
      const { telefone } = evento;
      return { ...estado, telefone, escolhida: comOutroTelefone(estado.escolhida, telefone, estado.nome) };
    }
    case 'cliente': {
      const { id, cliente_id_principal, nome, telefone_principal, telefone } = evento.cliente;
      const clienteId = Number(cliente_id_principal || id);
      // Chosen again she keeps the phone that was typed for her.
      if (clienteId === estado.clienteId && estado.telefone) return estado;
      const dela = { nome: nome ?? '', telefone: telefoneBR(telefone_principal || telefone) };
      return {
        ...estado,
        ...dela,
        escolhida: escolher(dela),
        clienteId,
      };
    }
    case 'servico':
      return { ...estado, servicoId: evento.id, profissionalId: null, configuracaoId: null };
    case 'configuracao':
      return { ...estado, configuracaoId: evento.id };
    case 'profissional':
      return { ...estado, profissionalId: evento.id };
    case 'inicio':
      return {
        ...estado,
        dataInicio: evento.dia,
        dataFim: estado.dataFim && estado.dataFim < evento.dia ? evento.dia : estado.dataFim,
      };
    case 'fim':
      return { ...estado, dataFim: evento.dia };
  }
}

/** Who performs the chosen service; everybody when it names nobody. */
export function profissionaisDoServico(
  profissionais: readonly Profissional[],
  servico: Servico | undefined,
): readonly Profissional[] {
  const ids = normalizarIdsNumericos(servico?.profissionais_ids);
  return ids.length ? profissionais.filter(({ id }) => ids.includes(Number(id))) : profissionais;
}

/** Those that can be chosen: without a flag they are active. */
export const configuracaoAtiva = ({ ativo }: { ativo?: unknown }) =>
  ativo === undefined || ativo === null || ligado(ativo);

/** The first thing that keeps the request from being saved. */
export function problemaDoPedido(formulario: Formulario): Falta | null {
  const { id, nome, telefone, servicoId, dataInicio } = formulario;
  const dataFim = formulario.dataFim || dataInicio;
  return acharFalta([
    [
      Boolean(dataInicio && dataFim) && diasEntre(dataInicio, dataFim) < 0,
      'fim',
      'A data final deve ser igual ou depois da inicial.',
      'inicio',
    ],
    [!nome.trim(), 'nome', 'Informe o nome.'],
    [!id && somenteDigitos(telefone).length < 10, 'telefone', 'Informe o WhatsApp com DDD.'],
    [!id && !servicoId, 'servico', 'Escolha o serviço.'],
    [!dataInicio || !dataFim, 'inicio', 'Escolha as datas no calendário.'],
  ]);
}

export const payloadEdicao = (formulario: Formulario): EdicaoPedidoListaEspera => ({
  nome: formulario.nome.trim(),
  profissional_id: formulario.profissionalId,
  data_inicio: formulario.dataInicio,
  data_fim: formulario.dataFim || formulario.dataInicio,
  periodo: formulario.periodo,
  observacao: formulario.observacao,
});

export const payloadNovo = (formulario: Formulario): NovoPedidoListaEspera => ({
  ...payloadEdicao(formulario),
  cliente_id: formulario.clienteId,
  telefone: formulario.telefone,
  ...(formulario.servicoId ? { servico_id: formulario.servicoId } : {}),
  servico_configuracao_id: formulario.configuracaoId,
  notificar: formulario.notificar,
});
