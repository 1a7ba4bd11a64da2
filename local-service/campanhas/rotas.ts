/*
 * Lists the campaigns and records a new one, deciding by each client's phone whether the message
 * counts as sent or failed.
 */
import type { NovaCampanha } from '@/services/admin/campanhas';

import { cliente } from '../cadastros';
import { dataHora } from '../nucleo/datas';
import { proximoId } from '../nucleo/registros';
import { ADMIN, falhar, rotas, type Rota, exigirTexto } from '../nucleo/rotas';
import { temWhatsapp } from '../nucleo/textos';
import { campanhas } from './amostra';

/**
 * The history is copied before it is reversed, because reverse works in place and would flip the
 * stored order that new campaigns are appended to.
 */
export const rotasCampanhas: Rota[] = rotas(ADMIN, '/:slug/mobile-admin/campanhas', {
  'GET /historico': ({ estado }) => [...campanhas(estado)].reverse(),
  'POST /enviar': ({ estado, corpo }) => {
    const { nome, tipo, mensagem, cliente_ids } = corpo as NovaCampanha;
    exigirTexto(mensagem, 'Escreva a mensagem da campanha.');
    if (!cliente_ids?.length) return falhar(422, 'Selecione ao menos um cliente.');
    // An id without a client, or whose phone fails the check, counts as an error: 5 ids with 3
    // reachable give 5, 3 and 2. A repeated id counts each time.
    const alcancados = cliente_ids.filter((id) => temWhatsapp(cliente(estado, id)?.telefone));
    const totais = {
      total_envios: cliente_ids.length,
      total_enviados: alcancados.length,
      total_erros: cliente_ids.length - alcancados.length,
    };
    const lista = campanhas(estado);
    lista.push({ id: proximoId(lista), nome, tipo, mensagem, criado_em: dataHora(estado), ...totais });
    return { success: true, ...totais };
  },
});
