/*
 * Draws the agenda for the chosen day or for all days, and holds the state of the windows that
 * open over it. The loaded data, the filters and the clock go through montarItens to become the
 * list, whose cards act through one shared set of actions. Those actions either open a window here
 * or go to useStatusDidura, which gets recarregar to read the agenda again. Sobrepostas receives
 * the same openings and actions, so a card and a window start the same operations. The role
 * decides what is offered: a 'generico' user can neither book nor reschedule from here.
 */
import { router } from 'expo-router';
import { useDeferredValue, useEffect, useMemo, useState } from 'react';
import { AppState } from 'react-native';

import type { Lido } from '@/components/tela/useAcoesPainel';
import { abrirLink } from '@/lib/device/links';
import type { Servico } from '@/services/admin/catalogo';
import type { Diduramento } from '@/services/admin/agenda';
import { dialogos } from '@/ui/dialogos/dialogos';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { CartaoAgendamento } from './CartaoAgendamento';
import { CartaoComissao } from './CartaoComissao';
import { Contagens } from './Contagens';
import { FaixaAgendar } from './FaixaAgendar';
import { HeroDidura } from './HeroDidura';
import { ListaDidura } from './ListaDidura';
import { Sobrepostas } from './Sobrepostas';
import type { CargaDidura } from './carregar';
import { lerComissao, mostraComissao } from './comissao';
import type { ContextoDidura, FichaPedida, InicioNovo } from './contexto';
import { criarFaixaDias } from './datasAgenda';
import { servicosLigadosAFichas } from './fichas';
import { montarItens } from './itens';
import { montarLinkWhatsapp } from './mensagens';
import { useAcoesEstaveis } from './useAcoesEstaveis';
import type { useDidura } from './useDidura';
import { useDemora } from './useDemora';
import { useClienteEntregue, type useFiltros } from './useFiltros';
import { useStatusDidura } from './useStatusDidura';

/**
 * Kept outside the component so that missing services are the same array at each render; a new []
 * each time would defeat the memo of the cards.
 */
const SEM_SERVICOS: Servico[] = [];

interface Props {
  hoje: string;
  rota: ReturnType<typeof useFiltros>;
  didura: ReturnType<typeof useDidura>;
  carga: CargaDidura;
}

/** The agenda, once there is a day to show. */
export function Agenda({ hoje, rota, didura, carga }: Props) {
  const { filtros } = rota;
  const { dataDidura, todosOsDias, filtroStatus, filtroProfissionalId } = filtros;
  const { slug, token, papel } = carga;
  const servicos = carga.servicos ?? SEM_SERVICOS;
  const { sessaoFichas, exigenciasFicha, recarregar } = didura;
  const ehAdmin = papel === 'admin';
  const generico = papel === 'generico';
  // Depends on hoje alone, so the range of days is built again when the date turns and not at each
  // render.
  const faixaDias = useMemo(() => criarFaixaDias(hoje), [hoje]);

  const novo = useAbertura<InicioNovo | null>();
  const conclusao = useAbertura<Lido<Diduramento>>();
  const reagendamento = useAbertura<Lido<Diduramento>>();
  const agendamentoDetalhe = useAbertura<Diduramento>();
  const agendamentoPersonalizacao = useAbertura<Diduramento>();
  // Evaluation forms open from the cards and from inside other windows. Only the latter leave an
  // aoFechar here, to be told when the form closes.
  const [ficha, setFicha] = useState<FichaPedida | null>(null);

  const status = useStatusDidura({
    slug,
    token,
    papel,
    recarregar,
    carregadoEm: didura.carregadoEm,
    // The details show the appointment as it was when opened, so they close once that same one
    // changes. Details of another appointment stay open.
    aoAlterar: (id) => agendamentoDetalhe.fecharSe((aberto) => aberto.id === id),
  });

  // No link means there is no usable phone; a link that fails to open is a problem of the device.
  // Each case gets its own message.
  async function abrirWhatsapp(agendamento: Diduramento) {
    const link = montarLinkWhatsapp(agendamento, { dataDidura, todosOsDias, faixaDias });
    if (!link) {
      await dialogos.avisar({
        tipo: 'warning',
        titulo: 'Telefone não informado',
        mensagem: 'Esse cliente não possui telefone válido para WhatsApp.',
      });
    } else if (!(await abrirLink(link))) {
      await dialogos.avisar({
        tipo: 'error',
        titulo: 'Não foi possível abrir',
        mensagem: 'Verifique se o WhatsApp está instalado neste aparelho.',
      });
    }
  }

  // This object goes to each card as a prop. The cards are memoised, so if its identity changed at
  // each render they would all be drawn again.
  const acoes = useAcoesEstaveis({
    verDetalhe: agendamentoDetalhe.abrir,
    verPersonalizacao: agendamentoPersonalizacao.abrir,
    abrirWhatsapp,
    abrirFicha: (agendamento: Diduramento) => {
      // Without a forms session there is nothing to open the form with, so the press does nothing.
      if (sessaoFichas)
        status.abrirFichaDoDiduramento(agendamento, sessaoFichas, exigenciasFicha, (abertura) =>
          setFicha({ abertura }),
        );
    },
    confirmar: status.confirmar,
    cancelar: status.cancelar,
    // The opener is handed over, not called: abrirAgora passes it the appointment for the window
    // to start from. Rescheduling works the same way, but is undefined for 'generico'.
    concluir: (agendamento: Diduramento) => status.abrirAgora('Concluir', agendamento, conclusao.abrir),
    reagendar: generico
      ? undefined
      : (agendamento: Diduramento) => status.abrirAgora('Reagendar', agendamento, reagendamento.abrir),
  });

  const entregue = useClienteEntregue();
  // A client handed over by the route opens a new booking for an admin only. Being a boolean, it
  // keeps the effect below from running again when entregue is merely a new object.
  const temEntrega = entregue !== null && ehAdmin;
  useEffect(() => {
    if (!temEntrega) return;
    // She may have been registered a moment ago: her record is chosen when it comes.
    novo.abrir({ ...entregue, semCadastro: !didura.clientesDeAgora() });
    // Not awaited: the window is already open with the name and phone that came along, and the
    // client list catches up behind it.
    void didura.atualizarClientes();
    router.setParams({
      clienteId: '',
      clienteNome: '',
      clienteTelefone: '',
      clienteDataNascimento: '',
      novo: '',
    });
    // Once for each client handed over: clearing the parameters ends it.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [temEntrega]);

  // Opens the booking window at once and lets both reloads finish in the background. The agenda is
  // not asked for again while a reading is already under way.
  const abrirNovoDiduramento = () => {
    void didura.atualizarClientes();
    // The agenda stays open all day: services and prices follow as soon as they have come.
    if (!didura.carregando) void recarregar();
    // Null means that no client was handed over, unlike the opening from the route above.
    novo.abrir(null);
  };

  const contexto: ContextoDidura = {
    ...carga,
    exigenciasFicha,
    clientes: didura.clientes,
    estadoClientes: didura.estadoClientes,
    relerClientes: didura.relerClientes,
    hoje,
    dataDidura,
    todosOsDias,
    sessaoFichas,
    recarregar,
    // When there is no forms session, aoFechar is not called either: the caller must not wait for
    // it.
    abrirFicha: (abertura, aoFechar) => {
      if (sessaoFichas) setFicha({ abertura, aoFechar });
    },
    atualizarStatus: status.executarAtualizacaoStatus,
    marcarOcupado: status.marcarOcupado,
  };

  // Typing comes first: the list follows as soon as it can.
  const buscaDidura = useDeferredValue(filtros.buscaDidura);
  const { falhouDia } = didura;
  /** What the clock has moved while the app was away moves as it comes back, not when the agenda has been read. */
  const [voltas, setVoltas] = useState(0);
  // Each return to the foreground adds one to voltas. The number itself is not used; as a
  // dependency of the list below it makes montarItens run again with the present time.
  useEffect(() => {
    const escuta = AppState.addEventListener('change', (estado) => {
      if (estado === 'active') setVoltas((antes) => antes + 1);
    });
    // Without this, the listener would outlive the screen and go on setting its state.
    return () => escuta.remove();
  }, []);
  // The filters are listed one by one instead of as the filtros object, so the list is built again
  // only when one of these values differs. The search text is the deferred one, not what is being
  // typed.
  const lista = useMemo(
    () =>
      montarItens({
        carga,
        filtros: { dataDidura, todosOsDias, filtroStatus, filtroProfissionalId, buscaDidura },
        hoje,
        falhouDia,
      }),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it only asks for the time again
    [
      carga,
      dataDidura,
      todosOsDias,
      filtroStatus,
      filtroProfissionalId,
      buscaDidura,
      hoje,
      falhouDia,
      voltas,
    ],
  );
  // Reduced to a boolean so that a renewed session object doesn't rebuild the set of services,
  // which would redraw each card.
  const comFichas = sessaoFichas !== null;
  const servicosFichas = useMemo(
    () => (comFichas ? servicosLigadosAFichas(exigenciasFicha) : null),
    [comFichas, exigenciasFicha],
  );
  const atualizando = useDemora(didura.carregando);
  // Where reading them again has failed, nothing is on its way.
  const deAntes = didura.deOutroDia && (didura.carregando || 'parado');

  // Cards of the day's own list are held back while they still show another day: ocupado is true
  // during the reading and 'parado' once it has stopped without bringing the new day. An operation
  // under way on the card itself takes precedence over both.
  return (
    <>
      <ListaDidura
        hero={
          <HeroDidura
            usuario={carga.usuario}
            status={lista.status}
            carregando={atualizando}
            aoAtualizar={didura.atualizar}
          />
        }
        cabecalho={
          <>
            <Contagens indicadores={falhouDia ? null : lista.indicadores} />
            {papel === 'profissional' && mostraComissao(carga.usuario, carga.resumoComissao) && (
              <CartaoComissao
                comissao={carga.resumoComissao && lerComissao(carga.resumoComissao)}
                carregando={atualizando}
              />
            )}
            {!generico && (
              <FaixaAgendar ehProfissional={papel === 'profissional'} aoAgendar={abrirNovoDiduramento} />
            )}
          </>
        }
        itens={lista.itens}
        ordem={lista.ordem}
        indiceLista={lista.indiceLista}
        desenharCartao={({ agendamento, doDia }) => (
          <CartaoAgendamento
            agendamento={agendamento}
            dataDidura={dataDidura}
            servicos={servicos}
            servicosFichas={servicosFichas}
            acoes={acoes}
            proximo={agendamento.id === lista.proximoId}
            ocupado={status.ocupado(agendamento.id) || (doDia && deAntes)}
            abrindoFicha={status.abrindoFicha(agendamento.id)}
          />
        )}
        deOutroDia={didura.deOutroDia}
        filtros={filtros}
        hoje={hoje}
        aoFiltrar={(evento) => rota.mudar(evento, ehAdmin)}
        comAtalhos={!generico}
        profissionais={ehAdmin ? carga.profissionais : null}
        atualizando={atualizando}
        mensagem={didura.mensagem}
        aoFecharMensagem={didura.fecharMensagem}
        falhouDia={falhouDia}
        recarregar={didura.atualizar}
        aoPuxar={didura.atualizarTudo}
      />
      <Sobrepostas
        contexto={contexto}
        faixaDias={faixaDias}
        acoes={acoes}
        ocupado={status.ocupado}
        novo={novo}
        atualizarClientes={didura.atualizarClientes}
        conclusao={conclusao}
        reagendamento={reagendamento}
        agendamentoDetalhe={agendamentoDetalhe}
        agendamentoPersonalizacao={agendamentoPersonalizacao}
        ficha={ficha}
        aoFecharFicha={(mudou) => {
          // The window goes first, then whoever asked for the form hears whether something
          // changed. ficha is still this render's value, so clearing the state doesn't lose the
          // callback.
          setFicha(null);
          ficha?.aoFechar?.(mudou);
        }}
      />
    </>
  );
}
