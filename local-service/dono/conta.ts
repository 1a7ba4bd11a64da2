/*
 * Writes the owner's new password straight onto the signed-in user, after checking the current
 * password, a length of at least six characters and the repeated entry, in that order.
 */
import { falhar, rotas, type Rota } from '../nucleo/rotas';

/** The owner's own password. */
export const rotasContaDono: Rota[] = rotas(['dono'], '/api/mobile-dono/conta', {
  'POST /alterar-senha': ({ corpo, usuario }) => {
    const { senha_atual, nova_senha, confirmar_senha } = corpo;
    if (senha_atual !== usuario.senha) return falhar(400, 'Senha atual incorreta.');
    if (String(nova_senha ?? '').length < 6) return falhar(422, 'Senha curta demais.');
    if (nova_senha !== confirmar_senha) return falhar(422, 'A confirmação não confere.');
    usuario.senha = String(nova_senha);
    return { success: true };
  },
});
