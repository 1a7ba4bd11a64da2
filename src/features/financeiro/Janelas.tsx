/*
 * Mounts the five windows of the finance screen side by side, each driven by its own opening
 * state. `Janela` hands its child the value the window was opened with, along with the props that
 * show and close it. The filters and the analysis have openings of their own among the props; the
 * other three hang off `acoes`, which the entry and payment forms also receive so that they can
 * act.
 */
import { Janela } from '@/ui/janelas/Janela';
import type { Abertura } from '@/ui/janelas/useAbertura';

import { Confirmacao } from './Confirmacao';
import { EditorFiltros } from './filtros/EditorFiltros';
import { EditorLancamento } from './lancamento/EditorLancamento';
import { RecebimentoProduto } from './lancamento/RecebimentoProduto';
import type { Filtros } from './modelo/filtros';
import type { AnaliseAberta } from './relatorios/analises';
import { FolhaAnalise } from './relatorios/FolhaAnalise';
import type { AcoesFinanceiras } from './useAcoesFinanceiras';
import type { TelaFinancas } from './useFinancas';

interface Props {
  tela: TelaFinancas;
  acoes: AcoesFinanceiras;
  filtros: Abertura<Filtros>;
  analise: Abertura<AnaliseAberta>;
}

/** What opens above the screen. */
export function Janelas({ tela, acoes, filtros, analise }: Props) {
  // The analysis takes its report from `financas`, while the entry and payment forms take theirs
  // from `carga.dados`. Either can be missing, and the fallback to null lets the windows be
  // mounted before anything has loaded.
  const { carga, financas } = tela;
  return (
    <>
      <Janela de={filtros}>
        {(inicial, janela) => (
          <EditorFiltros
            {...janela}
            inicial={inicial}
            opcoes={tela.opcoes}
            semOpcoes={tela.semOpcoes}
            hoje={tela.hoje}
            aoAplicar={tela.setFiltros}
          />
        )}
      </Janela>
      <Janela de={analise}>
        {(valor, janela) => (
          <FolhaAnalise {...janela} analise={valor} relatorio={financas?.relatorio ?? null} carga={carga} />
        )}
      </Janela>
      <Janela de={acoes.editor}>
        {(aberto, janela) => (
          <EditorLancamento
            {...janela}
            {...aberto}
            relatorio={carga.dados?.relatorio ?? null}
            filtros={tela.filtros}
            acoes={acoes}
          />
        )}
      </Janela>
      <Janela de={acoes.recebimento}>
        {(produto, janela) => (
          <RecebimentoProduto
            {...janela}
            produto={produto}
            relatorio={carga.dados?.relatorio ?? null}
            regras={carga.dados?.regrasPagamento ?? null}
            acoes={acoes}
          />
        )}
      </Janela>
      <Janela de={acoes.confirmacao}>
        {(pergunta, janela) => (
          <Confirmacao {...janela} pergunta={pergunta} processando={acoes.processando} />
        )}
      </Janela>
    </>
  );
}
