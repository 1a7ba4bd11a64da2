/*
 * Two presentational pieces for the wizard's steps: a heading with a petal beside its texts, and a
 * coloured note. Neither holds state or handles taps; what they show follows from their props
 * alone.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { cores, mensagens, type TipoMensagem } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface PropsCabeca {
  /**
   * Shown inside the petal; a step that leaves it out still gets the petal, with an empty text in
   * it.
   */
  numero?: number;
  icone?: NomeIcone;
  titulo: string;
  apoio: string;
}

/** What a step is headed with. */
export function CabecaEtapa({ numero, icone, titulo, apoio }: PropsCabeca) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 10 }}>
      <Petala tamanho={40} icone={icone}>
        <Texto papel="nome">{numero}</Texto>
      </Petala>
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="tituloSecao" titulo>
          {titulo}
        </Texto>
        <Texto papel="apoio" style={{ lineHeight: 16 }}>
          {apoio}
        </Texto>
      </View>
    </View>
  );
}

interface PropsNota {
  /**
   * Picks the background, the text colour and the default icon together from the theme; "info"
   * when left out.
   */
  tipo?: TipoMensagem;
  /**
   * Replaces the icon of the message type, but keeps its colour.
   */
  icone?: NomeIcone;
  /**
   * Also changes how the text looks: under a title it takes the stronger support colour, alone it
   * takes the colour of the message type.
   */
  titulo?: string;
  texto?: string;
  /**
   * Comes below the title and the text, inside the same column.
   */
  children?: ReactNode;
}

/** Something to know before going on: what is covered, deducted or already received. */
export function Nota({ tipo = 'info', icone, titulo, texto, children }: PropsNota) {
  const cor = mensagens[tipo];
  return (
    <View
      style={{
        flexDirection: 'row',
        gap: 10,
        padding: 12,
        borderRadius: 18,
        backgroundColor: cor.fundo,
      }}
    >
      <Icone nome={icone ?? cor.icone} tamanho={22} cor={cor.texto} />
      <View style={{ flex: 1, minWidth: 0, gap: 1 }}>
        {titulo ? (
          <Texto papel="rotulo" cor={cor.texto}>
            {titulo}
          </Texto>
        ) : null}
        {texto ? (
          <Texto papel="apoio" cor={titulo ? cores.apoioForte : cor.texto}>
            {texto}
          </Texto>
        ) : null}
        {children}
      </View>
    </View>
  );
}
