/*
 * Shows one service or item: category, number of appointments, consolidated income, its share of
 * the revenue as a bar and as text, and three smaller figures. Amounts pass through numeroSeguro
 * before they are formatted, and missing names fall back to fixed words.
 */
import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { LinhaServico } from '@/services/admin/financeiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { Pente } from '@/ui/Pente';
import { tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { formatarPercentual } from '../modelo/metricas';
import { CabecaCartao, FigurasCartao } from './CabecaCartao';

/**
 * The share comes as a percentage from 0 to 100. The bar takes a fraction, so 25 becomes 0.25,
 * while formatarPercentual gets the 25 itself; dividing both or neither would make bar and text
 * disagree.
 */
export function CartaoServico({ linha }: { linha: LinhaServico }) {
  return (
    <Cartao elevado>
      <CabecaCartao
        nome={linha.nome || 'Item'}
        apoio={`${linha.categoria_nome || 'Sem categoria'} · ${numeroSeguro(linha.quantidade)}\u00a0atendimento(s)`}
        valor={linha.entrada_consolidada}
      />
      <Pente
        valor={numeroSeguro(linha.percentual_faturamento) / 100}
        altura={10}
        cor={tons.violeta.forte}
        style={{ marginTop: 10, marginBottom: 4 }}
      />
      <Texto papel="dica">
        {`${formatarPercentual(linha.percentual_faturamento)} do faturamento consolidado`}
      </Texto>
      <FigurasCartao
        figuras={[
          { rotulo: 'Previsto', valor: formatarMoeda(numeroSeguro(linha.valor_previsto)) },
          { rotulo: 'Ticket', valor: formatarMoeda(numeroSeguro(linha.ticket_medio)) },
          { rotulo: 'Cancelado', valor: formatarMoeda(numeroSeguro(linha.valor_cancelado)), perdido: true },
        ]}
      />
    </Cartao>
  );
}
