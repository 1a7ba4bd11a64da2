import { formatarMoeda } from '@/lib/dinheiro';
import type { LinhaServico } from '@/services/admin/financeiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { Pente } from '@/ui/Pente';
import { tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { montante } from '../modelo/item';
import { formatarPercentual } from '../modelo/metricas';
import { CabecaCartao, FigurasCartao } from './CabecaCartao';

export function CartaoServico({ linha }: { linha: LinhaServico }) {
  return (
    <Cartao elevado>
      <CabecaCartao
        nome={linha.nome || 'Item'}
        apoio={`${linha.categoria_nome || 'Sem categoria'} · ${montante(linha.quantidade)}\u00a0atendimento(s)`}
        valor={linha.entrada_consolidada}
      />
      <Pente
        valor={montante(linha.percentual_faturamento) / 100}
        altura={10}
        cor={tons.violeta.forte}
        style={{ marginTop: 10, marginBottom: 4 }}
      />
      <Texto papel="dica">
        {`${formatarPercentual(linha.percentual_faturamento)} do faturamento consolidado`}
      </Texto>
      <FigurasCartao
        figuras={[
          { rotulo: 'Previsto', valor: formatarMoeda(montante(linha.valor_previsto)) },
          { rotulo: 'Ticket', valor: formatarMoeda(montante(linha.ticket_medio)) },
          { rotulo: 'Cancelado', valor: formatarMoeda(montante(linha.valor_cancelado)), perdido: true },
        ]}
      />
    </Cartao>
  );
}
