/*
 * Lays out a label at the left, with an optional icon and a detail below it, and its figure at the
 * right. The label takes the free width, while the figure wraps beyond 60% of the row.
 */
import { View } from 'react-native';

import { Icone, type NomeIcone } from '../Icone';
import { cores } from '../tema';
import { Texto } from '../Texto';

interface Props {
  rotulo: string;
  valor: string;
  /** Under the label. */
  detalhe?: string;
  icone?: NomeIcone;
  /**
   * For icon, label and figure, unless `corValor` sets the figure apart. With neither, the figure
   * is navy.
   */
  cor?: string;
  /** The figure's alone. */
  corValor?: string;
  /**
   * Changes the label alone: weight 600 instead of 400, and navy if `cor` is missing. The figure
   * weighs 700 either way.
   */
  forte?: boolean;
}

/** A figure and what it is, as one line of a sum. */
export function LinhaValor({ rotulo, valor, detalhe, icone, cor, corValor = cor, forte }: Props) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-start', gap: 12 }}>
      <View style={{ flex: 1, minWidth: 0 }}>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 5 }}>
          {icone && <Icone nome={icone} tamanho={16} cor={cor} />}
          <Texto
            papel="apoio"
            peso={forte ? 600 : 400}
            cor={cor ?? (forte ? cores.marinho : undefined)}
            style={{ lineHeight: 22, flexShrink: 1 }}
          >
            {rotulo}
          </Texto>
        </View>
        {detalhe ? <Texto papel="dica">{detalhe}</Texto> : null}
      </View>
      <Texto
        papel="apoio"
        peso={700}
        cor={corValor ?? cores.marinho}
        style={{ lineHeight: 22, maxWidth: '60%', textAlign: 'right' }}
      >
        {valor}
      </Texto>
    </View>
  );
}
