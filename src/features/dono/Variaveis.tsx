/*
 * Draws one card per message variable and, on a press, hands the caller the message with that
 * variable's key put in. The text lives with the caller: it comes in as `mensagem` and goes out
 * through `aoMudar`, so nothing is stored here. A result over the shared limit is refused with a
 * toast, and the message stays as it was.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import type { VariavelMensagem } from '@/services/dono/mensagens';
import { comVariavel } from '@/ui/campos/CampoMensagem';
import { dialogos } from '@/ui/dialogos/dialogos';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

/** What a message to companies can hold. */
export const LIMITE_MENSAGEM = 3000;

interface Props {
  variaveis: readonly VariavelMensagem[];
  mensagem: string;
  aoMudar: (mensagem: string) => void;
  /** The blank on both sides, which the one row runs through; without it they take several rows. */
  margem?: number;
}

/** Cards that put a company's data into the message. */
export function Variaveis({ variaveis, mensagem, aoMudar, margem }: Props) {
  if (!variaveis.length) return null;
  const inserir = (chave: string) => {
    const nova = comVariavel(mensagem, chave);
    // Measured after the insertion, as a change made in code doesn't pass through a text field's
    // `maxLength`. A result of exactly 3000 characters still goes through; at 3001 `aoMudar` isn't
    // called.
    if (nova.length <= LIMITE_MENSAGEM) aoMudar(nova);
    else
      dialogos.toast({ tipo: 'info', texto: `A mensagem pode ter no máximo ${LIMITE_MENSAGEM} caracteres.` });
  };
  const cartoes = variaveis.map(({ chave, descricao }) => (
    <Toque
      key={chave}
      rotulo={`Inserir ${descricao || chave}`}
      onPress={() => inserir(chave)}
      style={estilos.cartao}
    >
      <Texto papel="rotulo" cor={cores.destaque}>
        {chave}
      </Texto>
      <Texto papel="rotuloCampo" peso={400} linhas={1}>
        {descricao}
      </Texto>
    </Toque>
  ));
  // Compared with undefined, so a `margem` of 0 still gives the scrolling row. With 16, the row
  // grows by 16 on both sides and its content is padded by the same 16.
  return (
    <View style={estilos.grupo}>
      <Texto papel="rotulo">Toque para inserir dados da empresa</Texto>
      {margem === undefined ? (
        <View style={estilos.filas}>{cartoes}</View>
      ) : (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="always"
          style={{ marginHorizontal: -margem }}
          contentContainerStyle={[estilos.fila, { paddingHorizontal: margem }]}
        >
          {cartoes}
        </ScrollView>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  grupo: { gap: 6 },
  fila: { gap: 8 },
  filas: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cartao: {
    minHeight: 52,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: raios.chip,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
    justifyContent: 'center',
  },
});
