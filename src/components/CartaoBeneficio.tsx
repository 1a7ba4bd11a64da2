import { StyleSheet, View } from 'react-native';

import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

interface Props {
  /** Above the title: what kind of reward it is. */
  tipo?: string;
  titulo: string;
  descricao: string;
  /** Its state, in a word. */
  situacao: string;
  escolhido: boolean;
  /** It doesn't fit what is being paid. */
  semUso?: boolean;
  aoTocar: () => void;
}

/** A reward that the client has redeemed, to be used on what is being paid. */
export function CartaoBeneficio({ tipo, titulo, descricao, situacao, escolhido, semUso, aoTocar }: Props) {
  return (
    <Toque
      papel="checkbox"
      rotulo={`${titulo}, ${descricao}`}
      marcado={escolhido}
      desabilitado={semUso}
      onPress={aoTocar}
      style={[estilos.cartao, escolhido && estilos.escolhido, semUso && estilos.semUso]}
    >
      <View style={estilos.textos}>
        {tipo ? <Texto papel="dica">{tipo}</Texto> : null}
        <Texto papel="rotulo">{titulo}</Texto>
        <Texto papel="apoio">{descricao}</Texto>
      </View>
      <Etiqueta texto={situacao} tom={escolhido ? 'petroleo' : 'cinza'} />
    </Toque>
  );
}

const estilos = StyleSheet.create({
  cartao: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
  },
  escolhido: { borderColor: cores.linhaEscolhido, backgroundColor: cores.escolhido },
  semUso: { backgroundColor: cores.fundo },
  textos: { flex: 1, minWidth: 0 },
});
