import { lerDataHora } from '@/lib/datas';
import { digitosTelefone, somenteDigitos } from '@/lib/telefone';
import { semAcentos } from '@/lib/texto';
import type { Diduramento } from '@/services/admin/agenda';
import type { Cliente } from '@/services/admin/clientes';

import { diaDiduramento } from '../agendamento';

export { formatarTelefone as formatarTelefoneDiduraMobile } from '@/lib/telefone';

const MAXIMO_RESULTADOS = 8;
const colacao = new Intl.Collator('pt-BR');

/** One person: all records of the company that belong to her, merged into one. */
export interface IdentidadeCliente extends Cliente {
  cliente_id_principal: number;
  cliente_ids_relacionados: number[];
  registros_relacionados: number;
  telefones_relacionados: string[];
  nome: string;
  telefone: string;
  data_nascimento: string;
  foto_url: string;
}

const idPositivo = (valor: unknown): number => {
  const id = Number(valor || 0);
  return Number.isInteger(id) && id > 0 ? id : 0;
};

/** The ids of every record of the person, the main one first. */
export function obterClienteIdsRelacionadosMobile(cliente: Cliente): number[] {
  const relacionados = Array.isArray(cliente.cliente_ids_relacionados)
    ? cliente.cliente_ids_relacionados
    : [];
  const ids = [cliente.cliente_id_principal, cliente.id, cliente.cliente_id, ...relacionados];
  return [...new Set(ids.map(idPositivo))].filter(Boolean);
}

export function obterQuantidadeCadastrosRelacionadosMobile(cliente: Cliente): number {
  return Math.max(
    1,
    Number(cliente.registros_relacionados) || obterClienteIdsRelacionadosMobile(cliente).length,
  );
}

/** The id that stands for the person in a booking. */
export function obterClienteIdOperacionalMobile(cliente: Cliente | null | undefined): number | null {
  if (!cliente) return null;
  return [cliente.cliente_id_principal, cliente.id, cliente.cliente_id].map(idPositivo).find(Boolean) || null;
}

function telefonesDe(cliente: Cliente): string[] {
  const relacionados = Array.isArray(cliente.telefones_relacionados) ? cliente.telefones_relacionados : [];
  const todos = [
    cliente.telefone,
    cliente.telefone_principal,
    cliente.cliente_telefone,
    ...relacionados.map((item) =>
      item && typeof item === 'object' ? item.telefone || item.numero : (item as string),
    ),
  ];
  return [...new Set(todos.map(digitosTelefone))].filter(Boolean);
}

/** Equal, or the same last 8 digits: an area code or the ninth digit may be missing on either side. */
const mesmoTelefone = (a: string, b: string) =>
  a === b || (a.length >= 8 && b.length >= 8 && a.slice(-8) === b.slice(-8));

interface Grupo {
  ids: Set<number>;
  membros: Cliente[];
  ordem: number;
}

/** Merges the company's records into one identity per person, in the order of the list. */
export function unirClientes(clientes: readonly Cliente[]): IdentidadeCliente[] {
  const grupos = new Set<Grupo>();
  const gruposDoId = new Map<number, Set<Grupo>>();
  const registrar = (grupo: Grupo, ids: Iterable<number>) => {
    for (const id of ids) {
      grupo.ids.add(id);
      const donos = gruposDoId.get(id);
      if (donos) donos.add(grupo);
      else gruposDoId.set(id, new Set([grupo]));
    }
  };

  clientes.forEach((cliente, ordem) => {
    const ids = obterClienteIdsRelacionadosMobile(cliente);
    const vinculado =
      Number(cliente.cliente_id_principal || 0) > 0 ||
      Boolean(cliente.cliente_ids_relacionados?.length) ||
      Number(cliente.registros_relacionados || 0) > 1;
    const achados = vinculado
      ? new Set(ids.flatMap((id) => [...(gruposDoId.get(id) ?? [])]))
      : new Set<Grupo>();
    const [primeiro, ...outros] = [...achados].sort((a, b) => a.ordem - b.ordem);
    const grupo = primeiro ?? { ids: new Set<number>(), membros: [], ordem };
    grupos.add(grupo);
    registrar(grupo, ids);
    grupo.membros.push(cliente);
    for (const outro of outros) {
      for (const id of outro.ids) gruposDoId.get(id)?.delete(outro);
      registrar(grupo, outro.ids);
      grupo.membros.push(...outro.membros);
      grupos.delete(outro);
    }
  });
  return [...grupos].map(montarIdentidade);
}

function montarIdentidade({ ids, membros }: Grupo): IdentidadeCliente {
  const [primeiro] = membros as [Cliente];
  const principal =
    membros.map((membro) => idPositivo(membro.cliente_id_principal)).find(Boolean) ||
    ids.values().next().value ||
    Number(primeiro.id || 0);
  const base =
    membros.find((membro) => Number(membro.id || membro.cliente_id || 0) === principal) ??
    membros.find((membro) => Number(membro.cliente_id_principal || 0) === principal) ??
    primeiro;

  const primeiroValor = (...campos: (keyof Cliente)[]): string => {
    for (const campo of campos) {
      for (const membro of [base, ...membros]) {
        const texto = String(membro[campo] ?? '');
        if (texto.trim()) return texto;
      }
    }
    return '';
  };
  const relacionados = [...new Set(membros.flatMap(obterClienteIdsRelacionadosMobile))];
  const telefones = [...new Set(membros.flatMap(telefonesDe))];
  const emails = membros
    .flatMap((membro) => [membro.email, ...(membro.emails_relacionados ?? [])])
    .map((email) =>
      String(email ?? '')
        .trim()
        .toLowerCase(),
    );
  const emailsUnicos = [...new Set(emails)].filter(Boolean);
  const id = principal || base.id;

  return {
    ...base,
    id,
    cliente_id_principal: id,
    cliente_ids_relacionados: relacionados,
    registros_relacionados: Math.max(
      relacionados.length,
      ...membros.map((membro) => Number(membro.registros_relacionados) || 1),
    ),
    telefones_relacionados: telefones,
    emails_relacionados: emailsUnicos,
    google_conectado: membros.some((membro) => Boolean(membro.google_conectado || membro.google_id)),
    google_id: primeiroValor('google_id') || null,
    nome: primeiroValor('nome', 'cliente_nome') || 'Cliente',
    telefone: primeiroValor('telefone', 'telefone_principal', 'cliente_telefone') || telefones[0] || '',
    email: primeiroValor('email') || emailsUnicos[0] || '',
    data_nascimento: primeiroValor('data_nascimento', 'cliente_data_nascimento'),
    foto_url: primeiroValor('foto_url', 'avatar_url', 'imagem_url'),
  };
}

interface ClienteIndexado {
  cliente: IdentidadeCliente;
  /** Folded name. */
  nome: string;
  telefones: string[];
  google: boolean;
}

export type IndiceClientes = readonly ClienteIndexado[];
const indices = new WeakMap<readonly Cliente[], IndiceClientes>();

/** The people of a list, ready to be searched. Worked out once per list, however often the wizard opens. */
export function indexarClientes(clientes: readonly Cliente[]): IndiceClientes {
  const pronto = indices.get(clientes);
  if (pronto) return pronto;
  const indice = unirClientes(clientes).map((cliente) => ({
    cliente,
    nome: semAcentos(cliente.nome),
    telefones: telefonesDe(cliente),
    google: Boolean(cliente.google_id || cliente.google_conectado),
  }));
  indices.set(clientes, indice);
  return indice;
}

/**
 * The best matches for a name, or for a phone of at least 4 digits. Equal scores go by name: the folded names
 * decide which ones stay, since comparing thousands of names by locale would hold up the typing.
 */
export function buscarClientes(indice: IndiceClientes, busca: string): IdentidadeCliente[] {
  const texto = busca.trim();
  if (texto.length < 2) return [];
  const nome = semAcentos(texto);
  const telefone = digitosTelefone(texto);
  const porTelefone = telefone.length >= 4;
  const final = telefone.length >= 8 ? telefone.slice(-8) : null;

  type Achado = { item: ClienteIndexado; pontos: number };
  const antes = (a: Achado, b: Achado) =>
    a.pontos === b.pontos ? a.item.nome < b.item.nome : a.pontos > b.pontos;
  const melhores: Achado[] = [];
  for (const item of indice) {
    const acertou = porTelefone
      ? item.telefones.some(
          (numero) =>
            numero.includes(telefone) ||
            telefone.includes(numero) ||
            (final !== null && numero.endsWith(final)),
        )
      : item.nome.includes(nome);
    if (!acertou) continue;
    const pelosNomes = item.nome === nome ? 100 : item.nome.startsWith(nome) ? 50 : porTelefone ? 0 : 20;
    const achado = { item, pontos: pelosNomes + (porTelefone ? 80 : 0) + (item.google ? 3 : 0) };
    const ultimo = melhores[MAXIMO_RESULTADOS - 1];
    if (ultimo && !antes(achado, ultimo)) continue;
    const lugar = melhores.findIndex((outro) => antes(achado, outro));
    melhores.splice(lugar < 0 ? melhores.length : lugar, 0, achado);
    melhores.length = Math.min(melhores.length, MAXIMO_RESULTADOS);
  }
  return melhores
    .sort((a, b) => b.pontos - a.pontos || colacao.compare(a.item.cliente.nome, b.item.cliente.nome))
    .map(({ item }) => item.cliente);
}

/** Everyone who has the phone. */
export function clientesDoTelefone(indice: IndiceClientes, telefone: string): IdentidadeCliente[] {
  const numero = digitosTelefone(telefone);
  return indice
    .filter((item) => item.telefones.some((outro) => mesmoTelefone(outro, numero)))
    .map((item) => item.cliente);
}

/** The client that another screen hands over: by id, else by phone. */
export function acharCliente(
  indice: IndiceClientes,
  { id, telefone = '' }: { id: number; telefone?: string },
): IdentidadeCliente | null {
  const porId = id
    ? indice.find(({ cliente }) => obterClienteIdsRelacionadosMobile(cliente).includes(id))
    : undefined;
  if (porId) return porId.cliente;
  return somenteDigitos(telefone) ? (clientesDoTelefone(indice, telefone)[0] ?? null) : null;
}

export interface ClienteDoHistorico {
  nome: string;
  nascimento: string;
}

/** Who came last with that phone. */
export function acharNoHistorico(
  agendamentos: readonly Diduramento[],
  telefone: string,
): ClienteDoHistorico | null {
  let ultimo: Diduramento | null = null;
  let quando = -Infinity;
  for (const item of agendamentos) {
    const numero = digitosTelefone(item.cliente_telefone || item.telefone);
    if (!numero || !mesmoTelefone(numero, telefone)) continue;
    const hora = String(item.hora_agendamento || '00:00').slice(0, 5);
    const inicio = lerDataHora(`${diaDiduramento(item)} ${hora}`)?.getTime() ?? -Infinity;
    if (ultimo && inicio <= quando) continue;
    ultimo = item;
    quando = inicio;
  }
  if (!ultimo) return null;
  return {
    nome: String(ultimo.cliente_nome || ultimo.nome || ''),
    nascimento: String(ultimo.cliente_data_nascimento || ultimo.data_nascimento || '').slice(0, 10),
  };
}
