import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { LayoutAnimation } from 'react-native';

import { dataParaISO } from '@/lib/datas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { buscarFinanceiroAdminMobile } from '@/services/admin/financeiro';
import { buscarDashboardAdminMobile, type DashboardAdmin } from '@/services/admin/painel';
import {
  buscarPendenciasAlertasAdminMobile,
  buscarResumoProdutosAdminMobile,
  type PendenciasAlertas,
} from '@/services/admin/produtos';
import { buscarDiduraMobile } from '@/services/auth';
import { verificarAcessoPainel } from '@/services/guardaPainel';
import { buscarSegurancaConta, type SegurancaConta } from '@/services/recuperarSenha';
import { carregarSessao } from '@/services/session';

import { primeiroPresente } from './formatos';
import { intervaloDashboard, type IntervaloDashboard, type PeriodoPainel } from './periodos';

const textoErro = (erro: unknown) => (erro instanceof Error ? erro.message : String(erro));

/** A figure's read that may fail without taking the page with it. */
const opcional = <T>(leitura: Promise<T>, aviso: string): Promise<T | null> =>
  leitura.catch((erro: unknown) => {
    console.warn(aviso, textoErro(erro));
    return null;
  });

const MOTIVOS = { 'sem-sessao': 'Sessão não encontrada.', expirada: 'Sessão expirada.', papel: '' } as const;
const faltaPergunta = (conta: SegurancaConta | null) => conta?.disponivel === true && !conta.configurada;

async function carregarFiguras(slug: string, token: string, dataHoje: string, intervalo: IntervaloDashboard) {
  const periodo = { data_inicio: intervalo.inicio, data_fim: intervalo.fim };
  const [, dashboard, financeiro, produtos] = await Promise.all([
    buscarDiduraMobile(slug, token, dataHoje),
    opcional(
      buscarDashboardAdminMobile(slug, token, periodo),
      'Não foi possível carregar o resumo executivo:',
    ),
    opcional(
      buscarFinanceiroAdminMobile(slug, token, { ...periodo, status: 'todos' }),
      'Não foi possível carregar os indicadores financeiros do período:',
    ),
    opcional(
      buscarResumoProdutosAdminMobile(slug, token),
      'Não foi possível carregar a contagem de produtos pendentes:',
    ),
  ]);
  return {
    dashboard,
    financeiro,
    vendasProdutosPendentes: Math.max(
      0,
      contarVendasPendentes(dashboard, produtos?.resumo?.vendas_pendentes),
    ),
  };
}

const contarVendasPendentes = (dashboard: DashboardAdmin | null, doResumo: unknown) =>
  primeiroPresente(
    doResumo,
    dashboard?.vendas_produtos_pendentes?.length,
    dashboard?.produtos?.vendas_pendentes?.length,
  );

/** Starts a load, and gives the question whether it is still the newest. None is once the page has gone. */
function useMaisNova() {
  const ultima = useRef(0);
  useEffect(
    () => () => {
      ultima.current = -1;
    },
    [],
  );
  return () => {
    const esta = ++ultima.current;
    return () => esta === ultima.current;
  };
}

/**
 * The page's data. The period's figures are one load behind the access check; what stands beside them
 * (security question, pending items) is started with it and never waited for.
 */
export function usePainel() {
  const router = useRouter();
  const [dataHoje] = useState(() => dataParaISO(new Date()));
  const [periodo, setPeriodo] = useState<PeriodoPainel>('hoje');
  const [intervalo, setIntervalo] = useState(() => intervaloDashboard('hoje', new Date()));
  const [acesso, setAcesso] = useState<{ slug: string; token: string } | null>(null);
  const [pendencias, setPendencias] = useState<PendenciasAlertas | null>(null);
  const [mostrarAvisoSeguranca, setMostrarAvisoSeguranca] = useState(false);

  const comecarCarga = useMaisNova();

  const carga = useQuery({
    queryKey: ['admin', 'painel', dataHoje, intervalo],
    queryFn: async () => {
      const maisNova = comecarCarga();
      const guarda = await verificarAcessoPainel({ papel: 'admin', mantemIncompleta: true });
      if (!guarda.liberado) return { saida: guarda, figuras: null };
      const { slug, token } = guarda;
      setAcesso((antes) => antes ?? { slug, token });
      buscarPendenciasAlertasAdminMobile(slug, token).then(
        (resposta) => maisNova() && setPendencias(resposta),
        (erro: unknown) => console.warn('Não foi possível carregar as pendências do menu:', textoErro(erro)),
      );
      void buscarSegurancaConta(slug, token)
        .then(faltaPergunta, () => false)
        .then((falta) => maisNova() && setMostrarAvisoSeguranca(falta));
      const figuras = await carregarFiguras(slug, token, dataHoje, intervalo);
      if (maisNova()) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      return { saida: null, figuras };
    },
    placeholderData: keepPreviousData,
  });

  // A period that can't be loaded leaves the figures shown before it.
  const recebidas = carga.data?.figuras ?? null;
  const [ultimas, setUltimas] = useState(recebidas);
  if (recebidas && recebidas !== ultimas) setUltimas(recebidas);
  const figuras = recebidas ?? ultimas;

  // Once shown, the page stays: a load that follows a failed one doesn't take it away again.
  const [aberta, setAberta] = useState(false);
  if (!aberta && (figuras || carga.isError)) setAberta(true);

  const [onRefresh, atualizandoPainel] = useAcaoUnica(() => carga.refetch());

  const saida = carga.data?.saida;
  useEffect(() => {
    if (saida) router.replace(saida.destino);
  }, [saida, router]);

  const primeiroFoco = useRef(true);
  useFocusEffect(
    useCallback(() => {
      if (primeiroFoco.current) {
        primeiroFoco.current = false;
        return undefined;
      }
      // Back from another screen, where the question may have been set.
      let emFoco = true;
      void (async () => {
        const sessao = await carregarSessao();
        if (!sessao?.slug || !sessao.token) return;
        const resposta = await buscarSegurancaConta(sessao.slug, sessao.token);
        if (emFoco) setMostrarAvisoSeguranca(faltaPergunta(resposta));
      })().catch(() => undefined);
      return () => {
        emFoco = false;
      };
    }, []),
  );

  return {
    periodo,
    escolherPeriodo: (novo: PeriodoPainel) => {
      if (novo === periodo) return;
      setPeriodo(novo);
      setIntervalo(intervaloDashboard(novo, new Date()));
    },
    intervalo,
    /** The first load: nothing to show yet. */
    carregandoPainel: !aberta,
    atualizandoPainel,
    onRefresh,
    /** The figures on screen are still those of the period chosen before. */
    deOutroPeriodo: figuras !== null && (carga.isPlaceholderData || !recebidas),
    /** And those of the chosen one are on their way. */
    carregandoPeriodo: carga.isPlaceholderData,
    mensagem: saida
      ? MOTIVOS[saida.motivo]
      : carga.isError && !carga.isFetching
        ? textoErro(carga.error) || 'Erro ao carregar painel.'
        : '',
    dashboard: figuras?.dashboard ?? null,
    financeiro: figuras?.financeiro ?? null,
    vendasProdutosPendentes: figuras?.vendasProdutosPendentes ?? 0,
    pendencias,
    mostrarAvisoSeguranca,
    acesso,
  };
}
