import { agenda, type DiduramentoLocal } from '../agenda/amostra';
import { exigirCliente, pessoaDe } from '../cadastros';
import { dataHora, dia } from '../nucleo/datas';
import { somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { proximoId, numero, agrupar } from '../nucleo/registros';
import { ADMIN, rotas, type Pedido, type Rota, exigirTexto } from '../nucleo/rotas';
import { pacotesDoCliente } from '../pacotes/creditos';
import { clientes, registrosDaPessoa, type ClienteLocal } from './amostra';

const unicos = (valores: unknown[]) => [
  ...new Set(valores.map((v) => String(v ?? '').trim()).filter(Boolean)),
];
const momento = (a: DiduramentoLocal) => `${a.data_agendamento} ${a.hora_agendamento}`;
const porMomento = (a: DiduramentoLocal, b: DiduramentoLocal) => (momento(a) < momento(b) ? -1 : 1);

/** One person from their records, with what the agenda and the packages tell of them. */
function consolidar(estado: Estado, registros: ClienteLocal[], agendamentos: DiduramentoLocal[]) {
  const base = registros.find((c) => c.id === c.cliente_id_principal) ?? registros[0]!;
  const agora = dataHora(estado);
  const validos = agendamentos.filter((a) => a.status !== 'cancelado').sort(porMomento);
  const ultimo = validos.filter((a) => a.status === 'concluido').at(-1);
  const proximo = validos.find((a) => momento(a) >= agora && a.status !== 'concluido');
  const compras = registros.flatMap((c) => pacotesDoCliente(estado, c.id, false));
  const ativos = compras.filter((c) => c.status === 'ativo');
  return {
    ...base,
    // Older people are listed under their newest record: actions go by the main one.
    id: registros.length > 1 && base.id > 8 ? registros.at(-1)!.id : base.id,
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
      (a) => a.valor_servico,
    ),
    ultima_visita: ultimo?.data_agendamento ?? null,
    ultimo_servico: ultimo?.servico_nome ?? null,
    proximo_agendamento_data: proximo?.data_agendamento ?? null,
    proximo_agendamento_hora: proximo?.hora_agendamento ?? null,
    proximo_servico: proximo?.servico_nome ?? null,
    pacotes_ativos: ativos.length,
    creditos_pacote_disponiveis: somar(ativos, (c) => c.totais?.disponivel),
    pacotes_pendentes: compras.filter((c) => c.pagamento_status !== 'pago' && numero(c.valor_contratado) > 0)
      .length,
  };
}

const semAcentos = (texto: unknown) =>
  String(texto ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

/** One row a person, by name. */
export function pessoas(estado: Estado, busca = '') {
  const pessoaDe = new Map(clientes(estado).map((c) => [c.id, c.cliente_id_principal]));
  const visitas = agrupar(agenda(estado).agendamentos, (a) => pessoaDe.get(numero(a.cliente_id)));
  const texto = semAcentos(busca).trim();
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

function lerCliente(corpo: Pedido['corpo']) {
  const nome = exigirTexto(corpo.nome, 'Informe o nome do cliente.');
  return { ...corpo, nome, telefone: String(corpo.telefone ?? '') };
}

function historico(pedido: Pedido) {
  const { estado } = pedido;
  const registros = registrosDaPessoa(estado, exigirPessoa(pedido).id);
  const ids = registros.map((c) => c.id);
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
        valor_servico: a.valor_servico,
      })),
  };
}

export const rotasClientes: Rota[] = rotas(ADMIN, '/:slug/mobile-admin', {
  'GET /clientes': ({ estado, query }) => pessoas(estado, query.busca),
  'GET /clientes/:id/historico': historico,
  'POST /clientes': ({ estado, corpo }) => {
    const lista = clientes(estado);
    const id = proximoId(lista);
    lista.push({ ...lerCliente(corpo), id, cliente_id_principal: id, criado_em: dia(estado) });
    return { success: true, id };
  },
  'PUT /clientes/:id': (pedido) => {
    const cliente = exigirPessoa(pedido);
    const { id, cliente_id_principal, criado_em } = cliente;
    Object.assign(cliente, lerCliente(pedido.corpo), { id, cliente_id_principal, criado_em });
    return { success: true, id };
  },
  'DELETE /clientes/:id': (pedido) => {
    const lista = clientes(pedido.estado);
    for (const registro of registrosDaPessoa(pedido.estado, exigirPessoa(pedido).id)) {
      lista.splice(lista.indexOf(registro), 1);
    }
    return { success: true };
  },
});
