import { useState, type ComponentProps, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { Pilha } from '@/ui/Pilha';
import { Rodape } from '@/ui/Rodape';
import { Tela, TelaLista } from '@/ui/Tela';

import { EsperaCarga } from './EsperaCarga';
import { HeroPainel, type PropsHeroPainel } from './HeroPainel';
import { MensagemTela, type ComMensagem } from './MensagemTela';

type Carga = ComMensagem & { atualizando: boolean; atualizar: () => Promise<unknown> };

interface Comum {
  carga: Carga;
  hero: PropsHeroPainel;
}

/** Scrolled further than this, the place of the message may be out of sight. */
const ALTURA_DO_TOPO = 100;

/** Where the message stands: below the hero, or at the foot for somebody far down the page. */
export function useMensagemQueSegue(carga: Carga, rodape?: ReactNode) {
  const [longe, setLonge] = useState(false);
  const noRodape = longe && carga.mensagem !== null;
  return {
    aoRolar: (evento: NativeSyntheticEvent<NativeScrollEvent>) =>
      setLonge(evento.nativeEvent.contentOffset.y > ALTURA_DO_TOPO),
    emCima: carga.mensagem !== null && !noRodape && <MensagemTela carga={carga} />,
    rodape: noRodape ? (
      <>
        <Rodape>
          <View style={estilos.cheia}>
            <MensagemTela carga={carga} />
          </View>
        </Rodape>
        {rodape}
      </>
    ) : (
      rodape
    ),
  };
}

type PropsTela = Comum & Omit<ComponentProps<typeof Tela>, 'hero' | 'aoAtualizar'>;

/** An area's page: hero, message, content. What runs off the edge isn't indented: use `Pilha` for what is. */
export function TelaPainel({ carga, hero, rodape, onScroll, children, ...tela }: PropsTela) {
  const mensagem = useMensagemQueSegue(carga, rodape);
  return (
    <Tela
      {...tela}
      hero={<HeroPainel carga={carga} {...hero} />}
      aoAtualizar={carga.atualizar}
      rodape={mensagem.rodape}
      onScroll={(evento) => {
        mensagem.aoRolar(evento);
        onScroll?.(evento);
      }}
    >
      <View style={estilos.topo}>{mensagem.emCima && <Pilha>{mensagem.emCima}</Pilha>}</View>
      {children}
    </Tela>
  );
}

type PropsLista<T> = Comum &
  Omit<ComponentProps<typeof TelaLista<T>>, 'hero' | 'aoAtualizar' | 'ListHeaderComponent'> & {
    /** Figures, filters, headings: above the rows. */
    cabecalho?: ReactElement;
  };

/** An area's page whose content is one long list. */
export function TelaPainelLista<T>({ carga, hero, cabecalho, rodape, onScroll, ...lista }: PropsLista<T>) {
  const mensagem = useMensagemQueSegue(carga, rodape);
  return (
    <TelaLista<T>
      {...lista}
      hero={<HeroPainel carga={carga} {...hero} />}
      aoAtualizar={carga.atualizar}
      rodape={mensagem.rodape}
      onScroll={(evento) => {
        mensagem.aoRolar(evento);
        onScroll?.(evento);
      }}
      ListHeaderComponent={
        <View style={estilos.topo}>
          {mensagem.emCima && <Pilha>{mensagem.emCima}</Pilha>}
          {cabecalho}
        </View>
      }
    />
  );
}

interface PropsEspera extends Comum {
  carga: Carga & ComponentProps<typeof EsperaCarga>['carga'];
  /** The shapes of what is coming, where they aren't a list of cards. */
  esqueleto?: ReactElement;
}

/** In place of a page that has nothing to show yet: its shapes while it loads, a way to try again once that failed. */
export function EsperaPainel({ carga, hero, esqueleto }: PropsEspera) {
  return (
    <Tela hero={<HeroPainel carga={carga} {...hero} />}>
      <Pilha style={estilos.espera}>
        <EsperaCarga carga={carga} esqueleto={esqueleto} />
      </Pilha>
    </Tela>
  );
}

const estilos = StyleSheet.create({
  cheia: { flex: 1 },
  topo: { gap: 12, paddingTop: 12 },
  espera: { paddingTop: 12 },
});
