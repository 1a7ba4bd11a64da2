/*
 * Shows the amenities as a grid of chips that work as checkboxes. Each chip reads its flag from
 * the company's record and writes the opposite back through `mudar`, so the record is the only
 * state and nothing is sent from here.
 */
import { StyleSheet, View } from 'react-native';

import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import type { PropsSecao } from '../useConfiguracoes';
import { COMODIDADES } from '../tabelas';

/** What the premises offer. */
export function SecaoComodidades({ config }: PropsSecao) {
  const { dados, mudar } = config.empresa.registro;
  // Without a loaded record there are no flags to show, and a tap would have nothing to change.
  if (!dados) return null;
  return (
    <>
      <CabecaPetala
        icone="cafe-outline"
        sobretitulo="Experiência"
        titulo="Comodidades"
        apoio="Selecione o que seu espaço oferece para valorizar sua página."
      />
      <Cartao>
        <View style={estilos.grade}>
          {COMODIDADES.map(({ key, label, icone }) => {
            // Already a real boolean, since reading the record converts stored forms such as "1".
            // That is why its plain negation can be the next value.
            const oferece = dados[key];
            return (
              <Toque
                key={key}
                papel="checkbox"
                rotulo={label}
                marcado={oferece}
                onPress={() => mudar({ [key]: !oferece })}
                style={[estilos.chip, oferece && estilos.escolhido]}
              >
                <Icone
                  nome={oferece ? 'checkmark-circle' : icone}
                  tamanho={20}
                  cor={oferece ? cores.iconeEscolhido : cores.apoio}
                />
                <Texto
                  papel="chip"
                  cor={oferece ? cores.marinho : cores.apoio}
                  // A single word has nowhere to break.
                  encolher={!/[ -]/.test(label)}
                  maxFontSizeMultiplier={1.1}
                  style={estilos.texto}
                >
                  {label}
                </Texto>
              </Toque>
            );
          })}
        </View>
      </Cartao>
    </>
  );
}

/**
 * Two chips make a row: 45% twice leaves room for the gap, a third would need 135%. Growing fills
 * what is left, so a last odd chip takes the whole row. The border is 2 wide in both states, so
 * choosing a chip changes colours without moving its neighbours.
 */
const estilos = StyleSheet.create({
  grade: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    flexGrow: 1,
    flexBasis: '45%',
    minWidth: 0,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: 10,
    paddingRight: 6,
    borderRadius: raios.chip,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
  },
  escolhido: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  texto: { flex: 1 },
});
