import type { StyleProp, ViewStyle } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { Rodinha } from '@/ui/Rodinha';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

interface Props {
  texto: string;
  icone?: NomeIcone;
  /** Without an icon colour it takes the text's. */
  corIcone?: string;
  cor?: string;
  /** 36 high, for one row of several; the finger still has its 44. */
  baixa?: boolean;
  ocupada?: boolean;
  desabilitada?: boolean;
  aoTocar: () => void;
  rotulo?: string;
  style?: StyleProp<ViewStyle>;
}

/** A tinted key within a card, its icon beside the word. */
export function TeclaLarga({
  texto,
  icone,
  cor = cores.marinho,
  corIcone = cor,
  baixa,
  ocupada,
  desabilitada,
  aoTocar,
  rotulo = texto,
  style,
}: Props) {
  return (
    <Toque
      rotulo={rotulo}
      ocupado={ocupada}
      desabilitado={desabilitada}
      altura={baixa ? 36 : 44}
      onPress={aoTocar}
      style={[
        {
          minHeight: baixa ? 36 : 44,
          paddingHorizontal: 12,
          paddingVertical: 4,
          borderRadius: raios.tecla,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
          gap: 8,
          backgroundColor: cores.proximoPasso,
        },
        style,
        desabilitada && { backgroundColor: cores.desligado, borderColor: cores.desligado },
      ]}
    >
      {ocupada ? (
        <Rodinha tamanho={baixa ? 17 : 20} cor={cor} />
      ) : (
        icone && (
          <Icone
            nome={icone}
            tamanho={baixa ? 17 : 20}
            cor={desabilitada ? cores.textoDesligado : corIcone}
          />
        )
      )}
      <Texto
        papel={baixa ? 'subrotulo' : 'rotulo'}
        cor={desabilitada ? cores.textoDesligado : cor}
        linhas={2}
        centro
        style={{ flexShrink: 1 }}
      >
        {texto}
      </Texto>
    </Toque>
  );
}
