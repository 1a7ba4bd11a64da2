/*
 * Draws the search box, the filter chips and the row of orders over the list on the page. It keeps
 * no state: what is chosen comes in through `lista`, and each touch or typed letter goes out
 * through `aoMudar` as an event for the owner to work out. Typing asks for the search to be
 * applied at once. Asking to search with nothing typed sends page 1 instead of `buscar`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Chips } from '@/ui/escolhas/Chips';
import { cores, espaco } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { BuscaClientes } from './BuscaClientes';
import type { EstadoLista, EventoLista } from './estadoLista';
import { filtrosDaPagina, ORDENS } from './filtros';

interface Props {
  lista: EstadoLista;
  aoMudar: (evento: EventoLista) => void;
}

/** The page's search, which applies while it is typed, its filters and orders. */
export function FiltrosPagina({ lista, aoMudar }: Props) {
  // The chips offered depend on the filter now chosen, so their number can change from one choice
  // to the next. That number is the key of the row below: going from 5 chips to 6 mounts it anew.
  const filtros = filtrosDaPagina(lista.filtro);
  return (
    <View>
      <BuscaClientes
        // One that was emptied in the whole list, but not applied there, still holds.
        valor={lista.buscaTexto || lista.buscaAplicada}
        aoMudar={(texto) => aoMudar({ tipo: 'digitar', texto, aplicar: true })}
        dica="Buscar nome, telefone, serviço, CPF, endereço ou observação..."
        aoBuscar={() => aoMudar(lista.buscaTexto ? { tipo: 'buscar' } : { tipo: 'pagina', pagina: 1 })}
        aoLimpar={() => aoMudar({ tipo: 'limpar' })}
        style={{ marginHorizontal: espaco.tela }}
      />
      <Chips
        // Anew where a chip has come or gone: the row scrolls to where the chosen one stood before.
        key={filtros.length}
        cheio
        opcoes={filtros}
        escolhido={lista.filtro}
        aoEscolher={(filtro) => aoMudar({ tipo: 'escolher', filtro })}
        style={{ marginTop: 8 }}
      />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={{ flexGrow: 0, marginTop: 4 }}
        contentContainerStyle={estilos.ordens}
      >
        <Texto papel="apoio" style={{ marginRight: 4 }}>
          Ordenar:
        </Texto>
        {ORDENS.map(({ valor, texto }) => {
          // Compared with the list's own order, so the colour and the selected state told to
          // `Toque` follow the same value.
          const escolhida = valor === lista.ordenacao;
          return (
            <Toque
              key={valor}
              rotulo={`Ordenar: ${texto}`}
              escolhido={escolhida}
              onPress={() => aoMudar({ tipo: 'escolher', ordenacao: valor })}
              style={estilos.area}
            >
              <View style={[estilos.ordem, escolhida && { backgroundColor: cores.ordem }]}>
                <Texto papel="subrotulo" cor={escolhida ? cores.destaqueHero : undefined}>
                  {texto}
                </Texto>
              </View>
            </Toque>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * The touch area is 44 high and the visible pill 32, centred in it: 6 above and 6 below still take
 * the finger.
 */
const estilos = StyleSheet.create({
  ordens: { height: 44, alignItems: 'center', gap: 2, paddingHorizontal: espaco.tela },
  area: { height: 44, justifyContent: 'center' },
  ordem: { height: 32, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 11 },
});
