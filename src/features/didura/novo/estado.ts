/*
 * Keeps the booking wizard's whole state in one record and computes the next record from each
 * event. reduzir stamps the event's moment and hands over to aplicar, which changes what the event
 * concerns and leaves the client's part to the functions of estadoCliente. Afterwards reduzir
 * settles what depends on the result: whether a notification is possible and whether the coupon's
 * answer still holds. Nothing is loaded here: replies arrive as events, and late ones are checked
 * against the current state, by version, day or coupon data, before they count.
 */
import { digitosTelefone } from '@/lib/telefone';
import { semAcentos } from '@/lib/texto';
import { alternar } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import { ehPersonalizavel } from '@/services/precoServico';

import { horarioPassou, horarioSugerido } from '../disponibilidade';
import {
  clienteIdDe,
  clienteIdsDe,
  DICA_INICIAL,
  digitarTelefone,
  escolherCliente,
  receberCadastro,
  receberClientes,
  receberHistorico,
  selecionarClienteBuscaNovo,
  SEM_CLIENTE,
  semEla,
} from './estadoCliente';
import { previaNotificacao } from './notificacao';
import { alternarOpcao } from './personalizacao';
import { SEM_RECORRENCIA, type Recorrencia } from './recorrencia';
import { TODAS_CATEGORIAS } from './servicos';
import type { EstadoNovo, Evento } from './tipos';

/**
 * agora moves on with every event, while abertura keeps the moment of opening. The time starts
 * empty with proporHora on, so the first 'horarios' event may propose one.
 */
export function limparNovoDiduramento(inicio: {
  agora: Date;
  data: string;
  profissionalProprio: number | null;
}): EstadoNovo {
  return {
    ...inicio,
    abertura: inicio.agora.getTime(),
    etapa: 1,
    buscaCliente: '',
    telefone: '',
    nome: '',
    nomePreenchido: '',
    telefonePreenchido: '',
    dispensada: false,
    nomeConfirmado: false,
    nascimento: '',
    cliente: null,
    entregue: null,
    naoIdentificado: false,
    dica: DICA_INICIAL,
    notificar: true,
    servicos: [],
    buscaServico: '',
    categoria: TODAS_CATEGORIAS,
    opcoesEscolhidasNovo: {},
    tempoReservado: null,
    profissional: inicio.profissionalProprio,
    coberturas: {},
    creditosVistos: false,
    autodeclarada: false,
    avaliacaoPara: null,
    antesDaAvaliacao: null,
    dataEscolhida: false,
    hora: '',
    horaEscolhida: '',
    proporHora: true,
    duracoesFichas: '',
    recorrencia: SEM_RECORRENCIA,
    previa: null,
    versao: 0,
    observacoes: '',
    cupom: '',
    resultadoCupom: null,
  };
}

/** What a coupon's check depends on. Neither the day nor the time is part of it. */
const doCupom = (estado: EstadoNovo): string =>
  JSON.stringify([
    estado.cupom,
    estado.naoIdentificado || [clienteIdDe(estado), digitosTelefone(estado.telefone)],
    estado.servicos,
    estado.opcoesEscolhidasNovo,
    estado.coberturas,
    // A package may be for some professionals only.
    Object.keys(estado.coberturas).length > 0 && estado.profissional,
    estado.avaliacaoPara?.alvoId,
  ]);

/**
 * A preview that was asked for before the change no longer fits. If it was requested at version 3
 * and this makes it 4, the reply still carries 3 and the 'previa' event drops it.
 */
const semPrevia = (estado: EstadoNovo): EstadoNovo => ({
  ...estado,
  previa: null,
  versao: estado.versao + 1,
});
/** The appointment's length or place changed: whether its time is still free is looked up again. */
const semHora = (estado: EstadoNovo): EstadoNovo => semPrevia({ ...estado, hora: '', proporHora: true });

/**
 * Copies the nested rule too, so the previous state keeps its own. The version stays as it is:
 * callers whose change affects the preview wrap this in semPrevia.
 */
function comRegra(estado: EstadoNovo, regra: Partial<Recorrencia>): EstadoNovo {
  return { ...estado, recorrencia: { ...estado.recorrencia, ...regra } };
}

/**
 * Switches a service on or off. Recurrence credits hold for the first service only: taking 5 out
 * of [3, 5] keeps them, taking out 3 clears them. Toggling a customisable service, in either
 * direction, empties the chosen options.
 */
function alternarServico(estado: EstadoNovo, servico: Servico): EstadoNovo {
  const id = Number(servico.id);
  const servicos = alternar(estado.servicos, id);
  // The evaluation lasts only while its target is among the services. Once it goes, the booking
  // that was set aside for the way back goes too.
  const avaliacaoPara =
    estado.avaliacaoPara && servicos.includes(estado.avaliacaoPara.alvoId) ? estado.avaliacaoPara : null;
  return semHora({
    ...estado,
    servicos,
    avaliacaoPara,
    antesDaAvaliacao: avaliacaoPara && estado.antesDaAvaliacao,
    opcoesEscolhidasNovo: ehPersonalizavel(servico) ? {} : estado.opcoesEscolhidasNovo,
    profissional: estado.profissionalProprio,
    tempoReservado: null,
    recorrencia:
      servicos[0] === estado.servicos[0] ? estado.recorrencia : { ...estado.recorrencia, creditos: null },
  });
}

/** The booking is the evaluation alone; what else it held waits for the way back. */
function avaliar(
  estado: EstadoNovo,
  { avaliacao, etapa = estado.etapa }: Extract<Evento, { tipo: 'avaliar' }>,
): EstadoNovo {
  // These are set aside only if nothing is yet. With services [3, 5], evaluating 3 and then 5
  // still leads back to [3, 5], not to the first evaluation.
  const { servicos, opcoesEscolhidasNovo, tempoReservado, coberturas, profissional } = estado;
  return semHora({
    ...estado,
    avaliacaoPara: avaliacao,
    antesDaAvaliacao: estado.antesDaAvaliacao ?? {
      servicos,
      opcoesEscolhidasNovo,
      tempoReservado,
      coberturas,
      clienteId: clienteIdDe(estado),
      profissional,
    },
    servicos: [avaliacao.alvoId],
    coberturas: {},
    opcoesEscolhidasNovo: {},
    autodeclarada: false,
    tempoReservado: null,
    etapa,
  });
}

function voltarParaServico(estado: EstadoNovo): EstadoNovo {
  const semAvaliacao = { ...estado, avaliacaoPara: null, antesDaAvaliacao: null };
  const { antesDaAvaliacao: antes } = estado;
  // Nothing was set aside, so the services stay and only the evaluation mark leaves.
  if (!antes) return semHora(semAvaliacao);
  // Whoever was chosen for the evaluation alone may not perform the other services.
  const profissional = antes.servicos.length > 1 ? antes.profissional : estado.profissional;
  // Packages belong to a client, so they return only if she is still the one. All her related ids
  // count: 7 set aside matches a person whose ids are now [5, 7]. With no client there is no
  // match, and the packages are left out.
  const mesma = clienteIdsDe(estado).some((id) => id === antes.clienteId);
  return semHora({
    ...semAvaliacao,
    servicos: antes.servicos,
    opcoesEscolhidasNovo: antes.opcoesEscolhidasNovo,
    tempoReservado: antes.tempoReservado,
    profissional,
    coberturas: mesma ? antes.coberturas : {},
  });
}

/**
 * A package changes neither length nor place, so the time stays and only the preview is dropped.
 */
function escolherPacote(estado: EstadoNovo, servicoId: number, pacoteId: number | null): EstadoNovo {
  // A service without a key counts as null. Choosing what is chosen already returns the same state
  // and keeps the preview.
  if ((estado.coberturas[servicoId] ?? null) === pacoteId) return estado;
  // An uncovered service has no key at all, rather than a null one: doCupom counts the keys to
  // tell whether the professional matters.
  const { [servicoId]: _anterior, ...outras } = estado.coberturas;
  const coberturas = pacoteId ? { ...outras, [servicoId]: pacoteId } : outras;
  const principal = servicoId === estado.servicos[0];
  return semPrevia(comRegra({ ...estado, coberturas }, principal ? { creditos: null } : {}));
}

/**
 * The free times of the booking's day and of the next days. A time picked by hand stays where it is free; one that was put
 * in doubt comes back only within the hours of work, or where it has passed already. They propose a day and a time only
 * while none was picked, and never move a day that the user picked. A time still to come goes first, so that the client
 * can be notified.
 */
function receberHorarios(
  estado: EstadoNovo,
  { daData, dias }: Extract<Evento, { tipo: 'horarios' }>,
): EstadoNovo {
  // The reply is for a day that was left meanwhile.
  if (daData.iso !== estado.data) return estado;
  // A time that is no longer free is cleared and, with proporHora off, isn't replaced by another
  // one unasked. horaEscolhida stays, so a later reading can bring it back.
  if (estado.hora) {
    return daData.horarios.includes(estado.hora) ? estado : { ...estado, hora: '', proporHora: false };
  }
  const { horaEscolhida } = estado;
  if (horaEscolhida) {
    const passou = horarioPassou(estado.data, horaEscolhida, estado.agora);
    // An empty propostos list is still truthy, so it is used as it is and nothing comes back; the
    // full list serves when the time has passed or there are no propostos.
    const cabe = (!passou && daData.propostos) || daData.horarios;
    return cabe.includes(horaEscolhida) ? { ...estado, hora: horaEscolhida } : estado;
  }
  if (!estado.proporHora) return estado;
  // The booking's own day goes first, and days without a suggestion drop out. If today's 09:00 has
  // passed and tomorrow offers 10:00, tomorrow is proposed; had the user picked today, 09:00 would
  // be.
  const propostas = [daData, ...(estado.dataEscolhida ? [] : dias)]
    .map((dia) => ({ data: dia.iso, hora: horarioSugerido(dia, estado.agora) }))
    .filter(({ hora }) => hora);
  const proposta =
    propostas.find(({ data, hora }) => !horarioPassou(data, hora, estado.agora)) ?? propostas[0];
  return proposta ? { ...estado, ...proposta } : estado;
}

/**
 * Expects agora to be the event's moment already. There is no default case: a new event type needs
 * its own, or the result is undefined.
 */
function aplicar(estado: EstadoNovo, evento: Evento): EstadoNovo {
  switch (evento.tipo) {
    case 'etapa': {
      // On the last step the time is confirmed, whoever had proposed it.
      const horaEscolhida = (evento.etapa === 4 && estado.hora) || estado.horaEscolhida;
      // Credits count as seen once the second step is left, in either direction.
      const creditosVistos = estado.creditosVistos || estado.etapa === 2;
      return { ...estado, etapa: evento.etapa, horaEscolhida, creditosVistos };
    }
    case 'buscaCliente': {
      const { texto } = evento;
      const { cliente, entregue } = estado;
      // Undefined while nobody is chosen or handed over; typing then has nobody to remove.
      const quem = cliente?.nome ?? entregue?.clienteNome;
      // Clearing the field chooses nobody else yet.
      const outra = texto && quem !== undefined && semAcentos(texto) !== semAcentos(quem);
      return { ...(outra ? semEla(estado) : estado), buscaCliente: texto };
    }
    case 'cliente':
      return selecionarClienteBuscaNovo(estado, evento.cliente);
    case 'cadastro':
      return receberCadastro(estado, evento.cliente);
    case 'removerCliente':
      return { ...semEla(estado), buscaCliente: '' };
    case 'clienteDigitado':
      return escolherCliente(estado, evento.cliente, 'Cliente encontrado');
    case 'telefone':
      return digitarTelefone(estado, evento.texto, evento.achados);
    case 'clientesLidos':
      return receberClientes(estado, evento.achados);
    case 'historico':
      return receberHistorico(estado, evento);
    case 'nome':
      return { ...estado, nome: evento.texto, nomeConfirmado: false };
    case 'nomeConfirmado':
      return { ...estado, nomeConfirmado: true };
    // Both directions drop the client and what came with her. Notifying goes off for an
    // unidentified client and on again on the way back.
    case 'naoIdentificado': {
      const naoIdentificado = !estado.naoIdentificado;
      const comum = {
        ...estado,
        ...SEM_CLIENTE,
        naoIdentificado,
        notificar: !naoIdentificado,
        buscaCliente: '',
      };
      if (!naoIdentificado) return { ...comum, dica: DICA_INICIAL };
      const dica = 'Atendimento será registrado como cliente não identificado.';
      return { ...comum, telefone: '', nome: '', dica };
    }
    case 'notificar':
      return { ...estado, notificar: !estado.notificar };

    case 'servico':
      return alternarServico(estado, evento.servico);
    case 'buscaServico':
      return { ...estado, buscaServico: evento.texto };
    case 'categoria':
      return { ...estado, categoria: evento.categoria };
    case 'opcao': {
      const { grupo, token } = evento;
      // Picking the same option again in a single-choice group changes nothing, so the time isn't
      // lost.
      if (!grupo.multipla && estado.opcoesEscolhidasNovo[grupo.chave]?.includes(token)) return estado;
      return semHora({
        ...estado,
        opcoesEscolhidasNovo: alternarOpcao(estado.opcoesEscolhidasNovo, grupo, token),
        tempoReservado: null,
      });
    }
    case 'tempoReservado':
      return semHora({ ...estado, tempoReservado: evento.texto });
    case 'profissional':
      if (evento.id === estado.profissional) return estado;
      return semHora({ ...estado, profissional: evento.id });
    case 'pacote':
      return escolherPacote(estado, evento.servicoId, evento.pacoteId);

    case 'autodeclarada':
      return { ...estado, autodeclarada: evento.valor };
    case 'avaliar':
      return avaliar(estado, evento);
    case 'voltarParaServico':
      return voltarParaServico(estado);
    case 'fichas': {
      // The declaration lasts only while something is pending.
      const novo = { ...estado, autodeclarada: evento.pendente && estado.autodeclarada };
      // Records read again with the same durations leave the time and the reserved length alone.
      if (evento.duracoes === estado.duracoesFichas) return novo;
      return semHora({ ...novo, duracoesFichas: evento.duracoes, tempoReservado: null });
    }

    case 'data':
      if (evento.data === estado.data) return { ...estado, dataEscolhida: true };
      // proporHora has to come after semHora, which turns it on; otherwise the next 'horarios'
      // event could propose a time on a day picked by hand.
      return {
        ...semHora({ ...estado, data: evento.data, dataEscolhida: true, horaEscolhida: '' }),
        proporHora: false,
      };
    case 'dia':
      // A day that the app proposed is the user's from now on.
      if (evento.dia.iso === estado.data && estado.hora) return { ...estado, dataEscolhida: true };
      // The time comes along with the day, so it is set at once instead of waiting for 'horarios'.
      // It is a suggestion, hence the empty horaEscolhida.
      return semPrevia({
        ...estado,
        data: evento.dia.iso,
        dataEscolhida: true,
        hora: horarioSugerido(evento.dia, estado.agora),
        horaEscolhida: '',
      });
    case 'hora': {
      const escolhida = { ...estado, horaEscolhida: evento.hora };
      // Picking the time that was proposed makes it the user's own and keeps the preview.
      return evento.hora === estado.hora ? escolhida : semPrevia({ ...escolhida, hora: evento.hora });
    }
    case 'horarios':
      return receberHorarios(estado, evento);

    case 'recorrencia':
      return semPrevia(comRegra(estado, { ativa: evento.ativa }));
    case 'regra':
      // The chosen frequency again keeps its interval.
      if (evento.regra.frequencia === estado.recorrencia.frequencia) return estado;
      return semPrevia(comRegra(estado, evento.regra));
    case 'nomePlano':
      // The plan's name doesn't touch the preview, so the version stays.
      return comRegra(estado, { nomePlano: evento.texto });
    case 'previa':
      return evento.versao === estado.versao ? { ...estado, previa: evento.previa } : estado;

    case 'observacoes':
      return { ...estado, observacoes: evento.texto };
    case 'cupom': {
      // Inner spaces go too, and the cut to 30 characters comes after that: ' vip 10 ' becomes
      // 'VIP10'.
      const cupom = evento.texto.replace(/\s/g, '').toUpperCase().slice(0, 30);
      return { ...estado, cupom, resultadoCupom: null };
    }
    case 'cupomConferido':
      // pedido is the state the check was asked with. If a service changed meanwhile, the answer
      // is ignored; an empty codigo keeps the typed code.
      return doCupom(evento.pedido) === doCupom(estado)
        ? { ...estado, cupom: evento.codigo || estado.cupom, resultadoCupom: evento.resultado }
        : estado;
  }
}

/** Every event brings the moment at which it happened. */
export function reduzir(estado: EstadoNovo, { agora, ...evento }: Evento & { agora: Date }): EstadoNovo {
  const depois = aplicar({ ...estado, agora }, evento as Evento);
  // Judged on the new state. Once switched off here, notifying doesn't return by itself when it
  // becomes possible again; it takes an event that sets it.
  const novo = { ...depois, notificar: depois.notificar && previaNotificacao(depois).disponivel };
  // The answer itself may write the code in another way. Any other change leaves the promised discount behind.
  const vencido =
    novo.resultadoCupom && evento.tipo !== 'cupomConferido' && doCupom(novo) !== doCupom(estado);
  return vencido ? { ...novo, resultadoCupom: null } : novo;
}
