/*
 * Shows the whole sale once more before it is confirmed: items, discount, seller, payments, and
 * the client and note where there are any. It changes nothing and keeps no state; the items come
 * from the sale's state, the money to pay from fechamento. LinhasDesconto is shared with the
 * review of a client's order, so both show a discount alike.
 */
import { View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaForte } from '@/ui/pagina/LinhaForte';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { Texto } from '@/ui/Texto';

import { valorOuZero } from '../compra';
import type { DadosProdutos } from '../useTelaProdutos';
import { CartaoPagamentos } from './EtapaPagamento';
import { somarVenda, unidadesDoItem, type EstadoVenda } from './estado';
import { CabecaEtapa } from './Moldura';
import type { Fechamento } from './useFechamento';
import { CartaoVendedor } from './vendedor';

interface Props {
  estado: EstadoVenda;
  dados: DadosProdutos;
  fechamento: Fechamento;
}

/** The sale as it will be registered. */
export function RevisaoVenda({ estado, dados, fechamento }: Props) {
  const { itens, cliente, nomeAvulso, observacao } = estado;
  // Chosen as montarVenda chooses it, so that the name read here is the one that gets sent.
  const quem = cliente?.nome || nomeAvulso.trim();
  const nota = observacao.trim();
  return (
    <View style={{ gap: 8 }}>
      <CabecaEtapa
        numero={4}
        titulo="Revise antes de confirmar"
        apoio="Confira os itens, vendedor e composição do pagamento."
      />
      <Cartao
        titulo="Resumo da venda"
        apoio={`${itens.length} produto(s) · ${somarVenda(itens).unidades} unidade(s)`}
        aoLado={<Texto papel="numero">{formatarMoeda(fechamento.totalAPagar)}</Texto>}
      >
        {fechamento.escolhido && <LinhasDesconto fechamento={fechamento} />}
        {itens.map((item) => {
          // Ids are compared as numbers because the item's was converted when it was added. An
          // item whose product isn't found gets no row, though the count in the card's heading
          // includes it.
          const produto = dados.produtos.find(({ id }) => Number(id) === item.produtoId);
          const unidades = unidadesDoItem(item);
          return (
            produto && (
              <LinhaValor
                key={item.produtoId}
                rotulo={`${unidades}x ${produto.nome}`}
                valor={formatarMoeda(unidades * valorOuZero(item.valor))}
              />
            )
          );
        })}
      </Cartao>
      <CartaoVendedor equipe={dados} vendedorId={estado.vendedorId} />
      <CartaoPagamentos fechamento={fechamento} regras={dados.regrasPagamento} />
      {(cliente || quem || nota) && (
        <Cartao sobretitulo="Detalhes">
          {quem ? <LinhaForte inicio="Cliente:" texto={quem} /> : null}
          {nota ? <LinhaForte inicio="Observação:" texto={nota} /> : null}
        </Cartao>
      )}
    </View>
  );
}

/**
 * Expects a chosen benefit; both callers check escolhido first. The minus is plain text before the
 * amount, as desconto itself is never negative.
 */
export const LinhasDesconto = ({ fechamento }: Pick<Props, 'fechamento'>) => (
  <>
    <LinhaValor rotulo={fechamento.textos.subtotal} valor={formatarMoeda(fechamento.subtotal)} />
    <LinhaValor rotulo="Desconto Fidelidade" valor={`- ${formatarMoeda(fechamento.desconto)}`} />
  </>
);
