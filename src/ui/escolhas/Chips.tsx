import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { ScrollView, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icone, type NomeIcone } from '../Icone';
import { Quantidade } from '../base/Quantidade';
import { cores, espaco, raios } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type ChipProps = {
  texto: string;
  escolhido?: boolean;
  aoTocar?: () => void;
  icone?: NomeIcone;
  /** While it isn't chosen. */
  corIcone?: string;
  /** In place of the icon: a small photo (30). */
  antes?: ReactNode;
  /** Chosen shows as a filled chip. */
  cheio?: boolean;
  desabilitado?: boolean;
  /** How many there are behind it, after the word; 0 shows nothing. */
  contagem?: number | string;
  /** They wait for somebody: the count stands out. */
  pendentes?: boolean;
  rotulo?: string;
  style?: StyleProp<ViewStyle>;
};

export function Chip({
  texto,
  escolhido = false,
  aoTocar,
  icone,
  corIcone,
  antes,
  cheio,
  desabilitado,
  contagem,
  pendentes,
  rotulo = contagem ? `${texto}, ${contagem}` : texto,
  style,
}: ChipProps) {
  const preenchido = cheio && escolhido;
  const cor = desabilitado
    ? cores.textoDesligado
    : preenchido
      ? cores.branco
      : escolhido
        ? cores.marinho
        : cores.apoio;
  return (
    <Toque
      rotulo={rotulo}
      escolhido={escolhido}
      desabilitado={desabilitado}
      onPress={aoTocar}
      style={[
        {
          minHeight: 44,
          paddingLeft: antes ? 5 : 16,
          paddingRight: antes ? 11 : 16,
          borderRadius: raios.chip,
          borderWidth: 2,
          borderColor: cores.linhaChip,
          backgroundColor: desabilitado ? cores.desligado : cores.cartao,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
          gap: 6,
        },
        escolhido && { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
        preenchido && { backgroundColor: cores.destaque, borderColor: cores.destaque },
        style,
      ]}
    >
      {antes ?? (icone && <Icone nome={icone} tamanho={17} cor={escolhido ? cor : (corIcone ?? cor)} />)}
      <Texto papel="chip" cor={cor} linhas={1} style={{ flexShrink: 1 }}>
        {texto}
      </Texto>
      {contagem ? (
        <Quantidade texto={contagem} noChip={pendentes ? undefined : escolhido ? 'escolhido' : 'solto'} />
      ) : null}
    </Toque>
  );
}

export type OpcaoChip<T extends string | number> = {
  valor: T;
  texto: string;
  icone?: NomeIcone;
  antes?: ReactNode;
  desabilitado?: boolean;
  /** As a text it shows a "0" too. */
  contagem?: number | string;
};

type Props<T extends string | number> = {
  opcoes: readonly OpcaoChip<T>[];
  /** One value, or several. */
  escolhido?: T | readonly T[] | null;
  aoEscolher: (valor: T) => void;
  cheio?: boolean;
  /** The blank on both sides of the row, so that it can run off the edge: 16 on a screen, the padding in a card. */
  margem?: number;
  /** Fades out at the right, where a key follows the row. */
  some?: boolean;
  /** A few short ones that share the width up to the key that follows. */
  repartem?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A row of chips that runs off the right edge. The chosen one is brought into view. */
export function Chips<T extends string | number>({
  opcoes,
  escolhido,
  aoEscolher,
  cheio,
  margem = espaco.tela,
  some,
  repartem,
  style,
}: Props<T>) {
  const rolagem = useRef<ScrollView>(null);
  const lugares = useRef(new Map<T, { x: number; width: number }>());
  const { width: janela } = useWindowDimensions();
  const marcado = (valor: T) => (Array.isArray(escolhido) ? escolhido.includes(valor) : escolhido === valor);
  /** The row's start, unless the chip lies beyond it. */
  const mostrar = (valor: T, animated: boolean) => {
    const { x = 0, width = 0 } = lugares.current.get(valor) ?? {};
    const cabe = x + width <= janela - 2 * margem - (some ? 60 : 0);
    if (animated || !cabe) rolagem.current?.scrollTo({ x: cabe ? 0 : x - margem * 4, animated });
  };
  // Whoever chose it: the chip itself, a figure above, or a key that clears all filters.
  const um = Array.isArray(escolhido) ? null : (escolhido as T | null | undefined);
  const mostrado = useRef(um);
  const acompanhar = useEffectEvent(() => {
    if (um !== mostrado.current && um !== null && um !== undefined) mostrar(um, true);
    mostrado.current = um;
  });
  useEffect(() => acompanhar(), [um]);
  const comFotos = opcoes.some((opcao) => opcao.antes);
  const fila = (
    <ScrollView
      ref={rolagem}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[{ flexGrow: 0 }, some ? null : style]}
      contentContainerStyle={
        repartem ? { flexGrow: 1, gap: 6, paddingLeft: margem } : { gap: 8, paddingHorizontal: margem }
      }
    >
      {opcoes.map((opcao) => (
        <View
          key={opcao.valor}
          style={repartem && { flexGrow: 1 }}
          onLayout={(evento) => {
            const novo = !lugares.current.has(opcao.valor);
            lugares.current.set(opcao.valor, evento.nativeEvent.layout);
            if (novo && marcado(opcao.valor)) mostrar(opcao.valor, false);
          }}
        >
          <Chip
            texto={opcao.texto}
            icone={opcao.icone}
            antes={opcao.antes}
            desabilitado={opcao.desabilitado}
            contagem={opcao.contagem}
            escolhido={marcado(opcao.valor)}
            cheio={cheio}
            style={
              repartem
                ? { paddingLeft: 8, paddingRight: 8 }
                : !opcao.antes && comFotos && { paddingLeft: 12, paddingRight: 12 }
            }
            aoTocar={() => aoEscolher(opcao.valor)}
          />
        </View>
      ))}
    </ScrollView>
  );
  if (!some) return fila;
  return (
    <View style={style}>
      {fila}
      <LinearGradient
        pointerEvents="none"
        colors={[cores.fundoTransparente, cores.fundo]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={{ position: 'absolute', right: 0, top: 0, bottom: 0, width: 24 }}
      />
    </View>
  );
}
