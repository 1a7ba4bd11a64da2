/*
 * Builds the sample team for a state, or three empty lists when the state has no sample.
 * Professionals and weekly hours come from the same ordered list of tuples, and a person's
 * position plus one is the id that ties the two together. Dates and days off are counted from the
 * state's own clock, so the sample keeps its shape whatever day it is opened. The routes change
 * the lists held in the slice directly.
 */
import type { Profissional } from '@/services/admin/equipe';
import type { BloqueioProfissional, JornadaProfissional } from '@/services/admin/jornadas';

import { catalogo, fotoDeAmostra } from '../catalogo/amostra';
import { maisEquipe, seGrande } from '../grande';
import { dia } from '../nucleo/datas';
import { fatia, type Estado } from '../nucleo/estado';
import { comoSlug } from '../nucleo/textos';

/** The team, its weekly hours and its absences. */

export interface ProfissionalLocal extends Profissional {
  nome: string;
}

// name | specialty | shift | break | weekdays off, counted from today's
const EQUIPE: [string, string, string, string, number[]][] = [
  ['Ana Beatriz', 'Cabeleireira', '08:00-20:00', '12:30-13:30', [5]],
  ['Rafael Lima', 'Barbeiro', '08:00-17:00', '12:30-13:30', [5]],
  ['Juliana Prado', 'Manicure', '08:30-17:30', '13:00-14:00', [6]],
  ['Camila Torres', 'Esteticista', '12:00-18:00', '', [2, 5]],
  ['Diego Sales', 'Cabeleireiro', '13:00-19:00', '', [3, 6]],
  ['Patrícia Nunes', 'Designer de sobrancelhas', '12:00-19:00', '', [2, 6]],
  ['Fernanda Reis', 'Maquiadora', '09:00-17:00', '', [5]],
];

/**
 * The fixed seven come first, and concat returns a new array, so EQUIPE itself stays as it is.
 * Inserting someone in the middle would shift the ids that the absences below refer to.
 */
const time = (estado: Estado) => EQUIPE.concat(seGrande(estado, maisEquipe));

const profissionais = (estado: Estado): ProfissionalLocal[] =>
  time(estado).map(([nome, especialidade], i) => {
    // From the eighth person on, the position is added, so that a repeated first name still gives
    // a different login and e-mail: an Ana at index 7 becomes ana8.
    const apelido = comoSlug(nome.split(' ')[0]!) + (i < 7 ? '' : i + 1);
    const email = `${apelido}@studioaurora.com.br`;
    return {
      id: i + 1,
      nome,
      especialidade,
      telefone: `(11) 9${7100 + i * 37}-${2080 + i * 211}`,
      email,
      foto_url: i % 9 === 4 ? null : fotoDeAmostra('profissionais', nome),
      biografia: i < 3 ? `${especialidade} no Studio Aurora há ${6 - i} anos.` : '',
      instagram_url: i < 2 ? `https://www.instagram.com/${apelido}.aurora` : '',
      tiktok_url: '',
      facebook_url: '',
      whatsapp_publico: '',
      // The first ones signed up with their e-mail.
      login: i < 3 ? email : `${apelido}.${nome.split(' ')[1]?.toLowerCase()}`,
      tipo_acesso: i === 0 ? 'admin' : 'profissional',
      ativo: i === 6 ? 0 : 1,
      ordem: i,
      comissao_servico_ativa: 1,
      comissao_servico_percentual: '40.00',
      comissao_produto_ativa: i % 2 ? 0 : 1,
      comissao_produto_percentual: '10.00',
      comissao_produto_base: i === 2 ? 'lucro' : 'venda',
      comissao_pagamento_modo: i < 2 ? 'mensal' : 'individual',
      comissao_pagamento_dia: i < 2 ? 5 : null,
    };
  });

/**
 * The salon closes on Sundays. Nobody's day off falls on today or tomorrow, so that the sample always has a
 * full day to show: then it closes on the next day that can be.
 */
function jornadas(estado: Estado): Equipe['jornadas'] {
  const hoje = estado.agora().getDay();
  // Three candidates are enough, as today and tomorrow rule out two at most. On a Wednesday it
  // closes on Sunday (0); on a Saturday, tomorrow is Sunday, so Monday (1); on a Sunday, Tuesday
  // (2).
  const fechado = [0, 1, 2].find((d) => d !== hoje && d !== (hoje + 1) % 7);
  return time(estado).flatMap(([, , turno, intervalo, folgas], i) =>
    Array.from({ length: 7 }, (_, dia_semana) => {
      // Turns the weekday into its distance from today. With today a Wednesday (3), Monday (1)
      // gives (1 - 3 + 7) % 7 = 5, so a 5 among the days off means Monday.
      const trabalha = dia_semana !== fechado && !folgas.includes((dia_semana - hoje + 7) % 7);
      const [hora_inicio = '', hora_fim = ''] = turno.split('-');
      // An empty break splits into one empty string and an undefined end; the fallbacks below turn
      // both into null.
      const [intervalo_inicio, intervalo_fim] = intervalo.split('-');
      return {
        id: i * 7 + dia_semana + 1,
        profissional_id: i + 1,
        dia_semana,
        hora_inicio: trabalha ? `${hora_inicio}:00` : null,
        hora_fim: trabalha ? `${hora_fim}:00` : null,
        intervalo_inicio: (trabalha && intervalo_inicio) || null,
        intervalo_fim: (trabalha && intervalo_fim) || null,
        ativo: trabalha ? 1 : 0,
      };
    }),
  );
}

/**
 * The two offsets are days from today, negative for the past. It gives a whole-day, active
 * absence, and callers spread it first to override what differs.
 */
const bloqueio = (estado: Estado, profissional_id: number, de: number, ate: number, motivo: string) => ({
  profissional_id,
  data_inicio: dia(estado, de),
  data_fim: dia(estado, ate),
  dia_inteiro: 1,
  hora_inicio: null,
  hora_fim: null,
  motivo,
  ativo: 1,
});

interface Equipe {
  profissionais: ProfissionalLocal[];
  jornadas: (JornadaProfissional & { id: number })[];
  bloqueios: (BloqueioProfissional & { id: number })[];
}

export const equipe = fatia((estado): Equipe =>
  estado.amostra ? amostra(estado) : { profissionais: [], jornadas: [], bloqueios: [] },
);

/**
 * The absences cover different cases: days ahead, part of one day, an inactive one and one already
 * over.
 */
const amostra = (estado: Estado): Equipe => ({
  profissionais: profissionais(estado),
  jornadas: jornadas(estado),
  bloqueios: [
    { id: 1, ...bloqueio(estado, 5, 8, 13, 'Férias') },
    {
      id: 2,
      ...bloqueio(estado, 3, 2, 2, 'Curso'),
      dia_inteiro: 0,
      hora_inicio: '14:00:00',
      hora_fim: '18:30:00',
    },
    { id: 3, ...bloqueio(estado, 1, 6, 6, 'Feriado'), ativo: 0 },
    { id: 4, ...bloqueio(estado, 4, -12, -11, 'Folga') },
  ],
});

/** The services that a professional performs: those that name them, and those that name nobody. */
export const servicosDe = (estado: Estado, profissionalId: number) =>
  catalogo(estado).servicos.filter(
    ({ profissionais_ids: ids }) => !ids.length || ids.includes(profissionalId),
  );
