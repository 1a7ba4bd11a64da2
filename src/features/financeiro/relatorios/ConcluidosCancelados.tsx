import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Cartao } from '@/ui/Cartao';
import { EstadoVazio } from '@/ui/EstadoVazio';
import { Icone } from '@/ui/Icone';
import { cores, petala, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

import { montarSerieStatus } from '../modelo/serie';
import type { FinancasDoPeriodo } from '../useFinancas';
import { GraficoStatus } from './GraficoStatus';

interface Props {
  financas: FinancasDoPeriodo;
  aoVer: () => void;
}

export function ConcluidosCancelados({ financas, aoVer }: Props) {
  const { relatorio, filtros, hoje } = financas;
  const { dataInicio, dataFim } = filtros;
  const pontos = useMemo(
    () => montarSerieStatus(relatorio, { dataInicio, dataFim }),
    [relatorio, dataInicio, dataFim],
  );
  const { concluidos = 0, cancelados = 0 } = pontos.at(-1) ?? {};
  return (
    <>
      <View style={estilos.cabeca}>
        <View style={estilos.cresce}>
          <View style={estilos.sobretitulo}>
            <Icone nome="bar-chart" tamanho={14} cor={cores.destaque} />
            <Texto papel="sobretitulo">Resumo do período</Texto>
          </View>
          <Texto papel="tituloSecao" titulo>
            Concluídos x cancelados
          </Texto>
          <Texto papel="apoio">Acompanhe o que virou atendimento real e o que foi perdido no período.</Texto>
        </View>
        <Toque rotulo="Ver resumo por status" onPress={aoVer} style={estilos.ver}>
          <Texto papel="rotulo">Ver</Texto>
          <Icone nome="chevron-forward" tamanho={18} />
        </Toque>
      </View>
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
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 8 },
  cresce: { flex: 1, minWidth: 0 },
  sobretitulo: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  ver: {
    minHeight: 44,
    paddingLeft: 14,
    paddingRight: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    backgroundColor: cores.proximoPasso,
    ...petala(44, 'baixoEsquerda'),
  },
  titulo: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  soma: { alignItems: 'flex-end' },
  legenda: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, marginTop: 10, marginBottom: 6 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  ponto: { width: 10, height: 10, borderRadius: 5 },
  vazio: { borderWidth: 0, paddingVertical: 8 },
  nota: { marginTop: 4 },
});
