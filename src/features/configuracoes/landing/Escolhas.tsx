import { StyleSheet, View } from 'react-native';

import { Chips } from '@/ui/escolhas/Chips';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { Texto } from '@/ui/Texto';

import { ESCOLHAS } from './opcoes';
import type { CampoEscolha, TemaEditado } from './tema';

interface Props {
  campo: CampoEscolha;
  tema: TemaEditado;
  aoMudar: (campos: Partial<TemaEditado>) => void;
}

/** One of a few values. A value that is none of them, as from a ready-made look, marks none. */
export function Escolhas({ campo, tema, aoMudar }: Props) {
  const { label, opcoes } = ESCOLHAS[campo];
  const escolher = (valor: string) => aoMudar({ [campo]: valor });
  // Long names don't fit side by side.
  const cabem = opcoes.length <= 3 && opcoes.every(({ texto }) => texto.length < 10);
  return (
    <View style={estilos.grupo}>
      <Texto papel="subrotulo">{label}</Texto>
      {cabem ? (
        <Segmentos opcoes={opcoes} escolhido={tema[campo]} aoEscolher={escolher} />
      ) : (
        <Chips
          opcoes={opcoes}
          escolhido={tema[campo]}
          aoEscolher={escolher}
          margem={14}
          style={estilos.chips}
        />
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  grupo: { gap: 6 },
  chips: { marginHorizontal: -14 },
});
