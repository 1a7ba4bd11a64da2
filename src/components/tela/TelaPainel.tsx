import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pilha } from '@/ui/pagina/Pilha';
import { Tela, TelaLista } from '@/ui/pagina/Tela';

import { EsperaCarga } from './EsperaCarga';
import { HeroPainel, type PropsHeroPainel } from './HeroPainel';
import { mensagemDaPagina, type ComMensagem } from './mensagemDaPagina';

interface Comum {
  carga: ComMensagem;
  hero: PropsHeroPainel;
}

type PropsTela = Comum & Omit<ComponentProps<typeof Tela>, 'hero' | 'aoAtualizar' | 'mensagem'>;

/** An area's page: hero, content, message. What runs off the edge isn't indented: use `Pilha` for what is. */
export function TelaPainel({ carga, hero, children, ...tela }: PropsTela) {
  return (
    <Tela
      {...tela}
      hero={<HeroPainel carga={carga} {...hero} />}
      aoAtualizar={carga.atualizar}
      mensagem={mensagemDaPagina(carga)}
    >
      <View style={estilos.abaixoDoHero} />
      {children}
    </Tela>
  );
}

type PropsLista<T> = Comum &
  Omit<ComponentProps<typeof TelaLista<T>>, 'hero' | 'aoAtualizar' | 'mensagem' | 'ListHeaderComponent'> & {
    /** Figures, filters, headings: above the rows. */
    cabecalho?: ReactElement;
  };

/** An area's page whose content is one long list. */
export function TelaPainelLista<T>({ carga, hero, cabecalho, ...lista }: PropsLista<T>) {
  return (
    <TelaLista<T>
      {...lista}
      hero={<HeroPainel carga={carga} {...hero} />}
      aoAtualizar={carga.atualizar}
      mensagem={mensagemDaPagina(carga)}
      ListHeaderComponent={<View style={estilos.cabecalho}>{cabecalho}</View>}
    />
  );
}

interface PropsEspera extends Comum {
  carga: ComMensagem & ComponentProps<typeof EsperaCarga>['carga'];
}

/** In place of a page that has nothing to show yet: its shapes while it loads, a way to try again once that failed. */
export function EsperaPainel({ carga, hero }: PropsEspera) {
  return (
    <Tela hero={<HeroPainel carga={carga} {...hero} />}>
      <Pilha style={estilos.espera}>
        <EsperaCarga carga={carga} />
      </Pilha>
    </Tela>
  );
}

const estilos = StyleSheet.create({
  abaixoDoHero: { height: 12 },
  cabecalho: { gap: 12, paddingTop: 12 },
  espera: { paddingTop: 12 },
});
