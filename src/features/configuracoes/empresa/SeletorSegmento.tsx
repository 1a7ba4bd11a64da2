/*
 * Shows a sheet with the registered lines of business, narrowed down by a search, and hands the
 * tapped one to its caller. The list and the state of its loading come from the company's part of
 * the settings; only the search text lives here. A tap reports the choice and closes the sheet, so
 * there is no step to confirm it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SegmentoEmpresa } from '@/services/configuracoes';
import { Busca } from '@/ui/Busca';
import { EstadoFalha } from '@/ui/EstadoFalha';
import { EstadoVazio } from '@/ui/EstadoVazio';
import { Folha } from '@/ui/Folha';
import type { PropsJanela } from '@/ui/Janela';
import { LinhaOpcao } from '@/ui/LinhaOpcao';
import { Rodinha } from '@/ui/Rodinha';
import { Texto } from '@/ui/Texto';

import type { Configuracoes } from '../useConfiguracoes';
import { segmentosFiltrados } from './segmentos';

interface Props extends PropsJanela {
  empresa: Configuracoes['empresa'];
  /**
   * The id as a number. Ids from the list are converted before they are compared, so "3" matches
   * 3; a number that isn't in the list leaves each row unmarked.
   */
  escolhido: number;
  aoEscolher: (segmento: SegmentoEmpresa) => void;
}

/** The registered lines of business, to choose the company's from. */
export function SeletorSegmento({ empresa, escolhido, aoEscolher, ...janela }: Props) {
  const { segmentos, carregandoSegmentos, segmentosFalharam, carregarSegmentos } = empresa;
  const [busca, setBusca] = useState('');
  const filtrados = segmentosFiltrados(segmentos, busca);
  // The order of the branches matters. The spinner shows only while there is no list at all, so a
  // reload leaves the rows in place. Matches come before the failure, so a failed reload doesn't
  // hide a list that is already there. A search without a match ends in the empty notice, since
  // the failure also asks for an empty list.
  return (
    <Folha
      {...janela}
      sobretitulo="Tipo de negócio"
      titulo="Selecionar segmento"
      apoio="Use os segmentos cadastrados para manter relatórios e filtros padronizados."
    >
      <View style={estilos.corpo}>
        <Busca valor={busca} aoMudar={setBusca} dica="Buscar segmento..." />
        {carregandoSegmentos && segmentos.length === 0 ? (
          <View style={estilos.espera}>
            <Rodinha tamanho={24} />
            <Texto papel="apoio">Carregando segmentos...</Texto>
          </View>
        ) : filtrados.length ? (
          <View accessibilityRole="radiogroup">
            {filtrados.map((segmento) => (
              <LinhaOpcao
                key={segmento.id}
                icone="briefcase-outline"
                titulo={segmento.nome}
                apoio={segmento.slug}
                escolhida={Number(segmento.id) === escolhido}
                aoTocar={() => {
                  aoEscolher(segmento);
                  janela.aoFechar();
                }}
              />
            ))}
          </View>
        ) : segmentosFalharam && segmentos.length === 0 ? (
          <EstadoFalha aoTentar={() => void carregarSegmentos()} />
        ) : (
          <EstadoVazio
            icone="briefcase-outline"
            titulo="Nenhum segmento encontrado"
            texto="Confira se existem segmentos ativos cadastrados no backend."
          />
        )}
      </View>
    </Folha>
  );
}

const estilos = StyleSheet.create({
  corpo: { gap: 8, paddingTop: 4, minHeight: 320 },
  espera: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, padding: 24 },
});
