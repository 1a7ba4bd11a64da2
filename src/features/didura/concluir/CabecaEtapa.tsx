/*
 * Draws a step's heading as a row: a petal that is given both the optional icon and the optional
 * number, then the title above its supporting text. The text column may shrink to zero width, so
 * long texts wrap inside the row.
 */
import { View } from 'react-native';

import { type NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Texto } from '@/ui/Texto';

interface PropsCabeca {
  numero?: number;
  icone?: NomeIcone;
  titulo: string;
  apoio: string;
}

/** What a step is headed with. */
export function CabecaEtapa({ numero, icone, titulo, apoio }: PropsCabeca) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 10 }}>
      <Petala tamanho={40} icone={icone}>
        <Texto papel="nome">{numero}</Texto>
      </Petala>
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="tituloSecao" titulo>
          {titulo}
        </Texto>
        <Texto papel="apoio" style={{ lineHeight: 16 }}>
          {apoio}
        </Texto>
      </View>
    </View>
  );
}
