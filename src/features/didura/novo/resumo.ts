/*
 * Derives from the wizard's state and loaded records the values that its payloads and messages
 * read. The order matters: the selected services give the main one, the options, the prices and
 * the reservations; the reservations decide the credits a series may use; the durations and the
 * professional shape the request for free times.
 */
import { comoLista } from '@/lib/valores';
import type { ConfiguracaoPersonalizacao, PersonalizacaoServico, Servico } from '@/services/admin/catalogo';
import { duracaoServico, ehPersonalizavel } from '@/services/precoServico';
import type { AjusteAvaliacao, ItemElegibilidadeFicha } from '@/services/fichas';

import type { ContextoDidura } from '../contexto';
import type { PedidoHorarios } from '../disponibilidade';
import { estimativasDasFichas } from './avaliacao';
import { clienteIdDe } from './estadoCliente';
import {
  obterCreditoDisponivelPacoteNovo,
  pacotesCompativeisServicoNovo,
  reservarPacotes,
  type PacoteDoCliente,
  type ReservaPacote,
} from './pacotes';
import { encontrarConfiguracao, gruposVisiveis, type GrupoVisivel } from './personalizacao';
import { creditosUsados, quantidadeOcorrencias } from './recorrencia';
import { lerTempoReservado, somarServicos } from './servicos';
import type { EstadoNovo } from './tipos';

export function servicosSelecionados(estado: EstadoNovo, servicos: readonly Servico[]): Servico[] {
  // Follows the order of selection, not the catalogue's, because the first service found leads the
  // booking. An id that isn't in the catalogue drops out, and the next one found moves up.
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
  servicosSelecionadosNovo: Servico[];
  principal: number | null;
  servicoPersonalizavelNovo: Servico | null;
  grupos: GrupoVisivel[];
  configuracaoEscolhidaNovo: ConfiguracaoPersonalizacao | null;
  /** No service waits for its options. */
  novoConfiguracaoValida: boolean;
  /**
   * The sum of the services' own durations, before any typed minutes.
   */
  duracaoPadraoNovo: number;
  duracaoTotalNovo: number;
  valorTotalNovo: number;
  /** What a series comes to by the catalogue. An earlier evaluation counts in it once, not with every visit. */
  valorDaSerie: number;
  profissional: number | null;
  reservasPacoteNovo: ReservaPacote[];
  /** The package that covers the main service. */
  pacotePrincipal: number | null;
  /**
   * 0 unless a compatible package covers the main service.
   */
  maxCreditosRecorrenciaNovo: number;
  creditosRecorrencia: number;
  ocorrencias: number;
  /**
   * Empty while an evaluation is being booked.
   */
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
  const servicos = servicosSelecionados(estado, comoLista(contexto.servicos));
  const ids = servicos.map((servico) => Number(servico.id));
  const principal = ids[0] ?? null;
  const personalizavel = servicoPersonalizavel(estado, servicos);
  const grupos = personalizavel ? gruposVisiveis(personalizacao) : [];
  const configuracao = personalizavel
    ? encontrarConfiguracao(personalizacao, grupos, estado.opcoesEscolhidasNovo)
    : null;
  // Only the first service that `servicoPersonalizavel` finds is checked; a selection without one
  // is valid as it stands.
  const configuracaoValida = !personalizavel || Boolean(configuracao);

  const soma = somarServicos({ servicos, configuracao, avaliacaoPara, itens, hoje, agora: estado.agora });
  // Typed minutes count only with two or more services. For services of 30 and 40 minutes, "90"
  // gives 90, while "3" is outside the accepted range and falls back to 70.
  const ajustada = servicos.length > 1 ? lerTempoReservado(estado.tempoReservado) : null;
  const duracaoTotal = ajustada ?? soma.duracao;

  // A signed-in professional's own id overrides whatever the state holds.
  const profissional =
    contexto.papel === 'profissional' ? contexto.profissionalId || null : estado.profissional;
  const clienteId = clienteIdDe(estado);
  // Booking an evaluation reserves no package, so the main package and the credits below come out
  // empty as well.
  const reservas = avaliacaoPara ? [] : reservarPacotes(ids, estado.coberturas, pacotes, profissional);
  const pacotePrincipal = reservas.find((item) => item.servico_id === principal)?.cliente_pacote_id ?? null;
  const ocorrencias = quantidadeOcorrencias(recorrencia);
  // The reservation alone isn't enough: its package must also be among those compatible with the
  // main service and professional today, or no credits are offered.
  const usado =
    principal && profissional && clienteId
      ? pacotesCompativeisServicoNovo(pacotes, principal, profissional, hoje).find(
          (pacote) => Number(pacote.id) === pacotePrincipal,
        )
      : undefined;
  // 5 credits and 12 appointments give 5; outside a series the number of appointments is 1, so at
  // most one credit can be used.
  const maxCreditos =
    usado && principal ? Math.min(obterCreditoDisponivelPacoteNovo(usado, principal), ocorrencias) : 0;

  // Tells whether a duration may come from an evaluation rather than the catalogue, which makes
  // even a single service use `filtrarMulti` below.
  const duracaoDeFicha =
    Boolean(avaliacaoPara) || [...estimativasDasFichas(itens).values()].some(({ duracao }) => duracao > 0);
  // In `valorDaSerie` the adjustments are taken out before multiplying and added back once: 110
  // including 10 of adjustment, over 4 visits, is 100 × 4 + 10 = 410. `creditosUsados` returns at
  // least 1 even for a maximum of 0, so the test of `pacotePrincipal` is what keeps a booking
  // without a package at 0. In `pedidoHorarios`, a total of 0 minutes is asked for as 30, and the
  // configuration goes along only when the customisable service is the main one.
  return {
    clienteId,
    servicosSelecionadosNovo: servicos,
    principal,
    servicoPersonalizavelNovo: personalizavel,
    grupos,
    configuracaoEscolhidaNovo: configuracao,
    novoConfiguracaoValida: configuracaoValida,
    duracaoPadraoNovo: soma.duracao,
    duracaoTotalNovo: duracaoTotal,
    valorTotalNovo: soma.valor,
    valorDaSerie: (soma.valor - soma.ajustes) * ocorrencias + soma.ajustes,
    profissional,
    reservasPacoteNovo: reservas,
    pacotePrincipal,
    maxCreditosRecorrenciaNovo: maxCreditos,
    creditosRecorrencia: pacotePrincipal ? creditosUsados(recorrencia, maxCreditos) : 0,
    ocorrencias,
    ajustes: avaliacaoPara ? [] : itens.flatMap((item) => item.ajuste_avaliacao ?? []),
    pedidoHorarios:
      principal && profissional && configuracaoValida
        ? {
            servicoId: principal,
            profissionalId: profissional,
            configuracaoId: Number(personalizavel?.id) === principal ? (configuracao?.id ?? null) : null,
            duracaoMinutos: duracaoTotal || 30,
            duracaoServidor:
              avaliacaoPara?.duracao ??
              (ehPersonalizavel(servicos[0])
                ? Number(configuracao?.duracao_minutos)
                : duracaoServico(servicos[0])),
            filtrarMulti: duracaoTotal > 0 && (servicos.length > 1 || duracaoDeFicha),
            incluirRetroativos: true,
            avaliacaoParaServicoId: avaliacaoPara?.alvoId ?? null,
          }
        : null,
  };
}
