import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { FichaAvaliacaoModal } from '@/components/FichaAvaliacaoModal';
import type { AberturaFicha, ConfiguracaoFichaServico, Ficha, ModeloFicha } from '@/services/fichas';
import { Rodape } from '@/ui/Rodape';
import { TelaLista } from '@/ui/Tela';

import { Cabecalho, Mensagem } from './Cabecalho';
import { CartaoFicha } from './CartaoFicha';
import { CartaoModelo } from './CartaoModelo';
import { CartaoServico } from './CartaoServico';
import { EditorModelo } from './EditorModelo';
import { EsqueletoFichas } from './EsqueletoFichas';
import { HeroFichas } from './HeroFichas';
import { filtrarFichas, filtrarModelos, filtrarServicos } from './listas';
import { ListaVazia } from './ListaVazia';
import { criarRascunho, type RascunhoModelo } from './rascunhoModelo';
import { useAcoesModelo } from './useAcoesModelo';
import { useFiltrosFichas } from './useFiltrosFichas';
import { useTelaFichas } from './useTelaFichas';

type Linha =
  | { tipo: 'modelo'; modelo: ModeloFicha }
  | { tipo: 'servico'; item: ConfiguracaoFichaServico }
  | { tipo: 'ficha'; ficha: Ficha };

type Aberto = { ficha: AberturaFicha } | { editor: RascunhoModelo };

/** Scrolled further than this, the place of the message may be out of sight. */
const ALTURA_DO_TOPO = 100;

export default function AdminFichasScreen() {
  const router = useRouter();
  const tela = useTelaFichas();
  const filtros = useFiltrosFichas();
  const [aberto, setAberto] = useState<Aberto | null>(null);
  const abertura = aberto && 'ficha' in aberto ? aberto.ficha : null;
  const fechar = () => setAberto(null);
  // A model that took long to come never covers what is being filled in meanwhile.
  const abrirEditor = (modelo?: ModeloFicha) =>
    setAberto((atual) => atual ?? { editor: criarRascunho(modelo) });
  const [longeDoTopo, setLongeDoTopo] = useState(false);
  const { acaoModelo, emCurso } = useAcoesModelo(tela, abrirEditor);

  if (tela.carregando) return <EsqueletoFichas />;

  const { modelos, exigencias, fichas, profissionais, servicos } = tela.listas;
  const linhas: Linha[] =
    filtros.aba === 'modelos'
      ? filtrarModelos(modelos, filtros.buscaModelo).map((modelo) => ({ tipo: 'modelo', modelo }))
      : filtros.aba === 'servicos'
        ? filtrarServicos(exigencias, filtros.servicos).map((item) => ({ tipo: 'servico', item }))
        : filtrarFichas(fichas, filtros.buscaFicha, filtros.statusFicha).map((ficha) => ({
            tipo: 'ficha',
            ficha,
          }));

  return (
    <>
      <TelaLista<Linha>
        hero={
          <HeroFichas
            tela={tela}
            aoVoltar={() => (router.canGoBack() ? router.back() : router.replace('/admin'))}
          />
        }
        aoAtualizar={tela.onRefresh}
        // Far down the list, the message comes to where the user is.
        onScroll={(evento) => setLongeDoTopo(evento.nativeEvent.contentOffset.y > ALTURA_DO_TOPO)}
        rodape={
          longeDoTopo && tela.mensagem ? (
            <Rodape>
              <View style={{ flex: 1 }}>
                <Mensagem tela={tela} />
              </View>
            </Rodape>
          ) : undefined
        }
        data={linhas}
        keyExtractor={chaveDaLinha}
        ListHeaderComponent={
          <Cabecalho
            tela={tela}
            filtros={filtros}
            total={linhas.length}
            aoCriarModelo={() => abrirEditor()}
            mostraMensagem={!longeDoTopo}
          />
        }
        ListEmptyComponent={
          <ListaVazia
            aba={filtros.aba}
            aoTentar={tela.listas.carga === 0 ? tela.onRefresh : undefined}
            tentando={tela.atualizando}
            semModelos={!modelos.length}
            aoCriarModelo={() => abrirEditor()}
          />
        }
        renderItem={({ item: linha }) => {
          if (linha.tipo === 'modelo') {
            const { modelo } = linha;
            return (
              <CartaoModelo
                modelo={modelo}
                emCurso={emCurso[modelo.id] ?? null}
                aoAgir={(acao) => void acaoModelo(acao, modelo)}
              />
            );
          }
          if (linha.tipo === 'servico') {
            const { item } = linha;
            return (
              <CartaoServico
                item={item}
                exigencias={exigencias}
                modelos={modelos}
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
              aoAbrir={() => setAberto({ ficha: { tipo: 'abrir', fichaId: ficha.id } })}
            />
          );
        }}
      />
      <FichaAvaliacaoModal
        visible={abertura !== null}
        sessao={tela.sessao}
        abertura={abertura}
        profissionais={profissionais}
        servicosCatalogo={servicos}
        onClose={(alterou) => {
          fechar();
          if (alterou) void tela.recarregar();
        }}
      />
      <EditorModelo
        inicial={aberto && 'editor' in aberto ? aberto.editor : null}
        sessao={tela.sessao}
        aoFechar={fechar}
        aoSalvar={() => {
          fechar();
          tela.setMensagem({ texto: 'Modelo salvo.', tipo: 'ok' });
          void tela.recarregar();
        }}
      />
    </>
  );
}

function chaveDaLinha(linha: Linha): string {
  if (linha.tipo === 'modelo') return `modelo-${linha.modelo.id}`;
  return linha.tipo === 'servico' ? `servico-${linha.item.servico_id}` : `ficha-${linha.ficha.id}`;
}
