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

function juntarId(ids: number[], valor: unknown): void {
  const id = idPositivo(valor);
  if (id && !ids.includes(id)) ids.push(id);
}

/** The ids of every record of the person, the main one first. */
export function obterClienteIdsRelacionadosMobile(cliente: Cliente): number[] {
  const ids: number[] = [];
  juntarId(ids, cliente.cliente_id_principal);
  juntarId(ids, cliente.id);
  juntarId(ids, cliente.cliente_id);
  const relacionados = cliente.cliente_ids_relacionados;
  if (Array.isArray(relacionados)) for (const id of relacionados) juntarId(ids, id);
  return ids;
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

function juntarTelefone(telefones: string[], valor: unknown): void {
  const numero = valor ? digitosTelefone(valor) : '';
  if (numero && !telefones.includes(numero)) telefones.push(numero);
}

function juntarTelefones(telefones: string[], cliente: Cliente): string[] {
  juntarTelefone(telefones, cliente.telefone);
  juntarTelefone(telefones, cliente.telefone_principal);
  juntarTelefone(telefones, cliente.cliente_telefone);
  const relacionados = cliente.telefones_relacionados;
  if (Array.isArray(relacionados)) {
    for (const item of relacionados) {
      juntarTelefone(telefones, item && typeof item === 'object' ? item.telefone || item.numero : item);
    }
  }
  return telefones;
}

/** Equal, or the same last 8 digits: an area code or the ninth digit may be missing on either side. */
const mesmoTelefone = (a: string, b: string) =>
  a === b || (a.length >= 8 && b.length >= 8 && a.slice(-8) === b.slice(-8));

/** One person's records. Emptied when another group takes them over. */
interface Grupo {
  ids: number[];
  membros: Cliente[];
  ordem: number;
}

const vinculado = (cliente: Cliente): boolean =>
  Number(cliente.cliente_id_principal || 0) > 0 ||
  Boolean(cliente.cliente_ids_relacionados?.length) ||
  Number(cliente.registros_relacionados || 0) > 1;

/**
 * Puts together the records that name one another, in the order of the list. A record without links never joins
 * another one, but can be joined.
 */
function agruparClientes(clientes: readonly Cliente[]): Grupo[] {
  const grupos: Grupo[] = [];
  const gruposDoId = new Map<number, Grupo[]>();
  const registrar = (grupo: Grupo, ids: readonly number[]) => {
    for (const id of ids) {
      if (!grupo.ids.includes(id)) grupo.ids.push(id);
      const donos = gruposDoId.get(id);
      if (!donos) gruposDoId.set(id, [grupo]);
      else if (!donos.includes(grupo)) donos.push(grupo);
    }
  };

  for (const cliente of clientes) {
    const ids = obterClienteIdsRelacionadosMobile(cliente);
    const achados = vinculado(cliente)
      ? new Set(ids.flatMap((id) => gruposDoId.get(id) ?? []).filter(({ membros }) => membros.length))
      : [];
    const [primeiro, ...outros] = [...achados].sort((x, y) => x.ordem - y.ordem);
    if (!primeiro) {
      const novo = { ids, membros: [cliente], ordem: grupos.length };
      grupos.push(novo);
      registrar(novo, ids);
      continue;
    }
    registrar(primeiro, ids);
    primeiro.membros.push(cliente);
    for (const outro of outros) {
      registrar(primeiro, outro.ids);
      primeiro.membros.push(...outro.membros.splice(0));
    }
  }
  return grupos.filter(({ membros }) => membros.length);
}

function idPrincipal({ ids, membros }: Grupo): number {
  const principal = membros.map((membro) => idPositivo(membro.cliente_id_principal)).find(Boolean);
  return principal || ids[0] || Number(membros[0]!.id || 0);
}

/** The record whose own values come first. */
function registroBase(grupo: Grupo): Cliente {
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
  for (const campo of campos) {
    const proprio = String(base[campo] ?? '');
    if (proprio.trim()) return proprio;
    const outro = membros.find((membro) => String(membro[campo] ?? '').trim());
    if (outro) return String(outro[campo]);
  }
  return '';
}

const nomeDoGrupo = (base: Cliente, membros: readonly Cliente[]) =>
  primeiroValor(base, membros, 'nome', 'cliente_nome') || 'Cliente';

function montarIdentidade(grupo: Grupo, telefones: string[]): IdentidadeCliente {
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

/** A person, ready to be searched. The merged record is put together when she is found. */
class ClienteIndexado {
  /** Folded name. */
  readonly nome: string;
  readonly telefones: string[];
  readonly google: boolean;
  private identidade: IdentidadeCliente | undefined;

  constructor(private readonly grupo: Grupo) {
    const { membros } = grupo;
    this.nome = semAcentos(nomeDoGrupo(registroBase(grupo), membros));
    this.telefones = membros.reduce(juntarTelefones, []);
    this.google = membros.some((membro) => Boolean(membro.google_id || membro.google_conectado));
  }

  get ids(): readonly number[] {
    return this.grupo.ids;
  }

  get cliente(): IdentidadeCliente {
    return (this.identidade ??= montarIdentidade(this.grupo, this.telefones));
  }
}

export type IndiceClientes = readonly ClienteIndexado[];
const indices = new WeakMap<readonly Cliente[], IndiceClientes>();

/** The company's people. Worked out once per list, however often the wizard opens. */
export function indexarClientes(clientes: readonly Cliente[]): IndiceClientes {
  const indice =
    indices.get(clientes) ?? agruparClientes(clientes).map((grupo) => new ClienteIndexado(grupo));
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
  const porId = id ? indice.find(({ ids }) => ids.includes(id)) : undefined;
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
