/*
 * Lists four highlights of the period: the leading professional and the leading service, each by
 * money and by number. The metrics are first turned into a fixed table of rows, already formatted,
 * and the component then draws the table without knowing which row is which. Tapping a row passes
 * its `analise` to the parent, so the row leads to the full table behind it.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Petala } from '@/ui/Petala';
import { corDaFigura, cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import type { MetricasRelatorio } from '../modelo/metricas';
import type { AnaliseAberta } from './analises';

interface Props {
  metricas: MetricasRelatorio;
  /**
   * Receives 'profissionais' from the first two rows and 'servicos' from the last two.
   */
  aoAnalisar: (analise: AnaliseAberta) => void;
}

/**
 * Money rows go through formatarMoeda, number rows get their unit here: a quantity of 12 reads "12
 * atendimento(s)". The leader by money and the leader by number are separate metrics and may be
 * different people. Each leader may be missing, hence the `?.`: the name then stays undefined and
 * the amount is worked out from numeroSeguro of undefined. `as const` keeps `tom` and `analise` as
 * literals, so they can index `tons` and be passed to `aoAnalisar` without a cast.
 */
const destaques = (m: MetricasRelatorio) =>
  [
    {
      icone: 'trophy-outline',
      tom: 'ambar',
      titulo: 'Top profissional por faturamento',
      nome: m.topProfissionalFaturamento?.nome,
      valor: formatarMoeda(numeroSeguro(m.topProfissionalFaturamento?.entrada_consolidada)),
      analise: 'profissionais',
    },
    {
      icone: 'people-outline',
      tom: 'ciano',
      titulo: 'Top profissional por volume',
      nome: m.topProfissionalAtendimentos?.nome,
      valor: `${numeroSeguro(m.topProfissionalAtendimentos?.quantidade)} atendimento(s)`,
      analise: 'profissionais',
    },
    {
      icone: 'cash-outline',
      tom: 'verde',
      titulo: 'Serviço que mais faturou',
      nome: m.topServicoFaturamento?.nome,
      valor: formatarMoeda(numeroSeguro(m.topServicoFaturamento?.entrada_consolidada)),
      analise: 'servicos',
    },
    {
      icone: 'cut-outline',
      tom: 'violeta',
      titulo: 'Serviço mais vendido',
      nome: m.topServicoVolume?.nome,
      valor: `${numeroSeguro(m.topServicoVolume?.quantidade)} venda(s)`,
      analise: 'servicos',
    },
  ] as const;

/** Who and what stood out, by money and by number. */
export function Destaques({ metricas, aoAnalisar }: Props) {
  // On a narrow screen the name and the value stand one under the other; otherwise they share a
  // line and the name takes the space that is left.
  const estreita = useEstreita();
  return (
    <Cartao style={estilos.cartao}>
      {destaques(metricas).map(({ icone, tom, titulo, nome, valor, analise }, i) => (
        <Toque
          key={titulo}
          onPress={() => aoAnalisar(analise)}
          style={[estilos.linha, i > 0 && estilos.divisa]}
        >
          <Petala icone={icone} fundo={tons[tom].palido} cor={tons[tom].forte} />
          <View style={estilos.cresce}>
            <Texto papel="rotuloCampo" peso={400}>
              {titulo}
            </Texto>
            <View style={!estreita && estilos.par}>
              <Texto papel="rotulo" peso={700} encolher style={!estreita && estilos.cresce}>
                {nome || 'Sem dados no período'}
              </Texto>
              <Texto papel="rotulo" peso={700} cor={corDaFigura(valor, tons[tom].texto)} linhas={1}>
                {valor}
              </Texto>
            </View>
          </View>
          <Icone nome="chevron-forward" tamanho={18} cor={tons[tom].forte} />
        </Toque>
      ))}
    </Cartao>
  );
}

/**
 * `divisa` goes on rows after the first, so the line falls between rows and not above the list.
 */
const estilos = StyleSheet.create({
  cartao: { paddingVertical: 6 },
  linha: { minHeight: 60, paddingVertical: 8, flexDirection: 'row', alignItems: 'center', gap: 12 },
  divisa: { borderTopWidth: 1, borderColor: cores.quieto },
  cresce: { flex: 1, minWidth: 0 },
  par: { flexDirection: 'row', gap: 8 },
});
