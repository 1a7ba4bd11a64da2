/*
 * Sets the concluded appointments against the cancelled ones for the filtered period, under a
 * section title whose button leads to the summary by status. The report and the two filter dates
 * become one series of accumulated points, and both the figures in the heading and the chart are
 * read from that series. Without points the figures are 0 and an empty state takes the chart's
 * place.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { TeclaClara } from '@/ui/teclas/TeclaClara';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { montarSerieStatus } from '../modelo/serie';
import type { FinancasDoPeriodo } from '../useFinancas';
import { GraficoStatus } from './GraficoStatus';

interface Props {
  financas: FinancasDoPeriodo;
  /**
   * Called by the "Ver" key in the section title; where it leads is decided by the parent.
   */
  aoVer: () => void;
}

export function ConcluidosCancelados({ financas, aoVer }: Props) {
  const { relatorio, filtros, hoje } = financas;
  // The two dates are taken out singly so that the memo below depends on their text and not on the
  // identity of `filtros`, which may change for filters that don't touch this series.
  const { dataInicio, dataFim } = filtros;
  // The series is rebuilt when the report or either date changes. `hoje` is left out because it
  // affects how the chart is painted, not the points.
  const pontos = useMemo(
    () => montarSerieStatus(relatorio, { dataInicio, dataFim }),
    [relatorio, dataInicio, dataFim],
  );
  // The points are running totals, so the last one already holds the sum of the period; adding
  // them all up would count days repeatedly. If concluded runs 2, 5, 9 and cancelled ends at 3,
  // the heading shows 12 and the legend 9 and 3. An empty series has no last point, and the
  // defaults give 0 for both.
  const { concluidos = 0, cancelados = 0 } = pontos.at(-1) ?? {};
  return (
    <>
      <TituloSecao
        recuo={false}
        icone="bar-chart"
        sobretitulo="Resumo do período"
        titulo="Concluídos x cancelados"
        apoio="Acompanhe o que virou atendimento real e o que foi perdido no período."
        aoLado={
          <TeclaClara texto="Ver" icone="chevron-forward" rotulo="Ver resumo por status" aoTocar={aoVer} />
        }
        style={{ paddingTop: 8, paddingBottom: 0 }}
      />
      <Cartao>
        <View style={estilos.titulo}>
          <View style={estilos.cresce}>
            <Texto papel="rotulo" peso={700}>
              Concluídos x cancelados
            </Texto>
            <Texto papel="dica">
              Soma acumulada dos atendimentos concluídos e cancelados dentro do filtro atual.
            </Texto>
          </View>
          <View style={estilos.soma}>
            <Texto papel="numero">{concluidos + cancelados}</Texto>
            <Texto papel="dica">acumulado</Texto>
          </View>
        </View>
        <View style={estilos.legenda}>
          <Legenda cor={tons.verde.forte} texto={`Concluídos: ${concluidos}`} />
          <Legenda cor={tons.rosa.forte} texto={`Cancelados: ${cancelados}`} />
        </View>
        {pontos.length ? (
          <GraficoStatus pontos={pontos} hoje={hoje} />
        ) : (
          <EstadoVazio
            icone="analytics-outline"
            titulo="Série acumulada indisponível"
            texto="A API precisa enviar status_por_dia com data, agendados, confirmados, concluidos e cancelados."
            style={estilos.vazio}
          />
        )}
        <Texto papel="dica" style={estilos.nota}>
          O gráfico respeita período, profissional e serviço. A linha acumula os valores conforme o período
          avança.
        </Texto>
      </Cartao>
    </>
  );
}

/**
 * One colour dot with its text. The colours passed in are the same green and pink that
 * GraficoStatus uses for its lines, so a change of colour has to be made in both places.
 */
function Legenda({ cor, texto }: { cor: string; texto: string }) {
  return (
    <View style={estilos.item}>
      <View style={[estilos.ponto, { backgroundColor: cor }]} />
      <Texto papel="apoio" peso={500} cor={cores.apoioForte}>
        {texto}
      </Texto>
    </View>
  );
}

const estilos = StyleSheet.create({
  cresce: { flex: 1, minWidth: 0 },
  titulo: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  soma: { alignItems: 'flex-end' },
  legenda: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, marginTop: 10, marginBottom: 6 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  ponto: { width: 10, height: 10, borderRadius: 5 },
  vazio: { borderWidth: 0, paddingVertical: 8 },
  nota: { marginTop: 4 },
});
