import { StyleSheet, View } from 'react-native';

import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

export interface Numero {
  rotulo: string;
  valor: string | number;
  cor?: string;
  /** A count beside amounts of money: it takes less room. */
  curto?: boolean;
}

/** A card's few figures, on one strip. */
export const Numeros = ({ itens }: { itens: readonly Numero[] }) => (
  <View style={estilos.faixa}>
    {itens.map(({ rotulo, valor, cor, curto }) => (
      <View key={rotulo} style={[estilos.numero, curto && estilos.curto]}>
        <Texto papel="dica" linhas={1}>
          {rotulo}
        </Texto>
        <Texto papel="tituloCartao" cor={cor} encolher>
          {valor}
        </Texto>
      </View>
    ))}
  </View>
);

const estilos = StyleSheet.create({
  faixa: {
    flexDirection: 'row',
    gap: 8,
    marginTop: 8,
    borderRadius: 14,
    paddingVertical: 6,
    paddingHorizontal: 10,
    backgroundColor: cores.fundo,
  },
  numero: { flex: 1, minWidth: 0 },
  curto: { flex: 0.62 },
});
