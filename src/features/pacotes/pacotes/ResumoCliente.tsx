/*
 * Draws the card at the head of a client's packages: photo, name and contact beside the key that
 * sells, and below them the total paid beside the key to the history. It holds no state and passes
 * both taps up through its callbacks. Total and count are taken from the same list, so they speak
 * of the same purchases.
 */
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { formatarMoeda } from '@/lib/dinheiro';
import { plural } from '@/lib/texto';
import type { Cliente } from '@/services/admin/clientes';
import type { PacoteCliente } from '@/services/admin/pacotes';
import { Cartao } from '@/ui/pagina/Cartao';
import { Gradiente } from '@/ui/Gradiente';
import { Icone } from '@/ui/Icone';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { INICIAIS, contatoDe } from '../conversoes';
import { totalPago } from './contratos';

interface Props {
  cliente: Cliente;
  /** Undefined until they have been read. */
  compras: readonly PacoteCliente[] | undefined;
  aoVender: () => void;
  /**
   * Not offered while the count is zero, as the key is then disabled and drawn in the switched-off
   * colour.
   */
  aoVerHistorico: () => void;
}

/** Whose packages these are, what was paid for them, and the key that sells another. */
export function ResumoCliente({ cliente, compras, aoVender, aoVerHistorico }: Props) {
  // Unread purchases count as zero here, which keeps the history key disabled while they load. The
  // texts do tell the two apart by asking for compras itself: unread shows a dash and no count
  // line, while an empty list shows a formatted total and a count of 0.
  const quantas = compras?.length ?? 0;
  return (
    <Cartao elevado>
      <View style={estilos.cabeca}>
        <FotoRegistro registro={cliente} tipo="cliente" tamanho={54} iniciais={INICIAIS} />
        <View style={estilos.textos}>
          <Texto papel="nome" linhas={2}>
            {cliente.nome}
          </Texto>
          <Texto papel="apoio" linhas={1}>
            {contatoDe(cliente)}
          </Texto>
        </View>
        <Toque rotulo="Vender pacote" onPress={aoVender} style={estilos.vender}>
          {({ pressionado }) => (
            <>
              <Gradiente tipo="marca" style={estilos.aro} />
              <View style={[estilos.face, pressionado && estilos.apertada]}>
                <Icone nome="add" tamanho={26} cor={cores.branco} />
              </View>
            </>
          )}
        </Toque>
      </View>
      <View style={estilos.pago}>
        <View style={estilos.textos}>
          <Texto papel="tecla" style={estilos.rotulo}>
            TOTAL PAGO EM PACOTES
          </Texto>
          <Texto papel="tituloSecao" encolher>
            {compras ? formatarMoeda(totalPago(compras)) : '—'}
          </Texto>
          {compras && (
            <Texto papel="rotuloCampo" peso={400}>
              {`${quantas} ${plural(quantas, 'compra')} ${plural(quantas, 'registrada')}`}
            </Texto>
          )}
        </View>
        <Toque rotulo="Histórico" desabilitado={!quantas} onPress={aoVerHistorico} style={estilos.historico}>
          <Icone nome="time-outline" tamanho={18} cor={quantas ? cores.destaque : cores.textoDesligado} />
          <Texto papel="subrotulo" cor={quantas ? cores.destaque : cores.textoDesligado}>
            Histórico
          </Texto>
        </Toque>
      </View>
    </Cartao>
  );
}

/**
 * The sell key is two layers. Its box is 56 high with 4 of padding below, so the face fills the
 * upper 52, while the gradient, drawn first and pinned to the bottom, shows 4 beneath it as an
 * edge. Pressed, the face moves down by 3 and leaves 1 of that edge, which looks like a key going
 * in. Changing one of these numbers means checking the others.
 */
const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  vender: { width: 60, height: 56, paddingBottom: 4 },
  aro: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 40, borderRadius: raios.botao },
  face: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: raios.botao,
    backgroundColor: cores.marinho,
  },
  apertada: { transform: [{ translateY: 3 }] },
  pago: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 8,
    paddingVertical: 6,
    paddingLeft: 12,
    paddingRight: 4,
    borderRadius: 14,
    backgroundColor: cores.fundo,
  },
  rotulo: { letterSpacing: 0.4 },
  historico: { height: 44, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 6 },
});
