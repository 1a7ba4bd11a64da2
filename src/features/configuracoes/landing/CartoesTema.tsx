/*
 * Shows the ready-made looks as a row of cards that scrolls sideways. Each card is painted with
 * the colours of its own preset, and the one whose id equals `escolhido` is marked. Nothing is
 * kept here: a tap only reports the id, and the mark moves once the parent passes the new one
 * back.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { presetDoTema, TEMAS_SEGMENTO } from './temas';

interface Props {
  /**
   * An id that belongs to none of the looks leaves every card unmarked.
   */
  escolhido: string;
  /**
   * Called for the marked card too; it is up to the parent to ignore a choice that changes
   * nothing.
   */
  aoEscolher: (id: string) => void;
}

/** The ready-made looks, each on its own ground. */
export function CartoesTema({ escolhido, aoEscolher }: Props) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={estilos.fila}
      contentContainerStyle={estilos.conteudo}
    >
      {TEMAS_SEGMENTO.map(({ id, label, icone }) => {
        // Read from the preset and not from the edited theme, so a card keeps showing the look as
        // it comes, even after the user has changed colours. Two of its colours may be the same,
        // which is why the dots below are keyed by position.
        const { cor_primaria, cor_destaque, cor_fundo, hero_kicker } = presetDoTema(id);
        // Besides the border and the seal, this turns the petal's colours round: a white ground
        // with the icon in the primary colour becomes a primary ground with a white icon.
        const ativo = id === escolhido;
        return (
          <Toque
            key={id}
            rotulo={`${label}, ${hero_kicker}`}
            escolhido={ativo}
            onPress={() => aoEscolher(id)}
            style={[estilos.cartao, ativo && estilos.ativo]}
          >
            <View style={[estilos.amostra, { backgroundColor: cor_fundo }]}>
              <Petala
                icone={icone}
                tamanho={36}
                tamanhoIcone={20}
                fundo={ativo ? cor_primaria : cores.branco}
                cor={ativo ? cores.branco : cor_primaria}
              />
              <View style={estilos.pontos}>
                {[cor_primaria, cor_destaque, cor_fundo].map((cor, i) => (
                  <View key={i} style={[estilos.ponto, { backgroundColor: cor }]} />
                ))}
              </View>
            </View>
            <View style={estilos.nome}>
              <Texto papel="rotulo" peso={700}>
                {label}
              </Texto>
              {ativo && (
                <View style={estilos.selo}>
                  <Icone nome="checkmark" tamanho={14} cor={cores.iconeEscolhido} />
                  <Texto papel="tecla" peso={700} cor={cores.iconeEscolhido}>
                    Ativo
                  </Texto>
                </View>
              )}
            </View>
            <Texto papel="dica" linhas={1} style={estilos.chamada}>
              {hero_kicker || 'Página profissional'}
            </Texto>
          </Toque>
        );
      })}
    </ScrollView>
  );
}

/**
 * The row's margin of -14 and the content's padding of 14 cancel out: the first card lines up with
 * what stands above, while the cards scroll 14 further out on both sides. `flexGrow: 0` keeps the
 * scroll view from taking spare height. The border is 2 wide on marked and unmarked cards alike,
 * so marking one only recolours it.
 */
const estilos = StyleSheet.create({
  fila: { flexGrow: 0, marginHorizontal: -14 },
  conteudo: { gap: 8, paddingHorizontal: 14 },
  cartao: {
    minWidth: 124,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    borderRadius: 20,
    backgroundColor: cores.cartao,
    padding: 4,
    paddingBottom: 8,
  },
  ativo: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  amostra: {
    height: 56,
    borderRadius: 14,
    paddingLeft: 8,
    paddingRight: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  },
  pontos: { flexDirection: 'row', gap: 3 },
  ponto: { width: 12, height: 12, borderRadius: 6, borderWidth: 1, borderColor: cores.vidroEscuro },
  nome: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 6,
    marginTop: 6,
  },
  selo: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  chamada: { paddingHorizontal: 6 },
});
