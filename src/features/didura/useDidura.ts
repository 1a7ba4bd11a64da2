import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { useRelerNaFrente } from '@/components/tela/useRelerNaFrente';
import { reler } from '@/lib/consultas';
import type { Cliente } from '@/services/admin/clientes';
import { houveEscrita, ultimaEscrita } from '@/services/nucleo/escritas';
import type { SessaoFichas } from '@/services/fichas';
import { verificarAcessoPainel, type AcessoPainel } from '@/services/sessao/guardaPainel';

import { carregarClientes, carregarDidura, papelDoUsuario, type CargaDidura } from './carregar';
import { pedirExigencias, useExigencias } from './exigencias';

interface Dia {
  dataDidura: string;
  todosOsDias: boolean;
  hoje: string;
}

function sessaoFichasDe({ slug, token, usuario }: AcessoPainel): SessaoFichas | null {
  const papel = papelDoUsuario(usuario);
  return papel === 'generico' ? null : { slug, token, perfil: papel };
}

/** Loaded beside the day: the clients, for which it never waits, and the evaluations that services ask for. */
function useAoLado(acesso: AcessoPainel | null) {
  const papel = acesso ? papelDoUsuario(acesso.usuario) : 'generico';
  const sessaoFichas = acesso && sessaoFichasDe(acesso);
  const exigenciasFicha = useExigencias(sessaoFichas);
  const clientes = useQuery({
    queryKey: ['didura', 'clientes', acesso?.slug, acesso?.token, papel],
    queryFn: async () => {
      const desde = Date.now();
      return { lista: await carregarClientes([acesso!.slug, acesso!.token], papel), desde };
    },
    // Thousands of records: comparing them would cost more than it saves.
    structuralSharing: false,
    enabled: acesso !== null,
  });
  /** Until when what was registered stands in them for certain. */
  const ate = (lidos = clientes.data) => lidos?.desde ?? 0;
  const velhos = () => Math.abs(Date.now() - ate()) > VALIDADE_CLIENTES;
  /** Newer ones are on their way, or will be asked for as soon as another write has ended. */
  const [atualizando, setAtualizando] = useState(0);
  return {
    sessaoFichas,
    exigenciasFicha,
    clientes: clientes.data?.lista ?? SEM_CLIENTES,
    estadoClientes:
      atualizando || clientes.isFetching || clientes.isPending
        ? ('lendo' as const)
        : clientes.isError
          ? ('falhou' as const)
          : ('lidos' as const),
    relerClientes: () => void clientes.refetch({ cancelRefetch: false }),
    /** Nobody can have registered or changed one since, but for another phone a moment ago. */
    clientesDeAgora: () => !velhos() && !houveEscrita(ate()),
    atualizarClientes: async () => {
      setAtualizando((quantas) => quantas + 1);
      const lidos = velhos() ? (await clientes.refetch({ cancelRefetch: false })).data : clientes.data;
      if ((await ultimaEscrita()) > ate(lidos)) await clientes.refetch();
      setAtualizando((quantas) => quantas - 1);
    },
  };
}

/** A large company's clients are megabytes: they aren't read again a moment later. */
const VALIDADE_CLIENTES = 60_000;

const SEM_CLIENTES: Cliente[] = [];

/** The day's data. Each day keeps its own reply, so that none can be shown under another's name. */
export function useDidura({ dataDidura, todosOsDias, hoje }: Dia) {
  const consultas = useQueryClient();
  const dia = todosOsDias ? null : dataDidura;
  // What doesn't depend on the day outlives a day that can't be loaded.
  const [ultima, setUltima] = useState<CargaDidura | null>(null);
  const tela = useCargaPainel({
    chave: ['didura', 'dia', dia],
    guarda: verificarAcessoPainel,
    carregar: async (acesso) => {
      const exigencias = pedirExigencias(consultas, sessaoFichasDe(acesso));
      const carga = await carregarDidura(
        acesso,
        { dia, hoje },
        ultima?.token === acesso.token ? ultima : null,
      );
      await exigencias.esperar();
      return carga;
    },
    falha: 'Erro ao carregar agenda.',
    mantemAnterior: true,
  });

  useRelerNaFrente(tela);

  if (tela.dados && !tela.deAntes && tela.dados !== ultima) setUltima(tela.dados);

  // Of a day that was chosen before only its own list is older: today's, and all else, is there as last read.
  const { dados, deAntes } = tela;
  const carga =
    dados && ultima && deAntes
      ? { ...ultima, dia: dados.dia, agendamentosDia: dados.agendamentosDia }
      : (dados ?? ultima);

  // Past midnight the chosen day may stay, and its load: "Amanhã" is today then.
  const lidoComo = useRef(hoje);
  useEffect(() => {
    if (lidoComo.current === hoje) return;
    lidoComo.current = hoje;
    void consultas.invalidateQueries({ queryKey: ['didura', 'dia'] });
  }, [hoje, consultas]);

  return {
    ...useAoLado(tela.acesso),
    carga,
    /** The day on screen is the one before: it is shown dimmed, and its keys rest. */
    deOutroDia: deAntes,
    /** This day has never been loaded, and now it can't be. */
    falhouDia: tela.falhou && !tela.dados,
    mensagem: tela.falhou && !tela.carregando ? (tela.mensagem?.texto ?? '') : '',
    fecharMensagem: tela.fecharMensagem,
    primeiraCarga: tela.primeiraCarga,
    carregando: tela.carregando,
    carregadoEm: tela.carregadoEm,
    /** Loads the day again, whichever is chosen by then; tells whether it came. Never rejects. */
    recarregar: () => reler(consultas, ['didura', 'dia']),
    /** The same where its user asks for it. */
    atualizar: tela.atualizar,
    atualizarTudo: () =>
      Promise.all([tela.atualizar(), consultas.invalidateQueries({ queryKey: ['didura', 'clientes'] })]),
  };
}
