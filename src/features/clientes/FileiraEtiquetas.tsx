import { ScrollView } from 'react-native';

import { Etiqueta } from '@/ui/pagina/Etiqueta';

import type { EtiquetaCliente } from './cartao';

interface Props {
  etiquetas: readonly EtiquetaCliente[];
  /** How far it runs beyond its place, to the edge of the card or the screen. */
  ateBorda: number;
}

/** What is known about a client, in one row that runs off the edge. */
export function FileiraEtiquetas({ etiquetas, ateBorda }: Props) {
  if (!etiquetas.length) return null;
  return (
    <ScrollView
      horizontal
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0, marginTop: 6, marginRight: -ateBorda }}
      contentContainerStyle={{ gap: 4, paddingRight: ateBorda }}
    >
      {etiquetas.map((etiqueta) => (
        <Etiqueta key={etiqueta.texto} {...etiqueta} />
      ))}
    </ScrollView>
  );
}
