/*
 * Shows the cost of a new product's first stock and lets the user book it as a paid purchase.
 * Units, unit cost and total are derived from the draft on each render, so they follow the stock
 * and cost fields. The purchase fields appear only while the switch is on.
 */
import { formatarMoeda } from '@/lib/dinheiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { Figura } from '@/ui/pagina/Figura';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Texto } from '@/ui/Texto';

import { CamposCompra } from '../CamposCompra';
import { compraInicial, type RascunhoProduto } from './rascunho';

interface Props {
  rascunho: RascunhoProduto;
  /**
   * The merge in the editor is shallow, so a change within `compra` must bring the whole purchase;
   * that is why the old one is spread first.
   */
  aoMudar: (campos: Partial<RascunhoProduto>) => void;
}

/** What a new product's first stock cost, and whether the money leaves the cash. */
export function CompraInicial({ rascunho, aoMudar }: Props) {
  // With a stock of 4 and a cost of 12,50 the total is 50,00.
  const { unidades, unitario, total } = compraInicial(rascunho);
  // Without units there is nothing to buy. `comprando` uses the same limit, so a switch left on
  // doesn't make hidden fields count.
  if (unidades <= 0) return null;
  return (
    <Cartao style={{ gap: 8 }}>
      <Figura
        grande
        rotulo="Compra inicial do estoque"
        valor={formatarMoeda(total)}
        dica={`${unidades} un. × ${formatarMoeda(unitario)}. O estoque inicial ficará registrado no histórico da compra.`}
      />
      <LinhaInterruptor
        titulo="Registrar compra no Financeiro"
        apoio="Lança o valor total acima em Contas Pagas e desconta do caixa na data informada."
        ligado={rascunho.registrarCompra}
        aoMudar={(registrarCompra) => aoMudar({ registrarCompra })}
      />
      {rascunho.registrarCompra ? (
        <CamposCompra
          compra={rascunho.compra}
          aoMudar={(campos) => aoMudar({ compra: { ...rascunho.compra, ...campos } })}
          total={total}
          rotuloTotal="Total pago"
          rotuloObservacao="Observação da compra"
          dicaObservacao="Nota, fornecedor, lote ou outra informação..."
        />
      ) : (
        <Texto papel="apoio">
          Sem lançamento financeiro: o estoque e o custo ficam registrados, mas nenhum valor é retirado do
          caixa.
        </Texto>
      )}
    </Cartao>
  );
}
