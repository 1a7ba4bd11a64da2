/*
 * Registers a company or a partner without anyone signed in. Both handlers first refuse an e-mail
 * that is already a login, then create the record together with its user, and answer with what is
 * needed for the first sign-in. A company also leaves a security answer, which password recovery
 * will ask for.
 */
import { falhar, rotas, type Pedido, type Rota, type UsuarioLocal } from '../nucleo/rotas';
import { guardarResposta } from './conta';
import { criarEmpresa } from './empresas';
import { criarParceiro } from './parceiros';
import { usuarioDoLogin } from './usuarios';

/** Companies and partners that register by themselves. */

function recusarRepetido({ plataforma }: Pedido, email: unknown) {
  // The e-mail is trimmed first, so that spaces typed around it don't hide a login that exists.
  // The handlers go on after this call, so they rely on falhar throwing.
  if (usuarioDoLogin(plataforma, String(email ?? '').trim())) {
    falhar(409, 'Este e-mail já tem cadastro. Entre com ele ou recupere a senha.');
  }
}

const acesso = ({ login, senha }: UsuarioLocal, email: unknown) => ({
  login,
  email: String(email),
  senha_provisoria: senha,
});

export const rotasCadastro: Rota[] = rotas(null, '/api/publico', {
  'POST /empresas/auto-cadastro': (pedido) => {
    const { plataforma, corpo } = pedido;
    const { responsavel_email, pergunta_seguranca_id, resposta_seguranca } = corpo;
    recusarRepetido(pedido, responsavel_email);
    // Before the company: what is refused must leave nothing behind.
    guardarResposta(
      plataforma,
      String(responsavel_email).toLowerCase(),
      pergunta_seguranca_id,
      resposta_seguranca,
    );
    // No extras are passed, so the company starts on the defaults: on trial and with no partner.
    const { empresa, usuario } = criarEmpresa(plataforma, corpo);
    return {
      success: true,
      empresa: { id: empresa.id, slug: empresa.slug, nome: empresa.nome },
      usuario_admin: acesso(usuario, responsavel_email),
    };
  },
  'POST /parceiros/auto-cadastro': (pedido) => {
    recusarRepetido(pedido, pedido.corpo.email);
    const { parceiro, usuario } = criarParceiro(pedido.plataforma, pedido.corpo);
    return {
      success: true,
      parceiro: { id: parceiro.id, nome: parceiro.nome, email: parceiro.email },
      acesso: acesso(usuario, parceiro.email),
    };
  },
});
