import { useState } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icone } from './Icone';
import { semContorno } from './plataforma';
import { Tecla } from './Tecla';
import { cores, papeis, raios } from './tema';
import { Toque } from './Toque';

type Props = {
  valor: string;
  aoMudar: (texto: string) => void;
  dica: string;
  /** With it there is a navy key that starts the search; the keyboard's search key does the same. */
  aoBuscar?: () => void;
  /** Only the keyboard's key starts it: a button for it stands nearby. */
  semTecla?: boolean;
  aoLimpar?: () => void;
  buscando?: boolean;
  rotulo?: string;
  /** "words" for names. */
  autoCapitalize?: 'none' | 'words';
  /** For a box that a tap has just opened. */
  autoFocus?: boolean;
  /** Above a list to choose from: an arrow that points to it. */
  seta?: boolean;
  testID?: string;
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
  testID,
  style,
}: Props) {
  const [emFoco, setEmFoco] = useState(false);
  return (
    <View style={[estilos.caixa, emFoco && estilos.foco, style]}>
      <Icone nome="search" tamanho={22} cor={cores.destaque} />
      <TextInput
        testID={testID}
        accessibilityLabel={rotulo ?? dica}
        value={valor}
        onChangeText={aoMudar}
        placeholder={dica}
        placeholderTextColor={cores.apoio}
        returnKeyType="search"
        autoCapitalize={autoCapitalize}
        autoCorrect={false}
        autoFocus={autoFocus}
        maxFontSizeMultiplier={1.25}
        onFocus={() => setEmFoco(true)}
        onBlur={() => setEmFoco(false)}
        onSubmitEditing={aoBuscar}
        style={[papeis.campo, estilos.entrada, !valor && { fontSize: tamanhoDaDica(dica) }]}
      />
      {valor !== '' && (
        <Toque
          rotulo="Limpar busca"
          onPress={() => {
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
          ocupada={buscando}
          aoTocar={aoBuscar}
        />
      )}
    </View>
  );
}

/** A long hint is written smaller rather than cut. */
const tamanhoDaDica = (dica: string) => Math.min(17, Math.max(13, (17 * 31) / dica.length));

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
  entrada: { flex: 1, minWidth: 0, height: 52, padding: 0, lineHeight: undefined, ...semContorno },
  seta: { paddingRight: 9 },
  limpar: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: -10 },
});
