/*
 * Lays out the team as a row of photo chips under an optional label, leaving the choice itself to
 * the caller.
 */
import { StyleSheet, View } from 'react-native';

import { Chips } from '@/ui/escolhas/Chips';
import { espaco, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { FotoEquipe } from './FotoEquipe';
import type { Equipe } from './useEquipe';

interface Props {
  equipe: Equipe;
  /** Above the chips. */
  rotulo?: string;
  /**
   * Compared with ids turned into numbers, so it must be a number too; null stands for no choice.
   */
  escolhido: number | null;
  aoEscolher: (id: number) => void;
}

/** The whole team in a row within an editor's head, whose round shoulders clip it. */
export function ChipsEquipe({ equipe, rotulo, escolhido, aoEscolher }: Props) {
  // Number(...) gives aoEscolher a numeric id even where the record holds it as text. A
  // professional without a name still gets a chip, with the photo and an empty text.
  return (
    <View style={estilos.fila}>
      {rotulo && (
        <Texto papel="subrotulo" style={estilos.rotulo}>
          {rotulo}
        </Texto>
      )}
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
  rotulo: { paddingHorizontal: espaco.tela, paddingBottom: 6 },
  fila: {
    paddingVertical: 12,
    overflow: 'hidden',
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
  },
});
