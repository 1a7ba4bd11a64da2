/*
 * Keeps the history of campaigns and records new ones. Nothing goes out from here: a campaign is
 * judged by its clients' phones, and the counts are stored and returned. The list runs from oldest
 * to newest, so new entries go at the end and the history is returned reversed.
 */
import type { CampanhaEnviada, NovaCampanha } from '@/services/admin/campanhas';

import { cliente } from '../cadastros';
import { dataHora, dia } from '../nucleo/datas';
import { fatia } from '../nucleo/estado';
import { proximoId } from '../nucleo/registros';
import { ADMIN, falhar, rotas, type Rota, exigirTexto } from '../nucleo/rotas';

/** The WhatsApp campaigns that the company sent. */

// name | type | days ago | sent | failed | text
const AMOSTRA: [string, string, number, number, number, string][] = [
  [
    'Saudade de você',
    'inativos',
    34,
    41,
    2,
    'Olá {nome}, faz um tempinho! Que tal marcar um horário esta semana?',
  ],
  ['Semana da hidratação', 'promocao', 19, 96, 4, 'Olá {nome}, hidratação com 20% de desconto até sábado.'],
  [
    'Aniversariantes',
    'aniversario',
    6,
    12,
    0,
    'Feliz aniversário, {nome}! Seu mimo espera por você no Studio Aurora.',
  ],
];

/**
 * The total is worked out from sent and failed: 41 and 2 make 43.
 */
const campanhas = fatia((estado) =>
  (estado.amostra ? AMOSTRA : []).map(
    ([nome, tipo, dias, total_enviados, total_erros, mensagem], i): CampanhaEnviada => ({
      id: i + 1,
      nome,
      tipo,
      mensagem,
      criado_em: `${dia(estado, -dias)} 10:30:00`,
      total_envios: total_enviados + total_erros,
      total_enviados,
      total_erros,
    }),
  ),
);

export const rotasCampanhas: Rota[] = rotas(ADMIN, '/:slug/mobile-admin/campanhas', {
  'GET /historico': ({ estado }) => [...campanhas(estado)].reverse(),
  'POST /enviar': ({ estado, corpo }) => {
    const { nome, tipo, mensagem, cliente_ids } = corpo as NovaCampanha;
    exigirTexto(mensagem, 'Escreva a mensagem da campanha.');
    if (!cliente_ids?.length) return falhar(422, 'Selecione ao menos um cliente.');
    // A phone counts as reached from 10 digits on, an area code and eight more. A client who isn't
    // found or has no phone comes to 0 digits and is counted as an error.
    const alcancados = cliente_ids.filter(
      (id) => String(cliente(estado, id)?.telefone ?? '').replace(/\D/g, '').length >= 10,
    );
    // The stored campaign and the answer share these counts, so they can't differ.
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
