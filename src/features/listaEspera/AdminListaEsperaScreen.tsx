/*
 * Draws the admin screen of the waiting list: a summary on top, three tabs below it, and a window
 * to add or edit a request. What was read from the server arrives through useListaEspera, while
 * the tab, the search text and the service filter live here as local state. Each render derives
 * the visible rows from those, so nothing filtered is stored. One list serves all the tabs: the
 * queue and the history fill its rows, and the settings are drawn in its header over an empty
 * list. Cards and settings receive the same tela object, so they share its actions and busy state.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { Lido } from '@/components/tela/useAcoesPainel';
import { EsperaPainel, TelaPainelLista } from '@/components/tela/TelaPainel';
import { useAba } from '@/components/tela/useAba';
import { comoLista, paraBoolean } from '@/lib/valores';
import type { PedidoListaEspera } from '@/services/listaEspera';
import { Botao } from '@/ui/teclas/Botao';
import { CartaoAviso } from '@/ui/pagina/CartaoAviso';
import { Contagens } from '@/ui/pagina/Contagens';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Janela } from '@/ui/janelas/Janela';
import { Pilha } from '@/ui/pagina/Pilha';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { CartaoHistorico } from './CartaoHistorico';
import { CartaoPedido } from './CartaoPedido';
import { Configurar } from './Configurar';
import { EditorPedido } from './editor/EditorPedido';
import { filtrarFila, servicosDaFila } from './fila';
import { FiltrosFila } from './FiltrosFila';
import { useListaEspera } from './useListaEspera';

/**
 * The const assertion keeps each valor a literal, which lets the tab type below be read from this
 * list: a tab added here widens Aba without a second edit.
 */
const ABAS = [
  { valor: 'fila', texto: 'Fila' },
  { valor: 'historico', texto: 'Histórico' },
  { valor: 'config', texto: 'Configurar' },
] as const;
type Aba = (typeof ABAS)[number]['valor'];

/**
 * The part of the hero that doesn't depend on the settings. It stands outside the component
 * because the waiting panel shows it before there is data, and the loaded screen spreads it and
 * adds the status.
 */
const HERO = {
  selo: 'LISTA DE ESPERA',
  iconeSelo: 'hourglass',
  titulo: 'Lista de Espera',
  ladrilhos: ['calendario', 'listras', 'espelho'],
  rotuloAtualizar: 'Atualizar',
  statusAtualizando: 'Atualizando…',
  soAoPedir: true,
} as const;

/** Who waits for a time, what is on offer right now, and the rules that the queue runs by. */
export default function AdminListaEsperaScreen() {
  const tela = useListaEspera();
  const [aba, setAba] = useAba<Aba>('fila');
  const [busca, setBusca] = useState('');
  // Null means no service filter; a number keeps only the requests for that service.
  const [servicoId, setServicoId] = useState<number | null>(null);
  // Opened with null for a new request, or with a request that was read for editing.
  const editor = useAbertura<Lido<PedidoListaEspera> | null>();
  const { carga, acoes, config } = tela;
  const { dados, acesso } = carga;

  // Runs before the early return below, so dados may still be missing here.
  const fila = comoLista(dados?.painel.fila);
  // Taken from the whole queue and not from the filtered rows, so typing in the search can't make
  // a service's chip vanish.
  const servicos = servicosDaFila(fila);
  // The last one who waited for it has left, and its chip with him.
  if (dados && servicoId !== null && !servicos.some(({ valor }) => valor === servicoId)) setServicoId(null);

  // Stands after the hooks, which must run in the same order on every render. Past this line both
  // dados and acesso are known to be there.
  if (!dados || !acesso) return <EsperaPainel carga={carga} hero={HERO} />;

  const resumo = dados.painel.resumo ?? {};
  // Only the queue is filtered. With search 'ana' and service 3, the queue tab shows what
  // filtrarFila leaves of it, while the history tab ignores both, and the settings tab gets an
  // empty array so that just the header is drawn.
  const linhas =
    aba === 'fila'
      ? filtrarFila(fila, { busca, servicoId })
      : aba === 'historico'
        ? comoLista(dados.painel.historico)
        : [];

  // The row key carries the tab because one list shows both kinds of request: id 7 is 'fila-7' in
  // one tab and 'historico-7' in the other, so a card of one kind is never taken for the other. A
  // reservation time that is missing or not a number becomes 0, which makes the offer box leave
  // out its comb. For editing, the window's opener is handed to abrirPedido, which decides when
  // and with what to call it.
  return (
    <>
      <TelaPainelLista<PedidoListaEspera>
        carga={carga}
        hero={{
          ...HERO,
          status: config?.ativo ? 'Ativa · ofertas automáticas' : 'Desligada',
          iconeStatus: config?.ativo ? 'checkmark-circle' : 'pause-circle',
          corStatus: config?.ativo ? undefined : tons.ambar.texto,
          corIconeStatus: config?.ativo ? undefined : tons.ambar.texto,
        }}
        cabecalho={
          <View style={{ gap: 12, paddingBottom: 12 }}>
            <Pilha espacamento={12}>
              <Botao
                icone="person-add-outline"
                texto="Incluir cliente na fila"
                aoTocar={() => editor.abrir(null)}
              />
              {!paraBoolean(config?.ativo, true) && (
                <CartaoAviso
                  icone="pause"
                  titulo="A lista de espera está desligada"
                  texto="Toque para ativar. Enquanto desligada, nenhuma vaga é oferecida."
                  aoTocar={() => setAba('config')}
                />
              )}
            </Pilha>
            <Contagens
              destaque
              itens={[
                { rotulo: 'Na fila', valor: resumo.na_fila ?? 0, dica: 'aguardando vaga' },
                {
                  rotulo: 'Ofertas agora',
                  valor: resumo.ofertas_em_andamento ?? 0,
                  dica: 'horários reservados',
                  tom: 'ciano',
                },
                {
                  rotulo: 'Encaixados',
                  valor: resumo.encaixados_30d ?? 0,
                  dica: 'últimos 30 dias',
                  tom: 'verde',
                },
                {
                  rotulo: 'Sem resposta',
                  valor: resumo.ofertas_sem_resposta_30d ?? 0,
                  dica: 'ofertas expiradas (30d)',
                  tom: 'ambar',
                },
              ]}
              style={{ paddingTop: 0 }}
            />
            <Pilha>
              <Segmentos opcoes={ABAS} escolhido={aba} aoEscolher={setAba} />
            </Pilha>
            {aba === 'fila' && (
              <FiltrosFila
                busca={busca}
                aoBuscar={setBusca}
                servicos={servicos}
                servicoId={servicoId}
                aoFiltrar={setServicoId}
                procurando={acoes.ocupado('fila')}
                salvando={tela.salvando}
                aoProcurar={() => void tela.procurarVagasAgora()}
              />
            )}
            {aba === 'historico' && (
              <Pilha>
                <Texto papel="apoio">Pedidos encerrados nos últimos 30 dias.</Texto>
              </Pilha>
            )}
            {aba === 'config' && <Configurar tela={tela} />}
          </View>
        }
        data={linhas}
        keyExtractor={({ id }) => `${aba}-${id}`}
        ListEmptyComponent={aba === 'config' ? null : <Vazia aba={aba} semFila={!fila.length} />}
        renderItem={({ item }) =>
          aba === 'historico' ? (
            <CartaoHistorico pedido={item} slug={acesso.slug} />
          ) : (
            <CartaoPedido
              pedido={item}
              slug={acesso.slug}
              lidoEm={dados.lidoEm}
              reservaMinutos={Number(dados.config?.tempo_reserva_minutos) || 0}
              tela={tela}
              aoEditar={() => void tela.abrirPedido(item, editor.abrir)}
            />
          )
        }
      />
      <Janela de={editor}>
        {(pedido, janela) => (
          <EditorPedido {...janela} pedido={pedido} acesso={acesso} dados={dados} acoes={acoes} />
        )}
      </Janela>
    </>
  );
}

/**
 * What stands in place of the rows. semFila is measured on the unfiltered queue, so with five
 * people waiting and a search that matches none, the text says that no request was found and not
 * that the queue is empty.
 */
function Vazia({ aba, semFila }: { aba: Aba; semFila: boolean }) {
  // The history has no filters, so a single message covers it.
  if (aba === 'historico') {
    return (
      <Pilha>
        <EstadoVazio icone="time-outline" titulo="Nada por aqui ainda." />
      </Pilha>
    );
  }
  return (
    <Pilha>
      <EstadoVazio
        icone={semFila ? 'hourglass-outline' : 'search'}
        titulo={semFila ? 'A fila está vazia.' : 'Nenhum pedido encontrado.'}
        texto="Clientes entram pelo site quando não encontram horário, ou você inclui pelo botão acima."
      />
    </Pilha>
  );
}
