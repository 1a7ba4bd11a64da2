import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

interface Props {
  texto: string;
  icone: NomeIcone;
  corIcone?: string;
  /** White with a line: the way beside the first one. */
  contorno?: boolean;
  /** Read out, where the text alone doesn't tell whom it is about. */
  rotulo?: string;
  ocupada?: boolean;
  aoTocar: () => void;
  style?: StyleProp<ViewStyle>;
}

/** What can be done with a card's record: keys that share its width. */
export function TeclaAcao({ texto, icone, corIcone, contorno, rotulo, ocupada, aoTocar, style }: Props) {
  return (
    <Toque
      rotulo={rotulo ?? texto}
      ocupado={ocupada}
      onPress={aoTocar}
      style={[estilos.tecla, contorno && estilos.contorno, ocupada && estilos.ocupada, style]}
    >
      <Icone nome={icone} tamanho={17} cor={corIcone ?? cores.marinho} />
      <Texto papel="rotulo" linhas={2} centro style={estilos.texto}>
        {texto}
      </Texto>
    </Toque>
  );
}

const estilos = StyleSheet.create({
  tecla: {
    flex: 1,
    minHeight: 44,
    borderRadius: 14,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    backgroundColor: cores.proximoPasso,
  },
  contorno: { backgroundColor: cores.cartao, borderWidth: 1, borderColor: cores.linhaCampo },
  ocupada: { opacity: 0.5 },
  texto: { flexShrink: 1 },
});
