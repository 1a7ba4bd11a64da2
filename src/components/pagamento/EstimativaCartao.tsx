/*
 * Renders an optional title and one text per entry of `linhas`, all inside a single view that
 * carries `emVozAlta`. Each sentence is its own React key, so `linhas` must not hold the same one
 * twice. `alerta` recolours the lines but not the title.
 */
import { View } from 'react-native';

import { emVozAlta } from '@/ui/base/plataforma';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { TextoEstimativa } from './opcoes';

/** What a card payment is expected to cost and to bring. */
export function EstimativaCartao({ titulo, linhas, alerta }: TextoEstimativa) {
  return (
    <View {...emVozAlta}>
      {titulo && (
        <Texto papel="pilula" cor={cores.marinho}>
          {titulo}
        </Texto>
      )}
      {linhas.map((linha) => (
        <Texto key={linha} papel="rotuloCampo" peso={400} cor={alerta ? tons.ambar.texto : undefined}>
          {linha}
        </Texto>
      ))}
    </View>
  );
}
