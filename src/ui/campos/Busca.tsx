/*
 * Draws a search box whose text lives in the parent: what is typed goes through `comoDigitado` to
 * `aoMudar`, and comes back as `valor`. Whether `valor` is empty decides what stands at the right:
 * the cross that clears it, or the arrow. The box itself remembers only whether it is in focus.
 * The search starts from the keyboard or from the navy key, both through `aoBuscar`.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { comoDigitado } from '@/lib/texto';
import { nomeDepois, tamanhoDaDica } from './Campo';
import { Icone } from '../Icone';
import { semContorno } from '../base/plataforma';
import { Tecla } from '../teclas/Tecla';
import { cores, papeis, raios } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type Props = {
  /**
   * No copy is kept here: unless the parent stores what `aoMudar` gives it, the typed text doesn't
   * stay.
   */
  valor: string;
  aoMudar: (texto: string) => void;
  /**
   * Up to 31 characters are drawn at size 17, and 40 at about 13.2. From 46 on the field's own
   * hint turns transparent, and the same text is laid over it in two lines while the box is empty.
   */
  dica: string;
  /** With it there is a navy key that starts the search; the keyboard's search key does the same. */
  aoBuscar?: () => void;
  /** Only the keyboard's key starts it: a button for it stands nearby. */
  semTecla?: boolean;
  /**
   * Called by the cross only, after `aoMudar('')`. Whoever deletes the text by hand sets off
   * `aoMudar` alone.
   */
  aoLimpar?: () => void;
  /**
   * Shows on the navy key only: without `aoBuscar`, or with `semTecla`, it changes nothing.
   */
  buscando?: boolean;
  /**
   * The name for the screen reader, not drawn. Left out, `dica` takes its place.
   */
  rotulo?: string;
  /** "words" for names. */
  autoCapitalize?: 'none' | 'words';
  /** For a box that a tap has just opened. */
  autoFocus?: boolean;
  /** Above a list to choose from: an arrow that points to it. */
  seta?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function Busca({
  valor,
  aoMudar,
  dica,
  aoBuscar,
  semTecla,
  aoLimpar,
  buscando,
  rotulo,
  autoCapitalize = 'none',
  autoFocus,
  seta,
  style,
}: Props) {
  const [emFoco, setEmFoco] = useState(false);
  // The field's own hint has one line only: a longer one is written over it.
  const emDuas = dica.length > 45;
  return (
    <View style={[estilos.caixa, emFoco && estilos.foco, style]}>
      <Icone nome="search" tamanho={22} cor={cores.destaque} />
      <View style={estilos.meio}>
        <TextInput
          accessibilityLabel={rotulo ?? dica}
          accessibilityHint={nomeDepois(rotulo ?? dica, valor, dica)}
          value={comoDigitado(valor)}
          onChangeText={(texto) => aoMudar(comoDigitado(texto))}
          placeholder={dica}
          placeholderTextColor={emDuas ? 'transparent' : cores.apoio}
          returnKeyType="search"
          autoCapitalize={autoCapitalize}
          autoCorrect={false}
          autoFocus={autoFocus}
          maxFontSizeMultiplier={valor === '' ? 1 : 1.25}
          onFocus={() => setEmFoco(true)}
          onBlur={() => setEmFoco(false)}
          onSubmitEditing={aoBuscar}
          style={[papeis.campo, estilos.entrada, !valor && { fontSize: tamanhoDaDica(dica) }]}
        />
        {emDuas && valor === '' && (
          <View style={estilos.dica} aria-hidden>
            <Texto papel="rotuloCampo" peso={400} linhas={2} maxFontSizeMultiplier={1}>
              {dica}
            </Texto>
          </View>
        )}
      </View>
      {valor !== '' && (
        <Toque
          rotulo="Limpar busca"
          onPress={() => {
            // The text is emptied before `aoLimpar` runs, so what that sets in the parent comes
            // last.
            aoMudar('');
            aoLimpar?.();
          }}
          style={estilos.limpar}
        >
          <Icone nome="close-circle" tamanho={20} cor={cores.sutil} />
        </Toque>
      )}
      {seta && valor === '' && (
        <View style={estilos.seta}>
          <Icone nome="chevron-down" tamanho={20} cor={cores.apoio} />
        </View>
      )}
      {aoBuscar && !semTecla && (
        <Tecla
          rotulo="Buscar"
          icone="arrow-forward"
          canto="baixoEsquerda"
          fundo={cores.marinho}
          cor={cores.branco}
          ocupado={buscando}
          aoTocar={aoBuscar}
        />
      )}
    </View>
  );
}

/**
 * In focus the border grows from 1 to 2 and the side paddings shrink by 1 (14 to 13, 5 to 4), so
 * the content doesn't move. The height holds too: 52 for the field and 2 * 2 of border make 56.
 */
const estilos = StyleSheet.create({
  caixa: {
    minHeight: 56,
    borderRadius: raios.campo,
    borderWidth: 1,
    borderColor: cores.linhaCampo,
    backgroundColor: cores.cartao,
    paddingLeft: 14,
    paddingRight: 5,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  foco: { borderWidth: 2, borderColor: cores.foco, paddingLeft: 13, paddingRight: 4 },
  meio: { flex: 1, minWidth: 0 },
  dica: { position: 'absolute', inset: 0, justifyContent: 'center', pointerEvents: 'none' },
  entrada: { height: 52, padding: 0, lineHeight: undefined, ...semContorno },
  seta: { paddingRight: 9 },
  limpar: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: -10 },
});
