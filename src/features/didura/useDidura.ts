import { keepPreviousData, replaceEqualDeep, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { listarConfigServicosFicha, type SessaoFichas } from '@/services/fichas';

import { carregarDidura, type CargaDidura } from './carregar';

const CHAVE = ['didura'] as const;

interface Dia {
  dataDidura: string;
  todosOsDias: boolean;
  hoje: string;
}

/**
 * Lists that rarely change keep their identity across reloads, so that cards needn't be drawn again. Comparing
 * thousands of appointments and clients field by field would cost more than it saves: the cards compare theirs.
 */
function manterIguais(antes: unknown, depois: unknown): unknown {
  const [velha, nova] = [antes, depois] as (CargaDidura | undefined)[];
  if (velha === nova || !velha?.servicos || !nova?.servicos) return depois;
  const mantidos = (
    ['usuario', 'profissionais', 'servicos', 'servicosCatalogo', 'regrasPagamento'] as const
  ).map((campo) => [campo, replaceEqualDeep(velha[campo], nova[campo])]);
  return { ...nova, ...Object.fromEntries(mantidos) };
}

/** The day's data. Each day keeps its own reply, so that none can be shown under another's name. */
export function useDidura({ dataDidura, todosOsDias, hoje }: Dia) {
  const consultas = useQueryClient();
  const pedido = { dia: todosOsDias ? null : dataDidura, hoje };
  const consulta = useQuery({
    queryKey: [...CHAVE, 'dia', pedido],
    queryFn: () => carregarDidura(pedido),
    placeholderData: keepPreviousData,
    structuralSharing: manterIguais,
  });

  const resposta = consulta.data;
  const nova = resposta && !('destino' in resposta) ? resposta : null;
  // What doesn't depend on the day outlives a day that can't be loaded.
  const [ultima, setUltima] = useState<CargaDidura | null>(null);
  if (nova && !consulta.isPlaceholderData && nova !== ultima) setUltima(nova);
  const carga = nova ?? ultima;

  const sessaoFichas: SessaoFichas | null =
    carga && carga.papel !== 'generico'
      ? {
          slug: carga.slug,
          token: carga.token,
          perfil: carga.papel === 'profissional' ? 'profissional' : 'admin',
        }
      : null;
  const exigencias = useQuery({
    queryKey: [...CHAVE, 'exigencias', sessaoFichas],
    queryFn: async () => {
      try {
        return await listarConfigServicosFicha(sessaoFichas!);
      } catch (falha) {
        console.warn(
          'Fichas de avaliação indisponíveis na Duzava:',
          falha instanceof Error ? falha.message : '',
        );
        return [];
      }
    },
    enabled: sessaoFichas !== null,
  });

  return {
    carga,
    /** This day has never been loaded, and now it can't be. */
    falhouDia: consulta.isError && !nova,
    mensagem:
      consulta.isError && !consulta.isFetching ? consulta.error.message || 'Erro ao carregar agenda.' : '',
    carregando: consulta.isFetching,
    destino: resposta && 'destino' in resposta ? resposta.destino : null,
    sessaoFichas,
    exigenciasFicha: exigencias.data ?? SEM_EXIGENCIAS,
    /** Loads the day again, whichever is chosen by then. Never rejects. */
    recarregar: () => consultas.invalidateQueries({ queryKey: [...CHAVE, 'dia'] }),
    recarregarTudo: () => consultas.invalidateQueries({ queryKey: CHAVE }),
  };
}

const SEM_EXIGENCIAS: never[] = [];
