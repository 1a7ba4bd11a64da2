/*
 * Shows what the commissions generated, paid and left open in a period picked with chips. The
 * chosen period is the one piece of state; a tap on a chip changes it, calcularGanhosPeriodo works
 * the figures out again, and they are formatted for the three columns. Nothing is fetched here.
 */
import { useMemo, useState } from 'react';

import { formatarMoeda } from '@/lib/dinheiro';
import { contar } from '@/lib/texto';
import type { ComissaoParceiro } from '@/services/parceiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { Petala } from '@/ui/Petala';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { TresFiguras } from '../TresFiguras';
import { calcularGanhosPeriodo, PERIODOS, type IdPeriodo } from './indicadores';

interface Props {
  comissoes: readonly ComissaoParceiro[];
  /** The months are counted from here. */
  hoje: string;
}

export function GanhosPeriodo({ comissoes, hoje }: Props) {
  // Held by the component, so it is back at the current month after an unmount.
  const [periodo, setPeriodo] = useState<IdPeriodo>('mes-atual');
  // The memo compares the list by reference: a parent that builds a new array at each render makes
  // it count again each time. The paid figure goes by payment date and the generated one by
  // creation date, so a commission created in January and paid in February is in February's paid
  // sum but not in its generated one.
  const ganhos = useMemo(() => calcularGanhosPeriodo(comissoes, periodo, hoje), [comissoes, periodo, hoje]);
  return (
    <Cartao
      sobretitulo="Ganhos"
      titulo="Visão por período"
      aoLado={<Petala icone="calendar" tamanho={36} canto="baixoEsquerda" />}
    >
      <Texto papel="apoio" style={{ marginTop: -10, marginBottom: 8 }}>
        Uma referência rápida das comissões geradas e pagas.
      </Texto>
      <Chips
        cheio
        repartem
        margem={14}
        opcoes={PERIODOS}
        escolhido={periodo}
        aoEscolher={setPeriodo}
        style={{ marginBottom: 10, marginLeft: -14 }}
      />
      <TresFiguras
        itens={[
          {
            rotulo: 'Gerado',
            icone: 'trending-up',
            cor: cores.destaque,
            valor: formatarMoeda(ganhos.gerado),
            dica: contar(ganhos.quantidade, 'comissão', 'comissões'),
          },
          {
            rotulo: 'Pago',
            icone: 'checkmark-circle',
            cor: tons.esmeralda.forte,
            valor: formatarMoeda(ganhos.pago),
            dica: 'recebido no período',
          },
          {
            rotulo: 'Em aberto',
            icone: 'hourglass-outline',
            cor: cores.ambarCheio,
            valor: formatarMoeda(ganhos.aberto),
            dica: contar(ganhos.clientes, 'cliente'),
          },
        ]}
      />
    </Cartao>
  );
}
