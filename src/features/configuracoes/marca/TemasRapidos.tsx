/*
 * Offers ready-made colour pairs as a row of tiles and marks the one in use. The current colours
 * come in as typed, are sanitised and then compared with each theme as a pair. A tap hands the
 * theme to aoEscolher, and the mark moves once the new colours come back as props. On a narrow
 * screen the row scrolls, otherwise the tiles share its width.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { cores, petala, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { sanitizarCorHex } from '../cores';
import { sobreCor } from '../pecas/contraste';
import { COR_PRIMARIA_PADRAO, COR_SECUNDARIA_PADRAO, TEMAS_RAPIDOS_DIDURA } from '../tabelas';

interface Props {
  primaria: string;
  secundaria: string;
  /**
   * Called with the whole entry of the table, so id and label come along: take the two colours out
   * of it rather than spreading it into a record.
   */
  aoEscolher: (tema: { primaria: string; secundaria: string }) => void;
}

/** Pairs of colours that go together. */
export function TemasRapidos({ primaria, secundaria, aoEscolher }: Props) {
  const estreita = useEstreita();
  // Text that can't be read as a colour counts as the default one. Joined into one string, both
  // colours must match: the same accent on another background isn't the chosen theme.
  const atuais = [
    sanitizarCorHex(primaria, COR_PRIMARIA_PADRAO),
    sanitizarCorHex(secundaria, COR_SECUNDARIA_PADRAO),
  ].join();
  const temas = TEMAS_RAPIDOS_DIDURA.map((tema) => {
    const escolhido = [tema.primaria, tema.secundaria].join() === atuais;
    return (
      <Toque
        key={tema.id}
        rotulo={`Tema ${tema.label}`}
        escolhido={escolhido}
        onPress={() => aoEscolher(tema)}
        style={[estilos.tema, estreita ? estilos.fixo : estilos.repartido, escolhido && estilos.escolhido]}
      >
        <View style={[estilos.fundo, { backgroundColor: tema.secundaria }]}>
          <View style={[estilos.petala, { backgroundColor: tema.primaria }]}>
            {escolhido && <Icone nome="checkmark" tamanho={18} cor={sobreCor(tema.primaria)} />}
          </View>
        </View>
        <Texto papel="tecla" peso={escolhido ? 700 : 600} centro encolher style={estilos.nome}>
          {tema.label}
        </Texto>
      </Toque>
    );
  });
  if (!estreita) return <View style={estilos.fila}>{temas}</View>;
  // Tiles have a fixed width of 66 here, as a row that scrolls has no set width for flex: 1 to
  // share out.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={estilos.rolagem}
    >
      <View style={[estilos.fila, estilos.ateABorda]}>{temas}</View>
    </ScrollView>
  );
}

/**
 * rolagem and ateABorda belong together: -14 widens the scroll area on both sides, and 14 puts the
 * first tile back in line.
 */
const estilos = StyleSheet.create({
  fila: { flexDirection: 'row', gap: 6 },
  rolagem: { marginHorizontal: -14 },
  ateABorda: { paddingHorizontal: 14 },
  tema: {
    padding: 3,
    paddingBottom: 0,
    borderRadius: raios.chip,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
  },
  repartido: { flex: 1, minWidth: 0 },
  fixo: { width: 66 },
  escolhido: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  fundo: { height: 44, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  petala: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', ...petala(26) },
  nome: { lineHeight: 24 },
});
