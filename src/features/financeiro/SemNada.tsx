/*
 * Shows an icon beside a message for an empty panel; the text takes the remaining width, so a long
 * message wraps next to the icon.
 */
import { View } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

/** Within a panel that has nothing to tell. */
export function SemNada({
  icone,
  texto,
  cor = cores.sutil,
}: {
  icone: NomeIcone;
  texto: string;
  cor?: string;
}) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 14 }}>
      <Icone nome={icone} tamanho={22} cor={cor} />
      <Texto papel="apoio" style={{ flex: 1 }}>
        {texto}
      </Texto>
    </View>
  );
}
