import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pilha } from '@/ui/pagina/Pilha';
import { Tela, TelaLista } from '@/ui/pagina/Tela';

import { EsperaCarga } from './EsperaCarga';
import { HeroPainel, type CargaDoHero, type PropsHeroPainel } from './HeroPainel';
import { mensagemDaPagina, type ComMensagem } from './mensagemDaPagina';

interface Comum {
  carga: ComMensagem & CargaDoHero;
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
  carga: Comum['carga'] & ComponentProps<typeof EsperaCarga>['carga'];
  /** What is being loaded, where the page says it. */
  frase?: string;
}

/** In place of a page that has nothing to show yet: its shapes while it loads, a way to try again once that failed. */
export function EsperaPainel({ carga, hero, frase }: PropsEspera) {
  return (
    // Nothing old stands here that a refresh would have to explain.
    <Tela hero={<HeroPainel carga={carga} {...hero} statusAtualizando={undefined} />}>
      <Pilha style={estilos.espera}>
        <EsperaCarga carga={carga} frase={frase} />
      </Pilha>
    </Tela>
  );
}

const estilos = StyleSheet.create({
  abaixoDoHero: { height: 12 },
  cabecalho: { gap: 12, paddingTop: 12 },
  espera: { paddingTop: 12 },
});
