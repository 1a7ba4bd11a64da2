/*
 * Draws texts as bordered keys in rows of equal columns, with the chosen one tinted. The grid
 * keeps no state: a press hands the text to `aoEscolher`, and the tint follows whatever
 * `escolhido` the caller passes next.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { cores, raios } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type VagaProps = {
  texto: string;
  escolhido?: boolean;
  aoTocar?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A time or a number to choose. */
export function Vaga({ texto, escolhido, aoTocar, style }: VagaProps) {
  return (
    <Toque
      rotulo={texto}
      escolhido={Boolean(escolhido)}
      onPress={aoTocar}
      style={[
        {
          minHeight: 44,
          borderRadius: raios.tecla,
          borderWidth: 2,
          borderColor: cores.linhaChip,
          backgroundColor: cores.cartao,
          alignItems: 'center',
          justifyContent: 'center',
        },
        escolhido && { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
        style,
      ]}
    >
      <Texto
        papel="botao"
        peso={escolhido ? 700 : 600}
        cor={escolhido ? cores.marinho : cores.texto}
        linhas={1}
      >
        {texto}
      </Texto>
    </Toque>
  );
}

type Props = {
  /**
   * The texts must differ: each is the React key of its slot, and the first in a row is the key of
   * that row.
   */
  opcoes: readonly string[];
  escolhido?: string | null;
  aoEscolher: (opcao: string) => void;
  /**
   * A whole number from 1 up, as it divides the count and sets where each row is cut.
   */
  colunas?: number;
};

/** Free times, four a row. */
export function GradeVagas({ opcoes, escolhido, aoEscolher, colunas = 4 }: Props) {
  // Ten options in four columns give ceil(10 / 4) = 3 rows; the last holds two, and 4 - 2 = 2
  // blanks fill it up so that its slots don't stretch. No options, no rows.
  const linhas = Array.from({ length: Math.ceil(opcoes.length / colunas) }, (_, i) =>
    opcoes.slice(i * colunas, (i + 1) * colunas),
  );
  return (
    <View style={{ gap: 8 }}>
      {linhas.map((linha) => (
        <View key={linha[0]} style={{ flexDirection: 'row', gap: 8 }}>
          {linha.map((opcao) => (
            <Vaga
              key={opcao}
              texto={opcao}
              escolhido={opcao === escolhido}
              aoTocar={() => aoEscolher(opcao)}
              style={{ flex: 1 }}
            />
          ))}
          {Array.from({ length: colunas - linha.length }, (_, i) => (
            // As wide as a slot, whose line counts too.
            <View key={i} style={{ flex: 1, borderWidth: 2, borderColor: 'transparent' }} />
          ))}
        </View>
      ))}
    </View>
  );
}
