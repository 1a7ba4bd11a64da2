import { StyleSheet, View } from 'react-native';

import { useEstreita } from '@/ui/larguras';
import { cores } from '@/ui/tema';

import { dentesDoDia, type DiaJornadaEditor } from './semana';

interface Props {
  dia: DiaJornadaEditor;
  /** The week's own, so that its days compare. */
  escala: { de: number; ate: number };
}

const CABEM = 24;

/** The day's hours on the week's scale, the break as a gap. Decoration beside the written hours. */
export function PenteDia({ dia, escala }: Props) {
  const estreita = useEstreita();
  const porHora = estreita || (escala.ate - escala.de) / 30 > CABEM;
  return (
    <View aria-hidden style={estilos.pente}>
      {dentesDoDia(dia, escala, porHora ? 60 : 30).map((cheio, i) => (
        <View key={i} style={[estilos.dente, cheio && estilos.cheio]} />
      ))}
    </View>
  );
}

const estilos = StyleSheet.create({
  pente: { flexDirection: 'row', justifyContent: 'flex-end', gap: 2, marginTop: 2 },
  dente: { width: 3, height: 10, borderRadius: 1.5, backgroundColor: cores.dente },
  cheio: { backgroundColor: cores.marca },
});
