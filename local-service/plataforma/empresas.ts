import { randomUUID } from 'node:crypto';

import { depois, dia } from '../nucleo/datas';
import { fatiaDaPlataforma, type Estado, type Plataforma } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { exigirTexto, falhar, type Pedido, type UsuarioLocal } from '../nucleo/rotas';
import { AURORA, MANACA, usuarioDoLogin, usuarios } from './usuarios';

/** The companies as the platform knows them: who answers for each, who brought it, and its subscription. */

export interface EmpresaLocal {
  id: number;
  slug: string;
  nome: string;
  documento: string;
  segmento_id: number | null;
  responsavel_nome: string;
  responsavel_email: string;
  responsavel_telefone: string;
  parceiro_id: number | null;
  assinatura_status: string;
  plano_nome: string;
  valor_cliente_final: number;
  valor_base_plataforma: number;
  trial_fim: string | null;
  proxima_cobranca_em: string | null;
  criado_em: string;
}

const DIAS_DE_TESTE = 7;

const registro = (plataforma: Plataforma, dados: Partial<EmpresaLocal>): Omit<EmpresaLocal, 'id'> => {
  const criado_em = dados.criado_em ?? dia(plataforma);
  const fim = depois(criado_em, DIAS_DE_TESTE);
  return {
    slug: '',
    nome: '',
    documento: '',
    segmento_id: null,
    responsavel_nome: '',
    responsavel_email: '',
    responsavel_telefone: '',
    parceiro_id: null,
    assinatura_status: 'trial',
    plano_nome: 'Mensal',
    valor_cliente_final: 89.9,
    valor_base_plataforma: 49.9,
    trial_fim: fim,
    proxima_cobranca_em: fim,
    criado_em,
    ...dados,
  };
};

export const empresas = fatiaDaPlataforma((plataforma) => {
  const lista: EmpresaLocal[] = [];
  const amostra = (dados: Partial<EmpresaLocal>) => incluir(lista, registro(plataforma, dados));
  amostra({
    slug: AURORA,
    nome: 'Studio Aurora',
    documento: '12345678000195',
    segmento_id: 1,
    responsavel_nome: 'Bia Aurora',
    responsavel_email: 'bia@studioaurora.com.br',
    responsavel_telefone: '11977004400',
    parceiro_id: 7,
    assinatura_status: 'ativa',
    trial_fim: null,
    proxima_cobranca_em: dia(plataforma, 12),
    criado_em: dia(plataforma, -400),
  });
  amostra({
    slug: MANACA,
    nome: 'Ateliê Manacá',
    segmento_id: 4,
    responsavel_nome: 'Lia Sampaio',
    responsavel_email: 'lia@ateliemanaca.com.br',
    responsavel_telefone: '11964120873',
  });
  return lista;
});

export const empresaDoSlug = (plataforma: Plataforma, slug: unknown): EmpresaLocal | undefined =>
  empresas(plataforma).find((e) => e.slug === slug);

/** A company's own data: its clients, agenda, money and all the rest. */
export function estadoDaEmpresa(plataforma: Plataforma, slug: string): Estado {
  if (!empresaDoSlug(plataforma, slug)) return falhar(404, 'Empresa não encontrada.');
  const { agora, estados } = plataforma;
  const estado = estados.get(slug) ?? {
    agora,
    fatias: new Map(),
    plataforma,
    slug,
    amostra: slug === AURORA,
  };
  estados.set(slug, estado);
  return estado;
}

function slugLivre(plataforma: Plataforma, nome: string): string {
  const base = nome.normalize('NFD').replace(/[\u0300-\u036f]/g, '').toLowerCase().replace(/[^a-z0-9]+/g, '-'); // prettier-ignore
  const slug = base.replace(/^-|-$/g, '') || 'empresa';
  let vez = 1;
  while (empresaDoSlug(plataforma, vez > 1 ? `${slug}-${vez}` : slug)) vez++;
  return vez > 1 ? `${slug}-${vez}` : slug;
}

/**
 * A new company with nothing in it but its administrator, however it was registered: by itself, by a partner
 * or by the platform's owner.
 */
export function criarEmpresa(
  plataforma: Plataforma,
  corpo: Pedido['corpo'],
  extras: Partial<EmpresaLocal> = {},
): { empresa: EmpresaLocal; usuario: UsuarioLocal } {
  const nome = exigirTexto(corpo.nome, 'Informe o nome da empresa.');
  const responsavel_nome = exigirTexto(corpo.responsavel_nome, 'Informe o nome do responsável.');
  const responsavel_email = String(corpo.responsavel_email ?? '').trim();
  const login = exigirTexto(corpo.admin_login || responsavel_email, 'Informe o e-mail do responsável.');
  if (usuarioDoLogin(plataforma, login)) return falhar(409, 'Já existe um acesso com este login.');
  const empresa = incluir<EmpresaLocal>(
    empresas(plataforma),
    registro(plataforma, {
      slug: slugLivre(plataforma, nome),
      nome,
      documento: String(corpo.documento ?? ''),
      segmento_id: numero(corpo.segmento_id) || null,
      responsavel_nome,
      responsavel_email,
      responsavel_telefone: String(corpo.responsavel_telefone ?? ''),
      ...extras,
    }),
  );
  const usuario: UsuarioLocal = {
    id: 1,
    login: login.toLowerCase(),
    senha: `Qav-${randomUUID().slice(0, 8)}`,
    nome: String(corpo.admin_nome ?? '').trim() || responsavel_nome,
    tipo_acesso: 'admin',
    slug: empresa.slug,
  };
  usuarios(plataforma).push(usuario);
  return { empresa, usuario };
}
