/*
 * Answers the requests about packages: the catalogue, sales and renewals, later payments and
 * renewal offers. A handler looks up its record, which throws a 404 if absent, checks the request
 * and only then changes the shared data of pacotes(estado). Sales and renewals meet in vender,
 * which creates the purchase and books it; a later payment goes straight to lancarCompra.
 * Administrators get all of these routes, while professionals get only a client's purchases.
 */
import type { InsightPacotesCliente } from '@/services/admin/pacotes';

import { cliente, exigirCliente, pessoaDe, pessoas } from '../cadastros';
import { registrosDaPessoa, type ClienteLocal } from '../clientes/amostra';
import { idNaLista } from '../clientes/rotas';
import { dia } from '../nucleo/datas';
import { centavos, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import {
  ADMIN,
  falhar,
  PROFISSIONAL,
  rotas,
  type Pedido,
  type Rota,
  exigir,
  exigirTexto,
} from '../nucleo/rotas';
import { temWhatsapp } from '../nucleo/textos';
import { pacotes } from './amostra';
import { comprar, lancarCompra, saldoAberto, type CompraLocal, type PacoteLocal } from './compras';
import { pacotesDoCliente, registroCompra, resumoPacotes, statusCompra } from './creditos';

const UM_DIA = 86_400_000;

/**
 * Deactivated packages are found too, which reading, editing and reactivating them needs.
 */
const exigirPacote = (estado: Estado, id: unknown): PacoteLocal =>
  exigir(pacotes(estado).catalogo, id, 'Pacote não encontrado.');

const exigirCompra = (estado: Estado, id: unknown): CompraLocal =>
  exigir(pacotes(estado).compras, id, 'Compra de pacote não encontrada.');

/**
 * Serves both creating and editing. The result holds every field but the id, so an edit replaces
 * the whole package and fields left out fall back to the defaults here. Purchases keep their own
 * copy and do not change.
 */
function lerPacote(corpo: Pedido['corpo']): Omit<PacoteLocal, 'id'> {
  const nome = exigirTexto(corpo.nome, 'Informe o nome do pacote.');
  const servicos = Array.isArray(corpo.servicos) ? corpo.servicos : [];
  // Anything that is not a list was turned into an empty one above, so it is refused here as well.
  if (!servicos.length) falhar(422, 'Escolha pelo menos um serviço para o pacote.');
  // A validity of 0 or none becomes null, for no expiry. ativo is 1 unless the body says false
  // outright, whereas permitir_qualquer_profissional is 0 unless given.
  return {
    nome,
    descricao: corpo.descricao ?? null,
    foto_url: corpo.foto_url ?? null,
    valor: centavos(corpo.valor),
    validade_dias: numero(corpo.validade_dias) || null,
    ativo: corpo.ativo === false ? 0 : 1,
    permitir_qualquer_profissional: corpo.permitir_qualquer_profissional ? 1 : 0,
    profissionais: (corpo.profissionais_ids ?? []).map((id: number) => ({ profissional_id: id })),
    servicos,
  };
}

function registroPacote(estado: Estado, pacote: PacoteLocal) {
  // Matched through the id in the copy that was sold, which still holds after the package is
  // edited.
  const compras = pacotes(estado).compras.filter((c) => c.pacote.id === pacote.id);
  // Four manicures and four pedicures give 2 services and 8 sessions. clientes_em_aberto counts
  // purchases, so a client with two open ones counts twice.
  return {
    ...pacote,
    total_servicos: pacote.servicos.length,
    total_sessoes: somar(pacote.servicos, (s) => s.quantidade),
    total_compras: compras.length,
    clientes_em_aberto: compras.filter((c) => ['ativo', 'pendente'].includes(statusCompra(estado, c))).length,
  };
}

/** A person is worth an offer with at most one credit left, or within a week of the end. */
function insight(estado: Estado, pessoa: ClienteLocal): InsightPacotesCliente {
  // The figures cover the person's purchases under any of their client records.
  const { compras, ativas, creditos, pendentes } = resumoPacotes(estado, pessoa.id);
  // Compared only with ativo purchases, so one that has already expired does not suggest a renewal
  // through its date.
  const limite = dia(estado, 7);
  return {
    id: idNaLista(registrosDaPessoa(estado, pessoa.id)),
    total_contratos: compras.length,
    creditos_disponiveis: creditos,
    pagamentos_pendentes: pendentes,
    renovacao_sugerida: ativas.some(
      (c) => numero(c.totais?.disponivel) <= 1 || (c.data_validade && c.data_validade <= limite),
    )
      ? 1
      : 0,
  };
}

/** Queues an offer; the same client gets one a day. */
function ofertar(estado: Estado, clienteId: number): boolean {
  const { ofertas } = pacotes(estado);
  // The wait is a full 24 hours from the last offer, not until the next calendar day.
  const agora = estado.agora().getTime();
  // A client without an earlier offer gets -Infinity, which makes the time passed infinite and
  // lets the offer through.
  if (
    !temWhatsapp(cliente(estado, clienteId)?.telefone) ||
    agora - (ofertas.get(clienteId) ?? -Infinity) < UM_DIA
  )
    return false;
  // Only an accepted offer is noted, so a refused attempt does not restart the wait.
  ofertas.set(clienteId, agora);
  return true;
}

/** A sale and a renewal differ only in the purchase that they follow. */
function vender(
  { estado, corpo }: Pedido,
  pacote: PacoteLocal,
  clienteId: number,
  anterior: number | null = null,
) {
  // A price of 0 is respected as a free package; only a missing one takes the package's price.
  const valor = centavos(corpo.valor_contratado ?? pacote.valor);
  if (valor < 0) falhar(422, 'Informe um valor válido para o pacote.');
  // Marked as pago, the full price counts whatever valor_pago says. Otherwise the payment is
  // capped at the price: 250 given for a package of 200 counts as 200.
  const pago = corpo.pagamento_status === 'pago' ? valor : Math.min(valor, centavos(corpo.valor_pago));
  const compra = comprar(pacotes(estado).compras, clienteId, pacote, dia(estado), {
    valor_contratado: valor,
    valor_pago: pago,
    renovado_de_cliente_pacote_id: anterior,
  });
  // The purchase has no bill yet, so the payment takes the purchase's date and the remainder
  // becomes its first bill.
  lancarCompra(estado, compra, pago, corpo.forma_pagamento || 'nao_informado');
  return { success: true, cliente_pacote: registroCompra(estado, compra) };
}

/**
 * Closed purchases are included unless the query says 0.
 */
const doCliente = ({ estado, params, query }: Pedido) =>
  pacotesDoCliente(estado, numero(params.cliente), query.incluir_encerrados !== '0');

/**
 * A key is a method, a space and the rest of the path; "POST " has nothing after the space and so
 * answers at the prefix itself.
 */
export const rotasPacotes: Rota[] = [
  ...rotas(PROFISSIONAL, '/:slug/mobile-didura/manual/pacotes', { 'GET /clientes/:cliente': doCliente }),
  ...rotas(ADMIN, '/:slug/mobile-admin/pacotes', {
    'GET /clientes/:cliente': doCliente,
    'GET /catalogo-mobile': ({ estado, query }) =>
      pacotes(estado)
        .catalogo.filter((p) => p.ativo || query.incluir_inativos !== '0')
        .map((p) => {
          // The list drops the services themselves but keeps their totals.
          const { servicos: _servicos, ...resumo } = registroPacote(estado, p);
          return resumo;
        }),
    'GET /compras': ({ estado, query }) =>
      pacotes(estado)
        .compras.map((c) => registroCompra(estado, c))
        .filter((c) => !query.status || query.status === 'todas' || c.status === query.status)
        .reverse(),
    'GET /insights/clientes': ({ estado }) => {
      // Holds people rather than client records, so purchases under two records of one person give
      // one entry.
      const comPacote = new Set(pacotes(estado).compras.map((c) => pessoaDe(estado, c.cliente_id)));
      return pessoas(estado)
        .filter((c) => comPacote.has(c.id))
        .map((c) => insight(estado, c));
    },
    'POST /insights/renovacao/whatsapp': ({ estado, corpo }) => {
      // Checked first so that an unknown client gets its own refusal and not the 409 about offers.
      const pessoa = exigirCliente(estado, corpo.cliente_id);
      if (!ofertar(estado, pessoa.id)) {
        return falhar(
          409,
          'Este cliente já recebeu uma oferta nas últimas 24 horas ou não tem WhatsApp válido.',
        );
      }
      return {
        success: true,
        message: `Oferta de renovação para ${pessoa.nome} adicionada à fila do WhatsApp.`,
      };
    },
    'POST /insights/renovacao/whatsapp-lote': ({ estado, corpo }) => {
      const ids: unknown[] = Array.isArray(corpo.cliente_ids) ? corpo.cliente_ids : [];
      // The filter is run for its effect: each accepted id is queued as it is counted. A repeated
      // id is refused the second time, so 1, 1 and 2 give at most 2 sent and at least 1 ignored.
      const enviados = ids.filter((id) => ofertar(estado, numero(id))).length;
      return { success: true, enviados, ignorados: ids.length - enviados };
    },
    'GET /cliente-pacotes/:id': ({ estado, params }) =>
      registroCompra(estado, exigirCompra(estado, params.id)),
    'POST /cliente-pacotes/:id/receber': ({ estado, params, corpo }) => {
      const compra = exigirCompra(estado, params.id);
      const valor = centavos(corpo.valor_recebido);
      // Stands before the test of the balance, because a cancelled purchase owes 0 and would
      // otherwise be reported as paid.
      if (compra.cancelada) return falhar(409, 'Esta compra foi cancelada.');
      if (!saldoAberto(compra)) return falhar(409, 'Este pacote já está pago: não tem saldo a receber.');
      // Overpayment is refused here, not capped as at the sale.
      if (valor <= 0 || valor > saldoAberto(compra))
        return falhar(422, 'O valor recebido não confere com o saldo.');
      // Raised before the booking, since lancarCompra computes the new bill from it. With 80 of
      // 200 paid, receiving 50 gives 130 and a bill of 70, while only the 50 enters the cash.
      compra.valor_pago = centavos(compra.valor_pago + valor);
      lancarCompra(estado, compra, valor, corpo.forma_pagamento || 'outro', numero(corpo.parcelas) || 1);
      return { success: true, cliente_pacote: registroCompra(estado, compra) };
    },
    'POST /cliente-pacotes/:id/renovar': (pedido) => {
      const anterior = exigirCompra(pedido.estado, pedido.params.id);
      // A renewal follows the catalogue's present price and services, and falls back on the
      // purchased copy if the package is not there.
      const atual =
        pacotes(pedido.estado).catalogo.find((p) => p.id === anterior.pacote.id) ?? anterior.pacote;
      return vender(pedido, atual, anterior.cliente_id, anterior.id);
    },
    'GET /:id': ({ estado, params }) => registroPacote(estado, exigirPacote(estado, params.id)),
    'POST ': ({ estado, corpo }) => incluir(pacotes(estado).catalogo, lerPacote(corpo)),
    'PUT /:id': ({ estado, params, corpo }) =>
      Object.assign(exigirPacote(estado, params.id), lerPacote(corpo)),
    'DELETE /:id': ({ estado, params }) => {
      // The record stays in the list, so it can be reactivated and its purchases still find their
      // current package.
      exigirPacote(estado, params.id).ativo = 0;
      return { success: true };
    },
    'POST /:id/reativar': ({ estado, params }) => {
      exigirPacote(estado, params.id).ativo = 1;
      return { success: true };
    },
    'POST /:id/aderir': (pedido) => {
      const pacote = exigirPacote(pedido.estado, pedido.params.id);
      // Refused before vender, so no purchase or cash entry is made.
      if (!pacote.ativo) return falhar(409, 'Este pacote está desativado.');
      return vender(pedido, pacote, exigirCliente(pedido.estado, pedido.corpo.cliente_id).id);
    },
  }),
];
