/*
 * Turns one financial item into the texts, colours and flags of its row in a list. The amounts,
 * state and day come from lerItem, and the tab then decides which of them is shown: what was
 * received, what is left or the full value. Actions come from the acoes module, and here they
 * become a button text and a flag for editing. Nothing is written to the item, and amounts leave
 * as formatted text, except partePaga, which stays a number.
 */
import { formatarData } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import { ehCartao } from '@/services/cartaoResumo';
import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

import { obterAcaoExclusaoFinanceira, obterBaixa, type Baixa } from './acoes';
import { ehLoteComissao } from './comissoes';
import {
  descricaoFormaPagamentoFinanceiroItem,
  obterPagamentosFinanceiroItem,
  rotuloFormaPagamentoFinanceiro,
} from './formas';
import {
  ehRecebivelCartaoFinanceiroItem,
  normalizarChaveFinanceira,
  obterPessoaFinanceiroItem,
  obterTituloFinanceiroItem,
  obterValorPagoFinanceiroItem,
  obterVencimentoFinanceiroItem,
  STATUS_QUITADOS_FINANCEIRO,
  type ItemFinanceiro,
} from './item';
import { formasDoItem, lerItem } from './leitura';
import type { Aba } from './tabelas';

/**
 * Keys are looked up after normalizarChaveFinanceira, so a new one must be written in the form
 * which that function returns.
 */
const ROTULOS_STATUS: Record<string, string> = {
  confirmado: 'Confirmado',
  concluido: 'Concluído',
  cancelado: 'Cancelado',
  no_show: 'Não compareceu',
  pago: 'Pago',
  recebido: 'Recebido',
  pendente: 'Pendente',
  parcial: 'Parcial',
  vencido: 'Vencido',
  produto_previsto: 'Produto a receber',
  servico_previsto: 'Serviço a receber',
};

/**
 * Takes any value, since states arrive as loose text; one without an entry in the table reads
 * "Didurado".
 */
export const rotuloStatus = (status: unknown): string =>
  ROTULOS_STATUS[normalizarChaveFinanceira(status)] ?? 'Didurado';

/** A card's transfer bears the name of the client, who has paid. */
function rotuloRepasse(status: string): string {
  // Overdue is worked out from the due day by lerItem, so a transfer stored as pending can arrive
  // here as "vencido".
  if (status === 'vencido') return 'Repasse atrasado';
  return status === 'pendente' ? 'Aguardando repasse' : rotuloStatus(status);
}

/**
 * `vermelho` colours the amount and `tom` the icon, each on its own: a commission has a violet
 * icon and a red amount. A tab without an entry here takes the look of "receitas", so that entry
 * must stay.
 */
const APARENCIA: Partial<Record<Aba, { icone: NomeIcone; tom: Tom; vermelho?: boolean }>> = {
  receitas: { icone: 'trending-up-outline', tom: 'verde' },
  despesas: { icone: 'receipt-outline', tom: 'vermelho', vermelho: true },
  a_pagar: { icone: 'receipt-outline', tom: 'vermelho', vermelho: true },
  em_aberto: { icone: 'hourglass-outline', tom: 'ambar' },
  produtos: { icone: 'bag-handle-outline', tom: 'petroleo' },
  comissoes: { icone: 'people-outline', tom: 'violeta', vermelho: true },
};

/**
 * A batch is left out because its text carries a count. With Record over the remaining kinds, a
 * new kind of Baixa doesn't compile until it has a text here.
 */
const TEXTOS_BAIXA: Record<Exclude<Baixa, 'lote'>, string> = {
  produto: 'Confirmar recebimento do produto',
  pacote: 'Receber em Pacotes',
  receber: 'Marcar como recebida',
  comissao: 'Marcar como paga',
  pagar: 'Marcar como paga',
};

/** Everything that the row of an item shows in its list. */
export function montarLinha(item: ItemFinanceiro, aba: Aba, hoje: string) {
  // The reading is kept for each item object and day, so an item changed in place after its first
  // reading would still show the old figures; a changed item has to be a new object.
  const { valor, aberto, recebido, origem, status, data } = lerItem(item, hoje);
  const { icone, tom, vermelho } = APARENCIA[aba] ?? APARENCIA.receitas!;
  // In these two tabs the row tells what is left, goes by the due day and adds the total once part
  // is paid.
  const emAberto = aba === 'em_aberto' || aba === 'a_pagar';
  const vencida = status === 'vencido';
  // Overdue is asked before this wherever a colour or icon is chosen, so red wins over green.
  const quitada = STATUS_QUITADOS_FINANCEIRO.has(status);
  const pago = obterValorPagoFinanceiroItem(item);
  const baixa = obterBaixa(item, aba);
  const acao = obterAcaoExclusaoFinanceira(item, aba);
  const repasse = ehRecebivelCartaoFinanceiroItem(item);
  // One entry for each line of a split payment, so a single card line among several is enough for
  // the check below, and a single "fiado" line rules it out.
  const formas = formasDoItem(item);
  /** What it counts with is the operator's: none of that is in the cash yet, and the client owes nothing. */
  const pagoNoCartao =
    aba === 'receitas' &&
    status === 'confirmado' &&
    recebido === 0 &&
    formas.some(ehCartao) &&
    !formas.includes('fiado');
  // Three marks, because a commission also turns up among the money spent, where its source is
  // "saida" and its origin alone tells. The `in` test asks whether the field exists, so a
  // commission whose value is 0 or null counts too.
  const comissao = item.fonte === 'comissao' || 'valor_comissao' in item || item.origem === 'comissao';
  // A commission goes by its due day, then by its movement, and never by its payment: moved on
  // 2025-03-02 and paid on 2025-03-10, it reads "Vence 02/03/2025". The cut to ten characters
  // drops a time of day.
  const dia = comissao
    ? String(item.data_vencimento || item.data_movimento || '').slice(0, 10)
    : emAberto
      ? obterVencimentoFinanceiroItem(item)
      : data;
  const pagamentos = obterPagamentosFinanceiroItem(item);
  // For 100 with 40 received, "em_aberto" shows 60, the total of 100 and a paid part of 0.4, while
  // "receitas" shows 40. When nothing is open, the full value stands in. The service price appears
  // once the gap exceeds 0.009, so rounding noise below a cent doesn't bring it up, and a value of
  // 0 gives a paid part of 0 instead of a division by zero.
  return {
    icone,
    tom: vencida ? ('vermelho' as const) : tom,
    titulo: obterTituloFinanceiroItem(item),
    valor: formatarMoeda(aba === 'receitas' ? recebido : emAberto && aberto > 0 ? aberto : valor),
    tomValor: vermelho ? ('vermelho' as const) : ('verde' as const),
    quem: `${obterPessoaFinanceiroItem(item)} · ${dia ? `${comissao ? 'Vence ' : ''}${formatarData(dia)}` : 'Sem data'}`,
    lote: ehLoteComissao(item)
      ? `${item.quantidade_comissoes} comissão(ões) · ${item.quantidade_servicos} serviço(s) · ${item.quantidade_produtos} produto(s)`
      : '',
    vencida,
    status: {
      texto: pagoNoCartao ? 'Pago no cartão' : repasse ? rotuloRepasse(status) : rotuloStatus(status),
      tom: vencida ? ('vermelho' as const) : quitada ? ('verde' as const) : ('ambar' as const),
      icone: (vencida ? 'alert-circle' : quitada ? 'checkmark-circle' : 'time') as NomeIcone,
    },
    pago: pago > 0 && aba !== 'receitas' ? `Pago: ${formatarMoeda(pago)}` : '',
    total: emAberto && valor > 0 && aberto < valor ? `Total: ${formatarMoeda(valor)}` : '',
    partePaga: valor > 0 ? pago / valor : 0,
    servico:
      aba === 'receitas' && origem === 'servico' && valor - recebido > 0.009
        ? `Serviço: ${formatarMoeda(valor)}`
        : '',
    forma: item.forma_pagamento ? descricaoFormaPagamentoFinanceiroItem(item) : '',
    pagamentos: pagamentos.length > 1 ? pagamentos.map(lerPagamento) : [],
    baixa,
    textoBaixa:
      baixa === 'lote'
        ? `Pagar lote (${ehLoteComissao(item) ? item.ids_comissoes_pendentes.length : 0})`
        : baixa
          ? TEXTOS_BAIXA[baixa]
          : '',
    editavel: acao !== 'comissao' && acao !== 'bloqueado',
  };
}
/**
 * Follows from what montarLinha returns, so a field added there reaches the components by itself;
 * the `as const` marks keep the tones from widening to string.
 */
export type LinhaFinanceira = ReturnType<typeof montarLinha>;

function lerPagamento({
  forma_pagamento,
  valor,
  parcelas,
  data_vencimento,
}: ReturnType<typeof obterPagamentosFinanceiroItem>[number]) {
  // Instalments may be missing, which Number turns into NaN and the comparison into no text; 3
  // gives " · 3x" and 1 gives nothing.
  const vezes = forma_pagamento === 'cartao_credito' && Number(parcelas) > 1 ? ` · ${parcelas}x` : '';
  const vence =
    forma_pagamento === 'fiado' && data_vencimento ? ` · vence ${formatarData(data_vencimento)}` : '';
  // numeroSeguro comes first because a line's value may be text, such as "40.10".
  return {
    texto: `${rotuloFormaPagamentoFinanceiro(forma_pagamento)}${vezes}${vence}`,
    valor: formatarMoeda(numeroSeguro(valor)),
  };
}
