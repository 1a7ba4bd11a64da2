/*
 * Puts the financial page together as one list: the header, the tabs and the tab's body stand
 * above the rows, and the windows lie beside the list. `useFinancas` supplies the report and the
 * filters, and `useAcoesFinanceiras` acts on them. The active tab and the report decide the rows.
 * Choosing a tab, or a figure that leads to one, changes the tab, and the rows follow from that.
 */
import { useDeferredValue, useMemo, useState } from 'react';
import { View } from 'react-native';

import { EsperaPainel, TelaPainelLista } from '@/components/tela/TelaPainel';
import { useAba } from '@/components/tela/useAba';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { useAbertura } from '@/ui/janelas/useAbertura';
import { AVista } from '@/ui/pagina/AVista';

import { Abas } from './Abas';
import { Cabecalho } from './Cabecalho';
import { prepararBusca } from './carregar';
import { CorpoDaAba } from './CorpoDaAba';
import { exportarFinanceiroCSV } from './exportar';
import { Janelas } from './Janelas';
import { CabecaSecao } from './lista/CabecaSecao';
import { CartaoFinanceiro } from './lista/CartaoFinanceiro';
import { linhasDasSecoes, secoesDaAba, type Linha } from './lista/secoes';
import { resumoFiltros, textoPeriodo, type Filtros } from './modelo/filtros';
import { obterChaveFinanceiraItem } from './modelo/item';
import type { Aba } from './modelo/tabelas';
import type { AnaliseAberta } from './relatorios/analises';
import { useResumo } from './resumo/useResumo';
import { useAcoesFinanceiras } from './useAcoesFinanceiras';
import { useFinancas } from './useFinancas';

const HERO = {
  selo: 'FINANCEIRO',
  iconeSelo: 'wallet',
  titulo: 'Financeiro',
  ladrilhos: ['pente', 'petalas', 'espelho'],
  iconeStatus: 'checkmark-circle',
  rotuloAtualizar: 'Atualizar financeiro',
} as const;

export default function AdminFinanceiroScreen() {
  // The whole object is handed on to the actions, the body and the windows, so that they share one
  // report and one set of filters.
  const tela = useFinancas();
  const { carga, financas, filtros } = tela;
  const acoes = useAcoesFinanceiras(tela);
  const resumo = useResumo();
  const editorFiltros = useAbertura<Filtros>();
  const analise = useAbertura<AnaliseAberta>();
  // While an export is running the header gets no export handler, which switches its button off.
  const [exportar, exportando] = useAcaoUnica(exportarFinanceiroCSV);
  const [abaAtiva, setAbaAtiva] = useAba<Aba>('geral');
  // The tab answers the tap at once; its page follows.
  const aba = useDeferredValue(abaAtiva);
  /** A figure that lies further down leads to a list, which is read from its beginning. */
  const [aberturas, setAberturas] = useState(0);
  // Headings and entries share one flat list: a row without `item` is the heading of its section.
  // It is rebuilt when the report or the deferred tab changes, not when a window opens. Without a
  // report it is empty.
  const linhas = useMemo(
    () => (financas ? linhasDasSecoes(secoesDaAba(aba, financas)) : []),
    [financas, aba],
  );
  const hero = {
    ...HERO,
    status: textoPeriodo(filtros),
    // A new filter's load shows that filter.
    statusAtualizando: financas ? 'Atualizando financeiro...' : undefined,
  };

  // Must stay below all the hooks: React needs them called in the same order on every render, and
  // an earlier return would skip some.
  if (carga.primeiraCarga) return <EsperaPainel carga={carga} hero={hero} />;

  return (
    <>
      <TelaPainelLista<Linha>
        // Without a report the failure stands in its place.
        carga={financas ? carga : { ...carga, mensagem: null }}
        hero={hero}
        data={linhas}
        keyExtractor={({ secao, item, posicao }) =>
          item ? obterChaveFinanceiraItem(item, secao.titulo, posicao) : secao.titulo
        }
        cabecalho={
          <>
            <View style={{ gap: 8 }}>
              <Cabecalho
                resumo={resumoFiltros(filtros, tela.opcoes)}
                atualizando={financas !== null && carga.carregando}
                aoCriar={carga.acesso ? acoes.novo : undefined}
                aoExportar={financas && !exportando ? () => void exportar(financas) : undefined}
                aoFiltrar={() => {
                  // The editor opens first, with the filters now in force; the search is prepared
                  // afterwards and isn't waited for, so the tap isn't held up by it.
                  editorFiltros.abrir(filtros);
                  if (financas) void prepararBusca(financas, tela.hoje);
                }}
              />
              <AVista quando={aberturas}>
                <Abas abaAtiva={abaAtiva} aoEscolher={setAbaAtiva} />
              </AVista>
            </View>
            <CorpoDaAba
              tela={tela}
              aba={aba}
              resumo={resumo}
              aoAbrirAba={(nova) => {
                // Compared with the tab that was tapped, not the deferred one, which may lag
                // behind. A figure that leads to the tab already open doesn't raise the counter
                // and so gives `AVista` no new value.
                if (nova !== abaAtiva) setAberturas(aberturas + 1);
                setAbaAtiva(nova);
              }}
              aoAnalisar={analise.abrir}
            />
          </>
        }
        renderItem={({ item: { secao, item } }) =>
          item ? (
            <CartaoFinanceiro
              item={item}
              aba={aba}
              hoje={tela.hoje}
              processando={acoes.linhasParadas}
              aoAgir={acoes.agir}
            />
          ) : (
            <CabecaSecao secao={secao} />
          )
        }
      />
      <Janelas tela={tela} acoes={acoes} filtros={editorFiltros} analise={analise} />
    </>
  );
}
