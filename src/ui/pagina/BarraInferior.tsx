/*
 * Draws a row of equally wide keys along the bottom of a screen, either links to areas or tabs
 * that switch. Which of the two it is follows from whether the items carry `atual`; the component
 * holds no state, so a tap only calls the item's `aoTocar` and the new choice has to come back
 * through `itens`.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ContagemNoCanto } from '../base/ContagemNoCanto';
import { Icone, type NomeIcone } from '../Icone';
import { cores, petala, raios, sombras, tons, type Tom } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

/**
 * `chave` is the React key, so it must be unique within the bar.
 */
type ItemBarra = {
  chave: string;
  texto: string;
  icone: NomeIcone;
  tom?: Tom;
  /** A colour of the area's own, in place of a tone. */
  cor?: string;
  contagem?: number | string | null;
  /** A red "!" that goes before a count. */
  alerta?: boolean;
  /** Read out in place of the text and its count. */
  rotulo?: string;
  /** Whether it is the one on show, where the bar switches between tabs. */
  atual?: boolean;
  aoTocar: () => void;
};

/** The areas, at the bottom of the home screen; or the tabs of a screen that has several. */
export function BarraInferior({ itens }: { itens: readonly ItemBarra[] }) {
  // The larger of the two bottom paddings wins: an inset of 34 gives 34, an inset of 0 still gives
  // 8.
  const insets = useSafeAreaInsets();
  return (
    <View
      role={itens[0]?.atual === undefined ? 'navigation' : 'tablist'}
      style={[estilos.barra, { paddingBottom: Math.max(insets.bottom, 8) }]}
    >
      {itens.map((item) => {
        // `false` still means a tab, only not the chosen one. The container takes its role from
        // the first item alone, so items must either all set `atual` or all leave it out.
        const deAba = item.atual !== undefined;
        // Must be a six-digit hex colour for an area, because the petal's background appends `16`
        // to it as alpha, about 9%.
        const cor = deAba
          ? item.atual
            ? cores.iconeEscolhido
            : cores.apoio
          : (item.cor ?? tons[item.tom ?? 'marinho'].forte);
        // An alert hides the count behind "!". A count of 0, null or an empty string gives no
        // badge, while 3 gives "3" and a label ending in ", 3".
        const contagem = item.alerta ? '!' : item.contagem ? String(item.contagem) : '';
        return (
          <Toque
            key={item.chave}
            rotulo={
              item.rotulo ??
              (contagem ? `${item.texto}, ${item.alerta ? 'requer atenção' : contagem}` : item.texto)
            }
            papel={deAba ? 'tab' : undefined}
            escolhido={item.atual}
            onPress={item.aoTocar}
            style={estilos.item}
          >
            <View
              style={[
                estilos.petala,
                deAba
                  ? item.atual && estilos.petalaAtual
                  : { backgroundColor: cor === cores.marinho ? tons.marinho.fundo : `${cor}16` },
              ]}
            >
              <Icone nome={item.icone} tamanho={22} cor={cor} />
              {contagem !== '' && <ContagemNoCanto texto={contagem} alerta={item.alerta || deAba} />}
            </View>
            <Texto
              papel="tecla"
              peso={item.atual ? 700 : undefined}
              cor={item.atual ? cores.marinho : undefined}
              encolher
              maxFontSizeMultiplier={1.1}
              style={estilos.texto}
            >
              {item.texto}
            </Texto>
          </Toque>
        );
      })}
    </View>
  );
}

/**
 * The negative margin pulls the bar 28 up over what precedes it, so the rounded corners have
 * something behind them; content above needs that much room at its end.
 */
const estilos = StyleSheet.create({
  barra: {
    marginTop: -28,
    backgroundColor: cores.cartao,
    borderTopLeftRadius: raios.hero,
    borderTopRightRadius: raios.hero,
    paddingTop: 7,
    paddingHorizontal: 6,
    flexDirection: 'row',
    ...sombras.barra,
  },
  item: { flex: 1, minWidth: 0, alignItems: 'center', gap: 3 },
  petala: {
    width: 44,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    ...petala(38),
  },
  petalaAtual: { backgroundColor: cores.escolhido },
  texto: { lineHeight: 16, textAlign: 'center' },
});
