import { loginMobile } from '@/services/auth';
import { limparCredenciaisLogin, salvarCredenciaisLogin } from '@/services/credentials';
import { registrarPasso } from '@/services/debugLogin';
import { comecarSessao } from '@/services/sessao/entrada';
import { ehAdministrador, loginAceito, normalizarPerfil, obterEmpresaSlug } from '@/services/sessao/perfil';

export interface Acesso {
  slug: string;
  token: string;
  perfil: string;
}

/**
 * Signs in and keeps the session; null when the user has gone elsewhere meanwhile, and then nothing is kept.
 */
export async function entrarNaConta(
  login: string,
  senha: string,
  aindaQuer: () => boolean,
): Promise<Acesso | null> {
  const resposta = await loginMobile(login, senha);
  if (!aindaQuer()) return null;
  registrarPasso('login: resposta do servidor', {
    success: resposta.success,
    tem_token: Boolean(resposta.token),
    perfil: resposta.perfil,
  });
  if (!loginAceito(resposta)) throw new Error('Não foi possível fazer login.');

  const { token, usuario } = resposta;
  const perfil = normalizarPerfil(resposta);
  const slug = obterEmpresaSlug(resposta);
  if (!slug && perfil !== 'parceiro' && perfil !== 'dono') {
    throw new Error(
      'Empresa do usuário não foi retornada pelo servidor. O login precisa devolver empresa.slug ou empresa_slug.',
    );
  }

  await comecarSessao({ slug: slug || null, token, usuario, perfil, parceiro: resposta.parceiro ?? null });
  registrarPasso('login: sessão salva', { perfil, slug: slug || null });
  return { slug, token, perfil };
}

/** Remembers or forgets the login. True and false say which; null when the storage refused. */
export async function atualizarAcessoSalvo(
  lembrar: boolean,
  credenciais: { slug: string; login: string; senha: string },
): Promise<boolean | null> {
  try {
    if (lembrar) await salvarCredenciaisLogin({ ...credenciais, lembrar: true });
    else await limparCredenciaisLogin();
    return lembrar;
  } catch (erro) {
    console.log('Não foi possível atualizar o acesso salvo:', String(erro));
    return null;
  }
}

/** Where a profile lands, as far as the login reply tells. The start screen has the last word. */
export function destinoPrevisto(perfil: string): string {
  if (perfil === 'parceiro' || perfil === 'dono') return `/${perfil}`;
  return ehAdministrador(perfil) ? '/admin' : '/didura';
}
