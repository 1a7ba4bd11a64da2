/*
 * Shows four figures about the clients, three of which filter the list when touched. The total and
 * the money spent come straight from `base`, the two counts from `grupos`, and nothing is counted
 * here.
 */
import { formatarMoeda } from '@/lib/dinheiro';
import { CartaoIndicador, GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { Surgir } from '@/ui/pagina/Surgir';

import type { BaseClientes, Grupos } from './base';
import type { FiltroClientes } from './filtros';

interface Props {
  base: BaseClientes;
  grupos: Grupos;
  aoFiltrar: (filtro: FiltroClientes) => void;
}

export function Indicadores({ base, grupos, aoFiltrar }: Props) {
  return (
    <Surgir>
      <GradeIndicadores>
        <CartaoIndicador
          principal
          rotulo="Total de clientes"
          valor={String(base.clientes.length)}
          dica="Base carregada"
          icone="people"
          aoTocar={() => aoFiltrar('todos')}
        />
        <CartaoIndicador
          rotulo="Com WhatsApp"
          valor={String(grupos.clientesComWhatsapp)}
          dica="Prontos para contato"
          icone="logo-whatsapp"
          tom="verde"
          aoTocar={() => aoFiltrar('com_whatsapp')}
        />
        <CartaoIndicador
          rotulo="Recorrentes"
          valor={String(grupos.clientesRecorrentes)}
          dica="2 ou mais agendamentos"
          icone="repeat"
          aoTocar={() => aoFiltrar('recorrentes')}
        />
        <CartaoIndicador
          rotulo="Total gasto"
          valor={formatarMoeda(base.totalGastoBase)}
          dica="Histórico registrado"
          icone="cash-outline"
          tom="esmeralda"
        />
      </GradeIndicadores>
    </Surgir>
  );
}
