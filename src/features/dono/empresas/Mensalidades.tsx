/*
 * Shows a company's monthly fees in one card: two totals on top, then a row for each charge with
 * its amount, a line of text and a state. Totals, states and texts come from helpers that take the
 * same list or its entries, so this component only lays them out. It keeps the order in which the
 * list arrives.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { MensalidadeDono } from '@/services/dono/empresas';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Figura } from '@/ui/pagina/Figura';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { statusMensalidade, textoMensalidade, totaisMensalidades } from './mensalidades';

export function Mensalidades({ lista }: { lista: readonly MensalidadeDono[] }) {
  // Both totals are worked out before the rows and shown even for an empty list. The open amount
  // takes the error colour only when it isn't 0.
  const { recebido, emAberto } = totaisMensalidades(lista);
  return (
    <Cartao titulo="Mensalidades" apoio="Cobranças da empresa e histórico de pagamentos.">
      <View style={estilos.totais}>
        <Figura rotulo="Total recebido" valor={formatarMoeda(recebido)} corValor={tons.verde.texto} />
        <Figura
          rotulo="Em aberto"
          valor={formatarMoeda(emAberto)}
          corValor={emAberto ? cores.textoErro : undefined}
        />
      </View>
      {lista.map((mensalidade) => {
        // The state is worked out from the whole charge and not from one field, and gives both the
        // text and the tone of the label.
        const situacao = statusMensalidade(mensalidade);
        return (
          <View key={mensalidade.id} style={estilos.linha}>
            <View style={estilos.textos}>
              <Texto papel="rotulo" peso={700}>
                {formatarMoeda(numeroSeguro(mensalidade.valor))}
              </Texto>
              <Texto papel="apoio">{textoMensalidade(mensalidade)}</Texto>
            </View>
            <Etiqueta texto={situacao.rotulo} tom={situacao.tom} />
          </View>
        );
      })}
      {!lista.length && (
        <EstadoVazio
          icone="receipt-outline"
          titulo="Sem cobranças ainda"
          texto="As mensalidades aparecem aqui quando o trial termina."
          style={estilos.vazio}
        />
      )}
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  totais: { flexDirection: 'row', gap: 8 },
  linha: {
    minHeight: 52,
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderBottomWidth: 1,
    borderColor: cores.esqueleto,
  },
  textos: { flex: 1, minWidth: 0 },
  vazio: { borderWidth: 0, paddingBottom: 4 },
});
