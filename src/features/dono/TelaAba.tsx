import { useContext, type ComponentProps, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Tela, TelaLista } from '@/ui/pagina/Tela';
import { espaco } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { BarraDono } from './contexto';

export interface Cabeca {
  kicker: string;
  titulo: string;
  apoio: string;
  /** A key at the right. */
  direita?: ReactNode;
}

function CabecalhoAba({ kicker, titulo, apoio, direita }: Cabeca) {
  return (
    <View style={estilos.cabeca}>
      <View style={estilos.linha}>
        <View style={estilos.textos}>
          <Texto papel="sobretitulo">{kicker}</Texto>
          <Texto papel="tituloTela" titulo encolher maxFontSizeMultiplier={1.1} style={estilos.titulo}>
            {titulo}
          </Texto>
        </View>
        {direita}
      </View>
      <Texto papel="apoio">{apoio}</Texto>
    </View>
  );
}

type PropsTela = Cabeca & Omit<ComponentProps<typeof Tela>, 'barra' | 'hero' | 'topo'>;

/** A tab of the console: its head, its content, and the tabs at the foot. */
export function TelaAba({ kicker, titulo, apoio, direita, children, ...tela }: PropsTela) {
  const barra = useContext(BarraDono);
  return (
    <Tela {...tela} barra={barra}>
      <CabecalhoAba kicker={kicker} titulo={titulo} apoio={apoio} direita={direita} />
      {children}
    </Tela>
  );
}

type PropsLista<T> = Cabeca &
  Omit<ComponentProps<typeof TelaLista<T>>, 'barra' | 'hero' | 'topo' | 'ListHeaderComponent'> & {
    /** Figures, filters: between the head and the rows. */
    cabecalho?: ReactElement;
  };

/** The same for a tab that is one long list. */
export function TelaAbaLista<T>({ kicker, titulo, apoio, direita, cabecalho, ...lista }: PropsLista<T>) {
  const barra = useContext(BarraDono);
  return (
    <TelaLista<T>
      {...lista}
      barra={barra}
      ListHeaderComponent={
        <>
          <CabecalhoAba kicker={kicker} titulo={titulo} apoio={apoio} direita={direita} />
          {cabecalho}
        </>
      }
    />
  );
}

const estilos = StyleSheet.create({
  cabeca: { paddingTop: 4, paddingHorizontal: espaco.tela, gap: 2 },
  linha: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  // Room for accents and descenders, which would be cut off.
  titulo: { paddingVertical: 4, marginVertical: -4 },
});
