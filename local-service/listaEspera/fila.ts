import { cliente, profissional, servico } from '../cadastros';
import { dia } from '../nucleo/datas';
import type { Estado } from '../nucleo/estado';
import { numero } from '../nucleo/registros';
import { listaEspera, proximaOferta, type Fila, type OfertaLocal, type PedidoLocal } from './amostra';
import { acharVaga } from './vagas';

/** The queue in use: what is offered, what runs out, and how the app reads it. */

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

/** Offers a request the first time that fits; null when there is none. */
export function ofertar(estado: Estado, pedido: PedidoLocal): OfertaLocal | null {
  const tudo = fila(estado);
  // Held for somebody, or already offered to this one.
  const tomadas = tudo.pedidos.flatMap((p) =>
    p.ofertas.filter((o) => p === pedido || o.status === 'enviada'),
  );
  const vaga = !aberta(pedido) && acharVaga(estado, pedido, tudo.config, tomadas);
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
function quando(estado: Estado, { data_inicio, data_fim, periodo }: PedidoLocal): string {
  const dias =
    data_inicio === data_fim
      ? diaMes(data_inicio)
      : data_inicio <= dia(estado) && periodo === 'qualquer'
        ? `Qualquer dia até ${diaMes(data_fim)}`
        : `${diaMes(data_inicio)} a ${diaMes(data_fim)}`;
  return [dias, NOMES_PERIODOS[periodo]].filter(Boolean).join(' · ');
}

/** An offer as the app reads it. */
function ofertaPublica(estado: Estado, oferta: OfertaLocal) {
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
