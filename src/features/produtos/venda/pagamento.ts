/*
 * Sets how products may be paid for: the options of the payment form, the check of the typed lines
 * and the part of the request that carries them. validarPagamento has to pass before
 * montarPagamento is used, as the latter converts lines without judging them. Both treat a total
 * within TOLERANCIA as nothing to pay, so a sale covered by a reward passes without lines and is
 * sent without them.
 */
import type { OpcoesPagamento } from '@/components/pagamento/opcoes';
import {
  acharValorIlegivel,
  campoDaLinha,
  paraComposicao,
  somarPagamentos,
  valorDaLinha,
  type LinhasPagamento,
} from '@/components/pagamento/pagamentos';
import { formatarMoeda } from '@/lib/dinheiro';
import type { RegraPagamento } from '@/services/admin/empresa';
import type { PagamentoVendaPayload } from '@/services/admin/produtos';
import { calcularResumoCartaoMobile, ehCartao } from '@/services/cartaoResumo';

import { alerta, type Aviso } from '../compra';
import { FORMAS_PAGAMENTO_PRODUTO } from '../vendas';
import { TOLERANCIA } from './beneficios';
import type { TextosPagamento } from './textos';

export const calcularResumoCartaoProduto = (valor: number, regra: RegraPagamento | undefined) =>
  calcularResumoCartaoMobile(valor, regra, { porFracao: true });

const SEM_REGRA =
  'Sem regra automática ativa para esta modalidade. O backend manterá a compatibilidade atual.';

export const opcoesPagamento = ({ total }: TextosPagamento): OpcoesPagamento => ({
  regrasDe: ['produtos'],
  formas: FORMAS_PAGAMENTO_PRODUTO,
  umaPorForma: true,
  rotuloValor: 'Valor nesta forma',
  tolerancia: TOLERANCIA,
  detalhe: ({ forma_pagamento: forma }) =>
    ehCartao(forma) ? 'Segue as regras de cartão configuradas' : 'Recebimento imediato',
  estimativa(linha, regra) {
    // No summary means no rule to estimate by. The line then carries a warning but isn't blocked.
    const resumo = calcularResumoCartaoProduto(valorDaLinha(linha), regra);
    if (!resumo) return { linhas: [SEM_REGRA], alerta: true };
    const { valorCobrado, valorLiquido } = resumo;
    const { parcelas } = linha;
    // Instalments are split from what the client is charged, not from the typed amount: 120
    // charged in 3 reads 3x of 40. A single one adds nothing.
    const cada = parcelas > 1 ? ` · ${parcelas}x de ${formatarMoeda(valorCobrado / parcelas)}` : '';
    return {
      linhas: [
        `Cliente paga ${formatarMoeda(valorCobrado)}${cada}`,
        `Líquido previsto ${formatarMoeda(valorLiquido)}. O repasse entra no caixa quando for baixado.`,
      ],
    };
  },
  totais: {
    saldo: total,
    recebido: 'Informado',
    falta: 'Restante',
    excede: 'Excedente',
    distribuido: 'Pagamento fechado',
  },
});

/** As the form calls the payment as a whole. */
const CAMPO = 'pagamentos';

/** The first thing that keeps a sale from being paid. */
export function validarPagamento(
  linhas: LinhasPagamento,
  totalAPagar: number,
  textos: TextosPagamento,
): Aviso | null {
  // Comes first, so lines left over from before a reward covered the sale can't hold it up.
  if (totalAPagar <= TOLERANCIA) return null;
  if (!linhas.length)
    return alerta(CAMPO, 'Informe o pagamento', 'Adicione pelo menos uma forma de pagamento.');
  // Asked before the test for zero, so that text that can't be read gets its own message.
  const ilegivel = acharValorIlegivel(linhas);
  if (ilegivel) return alerta(ilegivel.campo, 'Valor inválido', ilegivel.mensagem);
  const vazia = linhas.find((linha) => valorDaLinha(linha) <= 0);
  if (vazia) {
    return alerta(
      campoDaLinha(vazia),
      'Valor inválido',
      'Todas as formas de pagamento precisam ter um valor maior que zero.',
    );
  }
  // The sum is compared only once each line has a readable amount above zero. The sign of the
  // difference is dropped for the text, as situacao already tells which way it goes.
  const { situacao, diferencaPagamentos: resto } = somarPagamentos(linhas, totalAPagar, TOLERANCIA);
  const valor = formatarMoeda(Math.abs(resto));
  if (situacao === 'falta') return alerta(CAMPO, 'Ainda falta informar pagamento', textos.falta(valor));
  if (situacao === 'excede') {
    return alerta(CAMPO, 'Pagamento acima do total', `Reduza ${valor} das formas de pagamento.`);
  }
  // Different kinds of card count together: two lines that ehCartao accepts are one too many.
  return linhas.filter(({ forma_pagamento: forma }) => ehCartao(forma)).length > 1
    ? alerta(
        CAMPO,
        textos.umCartao,
        'Você pode combinar dinheiro, Pix e transferência com um único pagamento em cartão.',
      )
    : null;
}

export function montarPagamento(
  linhas: LinhasPagamento,
  totalAPagar: number,
  resgateId: number | null,
): Omit<PagamentoVendaPayload, 'profissional_id'> & Required<Pick<PagamentoVendaPayload, 'pagamentos'>> {
  // Two lines, say pix 60 and cash 40, go out as "multiplo" with 1 instalment at the top, each
  // keeping its own details in pagamentos. One line lends its form and instalments to the top;
  // none gives "cortesia" and 1.
  const pagamentos = totalAPagar <= TOLERANCIA ? [] : linhas.map(paraComposicao);
  const [primeiro, segundo] = pagamentos;
  return {
    forma_pagamento: segundo ? 'multiplo' : (primeiro?.forma_pagamento ?? 'cortesia'),
    parcelas: segundo ? 1 : (primeiro?.parcelas ?? 1),
    pagamentos,
    fidelidade_resgate_id: resgateId,
  };
}
