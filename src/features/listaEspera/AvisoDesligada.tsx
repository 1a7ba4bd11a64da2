/*
 * A pressable amber card which says that the waiting list is off and leaves the reaction to a tap
 * to its caller through aoTocar. It keeps no state and doesn't check the setting itself, so
 * whoever renders it decides when it shows.
 */
import { StyleSheet, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

/**
 * Title and text are constants because each is used twice: drawn on the card, and joined into the
 * one label that the touch area carries.
 */
const TITULO = 'A lista de espera está desligada';
const TEXTO = 'Toque para ativar. Enquanto desligada, nenhuma vaga é oferecida.';

export function AvisoDesligada({ aoTocar }: { aoTocar: () => void }) {
  return (
    <Toque rotulo={`${TITULO}. ${TEXTO}`} onPress={aoTocar} style={estilos.cartao}>
      <Petala icone="pause" fundo={tons.ambar.fundo} cor={tons.ambar.texto} />
      <View style={estilos.textos}>
        <Texto papel="rotulo" cor={tons.ambar.texto}>
          {TITULO}
        </Texto>
        <Texto papel="apoio" cor={tons.ambar.texto}>
          {TEXTO}
        </Texto>
      </View>
      <Icone nome="chevron-forward" tamanho={18} cor={tons.ambar.texto} />
    </Toque>
  );
}

const estilos = StyleSheet.create({
  cartao: {
    padding: 12,
    borderRadius: raios.indicador,
    borderWidth: 1,
    borderColor: tons.ambar.linha,
    backgroundColor: tons.ambar.palido,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  textos: { flex: 1, minWidth: 0 },
});
