/*
 * Picks what stands at the top of the current tab from the figures already worked out. Until there
 * are figures the loading state takes its place, whatever the tab. After that the tab's name
 * decides, and taps inside the content go back up through the two callbacks, to change tab or to
 * open an analysis.
 */
import { EsperaCarga } from '@/components/tela/EsperaCarga';
import { Pilha } from '@/ui/pagina/Pilha';

import type { Aba } from './modelo/tabelas';
import type { AnaliseAberta } from './relatorios/analises';
import { RankingsProdutos, RankingsSaidas } from './relatorios/Rankings';
import { Relatorios } from './relatorios/Relatorios';
import { Resumo } from './resumo/Resumo';
import { FidelidadeProdutos } from './resumo/ResultadoPeriodo';
import type { EstadoResumo } from './resumo/useResumo';
import type { TelaFinancas } from './useFinancas';

interface Props {
  tela: TelaFinancas;
  aba: Aba;
  resumo: EstadoResumo;
  aoAbrirAba: (aba: Aba) => void;
  aoAnalisar: (analise: AnaliseAberta) => void;
}

/** What a tab shows above its list, or in place of one. */
export function CorpoDaAba({ tela, aba, resumo, aoAbrirAba, aoAnalisar }: Props) {
  const { financas, carga } = tela;
  // Checked before the tab, so each case below can count on `financas` being there.
  if (!financas) {
    return (
      <Pilha>
        <EsperaCarga carga={carga} />
      </Pilha>
    );
  }
  switch (aba) {
    case 'geral':
      return (
        <Resumo
          financas={financas}
          estado={resumo}
          aoAbrirAba={aoAbrirAba}
          aoAbrirServicos={() => aoAnalisar('servicos')}
        />
      );
    case 'relatorios':
      return <Relatorios financas={financas} aoAnalisar={aoAnalisar} />;
    case 'despesas':
      return (
        <Pilha>
          <RankingsSaidas financas={financas} />
        </Pilha>
      );
    case 'produtos':
      return (
        <Pilha>
          <FidelidadeProdutos totais={financas.totais} />
          <RankingsProdutos financas={financas} />
        </Pilha>
      );
    // Once loaded, a tab without a case adds nothing here.
    default:
      return null;
  }
}
