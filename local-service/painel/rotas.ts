/*
 * Connects the dashboard, the pending counts and the commission summary to their routes, split by
 * who may call them. Handlers just pick the arguments and leave the figures to other modules.
 */
import { avaliacoesPendentes } from '../configuracoes/pagina';
import { naFila } from '../listaEspera/rotas';
import { dia } from '../nucleo/datas';
import type { Estado } from '../nucleo/estado';
import { ADMIN, PROFISSIONAL, rotas, type Rota } from '../nucleo/rotas';
import { valesAguardando } from '../vales/rotas';
import { dashboard, minhasComissoes } from './indicadores';

/** The current month, where the request names no period. */
function mesAtual(estado: Estado): [string, string] {
  const hoje = estado.agora();
  const mes = dia(estado).slice(0, 7);
  // Day 0 of the next month is the last day of this one: for February 2024 it gives 29. It has two
  // digits in any month, so it needs no padding.
  const ultimo = new Date(hoje.getFullYear(), hoje.getMonth() + 1, 0).getDate();
  return [`${mes}-01`, `${mes}-${ultimo}`];
}

export const rotasPainel: Rota[] = [
  ...rotas(ADMIN, '/:slug/mobile-admin', {
    'GET /dashboard': ({ estado, query }) => {
      const [primeiro, ultimo] = mesAtual(estado);
      // An empty bound falls back like a missing one, and each bound falls back on its own.
      return dashboard(estado, query.data_inicio || primeiro, query.data_fim || ultimo);
    },
    // Each concern counts what waits for the administrator there.
    'GET /pendencias-alertas': ({ estado }) => ({
      configuracoes: { avaliacoes_pendentes: avaliacoesPendentes(estado) },
      cupons: { vales_aguardando_pagamento: valesAguardando(estado) },
      lista_espera: { na_fila: naFila(estado) },
    }),
  }),
  ...rotas(PROFISSIONAL, '/:slug/mobile-admin', {
    'GET /minhas-comissoes/resumo': ({ estado, usuario }) => minhasComissoes(estado, usuario.id),
  }),
];
