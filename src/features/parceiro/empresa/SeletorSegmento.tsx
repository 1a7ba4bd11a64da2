/*
 * Loads the segments and lets the user search them and pick one. The query supplies the list, and
 * the typed text filters it on the device at each render, without a new request. The body shows
 * one of three things: progress, a failure with a retry, or the list. A tap on a row hands the
 * segment to the caller and then closes the sheet.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { textoFalha } from '@/lib/falhas';
import { semAcentos } from '@/lib/texto';
import type { SegmentoEmpresa } from '@/services/cadastro';
import { buscarSegmentosPublicos } from '@/services/segmentosPublicos';
import { Busca } from '@/ui/Busca';
import { EstadoFalha } from '@/ui/EstadoFalha';
import { EstadoVazio } from '@/ui/EstadoVazio';
import { Folha } from '@/ui/Folha';
import type { PropsJanela } from '@/ui/Janela';
import { LinhaSelecao } from '@/ui/LinhaSelecao';
import { Rodinha } from '@/ui/Rodinha';
import { Texto } from '@/ui/Texto';

/** Read once, and again only while there is none. */
export const useSegmentos = () =>
  useQuery({
    queryKey: ['parceiro-segmentos'],
    queryFn: buscarSegmentosPublicos,
    // A failed first read leaves no data and an empty reply has length 0. Both give 0, so the next
    // mount fetches anew, while a filled list doesn't go stale. NovaEmpresa uses the same key, so
    // under one query client they share the result.
    staleTime: ({ state }) => (state.data?.length ? Infinity : 0),
  });

interface Props extends PropsJanela {
  /**
   * With null, Number(undefined) is NaN, which equals no id, so no row is marked.
   */
  escolhido: SegmentoEmpresa | null;
  aoEscolher: (segmento: SegmentoEmpresa) => void;
}

/**
 * aoFechar is taken out of the window's props because a row needs it as well as the Folha.
 */
export function SeletorSegmento({ escolhido, aoEscolher, aoFechar, ...janela }: Props) {
  // isFetching is tested before error, so a retry shows progress in place of the old failure.
  const { data, error, isFetching, refetch } = useSegmentos();
  const [busca, setBusca] = useState('');
  // The search and the rows both go through semAcentos, so "clinica" finds "Clínica". An empty
  // search keeps the whole list.
  const procurado = semAcentos(busca);
  // Name and slug are joined into one text, so a match in either is enough.
  const mostrados = (data ?? []).filter(({ nome, slug }) =>
    semAcentos(`${nome} ${slug}`).includes(procurado),
  );
  return (
    <Folha
      {...janela}
      aoFechar={aoFechar}
      rolavel={false}
      sobretitulo="Segmento"
      titulo="Escolha o segmento"
      apoio="Digite para filtrar e selecione a opção que melhor representa a empresa."
      rodape={
        <Texto papel="apoio" centro>
          A escolha do segmento organiza filtros, relatórios e configurações do negócio.
        </Texto>
      }
    >
      <Busca valor={busca} aoMudar={setBusca} dica="Buscar segmento..." style={estilos.busca} />
      {isFetching ? (
        <View style={estilos.espera}>
          <Rodinha tamanho={28} />
          <Texto papel="apoio">Carregando segmentos...</Texto>
        </View>
      ) : error ? (
        <EstadoFalha
          texto={textoFalha(error, 'Não foi possível carregar os segmentos.')}
          aoTentar={() => void refetch()}
        />
      ) : (
        <FlatList
          data={mostrados}
          keyExtractor={({ id }) => String(id)}
          keyboardShouldPersistTaps="handled"
          style={estilos.lista}
          ListEmptyComponent={
            <EstadoVazio icone="search" titulo="Nenhum segmento encontrado com esse termo." />
          }
          renderItem={({ item }) => (
            <LinhaSelecao
              titulo={item.nome ?? ''}
              apoio={item.slug}
              escolhida={Number(item.id) === Number(escolhido?.id)}
              aoTocar={() => {
                aoEscolher(item);
                aoFechar();
              }}
            />
          )}
        />
      )}
    </Folha>
  );
}

/**
 * flexGrow 0 keeps a short list at the height of its rows. A longer one stops at 430 and scrolls
 * within, as the Folha has rolavel off.
 */
const estilos = StyleSheet.create({
  busca: { marginHorizontal: 8, marginBottom: 8 },
  espera: { alignItems: 'center', gap: 12, paddingVertical: 40 },
  lista: { flexGrow: 0, maxHeight: 430, marginHorizontal: 4 },
});
