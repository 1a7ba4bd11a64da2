import { View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

interface Props {
  valor: number;
  minimo: number;
  /** Whose number it is: the keys say it. */
  rotulo: string;
  aoMudar: (valor: number) => void;
}

/** A small whole number between its minus and its plus. */
export function Passos({ valor, minimo, rotulo, aoMudar }: Props) {
  const tecla = (nome: 'remove' | 'add', texto: string, novo: number) => (
    <Toque
      rotulo={`${texto}: ${rotulo}`}
      desabilitado={novo < minimo}
      onPress={() => aoMudar(novo)}
      style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}
    >
      <Icone nome={nome} tamanho={20} cor={novo < minimo ? cores.textoDesligado : cores.marinho} />
    </Toque>
  );
  return (
    <View
      style={{
        height: 46,
        flexDirection: 'row',
        alignItems: 'center',
        borderWidth: 1,
        borderColor: cores.linhaCampo,
        borderRadius: raios.tecla,
        backgroundColor: cores.cartao,
      }}
    >
      {tecla('remove', 'Diminuir', valor - 1)}
      <Texto papel="nome" centro accessibilityLiveRegion="polite" style={{ minWidth: 28 }}>
        {valor}
      </Texto>
      {tecla('add', 'Aumentar', valor + 1)}
    </View>
  );
}
