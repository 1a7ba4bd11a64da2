/*
 * Draws the payment methods as a grid of radio buttons. The component keeps no selection: the
 * parent passes escolhida, a tap reports the method's valor through aoEscolher, and the mark moves
 * when the parent passes the new value back.
 */
import { View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { cores, petala, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

import { FORMAS_PAGAMENTO, type FormaPagamento } from '../formatos';

interface Props {
  escolhida: FormaPagamento;
  aoEscolher: (forma: FormaPagamento) => void;
}

/**
 * Split once at module load. The second row takes everything from the fifth entry on; both rows
 * must hold at least one, because linha[0]! supplies the row's key.
 */
const LINHAS = [FORMAS_PAGAMENTO.slice(0, 4), FORMAS_PAGAMENTO.slice(4)];

/** All ways to pay, two rows of four. "Transferência" needs the wider first column. */
export function GradeFormas({ escolhida, aoEscolher }: Props) {
  // With flexBasis 0 the width left by the gaps is shared by flexGrow alone: in a row of four the
  // first column gets 1.22 of 4.22, about 29%, the others about 24%. Both rows use the same
  // shares, so their columns line up.
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel="Forma de pagamento" style={{ gap: 6 }}>
      {LINHAS.map((linha) => (
        <View key={linha[0]!.valor} style={{ flexDirection: 'row', gap: 6 }}>
          {linha.map((forma, coluna) => {
            const marcada = forma.valor === escolhida;
            // White stands on the method's own fill when marked; otherwise the method's colour
            // stands on a lighter ground.
            const cor = marcada ? cores.branco : forma.color;
            return (
              <Toque
                key={forma.valor}
                papel="radio"
                rotulo={forma.label}
                marcado={marcada}
                onPress={() => aoEscolher(forma.valor)}
                style={{
                  flexGrow: coluna === 0 ? 1.22 : 1,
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
                  <Icone nome={forma.icon} tamanho={16} cor={cor} />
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
