/*
 * Draws a sale of the history: the product and client with the sale's state beside them, then
 * quantity, value and seller, then a box with its payments. The payments come from the sale's own
 * list, one row each. A sale without that list still gets one row, built from the payment way and
 * total stored on the sale itself, so the box isn't left empty.
 */
import { View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { comoLista } from '@/lib/valores';
import type { PagamentoVendaProduto, VendaProduto } from '@/services/admin/produtos';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { CabecaVenda } from './CabecaVenda';
import {
  clienteDaVenda,
  dataDaVenda,
  formaDeProduto,
  nomeDoPagamento,
  origemDaVenda,
  situacaoDaVenda,
  situacaoDoPagamento,
} from './vendas';

/** A sale of the history, and where its money is. */
export function CartaoVenda({ venda }: { venda: VendaProduto }) {
  // Made into a list first, so that the length and `map` below need no check for a sale that has
  // no payments.
  const pagamentos = comoLista(venda.pagamentos);
  // A payment without an id takes its position as key. With an empty list, a sale of 80 shows a
  // single row of 80 under the sale's own payment way, and its small text says that no detail was
  // recorded.
  return (
    <Cartao elevado style={{ gap: 8 }}>
      <CabecaVenda
        venda={venda}
        sobretitulo={`Venda #${venda.id} · ${origemDaVenda(venda)}`}
        apoio={`${clienteDaVenda(venda)} · ${dataDaVenda(venda)}`}
        aoLado={<Pilula {...situacaoDaVenda(venda)} />}
      />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 6 }}>
        <Pilula texto={`${venda.quantidade ?? 0} un.`} />
        <Pilula texto={formatarMoeda(venda.valor_total)} />
        <Pilula texto={venda.profissional_nome || 'Venda da loja'} />
      </View>
      <View
        style={{
          paddingVertical: 8,
          paddingHorizontal: 12,
          borderRadius: 14,
          backgroundColor: cores.fundo,
          gap: 6,
        }}
      >
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
          <Icone nome="wallet-outline" tamanho={16} cor={cores.destaque} />
          <Texto papel="pilula">Pagamento</Texto>
        </View>
        {pagamentos.length ? (
          pagamentos.map((pagamento, i) => (
            <LinhaPagamento
              key={pagamento.id ?? i}
              pagamento={pagamento}
              nome={nomeDoPagamento(pagamento)}
              apoio={situacaoDoPagamento(pagamento)}
            />
          ))
        ) : (
          <LinhaPagamento
            pagamento={{ forma_pagamento: venda.forma_pagamento, valor: venda.valor_total }}
            nome={formaDeProduto(venda.forma_pagamento).label}
            apoio="Registro legado sem composição detalhada."
          />
        )}
      </View>
    </Cartao>
  );
}

function LinhaPagamento({
  pagamento,
  nome,
  apoio,
}: {
  pagamento: PagamentoVendaProduto;
  /**
   * Passed in because it has two sources: a listed payment is named by `nomeDoPagamento`, the
   * single fallback row by the label of the sale's payment way.
   */
  nome: string;
  apoio: string;
}) {
  // Only the icon and its colour are taken from here, so both kinds of row look alike for the same
  // payment way.
  const forma = formaDeProduto(pagamento.forma_pagamento);
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 10 }}>
      <Icone nome={forma.icon} tamanho={20} cor={forma.color} />
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="rotulo">{nome}</Texto>
        <Texto papel="rotuloCampo" peso={400}>
          {apoio}
        </Texto>
      </View>
      <Texto papel="rotulo" peso={700}>
        {formatarMoeda(pagamento.valor)}
      </Texto>
    </View>
  );
}
