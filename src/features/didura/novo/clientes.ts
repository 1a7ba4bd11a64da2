import type { FonteClientes } from '@/components/clientes/useClientesBusca';
import { aosPoucos } from '@/lib/aosPoucos';
import { diaDoCadastro } from '@/lib/dataDoCadastro';
import { lerDataHora } from '@/lib/datas';
import { digitosTelefone, somenteDigitos } from '@/lib/telefone';
import type { Diduramento } from '@/services/admin/agenda';
import type { Cliente } from '@/services/admin/clientes';
import { prepararNome, procurarPessoas, type Procuravel } from '@/services/buscaClientes';

import { diaDiduramento } from '../agendamento';
import type { ContextoDidura } from '../contexto';
import {
  criarAgrupamento,
  juntarTelefones,
  montarIdentidade,
  nomeDoGrupo,
  registroBase,
  type Grupo,
  type IdentidadeCliente,
} from './identidades';

export { formatarTelefone as formatarTelefoneDiduraMobile } from '@/lib/telefone';

/** Equal, or the same last 8 digits: an area code or the ninth digit may be missing on either side. */
const mesmoTelefone = (a: string, b: string) =>
  a === b || (a.length >= 8 && b.length >= 8 && a.slice(-8) === b.slice(-8));

/** The first of two phones in one field: a whole one follows it. */
const primeiroDeDois = (guardado: string, procurado: string) =>
  guardado.length > 15 &&
  procurado.length >= 8 &&
  new RegExp(`${procurado.slice(-8)}((55)?\\d\\d)?9?\\d{8}$`).test(guardado);

/** A person, ready to be searched. The merged record is put together when she is found. */
class ClienteIndexado implements Procuravel {
  readonly chave: number;
  readonly original: string;
  readonly nome: string;
  readonly ordem: string | null;
  readonly telefones: string[];
  readonly google: boolean;
  private identidade: IdentidadeCliente | undefined;

  constructor(private readonly grupo: Grupo) {
    const { membros } = grupo;
    const { original, nome, ordem } = prepararNome(nomeDoGrupo(registroBase(grupo), membros));
    this.original = original;
    this.nome = nome;
    this.ordem = ordem;
    this.chave = grupo.ordem;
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
  let indice = indices.get(clientes);
  if (!indice) {
    const agrupamento = criarAgrupamento();
    clientes.forEach(agrupamento.juntar);
    indices.set(clientes, (indice = agrupamento.pessoas().map((grupo) => new ClienteIndexado(grupo))));
  }
  return indice;
}

/** The same ahead of the first search, which may all the same come before it ends. */
export async function adiantarIndice(clientes: readonly Cliente[]): Promise<void> {
  if (indices.has(clientes)) return;
  const agrupamento = criarAgrupamento();
  await aosPoucos(clientes, agrupamento.juntar);
  const indice: ClienteIndexado[] = [];
  await aosPoucos(agrupamento.pessoas(), (grupo) => indice.push(new ClienteIndexado(grupo)));
  if (!indices.has(clientes)) indices.set(clientes, indice);
}

export const buscarClientes = (indice: IndiceClientes, busca: string, limite?: number): IdentidadeCliente[] =>
  procurarPessoas(indice, busca, limite).map(({ cliente }) => cliente);

/** How many a search shows. */
const ACHADOS = 8;

/**
 * The agenda reads the company's clients beside its day: they may still be on their way. Older ones can be searched, but
 * don't tell that somebody isn't registered.
 */
export function fonteDe(
  {
    clientes,
    estadoClientes,
    relerClientes,
    tentar,
  }: Pick<ContextoDidura, 'clientes' | 'estadoClientes' | 'relerClientes'> & { tentar: () => void },
  busca: string,
): FonteClientes<IdentidadeCliente> {
  const procurar = (texto: string) => buscarClientes(indexarClientes(clientes), texto, ACHADOS + 1);
  const sabido = estadoClientes === 'lidos' || !busca || procurar(busca).length > 0;
  return {
    limite: ACHADOS,
    procurar,
    pendente: sabido ? undefined : { carregar: relerClientes, tentar, falhou: estadoClientes === 'falhou' },
  };
}

/** Everyone who has the phone; where nobody has it as theirs, who has it beside another one. */
export function clientesDoTelefone(indice: IndiceClientes, telefone: string): IdentidadeCliente[] {
  const numero = digitosTelefone(telefone);
  const com = (tem: typeof mesmoTelefone) =>
    indice.filter((item) => item.telefones.some((outro) => tem(outro, numero)));
  const donos = com(mesmoTelefone);
  return (donos.length ? donos : com(primeiroDeDois)).map((item) => item.cliente);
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
    nascimento: diaDoCadastro(ultimo.cliente_data_nascimento || ultimo.data_nascimento),
  };
}
