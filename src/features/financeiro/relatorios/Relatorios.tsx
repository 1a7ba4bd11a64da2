/*
 * Puts together the report page of the period: totals first, then rankings, concluded against
 * cancelled, rates, highlights and a menu of detailed analyses. The metrics are derived once per
 * render from the report and shared by the rates and the highlights, so both speak of the same
 * figures. The menu, the highlights and the status key all leave through `aoAnalisar`, which names
 * the analysis to open; this page doesn't open it itself.
 */
import { View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { comoLista } from '@/lib/valores';
import { CartaoIndicador, GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { Depois } from '@/ui/pagina/Depois';
import type { NomeIcone } from '@/ui/Icone';
import { Pente } from '@/ui/Pente';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { tons, type Tom } from '@/ui/tema';

import { LinhaPainel } from '../LinhaPainel';
import { formatarPercentual, metricasRelatorio, type MetricasRelatorio } from '../modelo/metricas';
import { Painel } from '../Painel';
import { FidelidadeProdutos, ResultadoPeriodo } from '../resumo/ResultadoPeriodo';
import type { FinancasDoPeriodo } from '../useFinancas';
import { ANALISES, type AnaliseAberta } from './analises';
import { ConcluidosCancelados } from './ConcluidosCancelados';
import { Destaques } from './Destaques';
import { RankingsRelatorios } from './Rankings';

interface Props {
  /**
   * `relatorio` is read here without a null check, so this page may be mounted only once the
   * period's report is there.
   */
  financas: FinancasDoPeriodo;
  aoAnalisar: (analise: AnaliseAberta) => void;
}

/** The period as reading matter. */
export function Relatorios({ financas, aoAnalisar }: Props) {
  // Worked out on each render, without a memo.
  const metricas = metricasRelatorio(financas.relatorio);
  return (
    <Pilha>
      <ResultadoPeriodo totais={financas.totais} />
      <FidelidadeProdutos totais={financas.totais} />
      <Depois>
        <RankingsRelatorios financas={financas} />
        <ConcluidosCancelados financas={financas} aoVer={() => aoAnalisar('status')} />
        <Producao metricas={metricas} />
        <Destaques metricas={metricas} aoAnalisar={aoAnalisar} />
        <Painel
          icone="analytics-outline"
          sobretitulo="Análises"
          titulo="Detalhes financeiros"
          apoio="Abra cada visão para analisar os dados do período filtrado."
        >
          <View style={{ marginTop: 4, marginBottom: -8 }}>
            {(Object.keys(ANALISES) as AnaliseAberta[]).map((nome, i) => {
              // The menu is built from ANALISES, so a new entry there appears here in the order in
              // which it was written. `lista` names the report field whose length goes into the
              // pill: a table with 12 rows shows "12". It is the same field that FolhaAnalise
              // lists, so the count and the opened table agree.
              const { icone, tom, titulo, apoioMenu, lista } = ANALISES[nome];
              return (
                <LinhaPainel
                  key={nome}
                  icone={icone}
                  tom={tom}
                  titulo={titulo}
                  apoio={apoioMenu}
                  depois={<Pilula texto={String(comoLista<object>(financas.relatorio[lista]).length)} />}
                  primeira={i === 0}
                  aoTocar={() => aoAnalisar(nome)}
                />
              );
            })}
          </View>
        </Painel>
      </Depois>
    </Pilha>
  );
}

/**
 * Four rates side by side, each with the count or amount that explains it.
 */
function Producao({ metricas: m }: { metricas: MetricasRelatorio }) {
  // The confirmation hint adds the concluded appointments to the confirmed ones, since both are
  // named in its text: 4 confirmed and 6 concluded read "10 confirmados/concluídos". The
  // recurrence hint speaks of the clients in the ranking, not of all clients.
  return (
    <GradeIndicadores recuo={false}>
      <Taxa
        rotulo="Conversão"
        valor={m.taxaConversao}
        dica={`${m.concluidos} de ${m.totalDiduramentos} concluídos`}
        icone="checkmark-done-outline"
        tom="petroleo"
      />
      <Taxa
        rotulo="Confirmação"
        valor={m.taxaConfirmacao}
        dica={`${m.confirmados + m.concluidos} confirmados/concluídos`}
        icone="calendar-outline"
        tom="ciano"
      />
      <Taxa
        rotulo="Cancelamento"
        valor={m.taxaCancelamento}
        dica={`${formatarMoeda(m.perdaCancelamentos)} perdidos`}
        icone="close-circle-outline"
        tom="vermelho"
      />
      <Taxa
        rotulo="Recorrência"
        valor={m.taxaRecorrenciaTopClientes}
        dica={`${m.clientesRecorrentes} cliente(s) recorrentes no ranking`}
        icone="repeat-outline"
        tom="ambar"
      />
    </GradeIndicadores>
  );
}

interface PropsTaxa {
  rotulo: string;
  /**
   * A percentage on the scale of 0 to 100, not a fraction.
   */
  valor: number;
  dica: string;
  icone: NomeIcone;
  tom: Tom;
}

/**
 * `tom` is taken out of the rest because it is used twice, for the card and for the bar. The
 * label, hint and icon go straight through.
 */
function Taxa({ valor, tom, ...resto }: PropsTaxa) {
  // The same rate is shown as text and as a bar: 75 goes whole to formatarPercentual and as 0.75
  // to Pente, which works in fractions.
  return (
    <CartaoIndicador {...resto} valor={formatarPercentual(valor)} tom={tom} valorColorido discreto>
      <Pente valor={valor / 100} altura={10} cor={tons[tom].forte} style={{ marginVertical: 6 }} />
    </CartaoIndicador>
  );
}
