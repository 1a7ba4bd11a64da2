/*
 * Manages partners together with the account each signs in with. The two are separate records
 * joined here by the e-mail, which is the account's login, so a route that changes or removes one
 * has to take care of the other. Companies and commissions point to a partner by id; they supply
 * its figures, and commissions also decide whether it may be deleted.
 */
import type { Parceiro } from '@/services/dono/parceiros';

import type { Plataforma } from '../nucleo/estado';
import { numero } from '../nucleo/registros';
import { exigir, exigirTexto, falhar, rotas, type Pedido, type Rota } from '../nucleo/rotas';
import { empresas } from '../plataforma/empresas';
import { criarParceiro, parceiros, type ParceiroLocal } from '../plataforma/parceiros';
import { comissoes, totaisComissoes } from '../plataforma/repasses';
import { criarAcesso, usuarioDoLogin, usuarios } from '../plataforma/usuarios';

/** The partners, as the platform's owner looks after them. */

const URL_PAINEL = 'https://agenda.exemplo.com.br/parceiro/login.html';

function comoParceiro(plataforma: Plataforma, parceiro: ParceiroLocal): Parceiro {
  const suas = empresas(plataforma).filter((e) => e.parceiro_id === parceiro.id);
  return {
    ...parceiro,
    total_empresas: suas.length,
    assinaturas_ativas: suas.filter((e) => e.assinatura_status === 'ativa').length,
    ...totaisComissoes(comissoes(plataforma).filter((c) => c.parceiro_id === parceiro.id)),
  };
}

const oParceiro = ({ plataforma, params }: Pedido) =>
  exigir(parceiros(plataforma), params.id, 'Parceiro não encontrado.');

export const rotasParceirosDono: Rota[] = rotas(['dono'], '/api/mobile-dono/parceiros', {
  'GET ': ({ plataforma }) => ({
    success: true,
    parceiros: parceiros(plataforma).map((p) => comoParceiro(plataforma, p)),
  }),
  'POST ': ({ plataforma, corpo }) => {
    // One call yields both the record and its account; the provisional password goes back in the
    // answer.
    const { parceiro, usuario } = criarParceiro(plataforma, corpo);
    const acesso = { url_painel: URL_PAINEL, email: usuario.login, senha_provisoria: usuario.senha };
    return { success: true, parceiro: comoParceiro(plataforma, parceiro), acesso };
  },
  'PUT /:id': (pedido) => {
    const { plataforma, corpo } = pedido;
    const parceiro = oParceiro(pedido);
    const email = exigirTexto(corpo.email, 'Informe o e-mail do parceiro.').toLowerCase();
    // Looked up by the old e-mail, before it is replaced; afterwards that address would no longer
    // lead to the account.
    const acesso = usuarioDoLogin(plataforma, parceiro.email);
    // An unchanged e-mail is let through, or the partner's own account would count as the
    // conflict.
    if (email !== parceiro.email && usuarioDoLogin(plataforma, email)) {
      return falhar(409, 'Já existe um acesso com este login.');
    }
    // Checked before the first write, so that account and record aren't left half changed.
    const nome = exigirTexto(corpo.nome, 'Informe o nome do parceiro.');
    if (acesso) Object.assign(acesso, { login: email, nome, ativo: corpo.status === 'ativo' });
    // These fields are replaced, not merged: a telefone left out of the request becomes empty.
    Object.assign(parceiro, {
      nome,
      email,
      telefone: String(corpo.telefone ?? ''),
      status: corpo.status,
      codigo_indicacao: String(corpo.codigo_indicacao ?? ''),
      valor_base_mensal: numero(corpo.valor_base_mensal),
      preco_minimo_venda: numero(corpo.preco_minimo_venda),
      preco_sugerido: numero(corpo.preco_sugerido),
    });
    return { success: true };
  },
  'POST /:id/redefinir-senha': (pedido) => {
    const { plataforma, corpo } = pedido;
    const { id, nome, email, status } = oParceiro(pedido);
    const lista = usuarios(plataforma);
    const antigo = lista.findIndex(({ login }) => login === email.toLowerCase());
    // The old account goes first, so that the list doesn't hold two with the same login. A partner
    // without one simply gets a new one.
    if (antigo >= 0) lista.splice(antigo, 1);
    const { login, senha } = criarAcesso(plataforma, {
      id,
      nome,
      login: email,
      senha: corpo.senha,
      ativo: status === 'ativo',
      tipo_acesso: 'parceiro',
      slug: null,
    });
    return { success: true, acesso: { url_painel: URL_PAINEL, email: login, senha } };
  },
  'DELETE /:id': (pedido) => {
    const { plataforma } = pedido;
    const { id, email } = oParceiro(pedido);
    // Any commission blocks, paid or not, because its parceiro_id would otherwise point to nobody.
    if (comissoes(plataforma).some((c) => c.parceiro_id === id)) {
      return falhar(409, 'Este parceiro tem histórico de comissões. Inative o cadastro em vez de excluir.');
    }
    const suas = empresas(plataforma).filter((e) => e.parceiro_id === id);
    // The companies stay. With parceiro_id null, their details show no partner name and a
    // commission of 0.
    for (const empresa of suas) empresa.parceiro_id = null;
    const remover = <T>(lista: T[], qual: (item: T) => boolean) => {
      const posicao = lista.findIndex(qual);
      // Without the check, a -1 would make splice remove the last entry.
      if (posicao >= 0) lista.splice(posicao, 1);
    };
    remover(parceiros(plataforma), (p) => p.id === id);
    remover(usuarios(plataforma), (u) => u.login === email.toLowerCase());
    return { success: true, empresas_desvinculadas: suas.length };
  },
});
