/*
 * Answers the routes around an account: push tokens, the security question of a company's
 * administrator and password recovery without a login. Recovery takes two calls: /verificar
 * compares the answer with the one on record and hands out a random token, and /redefinir spends
 * that token to write the new password on the user held by acesso. The answers come from PUT
 * /seguranca-conta and are kept by login, beside the open tokens.
 */
import { randomUUID } from 'node:crypto';

import { acesso, SLUG } from './acesso';
import { ADMIN, falhar, fatia, rotas, type Estado, type Papel, type Rota } from './nucleo';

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

const DEZ_MINUTOS = 600_000;
/**
 * The roles that may register a push token or log out.
 */
const TODOS: readonly Papel[] = ['admin', 'empresa_admin', 'profissional', 'parceiro', 'dono'];

/**
 * In trocas the key is the token, and ate is the last moment it is accepted, in epoch
 * milliseconds.
 */
const conta = fatia(() => ({
  /** By login: the question on record and its answer. */
  respostas: new Map([['bia@studioaurora.com.br', { pergunta_id: 1, resposta: 'pipoca' }]]),
  trocas: new Map<string, { login: string; ate: number }>(),
}));

/**
 * Makes answers comparable however they are typed. NFD splits an accented letter into letter and
 * mark, and the last step drops the mark along with spaces and punctuation: "São José" becomes
 * "saojose", and null becomes an empty string.
 */
const simples = (resposta: unknown) =>
  String(resposta ?? '')
    .normalize('NFD')
    .toLowerCase()
    .replace(/[^a-z0-9]/g, '');

/**
 * Takes the first match, so a company with several administrators has one security question, that
 * of the first in the list.
 */
const administrador = (estado: Estado, slug: string | undefined) =>
  acesso(estado).usuarios.find((u) => u.slug === slug && ADMIN.includes(u.tipo_acesso));

/**
 * Tells whether a question is set and which one, but leaves the stored answer out of the reply.
 */
function seguranca(estado: Estado, slug: string | undefined) {
  const login = administrador(estado, slug)?.login;
  const registro = login ? conta(estado).respostas.get(login) : undefined;
  return {
    disponivel: Boolean(login),
    configurada: Boolean(registro),
    pergunta_id: registro?.pergunta_id ?? null,
    perguntas: PERGUNTAS,
    login: login ?? '',
  };
}

/**
 * Shared by two route prefixes below, with and without the company's slug.
 */
const dispositivo: Record<string, Rota['responder']> = {
  'POST /push-token': ({ corpo, usuario, estado }) => {
    const dados = acesso(estado);
    // Dropping the token before adding it keeps one entry for each token: when another user logs
    // in on the same phone, the token moves to that user.
    dados.pushTokens = dados.pushTokens.filter((p) => p.token !== corpo.token);
    dados.pushTokens.push({ usuario: usuario.id, token: String(corpo.token) });
    return { success: true };
  },
  'POST /logout': ({ corpo, estado }) => {
    const dados = acesso(estado);
    const antes = dados.pushTokens.length;
    dados.pushTokens = dados.pushTokens.filter((p) => p.token !== corpo.token);
    // True only if the token was on the list, seen by the list having become shorter.
    return { success: true, push_desvinculado: dados.pushTokens.length < antes };
  },
};

export const rotasConta: Rota[] = [
  ...rotas(TODOS, '/mobile-auth', dispositivo),
  ...rotas(TODOS, '/:slug/mobile-auth', dispositivo),
  ...rotas(null, '/api/plataforma', { 'GET /destaques-login': () => ({ destaques: [] }) }),
  ...rotas(['parceiro'], '/api/mobile-parceiro', {
    'GET /dashboard': ({ usuario }) => ({ success: true, parceiro: { id: usuario.id, nome: usuario.nome } }),
  }),
  ...rotas(null, '/api/publico/recuperar-senha', {
    'GET /perguntas': () => ({
      perguntas: PERGUNTAS,
      suporte: { whatsapp: '11 4002-8922', email: 'suporte@qavduzava.com.br' },
    }),
    'POST /verificar': ({ corpo, estado }) => {
      const login = String(corpo.login ?? '').toLowerCase();
      const registro = conta(estado).respostas.get(login);
      const certa =
        registro?.pergunta_id === corpo.pergunta_id &&
        simples(corpo.resposta) === simples(registro?.resposta);
      // One message covers a wrong login, question or answer, so the reply doesn't tell which of
      // them failed.
      if (!certa) return falhar(400, 'Os dados não conferem. Revise o e-mail, a pergunta e a resposta.');
      const token = randomUUID();
      conta(estado).trocas.set(token, { login, ate: estado.agora().getTime() + DEZ_MINUTOS });
      return { token, nome: acesso(estado).usuarios.find((u) => u.login === login)?.nome ?? '' };
    },
    'POST /redefinir': ({ corpo, estado }) => {
      const troca = conta(estado).trocas.get(String(corpo.token));
      // An unknown token and an expired one get the same reply; the exact moment of ate still
      // counts as in time.
      if (!troca || troca.ate < estado.agora().getTime()) {
        return falhar(400, 'O prazo para trocar a senha acabou. Responda à pergunta de novo.');
      }
      // A password that is too short leaves the token in place, so the user can try again within
      // the ten minutes.
      if (String(corpo.nova_senha ?? '').length < 6) return falhar(400, 'Senha curta demais.');
      const usuario = acesso(estado).usuarios.find((u) => u.login === troca.login);
      if (!usuario) return falhar(404, 'Usuário não encontrado.');
      usuario.senha = String(corpo.nova_senha);
      // Deleted only after the password is written, which makes a token good for one change.
      conta(estado).trocas.delete(String(corpo.token));
      return { success: true };
    },
  }),
  ...rotas(ADMIN, '/:slug/mobile-admin', {
    'GET /seguranca-conta': ({ estado, params }) => seguranca(estado, params.slug),
    'PUT /seguranca-conta': ({ estado, params, corpo }) => {
      const admin = administrador(estado, params.slug ?? SLUG);
      if (!admin) return falhar(404, 'Administrador não encontrado.');
      if (admin.senha !== corpo.senha_atual) return falhar(400, 'Senha atual incorreta.');
      if (!PERGUNTAS.some((p) => p.id === corpo.pergunta_id)) return falhar(400, 'Pergunta inválida.');
      // Length is measured on the simplified answer: "é!" leaves one letter and is refused.
      if (simples(corpo.resposta).length < 2) return falhar(400, 'Resposta curta demais.');
      // Replaces an earlier question and answer. The text is kept as typed, because /verificar
      // simplifies both sides when it compares.
      conta(estado).respostas.set(admin.login, {
        pergunta_id: corpo.pergunta_id,
        resposta: String(corpo.resposta),
      });
      return seguranca(estado, params.slug);
    },
  }),
];
