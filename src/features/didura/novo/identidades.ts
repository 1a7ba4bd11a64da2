/*
 * Merges client records that refer to one another into a single person. Records go one by one into
 * `juntar`, which groups them by shared ids; `pessoas` then returns the groups that still hold
 * records, and `montarIdentidade` turns a group into one record whose gaps are filled from its
 * other members. The phones are gathered separately with `juntarTelefones` and handed in. An id
 * counts as one when it is a positive whole number; anything else reads as 0, meaning none.
 */
import { digitosTelefone } from '@/lib/telefone';
import type { Cliente } from '@/services/admin/clientes';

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

function juntarId(ids: number[], valor: unknown): void {
  const id = idPositivo(valor);
  if (id && !ids.includes(id)) ids.push(id);
}

/** The ids of every record of the person, the main one first. */
export function obterClienteIdsRelacionadosMobile(cliente: Cliente): number[] {
  // The order matters, because `idPrincipal` falls back on the first id. A record with id 12, main
  // id 10 and related ids [10, 12, 13] gives [10, 12, 13].
  const ids: number[] = [];
  juntarId(ids, cliente.cliente_id_principal);
  juntarId(ids, cliente.id);
  juntarId(ids, cliente.cliente_id);
  const relacionados = cliente.cliente_ids_relacionados;
  if (Array.isArray(relacionados)) for (const id of relacionados) juntarId(ids, id);
  return ids;
}

export function obterQuantidadeCadastrosRelacionadosMobile(cliente: Cliente): number {
  // A stored count other than 0 wins over the number of distinct ids, and a record without a
  // usable id still counts as one.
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

function juntarTelefone(telefones: string[], valor: unknown): void {
  const numero = valor ? digitosTelefone(valor) : '';
  if (numero && !telefones.includes(numero)) telefones.push(numero);
}

/**
 * Adds to the list it is given and returns that same list, so one list can be passed along from
 * record to record.
 */
export function juntarTelefones(telefones: string[], cliente: Cliente): string[] {
  juntarTelefone(telefones, cliente.telefone);
  juntarTelefone(telefones, cliente.telefone_principal);
  juntarTelefone(telefones, cliente.cliente_telefone);
  const relacionados = cliente.telefones_relacionados;
  if (Array.isArray(relacionados)) {
    for (const item of relacionados) {
      // A related phone may be a plain value or an object that holds it as `telefone` or `numero`.
      juntarTelefone(telefones, item && typeof item === 'object' ? item.telefone || item.numero : item);
    }
  }
  return telefones;
}

/** One person's records. Emptied when another group takes them over. */
export interface Grupo {
  ids: number[];
  membros: Cliente[];
  ordem: number;
}

const vinculado = (cliente: Cliente): boolean =>
  Number(cliente.cliente_id_principal || 0) > 0 ||
  Boolean(cliente.cliente_ids_relacionados?.length) ||
  Number(cliente.registros_relacionados || 0) > 1;

/**
 * Puts together the records that name one another, in the order in which they come. A record without links never
 * joins another one, but can be joined.
 */
export function criarAgrupamento() {
  const grupos: Grupo[] = [];
  // An id can have several groups: a record without links opens its own group even when its id is
  // already known. A later linked record then finds them all and unites them.
  const gruposDoId = new Map<number, Grupo[]>();
  const registrar = (grupo: Grupo, ids: readonly number[]) => {
    for (const id of ids) {
      if (!grupo.ids.includes(id)) grupo.ids.push(id);
      const donos = gruposDoId.get(id);
      if (!donos) gruposDoId.set(id, [grupo]);
      else if (!donos.includes(grupo)) donos.push(grupo);
    }
  };

  function juntar(cliente: Cliente): void {
    const ids = obterClienteIdsRelacionadosMobile(cliente);
    // Groups emptied by an earlier merge stay listed under their ids, so they are filtered out
    // here.
    const achados = vinculado(cliente)
      ? new Set(ids.flatMap((id) => gruposDoId.get(id) ?? []).filter(({ membros }) => membros.length))
      : [];
    const [primeiro, ...outros] = [...achados].sort((x, y) => x.ordem - y.ordem);
    if (!primeiro) {
      const novo = { ids, membros: [cliente], ordem: grupos.length };
      grupos.push(novo);
      // `ids` is also the new group's own array; nothing is added to it here, only the map is
      // filled.
      registrar(novo, ids);
      return;
    }
    registrar(primeiro, ids);
    primeiro.membros.push(cliente);
    for (const outro of outros) {
      registrar(primeiro, outro.ids);
      // After records 1 and 2 without links, a record 3 with main id 1 and related id 2 joins the
      // older group, which becomes [1, 3, 2]. `splice(0)` empties the other group but leaves it in
      // `grupos`, so `ordem`, taken from the length, stays unique.
      primeiro.membros.push(...outro.membros.splice(0));
    }
  }
  return { juntar, pessoas: () => grupos.filter(({ membros }) => membros.length) };
}

function idPrincipal({ ids, membros }: Grupo): number {
  // Any member may name the main id; the first one that does decides.
  const principal = membros.map((membro) => idPositivo(membro.cliente_id_principal)).find(Boolean);
  return principal || ids[0] || Number(membros[0]!.id || 0);
}

/** The record whose own values come first. */
export function registroBase(grupo: Grupo): Cliente {
  const { membros } = grupo;
  if (membros.length === 1) return membros[0]!;
  const principal = idPrincipal(grupo);
  return (
    membros.find((membro) => Number(membro.id || membro.cliente_id || 0) === principal) ??
    membros.find((membro) => Number(membro.cliente_id_principal || 0) === principal) ??
    membros[0]!
  );
}

function primeiroValor(base: Cliente, membros: readonly Cliente[], ...campos: (keyof Cliente)[]): string {
  // The field's rank goes before the record's: another member's `nome` is preferred to the base's
  // own `cliente_nome`. Blank text is passed over, but a value found is returned untrimmed.
  for (const campo of campos) {
    const proprio = String(base[campo] ?? '');
    if (proprio.trim()) return proprio;
    const outro = membros.find((membro) => String(membro[campo] ?? '').trim());
    if (outro) return String(outro[campo]);
  }
  return '';
}

/** Stands for the name that a record doesn't hold. */
export const SEM_NOME = 'Cliente';

export const nomeDoGrupo = (base: Cliente, membros: readonly Cliente[]) =>
  primeiroValor(base, membros, 'nome', 'cliente_nome') || SEM_NOME;

export function montarIdentidade(grupo: Grupo, telefones: string[]): IdentidadeCliente {
  const { membros } = grupo;
  const base = registroBase(grupo);
  const valor = (...campos: (keyof Cliente)[]) => primeiroValor(base, membros, ...campos);
  const relacionados = [...new Set(membros.flatMap(obterClienteIdsRelacionadosMobile))];
  const emails = membros
    .flatMap((membro) => [membro.email, ...(membro.emails_relacionados ?? [])])
    .map((email) =>
      String(email ?? '')
        .trim()
        .toLowerCase(),
    );
  const emailsUnicos = [...new Set(emails)].filter(Boolean);
  const id = idPrincipal(grupo) || base.id;
  // The base is spread first so that the merged fields below replace its own.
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
    google_id: valor('google_id') || null,
    nome: nomeDoGrupo(base, membros),
    telefone: valor('telefone', 'telefone_principal', 'cliente_telefone') || telefones[0] || '',
    email: valor('email') || emailsUnicos[0] || '',
    data_nascimento: valor('data_nascimento', 'cliente_data_nascimento'),
    foto_url: valor('foto_url', 'avatar_url', 'imagem_url'),
  };
}
