import { ScrollView, StyleSheet, View } from 'react-native';

import { contar } from '@/lib/texto';
import { Pente } from '@/ui/Pente';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';
import { cores } from '@/ui/tema';

import type { DiaDisponivel } from './disponibilidade';

/** A day's comb is full at this many free times. */
const DIA_CHEIO = 20;
const DENTES = 10;
/** The blank on both sides: the row runs off the edge of the card that holds it. */
const MARGEM = 14;

interface Props {
  dias: readonly DiaDisponivel[];
  /** YYYY-MM-DD */
  escolhido: string;
  aoEscolher: (dia: DiaDisponivel) => void;
}

/** The next days with free times; the comb shows how many each has. */
export function DiasLivres({ dias, escolhido, aoEscolher }: Props) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0, marginHorizontal: -MARGEM }}
      contentContainerStyle={{ gap: 8, paddingHorizontal: MARGEM }}
    >
      {dias.map((dia) => {
        const marcado = dia.iso === escolhido;
        const horarios = contar(dia.horarios.length, 'horário');
        const semana = dia.semana.replace('.', '').toUpperCase();
        const cheios = Math.min(DENTES, Math.ceil((dia.horarios.length / DIA_CHEIO) * DENTES));
        return (
          <Toque
            key={dia.iso}
            rotulo={`${semana} ${dia.numero}, ${horarios}`}
            escolhido={marcado}
            onPress={() => aoEscolher(dia)}
            style={[estilos.dia, marcado && estilos.marcado]}
          >
            <Texto papel="tecla" peso={700} cor={cores.apoio} style={estilos.semana}>
              {semana}
            </Texto>
            <Texto papel="numero" style={estilos.numero}>
              {dia.numero}
            </Texto>
            <Pente
              altura={8}
              coresDentes={Array.from({ length: DENTES }, (_, i) =>
                i < cheios
                  ? marcado
                    ? cores.iconeEscolhido
                    : cores.marca
                  : marcado
                    ? cores.denteEscolhido
                    : cores.dente,
              )}
              style={estilos.pente}
            />
            <Texto papel="dica" peso={500}>
              {horarios}
            </Texto>
          </Toque>
        );
      })}
    </ScrollView>
  );
}

/** Said in their place, which is kept: nothing below moves when they come. */
export const SemDias = ({ texto }: { texto: string }) => (
  <View style={estilos.semDias}>
    <Texto papel="apoio">{texto}</Texto>
  </View>
);

const ALTURA = 84;

const estilos = StyleSheet.create({
  semDias: { minHeight: ALTURA },
  dia: {
    minWidth: 72,
    minHeight: ALTURA,
    paddingVertical: 4,
    paddingHorizontal: 4,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
    alignItems: 'center',
  },
  marcado: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  // Room for the accent of SÁB, which would be cut off.
  semana: { lineHeight: 12, letterSpacing: 0.2, paddingTop: 2, marginTop: -2 },
  numero: { lineHeight: 26 },
  pente: { width: 48, marginTop: 2, marginBottom: 4 },
});
