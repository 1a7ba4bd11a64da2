/*
 * Keeps devices for push messages and lets a user get back in without the password. Recovery goes
 * in two steps: the right answer to the security question gives a token for ten minutes, and that
 * token then allows one change of password. Answers, tokens and devices share one slice of the
 * platform's state. The administrator's routes show which question is on record and replace it,
 * through the same guardarResposta that registration uses.
 */
import { semAcentos } from '@/lib/texto';

import { randomUUID } from 'node:crypto';

import { fatiaDaPlataforma, type Plataforma } from '../nucleo/estado';
import { ADMIN, falhar, rotas, type Papel, type Rota } from '../nucleo/rotas';
import { usuarioDoLogin, usuarios } from './usuarios';

/** What surrounds a login: highlights, push tokens, the security question and password recovery. */

const PERGUNTAS = [
  'Qual o nome do seu primeiro animal de estimação?',
  'Qual o nome da rua onde você cresceu?',
  'Qual o nome do seu melhor amigo de infância?',
  'Qual o nome da sua primeira escola?',
  'Em que cidade seus pais se conheceram?',
  'Qual era o seu apelido de infância?',
  'Qual foi o seu primeiro emprego?',
  'Qual o modelo do seu primeiro carro?',
].map((texto, i) => ({ id: i + 1, texto }));

/**
 * In milliseconds, as it is added to getTime(): 10 × 60 × 1000.
 */
const DEZ_MINUTOS = 600_000;
const TODOS: readonly Papel[] = ['admin', 'empresa_admin', 'profissional', 'parceiro', 'dono'];

/**
 * The handlers change this object in place. "trocas" goes from a token to the login it may change
 * and the moment it ends, in milliseconds.
 */
const conta = fatiaDaPlataforma(() => ({
  /** By login: the question on record and its answer. */
  respostas: new Map([['bia@studioaurora.com.br', { pergunta_id: 1, resposta: 'pipoca' }]]),
  trocas: new Map<string, { login: string; ate: number }>(),
  aparelhos: [] as { login: string; token: string }[],
}));

/**
 * Reduces an answer to what counts when two are compared. Spaces and punctuation drop out, so
 * "rio-claro 2" and "rio claro2" both give "rioclaro2".
 */
const simples = (resposta: unknown) => semAcentos(resposta).replace(/[^a-z0-9]/g, '');

/** Keeps the answer by which the user can get a new password. */
export function guardarResposta(
  plataforma: Plataforma,
  login: string,
  pergunta_id: unknown,
  resposta: unknown,
) {
  // Number() lets a form send the id as text.
  const pergunta = PERGUNTAS.find((p) => p.id === Number(pergunta_id));
  if (!pergunta) return falhar(400, 'Pergunta inválida.');
  // Measured after the reduction: "a!" counts as one character and is refused.
  if (simples(resposta).length < 2) return falhar(400, 'Resposta curta demais.');
  // The text is kept as typed and reduced again at each comparison. A second answer for the same
  // login replaces the first.
  conta(plataforma).respostas.set(login, { pergunta_id: pergunta.id, resposta: String(resposta) });
}

const administrador = (plataforma: Plataforma, slug: string | undefined) =>
  usuarios(plataforma).find((u) => u.slug === slug && ADMIN.includes(u.tipo_acesso));

/**
 * Tells the panel what is on record without giving the answer itself. With no administrator the
 * login is empty and "disponivel" is false; with one who has not chosen a question, only
 * "configurada" is false.
 */
function seguranca(plataforma: Plataforma, slug: string | undefined) {
  const login = administrador(plataforma, slug)?.login;
  const registro = login ? conta(plataforma).respostas.get(login) : undefined;
  return {
    disponivel: Boolean(login),
    configurada: Boolean(registro),
    pergunta_id: registro?.pergunta_id ?? null,
    perguntas: PERGUNTAS,
    login: login ?? '',
  };
}

/**
 * One set of handlers, mounted below both with and without the company's slug.
 */
const dispositivo: Record<string, Rota['responder']> = {
  'POST /push-token': ({ corpo, usuario, plataforma }) => {
    const dados = conta(plataforma);
    // The token leaves whichever login had it before, so a device belongs to the last user who
    // registered it and is never listed twice.
    dados.aparelhos = dados.aparelhos.filter((a) => a.token !== corpo.token);
    dados.aparelhos.push({ login: usuario.login, token: String(corpo.token) });
    return { success: true };
  },
  'POST /logout': ({ corpo, plataforma }) => {
    const dados = conta(plataforma);
    // Counted before the filter, to tell whether this device was listed: 3 before and 2 after
    // gives true.
    const antes = dados.aparelhos.length;
    dados.aparelhos = dados.aparelhos.filter((a) => a.token !== corpo.token);
    return { success: true, push_desvinculado: dados.aparelhos.length < antes };
  },
};

export const rotasConta: Rota[] = [
  ...rotas(TODOS, '/mobile-auth', dispositivo),
  ...rotas(TODOS, '/:slug/mobile-auth', dispositivo),
  ...rotas(null, '/api/publico/recuperar-senha', {
    'GET /perguntas': () => ({
      perguntas: PERGUNTAS,
      suporte: { whatsapp: '11 4002-8922', email: 'suporte@qavduzava.com.br' },
    }),
    'POST /verificar': ({ corpo, plataforma }) => {
      const login = String(corpo.login ?? '').toLowerCase();
      const registro = conta(plataforma).respostas.get(login);
      const certa =
        registro &&
        registro.pergunta_id === corpo.pergunta_id &&
        simples(corpo.resposta) === simples(registro.resposta);
      // One message whether the login, the question or the answer is wrong, so the reply doesn't
      // tell which.
      if (!certa) return falhar(400, 'Os dados não conferem. Revise o e-mail, a pergunta e a resposta.');
      const token = randomUUID();
      // The login stays here beside the token, and the next step takes it from here rather than
      // from the request.
      conta(plataforma).trocas.set(token, { login, ate: plataforma.agora().getTime() + DEZ_MINUTOS });
      return { token, nome: usuarioDoLogin(plataforma, login)?.nome ?? '' };
    },
    'POST /redefinir': ({ corpo, plataforma }) => {
      const troca = conta(plataforma).trocas.get(String(corpo.token));
      // An unknown token, a used one and a late one get the same reply. The exact moment of the
      // deadline still passes.
      if (!troca || troca.ate < plataforma.agora().getTime()) {
        return falhar(400, 'O prazo para trocar a senha acabou. Responda à pergunta de novo.');
      }
      // Refused before the token is deleted, so the user can try a longer password with the same
      // token while it lasts.
      if (String(corpo.nova_senha ?? '').length < 6) return falhar(400, 'Senha curta demais.');
      const usuario = usuarioDoLogin(plataforma, troca.login);
      if (!usuario) return falhar(404, 'Usuário não encontrado.');
      usuario.senha = String(corpo.nova_senha);
      // Deleted only once the password is set, which makes the token good for one change.
      conta(plataforma).trocas.delete(String(corpo.token));
      return { success: true };
    },
  }),
  ...rotas(ADMIN, '/:slug/mobile-admin', {
    'GET /seguranca-conta': ({ plataforma, params }) => seguranca(plataforma, params.slug),
    'PUT /seguranca-conta': ({ plataforma, params, corpo }) => {
      const admin = administrador(plataforma, params.slug);
      if (!admin) return falhar(404, 'Administrador não encontrado.');
      // Being signed in is not enough here: the question opens the way to a new password, so
      // changing it takes the current one.
      if (admin.senha !== corpo.senha_atual) return falhar(400, 'Senha atual incorreta.');
      guardarResposta(plataforma, admin.login, corpo.pergunta_id, corpo.resposta);
      return seguranca(plataforma, params.slug);
    },
  }),
];
