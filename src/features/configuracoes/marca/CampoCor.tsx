/*
 * Edits one colour in three ways that all end in aoMudar: typed code, palette or swatch. Typed
 * text is passed on as it stands, trimmed and cut to seven characters, the length of "#" plus six
 * digits, so the value may be an unfinished code for a while. A cleaned colour is worked out
 * beside it for display, and it replaces the typed text only when the field loses focus.
 */
import { StyleSheet, View } from 'react-native';

import { Campo } from '@/ui/campos/Campo';
import { Icone } from '@/ui/Icone';
import { cores, petala, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { sanitizarCorHex } from '../cores';
import { Amostra } from '../pecas/Amostra';
import { CORES_DIDURA } from '../tabelas';

interface Props {
  rotulo: string;
  /**
   * The text as it is being typed, not necessarily a complete colour.
   */
  valor: string;
  /**
   * Serves twice: as the hint in the empty field and as the fallback given to the clean-up of the
   * code.
   */
  padrao: string;
  /**
   * Called for each keystroke too, so whoever stores the value must accept half-typed codes.
   */
  aoMudar: (cor: string) => void;
  aoAbrirPaleta: () => void;
}

/** A colour by its code, from the palette, or one of six. */
export function CampoCor({ rotulo, valor, padrao, aoMudar, aoAbrirPaleta }: Props) {
  // What the colour button shows and what the swatches are compared with. Writing it back during
  // typing would change the text under the user's fingers, so that waits for the blur, and is
  // skipped when it equals the text already. The swatch comparison is exact, so a swatch is marked
  // only if both are spelled the same.
  const cor = sanitizarCorHex(valor, padrao);
  return (
    <View style={estilos.campo}>
      <View style={estilos.moldura}>
        <Toque
          rotulo={`Abrir seletor para ${rotulo}`}
          onPress={aoAbrirPaleta}
          style={[estilos.cor, { backgroundColor: cor }]}
        />
        <Campo
          semMoldura
          rotulo={rotulo}
          valor={valor}
          aoMudar={(texto) => aoMudar(texto.trim().slice(0, 7))}
          dica={padrao}
          autoCapitalize="characters"
          autoCorrect={false}
          onBlur={() => cor !== valor && aoMudar(cor)}
          style={estilos.texto}
        />
        <Toque rotulo={`Paleta de ${rotulo}`} onPress={aoAbrirPaleta} style={estilos.paleta}>
          <Icone nome="color-palette-outline" cor={cores.destaque} />
        </Toque>
      </View>
      <Texto papel="dica" style={estilos.dica}>
        Toque na cor para abrir a paleta ou informe qualquer código HEX.
      </Texto>
      <View style={estilos.amostras}>
        {CORES_DIDURA.map((amostra) => (
          <Amostra
            key={amostra}
            cor={amostra}
            para={rotulo}
            escolhida={amostra === cor}
            altura={32}
            aoTocar={() => aoMudar(amostra)}
            style={estilos.amostra}
          />
        ))}
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  campo: { marginTop: 14 },
  moldura: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 8,
    paddingRight: 4,
    borderRadius: raios.campo,
    borderWidth: 1,
    borderColor: cores.linhaCampo,
    backgroundColor: cores.cartao,
  },
  cor: { zIndex: 1, width: 44, height: 44, borderWidth: 1, borderColor: cores.linhaCampo, ...petala(44) },
  texto: { flex: 1, minWidth: 0, marginLeft: -4 },
  paleta: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dica: { marginTop: 6 },
  amostras: { flexDirection: 'row', gap: 8, marginTop: 6 },
  amostra: { flex: 1 },
});
