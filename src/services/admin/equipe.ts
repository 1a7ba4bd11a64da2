import { segmento } from '@/services/nucleo/moduloApi';

import { chamar, type Marcador, type Numerico } from './chamada';
import { listaComFotos, prepararUrlParaBanco } from './imagens';

/** A member of the team. */
export interface Profissional {
  id: number;
  nome?: string | null;
  especialidade?: string | null;
  telefone?: string | null;
  email?: string | null;
  foto_url?: string | null;
  biografia?: string | null;
  instagram_url?: string | null;
  tiktok_url?: string | null;
  facebook_url?: string | null;
  whatsapp_publico?: string | null;
  login?: string | null;
  /** "profissional" or "admin", in any case. */
  tipo_acesso?: string | null;
  ativo?: Marcador;
  servicos_ids?: Numerico[] | null;
  servicos?: { id?: Numerico; servico_id?: Numerico }[] | null;
  servicos_nomes?: string | null;
  servicos_count?: Numerico;
  ordem?: Numerico;
  comissao_servico_ativa?: Marcador;
  comissao_servico_percentual?: Numerico;
  comissao_produto_ativa?: Marcador;
  comissao_produto_percentual?: Numerico;
  /** "venda" or "lucro". */
  comissao_produto_base?: string | null;
  /** "individual" or "mensal". */
  comissao_pagamento_modo?: string | null;
  comissao_pagamento_dia?: Numerico;
}

/**
 * What is sent to register or change a member of the team: the whole record, since the server empties what is left
 * out. An empty password keeps the current one.
 */
export type ProfissionalPayload = Required<
  Omit<Profissional, 'id' | 'servicos' | 'servicos_nomes' | 'servicos_count' | 'ordem'>
> &
  Pick<Profissional, 'ordem'> & { senha?: string };

/** What a creation answers: the new id stands in one of the two. */
export interface RespostaProfissional {
  id?: Numerico;
  profissional?: { id?: Numerico } | null;
  [campo: string]: unknown;
}

export const listarProfissionaisAdminMobile = async (slug: string, token: string): Promise<Profissional[]> =>
  listaComFotos(slug, await chamar(slug, token, 'profissionais'), 'profissionais');

const comFotoDeBanco = (slug: string, profissional: ProfissionalPayload) => ({
  ...profissional,
  foto_url: prepararUrlParaBanco(slug, profissional.foto_url),
});

export const criarProfissionalAdminMobile = (
  slug: string,
  token: string,
  profissional: ProfissionalPayload,
) =>
  chamar<RespostaProfissional>(slug, token, 'profissionais', {
    metodo: 'POST',
    corpo: comFotoDeBanco(slug, profissional),
  });

export const atualizarProfissionalAdminMobile = (
  slug: string,
  token: string,
  id: number,
  profissional: ProfissionalPayload,
) =>
  chamar<RespostaProfissional>(slug, token, `profissionais/${segmento(id)}`, {
    metodo: 'PUT',
    corpo: comFotoDeBanco(slug, profissional),
  });

export const excluirProfissionalAdminMobile = (slug: string, token: string, id: number) =>
  chamar<{ message?: string | null }>(slug, token, `profissionais/${segmento(id)}`, { metodo: 'DELETE' });
