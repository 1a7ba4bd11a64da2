/*
 * The companies tab: a list with search, status and partner filters, plus the windows for seeing,
 * creating and deleting a company. The loaded list is indexed and filtered again on each render,
 * so only the filters and the open windows are kept as state. Windows open in two ways: a tap on a
 * card uses the single detail window, while requests from other parts of the app pile up in their
 * own list and are drawn above it. Both ways end in the same clean-up when a company is deleted.
 */
import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { contar } from '@/lib/texto';
import { Busca } from '@/ui/campos/Busca';
import { Chips } from '@/ui/escolhas/Chips';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';
import { ResumoLista } from '@/ui/pagina/ResumoLista';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { useDono, type PropsAba } from '../contexto';
import { EstadoLista, mensagemDaLista } from '../EstadoLista';
import { AbaNaFrente, JanelaAba } from '../JanelaAba';
import { TelaAbaLista } from '../TelaAba';
import { useEmpresas, useNovidades } from '../useEmpresas';
import { usePedido } from '../usePedido';
import { CartaoEmpresa } from './CartaoEmpresa';
import { DetalheEmpresaFolha } from './DetalheEmpresaFolha';
import { filtrar, indexar, opcoesParceiro, opcoesStatus, SEM_FILTROS } from './filtros';
import { NovaEmpresaFolha } from './nova/NovaEmpresaFolha';

/** The platform's customers: found by name, state or partner, and opened from here. */
export function EmpresasAba({ ativa }: PropsAba) {
  const { parceiros, carregandoParceiros, recarregarResumo, marcarExcluida } = useDono();
  const carga = useEmpresas();
  useNovidades(ativa, carga.carregadoEm, carga.recarregar);
  const [filtros, setFiltros] = useState(SEM_FILTROS);
  const detalhe = useAbertura<number>();
  const nova = useAbertura();
  // Requests in order of arrival, each with the chave it came with as its React key. Only a repeat
  // of the last id is dropped: 5, 5 leaves one window, while 5, 8, 5 leaves three.
  const [pedidas, setPedidas] = useState<readonly { id: number; chave: number }[]>([]);
  usePedido('empresas', ativa, ({ chave, filtroStatus, abrir, empresaId }) => {
    // Only the status is replaced; the search text and the partner already chosen stay and go on
    // narrowing the list.
    if (filtroStatus) setFiltros((antes) => ({ ...antes, status: filtroStatus }));
    if (abrir === 'nova-empresa') nova.abrirSeLivre(true);
    // A double tap asks for it twice.
    if (empresaId)
      setPedidas((antes) => (antes.at(-1)?.id === empresaId ? antes : [...antes, { id: empresaId, chave }]));
  });

  const { dados } = carga;
  const empresas = dados ?? [];
  const indice = indexar(empresas);
  const porParceiro = opcoesParceiro(parceiros);
  // Who isn't a partner any more narrows nothing.
  const parceiro = porParceiro.some(({ valor }) => valor === filtros.parceiro) ? filtros.parceiro : 'todos';
  const mostradas = filtrar(indice, { ...filtros, parceiro });
  // Merges into the latest filters, so changing one of them can't bring back an older value of
  // another.
  const mudar = (mudanca: Partial<typeof filtros>) => setFiltros((antes) => ({ ...antes, ...mudanca }));
  // List and summary are read at the same time, but the caller gets only the list's result. With
  // Promise.all a rejection of either one rejects the whole call.
  const recarregarTudo = async () => {
    const [lista] = await Promise.all([carga.recarregar(), recarregarResumo()]);
    return lista;
  };
  // Shared by both kinds of detail window. The company leaves the screen at once through the mark
  // and the local filter, and the reload that follows isn't waited for.
  const tirarExcluida = (id: number) => {
    // Closes the detail only if it shows the deleted company: deleting 7 from a requested window
    // leaves an open 9 where it was.
    detalhe.fecharSe((aberta) => aberta === id);
    marcarExcluida(id);
    carga.trocar((lista) => lista.filter((empresa) => empresa.id !== id));
    void recarregarTudo();
  };

  return (
    <>
      <TelaAbaLista
        kicker="Clientes"
        titulo="Empresas"
        apoio={
          dados
            ? `${contar(empresas.length, 'empresa')} na plataforma`
            : carga.falhou && !carga.carregando
              ? 'Não foi possível carregar'
              : 'Carregando...'
        }
        direita={
          <Tecla
            rotulo="Nova empresa"
            texto="Nova"
            icone="add"
            canto="baixoEsquerda"
            fundo={cores.marinho}
            cor={cores.branco}
            aoTocar={() => nova.abrir(true)}
          />
        }
        data={mostradas}
        keyExtractor={({ id }) => String(id)}
        aoAtualizar={carga.atualizar}
        mensagem={mensagemDaLista(carga)}
        renderItem={({ item }) => <CartaoEmpresa empresa={item} aoAbrir={detalhe.abrir} />}
        cabecalho={
          <View style={estilos.cabecalho}>
            <Pilha>
              <Busca
                dica="Buscar empresa, link, responsável..."
                valor={filtros.busca}
                aoMudar={(busca) => mudar({ busca })}
              />
            </Pilha>
            {empresas.length > 0 ? (
              <Chips
                opcoes={opcoesStatus(empresas)}
                escolhido={filtros.status}
                aoEscolher={(status) => mudar({ status })}
              />
            ) : (
              !dados && <View style={estilos.lugarChips} />
            )}
            {porParceiro.length > 0 ? (
              <Chips
                opcoes={porParceiro}
                escolhido={parceiro}
                aoEscolher={(escolhido) => mudar({ parceiro: escolhido })}
              />
            ) : (
              carregandoParceiros && <View style={estilos.lugarChips} />
            )}
            <EstadoLista carga={carga} linhas={5} />
            {dados && <ResumoLista texto={contar(mostradas.length, 'resultado')} style={estilos.resumo} />}
          </View>
        }
        ListEmptyComponent={
          dados ? (
            <Pilha>
              <EstadoVazio
                icone="business-outline"
                titulo="Nenhuma empresa encontrada"
                texto="Ajuste a busca ou os filtros."
              />
            </Pilha>
          ) : null
        }
      />
      <JanelaAba de={detalhe}>
        {(id, janela) => (
          <DetalheEmpresaFolha {...janela} empresaId={id} aoExcluir={() => tirarExcluida(id)} />
        )}
      </JanelaAba>
      <JanelaAba de={nova}>
        {(_, janela) => <NovaEmpresaFolha {...janela} empresas={dados} aoCriar={recarregarTudo} />}
      </JanelaAba>
      {/* Last: when the tab comes back, so do its windows, in this order. */}
      {pedidas.map(({ id, chave }) => (
        <EmpresaPedida
          key={chave}
          id={id}
          aoExcluir={() => tirarExcluida(id)}
          aoSumir={() => setPedidas((antes) => antes.filter((pedida) => pedida.chave !== chave))}
        />
      ))}
    </>
  );
}

/**
 * aoSumir takes the entry out of the parent's list, which is a later step than closing the window.
 */
interface PropsPedida {
  id: number;
  aoExcluir: () => void;
  aoSumir: () => void;
}

/** A company asked for from elsewhere, above whatever is open: it takes nothing away that is being written. */
function EmpresaPedida({ id, aoExcluir, aoSumir }: PropsPedida) {
  // Deleted ids are shared by the whole area, so several windows asked for the same company all
  // close when one of them deletes it.
  const { excluidas } = useDono();
  const naFrente = useContext(AbaNaFrente);
  const [fechada, setFechada] = useState(false);
  // Whether the window is still wanted, kept apart from whether its tab is in front. Only the
  // first ends it; the second just hides it for a while.
  const aberta = !fechada && !excluidas.includes(id);
  return (
    <DetalheEmpresaFolha
      empresaId={id}
      aoExcluir={aoExcluir}
      visivel={aberta && naFrente}
      aoFechar={() => setFechada(true)}
      aoSumir={() => {
        // Leaving the tab hides the window too. The entry is dropped only if the window was closed
        // or its company deleted; otherwise it stays in the list and shows again when the tab
        // returns.
        if (!aberta) aoSumir();
      }}
    />
  );
}

const estilos = StyleSheet.create({
  cabecalho: { gap: 8, paddingTop: 10 },
  resumo: { paddingTop: 2 },
  lugarChips: { height: 44 },
});
