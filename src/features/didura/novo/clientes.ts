import { lerDataHora } from '@/lib/datas';
import { digitosTelefone, somenteDigitos } from '@/lib/telefone';
import { semAcentos } from '@/lib/texto';
import type { Diduramento } from '@/services/admin/agenda';
import type { Cliente } from '@/services/admin/clientes';

import { diaDiduramento } from '../agendamento';
import {
  agruparClientes,
  juntarTelefones,
  montarIdentidade,
  nomeDoGrupo,
  registroBase,
  type Grupo,
  type IdentidadeCliente,
} from './identidades';

export { formatarTelefone as formatarTelefoneDiduraMobile } from '@/lib/telefone';

const MAXIMO_RESULTADOS = 8;
const colacao = new Intl.Collator('pt-BR');

/** Equal, or the same last 8 digits: an area code or the ninth digit may be missing on either side. */
const mesmoTelefone = (a: string, b: string) =>
  a === b || (a.length >= 8 && b.length >= 8 && a.slice(-8) === b.slice(-8));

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
