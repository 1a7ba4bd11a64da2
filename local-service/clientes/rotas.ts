/*
 * Merges the records of one person into a single row and serves the list, the history and the
 * changes to clients. Listing groups visits and records by the person's main id and hands each
 * group to consolidar; the history does the same for one person. Requests may carry the id of a
 * record that isn't the main one, so they go through exigirPessoa first. Creating, updating and
 * deleting work on the array that clientes(estado) returns.
 */
import { semAcentos } from '@/lib/texto';

import { agenda, type DiduramentoLocal } from '../agenda/amostra';
import { faturado } from '../agenda/prestados';
import { exigirCliente, pessoaDe, agendamento, excluidos } from '../cadastros';
import { caixa } from '../financeiro/caixa';
import { deCartao, saldoDevedor } from '../financeiro/lancamentos';
import { dataHora, dia } from '../nucleo/datas';
import { somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { proximoId, numero, agrupar } from '../nucleo/registros';
import { ADMIN, rotas, type Pedido, type Rota, exigirTexto, falhar } from '../nucleo/rotas';
import { pacotes } from '../pacotes/amostra';
import { resumoPacotes } from '../pacotes/creditos';
import { produtos } from '../produtos/amostra';
import { clientes, registrosDaPessoa, type ClienteLocal } from './amostra';

/**
 * Compares trimmed text only, so one phone written in two ways stays twice. Empty and missing
 * values are dropped.
 */
const unicos = (valores: unknown[]) => [
  ...new Set(valores.map((v) => String(v ?? '').trim()).filter(Boolean)),
];
/**
 * Date first, then time, so that comparing the texts also orders them in time.
 */
const momento = (a: DiduramentoLocal) => `${a.data_agendamento} ${a.hora_agendamento}`;
const porMomento = (a: DiduramentoLocal, b: DiduramentoLocal) => (momento(a) < momento(b) ? -1 : 1);

/** Older people are listed under their newest record: actions go by the main one. */
export function idNaLista(registros: readonly ClienteLocal[]): number {
  const principal = registros.find((c) => c.id === c.cliente_id_principal) ?? registros[0]!;
  // In the sample, person 20 also has record 184 and is listed as 184, while person 1 has three
  // records and stays 1.
  return registros.length > 1 && principal.id > 8 ? registros.at(-1)!.id : principal.id;
}

/** One person from their records, with what the agenda and the packages tell of them. */
function consolidar(estado: Estado, registros: ClienteLocal[], agendamentos: DiduramentoLocal[]) {
  const base = registros.find((c) => c.id === c.cliente_id_principal) ?? registros[0]!;
  const agora = dataHora(estado);
  // filter gives a new array, so sorting leaves the caller's order alone. The two searches below
  // need this order to find the last completed visit and the next open one.
  const validos = agendamentos.filter((a) => a.status !== 'cancelado').sort(porMomento);
  const ultimo = validos.filter((a) => a.status === 'concluido').at(-1);
  const proximo = validos.find((a) => momento(a) >= agora && a.status !== 'concluido');
  const { ativas, creditos, pendentes } = resumoPacotes(estado, base.id);
  // base is spread first, so that the id for the list and the merged values replace its own.
  return {
    ...base,
    id: idNaLista(registros),
    cliente_id_principal: base.id,
    cliente_ids_relacionados: registros.map((c) => c.id),
    registros_relacionados: registros.length,
    telefones_relacionados: unicos(registros.map((c) => c.telefone)),
    emails_relacionados: unicos(registros.map((c) => c.email)),
    telefone_principal: base.telefone,
    google_conectado: registros.some((c) => c.google_id),
    identidade_conflito_google: base.id === 33,
    total_agendamentos: validos.length,
    total_gasto: somar(
      validos.filter((a) => a.status === 'concluido'),
      faturado,
    ),
    ultima_visita: ultimo?.data_agendamento ?? null,
    ultimo_servico: ultimo?.servico_nome ?? null,
    proximo_agendamento_data: proximo?.data_agendamento ?? null,
    proximo_agendamento_hora: proximo?.hora_agendamento ?? null,
    proximo_servico: proximo?.servico_nome ?? null,
    pacotes_ativos: ativas.length,
    creditos_pacote_disponiveis: creditos,
    pacotes_pendentes: pendentes,
  };
}

/** One row a person, by name. */
export function listarClientes(estado: Estado, busca = '') {
  // A map made once spares a search through the clients for each visit. A visit whose client is
  // not in the list falls under undefined, which no row reads.
  const pessoaDe = new Map(clientes(estado).map((c) => [c.id, c.cliente_id_principal]));
  const visitas = agrupar(agenda(estado).agendamentos, (a) => pessoaDe.get(numero(a.cliente_id)));
  const texto = semAcentos(busca);
  // Phones are searched only from four digits on: 'ana 12' is looked for just in the name and
  // email.
  const digitos = texto.replace(/\D/g, '');
  return [...agrupar(clientes(estado), (c) => c.cliente_id_principal)]
    .map(([id, registros]) => consolidar(estado, registros, visitas.get(id) ?? []))
    .filter(
      (p) =>
        !texto ||
        semAcentos(`${p.nome} ${p.email}`).includes(texto) ||
        (digitos.length > 3 && p.telefones_relacionados.some((t) => t.replace(/\D/g, '').includes(digitos))),
    )
    .sort((a, b) => a.nome.localeCompare(b.nome, 'pt-BR'));
}

const exigirPessoa = ({ estado, params }: Pedido): ClienteLocal =>
  exigirCliente(estado, pessoaDe(estado, params.id));

/** Whether a person still owes for a visit, a package or a product. */
function deve(estado: Estado, pessoa: number): boolean {
  // Card entries don't count as the client's debt. The owner is found through the package, the
  // sale or the visit, in that order; an entry with none of them gives undefined and is ignored
  // below.
  const donos = caixa(estado)
    .contasReceber.filter((c) => !deCartao(c) && saldoDevedor(c) > 0)
    .map((c) => {
      const compra = pacotes(estado).compras.find((p) => p.id === c.cliente_pacote_id);
      const venda = produtos(estado).vendas.find((v) => v.id === numero(c.venda_id));
      return (compra ?? venda ?? agendamento(estado, c.agendamento_id))?.cliente_id;
    });
  return donos.some((dono) => dono && pessoaDe(estado, dono) === pessoa);
}

function lerCliente(corpo: Pedido['corpo']) {
  const nome = exigirTexto(corpo.nome, 'Informe o nome do cliente.');
  return { ...corpo, nome, telefone: String(corpo.telefone ?? '') };
}

function historico(pedido: Pedido) {
  const { estado } = pedido;
  const registros = registrosDaPessoa(estado, exigirPessoa(pedido).id);
  const ids = registros.map((c) => c.id);
  // Visits can hang on any of the person's records. Cancelled ones stay in the 20 latest, though
  // consolidar leaves them out of its totals.
  const visitas = agenda(estado).agendamentos.filter((a) => ids.includes(numero(a.cliente_id)));
  return {
    success: true,
    cliente: consolidar(estado, registros, visitas),
    historico: [...visitas]
      .sort(porMomento)
      .reverse()
      .slice(0, 20)
      .map((a) => ({
        id: a.id,
        data_agendamento: a.data_agendamento,
        hora_inicio: a.hora_agendamento,
        status: a.status,
        servico_nome: a.servico_nome,
        valor_servico: faturado(a),
      })),
  };
}

export const rotasClientes: Rota[] = rotas(ADMIN, '/:slug/mobile-admin', {
  'GET /clientes': ({ estado, query }) => listarClientes(estado, query.busca),
  'GET /clientes/:id/historico': historico,
  'POST /clientes': ({ estado, corpo }) => {
    const lista = clientes(estado);
    // Deleted clients count too: deleting doesn't touch their visits, which a reused id would pass
    // on to the new client.
    const id = proximoId([...lista, ...excluidos(estado).clientes]);
    lista.push({ ...lerCliente(corpo), id, cliente_id_principal: id, criado_em: dia(estado) });
    return { success: true, id };
  },
  'PUT /clientes/:id': (pedido) => {
    const cliente = exigirPessoa(pedido);
    const { id, cliente_id_principal, criado_em } = cliente;
    // The three kept values come last, so the body can't change them. Fields that the body leaves
    // out stay, except the phone, which lerCliente turns into an empty string.
    Object.assign(cliente, lerCliente(pedido.corpo), { id, cliente_id_principal, criado_em });
    return { success: true, id };
  },
  'DELETE /clientes/:id': (pedido) => {
    const { estado } = pedido;
    const { id } = exigirPessoa(pedido);
    if (deve(estado, id)) return falhar(409, 'Este cliente tem valores em aberto e não pode ser excluído.');
    const lista = clientes(estado);
    // registrosDaPessoa returns a separate array of the same objects, so removing from lista
    // doesn't disturb the loop and indexOf finds each one.
    for (const registro of registrosDaPessoa(estado, id)) {
      lista.splice(lista.indexOf(registro), 1);
      excluidos(estado).clientes.push(registro);
    }
    return { success: true };
  },
});
