/*
 * Draws a card with two money figures, what is still to be received and what has come in. It holds
 * no state: both figures come from the one `comissao` prop, so they show amounts or dashes
 * together.
 */
import { StyleSheet, View } from 'react-native';

import { Cartao } from '@/ui/pagina/Cartao';
import { Figura } from '@/ui/pagina/Figura';
import { Petala } from '@/ui/Petala';
import { Rodinha } from '@/ui/Rodinha';
import { Texto } from '@/ui/Texto';
import { cores, espaco } from '@/ui/tema';

import type { FigurasComissao } from './comissao';
import { formatarMoeda } from './formatos';

interface Props {
  /** Null where it couldn't be read. */
  comissao: FigurasComissao | null;
  /**
   * Changes the header alone: the wallet icon is left out and the spinner stands in the petal.
   * Figures already read stay on show during a reload.
   */
  carregando: boolean;
}

/** What the professional has earned this month. */
export function CartaoComissao({ comissao, carregando }: Props) {
  // The dash depends on the whole object being null, so an amount of 0 is still formatted as
  // money.
  return (
    <Cartao style={estilos.cartao}>
      <View style={estilos.cabeca}>
        <Petala icone={carregando ? undefined : 'wallet-outline'} tamanho={36}>
          <Rodinha tamanho={18} cor={cores.iconeEscolhido} />
        </Petala>
        <Texto papel="tituloCartao" titulo>
          Comissões
        </Texto>
      </View>
      <View style={estilos.figuras}>
        <Figura rotulo="A receber" valor={comissao ? formatarMoeda(comissao.aReceber) : '—'} />
        <Figura destaque rotulo="Recebido" valor={comissao ? formatarMoeda(comissao.recebido) : '—'} />
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cartao: { marginTop: 8, marginHorizontal: espaco.tela, padding: 11, borderRadius: 20 },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  figuras: { flexDirection: 'row', gap: 8, marginTop: 8 },
});
