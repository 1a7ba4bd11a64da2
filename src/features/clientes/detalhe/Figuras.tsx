/*
 * Sums up one person in four cards: bookings, money spent, last visit and next booking. It keeps
 * no state and reads two sources, the totals already worked out on `pessoa` and the raw dates on
 * `cliente`.
 */
import { formatarMoeda } from '@/lib/dinheiro';
import { CartaoIndicador, GradeIndicadores } from '@/ui/pagina/CartaoIndicador';

import { formatarDataCurta } from '../formatos';
import type { Pessoa } from '../pessoa';
import { textoProximoHorario } from './textos';

export function Figuras({ pessoa }: { pessoa: Pessoa }) {
  const { cliente } = pessoa;
  // Short dates drop the year: "17/12/2025" shows as "17/12", and no date as "-". The next
  // booking's hint carries the full date and time, and its ring is marked only when that date
  // exists.
  return (
    <GradeIndicadores style={{ paddingTop: 10 }}>
      <CartaoIndicador
        rotulo="Diduramentos"
        valor={String(pessoa.agendamentos)}
        dica="Histórico consolidado"
        icone="calendar-outline"
      />
      <CartaoIndicador
        rotulo="Total gasto"
        valor={formatarMoeda(pessoa.gasto)}
        dica="Valor acumulado"
        icone="cash-outline"
        tom="esmeralda"
      />
      <CartaoIndicador
        rotulo="Última visita"
        valor={formatarDataCurta(cliente.ultima_visita)}
        dica={cliente.ultimo_servico || 'Sem visitas'}
        icone="time-outline"
      />
      <CartaoIndicador
        rotulo="Próximo horário"
        valor={formatarDataCurta(cliente.proximo_agendamento_data)}
        dica={textoProximoHorario(cliente)}
        icone="arrow-forward-circle-outline"
        tom="petroleo"
        aro={cliente.proximo_agendamento_data ? 'marca' : 'neutro'}
      />
    </GradeIndicadores>
  );
}
