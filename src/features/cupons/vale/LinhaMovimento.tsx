/*
 * Draws one movement of a gift card's statement: what happened and when on the left, the signed
 * amount and the balance it left on the right.
 */
import { StyleSheet, View } from 'react-native';

import { moedaCupom } from '@/services/cupons';
import type { MovimentoVale } from '@/services/valePresente';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { descricaoMovimento, momentoMovimento, tipoMovimento } from './regras';

export function LinhaMovimento({ movimento, primeira }: { movimento: MovimentoVale; primeira: boolean }) {
  // The sign comes from the kind of movement and is put before the formatted amount, so a "-" with
  // 30 reads "-R$ 30,00".
  const { rotulo, cor, sinal } = tipoMovimento(movimento);
  // Only an exactly empty string drops the second line of text.
  const descricao = descricaoMovimento(movimento);
  return (
    <View style={[estilos.linha, !primeira && estilos.comLinha]}>
      <View style={estilos.textos}>
        <Texto papel="rotulo" peso={700}>
          {rotulo}
          <Texto papel="rotuloCampo" peso={400}>{`  ${momentoMovimento(movimento)}`}</Texto>
        </Texto>
        {descricao !== '' && (
          <Texto papel="rotuloCampo" peso={400}>
            {descricao}
          </Texto>
        )}
      </View>
      <View style={estilos.valores}>
        <Texto papel="rotulo" peso={700} cor={cor}>
          {`${sinal}${moedaCupom(movimento.valor)}`}
        </Texto>
        <Texto papel="rotuloCampo" peso={400}>{`saldo ${moedaCupom(movimento.saldo_apos)}`}</Texto>
      </View>
    </View>
  );
}

/**
 * The border sits on top of each row but the first, so three movements show two dividers and none
 * at the card's edge.
 */
const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', gap: 10, paddingVertical: 9 },
  comLinha: { borderTopWidth: 1, borderColor: cores.linha },
  textos: { flex: 1, minWidth: 0 },
  valores: { alignItems: 'flex-end' },
});
