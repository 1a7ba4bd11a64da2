/*
 * Keeps the whole state of an evaluation form in one object, which reduzirFicha turns into the
 * next one for each event. The usual path is 'listas', then 'preparar' for a new form or 'aplicar'
 * for one from the server, then 'responder', 'editar' and 'ir' while it is filled in, and 'salvo'
 * after a save. payloadRascunho builds what is sent from that state. Unsaved work is found by
 * counting edits, not by comparing contents. Replies that carry another form's id leave the state
 * as it is.
 */
import type {
  AberturaFicha,
  ConfiguracaoFichaServico,
  Ficha,
  ModeloFicha,
  PreenchimentoFicha,
  RespostasFicha,
  ResultadoFicha,
} from '@/services/fichas';

import { lerDinheiro } from '@/lib/dinheiro';

import {
  escolhasIniciais,
  estimativaInicial,
  idOuNada,
  modeloOuPrimeiro,
  respostasDigitadas,
  respostasParaEnviar,
  valorIlegivel,
} from './regras';
import type { EtapaFicha } from './regras';
import type { ServicoFicha } from './tipos';

export interface MensagemFicha {
  texto: string;
  tipo: 'erro' | 'ok' | 'info';
}

/** What the user types and chooses while filling in. */
interface Preenchimento {
  /** Numbers as typed. */
  respostas: RespostasFicha;
  resultado: ResultadoFicha | null;
  observacaoFinal: string;
  /**
   * Kept as typed, so that half-written amounts survive; it is read as money only when the payload
   * is built.
   */
  valorTexto: string;
  duracaoTexto: string;
  recomendadoId: number | null;
}

interface EscolhasInicio {
  modeloSelecionado: number | null;
  /** None stands for "Sem serviço específico". */
  servicoSelecionado: number | null;
  avaliadorSelecionado: number | null;
}

interface EstadoFicha extends Preenchimento, EscolhasInicio {
  /**
   * 'inicio' comes before a form exists, the EtapaFicha steps belong to a draft, and 'visualizar'
   * only reads.
   */
  etapa: 'carregando' | 'inicio' | EtapaFicha | 'visualizar';
  ficha: Ficha | null;
  modelos: ModeloFicha[];
  configServicos: ConfiguracaoFichaServico[];
  /** Models or settings couldn't be read: nothing can be started from what is there. */
  listasFalharam: boolean;
  mensagem: MensagemFicha | null;
  /**
   * Set by 'reavaliar', for which the old form is dropped, and cleared once the new form is
   * applied.
   */
  contextoReavaliacao: { clienteId: number; clienteNome: string; fichaAnteriorId: number } | null;
  /** An earlier opening of this form still sends photos to it. */
  fotosACaminho: boolean;
  /** Edits so far, and how many of them the server has. */
  edicoes: number;
  /**
   * The edit count that the newest confirmed save had when it was sent.
   */
  edicoesSalvas: number;
}

export const ESTADO_INICIAL: EstadoFicha = {
  etapa: 'carregando',
  ficha: null,
  modelos: [],
  configServicos: [],
  listasFalharam: false,
  mensagem: null,
  contextoReavaliacao: null,
  modeloSelecionado: null,
  servicoSelecionado: null,
  avaliadorSelecionado: null,
  respostas: {},
  resultado: null,
  observacaoFinal: '',
  valorTexto: '',
  duracaoTexto: '',
  recomendadoId: null,
  fotosACaminho: false,
  edicoes: 0,
  edicoesSalvas: 0,
};

export type EventoFicha =
  /** Null where they couldn't be read. */
  | { tipo: 'listas'; modelos: ModeloFicha[] | null; configServicos: ConfiguracaoFichaServico[] | null }
  | { tipo: 'preparar'; abertura: Extract<AberturaFicha, { tipo: 'nova' }>; avaliadorId: number | null }
  | { tipo: 'aplicar'; ficha: Ficha; catalogo: readonly ServicoFicha[] }
  | { tipo: 'falhaAbertura'; abertura: AberturaFicha; texto: string }
  | { tipo: 'escolher'; escolhas: Partial<EscolhasInicio> }
  | { tipo: 'responder'; perguntaId: string; resposta: string | string[] }
  | { tipo: 'editar'; campos: Partial<Omit<Preenchimento, 'respostas'>> }
  | { tipo: 'salvo'; ficha: Ficha; edicoes: number }
  | { tipo: 'fotos'; ficha: Ficha }
  | { tipo: 'esperarFotos'; esperando: boolean }
  | { tipo: 'ir'; etapa: EtapaFicha }
  | { tipo: 'reavaliar'; profissionalLogado: number | null; modoProfissional: boolean }
  | { tipo: 'mensagem'; mensagem: MensagemFicha | null };

/** What a check missed may have just been filled in. */
const semErro = (mensagem: MensagemFicha | null) => (mensagem?.tipo === 'erro' ? null : mensagem);

export function reduzirFicha(estado: EstadoFicha, evento: EventoFicha): EstadoFicha {
  switch (evento.tipo) {
    // A list that is null becomes an empty one, and the flag tells this apart from a list that is
    // really empty. The chosen model is checked only when both were read.
    case 'listas':
      return {
        ...estado,
        modelos: evento.modelos ?? [],
        configServicos: evento.configServicos ?? [],
        listasFalharam: !evento.modelos || !evento.configServicos,
        // A re-evaluation may have begun without them.
        modeloSelecionado:
          evento.modelos && evento.configServicos
            ? modeloOuPrimeiro(evento.modelos, estado.modeloSelecionado)
            : estado.modeloSelecionado,
      };
    // Needs 'listas' to have run, since the first choices are taken from the models and settings
    // in the state.
    case 'preparar':
      return {
        ...estado,
        ...escolhasIniciais(evento.abertura, estado.modelos, estado.configServicos),
        avaliadorSelecionado: evento.avaliadorId,
        etapa: 'inicio',
      };
    case 'aplicar':
      return aplicarFicha(estado, evento.ficha, evento.catalogo);
    // Only a failed opening of an existing form ends in the reading view; the others go back to
    // the start.
    case 'falhaAbertura':
      return {
        ...estado,
        etapa: evento.abertura.tipo === 'abrir' ? 'visualizar' : 'inicio',
        mensagem: { texto: evento.texto, tipo: 'erro' },
      };
    case 'escolher': {
      const { servicoSelecionado } = evento.escolhas;
      // An event without a service finds no setting here, so the model stays. Choosing service 11
      // with model 2 switches to 2, while a service without a model keeps the present one. The
      // event's own choices are spread afterwards, so a model chosen in the same event wins.
      const proprio = estado.configServicos.find((c) => c.servico_id === servicoSelecionado)?.ficha_modelo_id;
      return {
        ...estado,
        modeloSelecionado: proprio ? modeloOuPrimeiro(estado.modelos, proprio) : estado.modeloSelecionado,
        ...evento.escolhas,
        mensagem: semErro(estado.mensagem),
      };
    }
    case 'responder':
      return {
        ...estado,
        respostas: { ...estado.respostas, [evento.perguntaId]: evento.resposta },
        edicoes: estado.edicoes + 1,
        mensagem: semErro(estado.mensagem),
      };
    case 'editar':
      return {
        ...estado,
        ...evento.campos,
        edicoes: estado.edicoes + 1,
        mensagem: semErro(estado.mensagem),
      };
    case 'salvo':
      // The reply never replaces what is typed: the user may have gone on typing meanwhile.
      if (estado.ficha?.id !== evento.ficha.id) return estado;
      // The larger count is kept because replies may arrive out of order: after 5 is confirmed, a
      // late reply for 3 leaves it at 5.
      return {
        ...estado,
        ficha: evento.ficha,
        edicoesSalvas: Math.max(estado.edicoesSalvas, evento.edicoes),
      };
    case 'fotos':
      // They may come when the screen has gone on to the form's re-evaluation.
      return estado.ficha?.id === evento.ficha.id
        ? { ...estado, ficha: { ...estado.ficha, fotos: evento.ficha.fotos } }
        : estado;
    case 'esperarFotos':
      return { ...estado, fotosACaminho: evento.esperando };
    case 'ir':
      return { ...estado, etapa: evento.etapa };
    case 'reavaliar': {
      const { ficha } = estado;
      if (!ficha) return estado;
      // Client, service and model are copied from the old form before ficha becomes null. From
      // then on late photos or saves of that form match nothing. If the lists failed, the model's
      // id is kept unchecked until 'listas' succeeds. The typed answers stay until 'aplicar'
      // replaces them.
      return {
        ...estado,
        mensagem: null,
        servicoSelecionado: idOuNada(ficha.servico_id),
        modeloSelecionado: estado.listasFalharam
          ? idOuNada(ficha.modelo_id)
          : modeloOuPrimeiro(estado.modelos, ficha.modelo_id),
        avaliadorSelecionado: evento.modoProfissional
          ? evento.profissionalLogado
          : idOuNada(ficha.profissional_id),
        contextoReavaliacao: {
          clienteId: Number(ficha.cliente_id),
          clienteNome: ficha.cliente_nome ?? '',
          fichaAnteriorId: ficha.id,
        },
        ficha: null,
        etapa: 'inicio',
      };
    }
    case 'mensagem':
      return { ...estado, mensagem: evento.mensagem };
  }
}

/** Takes over a form that the server returned, with its own answers, and picks its step. */
function aplicarFicha(estado: EstadoFicha, ficha: Ficha, catalogo: readonly ServicoFicha[]): EstadoFicha {
  // What comes from the server counts as saved. The edit counter isn't set back; the saved count
  // is raised to it instead, so after 7 edits both stand at 7.
  return {
    ...estado,
    ficha,
    respostas: respostasDigitadas(ficha),
    resultado: ficha.resultado || null,
    observacaoFinal: ficha.observacao_final ?? '',
    recomendadoId: idOuNada(ficha.profissional_recomendado_id),
    ...estimativaInicial(ficha, catalogo),
    contextoReavaliacao: null,
    edicoesSalvas: estado.edicoes,
    etapa: ficha.status === 'rascunho' ? 'perguntas' : 'visualizar',
  };
}

/** What a draft save and the finalisation send. */
export function payloadRascunho(estado: EstadoFicha): PreenchimentoFicha {
  const { resultado, observacaoFinal, valorTexto, duracaoTexto, recomendadoId } = estado;
  // A number that can't be read goes out as its saved answer: 'abc' typed over '58.5' sends
  // '58.5'.
  const respostas = respostasParaEnviar(estado.ficha, estado.respostas);
  // The outcome fields go along once their step is open or one of these has content, so a save
  // from the questions doesn't send a set of empty ones. A recommended professional alone isn't
  // enough.
  const temResultado =
    estado.etapa === 'resultado' || resultado || observacaoFinal || valorTexto || duracaoTexto;
  if (!temResultado) return { respostas };
  // A null clears the field in what is sent: an empty, zero or non-numeric duration becomes null,
  // while '45' becomes 45.
  return {
    respostas,
    resultado,
    observacao_final: observacaoFinal,
    // What can't be read never takes the place of what was saved.
    valor_estimado: valorIlegivel(valorTexto)
      ? (estado.ficha?.valor_estimado ?? null)
      : lerDinheiro(valorTexto),
    duracao_estimada_minutos: Number(duracaoTexto) || null,
    profissional_recomendado_id: recomendadoId,
  };
}

/**
 * Only drafts can have unsaved edits. With 2 edits and 1 confirmed it is true; once 2 are
 * confirmed it is false.
 */
export const temEdicoesPorSalvar = (estado: EstadoFicha): boolean =>
  estado.ficha?.status === 'rascunho' && estado.edicoes > estado.edicoesSalvas;
