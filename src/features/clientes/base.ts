import { formasDoTelefone } from '@/lib/telefone';
import { procurarNaLista, semAcentos } from '@/lib/texto';
import type { Cliente } from '@/services/clientes';

import { REGRAS, type FiltroClientes, type OrdenacaoClientes } from './filtros';
import {
  aniversarioNoMes,
  clienteParadoHa,
  clienteRecorrente,
  clienteTemTelefone,
  clienteTop,
  lerPessoa,
  type Hoje,
  type Pessoa,
} from './pessoa';

export interface Consulta {
  filtro: FiltroClientes;
  ordenacao: OrdenacaoClientes;
  /** As it was typed. */
  busca: string;
}

/** What a search looks into, in one text without accents. */
export function textoProcuravel(cliente: Cliente): string {
  const valores = [
    cliente.nome,
    ...new Set([cliente.telefone, ...lista(cliente.telefones_relacionados)].flatMap(formasDoTelefone)),
    cliente.email,
    ...lista(cliente.emails_relacionados),
    cliente.observacoes,
    cliente.ultimo_servico,
    cliente.proximo_servico,
    cliente.cpf,
    cliente.rg,
    cliente.genero,
    cliente.profissao,
    cliente.cep,
    cliente.logradouro,
    cliente.endereco_numero,
    cliente.complemento,
    cliente.bairro,
    cliente.cidade,
    cliente.uf,
    cliente.origem_cliente,
    cliente.responsavel_nome,
    cliente.emergencia_nome,
    cliente.creditos_pacote_disponiveis,
    cliente.total_agendamentos,
    cliente.total_gasto,
  ];
  return semAcentos(valores.filter((valor) => valor !== null && valor !== undefined).join(' '));
}

const lista = (valor: unknown): unknown[] =>
  (Array.isArray(valor) ? valor : []).map((item) =>
    item && typeof item === 'object' ? item.telefone || item.numero : item,
  );

/**
 * The texts by which the platform itself puts names in order. Comparing names pair by pair by the language's rules
 * takes a phone seconds for a large company; plain texts take it an instant.
 */
export function chaveDoNome(nome: unknown): string {
  const original = String(nome ?? '').trim();
  // Marks before digits, digits before letters, and an accent only tells between names that are otherwise equal.
  const letras = semAcentos(original).replace(/[^a-z0-9 ]/g, (sinal) => (sinal < '\u0080' ? '!' : sinal));
  return `${letras}\u0001${original.toLowerCase()}`;
}

/** By plain comparisons; equals stay in the order in which the clients came. */
function ordenarPor(
  pessoas: readonly Pessoa[],
  valorDe: (pessoa: Pessoa) => string | number,
  sentido: 1 | -1,
): Pessoa[] {
  return pessoas
    .map((pessoa) => ({ pessoa, valor: valorDe(pessoa) }))
    .sort((a, b) => (a.valor === b.valor ? 0 : a.valor > b.valor ? sentido : -sentido))
    .map(({ pessoa }) => pessoa);
}

const ORDENACOES: OrdenacaoClientes[] = ['recentes', 'nome', 'maior_gasto', 'mais_agendamentos'];

/**
 * A company's clients with all that filters, orders and searches need. It is worked out once a load, a piece at a
 * time between two frames, and at once where it is asked for before.
 */
export class BaseClientes {
  readonly totalGastoBase: number;
  private readonly ordens = new Map<OrdenacaoClientes, readonly Pessoa[]>();
  private adiantados = 0;

  constructor(
    readonly clientes: readonly Cliente[],
    readonly pessoas: readonly Pessoa[] = clientes.map(lerPessoa),
    private readonly textos = new Map<Pessoa, { texto: string; nome: string; ordem: string }>(),
  ) {
    this.totalGastoBase = this.pessoas.reduce((total, { gasto }) => total + gasto, 0);
  }

  /** What was worked out of the others still holds. */
  private comPessoas(pessoas: readonly Pessoa[]): BaseClientes {
    return new BaseClientes(
      pessoas.map(({ cliente }) => cliente),
      pessoas,
      this.textos,
    );
  }

  /** The same clients with what was just read of one of them. */
  com(lida: Pessoa): BaseClientes {
    return this.comPessoas(this.pessoas.map((pessoa) => (pessoa.id === lida.id ? lida : pessoa)));
  }

  /** The same clients without one who was deleted. */
  sem(id: number): BaseClientes {
    return this.comPessoas(this.pessoas.filter((pessoa) => pessoa.id !== id));
  }

  ordenar(ordenacao: OrdenacaoClientes): readonly Pessoa[] {
    let ordem = this.ordens.get(ordenacao);
    if (!ordem) this.ordens.set(ordenacao, (ordem = this.porOrdem(ordenacao)));
    return ordem;
  }

  private porOrdem(ordenacao: OrdenacaoClientes): Pessoa[] {
    switch (ordenacao) {
      case 'nome':
        return ordenarPor(this.pessoas, (pessoa) => this.textosDe(pessoa).ordem, 1);
      case 'maior_gasto':
        return ordenarPor(this.pessoas, ({ gasto }) => gasto, -1);
      case 'mais_agendamentos':
        return ordenarPor(this.pessoas, ({ agendamentos }) => agendamentos, -1);
      case 'recentes':
        return ordenarPor(this.pessoas, ({ cliente }) => String(cliente.ultima_visita ?? ''), -1);
    }
  }

  private textosDe(pessoa: Pessoa) {
    let textos = this.textos.get(pessoa);
    if (!textos) {
      const { cliente } = pessoa;
      textos = {
        texto: textoProcuravel(cliente),
        // Where single words are searched: notes and streets hold too many of them.
        nome: semAcentos(cliente.nome),
        ordem: chaveDoNome(cliente.nome),
      };
      this.textos.set(pessoa, textos);
    }
    return textos;
  }

  /** The next piece of what a search or an order will need; false once there is nothing left. */
  adiantar(quantos = 200): boolean {
    if (this.adiantados < this.pessoas.length) {
      const fim = this.adiantados + quantos;
      for (const pessoa of this.pessoas.slice(this.adiantados, fim)) this.textosDe(pessoa);
      this.adiantados = fim;
      return true;
    }
    const falta = ORDENACOES.find((ordem) => !this.ordens.has(ordem));
    if (falta) this.ordenar(falta);
    return falta !== undefined;
  }

  consultar({ filtro, ordenacao, busca }: Consulta, hoje: Hoje): readonly Pessoa[] {
    const ordem = this.ordenar(ordenacao);
    if (filtro === 'todos' && !busca.trim()) return ordem;
    const passa = REGRAS[filtro] ?? REGRAS.todos;
    const filtrados = filtro === 'todos' ? ordem : ordem.filter((pessoa) => passa(pessoa, hoje));
    return procurarNaLista(filtrados, busca, (pessoa) => this.textosDe(pessoa));
  }
}

/** The figures over the whole base, whatever is filtered. */
export function agrupar({ pessoas }: BaseClientes, hoje: Hoje) {
  const grupos = {
    clientesComWhatsapp: 0,
    clientesSemTelefone: 0,
    clientesRecorrentes: 0,
    clientesTop: 0,
    clientesParados30: 0,
    clientesAniversariantes: [] as Pessoa[],
  };
  for (const pessoa of pessoas) {
    if (clienteTemTelefone(pessoa)) grupos.clientesComWhatsapp++;
    else grupos.clientesSemTelefone++;
    if (clienteRecorrente(pessoa)) grupos.clientesRecorrentes++;
    if (clienteTop(pessoa)) grupos.clientesTop++;
    if (clienteParadoHa(pessoa, 30, hoje)) grupos.clientesParados30++;
    if (aniversarioNoMes(pessoa, hoje)) grupos.clientesAniversariantes.push(pessoa);
  }
  return grupos;
}

export type Grupos = ReturnType<typeof agrupar>;
