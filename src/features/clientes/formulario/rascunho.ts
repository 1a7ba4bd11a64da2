import { comTextosGuardados, intocados } from '@/lib/edicoes';
import type { Falta } from '@/lib/falta';
import { somenteDigitos } from '@/lib/telefone';
import { CAMPOS_CLIENTE, type CampoCliente, type Cliente, type ClientePayload } from '@/services/clientes';

import { converterNascimentoParaApi, formatarData, mascararCep, mascararCpf } from '../formatos';

/** The record's fields, as they stand in the form. */
export type RascunhoCliente = Record<CampoCliente, string>;

const COMPLEMENTARES: readonly CampoCliente[] = CAMPOS_CLIENTE.slice(CAMPOS_CLIENTE.indexOf('cpf'));

export const ehComplementar = (campo: CampoCliente): boolean => COMPLEMENTARES.includes(campo);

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
  return Object.fromEntries(CAMPOS_CLIENTE.map((nome) => [nome, campo(nome)])) as RascunhoCliente;
}

/** The field says more than the dialog: the way out for whoever came to change something else. */
interface FaltaCliente extends Falta<CampoCliente> {
  titulo: string;
  aviso: string;
}

/** What keeps it from being saved: the first thing that is wrong. `cliente` is the record being edited. */
export function conferir(
  rascunho: RascunhoCliente,
  cliente: Partial<Cliente> | null = null,
): FaltaCliente | null {
  const guardado = cliente && criarRascunho(cliente);
  const cpfIncompleto = (campo: 'cpf' | 'responsavel_cpf') =>
    ![0, 11].includes(somenteDigitos(rascunho[campo]).length) && !intocados(rascunho, guardado, campo);
  const falta = (campo: CampoCliente, titulo: string, aviso: string) => ({
    campo,
    titulo,
    aviso,
    mensagem: campo === 'nome' ? aviso : `${aviso} Se não souber, deixe em branco.`,
  });
  if (!rascunho.nome.trim()) return falta('nome', 'Nome obrigatório', 'Informe o nome do cliente.');
  if (rascunho.data_nascimento.trim() && !converterNascimentoParaApi(rascunho.data_nascimento))
    return falta('data_nascimento', 'Data inválida', 'Informe a data de nascimento no formato DD/MM/AAAA.');
  if (cpfIncompleto('cpf')) return falta('cpf', 'CPF inválido', 'O CPF do cliente deve conter 11 dígitos.');
  if (cpfIncompleto('responsavel_cpf'))
    return falta('responsavel_cpf', 'CPF inválido', 'O CPF do responsável deve conter 11 dígitos.');
  return null;
}

function montar(rascunho: RascunhoCliente): ClientePayload {
  const aparados = Object.fromEntries(
    CAMPOS_CLIENTE.map((nome) => [nome, rascunho[nome].trim()]),
  ) as RascunhoCliente;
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

/** What is sent: of a client who exists, what nobody touched goes back as it is stored. */
export function montarPayload(
  rascunho: RascunhoCliente,
  cliente: Partial<Cliente> | null = null,
): ClientePayload {
  const enviado = montar(rascunho);
  if (!cliente) return enviado;
  // A birth date is read in forms in which it isn't taken back.
  const { data_nascimento } = enviado;
  return { ...comTextosGuardados(enviado, montar(criarRascunho(cliente)), cliente), data_nascimento };
}
