/*
 * Draws a centred card for a place with nothing to show: three tiles in a row, a title, and
 * optionally a text and a button. `falha` changes only the colours, so an empty list and a failed
 * load share one layout.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Botao } from '../teclas/Botao';
import { LadrilhoPalido } from '../desenhos/LadrilhosPalidos';
import type { NomeIcone } from '../Icone';
import { Petala } from '../Petala';
import { emVozAlta } from '../base/plataforma';
import { cores, raios, tons } from '../tema';
import { Texto } from '../Texto';

/**
 * Handed piece by piece to the button; `ocupado` is the caller's to switch on and off, since
 * nothing here tracks the action.
 */
type Acao = { texto: string; icone?: NomeIcone; aoTocar: () => void; ocupado?: boolean };
type Props = {
  titulo: string;
  texto?: string;
  icone?: NomeIcone;
  acao?: Acao;
  /** Red, for a failure. */
  falha?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Nothing here, and what can be done about it. */
export function EstadoVazio({ titulo, texto, icone = 'file-tray-outline', acao, falha, style }: Props) {
  // Colours the two outer tiles only; the petal between them picks its own pair from `falha`.
  const palido = falha ? cores.ladrilhoFalha : tons.petroleo.palido;
  // The spread comes first, so that the `style` given here holds whatever the spread contains.
  return (
    <View {...emVozAlta} style={[estilos.cartao, style]}>
      <View style={estilos.desenho}>
        <LadrilhoPalido nome="pente" tamanho={52} cor={palido} dentes={5} />
        <Petala
          icone={icone}
          tamanho={52}
          fundo={falha ? tons.vermelho.fundo : cores.escolhido}
          cor={falha ? cores.textoErro : cores.iconeEscolhido}
        />
        <LadrilhoPalido nome="espelho" tamanho={52} cor={palido} />
      </View>
      <Texto papel="nome" centro style={estilos.titulo}>
        {titulo}
      </Texto>
      {texto ? (
        <Texto papel="apoio" centro style={estilos.texto}>
          {texto}
        </Texto>
      ) : null}
      {acao && (
        <Botao
          variante="pequeno"
          texto={acao.texto}
          icone={acao.icone}
          ocupado={acao.ocupado}
          aoTocar={acao.aoTocar}
          style={estilos.botao}
        />
      )}
    </View>
  );
}

/**
 * The card centres its children, which would leave the button only as wide as its words; `stretch`
 * gives it the full width within the padding.
 */
const estilos = StyleSheet.create({
  cartao: {
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.cartao,
    paddingVertical: 18,
    paddingHorizontal: 20,
    alignItems: 'center',
  },
  desenho: { flexDirection: 'row', gap: 8 },
  titulo: { marginTop: 10 },
  texto: { maxWidth: 280 },
  botao: { marginTop: 14, alignSelf: 'stretch' },
});
