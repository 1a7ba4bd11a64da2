/*
 * Turns a small table of past campaigns into the list that the campaign routes read and add to,
 * with dates counted back from the sample's today; without sample data the list starts empty.
 */
import type { CampanhaEnviada } from '@/services/admin/campanhas';

import { dia } from '../nucleo/datas';
import { fatia } from '../nucleo/estado';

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
 * Rows stand oldest first, so ids rise with the date and new campaigns can simply be pushed at the
 * end. The total is derived: 41 sent and 2 failed give 43.
 */
export const campanhas = fatia((estado) =>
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
