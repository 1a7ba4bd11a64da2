import type { Marcador, Numerico } from './admin/chamada';
import { criarModuloApi, segmento } from './nucleo/moduloApi';
import { comoRegistros, comoRegistro } from './nucleo/respostas';

/**
 * What a form keeps of a client, in the order in which it is sent. A new field is named here; the types below and the
 * form's table then ask for the rest.
 */
export const CAMPOS_CLIENTE = [
  'nome',
  'telefone',
  'email',
  'data_nascimento',
  'observacoes',
  'cpf',
  'rg',
  'genero',
  'profissao',
  'cep',
  'logradouro',
  'endereco_numero',
  'complemento',
  'bairro',
  'cidade',
  'uf',
  'origem_cliente',
  'responsavel_nome',
  'responsavel_cpf',
  'responsavel_telefone',
  'emergencia_nome',
  'emergencia_telefone',
  'emergencia_parentesco',
] as const;
export type CampoCliente = (typeof CAMPOS_CLIENTE)[number];

/** An update replaces it all: what is empty here is emptied there. */
export type ClientePayload = Record<CampoCliente, string> & { dados_complementares_presente: true };

/** One more phone of a person: a text, or a record that holds it. */
export type TelefoneRelacionado = Numerico | { telefone?: Numerico; numero?: Numerico };

/** A client. Lists give one record a person, with what is known from its related records. */
export interface Cliente extends Partial<Record<Exclude<CampoCliente, 'telefone'>, string | null>> {
  id: number;
  cliente_id?: Numerico;
  /** The person's main record, which actions address; absent or 0 when this is it. */
  cliente_id_principal?: Numerico;
  registros_relacionados?: Numerico;
  cliente_ids_relacionados?: Numerico[] | null;
  telefones_relacionados?: TelefoneRelacionado[] | null;
  emails_relacionados?: string[] | null;
  telefone_principal?: Numerico;
  google_id?: string | null;
  google_conectado?: Marcador;
  identidade_conflito_google?: Marcador;

  telefone?: Numerico;
  dados_complementares_presente?: Marcador;

  /** Other names of the name, phone and birth date, in some replies. */
  cliente_nome?: string | null;
  cliente_telefone?: Numerico;
  cliente_data_nascimento?: string | null;

  foto_url?: string | null;
  foto_perfil?: string | null;
  avatar_url?: string | null;
  imagem_url?: string | null;
  google_picture?: string | null;
  picture?: string | null;
  foto_google?: string | null;
  foto?: string | null;
  photo_url?: string | null;
  photoURL?: string | null;
  image?: string | null;
  imageUrl?: string | null;
  imagem?: string | null;
  google_photo_url?: string | null;

  total_agendamentos?: Numerico;
  total_gasto?: Numerico;
  ultima_visita?: string | null;
  ultimo_servico?: string | null;
  proximo_agendamento_data?: string | null;
  proximo_agendamento_hora?: string | null;
  proximo_servico?: string | null;
  proxima_visita?: unknown;
  pacotes_ativos?: Numerico;
  creditos_pacote_disponiveis?: Numerico;
  pacotes_pendentes?: Numerico;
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

/*
 * For the clients' own screen. The other areas search and list by `services/admin/clientes`, whose calls have the same
 * names and other errors.
 */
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
