import type { RespostaLogin } from '@/services/auth';
import type { RespostaCadastroEmpresa, RespostaCadastroParceiro } from '@/services/cadastro';
import { obterEmpresaSlug } from '@/services/sessao/perfil';

/** How a new account is entered: by the app itself, and by its owner when the app couldn't. */
export interface RegrasAcesso<R> {
  /** For the sign-in that follows at once. */
  credenciais: (resposta: R) => Credenciais;
  /** As the card shows them. */
  mostradas: (resposta: R) => Credenciais;
  /** The session's company; throws where there must be one. */
  slug: (entrada: RespostaLogin, resposta: R) => string;
  /** Whether the partner's home is one of the places to land on. */
  parceiro: boolean;
}

export interface Credenciais {
  login: string;
  senha: string;
}

const primeiro = (...valores: unknown[]): string => String(valores.find(Boolean) ?? '');

export const acessoEmpresa: RegrasAcesso<RespostaCadastroEmpresa> = {
  credenciais: ({ usuario_admin: admin, acesso, empresa }) => ({
    login: primeiro(admin?.login, acesso?.login, admin?.email, acesso?.email, empresa?.slug).trim(),
    senha: primeiro(admin?.senha_provisoria, acesso?.senha_provisoria, admin?.senha, acesso?.senha).trim(),
  }),
  mostradas: ({ usuario_admin: admin, acesso, empresa }) => ({
    login: primeiro(admin?.login, acesso?.login, empresa?.slug),
    senha: primeiro(admin?.senha_provisoria, acesso?.senha_provisoria),
  }),
  slug: (entrada, { empresa }) => {
    const slug = obterEmpresaSlug(entrada) || primeiro(empresa?.slug);
    if (!slug) {
      throw new Error(
        'Cadastro criado, mas o servidor não retornou o slug da empresa para iniciar a sessão.',
      );
    }
    return slug;
  },
  parceiro: false,
};

/** `digitado` is the e-mail of the form. */
export function acessoParceiro(digitado: string): RegrasAcesso<RespostaCadastroParceiro> {
  const login = ({ acesso, usuario, parceiro }: RespostaCadastroParceiro) =>
    primeiro(acesso?.email, acesso?.login, usuario?.login, usuario?.email, parceiro?.email, digitado);
  return {
    credenciais: (resposta) => {
      const { acesso, usuario, parceiro } = resposta;
      return {
        login: login(resposta).trim(),
        senha: primeiro(
          acesso?.senha_provisoria,
          usuario?.senha_provisoria,
          usuario?.senha,
          parceiro?.senha_provisoria,
          acesso?.senha,
        ).trim(),
      };
    },
    mostradas: (resposta) => ({
      login: login(resposta),
      senha: primeiro(
        resposta.acesso?.senha_provisoria,
        resposta.usuario?.senha_provisoria,
        resposta.parceiro?.senha_provisoria,
      ),
    }),
    slug: (entrada, { empresa, parceiro }) =>
      obterEmpresaSlug(entrada) || primeiro(empresa?.slug, parceiro?.slug, 'parceiro'),
    parceiro: true,
  };
}

/** Where the new user lands, by the role that the sign-in tells. */
export function destinoDe(tipoAcesso: unknown, parceiro: boolean): '/parceiro' | '/admin' | '/didura' {
  const papel = String(tipoAcesso ?? '').toLowerCase();
  if (parceiro && papel === 'parceiro') return '/parceiro';
  return papel === 'admin' || papel === 'empresa_admin' ? '/admin' : '/didura';
}
