/*
 * Lets the user search the business segments and pick one from a grid of chips. The search text
 * and the chosen slug belong to the parent: typing and tapping go out through the callbacks and
 * come back as props, and the grid is filtered again on each render. A line between the search and
 * the grid tells the current choice, the state of loading and the number of rows shown.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Busca } from '@/ui/campos/Busca';
import { Chip } from '@/ui/escolhas/Chips';
import { Icone, iconeOu } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useAssentado } from '@/ui/teclas/useAssentado';

import { filtrarSegmentos, textoEncontrados } from './segmentos';
import type { Segmentos } from './useSegmentos';

interface Props {
  segmentos: Segmentos;
  busca: string;
  aoBuscar: (texto: string) => void;
  /** The slug; empty for none. */
  escolhido: string;
  /**
   * `id` is null for a row without a usable number, such as the built-in ones; the slug still
   * tells which row it was.
   */
  aoEscolher: (slug: string, id: number | null) => void;
}

/** The line of business: searched, then chosen from the grid. */
export function SeletorSegmento({
  segmentos: { lista, carregando, erro },
  busca,
  aoBuscar,
  escolhido,
  aoEscolher,
}: Props) {
  const estreita = useEstreita();
  // Loading wins over an error, so a new try hides the old failure. An empty text means that there
  // is no line to show.
  const andamento = carregando ? 'Carregando segmentos...' : erro;
  // The service's own take the place of the known ones, and the line above them comes and goes.
  const listaAssentada = useAssentado(lista);
  // Called on its own line and not after an `&&`: a hook that is skipped when the list is
  // unsettled would break React's order of hooks.
  const andamentoAssentado = useAssentado(andamento);
  const assentada = listaAssentada && andamentoAssentado;
  // The chosen row stays even if the search misses it, and is counted too: "oficina" with
  // `barbearia` chosen shows Barbearia, then Oficina, and says 2.
  const mostrados = filtrarSegmentos(lista, busca, escolhido);
  // Looked up in the whole list, not in the filtered one. If a new list lacks the chosen slug, the
  // "Selecionado" label goes away although the parent still holds the slug.
  const atual = lista.find((segmento) => escolhido !== '' && segmento.slug === escolhido);
  return (
    <View>
      <Texto papel="rotulo" style={estilos.rotulo}>
        Segmento
      </Texto>
      <Busca valor={busca} aoMudar={aoBuscar} dica="Buscar segmento..." seta />
      <View style={[estilos.achados, (estreita || andamento !== '') && estilos.empilhados]}>
        {atual && (
          <View style={estilos.selecionado}>
            <Icone nome={iconeOu(atual.icone, 'checkmark-circle')} tamanho={17} cor={tons.verde.texto} />
            <Texto papel="subrotulo" cor={tons.verde.texto} linhas={1} style={{ flexShrink: 1 }}>
              {`Selecionado: ${atual.nome}`}
            </Texto>
          </View>
        )}
        {andamento !== '' && (
          <Texto papel="apoio" cor={carregando ? undefined : tons.ambar.texto}>
            {andamento}
          </Texto>
        )}
        <Texto papel="apoio">{textoEncontrados(mostrados.length)}</Texto>
      </View>
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="always"
        style={[estilos.grade, { pointerEvents: assentada ? 'auto' : 'none' }]}
        contentContainerStyle={estilos.chips}
      >
        {mostrados.map((segmento) => {
          // The built-in rows all have id 0, so the chip's key needs the slug as well. A row
          // without a slug is never marked as chosen, or it would light up while nothing is.
          const { id, nome = '', slug = '', icone } = segmento;
          return (
            <Chip
              key={`${id}-${slug}`}
              cheio
              texto={nome}
              icone={iconeOu(icone, 'apps-outline')}
              corIcone={cores.destaque}
              escolhido={slug !== '' && slug === escolhido}
              aoTocar={() => {
                // Turns 0, a missing id and text that is no number into null, while "7" becomes 7.
                aoEscolher(slug, Number(id) || null);
                // The name goes into the search field, so the grid narrows to the rows that match
                // the choice.
                aoBuscar(nome);
              }}
              style={estilos.chip}
            />
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * Two chips of 49% and a gap of 1.9% make 99.9%, which just fits one row; wider ones would wrap to
 * one a row.
 */
const estilos = StyleSheet.create({
  rotulo: { marginTop: 4, marginBottom: 8 },
  achados: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 2,
  },
  empilhados: { flexDirection: 'column', alignItems: 'flex-start', gap: 2 },
  selecionado: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  // Four rows and a half: that there is more below shows.
  grade: { maxHeight: 230 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '1.9%', rowGap: 8 },
  // Two a row, in line; a longer name takes the room that it needs.
  chip: {
    minWidth: '49%',
    maxWidth: '100%',
    flexGrow: 1,
    justifyContent: 'flex-start',
    paddingLeft: 12,
    paddingRight: 12,
  },
});
