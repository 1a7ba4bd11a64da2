import { useQuery, useQueryClient } from '@tanstack/react-query';
import { router, useIsFocused } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { textoFalha } from '@/lib/falhas';
import {
  buscarStatusOnboarding,
  chaveDoInicio,
  salvarEstadoOnboarding,
  type StatusDoInicio,
  type StatusOnboarding,
} from '@/services/onboarding';

import { rotaNivi } from './primeirosPassos';

/** The company's first steps as the home knows them, read with each load and on each way back. */
export function useOnboarding(acesso: { slug: string; token: string } | null, carregadoEm: number) {
  const { slug = '', token = '' } = acesso ?? {};
  const queryKey = chaveDoInicio(slug, token);
  const consultas = useQueryClient();
  const emFoco = useIsFocused();
  const deVolta = useRef(false);
  // Who asks makes no difference to the answer.
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  const { data, refetch, isLoading, isError, isFetched, isFetchedAfterMount } = useQuery<StatusDoInicio>({
    queryKey,
    queryFn: async () => {
      const daCarga = !deVolta.current;
      deVolta.current = false;
      try {
        return { ...(await buscarStatusOnboarding(slug, token)), daCarga };
      } catch (falha) {
        if (daCarga) console.warn('Primeiros passos indisponíveis:', textoFalha(falha));
        throw falha;
      }
    },
    enabled: acesso !== null,
  });

  const aberto = useRef(false);
  /** Nivi has been, and her user is back: nothing waits for her any more, whatever the server goes on saying. */
  const [jaVeio, setJaVeio] = useState(false);
  const antes = useRef({ carregadoEm: 0, emFoco: true });
  useEffect(() => {
    const { carregadoEm: carga, emFoco: foco } = antes.current;
    antes.current = { carregadoEm: carregadoEm || carga, emFoco };
    if (!slug) return;
    // The first load's own read begins with the access check, and is made up for where it has failed.
    const recarregou = carregadoEm > carga && (carga > 0 || isError);
    const voltou = emFoco && !foco;
    if (voltou && aberto.current) setJaVeio(true);
    if (!recarregou && !voltou) return;
    deVolta.current = !recarregou;
    void refetch();
  }, [carregadoEm, emFoco, slug, isError, refetch]);

  const abrirSozinho = isFetchedAfterMount && data?.daCarga === true && data.abrir_automaticamente;
  useEffect(() => {
    // A screen opened over this one is not covered: the assistant waits for the way back.
    if (!abrirSozinho || !emFoco || aberto.current) return;
    aberto.current = true;
    router.navigate(rotaNivi() as '/admin-nivi');
  }, [abrirSozinho, emFoco]);

  const guardar = (status: StatusOnboarding) =>
    consultas.setQueryData<StatusDoInicio>(queryKey, { ...status, daCarga: false });

  return {
    status: data ?? null,
    /** Never known yet, and being read. */
    chegando: isLoading,
    /** Nivi goes first: whatever else wants to be shown would only flash up before she comes. */
    semNivi: jaVeio || (isFetched && !abrirSozinho),
    /** Whoever opens the assistant herself needn't be taken there any more. */
    abriu: (rota: string) => {
      if (rota.startsWith(rotaNivi())) aberto.current = true;
    },
    dispensarNivi: async () => {
      if (!data) return;
      // A reply that is on its way would bring the card back.
      await consultas.cancelQueries({ queryKey });
      guardar({ ...data, mostrar_cartao: false });
      try {
        guardar(await salvarEstadoOnboarding(slug, token, { dispensado: true }));
      } catch {
        // It stays hidden until the server next says otherwise.
      }
    },
  };
}
