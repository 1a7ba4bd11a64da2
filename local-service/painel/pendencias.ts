/*
 * Counts what is waiting for the administrator and serves the three counts in a single reply. The
 * route reads them through the shared table, so other code that uses the table gets the same
 * numbers.
 */
import { avaliacoesPendentes } from '../configuracoes/pagina';
import { naFila } from '../listaEspera/rotas';
import type { Estado } from '../nucleo/estado';
import { ADMIN, rotas, type Rota } from '../nucleo/rotas';
import { vales } from '../vales/amostra';
import { situacaoVale } from '../vales/rotas';

/**
 * Takes the state on every call, so a count reflects the moment of the request.
 */
type Contagem = (estado: Estado) => number;

/** What waits for the administrator. Each concern counts its own. */
export const pendencias: Record<'avaliacoes' | 'vales' | 'fila', Contagem> = {
  avaliacoes: avaliacoesPendentes,
  vales: (estado) => vales(estado).lista.filter((v) => situacaoVale(estado, v) === 'aguardando').length,
  fila: naFila,
};

export const rotasPendencias: Rota[] = rotas(ADMIN, '/:slug/mobile-admin', {
  'GET /pendencias-alertas': ({ estado }) => ({
    configuracoes: { avaliacoes_pendentes: pendencias.avaliacoes(estado) },
    cupons: { vales_aguardando_pagamento: pendencias.vales(estado) },
    lista_espera: { na_fila: pendencias.fila(estado) },
  }),
});
