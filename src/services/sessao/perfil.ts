import type { RespostaLogin } from '../auth';
import type { Sessao } from '../session';

type Origem = Pick<Sessao, 'perfil' | 'usuario'> | Pick<RespostaLogin, 'perfil' | 'usuario'>;

const primeiro = (...valores: unknown[]): string => String(valores.find(Boolean) ?? '');

/** The profile of a session or of a login reply, lower-cased; surrounding blanks stay. */
export function normalizarPerfil({ perfil, usuario }: Origem): string {
  return primeiro(perfil, usuario?.perfil, usuario?.tipo_acesso).toLowerCase();
}

/** The profile that decides where a stored session lands. */
export function obterPerfilSessao(sessao: Sessao): string {
  return normalizarPerfil(sessao).trim();
}

/** The company of a login reply, or an empty text. */
export function obterEmpresaSlug(resposta: RespostaLogin): string {
  const { empresa, usuario, empresa_slug, slug } = resposta;
  return primeiro(empresa?.slug, usuario?.empresa?.slug, usuario?.empresa_slug, empresa_slug, slug);
}

/** Whether a login reply signs the user in. */
export function loginAceito(
  resposta: RespostaLogin,
): resposta is RespostaLogin & Required<Pick<RespostaLogin, 'token' | 'usuario'>> {
  const { token, usuario, success, autenticado } = resposta;
  return (
    typeof token === 'string' && token !== '' && Boolean(usuario) && Boolean(success ?? autenticado ?? true)
  );
}

export const ehAdministrador = (papel: string): boolean => papel === 'admin' || papel === 'empresa_admin';
