import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Icone, type NomeIcone } from '../Icone';
import { Rodinha } from '../Rodinha';
import { cores, petala, type CantoPetala } from '../tema';
import { Texto } from '../Texto';
import { Toque } from './Toque';

type Props = {
  /** Said by the screen reader; shown too when there is a `texto`. */
  rotulo: string;
  icone?: NomeIcone;
  /** A word in place of, or beside, the icon: "Fechar". */
  texto?: string;
  aoTocar?: () => void;
  tamanho?: number;
  canto?: CantoPetala;
  fundo?: string;
  cor?: string;
  /** With a line, as beside a row of chips. */
  contorno?: boolean;
  escolhido?: boolean;
  /** A dot that says that something is set behind this key. */
  ponto?: boolean;
  ocupado?: boolean;
  desabilitado?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** An icon key in the shape of a petal. Turn the tight corner towards the text it belongs to. */
export function Tecla({
  rotulo,
  icone,
  texto,
  aoTocar,
  tamanho = 44,
  canto,
  fundo = cores.quieto,
  cor = cores.marinho,
  contorno,
  escolhido,
  ponto,
  ocupado,
  desabilitado,
  style,
}: Props) {
  const corViva = desabilitado ? cores.textoDesligado : cor;
  const tamanhoIcone = texto ? 18 : tamanho < 40 ? 20 : 22;
  return (
    <Toque
      rotulo={rotulo}
      altura={tamanho}
      desabilitado={desabilitado}
      ocupado={ocupado}
      escolhido={escolhido}
      onPress={aoTocar}
      style={[
        {
          minHeight: tamanho,
          minWidth: tamanho,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
          gap: 4,
          backgroundColor: desabilitado ? cores.desligado : contorno ? cores.cartao : fundo,
        },
        petala(tamanho, canto),
        texto ? { paddingHorizontal: icone ? 12 : 14 } : null,
        contorno && { borderWidth: 2, borderColor: cores.linhaChip },
        escolhido && { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
        style,
      ]}
    >
      {ocupado ? (
        <Rodinha tamanho={tamanhoIcone} cor={corViva} />
      ) : (
        icone && <Icone nome={icone} tamanho={tamanhoIcone} cor={corViva} />
      )}
      {texto ? (
        <Texto papel="chip" cor={corViva}>
          {texto}
        </Texto>
      ) : null}
      {ponto && (
        <View
          style={{
            position: 'absolute',
            top: -3,
            right: -3,
            width: 12,
            height: 12,
            borderRadius: 6,
            borderWidth: 2,
            borderColor: cores.cartao,
            backgroundColor: cores.linhaEscolhido,
          }}
        />
      )}
    </Toque>
  );
}
