/*
 * Offers a text search and two groups of chips for narrowing the team list, and says how many
 * people remain. The component does no filtering and keeps no state: each control reports the one
 * field it changed, and the current filters and the total come back in as props.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Busca } from '@/ui/campos/Busca';
import { Chip } from '@/ui/escolhas/Chips';
import { Pilha } from '@/ui/pagina/Pilha';
import { ResumoLista } from '@/ui/pagina/ResumoLista';
import { cores, espaco } from '@/ui/tema';

import { textoEncontrados, type FiltroAcesso, type FiltrosEquipe, type FiltroStatus } from './equipe';

const STATUS: { valor: FiltroStatus; texto: string }[] = [
  { valor: 'todos', texto: 'Todos' },
  { valor: 'ativos', texto: 'Ativos' },
  { valor: 'inativos', texto: 'Inativos' },
];
const ACESSO: { valor: FiltroAcesso; texto: string }[] = [
  { valor: 'todos', texto: 'Todos acessos' },
  { valor: 'profissional', texto: 'Profissionais' },
  { valor: 'admin', texto: 'Admins' },
];

interface Props {
  filtros: FiltrosEquipe;
  /**
   * Gets just the field that changed. The caller must merge it into the current filters; replacing
   * them would lose the search when a chip is tapped.
   */
  aoFiltrar: (campos: Partial<FiltrosEquipe>) => void;
  total: number;
}

/** Search, two groups of chips in one row, and how many they leave. */
export function FiltrosDaEquipe({ filtros, aoFiltrar, total }: Props) {
  // Within a group the chosen chip is the one equal to the filter, so one at most is lit, and
  // tapping it again sends the same value instead of clearing it. Taps are set to be handled while
  // the keyboard is up, because otherwise the first tap after a search would only close the
  // keyboard.
  return (
    <View>
      <Pilha>
        <Busca valor={filtros.busca} aoMudar={(busca) => aoFiltrar({ busca })} dica="Buscar profissional" />
      </Pilha>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={estilos.fila}
        contentContainerStyle={estilos.chips}
      >
        {STATUS.map(({ valor, texto }) => (
          <Chip
            key={valor}
            texto={texto}
            escolhido={filtros.status === valor}
            aoTocar={() => aoFiltrar({ status: valor })}
          />
        ))}
        <View style={estilos.divisor} />
        {ACESSO.map(({ valor, texto }) => (
          <Chip
            key={valor}
            texto={texto}
            escolhido={filtros.acesso === valor}
            aoTocar={() => aoFiltrar({ acesso: valor })}
          />
        ))}
      </ScrollView>
      <ResumoLista texto={textoEncontrados(total)} style={estilos.total} />
    </View>
  );
}

/**
 * A ScrollView grows to fill free height by default, and flexGrow 0 keeps this row as low as its
 * chips. The side padding is on the content, not the row, so chips scroll right to the screen's
 * edge.
 */
const estilos = StyleSheet.create({
  fila: { flexGrow: 0, marginTop: 8 },
  chips: { gap: 8, paddingHorizontal: espaco.tela },
  divisor: { width: 1, height: 24, marginHorizontal: 6, alignSelf: 'center', backgroundColor: cores.alca },
  total: { paddingTop: 10, paddingBottom: 0 },
});
