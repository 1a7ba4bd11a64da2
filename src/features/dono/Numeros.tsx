import { StyleSheet, View } from 'react-native';

import { useEstreita } from '@/ui/larguras';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

export interface Numero {
  rotulo: string;
  valor: string | number;
  cor?: string;
  /** A count beside amounts of money: it takes less room. */
  curto?: boolean;
}

/** A card's few figures, on one strip; more than three take two rows where it is narrow. */
export function Numeros({ itens }: { itens: readonly Numero[] }) {
  const emPares = useEstreita() && itens.length > 3;
  return (
    <View style={[estilos.faixa, emPares && estilos.emPares]}>
      {itens.map(({ rotulo, valor, cor, curto }) => (
        <View key={rotulo} style={[estilos.numero, emPares ? estilos.metade : curto && estilos.curto]}>
          <Texto papel="dica" linhas={1} maxFontSizeMultiplier={1}>
            {rotulo}
          </Texto>
          <Texto papel="tituloCartao" cor={cor} encolher>
            {valor}
          </Texto>
        </View>
      ))}
    </View>
  );
}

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
  emPares: { flexWrap: 'wrap' },
  numero: { flex: 1, minWidth: 0 },
  metade: { flexBasis: '40%' },
  curto: { flex: 0.62 },
});
