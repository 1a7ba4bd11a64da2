/*
 * Checks a new password typed twice, and builds the payload that stores it from the professional's
 * current record.
 */
import type { Profissional, ProfissionalPayload } from '@/services/admin/equipe';

import type { Problema } from './bloqueios';
import { cadastroDe, loginDoCadastro, payloadCadastro } from './cadastro';

/** The whole record with a new password, since the server takes nothing less. */
export function payloadNovaSenha(p: Profissional, senha: string): ProfissionalPayload {
  const cadastro = cadastroDe(p);
  // Spread last, so that the typed password wins over whatever payloadCadastro may give as senha.
  return { ...payloadCadastro(cadastro, loginDoCadastro(cadastro, []), p.foto_url ?? ''), senha };
}

export function problemaDaSenha(senha: string, confirmacao: string): Problema | null {
  // Length comes before equality: "12345" typed twice is told to be too short.
  if (senha.length < 6)
    return { campo: 'senha', titulo: 'Senha muito curta', mensagem: 'Use pelo menos 6 caracteres.' };
  if (senha !== confirmacao)
    return {
      campo: 'confirmacao',
      com: 'senha',
      titulo: 'Senhas diferentes',
      mensagem: 'A confirmação precisa ser igual à nova senha.',
    };
  return null;
}
