/*
 * Loads the overdue companies and lists them with totals, filters and a selection to charge. The
 * filters, the rows and the ids that can be ticked are worked out from the loaded data on each
 * draw; state holds only the ticked ids, the requested filter and the data last seen. The
 * selection spans filters and is trimmed when new data arrives. A charge leaves through
 * `aoCobrar`, from a single card or from the bar at the foot.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { alternar, comoLista, numeroSeguro } from '@/lib/valores';
import {
  buscarInadimplentesDono,
  type EmpresaInadimplente,
  type ResumoInadimplencia,
} from '@/services/dono/mensagens';
import { Chips } from '@/ui/escolhas/Chips';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { useEstreita } from '@/ui/larguras';
import { Marcador } from '@/ui/campos/Marcador';
import { Nota } from '@/ui/pagina/Nota';
import { Pilha } from '@/ui/pagina/Pilha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { useDono, whatsappDesconectado } from '../contexto';
import { EstadoLista, mensagemDaLista } from '../EstadoLista';
import { TelaAbaLista } from '../TelaAba';
import { useAoVoltar } from '../useEmpresas';
import { useCargaDono } from '../useCargaDono';
import { BarraSelecao } from './BarraSelecao';
import { CartaoInadimplente } from './CartaoInadimplente';
import { alternarTodas, comWhatsapp, filtrar, filtrosDe, TODAS, todasEscolhidas } from './inadimplentes';
import type { PropsVisao } from '../visoes';
import { useModelos } from './useModelos';

interface Props extends PropsVisao {
  ativa: boolean;
  aoCobrar: (ids: number[]) => void;
}

/** The companies whose fees are overdue, and whom to remind. */
export function Inadimplentes({ ativa, cabeca, visoes, aoCobrar }: Props) {
  const { recarregarResumo } = useDono();
  const { cobranca, insistir } = useModelos();
  const carga = useCargaDono({
    chave: ['dono-inadimplentes'],
    falha: 'Erro ao carregar inadimplentes.',
    // Each load also calls `insistir` on the message models, whose collection text the cards use
    // for the personal WhatsApp link. It isn't awaited, so the list doesn't wait for it.
    carregar: (token) => {
      insistir();
      return buscarInadimplentesDono(token);
    },
  });
  useAoVoltar(ativa, carga.recarregar);

  const lista = comoLista<EmpresaInadimplente>(carga.dados?.empresas);
  const [escolhidas, setEscolhidas] = useState<readonly number[]>([]);
  const [pedido, setFiltro] = useState(TODAS);
  const filtros = filtrosDe(lista);
  // The requested filter holds only while the data still offers it. If 'vencida' was picked and
  // the last such company pays, its chip goes and all companies show; `pedido` keeps the choice,
  // so it applies again if the chip returns.
  const filtro = filtros.some(({ valor }) => valor === pedido) ? pedido : TODAS;
  const mostradas = filtrar(lista, filtro);
  // The "select all" box works on these ids alone: companies that pass the current filter and have
  // a valid WhatsApp.
  const elegiveis = comWhatsapp(mostradas);

  // Who has paid meanwhile, or lost the number, can't be charged any more.
  const [lida, setLida] = useState(carga.dados);
  // Setting state while drawing makes React draw again before the children, so old ticks never
  // show beside new data. `lida` has to be updated here, or the condition would stay true and
  // loop. The check runs against the whole list, not the filtered rows, so ticks hidden by a
  // filter survive.
  if (carga.dados !== lida) {
    setLida(carga.dados);
    const alcancaveis = comWhatsapp(lista);
    setEscolhidas((antes) => antes.filter((id) => alcancaveis.includes(id)));
  }

  // Starts from the latest selection, so two quick presses both count.
  const escolher = (id: number) => setEscolhidas((antes) => alternar(antes, id));
  // The foot counts and charges every tick, also those the filter hides: with 5 ticked and 2 in
  // view, it says 5 and sends 5. The empty state waits for `carga.dados`, as a list still loading
  // or failed must not claim that all fees are paid.
  return (
    <TelaAbaLista
      {...cabeca}
      data={mostradas}
      keyExtractor={({ empresa_id }) => String(empresa_id)}
      aoAtualizar={() => Promise.all([carga.atualizar(), recarregarResumo()])}
      mensagem={mensagemDaLista(carga)}
      renderItem={({ item }) => (
        <CartaoInadimplente
          empresa={item}
          escolhida={escolhidas.includes(item.empresa_id)}
          modelo={cobranca}
          aoEscolher={escolher}
          aoCobrar={aoCobrar}
        />
      )}
      cabecalho={
        <View style={estilos.cabecalho}>
          {visoes}
          <Resumo resumo={carga.dados?.resumo} />
          <SemConexao />
          {lista.length > 0 && (
            <View>
              <Chips opcoes={filtros} escolhido={filtro} aoEscolher={setFiltro} />
              <Marcador
                texto={
                  todasEscolhidas(escolhidas, elegiveis)
                    ? 'Desmarcar todas'
                    : `Selecionar todas com WhatsApp (${elegiveis.length})`
                }
                marcado={todasEscolhidas(escolhidas, elegiveis)}
                aoMudar={() => setEscolhidas((antes) => alternarTodas(antes, elegiveis))}
                style={estilos.todas}
              />
            </View>
          )}
          <EstadoLista carga={carga} />
        </View>
      }
      ListEmptyComponent={
        carga.dados ? (
          <Pilha>
            <EstadoVazio
              icone="shield-checkmark-outline"
              titulo="Nenhuma empresa inadimplente"
              texto="Todas as mensalidades estão em dia."
            />
          </Pilha>
        ) : null
      }
      rodape={
        escolhidas.length > 0 && (
          <BarraSelecao
            quantas={escolhidas.length}
            aoLimpar={() => setEscolhidas([])}
            aoCobrar={() => aoCobrar([...escolhidas])}
          />
        )
      }
    />
  );
}

/**
 * Until the totals arrive each figure is a dash. The fallback is `??`, not `||`, so a real count
 * of 0 shows as 0.
 */
function Resumo({ resumo }: { resumo: ResumoInadimplencia | null | undefined }) {
  const estreita = useEstreita();
  const figuras = [
    ['Inadimplentes', resumo && numeroSeguro(resumo.total), resumo && cores.textoErro],
    ['Em atraso', resumo && formatarMoeda(numeroSeguro(resumo.valor_em_atraso))],
    ['Sem WhatsApp', resumo && numeroSeguro(resumo.sem_whatsapp)],
  ] as const;
  return (
    <Pilha style={estilos.resumo}>
      {figuras.map(([rotulo, valor, cor]) => (
        <View key={rotulo} style={rotulo === 'Em atraso' && [estilos.larga, !estreita && estilos.afastada]}>
          <Texto papel="pilula">{rotulo}</Texto>
          <Texto papel="tituloSecao" cor={cor || undefined} encolher>
            {valor ?? '–'}
          </Texto>
        </View>
      ))}
    </Pilha>
  );
}

/**
 * Only a notice: the list below stays usable, since a card's personal WhatsApp key doesn't need
 * the platform's connection.
 */
function SemConexao() {
  const { whatsapp, irPara } = useDono();
  if (!whatsappDesconectado(whatsapp)) return null;
  return (
    <Pilha>
      <Nota
        tipo="warning"
        icone="logo-whatsapp"
        titulo="Conecte o WhatsApp da plataforma"
        texto="Para cobrar em lote pelo sistema. Sem ele, use o botão do seu WhatsApp em cada empresa."
        acao={{ texto: 'Conectar agora', aoTocar: () => irPara({ aba: 'mais', abrir: 'whatsapp' }) }}
      />
    </Pilha>
  );
}

const estilos = StyleSheet.create({
  cabecalho: { gap: 10, paddingTop: 8, paddingBottom: 4 },
  resumo: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  larga: { flex: 1 },
  afastada: { paddingLeft: '8%' },
  todas: { marginHorizontal: 28, alignSelf: 'flex-start' },
});
