import { centavos, somar } from '../nucleo/dinheiro';
import { numero } from '../nucleo/registros';
import type { DiduramentoLocal } from './amostra';
import type { ServicoPrestado } from './contrato';

/** What appointments bill, and how that divides over their services. */

/** The value of an appointment after discounts and courtesies. */
export const faturado = (a: DiduramentoLocal): number =>
  centavos(a.valor_servico - numero(a.valor_descontado));

/** The services of an appointment, as booked or, once it is concluded, as performed. */
export function prestados(a: DiduramentoLocal): ServicoPrestado[] {
  const lista = a.servicos_prestados;
  const total = somar(lista, (s) => s.valor);
  let resta = faturado(a);
  return lista.map((s, i) => {
    const parte = total ? (faturado(a) * s.valor) / total : faturado(a) / lista.length;
    // The last one takes what the rounding left over.
    const valor = i === lista.length - 1 ? resta : centavos(parte);
    resta = centavos(resta - valor);
    return { ...s, valor };
  });
}
