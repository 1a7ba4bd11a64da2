/*
 * Turns the credit instalment counts found in the rules into texts such as "3x", marks the one
 * that matches `escolhido` and hands a tapped one back as a number. The match is made on text, so
 * the options and `escolhido` must be written in the same form; a count that isn't offered leaves
 * nothing marked.
 */
import { View } from 'react-native';

import type { RegraPagamento } from '@/services/admin/empresa';
import { parcelasCreditoConfiguradas } from '@/services/cartaoResumo';
import { Texto } from '@/ui/Texto';
import { GradeVagas, Vaga } from '@/ui/escolhas/Vaga';

interface Props {
  regras: readonly RegraPagamento[];
  escolhido: number;
  aoEscolher: (parcelas: number) => void;
}

/** The instalments that the company offers for credit; one payment where it has set none. */
export function Parcelas({ regras, escolhido, aoEscolher }: Props) {
  const opcoes = parcelasCreditoConfiguradas(regras);
  const textos = (opcoes.length ? opcoes : [1]).map((vezes) => `${vezes}x`);
  // `parseInt` stops at the "x", so "12x" comes back as 12.
  const escolher = (texto: string) => aoEscolher(parseInt(texto, 10));
  // Up to four choices share one line with the label; from the fifth on they move below it, into a
  // grid of six columns.
  if (textos.length > 4) {
    return (
      <View style={{ gap: 6 }}>
        <Texto papel="rotulo">Parcelas</Texto>
        <GradeVagas opcoes={textos} escolhido={`${escolhido}x`} aoEscolher={escolher} colunas={6} />
      </View>
    );
  }
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
      <Texto papel="rotulo" style={{ marginRight: 6 }}>
        Parcelas
      </Texto>
      {textos.map((texto) => (
        <Vaga
          key={texto}
          texto={texto}
          escolhido={texto === `${escolhido}x`}
          aoTocar={() => escolher(texto)}
          style={{ flex: 1, maxWidth: 96 }}
        />
      ))}
    </View>
  );
}
