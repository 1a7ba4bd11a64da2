import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { AVista } from './AVista';
import { Icone, type NomeIcone } from '../Icone';
import { Petala } from '../Petala';
import { cores, raios } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

interface Props {
  titulo: string;
  sobretitulo?: string;
  /** In place of the icon's petal nothing stands: for sections that share a card. */
  icone?: NomeIcone;
  /** Below the head once it is open; beside a kicker always, since the head then tells what it holds. */
  apoio?: string;
  /** In its place: what is set inside, open or not. */
  resumo?: string;
  corResumo?: string;
  /** Beside the chevron: a pill. */
  aoLado?: ReactNode;
  /** How it starts. */
  comecaAberto?: boolean;
  /** Given: the screen says whether it is open, for groups of which one is open at a time. */
  aberto?: boolean;
  aoMudar?: (aberto: boolean) => void;
  /** A section of a card that holds several: no card of its own. */
  semCartao?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A group of fields that shows its head until it is tapped, and then opens in place. */
export function GrupoDobrado({
  titulo,
  sobretitulo,
  icone,
  apoio,
  resumo,
  corResumo,
  aoLado,
  comecaAberto = false,
  aberto: deFora,
  aoMudar,
  semCartao,
  style,
  children,
}: Props) {
  const [proprio, setProprio] = useState(comecaAberto);
  const aberto = deFora ?? proprio;
  /** Counts the taps that opened it: what the screen itself opens shows what it is about. */
  const [aberturas, setAberturas] = useState(0);
  const apoioNaCabeca = aberto || sobretitulo ? apoio : undefined;
  return (
    <AVista quando={aberturas} style={[!semCartao && estilos.cartao, style]}>
      <Toque
        rotulo={sobretitulo ? `${sobretitulo}, ${titulo}` : titulo}
        accessibilityHint={[resumo, apoioNaCabeca].filter(Boolean).join('. ') || undefined}
        accessibilityState={{ expanded: aberto }}
        onPress={() => {
          setProprio(!aberto);
          if (!aberto) setAberturas(aberturas + 1);
          aoMudar?.(!aberto);
        }}
        style={[estilos.cabeca, !semCartao && estilos.cabecaDeCartao]}
      >
        {icone && <Petala icone={icone} fundo={cores.quieto} cor={cores.marinho} />}
        <View style={estilos.textos}>
          {sobretitulo ? <Texto papel="sobretitulo">{sobretitulo}</Texto> : null}
          <Texto papel="tituloCartao" titulo>
            {titulo}
          </Texto>
          {resumo ? (
            <Texto papel="apoio" cor={corResumo}>
              {resumo}
            </Texto>
          ) : null}
          {apoioNaCabeca ? <Texto papel="apoio">{apoioNaCabeca}</Texto> : null}
        </View>
        {aoLado}
        <Icone nome={aberto ? 'chevron-up' : 'chevron-down'} tamanho={20} cor={cores.destaque} />
      </Toque>
      {aberto && <View style={semCartao ? estilos.corpo : estilos.corpoDeCartao}>{children}</View>}
    </AVista>
  );
}

const estilos = StyleSheet.create({
  cartao: {
    borderRadius: raios.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
  },
  cabeca: { minHeight: 56, paddingVertical: 6, flexDirection: 'row', alignItems: 'center', gap: 12 },
  cabecaDeCartao: { paddingVertical: 8, paddingLeft: 12, paddingRight: 14 },
  textos: { flex: 1, minWidth: 0 },
  corpo: { paddingTop: 2, paddingBottom: 14 },
  corpoDeCartao: { paddingHorizontal: 14, paddingTop: 2, paddingBottom: 14, gap: 8 },
});
