/*
 * Draws one weekday as a row with two separate controls: the head, which folds and unfolds, and
 * the switch, which turns the day on or off. It keeps no state: aberto and dia come from the
 * caller, and taps only report the wanted value back. Whether the day is worked decides nearly
 * everything else, from the colours to the spoken label and whether the head can be pressed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { Interruptor } from '@/ui/campos/Interruptor';
import { useEstreita } from '@/ui/larguras';
import { Petala } from '@/ui/Petala';
import { cores, sombras } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { PenteDia } from './PenteDia';
import type { DiaJornadaEditor } from './semana';

interface Props {
  dia: DiaJornadaEditor;
  /**
   * Null leaves out the PenteDia drawing; the written hours don't depend on it.
   */
  escala: { de: number; ate: number } | null;
  /** "Trabalha", "Folga"; or the hours themselves, which then don't stand at the right too. */
  situacao: string;
  horasNaSituacao?: boolean;
  /**
   * Has no effect on a day off: the fields need both ativo and aberto, so an open day that is
   * switched off hides them at once.
   */
  aberto: boolean;
  /**
   * Gets the state wanted, not a toggle signal: a tap on a folded day passes true.
   */
  aoAbrir: (aberto: boolean) => void;
  aoMudarAtivo: (ativo: boolean) => void;
  /** Its fields. */
  children: ReactNode;
}

/** A weekday that folds to its hours; a day off has only its switch. */
export function CartaoDia({
  dia,
  escala,
  situacao,
  horasNaSituacao,
  aberto,
  aoAbrir,
  aoMudarAtivo,
  children,
}: Props) {
  const estreita = useEstreita();
  const { ativo, nome, curto, hora_inicio, hora_fim } = dia;
  // Meant for the spoken label alone. A worked day with a break reads like "Segunda, Trabalha, das
  // 09:00 às 18:00, intervalo das 12:00 às 13:00". A day off, or one whose situacao already holds
  // the hours, reads just the name and situacao, without this part.
  const pausa = dia.intervalo_ativo ? `, intervalo das ${dia.intervalo_inicio} às ${dia.intervalo_fim}` : '';
  const cor = ativo ? cores.marinho : cores.textoDesligado;
  // The switch stands outside the pressable head, so it still works on a day off, when the head is
  // disabled. The hours at the right give way once the day is open.
  return (
    <View style={[estilos.dia, ativo && estilos.trabalha, ativo && aberto && estilos.aberto]}>
      <View style={[estilos.linha, estreita && { gap: 8 }]}>
        <Toque
          papel={ativo ? 'button' : 'text'}
          rotulo={`${nome}, ${ativo && !horasNaSituacao ? `${situacao}, das ${hora_inicio} às ${hora_fim}${pausa}` : situacao}`}
          accessibilityState={ativo ? { expanded: aberto } : undefined}
          desabilitado={!ativo}
          onPress={() => aoAbrir(!aberto)}
          style={[estilos.cabeca, estreita && { gap: 8 }]}
        >
          <Petala fundo={ativo ? cores.escolhido : cores.desligado}>
            <Texto papel="chip" peso={700} cor={cor} maxFontSizeMultiplier={1}>
              {curto}
            </Texto>
          </Petala>
          <View style={estilos.nome}>
            <Texto papel="nome" cor={cor} linhas={1} style={{ lineHeight: 20 }}>
              {nome}
            </Texto>
            <Texto papel="apoio">{situacao}</Texto>
          </View>
          {ativo && (
            <>
              <View>
                {!aberto && !horasNaSituacao && (
                  <Texto
                    papel={estreita ? 'status' : 'rotulo'}
                    peso={700}
                    cor={cores.marinho}
                    maxFontSizeMultiplier={1.1}
                    style={[estilos.horas, estreita && { lineHeight: 16 }]}
                  >
                    {`${hora_inicio} – ${hora_fim}`}
                  </Texto>
                )}
                {escala && <PenteDia dia={dia} escala={escala} />}
              </View>
              <Icone nome={aberto ? 'chevron-up' : 'chevron-down'} tamanho={16} cor={cores.sutil} />
            </>
          )}
        </Toque>
        <Interruptor rotulo={`${nome}: ${situacao}`} ligado={ativo} aoMudar={aoMudarAtivo} />
      </View>
      {ativo && aberto && children}
    </View>
  );
}

/**
 * paddingBottom in `aberto` wins over paddingVertical in `dia`, as the more specific padding does
 * in React Native: 12 below the fields instead of 9.
 */
const estilos = StyleSheet.create({
  dia: {
    borderRadius: 20,
    borderWidth: 1,
    borderColor: cores.linha,
    paddingVertical: 9,
    paddingLeft: 10,
    paddingRight: 12,
  },
  trabalha: { backgroundColor: cores.cartao },
  aberto: { paddingBottom: 12, ...sombras.cartao },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  cabeca: { flex: 1, minWidth: 0, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  nome: { flex: 1, minWidth: 0 },
  horas: { textAlign: 'right' },
});
