import { skipToken, useQuery, type QueryClient } from '@tanstack/react-query';

import { dentroDe } from '@/lib/dentroDe';
import { textoFalha } from '@/lib/falhas';
import {
  listarConfigServicosFicha,
  type ConfiguracaoFichaServico,
  type SessaoFichas,
} from '@/services/fichas';

/** How long the day waits for them once everything else is there; hardly at all where some are known. */
const ESPERA = 3000;
const ESPERA_CONHECIDAS = 300;

const NENHUMA: ConfiguracaoFichaServico[] = [];

const chave = (sessao: SessaoFichas | null) => ['didura', 'exigencias', sessao] as const;

/**
 * Asks which services need an evaluation, beside the day. What comes later than `esperar` waits still reaches the
 * screen, whichever day it shows by then; a failure keeps what was known.
 */
export function pedirExigencias(consultas: QueryClient, sessao: SessaoFichas | null) {
  if (!sessao) return { esperar: async () => {} };
  const queryKey = chave(sessao);
  const pedido = consultas.fetchQuery({ queryKey, queryFn: () => listarConfigServicosFicha(sessao) }).then(
    () => undefined,
    (falha: unknown) => console.warn('Fichas de avaliação indisponíveis na Duzava:', textoFalha(falha)),
  );
  return {
    /** They belong to the cards, which would grow under the finger if these came later. */
    esperar: (): Promise<void> =>
      dentroDe(consultas.getQueryData(queryKey) ? ESPERA_CONHECIDAS : ESPERA, pedido),
  };
}

/** What is known of them by now. */
export const useExigencias = (sessao: SessaoFichas | null): ConfiguracaoFichaServico[] =>
  useQuery<ConfiguracaoFichaServico[]>({ queryKey: chave(sessao), queryFn: skipToken }).data ?? NENHUMA;
