/*
 * Shows one day of the opening hours as a switch, with a row of two time fields for each range.
 * The ranges belong to the parent: each edit builds a new list, hands it to aoMudar and is drawn
 * once the parent passes it back. An empty list means closed, so the switch closes the day by
 * sending one and opens it with the default range. The component's own state is just a count of
 * additions.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { mascararHora } from '@/lib/datas';
import { AVista } from '@/ui/pagina/AVista';
import { Campo } from '@/ui/campos/Campo';
import { Icone } from '@/ui/Icone';
import { FormaInterruptor } from '@/ui/campos/Interruptor';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { comMaisUm, INTERVALO_PADRAO, MAX_INTERVALOS_POR_DIA, type Intervalo } from './horarios';

interface Props {
  label: string;
  intervalos: Intervalo[];
  /**
   * Gets the day's complete new list each time, not just the range that changed.
   */
  aoMudar: (intervalos: Intervalo[]) => void;
}

/** One day: closed, or open in up to four ranges. */
export function DiaFuncionamento({ label, intervalos, aoMudar }: Props) {
  // Derived from the list, so there is no separate flag to keep in step. Closing drops the ranges:
  // opening again starts from 09:00 to 18:00, not from what was there before.
  const aberto = intervalos.length > 0;
  /** Counts the ranges that a tap has added. */
  const [novos, setNovos] = useState(0);
  // Both ways to gain a range come through here, the switch and the add key. Typing and removing
  // call aoMudar directly and leave the count alone.
  const abrir = (depois: Intervalo[]) => {
    aoMudar(depois);
    setNovos(novos + 1);
  };
  // Finds the range by its position and copies just that one. With 09:00-12:00 and 14:00-17:00,
  // trocar(1, { hora_fim: '18:00' }) leaves the first as it is and makes the second 14:00-18:00.
  // Half-typed times enter the list too, so they are judged at saving and not here.
  const trocar = (lugar: number, campos: Partial<Intervalo>) =>
    aoMudar(intervalos.map((intervalo, i) => (i === lugar ? { ...intervalo, ...campos } : intervalo)));
  return (
    <AVista quando={novos} style={estilos.dia}>
      <Toque
        papel="switch"
        rotulo={`${label}: ${aberto ? 'aberto' : 'fechado'}`}
        marcado={aberto}
        onPress={() => (aberto ? aoMudar([]) : abrir([INTERVALO_PADRAO]))}
        style={estilos.cabeca}
      >
        <Texto papel="rotulo" cor={aberto ? undefined : cores.apoio} style={estilos.nome}>
          {label}
        </Texto>
        {!aberto && <Texto papel="apoio">Fechado</Texto>}
        <FormaInterruptor ligado={aberto} />
      </Toque>
      {intervalos.map(({ hora_inicio, hora_fim }, i) => (
        <View key={i} style={estilos.intervalo}>
          <Campo
            compacto
            rotulo={`${label}: abre às`}
            dica="09:00"
            valor={hora_inicio}
            aoMudar={(texto) => trocar(i, { hora_inicio: mascararHora(texto) })}
            keyboardType="number-pad"
            selectTextOnFocus
            style={estilos.hora}
          />
          <Texto papel="apoio">até</Texto>
          <Campo
            compacto
            rotulo={`${label}: fecha às`}
            dica="18:00"
            valor={hora_fim}
            aoMudar={(texto) => trocar(i, { hora_fim: mascararHora(texto) })}
            keyboardType="number-pad"
            selectTextOnFocus
            style={estilos.hora}
          />
          {i > 0 ? (
            <Toque
              // Another one once a range has gone: a double tap would take the next one too.
              key={intervalos.length}
              rotulo="Remover intervalo"
              onPress={() => aoMudar(intervalos.filter((_, lugar) => lugar !== i))}
              style={estilos.tecla}
            >
              <Icone nome="trash-outline" tamanho={20} cor={cores.textoErro} />
            </Toque>
          ) : intervalos.length < MAX_INTERVALOS_POR_DIA ? (
            <Toque
              rotulo={`Adicionar intervalo em ${label}`}
              onPress={() => abrir(comMaisUm(intervalos))}
              style={estilos.tecla}
            >
              <Icone nome="add" tamanho={22} cor={cores.destaque} />
            </Toque>
          ) : (
            <View style={estilos.tecla} />
          )}
        </View>
      ))}
    </AVista>
  );
}

/**
 * tecla has the same fixed size as a key and as the empty box that stands in for the add key at
 * four ranges, so the time fields keep their width.
 */
const estilos = StyleSheet.create({
  dia: { borderTopWidth: 1, borderColor: cores.linha, paddingVertical: 4, gap: 6 },
  cabeca: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  nome: { flex: 1 },
  intervalo: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingBottom: 2 },
  hora: { flex: 1, minWidth: 0 },
  tecla: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
