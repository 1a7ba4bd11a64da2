import { StyleSheet, View } from 'react-native';

import { Chips } from '@/ui/escolhas/Chips';
import { raios } from '@/ui/tema';

import { FotoEquipe } from './FotoEquipe';
import type { Equipe } from './useEquipe';

interface Props {
  equipe: Equipe;
  escolhido: number | null;
  aoEscolher: (id: number) => void;
}

/** The whole team in a row within an editor's head, whose round shoulders clip it. */
export function ChipsEquipe({ equipe, escolhido, aoEscolher }: Props) {
  return (
    <View style={estilos.fila}>
      <Chips
        opcoes={equipe.profissionais.map((profissional) => ({
          valor: Number(profissional.id),
          texto: profissional.nome ?? '',
          antes: <FotoEquipe profissional={profissional} logo={equipe.logo} tamanho={32} />,
        }))}
        escolhido={escolhido}
        aoEscolher={aoEscolher}
      />
    </View>
  );
}

const estilos = StyleSheet.create({
  fila: {
    paddingVertical: 12,
    overflow: 'hidden',
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
  },
});
