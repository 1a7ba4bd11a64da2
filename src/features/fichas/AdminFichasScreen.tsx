import { FichaAvaliacaoModal } from '@/components/FichaAvaliacaoModal';
import { EsperaPainel, TelaPainelLista } from '@/components/tela/TelaPainel';
import { contar, plural } from '@/lib/texto';
import type { AberturaFicha, ConfiguracaoFichaServico, Ficha, ModeloFicha } from '@/services/fichas';
import { Janela } from '@/ui/janelas/Janela';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { Cabecalho } from './Cabecalho';
import { CartaoFicha } from './CartaoFicha';
import { CartaoModelo } from './CartaoModelo';
import { CartaoServico } from './CartaoServico';
import { EditorModelo } from './EditorModelo';
import { filtrarFichas, filtrarModelos, filtrarServicos, indicadores } from './listas';
import { ListaVazia } from './ListaVazia';
import { criarRascunho, type RascunhoModelo } from './rascunhoModelo';
import { useAcoesModelo, type AcaoModelo } from './useAcoesModelo';
import { useFiltrosFichas, type FiltrosFichas } from './useFiltrosFichas';
import { useTelaFichas, type Listas } from './useTelaFichas';

type Linha =
  | { tipo: 'modelo'; modelo: ModeloFicha }
  | { tipo: 'servico'; item: ConfiguracaoFichaServico }
  | { tipo: 'ficha'; ficha: Ficha };

type Aberto = { ficha: AberturaFicha } | { editor: RascunhoModelo };

const HERO = {
  selo: 'FICHAS',
  iconeSelo: 'clipboard',
  titulo: 'Fichas de Avaliação',
  ladrilhos: ['petalas', 'clinica', 'espelho'],
  rotuloAtualizar: 'Atualizar fichas',
  statusAtualizando: 'Atualizando fichas...',
  soAoPedir: true,
} as const;

export default function AdminFichasScreen() {
  const tela = useTelaFichas();
  const filtros = useFiltrosFichas();
  const aberto = useAbertura<Aberto>();
  const abrirEditor = (modelo?: ModeloFicha) => aberto.abrirSeLivre({ editor: criarRascunho(modelo) });
  const agir = useAcoesModelo(tela, abrirEditor);
  const { carga, acoes, sessao } = tela;
  const { dados } = carga;

  if (!dados) return <EsperaPainel carga={carga} hero={HERO} />;

  const figuras = indicadores(dados.modelos, dados.exigencias, dados.fichas);
  const linhas = linhasDaAba(dados, filtros);
  const daAba = { modelos: dados.modelos, servicos: dados.exigencias, fichas: filtrarFichas(dados.fichas) };
  const ativos = `${contar(figuras.modelosAtivos, 'modelo')} ${plural(figuras.modelosAtivos, 'ativo')}`;

  return (
    <>
      <TelaPainelLista<Linha>
        carga={carga}
        hero={{
          ...HERO,
          status: `${ativos} · ${contar(figuras.servicosComFicha, 'serviço')} com ficha`,
          iconeStatus: 'checkmark-circle',
        }}
        cabecalho={
          <Cabecalho
            listas={dados}
            figuras={figuras}
            filtros={filtros}
            total={linhas.length}
            aoCriarModelo={() => abrirEditor()}
          />
        }
        data={linhas}
        keyExtractor={chaveDaLinha}
        ListEmptyComponent={
          <ListaVazia
            aba={filtros.aba}
            semNada={!daAba[filtros.aba].length}
            aoCriarModelo={() => abrirEditor()}
          />
        }
        renderItem={({ item: linha }) => {
          if (linha.tipo === 'modelo') {
            const { modelo } = linha;
            return (
              <CartaoModelo
                modelo={modelo}
                emCurso={(acoes.qual(modelo.id) as AcaoModelo | undefined) ?? null}
                aoAgir={(acao) => agir(acao, modelo)}
              />
            );
          }
          if (linha.tipo === 'servico') {
            const { item } = linha;
            return (
              <CartaoServico
                item={item}
                servico={dados.servicos?.find(({ id }) => Number(id) === item.servico_id)}
                exigencias={dados.exigencias}
                modelos={dados.modelos}
                edicao={tela.edicaoDoServico(item.servico_id)}
                aoEditar={(exigencia) => tela.editarServico(item.servico_id, exigencia)}
                aoSalvar={() => tela.salvarServico(item)}
              />
            );
          }
          const { ficha } = linha;
          return (
            <CartaoFicha
              ficha={ficha}
              aoAbrir={() => aberto.abrir({ ficha: { tipo: 'abrir', fichaId: ficha.id } })}
            />
          );
        }}
      />
      <Janela de={aberto}>
        {(valor, janela) =>
          'editor' in valor ? (
            <EditorModelo {...janela} inicial={valor.editor} tela={tela} />
          ) : (
            <FichaAvaliacaoModal
              visible={janela.visivel}
              sessao={sessao}
              abertura={valor.ficha}
              profissionais={dados.profissionais}
              equipeDe={['fichas']}
              servicosCatalogo={dados.servicos ?? undefined}
              onClose={(alterou) => {
                janela.aoFechar();
                if (alterou) void carga.recarregar();
              }}
            />
          )
        }
      </Janela>
    </>
  );
}

function linhasDaAba(dados: Listas, filtros: FiltrosFichas): Linha[] {
  switch (filtros.aba) {
    case 'modelos':
      return filtrarModelos(dados.modelos, filtros.buscaModelo).map((modelo) => ({ tipo: 'modelo', modelo }));
    case 'servicos':
      return filtrarServicos(dados.exigencias, filtros.servicos).map((item) => ({ tipo: 'servico', item }));
    case 'fichas':
      return filtrarFichas(dados.fichas, filtros.buscaFicha, filtros.statusFicha).map((ficha) => ({
        tipo: 'ficha',
        ficha,
      }));
  }
}

function chaveDaLinha(linha: Linha): string {
  if (linha.tipo === 'modelo') return `modelo-${linha.modelo.id}`;
  return linha.tipo === 'servico' ? `servico-${linha.item.servico_id}` : `ficha-${linha.ficha.id}`;
}
