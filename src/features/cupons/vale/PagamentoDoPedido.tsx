/*
 * Offers the two answers to a waiting order, confirm or refuse, and leaves the work to the
 * caller's handlers.
 */
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';

export interface PropsPagamento {
  /**
   * Disables both keys, so neither answer can be given while something is under way.
   */
  ocupado: boolean;
  /**
   * Marks only the confirm key as busy; refusing has no such mark.
   */
  confirmando: boolean;
  aoConfirmar: () => void;
  aoRecusar: () => void;
}

/** What is done with an order of the site once the bank was checked. */
export function PagamentoDoPedido({ ocupado, confirmando, aoConfirmar, aoRecusar }: PropsPagamento) {
  return (
    <View style={estilos.linha}>
      <Botao
        variante="marinho"
        icone="checkmark"
        texto="Confirmar pagamento"
        ocupado={confirmando}
        desabilitado={ocupado}
        aoTocar={aoConfirmar}
        style={estilos.confirmar}
      />
      <Botao variante="perigo" texto="Recusar" desabilitado={ocupado} aoTocar={aoRecusar} />
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 10 },
  confirmar: { flex: 1 },
});
