import type { StyleProp, ViewStyle } from 'react-native';

import { Icone, type NomeIcone } from '../Icone';
import { Rodinha } from '../Rodinha';
import { cores } from '../tema';
import { Texto } from '../Texto';
import { Toque } from './Toque';

type Props = {
  texto: string;
  icone: NomeIcone;
  aoTocar: () => void;
  /** Only the icon shows; the text is read out. */
  soIcone?: boolean;
  cor?: string;
  /** Where the icon has a colour of its own. */
  corIcone?: string;
  ocupado?: boolean;
  desabilitado?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** One of the keys at the foot of a list's card: an icon above its word. Put them in a row, 6 apart. */
export function TeclaCartao({
  texto,
  icone,
  aoTocar,
  soIcone,
  cor = cores.apoioForte,
  corIcone = cor,
  ocupado,
  desabilitado,
  style,
}: Props) {
  return (
    <Toque
      rotulo={texto}
      ocupado={ocupado}
      desabilitado={desabilitado}
      onPress={aoTocar}
      style={[
        {
          flex: soIcone ? undefined : 1,
          minWidth: 44,
          height: 44,
          borderRadius: 14,
          alignItems: 'center',
          justifyContent: 'center',
          gap: 1,
          opacity: desabilitado && !ocupado ? 0.4 : 1,
        },
        style,
      ]}
    >
      {ocupado ? (
        <Rodinha tamanho={18} cor={cor} />
      ) : (
        <Icone nome={icone} tamanho={soIcone ? 20 : 18} cor={corIcone} />
      )}
      {!soIcone && (
        <Texto papel="tecla" cor={cor} linhas={1} maxFontSizeMultiplier={1.05}>
          {texto}
        </Texto>
      )}
    </Toque>
  );
}
