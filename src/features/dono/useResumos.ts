import { useQuery } from '@tanstack/react-query';

import { dispensavel, textoFalha } from '@/lib/falhas';
import { buscarDashboardDono, type DashboardDono } from '@/services/dono/empresas';
import { buscarInadimplentesDono, type ResumoInadimplencia } from '@/services/dono/mensagens';
import { listarParceirosDono } from '@/services/dono/parceiros';
import { buscarWhatsappDono, type WhatsappDono } from '@/services/dono/whatsapp';

import { comSessao } from './sessao';

interface Resumo {
  dashboard: DashboardDono;
  inadimplencia: ResumoInadimplencia | null;
}

const SEM_RESPOSTA: WhatsappDono = { status_conexao: 'erro' };

/** What several tabs show of the platform: its figures, its WhatsApp number, its partners. */
export function useResumos(token: string) {
  const resumo = useQuery<Resumo>({
    queryKey: ['dono-resumo', token],
    queryFn: async ({ client, queryKey }) => {
      const [dashboard, atrasos] = await Promise.all([
        comSessao(token, () => buscarDashboardDono(token)),
        dispensavel(buscarInadimplentesDono(token), null),
      ]);
      const antes = client.getQueryData<Resumo>(queryKey);
      return { dashboard, inadimplencia: atrasos?.resumo ?? antes?.inadimplencia ?? null };
    },
  });
  const whatsapp = useQuery({
    queryKey: ['dono-whatsapp', token],
    queryFn: () => comSessao(token, () => buscarWhatsappDono(token)),
  });
  const parceiros = useQuery({
    queryKey: ['dono-parceiros', token],
    queryFn: () => comSessao(token, () => listarParceirosDono(token)),
  });

  return {
    dashboard: resumo.data?.dashboard ?? null,
    resumoInadimplencia: resumo.data?.inadimplencia ?? null,
    carregandoResumo: resumo.isPending,
    erroResumo: resumo.isError ? textoFalha(resumo.error, 'Erro ao carregar o painel.') : '',
    whatsapp: whatsapp.data ?? (whatsapp.isError ? SEM_RESPOSTA : null),
    parceiros: parceiros.data ?? NENHUM,
    carregandoParceiros: parceiros.isPending,
    erroParceiros: parceiros.isError ? textoFalha(parceiros.error, 'Erro ao carregar os parceiros.') : '',
    recarregarResumo: async () => void (await resumo.refetch()),
    recarregarWhatsapp: async () => void (await whatsapp.refetch()),
    recarregarParceiros: async () => void (await parceiros.refetch()),
  };
}

const NENHUM: never[] = [];
