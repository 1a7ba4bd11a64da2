/*
 * Defines the records of the waiting list and seeds one queue per company. The sample company gets
 * closed requests first, then waiting ones, and the first waiting request receives a live offer if
 * a time fits. Any other company starts with an empty, switched-off queue. Everything is built in
 * local variables and becomes the shared slice only when the seeding function returns, so code
 * called during seeding must not read the slice.
 */
import type { ConfigListaEspera } from '@/services/listaEspera';

import { idDoServico } from '../cadastros';
import { dia } from '../nucleo/datas';
import { fatia, type Estado } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { acharVaga, type Procura, type Vaga } from './vagas';

/** Who waits for a time, and the times that were offered. */

export interface OfertaLocal extends Vaga {
  id: number;
  status: 'enviada' | 'aceita' | 'expirada' | 'cancelada';
  /**
   * In milliseconds since the epoch, compared with the service's clock. It matters only while the
   * status is "enviada".
   */
  expiraEm: number;
}

export interface PedidoLocal extends Procura {
  id: number;
  status: 'aguardando' | 'atendido' | 'cancelado' | 'expirado';
  nome: string;
  telefone: string;
  cliente_id: number | null;
  origem: 'site' | 'equipe';
  servico_configuracao_id: number | null;
  observacao: string;
  /**
   * Keeps past offers as well as the current one: unanswered ones are counted from here, and times
   * already offered are not offered to this request again. At most one is "enviada" at a time.
   */
  ofertas: OfertaLocal[];
  /**
   * A year-month-day string, so it can be compared and sorted as text; null while the request
   * waits.
   */
  encerradoEm: string | null;
  motivo_encerramento: string | null;
}

export const PADROES = {
  mensagem_entrada:
    'Oi, {primeiro_nome}! Você está na lista de espera de {servico} ({quando}). Assim que abrir uma vaga, avisamos por aqui. {empresa}',
  mensagem_oferta:
    'Boa notícia, {primeiro_nome}! Abriu uma vaga de {servico} com {profissional} em {data} às {hora}. Ela é sua por {minutos} minutos: {link}',
  mensagem_expirada:
    '{primeiro_nome}, o prazo da vaga de {servico} terminou e ela passou para a próxima pessoa. Você continua na fila. {empresa}',
};

/**
 * The order of `pedidos` is the order of the queue. Saving settings replaces the `config` object,
 * so read it through this record instead of holding on to it.
 */
export interface Fila {
  config: ConfigListaEspera;
  pedidos: PedidoLocal[];
}

/**
 * Days are offsets from the service's today: [0, 3] runs from today to three days ahead, and
 * negative numbers lie in the past.
 */
type Amostra = Pick<PedidoLocal, 'nome' | 'telefone' | 'origem' | 'periodo'> &
  Partial<PedidoLocal> & { servico: string; dias: [inicio: number, fim: number] };

const ESPERANDO: Amostra[] = [
  { nome: 'Clara Menezes', telefone: '11972263108', origem: 'site', periodo: 'tarde', servico: 'Escova', dias: [0, 3], cliente_id: 8, profissional_id: 1 }, // prettier-ignore
  { nome: 'Otávio Ramos', telefone: '(11) 99641-2075', origem: 'equipe', periodo: 'manha', servico: 'Barba', dias: [1, 1], profissional_id: 2 }, // prettier-ignore
  { nome: 'Isabela Vieira', telefone: '(11) 99570-2669', origem: 'site', periodo: 'qualquer', servico: 'Manicure', dias: [0, 7], observacao: 'Prefere depois das 17h.' }, // prettier-ignore
];

const ENCERRADOS: (Amostra & { haDias: number; hora?: string })[] = [
  { nome: 'Renata Duarte', telefone: '(11) 98230-5516', origem: 'site', periodo: 'tarde', servico: 'Coloração', dias: [-3, -1], cliente_id: 4, status: 'atendido', haDias: 3, hora: '15:00', profissional_id: 1 }, // prettier-ignore
  { nome: 'Bruno Freitas', telefone: '(11) 96021-7745', origem: 'equipe', periodo: 'noite', servico: 'Barba', dias: [-6, -5], status: 'expirado', haDias: 6, profissional_id: 2, motivo_encerramento: '3 ofertas sem resposta.' }, // prettier-ignore
  { nome: 'Sofia Lacerda', telefone: '(11) 97118-2093', origem: 'site', periodo: 'qualquer', servico: 'Pedicure', dias: [-9, -4], cliente_id: 5, status: 'cancelado', haDias: 8, motivo_encerramento: 'Removido pela equipe.' }, // prettier-ignore
];

/**
 * Turns a sample into a full request. The service name and day offsets are taken out and resolved
 * to an id and dates; the remaining fields are spread last so that they override the defaults,
 * such as "aguardando".
 */
function montar(estado: Estado, { servico: nome, dias, ...campos }: Amostra): Omit<PedidoLocal, 'id'> {
  return {
    status: 'aguardando',
    cliente_id: null,
    servico_id: idDoServico(estado, nome),
    servico_configuracao_id: null,
    profissional_id: null,
    data_inicio: dia(estado, dias[0]),
    data_fim: dia(estado, dias[1]),
    observacao: '',
    ofertas: [],
    encerradoEm: null,
    motivo_encerramento: null,
    ...campos,
  };
}

/** Ids of offers run over all requests. */
export const proximaOferta = (pedidos: PedidoLocal[]) =>
  pedidos.flatMap((p) => p.ofertas).reduce((maior, { id }) => Math.max(maior, id), 0) + 1;

/**
 * Builds an offer that is already over, on the last wanted day. Its zero expiry is harmless
 * because only offers with status "enviada" are tested for running out.
 */
const passada = (
  pedidos: PedidoLocal[],
  pedido: PedidoLocal,
  status: OfertaLocal['status'],
  hora_agendamento: string,
): OfertaLocal => ({
  id: proximaOferta(pedidos),
  status,
  expiraEm: 0,
  profissional_id: numero(pedido.profissional_id),
  data_agendamento: pedido.data_fim,
  hora_agendamento,
});

export const listaEspera = fatia((estado): Fila => {
  const pedidos: PedidoLocal[] = [];
  const config: ConfigListaEspera = {
    ativo: estado.amostra,
    permitir_site: true,
    tempo_reserva_minutos: 20,
    antecedencia_minima_minutos: 60,
    dias_maximos: 30,
    max_pedidos_por_cliente: 3,
    max_ofertas_sem_resposta: 3,
    ...PADROES,
  };
  if (!estado.amostra) return { config, pedidos };
  for (const { haDias, hora, ...encerrado } of ENCERRADOS) {
    const pedido = incluir(pedidos, montar(estado, encerrado));
    pedido.encerradoEm = dia(estado, -haDias);
    if (hora) {
      pedido.ofertas.push(passada(pedidos, pedido, 'aceita', hora));
    }
    if (pedido.status === 'expirado') {
      // Each offer is pushed before the next is built, since the next id is read from the offers
      // already in the list. With one accepted offer before them, these three get ids 2, 3 and 4.
      for (const tarde of ['18:00', '18:30', '19:00'])
        pedido.ofertas.push(passada(pedidos, pedido, 'expirada', tarde));
    }
  }
  for (const esperando of ESPERANDO) incluir(pedidos, montar(estado, esperando));
  const primeiro = pedidos.find((p) => p.status === 'aguardando')!;
  // The settings are passed in because the slice that will hold them is not stored yet.
  const vaga = acharVaga(estado, primeiro, config);
  if (vaga) {
    // Leaves 12 minutes and 47 seconds, or 767,000 milliseconds, so the sample offer appears
    // partly used up out of its 20 minutes.
    const expiraEm = estado.agora().getTime() + (12 * 60 + 47) * 1000;
    primeiro.ofertas.push({ ...vaga, id: proximaOferta(pedidos), status: 'enviada', expiraEm });
  }
  return { config, pedidos };
});
