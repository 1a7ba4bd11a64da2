import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { Texto } from '@/ui/Texto';

interface Props {
  carga: {
    falhou: boolean;
    carregando: boolean;
    mensagem: { texto: string } | null;
    atualizar: () => Promise<unknown>;
  };
  /** What is being loaded: above the shapes, and read out. */
  frase?: string;
  /** The shapes of what is coming, where they aren't a list of cards. */
  esqueleto?: ReactElement;
}

/** In place of what has never been read: its shapes while it loads, a way to try again once that failed. */
export function EsperaCarga({ carga, frase, esqueleto = <EsqueletoLista /> }: Props) {
  if (!carga.falhou) {
    if (!frase) return esqueleto;
    return (
      <View style={estilos.comFrase}>
        <Texto papel="apoio" centro accessibilityRole="progressbar" accessibilityLabel={frase}>
          {frase}
        </Texto>
        <View aria-hidden>{esqueleto}</View>
      </View>
    );
  }
  return (
    <EstadoFalha
      texto={carga.mensagem?.texto}
      aoTentar={() => void carga.atualizar()}
      tentando={carga.carregando}
    />
  );
}

const estilos = StyleSheet.create({ comFrase: { gap: 10 } });
