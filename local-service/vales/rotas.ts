/*
 * Serves the gift card routes: selling, editing, looking up, cancelling and confirming payment,
 * plus the functions that let an appointment be paid with a card. Cards, movements and settings
 * live in the shared Estado, reached through vales(estado), and the handlers change those objects
 * in place. A card stores only a coarse estado and its saldo; situacaoVale derives from them, and
 * from the current day, what callers see, so "usado" and "vencido" needn't be written on the card.
 * Spending goes through usarVale, which has conferirVale check the code, situation and balance
 * before it deducts.
 */
import { lerDinheiro, separarValores } from '@/lib/dinheiro';
import type { ValePresente, ValeVendaPayload } from '@/services/valePresente';

import { agendamento } from '../cadastros';
import { configuracoes } from '../configuracoes/amostra';
import { caixa } from '../financeiro/caixa';
import { dataHora, dia } from '../nucleo/datas';
import { centavos, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { ADMIN, falhar, rotas, type Pedido, type Rota, exigir, exigirTexto } from '../nucleo/rotas';
import { criarVale, lancarVenda, mover, vales, type ValeLocal } from './amostra';

/** Gift cards, their balance and their movements. */

function situacaoVale(estado: Estado, vale: ValeLocal): string {
  // A stored state other than "ativo" wins: a cancelled card has a balance of 0 and would
  // otherwise read as used.
  if (vale.estado !== 'ativo') return vale.estado;
  if (vale.saldo <= 0) return 'usado';
  // Dates are compared as text, and strictly: a card is still good on its last day. Without a
  // validade it doesn't expire.
  return vale.validade && vale.validade.slice(0, 10) < dia(estado) ? 'vencido' : 'ativo';
}

const naSituacao = (estado: Estado, situacao: string) =>
  vales(estado).lista.filter((vale) => situacaoVale(estado, vale) === situacao);

/** Orders of the site that wait for their payment to be confirmed. */
export const valesAguardando = (estado: Estado): number => naSituacao(estado, 'aguardando').length;

/**
 * VPABCD2345 becomes VP-ABCD-2345. This is for display only; the stored code has no hyphens.
 */
const codigoExibicao = (codigo: string) => codigo.replace(/^(VP)?(.{4})(.+)$/, '$1-$2-$3');

/**
 * Looks at the stored state, so used-up and expired cards still count as sold, while pending and
 * cancelled ones don't.
 */
const vendido = (vale: ValeLocal) => vale.estado === 'ativo';

function registro(estado: Estado, vale: ValeLocal): ValePresente {
  // The stored estado stays out of the reply, where situacao takes its place. Cancelling sets
  // saldo to 0, so without the vendido test a cancelled card would show its full value as spent.
  const { estado: _interno, ...campos } = vale;
  return {
    ...campos,
    codigo_exibicao: codigoExibicao(vale.codigo),
    usado: vendido(vale) ? centavos(vale.valor_inicial - vale.saldo) : 0,
    situacao: situacaoVale(estado, vale),
  };
}

/**
 * A situation without an entry here counts as spendable in valeUtilizavel, so a new blocking state
 * needs its message added.
 */
const RECUSAS: Record<string, string> = {
  aguardando: 'Este vale-presente ainda aguarda a confirmação do pagamento.',
  usado: 'Este vale-presente já foi totalmente usado.',
  vencido: 'Este vale-presente venceu.',
  cancelado: 'Este vale-presente foi cancelado.',
};

/** A card that can be spent, by its code as typed: with or without hyphens, in any case. */
function valeUtilizavel(estado: Estado, codigo: unknown): ValeLocal {
  // "vp-abcd-2345" becomes VPABCD2345, which must equal the stored code exactly.
  const procurado = String(codigo ?? '')
    .replace(/[^a-z0-9]/gi, '')
    .toUpperCase();
  const vale = vales(estado).lista.find((v) => v.codigo === procurado);
  if (!vale) return falhar(404, 'Vale-presente não encontrado. Confira o código.');
  const recusa = RECUSAS[situacaoVale(estado, vale)];
  return recusa ? falhar(409, recusa) : vale;
}

/** The card that pays this amount, if any does; refuses more than its balance. */
export function conferirVale(estado: Estado, codigo: unknown, valor: unknown): ValeLocal | null {
  // Null means that no card takes part, which usarVale treats as nothing to do rather than as an
  // error.
  if (!codigo || centavos(valor) <= 0) return null;
  const vale = valeUtilizavel(estado, codigo);
  return centavos(valor) > vale.saldo ? falhar(409, 'O vale-presente não tem saldo para este valor.') : vale;
}

/** Spends a card on an appointment. */
export function usarVale(estado: Estado, codigo: unknown, valor: unknown, agendamentoId: number) {
  const vale = conferirVale(estado, codigo, valor);
  if (!vale) return;
  const quantia = centavos(valor);
  vale.saldo = centavos(vale.saldo - quantia);
  mover(vales(estado).movimentos, vale, 'uso', quantia, dataHora(estado), agendamentoId);
}

const exigirVale = (estado: Estado, id: unknown): ValeLocal =>
  exigir(vales(estado).lista, id, 'Vale-presente não encontrado.');

/**
 * Capitals and digits without I, O, 0 and 1. A hyphen or small letter here would make codes that
 * valeUtilizavel can't find, since it strips and capitalises what was typed.
 */
const LETRAS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

function novoCodigo(estado: Estado): string {
  // The list's length changes the seed even within one millisecond. Position i divides the seed by
  // i² + 1 and takes the remainder by 32: a seed of 100 gives 4, 18 and 20 first, so the code
  // starts VPEUW.
  const semente = vales(estado).lista.length * 7919 + estado.agora().getTime();
  return `VP${Array.from({ length: 8 }, (_, i) => LETRAS[Math.floor(semente / (i * i + 1)) % LETRAS.length]).join('')}`;
}

const CAMPOS_EDITAVEIS = [
  'presenteado_cliente_id',
  'presenteado_nome',
  'presenteado_telefone',
  'mensagem',
  'validade',
  'observacao',
] as const;

/**
 * Only listed fields pass, which keeps saldo, estado and codigo out of an edit. A field sent as
 * null is written; an absent one keeps its value.
 */
const lerEdicao = (corpo: Pedido['corpo']) =>
  Object.fromEntries(CAMPOS_EDITAVEIS.filter((c) => c in corpo).map((c) => [c, corpo[c]]));

/** The amounts that the site suggests: a list, or a text that holds them. */
function lerValores(valores: unknown): number[] {
  return separarValores(Array.isArray(valores) ? valores.join(';') : String(valores ?? ''))
    .map((valor) => {
      // Null counts as 0 and is filtered out below, whereas NaN refuses the whole list.
      const lido = lerDinheiro(valor) ?? 0;
      return Number.isNaN(lido) ? falhar(422, `Confira o valor sugerido "${valor}".`) : centavos(lido);
    })
    .filter((valor) => valor > 0);
}

export const rotasVales: Rota[] = rotas(ADMIN, '/:slug/mobile-admin/vales-presente', {
  'GET ': ({ estado }) => {
    const { lista } = vales(estado);
    const vendidos = lista.filter(vendido);
    // Narrower than vendidos: a card sold for 100, with 30 spent and then expired, adds 100 to
    // vendido_total and 30 to usado_total, but nothing to saldo_em_aberto.
    const comSaldo = naSituacao(estado, 'ativo');
    return {
      vales: lista.map((v) => registro(estado, v)).reverse(),
      resumo: {
        ativos: comSaldo.length,
        aguardando: valesAguardando(estado),
        vendido_total: somar(vendidos, (v) => v.valor_inicial),
        quantidade_vendida: vendidos.length,
        saldo_em_aberto: somar(comSaldo, (v) => v.saldo),
        usado_total: somar(vendidos, (v) => v.valor_inicial - v.saldo),
      },
    };
  },
  'POST ': ({ estado, corpo }) => {
    const valor = centavos(corpo.valor);
    if (valor <= 0) return falhar(422, 'Informe o valor do vale-presente.');
    exigirTexto(corpo.comprador_nome, 'Informe quem está comprando.');
    const { valor: _valor, ...dados } = corpo as ValeVendaPayload;
    // The generated code and the checked amount come after the spread, so fields of the same name
    // in the body can't replace them.
    const novo = { ...dados, codigo: novoCodigo(estado), valor_inicial: valor };
    const vale = criarVale(estado, vales(estado), dataHora(estado), novo);
    return { success: true, message: 'Vale-presente vendido.', vale: registro(estado, vale) };
  },
  'GET /config': ({ estado }) => {
    const { pix_chave, pix_favorecido } = configuracoes(estado).empresa;
    const pix = pix_chave ? { chave: pix_chave, favorecido: pix_favorecido } : null;
    return { config: vales(estado).config, pix };
  },
  'PUT /config': ({ estado, corpo }) => {
    // Replaces the settings whole: a field that the body leaves out is gone afterwards.
    vales(estado).config = { ...corpo, valores: lerValores(corpo.valores) };
    return { success: true, message: 'Venda pelo site atualizada.', config: vales(estado).config };
  },
  'GET /consultar/:codigo': ({ estado, params }) => ({
    vale: registro(estado, valeUtilizavel(estado, params.codigo)),
  }),
  'GET /:id': ({ estado, params }) => {
    const vale = exigirVale(estado, params.id);
    // filter makes a new array, so the reverse below leaves the stored order alone.
    const movimentos = vales(estado).movimentos.filter((m) => m.vale_id === vale.id);
    return {
      vale: registro(estado, vale),
      movimentos: movimentos.reverse().map((m) => {
        const a = agendamento(estado, m.agendamento_id);
        const { servico_nome, cliente_nome, data_agendamento } = a ?? {};
        const hora_agendamento = a?.hora_agendamento.slice(0, 5);
        return { ...m, servico_nome, cliente_nome, data_agendamento, hora_agendamento };
      }),
    };
  },
  'PUT /:id': ({ estado, params, corpo }) => {
    Object.assign(exigirVale(estado, params.id), lerEdicao(corpo));
    return { success: true, message: 'Vale-presente atualizado.' };
  },
  'POST /:id/cancelar': ({ estado, params, corpo }) => {
    const vale = exigirVale(estado, params.id);
    if (vale.estado === 'cancelado') return falhar(409, 'Este vale-presente já está cancelado.');
    if (vale.saldo < vale.valor_inicial)
      return falhar(409, 'Um vale-presente já usado não pode ser cancelado.');
    const c = caixa(estado);
    // Both type and id must match, because records of another type may carry the same number.
    const outro = (m: { referencia_tipo?: string | null; referencia_id?: unknown }) =>
      m.referencia_tipo !== 'vale_presente' || m.referencia_id !== vale.id;
    // Gathered before the cash movements are filtered: the receivables are tied to the sale only
    // through these movements' ids.
    const daVenda = c.movimentos.filter((m) => !outro(m));
    c.movimentos = c.movimentos.filter(outro);
    c.contasReceber = c.contasReceber.filter(
      (conta) => !daVenda.some((m) => m.id === conta.pagamento_transacao_id),
    );
    Object.assign(vale, { estado: 'cancelado', saldo: 0 });
    const motivo = String(corpo.motivo ?? '') || null;
    // Records valor_inicial, as saldo is already 0 here.
    mover(vales(estado).movimentos, vale, 'cancelamento', vale.valor_inicial, dataHora(estado), null, motivo);
    return { success: true, message: 'Vale-presente cancelado.' };
  },
  'POST /:id/confirmar-pagamento': ({ estado, params, corpo }) => {
    const vale = exigirVale(estado, params.id);
    // Also stops a second confirmation from booking the sale twice.
    if (vale.estado !== 'aguardando') return falhar(409, 'Este pedido não está aguardando pagamento.');
    // The payment method is set before lancarVenda gets the card; an empty one becomes "pix".
    Object.assign(vale, { estado: 'ativo', forma_pagamento: corpo.forma_pagamento || 'pix' });
    lancarVenda(estado, vale, dia(estado));
    mover(vales(estado).movimentos, vale, 'venda', vale.valor_inicial, dataHora(estado));
    return { success: true, message: 'Pagamento confirmado. O código foi enviado ao comprador.' };
  },
});
