import { useMemo, useRef, useState } from 'react';
import { type FlatList, type View } from 'react-native';

import { EsperaPainel, TelaPainelLista } from '@/components/tela/TelaPainel';
import { EsqueletoLista } from '@/ui/Esqueleto';
import { EstadoFalha } from '@/ui/EstadoFalha';
import { Janela } from '@/ui/Janela';
import { Pilha } from '@/ui/Pilha';
import { useAbertura } from '@/ui/useAbertura';

import { Abas } from './Abas';
import { Cabecalho } from './Cabecalho';
import { Confirmacao } from './Confirmacao';
import { EditorFiltros } from './filtros/EditorFiltros';
import { EditorLancamento } from './lancamento/EditorLancamento';
import { RecebimentoProduto } from './lancamento/RecebimentoProduto';
import { CabecaSecao } from './lista/CabecaSecao';
import { CartaoFinanceiro } from './lista/CartaoFinanceiro';
import { linhasDasSecoes, secoesDaAba, type Linha } from './lista/secoes';
import { resumoFiltros, textoPeriodo, type Filtros } from './modelo/filtros';
import { obterChaveFinanceiraItem } from './modelo/item';
import type { Aba } from './modelo/tabelas';
import { Resumo } from './resumo/Resumo';
import { useResumo } from './resumo/useResumo';
import { useAcoesFinanceiras } from './useAcoesFinanceiras';
import { useFinancas } from './useFinancas';

const HERO = {
  selo: 'FINANCEIRO',
  iconeSelo: 'wallet',
  titulo: 'Financeiro',
  ladrilhos: ['pente', 'petalas', 'espelho'],
  rotuloAtualizar: 'Atualizar financeiro',
  statusAtualizando: 'Atualizando financeiro...',
} as const;

export default function AdminFinanceiroScreen() {
  const tela = useFinancas();
  const { carga, financas, filtros } = tela;
  const acoes = useAcoesFinanceiras(tela);
  const resumo = useResumo();
  const editorFiltros = useAbertura<Filtros>();
  const [abaAtiva, setAbaAtiva] = useState<Aba>('geral');
  const lista = useRef<FlatList<Linha>>(null);
  const linhas = useMemo(
    () => (financas ? linhasDasSecoes(secoesDaAba(abaAtiva, financas)) : []),
    [financas, abaAtiva],
  );
  const hero = { ...HERO, status: textoPeriodo(filtros), iconeStatus: 'checkmark-circle' } as const;

  if (carga.primeiraCarga) return <EsperaPainel carga={carga} hero={hero} />;

  return (
    <>
      <TelaPainelLista<Linha>
        refLista={lista}
        carga={carga}
        hero={hero}
        data={linhas}
        keyExtractor={({ secao, item, posicao }) =>
          item ? obterChaveFinanceiraItem(item, secao.titulo, posicao) : secao.titulo
        }
        cabecalho={
          <>
            <Cabecalho
              resumo={resumoFiltros(filtros, tela.opcoes)}
              atualizando={carga.atualizando}
              aoCriar={acoes.novo}
              aoFiltrar={() => editorFiltros.abrir(filtros)}
            />
            <Abas abaAtiva={abaAtiva} aoEscolher={setAbaAtiva} />
            {financas && abaAtiva === 'geral' && (
              <Resumo
                financas={financas}
                estado={resumo}
                aoAbrirAba={setAbaAtiva}
                aoAbrirServicos={() => {}}
                aoMostrar={(_peca: View) => {}}
              />
            )}
            {!financas && (
              <Pilha>
                {carga.deAntes || !carga.mensagem ? (
                  <EsqueletoLista />
                ) : (
                  <EstadoFalha
                    texto={carga.mensagem.texto}
                    aoTentar={() => void carga.atualizar()}
                    tentando={carga.carregando}
                  />
                )}
              </Pilha>
            )}
          </>
        }
        renderItem={({ item: { secao, item } }) =>
          item ? (
            <CartaoFinanceiro
              item={item}
              aba={abaAtiva}
              hoje={tela.hoje}
              processando={acoes.processando}
              aoAgir={acoes.agir}
            />
          ) : (
            <CabecaSecao secao={secao} />
          )
        }
      />
      <Janela de={editorFiltros}>
        {(inicial, janela) => (
          <EditorFiltros
            {...janela}
            inicial={inicial}
            opcoes={tela.opcoes}
            hoje={tela.hoje}
            aoAplicar={tela.setFiltros}
          />
        )}
      </Janela>
      <Janela de={acoes.editor}>
        {(inicial, janela) => (
          <EditorLancamento
            {...janela}
            inicial={inicial}
            relatorio={carga.dados?.relatorio ?? null}
            acoes={acoes}
          />
        )}
      </Janela>
      <Janela de={acoes.recebimento}>
        {(produto, janela) => (
          <RecebimentoProduto
            {...janela}
            produto={produto}
            regras={carga.dados?.regrasPagamento ?? []}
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
