import type { Cliente } from './admin/clientes';
import { criarModuloApi, segmento } from './moduloApi';
import { comoRegistros, comoRegistro } from './respostas';

export type { Cliente } from './admin/clientes';

/** What was typed of a client. An update replaces it all: what is empty here is emptied there. */
export interface ClientePayload {
  nome: string;
  telefone: string;
  email: string;
  data_nascimento: string;
  observacoes: string;
  cpf: string;
  rg: string;
  genero: string;
  profissao: string;
  cep: string;
  logradouro: string;
  endereco_numero: string;
  complemento: string;
  bairro: string;
  cidade: string;
  uf: string;
  origem_cliente: string;
  responsavel_nome: string;
  responsavel_cpf: string;
  responsavel_telefone: string;
  emergencia_nome: string;
  emergencia_telefone: string;
  emergencia_parentesco: string;
  dados_complementares_presente: true;
}

/** One of a person's latest appointments. */
export interface AtendimentoCliente {
  id: number;
  data_agendamento?: string | null;
  hora_inicio?: string | null;
  status?: string | null;
  servico_nome?: string | null;
  valor_servico?: number | string | null;
}

export interface HistoricoCliente {
  /** The person as the service sees them now. */
  cliente?: Cliente;
  historico: AtendimentoCliente[];
}

const { chamar } = criarModuloApi({
  mensagens: ['error', 'message'],
  campos: [],
  especies: { cliente: 'registro' },
});

const CLIENTES = 'mobile-admin/clientes';
const caminho = (id: number) => `${CLIENTES}/${segmento(id)}`;

/** One record a person. */
export const listarClientesAdminMobile = async (
  slug: string,
  token: string,
  busca?: string,
): Promise<Cliente[]> =>
  comoRegistros(await chamar(slug, token, CLIENTES, { params: { busca: busca?.trim() || undefined } }));

export async function buscarHistoricoClienteAdminMobile(
  slug: string,
  token: string,
  id: number,
): Promise<HistoricoCliente> {
  const { cliente, historico } = await chamar<Partial<HistoricoCliente>>(
    slug,
    token,
    `${caminho(id)}/historico`,
  );
  return { cliente: cliente ? comoRegistro(cliente) : undefined, historico: comoRegistros(historico) };
}

export const criarClienteAdminMobile = (slug: string, token: string, cliente: ClientePayload) =>
  chamar(slug, token, CLIENTES, { metodo: 'POST', corpo: cliente });

export const atualizarClienteAdminMobile = (
  slug: string,
  token: string,
  id: number,
  cliente: ClientePayload,
) => chamar(slug, token, caminho(id), { metodo: 'PUT', corpo: cliente });

export const excluirClienteAdminMobile = (slug: string, token: string, id: number) =>
  chamar(slug, token, caminho(id), { metodo: 'DELETE' });
