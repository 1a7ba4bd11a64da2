import { useQuery, useQueryClient } from '@tanstack/react-query';

import { dispensavel, textoFalha } from '@/lib/falhas';
import { buscarDashboardDono, type DashboardDono } from '@/services/dono/empresas';
import { buscarInadimplentesDono, type ResumoInadimplencia } from '@/services/dono/mensagens';
import { listarParceirosDono } from '@/services/dono/parceiros';
import { buscarWhatsappDono } from '@/services/dono/whatsapp';

import { comSessao } from './sessao';

interface Resumo {
  dashboard: DashboardDono;
  inadimplencia: ResumoInadimplencia | null;
}

const NENHUM: never[] = [];

/** One of the owner's reads. Its reload stays the same function, so that nobody is drawn again for it. */
function useLeitura<T>(nome: string, token: string, ler: (antes: T | undefined) => Promise<T>) {
  const consultas = useQueryClient();
  const queryKey = [nome, token];
  const { data, dataUpdatedAt, isPending, error, errorUpdatedAt, refetch } = useQuery({
    queryKey,
    queryFn: ({ client, queryKey: chave }) => comSessao(token, () => ler(client.getQueryData<T>(chave))),
  });
  const recarregar = async () => !(await refetch()).isError;
  /** The same for what is about to be changed: a failure goes on. */
  const lerAgora = async () => (await refetch({ throwOnError: true })).data!;
  /** Puts in what was saved, for when the reload after it fails. */
  const trocar = (mudar: (dados: T) => T) =>
    consultas.setQueryData<T>(queryKey, (antes) => antes && mudar(antes));
  return {
    data,
    lidaEm: dataUpdatedAt,
    isPending,
    error,
    falhouEm: errorUpdatedAt,
    recarregar,
    lerAgora,
    trocar,
  };
}

/** What several tabs show of the platform: its figures, its WhatsApp number, its partners. */
export function useResumos(token: string) {
  const resumo = useLeitura<Resumo>('dono-resumo', token, async (antes) => {
    const [dashboard, atrasos] = await Promise.all([
      buscarDashboardDono(token),
      dispensavel(buscarInadimplentesDono(token), null),
    ]);
    return { dashboard, inadimplencia: atrasos?.resumo ?? antes?.inadimplencia ?? null };
  });
  const whatsapp = useLeitura('dono-whatsapp', token, () => buscarWhatsappDono(token));
  const parceiros = useLeitura('dono-parceiros', token, () => listarParceirosDono(token));

  return {
    dashboard: resumo.data?.dashboard ?? null,
    resumoInadimplencia: resumo.data?.inadimplencia ?? null,
    resumoLidoEm: resumo.lidaEm,
    carregandoResumo: resumo.isPending,
    erroResumo: resumo.error ? textoFalha(resumo.error, 'Erro ao carregar o painel.') : '',
    whatsapp: whatsapp.data ?? null,
    parceiros: parceiros.data ?? NENHUM,
    parceirosLidos: parceiros.data !== undefined,
    parceirosLidosEm: parceiros.lidaEm,
    carregandoParceiros: parceiros.isPending,
    erroParceiros: parceiros.error ? textoFalha(parceiros.error, 'Erro ao carregar os parceiros.') : '',
    falhaParceirosEm: parceiros.falhouEm,
    recarregarResumo: resumo.recarregar,
    recarregarWhatsapp: whatsapp.recarregar,
    recarregarParceiros: parceiros.recarregar,
    lerParceiros: parceiros.lerAgora,
    trocarParceiros: parceiros.trocar,
  };
}
