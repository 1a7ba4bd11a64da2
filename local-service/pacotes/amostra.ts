/*
 * Builds the package data of a company: the catalogue, the purchases, the credits used and the
 * offers. When estado.amostra is set, the tables below are turned into records through comprar and
 * lancarCompra, so sample purchases also reach the cash and the bills; otherwise the lists start
 * empty. The catalogue comes first, since purchases name packages by their position in it.
 */
import { somarDias } from '@/lib/datas';

import { idDoServico, precoServico } from '../cadastros';
import { fotoDeAmostra } from '../catalogo/amostra';
import { maisCompras, maisPacotes, seGrande } from '../grande';
import { dia } from '../nucleo/datas';
import { fatia } from '../nucleo/estado';
import { incluir } from '../nucleo/registros';
import { comprar, lancarCompra, type CompraLocal, type CreditoUsado, type PacoteLocal } from './compras';

/** The packages that the company sells, and who bought them. */

// name | price | days of validity | credits | particulars
const CATALOGO: [string, number, number | null, Record<string, number>, Partial<PacoteLocal>?][] = [
  [
    'Mãos e pés do mês',
    240,
    45,
    { Manicure: 4, Pedicure: 4 },
    { descricao: 'Quatro manicures e quatro pedicures para usar no mês.' },
  ],
  ['Escova da semana', 200, 60, { Escova: 4 }],
  [
    'Barba em dia',
    150,
    60,
    { Barba: 4 },
    { foto_url: null, permitir_qualquer_profissional: 0, profissionais: [{ profissional_id: 2 }] },
  ],
  ['Verão completo', 390, null, { 'Corte feminino': 2, Escova: 4 }, { foto_url: null, ativo: 0 }],
];

// client's record | package | days from today | paid so far | credits used of each service | cancelled
const COMPRAS: [number, number, number, number, number, true?][] = [
  [1, 2, -75, 200, 4],
  [5, 2, -90, 200, 2],
  [12, 1, -60, 0, 0, true],
  [2, 3, -20, 150, 3],
  [1, 1, -12, 240, 1],
  [3, 2, -6, 80, 1],
  // Another record of client 1's person.
  [181, 2, -5, 200, 1],
  [6, 2, -4, 200, 0],
  [4, 1, -2, 0, 0],
  // Holds a credit for today's appointment.
  [5, 2, -1, 200, 0],
];

export const pacotes = fatia((estado) => {
  // Extra packages go after the fixed ones, so the ids that COMPRAS names stay the same. The
  // particulars are spread last and can replace a default, such as the picture.
  const catalogo = (estado.amostra ? CATALOGO.concat(seGrande(estado, maisPacotes)) : []).map(
    ([nome, valor, validade_dias, creditos, extras], i): PacoteLocal => ({
      id: i + 1,
      nome,
      valor,
      validade_dias,
      descricao: null,
      foto_url: fotoDeAmostra('pacotes', nome),
      ativo: 1,
      permitir_qualquer_profissional: 1,
      profissionais: [],
      servicos: Object.entries(creditos).map(([servico, quantidade], ordem_exibicao) => ({
        servico_id: idDoServico(estado, servico),
        quantidade,
        ordem_exibicao,
      })),
      ...extras,
    }),
  );
  const compras: CompraLocal[] = [];
  const creditos: CreditoUsado[] = [];
  const feitas = estado.amostra ? COMPRAS.concat(seGrande(estado, maisCompras)) : [];
  for (const [clienteId, pacoteId, dias, valor_pago, usados, cancelada] of feitas) {
    const data = somarDias(dia(estado), dias);
    // Most rows leave cancelada out, and comprar then takes undefined as false.
    const compra = comprar(compras, clienteId, catalogo[pacoteId - 1]!, data, { valor_pago, cancelada });
    for (const saldo of compra.saldos) {
      // The number goes in without a cap, so a row must not use more credits than the package
      // gives of each service.
      saldo.consumido = usados;
      // Spreads the uses evenly between the purchase and today. Bought 75 days ago with 4 used,
      // they fall 15, 30, 45 and 60 days after the purchase; dividing by usados + 1 keeps the last
      // one before today.
      for (let vez = 1; vez <= usados; vez++) {
        incluir(creditos, {
          compra,
          servico_id: saldo.servico_id,
          agendamento_id: null,
          estado: 'consumo' as const,
          valor: precoServico(estado, saldo.servico_id),
          criado_em: `${somarDias(data, Math.floor((-dias * vez) / (usados + 1)))} 11:00:00`,
        });
      }
    }
    // For the cancelled row nothing was paid and nothing is owed, so neither cash nor a bill
    // results.
    lancarCompra(estado, compra, valor_pago, 'pix');
  }
  return { catalogo, compras, creditos, ofertas: new Map<number, number>() };
});
