/*
 * Draws one client in the list, with contact and a line on their packages. Touching the body opens
 * the client; a separate key sends a renewal offer. Whether a renewal is suggested is asked once,
 * and that answer sets the highlight, the pill and which of the arrow or the offer key may appear.
 */
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import type { Cliente } from '@/services/admin/clientes';
import type { InsightPacotesCliente } from '@/services/admin/pacotes';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Pilula } from '@/ui/pagina/Pilula';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { INICIAIS, contatoDe } from '../conversoes';
import { sugereRenovar, textoInsight } from './contratos';

interface Props {
  cliente: Cliente;
  /**
   * Undefined has two meanings, no entry for this client or no insights at all, and lido tells
   * them apart.
   */
  insight: InsightPacotesCliente | undefined;
  /** False: nothing is known of anybody's packages, which is not the same as having none. */
  lido: boolean;
  ofertando: boolean;
  aoAbrir: () => void;
  aoOfertar: () => void;
}

export function LinhaClientePacotes({ cliente, insight, lido, ofertando, aoAbrir, aoOfertar }: Props) {
  const renovar = sugereRenovar(insight);
  // The offer key sits beside the touchable body and not inside it, so sending an offer does not
  // also open the client. It needs a phone number as well as a suggested renewal; without the
  // number the row keeps its highlight and still opens.
  return (
    <Cartao elevado style={[estilos.cartao, renovar && estilos.destacado]}>
      <Toque onPress={aoAbrir} style={estilos.corpo}>
        <FotoRegistro registro={cliente} tipo="cliente" iniciais={INICIAIS} />
        <View style={estilos.textos}>
          <View style={estilos.linha}>
            <Texto papel="nome" linhas={2} style={estilos.nome}>
              {cliente.nome}
            </Texto>
            {renovar && <Pilula texto="RENOVAR" tom="ambar" />}
          </View>
          <Texto papel="apoio" linhas={1}>
            {contatoDe(cliente) || 'Sem contato'}
          </Texto>
          {lido && (
            <Texto papel="apoio" peso={insight ? 600 : 400} cor={insight ? cores.apoioForte : undefined}>
              {textoInsight(insight)}
            </Texto>
          )}
        </View>
        {!renovar && <Icone nome="chevron-forward" tamanho={20} cor={cores.sutil} />}
      </Toque>
      {renovar && cliente.telefone ? (
        <Tecla
          rotulo={`Enviar oferta de renovação para ${cliente.nome ?? 'o cliente'}`}
          icone="logo-whatsapp"
          canto="baixoEsquerda"
          fundo={cores.cartao}
          cor={cores.whatsapp}
          ocupado={ofertando}
          aoTocar={aoOfertar}
        />
      ) : null}
    </Cartao>
  );
}

/**
 * In the card's style array destacado comes after cartao, so its colours win. The body takes the
 * free width and may shrink, which leaves the offer key its place beside a long name.
 */
const estilos = StyleSheet.create({
  cartao: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  destacado: { backgroundColor: cores.atencao, borderColor: cores.linhaAtencao },
  corpo: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  linha: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
  nome: { flexShrink: 1 },
});
