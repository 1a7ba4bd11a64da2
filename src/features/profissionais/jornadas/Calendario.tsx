/*
 * Draws one month as a seven-column grid inside a sheet and hands the tapped day back as text. The
 * month on show is local state moved by the two arrow keys, while the chosen day stays with the
 * caller and only comes in as `valor`. Browsing months reports nothing; tapping a day reports it
 * first and closes the sheet after.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DIAS_SEMANA, formatarData, hojeLocal, lerDia } from '@/lib/datas';
import { Folha } from '@/ui/Folha';
import type { PropsJanela } from '@/ui/Janela';
import { Tecla } from '@/ui/Tecla';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

import { diasDoMes, mesDe, nomeDoMes, outroMes } from './calendario';

export interface EscolhaDia {
  titulo: string;
  valor: string;
  aoEscolher: (dia: string) => void;
}

/** A month to take a day from, past ones too. */
export function Calendario({ titulo, valor, aoEscolher, ...janela }: EscolhaDia & PropsJanela) {
  // The initialiser runs on mount only, so a later change of `valor` moves the highlight but not
  // the month on show. When lerDia finds no date in `valor`, mesDe falls back to the current
  // month.
  const [mes, setMes] = useState(() => mesDe(valor));
  const hoje = hojeLocal();
  return (
    <Folha {...janela} sobretitulo="Calendário" titulo={titulo}>
      <View style={estilos.barra}>
        <Tecla rotulo="Mês anterior" icone="chevron-back" aoTocar={() => setMes(outroMes(mes, -1))} />
        <Texto papel="nome" accessibilityLiveRegion="polite">
          {nomeDoMes(mes)}
        </Texto>
        <Tecla rotulo="Próximo mês" icone="chevron-forward" aoTocar={() => setMes(outroMes(mes, 1))} />
      </View>
      <View style={estilos.grade}>
        {DIAS_SEMANA.map((dia) => (
          <View key={dia} style={estilos.celula} aria-hidden>
            <Texto papel="status" cor={cores.apoio}>
              {dia[0]!.toUpperCase()}
            </Texto>
          </View>
        ))}
        {diasDoMes(mes.getFullYear(), mes.getMonth()).map((dia, i) =>
          dia ? (
            <Toque
              key={dia}
              rotulo={`${formatarData(dia)}${dia === hoje ? ', hoje' : ''}`}
              escolhido={dia === valor}
              onPress={() => {
                aoEscolher(dia);
                janela.aoFechar();
              }}
              style={estilos.celula}
            >
              <View style={[estilos.dia, dia === hoje && estilos.hoje, dia === valor && estilos.escolhido]}>
                <Texto papel="rotulo">{lerDia(dia)?.getDate()}</Texto>
              </View>
            </Toque>
          ) : (
            <View key={i} style={estilos.celula} />
          ),
        )}
      </View>
    </Folha>
  );
}

/**
 * Seven cells of 14.285% make 99.995% of the width, so a week fits its row and the eighth cell
 * wraps; 14.286% would make 100.002% and could push Saturday down. Days have a 2-point border from
 * the start, so marking one as today or chosen changes its colour and not its size.
 */
const estilos = StyleSheet.create({
  barra: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  grade: { flexDirection: 'row', flexWrap: 'wrap' },
  celula: { width: '14.285%', height: 44, alignItems: 'center', justifyContent: 'center' },
  dia: {
    width: 42,
    height: 42,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: cores.cartao,
    alignItems: 'center',
    justifyContent: 'center',
  },
  hoje: { borderColor: cores.linhaChip },
  escolhido: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
});
