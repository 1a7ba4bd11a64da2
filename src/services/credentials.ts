import { gravarSeguro, lerSeguro, removerSeguro } from '@/lib/device/armazenamentoSeguro';

const CHAVE_CREDENCIAIS = 'didura_mobile_credenciais_login';

/** The login that the user asked to be remembered. It survives logout. */
export interface CredenciaisLogin {
  slug: string;
  login: string;
  senha: string;
  lembrar: boolean;
}

export async function salvarCredenciaisLogin(credenciais: CredenciaisLogin): Promise<void> {
  await gravarSeguro(CHAVE_CREDENCIAIS, JSON.stringify(credenciais));
}

/** Null also when the storage fails or the entry is unreadable: the form then simply starts empty. */
export async function carregarCredenciaisLogin(): Promise<CredenciaisLogin | null> {
  try {
    const valor: unknown = JSON.parse((await lerSeguro(CHAVE_CREDENCIAIS)) || 'null');
    return valor && typeof valor === 'object' ? (valor as CredenciaisLogin) : null;
  } catch {
    return null;
  }
}

export async function limparCredenciaisLogin(): Promise<void> {
  await removerSeguro(CHAVE_CREDENCIAIS);
}
