import { agenda } from './agenda/amostra';
import { cupons } from './cupons/amostra';
import { fidelidade } from './fidelidade/amostra';
import { caixa } from './financeiro/caixa';
import { dia } from './nucleo/datas';
import { fatia, type Estado } from './nucleo/estado';
import { pacotes } from './pacotes/amostra';
import { reservarCreditos } from './pacotes/creditos';
import { produtos } from './produtos/amostra';
import { vales } from './vales/amostra';

/** One of today's sample appointments was booked with a credit of the client's package. */
const creditoDeHoje = fatia((estado) => {
  const marcado = agenda(estado).agendamentos.find(
    (a) => a.data_agendamento === dia(estado) && a.cliente_nome === 'Sofia Lacerda',
  );
  const compra = pacotes(estado).compras.findLast((c) => c.cliente_id === marcado?.cliente_id);
  if (!marcado || !compra) return null;
  const cobertura = { servico_id: marcado.servico_id, cliente_pacote_id: compra.id };
  return Object.assign(marcado, reservarCreditos(estado, marcado.id, [cobertura]));
});

const ORDEM = [agenda, caixa, pacotes, creditoDeHoje, produtos, vales, cupons, fidelidade];

/**
 * Books the sample's concerns in one order. Each of them would do so when it is first asked, but then a figure
 * would depend on which screens were opened before it.
 */
export function semear(estado: Estado): Estado {
  for (const fatiaDaAmostra of ORDEM) fatiaDaAmostra(estado);
  return estado;
}
