import type { ConfigListaEspera } from '@/services/listaEspera';

import { horariosLivres } from '../agenda/disponibilidade';
import { minutosDe } from '../agenda/horarios';
import { cliente, idDoServico, profissional, profissionais, servico } from '../cadastros';
import { dia, depois } from '../nucleo/datas';
import { fatia, type Estado } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';

/** Who waits for a time, and the times that were offered. */

export interface OfertaLocal {
  id: number;
  status: 'enviada' | 'aceita' | 'expirada' | 'cancelada';
  expiraEm: number;
  profissional_id: number;
  data_agendamento: string;
  hora_agendamento: string;
}

export interface PedidoLocal {
  id: number;
  status: 'aguardando' | 'atendido' | 'cancelado' | 'expirado';
  nome: string;
  telefone: string;
  cliente_id: number | null;
  origem: 'site' | 'equipe';
  servico_id: number;
  servico_configuracao_id: number | null;
  profissional_id: number | null;
  data_inicio: string;
  data_fim: string;
  periodo: string;
  observacao: string;
  ofertas: OfertaLocal[];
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

interface Fila {
  config: ConfigListaEspera;
  pedidos: PedidoLocal[];
}

const PERIODOS: Record<string, [inicio: number, fim: number]> = {
  manha: [0, 12 * 60],
  tarde: [12 * 60, 18 * 60],
  noite: [18 * 60, 24 * 60],
};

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
const proximaOferta = (pedidos: PedidoLocal[]) =>
  pedidos.flatMap((p) => p.ofertas).reduce((maior, { id }) => Math.max(maior, id), 0) + 1;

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
      for (const tarde of ['18:00', '18:30', '19:00'])
        pedido.ofertas.push(passada(pedidos, pedido, 'expirada', tarde));
    }
  }
  for (const esperando of ESPERANDO) incluir(pedidos, montar(estado, esperando));
  const primeiro = pedidos.find((p) => p.status === 'aguardando')!;
  const vaga = acharVaga(estado, { config, pedidos }, primeiro);
  if (vaga) {
    const expiraEm = estado.agora().getTime() + (12 * 60 + 47) * 1000;
    primeiro.ofertas.push({ ...vaga, id: proximaOferta(pedidos), status: 'enviada', expiraEm });
  }
  return { config, pedidos };
});

export const aberta = (pedido: PedidoLocal) => pedido.ofertas.find((o) => o.status === 'enviada');

export function encerrar(estado: Estado, pedido: PedidoLocal, status: PedidoLocal['status'], motivo: string) {
  const oferta = aberta(pedido);
  if (oferta) oferta.status = 'cancelada';
  Object.assign(pedido, { status, encerradoEm: dia(estado), motivo_encerramento: motivo });
}

/** Ends the offers whose time has run out, and sends away whoever never answers. */
export function fila(estado: Estado): Fila {
  const tudo = listaEspera(estado);
  const limite = numero(tudo.config.max_ofertas_sem_resposta);
  for (const pedido of tudo.pedidos) {
    const oferta = aberta(pedido);
    if (!oferta || oferta.expiraEm > estado.agora().getTime()) continue;
    oferta.status = 'expirada';
    const perdidas = pedido.ofertas.filter((o) => o.status === 'expirada').length;
    if (limite && perdidas >= limite)
      encerrar(estado, pedido, 'expirado', `${perdidas} ofertas sem resposta.`);
  }
  return tudo;
}

/** The first free time that fits a request and isn't held for anybody. */
function acharVaga(estado: Estado, { config, pedidos }: Fila, pedido: PedidoLocal) {
  const minutos = numero(servico(estado, pedido.servico_id)?.duracao_minutos) || 30;
  const quem = profissionais(estado).filter(
    (p) =>
      Number(p.ativo) &&
      (pedido.profissional_id
        ? p.id === pedido.profissional_id
        : !servico(estado, pedido.servico_id)?.profissionais_ids?.length ||
          servico(estado, pedido.servico_id)!.profissionais_ids.includes(p.id)),
  );
  const [de, ate] = PERIODOS[pedido.periodo] ?? [0, 24 * 60];
  const agora = estado.agora();
  const cedoDemais = agora.getHours() * 60 + agora.getMinutes() + numero(config.antecedencia_minima_minutos);
  const ofertas = pedidos.flatMap((p) => p.ofertas.map((oferta) => ({ oferta, minha: p === pedido })));
  const hoje = dia(estado);
  for (
    let data = pedido.data_inicio < hoje ? hoje : pedido.data_inicio;
    data <= pedido.data_fim;
    data = depois(data, 1)
  ) {
    for (const { id: profissionalId } of quem) {
      const hora = horariosLivres(estado, { profissionalId, data, minutos }).find((livre) => {
        const inicio = minutosDe(livre);
        return (
          inicio >= de &&
          inicio < ate &&
          (data > hoje || inicio >= cedoDemais) &&
          // Held for somebody, or already offered to this one.
          !ofertas.some(
            ({ oferta: o, minha }) =>
              (minha || o.status === 'enviada') &&
              o.profissional_id === profissionalId &&
              o.data_agendamento === data &&
              o.hora_agendamento === livre,
          )
        );
      });
      if (hora) return { profissional_id: profissionalId, data_agendamento: data, hora_agendamento: hora };
    }
  }
  return null;
}

/** Offers a request the first time that fits; null when there is none. */
export function ofertar(estado: Estado, pedido: PedidoLocal): OfertaLocal | null {
  const tudo = fila(estado);
  const vaga = !aberta(pedido) && acharVaga(estado, tudo, pedido);
  if (!vaga) return null;
  const minutos = numero(tudo.config.tempo_reserva_minutos) || 20;
  const oferta: OfertaLocal = {
    ...vaga,
    id: proximaOferta(tudo.pedidos),
    status: 'enviada',
    expiraEm: estado.agora().getTime() + minutos * 60_000,
  };
  pedido.ofertas.push(oferta);
  return oferta;
}

const diaMes = (data: string) => `${data.slice(8, 10)}/${data.slice(5, 7)}`;
const NOMES_PERIODOS: Record<string, string> = { manha: 'manhã', tarde: 'tarde', noite: 'noite' };

/** The wanted days in words. */
export function quando(estado: Estado, { data_inicio, data_fim, periodo }: PedidoLocal): string {
  const dias =
    data_inicio === data_fim
      ? diaMes(data_inicio)
      : data_inicio <= dia(estado) && periodo === 'qualquer'
        ? `Qualquer dia até ${diaMes(data_fim)}`
        : `${diaMes(data_inicio)} a ${diaMes(data_fim)}`;
  return [dias, NOMES_PERIODOS[periodo]].filter(Boolean).join(' · ');
}

/** An offer as the app reads it. */
export function ofertaPublica(estado: Estado, oferta: OfertaLocal) {
  const { expiraEm, profissional_id, ...campos } = oferta;
  const quem = profissional(estado, profissional_id);
  return {
    ...campos,
    segundos_restantes: Math.max(0, Math.round((expiraEm - estado.agora().getTime()) / 1000)),
    profissional_nome: quem?.nome ?? null,
    profissional_foto_url: quem?.foto_url ?? null,
  };
}

/** A request as the app reads it, without its place in the queue. */
export function pedidoPublico(estado: Estado, pedido: PedidoLocal) {
  const { ofertas, encerradoEm: _fim, ...campos } = pedido;
  const oferta = aberta(pedido);
  const oQue = servico(estado, pedido.servico_id);
  const quem = profissional(estado, pedido.profissional_id);
  return {
    ...campos,
    cliente_foto_url: cliente(estado, pedido.cliente_id)?.foto_url ?? null,
    servico_nome: oQue?.nome ?? '',
    servico_foto_url: oQue?.foto_url ?? null,
    profissional_nome: quem?.nome ?? null,
    profissional_foto_url: quem?.foto_url ?? null,
    quando: quando(estado, pedido),
    ofertas_sem_resposta: ofertas.filter((o) => o.status === 'expirada').length,
    oferta_atual: oferta ? ofertaPublica(estado, oferta) : null,
    ofertas: ofertas.map((o) => ofertaPublica(estado, o)),
  };
}
