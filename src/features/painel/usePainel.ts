import { useQuery } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { LayoutAnimation } from 'react-native';

import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { useRelerAoVoltar } from '@/components/tela/useRelerAoVoltar';
import { useRelerNaFrente } from '@/components/tela/useRelerNaFrente';
import { lerDia } from '@/lib/datas';
import { dispensavel } from '@/lib/falhas';
import { iguais } from '@/lib/iguais';
import { useHoje } from '@/lib/useHoje';
import { buscarFinanceiroAdminMobile, type RelatorioFinanceiro } from '@/services/admin/financeiro';
import {
  buscarDashboardAdminMobile,
  buscarPendenciasAlertasAdminMobile,
  type DashboardAdmin,
  type PendenciasAlertas,
} from '@/services/admin/painel';
import { buscarResumoProdutosAdminMobile } from '@/services/admin/produtos';
import { buscarDiduraMobile } from '@/services/auth';
import { verificarAcessoPainel, type AcessoPainel } from '@/services/sessao/guardaPainel';
import { buscarSegurancaConta, type SegurancaConta } from '@/services/recuperarSenha';

import { primeiroPresente } from './formatos';
import type { FontesBadges } from './menu';
import { intervaloDashboard, type IntervaloDashboard, type PeriodoPainel } from './periodos';

interface FigurasLidas {
  dashboard: DashboardAdmin | null;
  financeiro: RelatorioFinanceiro | null;
  /** Null: it couldn't be read. */
  vendasProdutosPendentes: number | null;
}

/** A figure whose read fails is unknown: an older one would stand there as today's. */
async function carregarFiguras(
  { slug, token }: AcessoPainel,
  hoje: string,
  intervalo: IntervaloDashboard,
): Promise<FigurasLidas> {
  const periodo = { data_inicio: intervalo.inicio, data_fim: intervalo.fim };
  const [, dashboard, financeiro, produtos] = await Promise.all([
    buscarDiduraMobile(slug, token, hoje),
    dispensavel(
      buscarDashboardAdminMobile(slug, token, periodo),
      null,
      'Não foi possível carregar o resumo executivo:',
    ),
    dispensavel(
      buscarFinanceiroAdminMobile(slug, token, { ...periodo, status: 'todos' }),
      null,
      'Não foi possível carregar os indicadores financeiros do período:',
    ),
    dispensavel(
      buscarResumoProdutosAdminMobile(slug, token),
      null,
      'Não foi possível carregar a contagem de produtos pendentes:',
    ),
  ]);
  const pendentes = primeiroPresente(
    produtos?.resumo?.vendas_pendentes,
    dashboard?.vendas_produtos_pendentes?.length,
    dashboard?.produtos?.vendas_pendentes?.length,
  );
  const lidas = produtos !== null || dashboard !== null;
  return { dashboard, financeiro, vendasProdutosPendentes: lidas ? Math.max(0, pendentes) : null };
}

/** What stands beside the figures: asked for with each load, and never waited for. */
function useAoLado(acesso: AcessoPainel | null, carregadoEm: unknown) {
  const { slug = '', token = '' } = acesso ?? {};
  const pendencias = useQuery({
    queryKey: ['painel', 'pendencias', slug, token],
    queryFn: ({ client, queryKey }) =>
      dispensavel<PendenciasAlertas | null, PendenciasAlertas | null>(
        buscarPendenciasAlertasAdminMobile(slug, token),
        client.getQueryData<PendenciasAlertas | null>(queryKey) ?? null,
        'Não foi possível carregar as pendências do menu:',
      ),
    enabled: acesso !== null,
  });
  const deVolta = useRef(false);
  // Who asks makes no difference to the answer.
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  const seguranca = useQuery({
    queryKey: ['painel', 'seguranca', slug, token],
    queryFn: ({ client, queryKey }) => {
      // Who comes back keeps the notice when the question can't be asked again; a load's failure hides it.
      const reserva = deVolta.current ? client.getQueryData<SegurancaConta | null>(queryKey) : null;
      return dispensavel(buscarSegurancaConta(slug, token), reserva ?? null);
    },
    enabled: acesso !== null,
  });

  const atuais = useRef({ pendencias, seguranca });
  useEffect(() => {
    atuais.current = { pendencias, seguranca };
  });
  const primeira = useRef(true);
  useEffect(() => {
    if (!carregadoEm) return;
    // The first load's own reads begin with the access check: only what has failed is read again.
    const falta = ({ data }: { data?: unknown }) => !primeira.current || data === null;
    const { pendencias, seguranca } = atuais.current;
    if (falta(pendencias)) void pendencias.refetch();
    if (falta(seguranca)) {
      deVolta.current = false;
      void seguranca.refetch();
    }
    primeira.current = false;
  }, [carregadoEm]);

  const primeiroFoco = useRef(true);
  useFocusEffect(
    useCallback(() => {
      // Back from another screen, where the question may have been set.
      if (!primeiroFoco.current) {
        deVolta.current = true;
        void atuais.current.seguranca.refetch();
      }
      primeiroFoco.current = false;
    }, []),
  );
  const conta = seguranca.data;
  return {
    pendencias: pendencias.data ?? null,
    segurancaChegando: seguranca.isLoading,
    mostrarAvisoSeguranca: conta?.disponivel === true && !conta.configurada,
  };
}

/** The page's data: the chosen period's figures, and what stands beside them. */
export function usePainel() {
  const hoje = useHoje();
  const [periodo, escolherPeriodo] = useState<PeriodoPainel>('hoje');
  const intervalo = intervaloDashboard(periodo, lerDia(hoje) ?? new Date());

  const carga = useCargaPainel({
    chave: ['painel', 'figuras', hoje, intervalo.inicio, intervalo.fim],
    guarda: () => verificarAcessoPainel({ papel: 'admin' }),
    carregar: (acesso) => carregarFiguras(acesso, hoje, intervalo),
    falha: 'Erro ao carregar painel.',
    mantemAnterior: true,
  });
  useRelerAoVoltar(carga);
  useRelerNaFrente(carga);
  const { dados, acesso } = carga;
  useEffect(() => {
    if (dados) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
  }, [dados]);

  // What waits in the menu goes by no period: what couldn't be read stays as it was last known.
  const [ultimas, setUltimas] = useState<Omit<FontesBadges, 'pendencias'>>({
    dashboard: null,
    vendasProdutosPendentes: 0,
  });
  const contagens = {
    dashboard: dados?.dashboard ?? ultimas.dashboard,
    vendasProdutosPendentes: dados?.vendasProdutosPendentes ?? ultimas.vendasProdutosPendentes,
  };
  if (!iguais(contagens, ultimas)) setUltimas(contagens);

  return {
    ...carga,
    ...useAoLado(acesso, carga.carregadoEm),
    contagens,
    periodo,
    escolherPeriodo,
    intervalo,
  };
}
