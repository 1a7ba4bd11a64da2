import { acompanharSaldo, type LinhasPagamento } from '@/components/pagamento/pagamentos';
import { lerDinheiro, numeroParaValorTexto } from '@/lib/dinheiro';
import { alternar } from '@/lib/valores';
import type { BeneficioFidelidade } from '@/services/admin/fidelidade';
import type { ValePresente } from '@/services/valePresente';

import { agendamentoTemReservaPacoteMobile } from '../agendamento';
import { TODAS_CATEGORIAS } from '../novo/servicos';
import { escolherBeneficio } from './fidelidade';
import {
  descontoForaDasLinhas,
  servicosReservados,
  somarServicos,
  valorBase,
  valorizarServicos,
  type BaseConclusao,
} from './servicosRealizados';
import { descobrir } from './valores';

export type EtapaConclusao = 1 | 2 | 3;
/** How the client is asked for a review: not at all, on the service's own page, or on Google. */
export type SolicitacaoAvaliacao = 'nenhuma' | 'qav' | 'google';

export interface ValeConclusao {
  /** As typed, in capitals. */
  codigo: string;
  vale: ValePresente | null;
  valorDesejado: string;
  erro: string;
  carregando: boolean;
}

/** Everything that the conclusion wizard holds. What can be worked out from it is in `valores.ts`. */
export interface EstadoConclusao extends BaseConclusao {
  /** This opening of the wizard. Its look-ups are kept under it, so that none outlives it. */
  abertura: number;
  etapaConclusao: EtapaConclusao;

  servicosRealizados: readonly number[];
  valorConclusaoTexto: string;
  /** The value that was typed last, and the services that it was agreed for. */
  combinado: { valor: number; servicos: readonly number[] } | null;
  seletorExtrasAberto: boolean;
  buscaExtra: string;
  categoriaExtra: string;
  /** For an evaluation appointment: it is charged later, with the service that it was for. */
  cobrarAvaliacaoJunto: boolean;

  resgatesSelecionados: readonly number[];
  /** The evaluation credit chosen by hand; null takes none, undefined the first one offered. */
  creditoEscolhido: number | null | undefined;
  valeConclusao: ValeConclusao;

  profissionalRealizadoId: number | null;
  pagamentosConclusao: LinhasPagamento;
  /** The rows as they were while there was something to pay: a balance that passes through 0 brings them back. */
  pagamentosDeAntes: LinhasPagamento;
  /** The balance that the rows were last brought to; null after anything that it is made of was changed. */
  saldoSincronizado: number | null;
  /** The balance that the service has refused, or that was seen since: another one leads back to the payment. */
  saldoRecusado: number | null;
  observacaoPagamento: string;
  solicitacaoAvaliacao: SolicitacaoAvaliacao;
}

export type Evento =
  | { tipo: 'etapa'; etapa: EtapaConclusao }
  | { tipo: 'servico'; id: number }
  | { tipo: 'valor'; texto: string }
  | { tipo: 'valorDeixado' }
  | { tipo: 'extras'; aberto: boolean }
  | { tipo: 'buscaExtra'; texto: string }
  | { tipo: 'categoriaExtra'; categoria: string }
  | { tipo: 'cobrarJunto' }
  | { tipo: 'beneficio'; tocado: BeneficioFidelidade; ofertados: readonly BeneficioFidelidade[] }
  | { tipo: 'resgates'; ids: readonly number[] }
  | { tipo: 'credito'; id: number | null }
  | { tipo: 'valeCodigo'; texto: string }
  | { tipo: 'valeErro'; erro: string }
  | { tipo: 'valeBuscando' }
  | { tipo: 'valeRespondido'; codigo: string; vale: ValePresente | null; erro: string }
  | { tipo: 'valeDesejado'; texto: string }
  | { tipo: 'valeRemovido' }
  | { tipo: 'profissional'; id: number }
  | { tipo: 'saldo'; saldoAPagar: number }
  | { tipo: 'recusada'; saldoAPagar: number }
  | { tipo: 'pagamentos'; mudar: (linhas: LinhasPagamento) => LinhasPagamento }
  | { tipo: 'observacao'; texto: string }
  | { tipo: 'solicitacao'; solicitacao: SolicitacaoAvaliacao };

const SEM_VALE: ValeConclusao = { codigo: '', vale: null, valorDesejado: '', erro: '', carregando: false };

export function abrirModalConclusao(base: BaseConclusao, abertura: number): EstadoConclusao {
  const { agendamentoConclusao: agendamento } = base;
  return {
    ...base,
    abertura,
    etapaConclusao: 1,
    servicosRealizados: servicosReservados(agendamento),
    valorConclusaoTexto: numeroParaValorTexto(valorBase(base)),
    combinado: null,
    seletorExtrasAberto: false,
    buscaExtra: '',
    categoriaExtra: TODAS_CATEGORIAS,
    cobrarAvaliacaoJunto: false,
    resgatesSelecionados: [],
    creditoEscolhido: undefined,
    valeConclusao: SEM_VALE,
    profissionalRealizadoId:
      Number(agendamento.profissional_realizado_id) || Number(agendamento.profissional_id) || null,
    pagamentosConclusao: [],
    pagamentosDeAntes: [],
    saldoSincronizado: null,
    saldoRecusado: null,
    observacaoPagamento: '',
    solicitacaoAvaliacao: 'nenhuma',
  };
}

/** What can't be read counts as 0 until it is typed again. */
export const lerValorConclusao = ({ valorConclusaoTexto }: Pick<EstadoConclusao, 'valorConclusaoTexto'>) =>
  Math.max(0, lerDinheiro(valorConclusaoTexto) || 0);

/**
 * The closing value for other services. A price that was agreed for some of them stays while all of those are done, and
 * what is done besides adds to it; one that has to be typed again stays as it was typed. Of what was taken off, only what
 * the credits had left to pay goes on: the rest would be taken off the extras.
 */
function recalcularValorConclusao(estado: EstadoConclusao, realizados: readonly number[]): string {
  const { agendamentoConclusao: agendamento, combinado, valorConclusaoTexto } = estado;
  const somar = (ids: readonly number[]) => somarServicos(estado, valorizarServicos(estado, ids));
  if (!combinado?.servicos.every((id) => realizados.includes(id))) {
    return numeroParaValorTexto(Math.max(0, somar(realizados) - descontoForaDasLinhas(agendamento)));
  }
  if (!(combinado.valor >= 0)) return valorConclusaoTexto;
  const total = somar(combinado.servicos);
  const extras = somar(realizados) - total;
  const coberto =
    extras && agendamentoTemReservaPacoteMobile(agendamento)
      ? total - descobrir(agendamento, valorizarServicos(estado, combinado.servicos))
      : 0;
  return numeroParaValorTexto(Math.max(combinado.valor, coberto) + extras);
}

export function reduzir(estado: EstadoConclusao, evento: Evento): EstadoConclusao {
  const comVale = (mudanca: Partial<ValeConclusao>): EstadoConclusao => ({
    ...estado,
    valeConclusao: { ...estado.valeConclusao, ...mudanca },
  });

  switch (evento.tipo) {
    case 'etapa':
      return { ...estado, etapaConclusao: evento.etapa, seletorExtrasAberto: false };

    case 'servico': {
      const servicosRealizados = alternar(estado.servicosRealizados, evento.id);
      const valorConclusaoTexto = recalcularValorConclusao(estado, servicosRealizados);
      return { ...estado, servicosRealizados, valorConclusaoTexto, saldoSincronizado: null };
    }
    case 'valor': {
      const valor = lerDinheiro(evento.texto);
      return {
        ...estado,
        valorConclusaoTexto: evento.texto,
        combinado: valor === null ? null : { valor, servicos: estado.servicosRealizados },
        saldoSincronizado: null,
      };
    }
    case 'valorDeixado':
      // What has to be typed again stays as it was typed.
      return (lerDinheiro(estado.valorConclusaoTexto) ?? 0) >= 0
        ? { ...estado, valorConclusaoTexto: numeroParaValorTexto(lerValorConclusao(estado)) }
        : estado;
    case 'extras':
      return { ...estado, seletorExtrasAberto: evento.aberto };
    case 'buscaExtra':
      return { ...estado, buscaExtra: evento.texto };
    case 'categoriaExtra':
      return { ...estado, categoriaExtra: evento.categoria };
    case 'cobrarJunto': {
      const cobrarAvaliacaoJunto = !estado.cobrarAvaliacaoJunto;
      return {
        ...estado,
        cobrarAvaliacaoJunto,
        valorConclusaoTexto: numeroParaValorTexto(cobrarAvaliacaoJunto ? 0 : valorBase(estado)),
        saldoSincronizado: null,
      };
    }

    case 'beneficio':
      return {
        ...estado,
        resgatesSelecionados: escolherBeneficio(evento.ofertados, estado.resgatesSelecionados, evento.tocado),
        saldoSincronizado: null,
      };
    case 'resgates':
      return { ...estado, resgatesSelecionados: evento.ids };
    case 'credito':
      return { ...estado, creditoEscolhido: evento.id, saldoSincronizado: null };

    case 'valeCodigo':
      // A reply to the code that stood there before has nowhere to land.
      return comVale({ codigo: evento.texto.toUpperCase(), erro: '', carregando: false });
    case 'valeErro':
      return comVale({ erro: evento.erro });
    case 'valeBuscando':
      return comVale({ erro: '', carregando: true });
    case 'valeRespondido': {
      const { carregando, codigo, valorDesejado, vale: deAntes } = estado.valeConclusao;
      if (!carregando || codigo.trim() !== evento.codigo) return estado;
      const { vale, erro } = evento;
      // The rows follow only where this changes the balance: what is typed in them meanwhile stays.
      const mudanca = { vale, erro, carregando: false, valorDesejado: vale ? valorDesejado : '' };
      // A card that counted and can't be used any more goes with its code, which nobody has left unapplied.
      return comVale(deAntes && !vale ? { ...mudanca, codigo: '' } : mudanca);
    }
    case 'valeDesejado':
      return { ...comVale({ valorDesejado: evento.texto }), saldoSincronizado: null };
    case 'valeRemovido':
      return { ...estado, valeConclusao: SEM_VALE, saldoSincronizado: null };

    case 'profissional':
      return { ...estado, profissionalRealizadoId: evento.id };
    case 'saldo': {
      const { pagamentosConclusao: atuais, pagamentosDeAntes, saldoRecusado } = estado;
      const { saldoAPagar } = evento;
      const linhas = atuais.length ? atuais : pagamentosDeAntes;
      const mudou = saldoRecusado !== null && saldoRecusado !== saldoAPagar;
      return {
        ...estado,
        ...(mudou && { saldoRecusado: saldoAPagar, etapaConclusao: 2 }),
        pagamentosConclusao: acompanharSaldo(linhas, saldoAPagar),
        pagamentosDeAntes: linhas,
        saldoSincronizado: saldoAPagar,
      };
    }
    case 'recusada':
      return { ...estado, saldoRecusado: evento.saldoAPagar };
    case 'pagamentos':
      return { ...estado, pagamentosConclusao: evento.mudar(estado.pagamentosConclusao) };
    case 'observacao':
      return { ...estado, observacaoPagamento: evento.texto };
    case 'solicitacao':
      return { ...estado, solicitacaoAvaliacao: evento.solicitacao };
  }
}
