import { digitosTelefone } from '@/lib/telefone';
import { semAcentos } from '@/lib/texto';
import { dataCurtaBR, type OfertaListaEspera, type PedidoListaEspera } from '@/services/listaEspera';
import type { Tom } from '@/ui/tema';

export interface FiltroFila {
  busca: string;
  servicoId: number | null;
}

/** Those who wait for the chosen service and fit the search, in the queue's order. */
export function filtrarFila(fila: readonly PedidoListaEspera[], { busca, servicoId }: FiltroFila) {
  const procurado = semAcentos(busca);
  // A phone is found as its card shows it, however it was stored.
  const digitos = /^[\d\s()+.-]+$/.test(busca) ? digitosTelefone(busca) : '';
  const noTelefone = ({ telefone }: PedidoListaEspera) =>
    digitos.length >= 4 && digitosTelefone(telefone).includes(digitos);
  return fila.filter(
    (pedido) =>
      (servicoId === null || Number(pedido.servico_id) === servicoId) &&
      (!procurado ||
        noTelefone(pedido) ||
        semAcentos(
          [pedido.nome, pedido.telefone, pedido.servico_nome, pedido.profissional_nome].join(' '),
        ).includes(procurado)),
  );
}

/** The services that people wait for, each once; none while there is only one. */
export function servicosDaFila(fila: readonly PedidoListaEspera[]): { valor: number; texto: string }[] {
  const nomes = new Map<number, string>();
  for (const { servico_id, servico_nome } of fila) {
    const id = Number(servico_id);
    if (id && !nomes.has(id)) nomes.set(id, servico_nome ?? '');
  }
  return nomes.size < 2 ? [] : [...nomes].map(([valor, texto]) => ({ valor, texto }));
}

/**
 * Seconds left of an offer, `passados` milliseconds after the list was read; never below 0. A clock that last ticked
 * before the reading adds none.
 */
export const segundosDaOferta = (oferta: OfertaListaEspera, passados: number): number =>
  Math.max(0, Math.round((Number(oferta.segundos_restantes) || 0) - Math.max(0, passados) / 1000));

/** "12:47"; minutes go on beyond 60. */
export function relogio(segundos: number): string {
  const dois = (n: number) => String(n).padStart(2, '0');
  return `${dois(Math.floor(segundos / 60))}:${dois(segundos % 60)}`;
}

/** When, which place, and how often an offer went unanswered. */
export function linhaDoPedido({ quando, posicao_servico, ofertas_sem_resposta }: PedidoListaEspera): string {
  return [
    quando,
    `${posicao_servico ?? 1}º para este serviço`,
    Number(ofertas_sem_resposta) ? `${ofertas_sem_resposta} sem resposta` : '',
  ]
    .filter(Boolean)
    .join(' · ');
}

const ENCERRADOS: Record<string, { texto: string; tom: Tom }> = {
  atendido: { texto: 'Encaixado', tom: 'verde' },
  expirado: { texto: 'Expirado', tom: 'ambar' },
};

export const situacaoEncerrado = ({ status }: PedidoListaEspera): { texto: string; tom: Tom } =>
  ENCERRADOS[String(status)] ?? { texto: 'Removido', tom: 'cinza' };

/** Where a closed request found its place; empty when it found none. */
export function textoEncaixe({ ofertas }: PedidoListaEspera): string {
  const aceita = ofertas?.find(({ status }) => status === 'aceita');
  if (!aceita) return '';
  const quem = aceita.profissional_nome ? ` com ${aceita.profissional_nome}` : '';
  return `Encaixado em ${dataCurtaBR(aceita.data_agendamento)} às ${aceita.hora_agendamento ?? ''}${quem}`;
}
