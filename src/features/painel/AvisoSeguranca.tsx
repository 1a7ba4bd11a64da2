import { StyleSheet, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

const TITULO = 'Cadastre sua pergunta de segurança';

export function AvisoSeguranca({ aoTocar }: { aoTocar: () => void }) {
  return (
    <Toque rotulo={TITULO} onPress={aoTocar} style={estilos.cartao}>
      <Petala fundo={tons.ambar.fundo}>
        <Texto papel="tituloSecao">🔐</Texto>
      </Petala>
      <View style={estilos.textos}>
        <Texto papel="rotulo" cor={tons.ambar.texto}>
          {TITULO}
        </Texto>
        <Texto papel="apoio" cor={tons.ambar.texto}>
          Sem ela, se esquecer a senha, só o suporte consegue liberar seu acesso.
        </Texto>
      </View>
      <Icone nome="chevron-forward" tamanho={18} cor={tons.ambar.texto} />
    </Toque>
  );
}

const estilos = StyleSheet.create({
  cartao: {
    marginHorizontal: 16,
    marginTop: 8,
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
