/*
 * Lays out a section's heading as a row, with the support line under its full width. The kicker
 * and the title with `junto` stack on the left, in the room that `aoLado` and `acao` leave. These
 * two both show when both are given, `aoLado` first. It keeps no state: a press goes through
 * `Toque` to `aoTocar`.
 */
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Icone, type NomeIcone } from '../Icone';
import { cores, espaco } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type Props = {
  titulo: string;
  /** A small key right behind the title. */
  junto?: ReactNode;
  sobretitulo?: string;
  /**
   * Drawn only in front of a `sobretitulo`; without one, or with an empty one, no icon shows.
   */
  icone?: NomeIcone;
  apoio?: string;
  /** A link at the right of the title. */
  acao?: { texto: string; icone?: NomeIcone; aoTocar: () => void; ocupado?: boolean; desabilitado?: boolean };
  /** In its place: how many there are. */
  aoLado?: ReactNode;
  /** False inside a card, or where the parent indents. */
  recuo?: boolean;
  /**
   * Merged last, so it can replace the paddings set here. A plain `padding` can't, as React Native
   * prefers the more specific keys.
   */
  style?: StyleProp<ViewStyle>;
};

/** What a section is headed with: small capitals, title, support line. */
export function TituloSecao({
  titulo,
  junto,
  sobretitulo,
  icone,
  apoio,
  acao,
  aoLado,
  recuo = true,
  style,
}: Props) {
  // The link is 44 high for the finger, but its margins of -4 make it take only 36 of the row.
  // Kicker and title are 16 + 24 = 40 high, so it doesn't stretch such a heading.
  return (
    <View style={[{ paddingTop: 12, paddingBottom: 8, paddingHorizontal: recuo ? espaco.tela : 0 }, style]}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <View style={{ flex: 1, minWidth: 0 }}>
          {sobretitulo ? (
            <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
              {icone && <Icone nome={icone} tamanho={14} cor={cores.destaque} />}
              <Texto papel="sobretitulo" style={{ flexShrink: 1 }}>
                {sobretitulo}
              </Texto>
            </View>
          ) : null}
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
            <Texto papel="tituloSecao" titulo style={{ flexShrink: 1 }}>
              {titulo}
            </Texto>
            {junto}
          </View>
        </View>
        {aoLado}
        {acao && (
          <Toque
            rotulo={acao.texto}
            ocupado={acao.ocupado}
            desabilitado={acao.desabilitado}
            onPress={acao.aoTocar}
            style={{
              minHeight: 44,
              marginVertical: -4,
              flexDirection: 'row',
              alignItems: 'center',
              gap: 6,
              opacity: acao.desabilitado ? 0.4 : 1,
            }}
          >
            {acao.icone && <Icone nome={acao.icone} tamanho={18} cor={cores.destaque} />}
            <Texto papel="subrotulo" cor={cores.destaque}>
              {acao.texto}
            </Texto>
          </Toque>
        )}
      </View>
      {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
    </View>
  );
}
