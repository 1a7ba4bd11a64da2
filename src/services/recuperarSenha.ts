/*
 * Lets someone who has lost the password set a new one by answering a security question, and lets
 * an administrator choose that question. Recovery has an order: fetch the questions, send login
 * and answer, then hand over the token from that reply with the new password. The account calls
 * work with a company slug and a session token instead. Replies that carry questions pass through
 * `lerPerguntas`, and the requests run inside `tentar`.
 */
import { semAcentos } from '@/lib/texto';
import { criarModuloApi } from './nucleo/moduloApi';
import { comoRegistros } from './nucleo/respostas';

const { normalizarSlug, tentar, pedir } = criarModuloApi({
  semSlug: 'Slug da empresa não informado.',
  mensagens: ['error', 'message'],
  reserva: 'Não foi possível concluir. Tente novamente.',
  campos: [],
  exigeToken: false,
});

export interface PerguntaSeguranca {
  /**
   * Goes back to the server as `pergunta_id`, so it must not be renumbered for display.
   */
  id: number;
  texto: string;
}

/** The ids are the server's. */
export const PERGUNTAS_SEGURANCA: readonly PerguntaSeguranca[] = [
  { id: 1, texto: 'Qual o nome do seu primeiro animal de estimação?' },
  { id: 2, texto: 'Qual o nome da rua onde você cresceu?' },
  { id: 3, texto: 'Qual o nome do seu melhor amigo de infância?' },
  { id: 4, texto: 'Qual o nome da sua primeira escola?' },
  { id: 5, texto: 'Em que cidade seus pais se conheceram?' },
  { id: 6, texto: 'Qual era o seu apelido de infância?' },
  { id: 7, texto: 'Qual foi o seu primeiro emprego?' },
  { id: 8, texto: 'Qual o modelo do seu primeiro carro?' },
];

/** The administrator's security question. The answer never comes back from the server. */
export interface SegurancaConta {
  /** False when the company's main administrator was not found: nothing can be set from the app. */
  disponivel?: boolean;
  configurada?: boolean;
  pergunta_id?: number | null;
  perguntas?: PerguntaSeguranca[];
  login?: string;
}

export interface PerguntasRecuperacao {
  perguntas?: PerguntaSeguranca[];
  suporte?: { whatsapp?: string; email?: string };
}

/** Whether two letters or digits remain without accents, blanks and signs. The server compares answers. */
export const respostaValida = (resposta: string | null | undefined): boolean =>
  semAcentos(resposta).replace(/[^a-z0-9]/g, '').length >= 2;

/** Without questions of its own the service means the known ones. */
function lerPerguntas<T extends { perguntas?: PerguntaSeguranca[] }>(corpo: T): T {
  // Anything but a list counts as no questions, and items that aren't records are dropped: `[null,
  // { id: 9 }]` keeps one, while `'x'` or `[]` ends as undefined, which lets a caller fall back on
  // PERGUNTAS_SEGURANCA.
  const perguntas = comoRegistros<PerguntaSeguranca>(corpo.perguntas);
  return { ...corpo, perguntas: perguntas.length ? perguntas : undefined };
}

const RECUPERAR = '/api/publico/recuperar-senha';

export const buscarPerguntasRecuperacao = () =>
  tentar(async () => lerPerguntas(await pedir<PerguntasRecuperacao>({ caminho: `${RECUPERAR}/perguntas` })));

export const verificarRespostaRecuperacao = (login: string, perguntaId: number, resposta: string) =>
  tentar(() =>
    pedir<{ token?: string; nome?: string }>({
      metodo: 'POST',
      caminho: `${RECUPERAR}/verificar`,
      corpo: { login: login.trim(), pergunta_id: perguntaId, resposta },
    }),
  );

/**
 * The token travels in the body, not as the request's `token` as in the account calls: it comes
 * from verificarRespostaRecuperacao, not from a session.
 */
export const redefinirSenhaRecuperacao = (token: string, novaSenha: string) =>
  tentar(() =>
    pedir<Record<string, unknown>>({
      metodo: 'POST',
      caminho: `${RECUPERAR}/redefinir`,
      corpo: { token, nova_senha: novaSenha },
    }),
  );

/**
 * The slug is normalized inside `tentar`, so an exception there takes the same way as a failed
 * request.
 */
export const buscarSegurancaConta = (slug: string, token: string) =>
  tentar(async () =>
    lerPerguntas(
      await pedir<SegurancaConta>({
        caminho: `/${normalizarSlug(slug)}/mobile-admin/seguranca-conta`,
        token,
      }),
    ),
  );

/**
 * The reply has the shape of buscarSegurancaConta and is read the same way. `dados` goes out as
 * given: respostaValida is not applied here.
 */
export const salvarSegurancaConta = (
  slug: string,
  token: string,
  dados: { pergunta_id: number; resposta: string; senha_atual: string },
) =>
  tentar(async () =>
    lerPerguntas(
      await pedir<SegurancaConta>({
        metodo: 'PUT',
        caminho: `/${normalizarSlug(slug)}/mobile-admin/seguranca-conta`,
        corpo: dados,
        token,
      }),
    ),
  );
