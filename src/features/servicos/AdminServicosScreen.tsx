/*
 * Lists the services under a header with categories and filters, and opens the detail and both
 * editors in one Janela. useTelaServicos supplies the loaded data and the actions, useExclusoes
 * the deletions. Cards and header report an action by name, and two functions here turn it into a
 * deletion, a filter change or a new value for aberto. An edit reads from the server before its
 * editor opens and hands what it read to carga, which the list is drawn from.
 */
import { useDeferredValue, useState } from 'react';

import type { Lido } from '@/components/tela/useAcoesPainel';
import { lerDaLista } from '@/components/tela/naLista';
import { EsperaPainel, TelaPainelLista } from '@/components/tela/TelaPainel';
import { contar } from '@/lib/texto';
import { useHoje } from '@/lib/useHoje';
import { listarCategoriasAdminMobile, type CategoriaServico, type Servico } from '@/services/admin/catalogo';
import { ehPersonalizavel } from '@/services/precoServico';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Janela } from '@/ui/janelas/Janela';
import { Pilha } from '@/ui/pagina/Pilha';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { Cabecalho } from './Cabecalho';
import { CartaoServico, type AcaoServico } from './CartaoServico';
import type { AcaoCategoria } from './categorias/CartaoCategoria';
import { EditorCategoria } from './categorias/EditorCategoria';
import { DetalheServico } from './DetalheServico';
import { EditorServico } from './editor/EditorServico';
import { lerParaEditar } from './editor/lerParaEditar';
import { rascunhoNovo, type RascunhoServico } from './editor/rascunho';
import { filtrarServicos, SEM_FILTROS, type FiltrosServicos } from './lista';
import { linhaProfissionais } from './servico';
import { chaveCategoria, chaveServico, useExclusoes } from './useExclusoes';
import { useTelaServicos } from './useTelaServicos';

/**
 * tipo decides which window is drawn. A null servico or categoria means a new one is being
 * created.
 */
type Aberto =
  | { tipo: 'detalhe'; servico: Servico }
  | { tipo: 'servico'; servico: Servico | null; inicial: RascunhoServico }
  | { tipo: 'categoria'; categoria: Lido<CategoriaServico> | null };

const FALHA_OPCOES = {
  titulo: 'Erro ao carregar personalizações',
  mensagem: 'Não foi possível carregar as configurações deste serviço.',
};

/**
 * "as const" keeps the names as literals instead of widening them to string. EsperaPainel gets
 * this as it is; the loaded list adds its status.
 */
const HERO = {
  selo: 'CATÁLOGO',
  iconeSelo: 'briefcase',
  titulo: 'Serviços e Categorias',
  ladrilhos: ['pente', 'tesoura', 'espelho'],
  rotuloAtualizar: 'Atualizar serviços',
  statusAtualizando: 'Atualizando catálogo...',
} as const;

export default function AdminServicosScreen() {
  const tela = useTelaServicos();
  const { carga, acoes } = tela;
  const { acesso, dados } = carga;
  const { excluirServico, excluirCategoria } = useExclusoes(tela);
  const aberto = useAbertura<Aberto>();
  const hoje = useHoje();
  const [filtros, setFiltros] = useState<FiltrosServicos>(SEM_FILTROS);
  // The list follows a moment behind the typing.
  const procurados = useDeferredValue(filtros);

  // The hooks stay above this return, since React needs the same ones at each render. Below it
  // dados and acesso are known to be there.
  if (!dados || !acesso) return <EsperaPainel carga={carga} hero={HERO} />;

  const { slug, token } = acesso;
  const filtrar = (campos: Partial<FiltrosServicos>) => setFiltros((antes) => ({ ...antes, ...campos }));
  const abrirCadastroCategoria = () => aberto.abrir({ tipo: 'categoria', categoria: null });
  // Called without a category it takes the first one. With none, Number(undefined) is NaN and
  // becomes null. The header calls it through an arrow, so no argument of the key can land in
  // categoria.
  const abrirCadastroServico = (categoria = Number(dados.categorias[0]?.id) || null) =>
    aberto.abrir({ tipo: 'servico', servico: null, inicial: rascunhoNovo(categoria) });

  // The key is the one acoes.qual is asked for when the card and the detail are drawn. Only a
  // service that ehPersonalizavel accepts gets the failure text about its options.
  const editarServico = (listado: Servico) =>
    void acoes.abrirLido(
      chaveServico(listado.id),
      () => lerParaEditar(acesso, listado, (lidos) => carga.trocar((antes) => ({ ...antes, ...lidos }))),
      (lido) => aberto.abrir({ tipo: 'servico', ...lido }),
      ehPersonalizavel(listado) ? { falha: FALHA_OPCOES } : {},
    );
  // The list read on the way replaces the categories in carga, so the header and the editor start
  // from the same data.
  const editarCategoria = ({ id }: CategoriaServico) =>
    void acoes.abrirLido(
      chaveCategoria(id),
      () =>
        lerDaLista(
          id,
          () => listarCategoriasAdminMobile(slug, token),
          (categorias) => carga.trocar((antes) => ({ ...antes, categorias })),
        ),
      (categoria) => aberto.abrir({ tipo: 'categoria', categoria }),
    );

  // The last branch takes whatever isn't 'excluir' or 'ver', so a new action would open the editor
  // until it has a branch.
  function agirNoServico(acao: AcaoServico, servico: Servico) {
    if (acao === 'excluir') excluirServico(servico);
    else if (acao === 'ver') aberto.abrir({ tipo: 'detalhe', servico });
    else editarServico(servico);
  }
  // Here the last branch deletes: a new AcaoCategoria has to get its own branch before it.
  function agirNaCategoria(acao: AcaoCategoria, categoria: CategoriaServico) {
    const id = Number(categoria.id);
    // The active category, chosen again, clears the filter: with 7 active, 7 gives null and 9
    // gives 9.
    if (acao === 'filtrar') filtrar({ categoria: filtros.categoria === id ? null : id });
    else if (acao === 'servico') abrirCadastroServico(id);
    else if (acao === 'editar') editarCategoria(categoria);
    else excluirCategoria(categoria);
  }

  // Uses the deferred filters while the header shows the current ones. The total comes from this
  // same list, so the two agree even while they trail the typing.
  const servicos = filtrarServicos(dados.servicos, procurados, hoje);
  // A service without an id takes its key from its position, such as 'sem-id-2' at index 2. The
  // status counts the whole catalogue, the header's total only what passed the filters.
  return (
    <>
      <TelaPainelLista<Servico>
        carga={carga}
        hero={{
          ...HERO,
          status: `${contar(dados.servicos.length, 'serviço')} · ${contar(dados.categorias.length, 'categoria')}`,
          iconeStatus: 'checkmark-circle',
        }}
        cabecalho={
          <Cabecalho
            dados={dados}
            atualizando={carga.carregando}
            filtros={filtros}
            filtrar={filtrar}
            total={servicos.length}
            aoCriarServico={() => abrirCadastroServico()}
            aoCriarCategoria={abrirCadastroCategoria}
            emCurso={({ id }) => acoes.qual(chaveCategoria(id))}
            aoAgir={agirNaCategoria}
          />
        }
        data={servicos}
        keyExtractor={({ id }, i) => String(id || `sem-id-${i}`)}
        ListEmptyComponent={
          <Pilha>
            <EstadoVazio icone="search" titulo="Nenhum serviço encontrado com esses filtros." />
          </Pilha>
        }
        renderItem={({ item: servico }) => (
          <CartaoServico
            servico={servico}
            profissionais={linhaProfissionais(servico, dados.profissionais)}
            hoje={hoje}
            emCurso={acoes.qual(chaveServico(servico.id))}
            aoAgir={agirNoServico}
          />
        )}
      />
      <Janela de={aberto}>
        {(valor, janela) => {
          const comum = { ...janela, dados, acesso, acoes, carga };
          switch (valor.tipo) {
            // Editing doesn't close the detail: it stays while the service is read, and the editor
            // is then opened through the same aberto.
            case 'detalhe':
              return (
                <DetalheServico
                  {...janela}
                  servico={valor.servico}
                  profissionais={linhaProfissionais(valor.servico, dados.profissionais)}
                  hoje={hoje}
                  emCurso={acoes.qual(chaveServico(valor.servico.id))}
                  aoEditar={() => editarServico(valor.servico)}
                  aoExcluir={() => {
                    // Closed first, so the detail doesn't stay open on a service that is being
                    // deleted.
                    janela.aoFechar();
                    excluirServico(valor.servico);
                  }}
                />
              );
            case 'servico':
              return <EditorServico {...comum} servico={valor.servico} inicial={valor.inicial} />;
            case 'categoria':
              return <EditorCategoria {...comum} categoria={valor.categoria} />;
          }
        }}
      </Janela>
    </>
  );
}
