/*
 * Draws the head of a client's details: the key that closes them and, beside it, the client's name
 * on at most two lines.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Tecla } from '@/ui/teclas/Tecla';
import { cores, espaco } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

/** The first line of the white head: it stays, while the profile below it scrolls. */
export function CabecaDetalhe({ nome, aoFechar }: { nome: string; aoFechar: () => void }) {
  // The inset is added as padding inside the coloured row, so the card's colour reaches up behind
  // the status bar while the key and name stay below it.
  const { top } = useSafeAreaInsets();
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        paddingTop: top + 2,
        paddingBottom: 4,
        paddingHorizontal: espaco.tela,
        backgroundColor: cores.cartao,
      }}
    >
      <Tecla rotulo="Fechar" icone="close" aoTocar={aoFechar} />
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="sobretitulo">Cliente</Texto>
        <Texto papel="tituloTelaFino" titulo linhas={2}>
          {nome}
        </Texto>
      </View>
    </View>
  );
}
