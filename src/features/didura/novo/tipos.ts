import type { PreviaRecorrencia } from '@/services/admin/agenda';
import type { Servico } from '@/services/admin/catalogo';

import type { InicioNovo } from '../contexto';
import type { DiaDisponivel } from '../disponibilidade';
import type { AvaliacaoPara } from './avaliacao';
import type { ClienteDoHistorico } from './clientes';
import type { IdentidadeCliente } from './identidades';
import type { Coberturas } from './pacotes';
import type { GrupoVisivel, OpcoesEscolhidas } from './personalizacao';
import type { Recorrencia } from './recorrencia';

export type Etapa = 1 | 2 | 3 | 4;

/** Everything that the booking wizard holds. What can be worked out from it is in `resumo.ts`. */
export interface EstadoNovo {
  /** This opening of the wizard. Its look-ups are kept under it, so that none outlives it. */
  abertura: number;
  /** When the last event happened: the clock of every rule. */
  agora: Date;
  etapa: Etapa;

  buscaCliente: string;
  telefone: string;
  nome: string;
  /** The name that came with a client or a phone; it leaves with them unless the user has typed another. */
  nomePreenchido: string;
  /** The phone that came with a client, or was typed for one who has none: it leaves with her. */
  telefonePreenchido: string;
  /** Whoever has the phone in the field was taken back: a list that comes late doesn't choose her again. */
  dispensada: boolean;
  /** The chosen record is meant, though another's name was typed beside it. */
  nomeConfirmado: boolean;
  /** Has no field of its own: it comes and goes with the person it belongs to. */
  nascimento: string;
  cliente: IdentidadeCliente | null;
  /** Whom the wizard opened with, until her record is found or somebody else is meant. */
  entregue: InicioNovo | null;
  naoIdentificado: boolean;
  dica: string;
  /** A past time or an unidentified client switches it off; a later time doesn't switch it on again. */
  notificar: boolean;

  /** The first one leads the booking. */
  servicos: readonly number[];
  buscaServico: string;
  categoria: string;
  opcoesEscolhidasNovo: OpcoesEscolhidas;
  /** Typed minutes; null, and an emptied field, follow the services' own. */
  tempoReservado: string | null;
  profissional: number | null;
  /** The signed-in professional, who books only for himself. */
  profissionalProprio: number | null;
  coberturas: Coberturas;
  /** This client has been on the step where her credits are chosen, and has left it. */
  creditosVistos: boolean;
  autodeclarada: boolean;
  avaliacaoPara: AvaliacaoPara | null;
  /** What the evaluation put aside, for the way back to the service. */
  antesDaAvaliacao: PostoDeLado | null;

  data: string;
  /** The user picked the day, so no search moves it. */
  dataEscolhida: boolean;
  hora: string;
  /** The time picked by hand on this day, or confirmed on the last step: no other takes its place. */
  horaEscolhida: string;
  /** Free times may fill in the time. Not after the user picked a day by hand: the time is then his too. */
  proporHora: boolean;
  /** The lengths that evaluation forms give, as they were when the time was chosen. */
  duracoesFichas: string;
  recorrencia: Recorrencia;
  previa: PreviaRecorrencia | null;
  /** Goes up with every change of what a preview depends on. */
  versao: number;

  observacoes: string;
  cupom: string;
  resultadoCupom: ResultadoCupom | null;
}

type PostoDeLado = Pick<
  EstadoNovo,
  'servicos' | 'opcoesEscolhidasNovo' | 'tempoReservado' | 'coberturas' | 'profissional'
> & { clienteId: number | null };

export interface ResultadoCupom {
  ok: boolean;
  texto: string;
}

/** What a phone couldn't be looked up in. */
export type NaoLido = 'o histórico' | 'o cadastro de clientes';

export type Evento =
  | { tipo: 'etapa'; etapa: Etapa }
  | { tipo: 'buscaCliente'; texto: string }
  | { tipo: 'cliente'; cliente: IdentidadeCliente }
  | { tipo: 'cadastro'; cliente: IdentidadeCliente }
  | { tipo: 'removerCliente' }
  /** Whoever has the typed name and phone. */
  | { tipo: 'clienteDigitado'; cliente: IdentidadeCliente }
  | { tipo: 'telefone'; texto: string; achados: readonly IdentidadeCliente[] }
  /** Who has the phone in the field, by a list of clients that has just come. */
  | { tipo: 'clientesLidos'; achados: readonly IdentidadeCliente[] }
  | { tipo: 'historico'; telefone: string; achado: ClienteDoHistorico | null | NaoLido }
  | { tipo: 'nome'; texto: string }
  | { tipo: 'nomeConfirmado' }
  | { tipo: 'naoIdentificado' }
  | { tipo: 'notificar' }
  | { tipo: 'servico'; servico: Servico }
  | { tipo: 'buscaServico'; texto: string }
  | { tipo: 'categoria'; categoria: string }
  | { tipo: 'opcao'; grupo: GrupoVisivel; token: string }
  | { tipo: 'tempoReservado'; texto: string | null }
  | { tipo: 'profissional'; id: number }
  | { tipo: 'pacote'; servicoId: number; pacoteId: number | null }
  | { tipo: 'autodeclarada'; valor: boolean }
  | { tipo: 'avaliar'; avaliacao: AvaliacaoPara; etapa?: Etapa }
  | { tipo: 'voltarParaServico' }
  | { tipo: 'fichas'; duracoes: string; pendente: boolean }
  | { tipo: 'data'; data: string }
  | { tipo: 'dia'; dia: DiaDisponivel }
  | { tipo: 'hora'; hora: string }
  | { tipo: 'horarios'; daData: DiaDisponivel; dias: readonly DiaDisponivel[] }
  | { tipo: 'recorrencia'; ativa: boolean }
  | { tipo: 'regra'; regra: Partial<Recorrencia> }
  | { tipo: 'nomePlano'; texto: string }
  | { tipo: 'previa'; versao: number; previa: PreviaRecorrencia | null }
  | { tipo: 'observacoes'; texto: string }
  | { tipo: 'cupom'; texto: string }
  /** `pedido` is the state for which the coupon was checked. */
  | { tipo: 'cupomConferido'; pedido: EstadoNovo; codigo?: string; resultado: ResultadoCupom };
