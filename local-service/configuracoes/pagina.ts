/*
 * Keeps the opening hours, the booking header and the reviews of a company's public pages and
 * serves them to the administrator. The three live in one object, which the routes change in
 * place. Hours are replaced as a whole, header fields are laid over the old ones, and a review
 * only changes its status. avaliacoesPendentes reads the same reviews, so its count follows each
 * decision.
 */
import { dia } from '../nucleo/datas';
import { fatia, type Estado } from '../nucleo/estado';
import { ADMIN, exigir, exigirTexto, falhar, rotas, type Rota } from '../nucleo/rotas';

/** What the company's public pages show beside its settings: opening hours, the booking header, reviews. */

interface Horario {
  dia_semana: number;
  /**
   * Times are zero-padded texts such as '08:00:00', which lets them be compared as they stand.
   */
  hora_inicio: string;
  hora_fim: string;
}

/**
 * Makes one row a day for one stretch of hours. A day with a lunch break takes two calls, and the
 * sample's three calls give 5 + 5 + 1 = 11 rows.
 */
const aberto = (dias: number[], hora_inicio: string, hora_fim: string): Horario[] =>
  dias.map((dia_semana) => ({ dia_semana, hora_inicio: `${hora_inicio}:00`, hora_fim: `${hora_fim}:00` }));

// days ago | name | stars | comment | status
const AVALIACOES: [number, string, number, string, string][] = [
  [40, 'Luana Castro', 5, 'Saí de lá outra pessoa. A Ana entendeu exatamente o que eu queria.', 'aprovada'],
  [26, 'Paulo Ribeiro', 4, 'Corte ótimo, só esperei uns minutos.', 'aprovada'],
  [12, 'Anônimo', 1, 'Compre seguidores agora', 'rejeitada'],
  [3, 'Beatriz Nogueira', 5, 'Unhas impecáveis e ambiente lindo.', 'pendente'],
  [1, 'Íris Moraes', 4, '', 'pendente'],
];

export const pagina = fatia((estado) => ({
  horarios: estado.amostra
    ? [
        ...aberto([1, 2, 3, 4, 5], '08:00', '12:30'),
        ...aberto([1, 2, 3, 4, 5], '13:30', '20:00'),
        ...aberto([6], '08:00', '17:30'),
      ]
    : ([] as Horario[]),
  topo: (estado.amostra
    ? {
        agendamento_saudacao: 'Olá! 👋',
        agendamento_titulo: 'Seu horário no Studio Aurora',
        agendamento_selo_texto: 'Estacionamento grátis',
        agendamento_mostrar_status: 1,
        agendamento_mostrar_endereco: 1,
      }
    : {}) as Record<string, unknown>,
  avaliacoes: (estado.amostra ? AVALIACOES : []).map(([dias, nome, nota, comentario, status], i) => ({
    id: i + 1,
    nome,
    nota,
    comentario,
    status,
    criado_em: `${dia(estado, -dias)} 19:12:00`,
  })),
}));

/**
 * Both the accepted values and the keys of the counts below, so a status with no reviews still
 * shows as 0.
 */
const STATUS = ['pendente', 'aprovada', 'rejeitada'];

export const rotasPagina: Rota[] = [
  ...rotas(ADMIN, '/:slug/mobile-admin/configuracoes', {
    'GET /horarios-funcionamento': ({ estado }) => ({ horarios: pagina(estado).horarios }),
    'PUT /horarios-funcionamento': ({ estado, corpo }) => {
      // A missing list counts as empty and clears all hours.
      const horarios: Horario[] = corpo.horarios ?? [];
      // One row that closes at or before its opening refuses the whole list, before anything is
      // stored. A stretch past midnight, such as 22:00 to 02:00, is refused too.
      if (horarios.some((h) => h.hora_inicio >= h.hora_fim)) {
        return falhar(422, 'O fechamento precisa ser depois da abertura.');
      }
      pagina(estado).horarios = horarios;
      return { success: true };
    },
    'GET /agendamento-topo': ({ estado }) => ({ topo: pagina(estado).topo }),
    'PUT /agendamento-topo': ({ estado, corpo }) => {
      Object.assign(pagina(estado).topo, corpo);
      return { success: true };
    },
    'GET /avaliacoes-landing': ({ estado, query }) => {
      const { avaliacoes } = pagina(estado);
      // Makes a new array at each call, so reverse below doesn't turn the stored one around.
      const com = (status: string) => avaliacoes.filter((a) => a.status === status);
      // An empty status also means 'pendente'. The sample starts with 2 pending, 2 approved and 1
      // rejected.
      return {
        avaliacoes: com(query.status || 'pendente').reverse(),
        contagem: Object.fromEntries(STATUS.map((status) => [status, com(status).length])),
      };
    },
    'PUT /avaliacoes-landing/:id': ({ estado, params, corpo }) => {
      const avaliacao = exigir(pagina(estado).avaliacoes, params.id, 'Avaliação não encontrada.');
      if (!STATUS.includes(corpo.status)) return falhar(422, 'Status inválido.');
      avaliacao.status = corpo.status;
      return { success: true };
    },
  }),
  ...rotas(ADMIN, '/:slug/mobile-admin', {
    // The phone's picture is the one of the web, which is cropped where it is shown.
    'POST /landing-hero/mobile-auto': ({ corpo }) => ({
      success: true,
      url_mobile: exigirTexto(corpo.url_web, 'Envie a imagem da web primeiro.').replace(
        /^https?:\/\/[^/]+/,
        '',
      ),
    }),
  }),
];

/** What waits for the administrator's approval. */
export const avaliacoesPendentes = (estado: Estado): number =>
  pagina(estado).avaliacoes.filter((a) => a.status === 'pendente').length;
