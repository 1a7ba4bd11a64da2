import type { ConfiguracaoPersonalizacao, PersonalizacaoServico, Servico } from '@/services/admin/catalogo';
import type { AjusteAvaliacao, ItemElegibilidadeFicha } from '@/services/fichas';

import type { ContextoDidura } from '../contexto';
import type { PedidoHorarios } from '../disponibilidade';
import { estimativasDasFichas } from './avaliacao';
import { obterClienteIdOperacionalMobile } from './clientes';
import type { EstadoNovo } from './estado';
import {
  obterCreditoDisponivelPacoteNovo,
  pacotesCompativeisServicoNovo,
  reservarPacotes,
  type PacoteDoCliente,
  type ReservaPacote,
} from './pacotes';
import { ehPersonalizavel, encontrarConfiguracao, gruposVisiveis, type GrupoVisivel } from './personalizacao';
import { creditosUsados, quantidadeOcorrencias } from './recorrencia';
import { lerTempoReservado, somarServicos } from './servicos';

export function servicosSelecionados(estado: EstadoNovo, servicos: readonly Servico[]): Servico[] {
  return estado.servicos.flatMap((id) => servicos.find((servico) => Number(servico.id) === id) ?? []);
}

/** The service whose options are asked for. An evaluation needs none of them. */
export const servicoPersonalizavel = (estado: EstadoNovo, selecionados: readonly Servico[]): Servico | null =>
  selecionados.find(
    (servico) => ehPersonalizavel(servico) && Number(servico.id) !== estado.avaliacaoPara?.alvoId,
  ) ?? null;

/** What the wizard knows besides its own state. */
export interface DadosNovo {
  contexto: Pick<ContextoDidura, 'servicos' | 'hoje' | 'papel' | 'profissionalId'>;
  personalizacao: PersonalizacaoServico | null;
  pacotes: readonly PacoteDoCliente[];
  itens: readonly ItemElegibilidadeFicha[];
}

/** Everything that follows from the wizard's state and its loaded records. */
export interface ResumoNovo {
  clienteId: number | null;
  /** The main one first. */
  servicos: Servico[];
  principal: number | null;
  personalizavel: Servico | null;
  grupos: GrupoVisivel[];
  configuracao: ConfiguracaoPersonalizacao | null;
  /** No service waits for its options. */
  configuracaoValida: boolean;
  duracaoPadrao: number;
  duracaoTotal: number;
  valorTotal: number;
  profissional: number | null;
  reservas: ReservaPacote[];
  /** The package that covers the main service. */
  pacotePrincipal: number | null;
  maxCreditos: number;
  creditosRecorrencia: number;
  ocorrencias: number;
  ajustes: AjusteAvaliacao[];
  /** What to ask free times for; null until a service and a professional are chosen. */
  pedidoHorarios: Omit<PedidoHorarios, 'data'> | null;
}

export function resumir(
  estado: EstadoNovo,
  { contexto, personalizacao, pacotes, itens }: DadosNovo,
): ResumoNovo {
  const { avaliacaoPara, recorrencia } = estado;
  const { hoje } = contexto;
  const servicos = servicosSelecionados(estado, contexto.servicos);
  const ids = servicos.map((servico) => Number(servico.id));
  const principal = ids[0] ?? null;
  const personalizavel = servicoPersonalizavel(estado, servicos);
  const grupos = personalizavel ? gruposVisiveis(personalizacao) : [];
  const configuracao = personalizavel ? encontrarConfiguracao(personalizacao, grupos, estado.opcoes) : null;
  const configuracaoValida = !personalizavel || Boolean(configuracao);

  const soma = somarServicos({ servicos, configuracao, avaliacaoPara, itens, hoje, agora: estado.agora });
  const ajustada = servicos.length > 1 ? lerTempoReservado(estado.tempoReservado) : null;
  const duracaoTotal = ajustada ?? soma.duracao;

  const profissional =
    contexto.papel === 'profissional' ? contexto.profissionalId || null : estado.profissional;
  const clienteId = obterClienteIdOperacionalMobile(estado.cliente);
  const reservas = avaliacaoPara ? [] : reservarPacotes(ids, estado.coberturas);
  const pacotePrincipal = reservas.find((item) => item.servico_id === principal)?.cliente_pacote_id ?? null;
  const ocorrencias = quantidadeOcorrencias(recorrencia);
  const usado =
    principal && profissional && clienteId
      ? pacotesCompativeisServicoNovo(pacotes, principal, profissional, hoje).find(
          (pacote) => Number(pacote.id) === pacotePrincipal,
        )
      : undefined;
  const maxCreditos =
    usado && principal ? Math.min(obterCreditoDisponivelPacoteNovo(usado, principal), ocorrencias) : 0;

  const duracaoDeFicha =
    Boolean(avaliacaoPara) || [...estimativasDasFichas(itens).values()].some(({ duracao }) => duracao > 0);
  return {
    clienteId,
    servicos,
    principal,
    personalizavel,
    grupos,
    configuracao,
    configuracaoValida,
    duracaoPadrao: soma.duracao,
    duracaoTotal,
    valorTotal: soma.valor,
    profissional,
    reservas,
    pacotePrincipal,
    maxCreditos,
    creditosRecorrencia: pacotePrincipal ? creditosUsados(recorrencia.creditos, maxCreditos) : 0,
    ocorrencias,
    ajustes: avaliacaoPara ? [] : itens.flatMap((item) => item.ajuste_avaliacao ?? []),
    pedidoHorarios:
      principal && profissional && configuracaoValida
        ? {
            servicoId: principal,
            profissionalId: profissional,
            configuracaoId: Number(personalizavel?.id) === principal ? (configuracao?.id ?? null) : null,
            duracaoMinutos: duracaoTotal || 30,
            filtrarPorDuracao: duracaoTotal > 0 && (servicos.length > 1 || duracaoDeFicha),
            incluirRetroativos: true,
            avaliacaoParaServicoId: avaliacaoPara?.alvoId ?? null,
          }
        : null,
  };
}
