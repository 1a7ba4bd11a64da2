import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Quantidade } from '../base/Quantidade';
import { Icone, type NomeIcone } from '../Icone';
import { cores, sombras } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type Props<T extends string | number> = {
  /**
   * `contagem` is how many there are behind it; 0 shows nothing. It stands out, as for orders that wait; `semPressa`
   * keeps it quiet.
   */
  opcoes: readonly {
    valor: T;
    texto: string;
    icone?: NomeIcone;
    contagem?: number | string;
    semPressa?: boolean;
  }[];
  escolhido: T;
  aoEscolher: (valor: T) => void;
  desabilitado?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Two to four ways, of which one holds. */
export function Segmentos<T extends string | number>({
  opcoes,
  escolhido,
  aoEscolher,
  desabilitado,
  style,
}: Props<T>) {
  // Three or more with a long word among them stay as they are, all alike, where texts are larger.
  const crescer = opcoes.length > 2 && opcoes.some(({ texto }) => /\S{11}/.test(texto)) ? 1 : 1.25;
  return (
    <View
      accessibilityRole="radiogroup"
      style={[{ flexDirection: 'row', padding: 4, borderRadius: 18, backgroundColor: cores.quieto }, style]}
    >
      {opcoes.map((opcao) => {
        const marcado = opcao.valor === escolhido;
        return (
          <Toque
            key={opcao.valor}
            papel="radio"
            rotulo={opcao.contagem ? `${opcao.texto}, ${opcao.contagem}` : opcao.texto}
            marcado={marcado}
            desabilitado={desabilitado}
            onPress={marcado ? undefined : () => aoEscolher(opcao.valor)}
            style={[
              {
                flex: 1,
                minHeight: 44,
                borderRadius: 14,
                paddingHorizontal: 4,
                flexDirection: 'row',
                gap: 6,
                alignItems: 'center',
                justifyContent: 'center',
              },
              marcado && { backgroundColor: cores.cartao, ...sombras.segmento },
            ]}
          >
            {opcao.icone && (
              <Icone nome={opcao.icone} tamanho={18} cor={marcado ? cores.iconeEscolhido : cores.apoio} />
            )}
            <Texto
              papel="chip"
              cor={marcado ? cores.marinho : cores.apoio}
              centro
              linhas={2}
              maxFontSizeMultiplier={crescer}
              // A single word has nowhere to break.
              encolher={!opcao.texto.includes(' ') && !opcao.contagem}
              palavrasInteiras
              // Beside its icon it is as wide as its text, in the browser too.
              style={[{ flexShrink: 1 }, opcao.icone && { width: 'auto' }]}
            >
              {opcao.texto}
            </Texto>
            {opcao.contagem ? (
              <Quantidade
                texto={opcao.contagem}
                noSegmento={opcao.semPressa ? (marcado ? 'escolhido' : 'solto') : undefined}
              />
            ) : null}
          </Toque>
        );
      })}
    </View>
  );
}
