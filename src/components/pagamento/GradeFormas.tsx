/*
 * Splits the offered methods into two rows of keys and reports a tapped one through `aoEscolher`.
 * The shape of `escolhido` sets the mode: an array makes the keys checkboxes, a single method or
 * null makes them radios. The grid holds no state, so a mark moves only when the parent passes a
 * new `escolhido`.
 */
import { View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { cores, petala, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { dadosDaForma, type FormaPagamento } from './formas';

interface Props {
  formas: readonly FormaPagamento[];
  /** One method; or, as a list, those that are in use, each with a tick. */
  escolhido: FormaPagamento | readonly FormaPagamento[] | null;
  aoEscolher: (forma: FormaPagamento) => void;
  /**
   * Goes to every key alike; a single method can't be blocked through it.
   */
  desabilitado?: boolean;
}

/** The ways to pay, in two rows. In rows of four, "Transferência" needs the wider first column. */
export function GradeFormas({ formas, escolhido, aoEscolher, desabilitado }: Props) {
  const varias = Array.isArray(escolhido);
  // Rounding up gives the odd one to the first row: 7 methods make 4 and 3. Above three columns
  // the first key of each row grows by 1.22, so 8 methods get the wider key and 6 don't.
  const colunas = Math.ceil(formas.length / 2);
  return (
    <View
      accessibilityRole={varias ? undefined : 'radiogroup'}
      accessibilityLabel="Forma de pagamento"
      style={{ gap: 6 }}
    >
      {[formas.slice(0, colunas), formas.slice(colunas)].map((linha) => (
        <View key={linha[0]} style={{ flexDirection: 'row', gap: 6 }}>
          {linha.map((valor, coluna) => {
            const forma = dadosDaForma(valor);
            // Null equals no method, so a grid without a choice has nothing marked.
            const marcada = varias ? escolhido.includes(valor) : valor === escolhido;
            const cor = marcada ? cores.branco : forma.color;
            // In a list, a marked key still reports its tap, which lets the parent take the method
            // out again. As a radio, the marked key gets no `onPress`, so the parent never hears
            // of a choice that changes nothing.
            return (
              <Toque
                key={valor}
                papel={varias ? 'checkbox' : 'radio'}
                rotulo={forma.label}
                marcado={marcada}
                desabilitado={desabilitado}
                onPress={varias || !marcada ? () => aoEscolher(valor) : undefined}
                style={{
                  flexGrow: coluna === 0 && colunas > 3 ? 1.22 : 1,
                  flexBasis: 0,
                  minWidth: 0,
                  height: 46,
                  alignItems: 'center',
                  justifyContent: 'center',
                  gap: 2,
                  borderRadius: raios.tecla,
                  borderWidth: 1,
                  borderColor: marcada ? forma.color : forma.soft,
                  backgroundColor: marcada ? forma.color : cores.cartao,
                }}
              >
                <View
                  style={[
                    { width: 30, height: 21, alignItems: 'center', justifyContent: 'center' },
                    petala(21),
                    !marcada && { backgroundColor: forma.soft },
                  ]}
                >
                  <Icone nome={varias && marcada ? 'checkmark' : forma.icon} tamanho={16} cor={cor} />
                </View>
                <Texto papel="tecla" cor={cor} linhas={1} maxFontSizeMultiplier={1}>
                  {forma.label}
                </Texto>
              </Toque>
            );
          })}
        </View>
      ))}
    </View>
  );
}
