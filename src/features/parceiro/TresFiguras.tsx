/*
 * Lays out a row of labelled values with a hint under each, as equal columns that share the width.
 * The caller passes values already formatted as text, and the size of the value follows the width
 * of the screen.
 */
import { StyleSheet, View } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface FiguraSolta {
  /**
   * Also the React key of its column, so two figures in one row need different labels.
   */
  rotulo: string;
  valor: string;
  dica: string;
  icone?: NomeIcone;
  /**
   * Colours the icon alone, so it has no effect without one; corValor colours the value, which is
   * navy by default.
   */
  cor?: string;
  corValor?: string;
}

/** Three figures of a card side by side, without boxes. */
export function TresFiguras({ itens }: { itens: readonly FiguraSolta[] }) {
  const estreita = useEstreita();
  return (
    <View style={estilos.linha}>
      {itens.map(({ rotulo, valor, dica, icone, cor, corValor }) => (
        <View key={rotulo} style={estilos.figura}>
          <View style={estilos.rotulo}>
            {icone && <Icone nome={icone} tamanho={15} cor={cor} />}
            <Texto papel="pilula" linhas={2} style={estilos.encolhe}>
              {rotulo}
            </Texto>
          </View>
          <Texto papel={estreita ? 'nome' : 'tituloSecao'} cor={corValor ?? cores.marinho} encolher>
            {valor}
          </Texto>
          <Texto papel="dica">{dica}</Texto>
        </View>
      ))}
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', gap: 8 },
  figura: { flex: 1, minWidth: 0 },
  rotulo: { flexDirection: 'row', alignItems: 'center', gap: 5, marginBottom: 1 },
  encolhe: { flexShrink: 1 },
});
