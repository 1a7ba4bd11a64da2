import { segmento } from '@/services/moduloApi';

import { chamar, textoBusca, type Marcador, type Numerico } from './chamada';
import { listaComFotosOuNulo } from './imagens';

/** One more phone of a person: a text, or a record that holds it. */
export type TelefoneRelacionado = Numerico | { telefone?: Numerico; numero?: Numerico };

/** A client. Lists give one record a person, with what is known from its related records. */
export interface Cliente {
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

  nome?: string | null;
  telefone?: Numerico;
  email?: string | null;
  data_nascimento?: string | null;
  observacoes?: string | null;
  cpf?: string | null;
  rg?: string | null;
  genero?: string | null;
  profissao?: string | null;
  origem_cliente?: string | null;
  cep?: string | null;
  logradouro?: string | null;
  endereco_numero?: string | null;
  complemento?: string | null;
  bairro?: string | null;
  cidade?: string | null;
  uf?: string | null;
  responsavel_nome?: string | null;
  responsavel_cpf?: string | null;
  responsavel_telefone?: string | null;
  emergencia_nome?: string | null;
  emergencia_telefone?: string | null;
  emergencia_parentesco?: string | null;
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

export const listarClientesAdminMobile = async (
  slug: string,
  token: string,
  busca?: string | null,
): Promise<Cliente[]> =>
  listaComFotosOuNulo(
    slug,
    await chamar(slug, token, 'clientes', { params: { busca: textoBusca(busca) } }),
    'clientes',
  );

export const criarClienteAdminMobile = (slug: string, token: string, cliente: Partial<Cliente>) =>
  chamar(slug, token, 'clientes', { metodo: 'POST', corpo: cliente });

export const atualizarClienteAdminMobile = (
  slug: string,
  token: string,
  id: number,
  cliente: Partial<Cliente>,
) => chamar(slug, token, `clientes/${segmento(id)}`, { metodo: 'PUT', corpo: cliente });

export const excluirClienteAdminMobile = (slug: string, token: string, id: number) =>
  chamar(slug, token, `clientes/${segmento(id)}`, { metodo: 'DELETE' });
