/*
 * Keeps the partners' register and adds new ones together with their logins. A partner and its
 * user are two records held together by the same id, so creating one means working out the id
 * first, making the user with it and only then adding the partner. What the form leaves out comes
 * from one set of defaults, which the sample uses too.
 */
import { dia } from '../nucleo/datas';
import { fatiaDaPlataforma, type Plataforma } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { exigirTexto, type Pedido, type UsuarioLocal } from '../nucleo/rotas';
import { comoSlug } from '../nucleo/textos';
import { criarAcesso, USUARIOS } from './usuarios';

/** The partners who bring companies to the platform and earn on them. */

export interface ParceiroLocal {
  id: number;
  nome: string;
  email: string;
  telefone: string;
  codigo_indicacao: string;
  status: string;
  valor_base_mensal: number;
  preco_minimo_venda: number;
  preco_sugerido: number;
  pix_tipo: string;
  /**
   * A payout request copies this and the other account details when it is made, so a later change
   * here doesn't reach requests already sent.
   */
  pix_chave: string;
  pix_nome_titular: string;
  pix_documento_titular: string;
  pix_banco: string;
  criado_em: string;
}

/**
 * The defaults for price and base leave a margin: 40 charged less 20 kept by the platform.
 */
const NOVO = {
  telefone: '',
  codigo_indicacao: '',
  status: 'ativo',
  valor_base_mensal: 20,
  preco_minimo_venda: 40,
  preco_sugerido: 40,
  pix_tipo: '',
  pix_chave: '',
  pix_nome_titular: '',
  pix_documento_titular: '',
  pix_banco: '',
};

/**
 * The first one takes id, name and e-mail from the sample's user, so signing in as that user finds
 * this partner. The others have fixed ids, because the sample's companies refer to partners by
 * number.
 */
export const parceiros = fatiaDaPlataforma((plataforma): ParceiroLocal[] => [
  {
    ...NOVO,
    id: USUARIOS.parceiro.id,
    nome: USUARIOS.parceiro.nome,
    email: USUARIOS.parceiro.login,
    telefone: '11986402217',
    codigo_indicacao: 'CAIO',
    preco_sugerido: 69.9,
    pix_tipo: 'email',
    pix_chave: USUARIOS.parceiro.login,
    pix_nome_titular: 'Caio Ferraz',
    pix_documento_titular: '28571930044',
    pix_banco: 'Banco do Bairro',
    criado_em: dia(plataforma, -420),
  },
  {
    ...NOVO,
    id: 8,
    nome: 'Lúcia Ramos',
    email: 'lucia.ramos@exemplo.com.br',
    telefone: '21997714026',
    codigo_indicacao: 'LURAMOS',
    criado_em: dia(plataforma, -45),
  },
  {
    ...NOVO,
    id: 9,
    nome: 'Agência Norte',
    email: 'contato@agencianorte.com.br',
    status: 'inativo',
    criado_em: dia(plataforma, -300),
  },
]);

/** A new partner with a login, registered by itself or by the platform's owner. */
export function criarParceiro(
  plataforma: Plataforma,
  corpo: Pedido['corpo'],
): { parceiro: ParceiroLocal; usuario: UsuarioLocal } {
  const lista = parceiros(plataforma);
  const nome = exigirTexto(corpo.nome, 'Informe o nome do parceiro.');
  const email = exigirTexto(corpo.email, 'Informe o e-mail do parceiro.');
  // The user comes first, so a login that is refused leaves no partner behind. Its id has to be
  // the one that incluir is about to give the partner: after a last id of 9 it is 10, and in an
  // empty list 1. Nothing may be added to the list between the two steps.
  const usuario = criarAcesso(plataforma, {
    id: (lista.at(-1)?.id ?? 0) + 1,
    login: email,
    senha: corpo.senha,
    nome,
    tipo_acesso: 'parceiro',
    slug: null,
  });
  // With no code in the form, the name makes one: "Agência Norte" becomes "AGENCIANORTE". A price
  // that is blank or zero falls back to its default, so zero can't be set here.
  const parceiro = incluir<ParceiroLocal>(lista, {
    ...NOVO,
    nome,
    email,
    telefone: String(corpo.telefone ?? ''),
    codigo_indicacao: String(corpo.codigo_indicacao || comoSlug(nome).replaceAll('-', '').toUpperCase()),
    status: corpo.status || NOVO.status,
    valor_base_mensal: numero(corpo.valor_base_mensal) || NOVO.valor_base_mensal,
    preco_minimo_venda: numero(corpo.preco_minimo_venda) || NOVO.preco_minimo_venda,
    preco_sugerido: numero(corpo.preco_sugerido) || NOVO.preco_sugerido,
    criado_em: dia(plataforma),
  });
  return { parceiro, usuario };
}
