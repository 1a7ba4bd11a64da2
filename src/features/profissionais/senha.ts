import type { Profissional, ProfissionalPayload } from '@/services/admin/equipe';

import type { Problema } from './bloqueios';
import { cadastroDe, payloadCadastro } from './cadastro';
import { montarLoginNomeUltimoNome } from './logins';

const TEXTOS = [
  'nome',
  'especialidade',
  'telefone',
  'email',
  'biografia',
  'instagram_url',
  'tiktok_url',
  'facebook_url',
  'whatsapp_publico',
] as const;

/** The whole record with a new password, since the server takes nothing less. Its texts go back as they are stored. */
export const payloadNovaSenha = (p: Profissional, senha: string): ProfissionalPayload => ({
  ...payloadCadastro(cadastroDe(p), p.login || montarLoginNomeUltimoNome(p.nome), p.foto_url ?? ''),
  ...Object.fromEntries(TEXTOS.map((campo) => [campo, p[campo] ?? ''])),
  senha,
});

export function problemaDaSenha(senha: string, confirmacao: string): Problema | null {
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
