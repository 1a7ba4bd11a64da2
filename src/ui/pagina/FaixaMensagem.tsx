/*
 * Shows a coloured message strip with an icon and at most one key at its right, to retry or to
 * close. The type picks colours and icon through `coresFaixa`; whether a retry is running and when
 * the strip goes away are up to the caller.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icone } from '../Icone';
import { Rodinha } from '../Rodinha';
import { emVozAlta } from '../base/plataforma';
import { cores, mensagens, type TipoMensagem } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

/** "neutra": something under way. */
export type TipoFaixa = TipoMensagem | 'neutra';

export type PropsFaixa = {
  tipo: TipoFaixa;
  texto: string;
  /**
   * Ignored when `aoTentar` is given too.
   */
  aoFechar?: () => void;
  /** In place of closing it, for what stays until it is mended. */
  aoTentar?: () => unknown;
  /**
   * Marks the retry key busy and puts a spinner where its icon was.
   */
  tentando?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * `as const` keeps the icon's name a literal, so that it still fits the icon's type.
 */
const NEUTRA = { fundo: cores.quieto, texto: cores.apoio, icone: 'time-outline' } as const;

/**
 * The check for "neutra" also narrows the type, leaving only keys that `mensagens` has.
 */
export const coresFaixa = (tipo: TipoFaixa) => (tipo === 'neutra' ? NEUTRA : mensagens[tipo]);

/** A message within what it is about: a card, a form, a step. `MensagemPagina` shows it over a whole page. */
export function FaixaMensagem({ tipo, texto, aoFechar, aoTentar, tentando, style }: PropsFaixa) {
  const cor = coresFaixa(tipo);
  // With a key there is no right padding: the key is 44 wide around an icon of 20, which already
  // leaves 12 beside it. The role comes after the spread so that it prevails.
  return (
    <View
      {...emVozAlta}
      accessibilityRole="alert"
      style={[
        {
          minHeight: 48,
          borderRadius: 16,
          backgroundColor: cor.fundo,
          paddingVertical: 4,
          paddingLeft: 14,
          paddingRight: aoFechar || aoTentar ? 0 : 14,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 10,
        },
        style,
      ]}
    >
      <Icone nome={cor.icone} tamanho={22} cor={cor.texto} />
      <Texto papel="chip" cor={cor.texto} style={{ flex: 1, lineHeight: 18, paddingVertical: 6 }}>
        {texto}
      </Texto>
      {aoTentar ? (
        <Toque
          rotulo="Tentar novamente"
          altura={40}
          ocupado={tentando}
          onPress={() => void aoTentar()}
          style={estilos.tecla}
        >
          {tentando ? (
            <Rodinha tamanho={18} cor={cor.texto} />
          ) : (
            <Icone nome="refresh" tamanho={20} cor={cor.texto} />
          )}
        </Toque>
      ) : aoFechar ? (
        <Toque rotulo="Fechar mensagem" altura={40} onPress={aoFechar} style={estilos.tecla}>
          <Icone nome="close" tamanho={20} cor={cor.texto} />
        </Toque>
      ) : null}
    </View>
  );
}

/**
 * A height of 40 plus the strip's padding of 4 above and below makes exactly its minimum of 48, so
 * a key doesn't make a one-line message taller.
 */
const estilos = StyleSheet.create({
  tecla: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
});
