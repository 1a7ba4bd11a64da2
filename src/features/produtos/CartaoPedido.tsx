/*
 * Draws the card of a client's order, with its product, quantity, value, service and seller, and
 * the keys to confirm or cancel it. It changes nothing by itself: each key hands the whole order
 * to the parent, which reports the action under way back through `emCurso`.
 */
import { View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import type { VendaProduto } from '@/services/admin/produtos';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { Texto } from '@/ui/Texto';

import { CabecaVenda } from './CabecaVenda';
import { clienteDaVenda, dataCurta } from './vendas';

interface Props {
  pedido: VendaProduto;
  aoConfirmar: (pedido: VendaProduto) => void;
  aoCancelar: (pedido: VendaProduto) => void;
  /** The action under way on it. */
  emCurso: string | undefined;
}

/** What a client reserved while booking. */
export function CartaoPedido({ pedido, aoConfirmar, aoCancelar, emCurso }: Props) {
  // The day of the booking comes first. `||` also passes over an empty string, so the day of the
  // request is used whenever there is no booking date.
  const dia = dataCurta(pedido.data_agendamento || pedido.solicitado_em);
  // Any action under way disables both keys, so an order can't be confirmed and cancelled at once;
  // only the cancel key also shows that it is busy. The labels carry the order's id because
  // several cards on the screen have the same two words on their keys. A missing quantity reads as
  // 0.
  return (
    <Cartao elevado style={{ gap: 8 }}>
      <CabecaVenda
        venda={pedido}
        sobretitulo="Pedido do cliente"
        apoio={`${clienteDaVenda(pedido)} · ${dia}`}
      />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 6 }}>
        <Pilula tom="ambar" texto={`${pedido.quantidade ?? 0} un.`} />
        <Pilula texto={formatarMoeda(pedido.valor_total)} />
        {pedido.servico_nome ? <Pilula icone="cut-outline" texto={pedido.servico_nome} /> : null}
      </View>
      <Texto papel="apoio">
        {pedido.profissional_nome
          ? `Vendedor: ${pedido.profissional_nome}`
          : 'Vendedor será definido na confirmação'}
      </Texto>
      <View style={{ flexDirection: 'row', gap: 8 }}>
        <TeclaLarga
          texto="Confirmar"
          rotulo={`Confirmar pedido ${pedido.id}`}
          icone="checkmark"
          desabilitado={emCurso !== undefined}
          aoTocar={() => aoConfirmar(pedido)}
          style={{ flex: 1.4 }}
        />
        <Botao
          variante="perigo"
          texto="Cancelar"
          rotulo={`Cancelar pedido ${pedido.id}`}
          ocupado={emCurso === 'cancelar'}
          desabilitado={emCurso !== undefined}
          aoTocar={() => aoCancelar(pedido)}
          style={{ flex: 1 }}
        />
      </View>
    </Cartao>
  );
}
