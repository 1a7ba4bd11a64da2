/*
 * Offers business segments in a searchable sheet and hands the chosen one back as the whole
 * object. The caller owns the list and its query; each segment becomes an option with a numeric
 * id, and that id is turned back into the segment when it is picked. While the list is empty, the
 * query's state decides between a spinner, a failure with a retry, and nothing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { textoFalha } from '@/lib/falhas';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { FolhaBusca } from '@/ui/escolhas/FolhaBusca';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Rodinha } from '@/ui/Rodinha';
import { Texto } from '@/ui/Texto';

import { useTentarDeNovo, type Tentavel } from './tela/useTentarDeNovo';

interface Props<S> {
  janela: PropsJanela;
  sobretitulo: string;
  titulo: string;
  apoio: string;
  vazio: { titulo: string; texto?: string };
  segmentos: readonly S[];
  /**
   * Looked at only while `segmentos` is empty: a refetch or a failure behind a filled list changes
   * nothing on the sheet.
   */
  consulta: Tentavel & { isFetching: boolean };
  /** Its id; 0 for none. */
  escolhido: number;
  /**
   * Gets the first segment whose id matches as a number. '7' and 7 are the same id here, so ids
   * must stay distinct after `Number`.
   */
  aoEscolher: (segmento: S) => void;
  /** Below the list: keys that stay. */
  rodape?: ReactNode;
}

/** The registered lines of business, to choose a company's from. */
export function FolhaSegmentos<S extends { id?: number | string | null; nome?: string; slug?: string }>({
  segmentos,
  consulta,
  escolhido,
  aoEscolher,
  ...folha
}: Props<S>) {
  // Fetching is asked about before the error, so a retry replaces the failure with the spinner at
  // once.
  const falta = segmentos.length === 0;
  const tentarDeNovo = useTentarDeNovo();
  return (
    <FolhaBusca
      {...folha}
      dica="Buscar segmento..."
      opcoes={segmentos.map(({ id, nome = '', slug }) => ({
        valor: Number(id),
        texto: nome,
        apoio: slug,
        icone: 'briefcase-outline',
      }))}
      escolhido={escolhido}
      aoEscolher={(id) => aoEscolher(segmentos.find((segmento) => Number(segmento.id) === id)!)}
      espera={
        falta && consulta.isFetching ? (
          <View style={estilos.espera}>
            <Rodinha tamanho={24} />
            <Texto papel="apoio">Carregando segmentos...</Texto>
          </View>
        ) : (
          falta &&
          consulta.error !== null && (
            <EstadoFalha
              texto={textoFalha(consulta.error, 'Não foi possível carregar os segmentos.')}
              aoTentar={() => void tentarDeNovo(consulta)}
            />
          )
        )
      }
    />
  );
}

const estilos = StyleSheet.create({
  espera: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingVertical: 40,
  },
});
