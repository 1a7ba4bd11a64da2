/*
 * Draws the steps that are particular to confirming a client's order: the order itself, the choice
 * of seller and the final review, numbered 1, 2 and 4 in their headings. The components keep no
 * state: the seller's id and its change belong to the caller, and discount and total come from
 * fechamento. Product, quantity and price are read from the order, so nothing here can alter them.
 * The cards for seller, payments and discount are the same ones that the counter sale uses.
 */
import { View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { contar } from '@/lib/texto';
import type { VendaProduto } from '@/services/admin/produtos';
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaForte } from '@/ui/pagina/LinhaForte';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { Nota } from '@/ui/pagina/Nota';
import { Pilula } from '@/ui/pagina/Pilula';
import { Texto } from '@/ui/Texto';

import { CabecaVenda } from '../CabecaVenda';
import { inteiro } from '../produto';
import type { DadosProdutos } from '../useTelaProdutos';
import { clienteDaVenda } from '../vendas';
import { CaixaFidelidade } from './CaixaFidelidade';
import { CartaoPagamentos } from './EtapaPagamento';
import { CabecaEtapa } from './Moldura';
import { LinhasDesconto } from './RevisaoVenda';
import type { Fechamento } from './useFechamento';
import { CartaoVendedor, SeletorVendedor } from './vendedor';

interface Props {
  pedido: VendaProduto;
  fechamento: Fechamento;
}

/**
 * Shared by the step that picks the seller and the review that shows the pick, so both take the
 * same id. Null stands for the store.
 */
interface PropsVendedor {
  dados: DadosProdutos;
  vendedorId: number | null;
}

/**
 * A negative quantity is shown as 0. Step and review both count through here, so they can't
 * disagree.
 */
const unidades = ({ quantidade }: VendaProduto) => Math.max(0, inteiro(quantidade));

/** What the client ordered. Nothing of it changes here. */
export function EtapaPedido({ pedido, fechamento }: Props) {
  const quantas = unidades(pedido);
  // The total in this step is the order's own valor_total, before any reward. The loyalty box
  // needs a client id above 0, since an order without a registered client has nobody whose rewards
  // could be used.
  return (
    <View style={{ gap: 10 }}>
      <CabecaEtapa
        numero={1}
        titulo="Confira o pedido do cliente"
        apoio="O produto, a quantidade e o valor foram definidos pelo pedido e não serão alterados nesta confirmação."
        pilula={`Pedido #${pedido.id}`}
      />
      <Cartao style={{ gap: 8 }}>
        <CabecaVenda
          venda={pedido}
          apoio={clienteDaVenda(pedido)}
          aoLado={<Pilula escolhido texto={`${quantas} un.`} />}
        />
        <View>
          <LinhaValor rotulo="Valor unitário" valor={formatarMoeda(pedido.valor_unitario)} />
          <LinhaValor rotulo="Quantidade" valor={String(quantas)} />
          <LinhaValor forte rotulo="Total do pedido" valor={formatarMoeda(pedido.valor_total)} />
        </View>
      </Cartao>
      {Number(pedido.cliente_id) > 0 && <CaixaFidelidade fechamento={fechamento} />}
      <Nota texto="Nas próximas etapas você define o vendedor responsável e como este pedido foi pago." />
    </View>
  );
}

export function EtapaVendedorPedido({
  dados,
  vendedorId,
  aoEscolher,
}: PropsVendedor & { aoEscolher: (id: number | null) => void }) {
  // The pick goes straight to aoEscolher, and the new id comes back as a prop.
  return (
    <View style={{ gap: 10 }}>
      <CabecaEtapa
        numero={2}
        titulo="Quem realizou a venda?"
        apoio="Atribua o pedido a um profissional ou registre como venda da loja."
      />
      <SeletorVendedor equipe={dados} vendedorId={vendedorId} aoEscolher={aoEscolher} />
    </View>
  );
}

/** The order as it will be confirmed. */
export function RevisaoPedido({ pedido, fechamento, dados, vendedorId }: Props & PropsVendedor) {
  // The amount beside the product is what remains to be paid: for an order of 100 with a discount
  // of 15, step 1 shows 100 and this card 85. The discount lines explain the difference and appear
  // only with a chosen benefit.
  return (
    <View style={{ gap: 8 }}>
      <CabecaEtapa
        numero={4}
        titulo="Revise antes de confirmar"
        apoio="Confira o pedido, vendedor e composição do pagamento."
      />
      <Cartao style={{ gap: 8 }}>
        <CabecaVenda
          venda={pedido}
          apoio={`${contar(unidades(pedido), 'unidade')} · Pedido #${pedido.id}`}
          aoLado={<Texto papel="numero">{formatarMoeda(fechamento.totalAPagar)}</Texto>}
        />
        {fechamento.escolhido && (
          <View>
            <LinhasDesconto fechamento={fechamento} />
          </View>
        )}
        <LinhaForte inicio="Cliente:" texto={clienteDaVenda(pedido, 'Não informado')} />
      </Cartao>
      <CartaoVendedor equipe={dados} vendedorId={vendedorId} />
      <CartaoPagamentos fechamento={fechamento} regras={dados.regrasPagamento} />
      <Nota texto="Ao confirmar, o pedido seguirá as mesmas regras da venda avulsa para financeiro, cartão e comissão." />
    </View>
  );
}
