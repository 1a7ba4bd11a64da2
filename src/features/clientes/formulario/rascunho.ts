import { somenteDigitos } from '@/lib/telefone';
import type { Cliente, ClientePayload } from '@/services/clientes';

import { converterNascimentoParaApi, formatarData, mascararCep, mascararCpf } from '../formatos';

/** The record's fields, as they stand in the form. */
export type RascunhoCliente = Record<Exclude<keyof ClientePayload, 'dados_complementares_presente'>, string>;
export type CampoCliente = keyof RascunhoCliente;

/** In the order in which they are sent. */
const CAMPOS: CampoCliente[] = [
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
];

const COMPLEMENTARES = CAMPOS.slice(CAMPOS.indexOf('cpf'));

export const temComplementares = (cliente: Partial<Cliente>): boolean =>
  COMPLEMENTARES.some((campo) => String(cliente[campo] ?? '').trim());

const LIDOS: Partial<Record<CampoCliente, (texto: string) => string>> = {
  data_nascimento: (texto) => (texto.trim() ? formatarData(texto) : ''),
  cpf: mascararCpf,
  responsavel_cpf: mascararCpf,
  cep: mascararCep,
  // Longer than two letters it is no abbreviation, and stays as it was stored.
  uf: (texto) => (texto.trim().length > 2 ? texto : texto.toUpperCase()),
};

export function criarRascunho(cliente: Partial<Cliente> = {}): RascunhoCliente {
  const campo = (nome: CampoCliente) => {
    const texto = String(cliente[nome] ?? '');
    return LIDOS[nome]?.(texto) ?? texto;
  };
  return Object.fromEntries(CAMPOS.map((nome) => [nome, campo(nome)])) as RascunhoCliente;
}

const cpfIncompleto = (cpf: string) => cpf !== '' && somenteDigitos(cpf).length !== 11;

/** What keeps it from being saved: the first thing that is wrong. */
export function conferir(rascunho: RascunhoCliente): { titulo: string; mensagem: string } | null {
  if (!rascunho.nome.trim()) return { titulo: 'Nome obrigatório', mensagem: 'Informe o nome do cliente.' };
  if (rascunho.data_nascimento.trim() && !converterNascimentoParaApi(rascunho.data_nascimento))
    return { titulo: 'Data inválida', mensagem: 'Informe a data de nascimento no formato DD/MM/AAAA.' };
  if (cpfIncompleto(rascunho.cpf))
    return { titulo: 'CPF inválido', mensagem: 'O CPF do cliente deve conter 11 dígitos.' };
  if (cpfIncompleto(rascunho.responsavel_cpf))
    return { titulo: 'CPF inválido', mensagem: 'O CPF do responsável deve conter 11 dígitos.' };
  return null;
}

export function montarPayload(rascunho: RascunhoCliente): ClientePayload {
  const aparados = Object.fromEntries(CAMPOS.map((nome) => [nome, rascunho[nome].trim()])) as RascunhoCliente;
  return {
    ...aparados,
    data_nascimento: converterNascimentoParaApi(rascunho.data_nascimento),
    cpf: somenteDigitos(rascunho.cpf),
    responsavel_cpf: somenteDigitos(rascunho.responsavel_cpf),
    cep: somenteDigitos(rascunho.cep),
    uf: aparados.uf.length > 2 ? aparados.uf : aparados.uf.toUpperCase(),
    dados_complementares_presente: true,
  };
}
