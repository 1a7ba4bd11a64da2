/*
 * Draws one ended request as a card to read, with no actions: the client, the service, a pill for
 * the outcome and, where there are any, the place found and the reason it ended. The wording and
 * tone of the outcome come from the helpers in fila, so the card itself decides only which lines
 * appear.
 */
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { normalizarUrlImagem } from '@/services/admin/imagens';
import type { PedidoListaEspera } from '@/services/listaEspera';
import { Cartao } from '@/ui/pagina/Cartao';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { situacaoEncerrado, textoEncaixe } from './fila';

/** A request that has ended: how, and where the client found a place. */
export function CartaoHistorico({ pedido, slug }: { pedido: PedidoListaEspera; slug: string }) {
  // The pill's text and tone come from one call, so they can't disagree.
  const { texto, tom } = situacaoEncerrado(pedido);
  // An empty string means there is no place to tell, and the line is left out.
  const encaixe = textoEncaixe(pedido);
  // Service and time are filtered before joining, so a missing one leaves no stray dot: 'Corte'
  // without a time gives 'Corte', not 'Corte · '.
  return (
    <Cartao elevado>
      <View style={estilos.linha}>
        <FotoRegistro
          registro={{
            nome: pedido.nome,
            foto_url: normalizarUrlImagem(slug, pedido.cliente_foto_url, 'clientes'),
          }}
          tipo="cliente"
        />
        <View style={estilos.textos}>
          <Texto papel="nome">{pedido.nome}</Texto>
          <Texto papel="apoio">{[pedido.servico_nome, pedido.quando].filter(Boolean).join(' · ')}</Texto>
        </View>
        <Pilula texto={texto} tom={tom} />
      </View>
      {encaixe !== '' && (
        <Texto papel="apoio" peso={600} cor={cores.texto} style={estilos.detalhe}>
          {encaixe}
        </Texto>
      )}
      {pedido.motivo_encerramento ? (
        <Texto papel="apoio" style={estilos.detalhe}>
          {pedido.motivo_encerramento}
        </Texto>
      ) : null}
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  detalhe: { marginTop: 6 },
});
