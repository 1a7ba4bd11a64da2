/*
 * Draws a section's heading: an icon beside a small line, the title and, if given, a supporting
 * sentence.
 */
import { StyleSheet, View } from 'react-native';

import type { NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  icone: NomeIcone;
  /**
   * One tone gives three colours: fundo behind the icon, forte for the icon and texto for the line
   * above the title.
   */
  tom?: Tom;
  sobretitulo: string;
  titulo: string;
  apoio?: string;
}

/** What a section begins with: what it is about, in a sentence. */
export function CabecaSecao({ icone, tom = 'petroleo', sobretitulo, titulo, apoio }: Props) {
  return (
    <View style={estilos.cabeca}>
      <Petala icone={icone} fundo={tons[tom].fundo} cor={tons[tom].forte} />
      <View style={estilos.textos}>
        <Texto papel="sobretitulo" cor={tons[tom].texto}>
          {sobretitulo}
        </Texto>
        <Texto papel="tituloCartao" titulo>
          {titulo}
        </Texto>
        {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
      </View>
    </View>
  );
}

/**
 * In textos, flex: 1 with minWidth: 0 lets long text wrap beside the icon instead of pushing past
 * the edge.
 */
const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', gap: 12, paddingHorizontal: 4, paddingVertical: 4 },
  textos: { flex: 1, minWidth: 0 },
});
