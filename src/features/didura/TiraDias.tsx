/*
 * Draws a horizontal strip of day cards, with a row of teeth on each that fills up with the number
 * of free times. The strip holds no choice of its own: the parent passes the chosen date in, and a
 * tap hands the whole day back through aoEscolher. The chosen date serves twice, to mark its card
 * and to find where the strip should start.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { contar } from '@/lib/texto';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

import type { DiaDisponivel } from './disponibilidade';

const DENTES = 10;
const LARGURA = 72;

interface Props {
  dias: readonly DiaDisponivel[];
  /** YYYY-MM-DD */
  escolhido: string;
  aoEscolher: (dia: DiaDisponivel) => void;
  /** The blank on both sides, so that the strip runs off the card's edge. */
  margem?: number;
}

/** The next days with free times. The comb shows how free each one is. */
export function TiraDias({ dias, escolhido, aoEscolher, margem = 14 }: Props) {
  const rolagem = useRef<ScrollView>(null);
  const posicao = dias.findIndex(({ iso }) => iso === escolhido);
  return (
    <ScrollView
      ref={rolagem}
      horizontal
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() => {
        // Scrolling has to wait until the content has a size. One earlier day stays in view:
        // position 5 gives x = 4 * 80 = 320. Positions 0 to 2, and -1 for a date that isn't
        // listed, leave the strip where it is. The 8 must equal the gap in contentContainerStyle.
        if (posicao > 2) rolagem.current?.scrollTo({ x: (posicao - 1) * (LARGURA + 8), animated: false });
      }}
      style={{ flexGrow: 0, marginHorizontal: -margem }}
      contentContainerStyle={{ gap: 8, paddingHorizontal: margem }}
    >
      {dias.map((dia) => (
        <Dia key={dia.iso} dia={dia} escolhido={dia.iso === escolhido} aoTocar={() => aoEscolher(dia)} />
      ))}
    </ScrollView>
  );
}

function Dia({ dia, escolhido, aoTocar }: { dia: DiaDisponivel; escolhido: boolean; aoTocar: () => void }) {
  const semana = dia.semana.replace('.', '').toUpperCase();
  const horarios = contar(dia.horarios.length, 'horário');
  // One tooth stands for two times, rounded up, so that a single time still fills one: 7 times
  // fill 4 teeth, and 20 or more fill all 10.
  const cheios = Math.min(DENTES, Math.ceil(dia.horarios.length / 2));
  const [cheio, vazio] = escolhido
    ? [cores.iconeEscolhido, cores.denteEscolhido]
    : [cores.marca, cores.dente];
  return (
    <Toque
      rotulo={`${semana} ${dia.numero}, ${horarios}`}
      escolhido={escolhido}
      onPress={aoTocar}
      style={[estilos.dia, escolhido && estilos.escolhido]}
    >
      <Texto papel="tecla" peso={700} cor={cores.apoio} maxFontSizeMultiplier={1} style={estilos.semana}>
        {semana}
      </Texto>
      <Texto papel="numero" maxFontSizeMultiplier={1} style={estilos.numero}>
        {dia.numero}
      </Texto>
      <View style={estilos.pente}>
        {Array.from({ length: DENTES }, (_, i) => (
          <View key={i} style={[estilos.dente, { backgroundColor: i < cheios ? cheio : vazio }]} />
        ))}
      </View>
      <Texto papel="dica" peso={500} linhas={1} maxFontSizeMultiplier={1}>
        {horarios}
      </Texto>
    </Toque>
  );
}

/**
 * Ten teeth of 3 with nine gaps of 2 take 48 of the card's 72, so more or wider teeth need LARGURA
 * checked. The chosen style changes colours alone, which keeps the cards from shifting.
 */
const estilos = StyleSheet.create({
  dia: {
    width: LARGURA,
    height: 84,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
    alignItems: 'center',
    paddingTop: 6,
  },
  escolhido: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  semana: { lineHeight: 12, letterSpacing: 0.2 },
  numero: { lineHeight: 26 },
  pente: { flexDirection: 'row', gap: 2, marginTop: 2, marginBottom: 4 },
  dente: { width: 3, height: 8, borderRadius: 1.5 },
});
