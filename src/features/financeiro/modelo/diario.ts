/*
 * Turns one item of a day into the texts and the colour of its line. The cases that brought no
 * money are tried first, each with its own reason, and only what is left gets a signed amount with
 * its payment method.
 */
import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { Tom } from '@/ui/tema';

import { descricaoFormaPagamentoFinanceiroItem } from './formas';
import {
  ehCortesiaFinanceiraItem,
  ehFidelidadeFinanceiraItem,
  obterPessoaFinanceiroItem,
  obterTituloFinanceiroItem,
} from './item';
import { lerItem } from './leitura';
import type { DiaFinanceiro } from './listas';

export interface LinhaDoDia {
  titulo: string;
  subtitulo: string;
  valor: string;
  tom: Tom;
}

/** One item within its day: what moved money has a sign, what didn't says why. */
export function montarLinhaDoDia({ item, fluxo }: DiaFinanceiro['itens'][number], hoje: string): LinhaDoDia {
  const titulo = obterTituloFinanceiroItem(item);
  const pessoa = obterPessoaFinanceiroItem(item);
  const { origem, recebido } = lerItem(item, hoje);
  /** As its day counts it. */
  const contado = fluxo === 'informativo' ? 0 : recebido;
  // Shows zero as money unless the caller gives another text, as package credit does with
  // "crédito".
  const semDinheiro = (motivo: string, valor = formatarMoeda(0)): LinhaDoDia => ({
    titulo,
    subtitulo: `${pessoa} · ${motivo}`,
    valor,
    tom: 'violeta',
  });
  // Tested before the amount is looked at, so a package credit never shows a sum, even if one is
  // recorded.
  if (origem === 'pacote_credito') return semDinheiro('crédito de pacote utilizado', 'crédito');
  // Where loyalty covered only a part, the rest came in as money.
  if (!contado && ehFidelidadeFinanceiraItem(item)) {
    const servico = String(item.servico_nome ?? '').trim() || 'serviço';
    const desconto = numeroSeguro(item.fidelidade_valor_desconto);
    return semDinheiro(
      `${servico} coberto pela Fidelidade${desconto > 0 ? ` · ${formatarMoeda(desconto)}` : ''}`,
    );
  }
  if (ehCortesiaFinanceiraItem(item)) return semDinheiro('Cortesia');
  if (numeroSeguro(item.movimento_sem_valor) === 1) return semDinheiro('Sem cobrança');
  // An informative item can still get here; it then shows a plus sign with zero, in violet rather
  // than green.
  return {
    titulo,
    subtitulo: `${pessoa} · ${descricaoFormaPagamentoFinanceiroItem(item)}`,
    valor: `${fluxo === 'saida' ? '−' : '+'} ${formatarMoeda(contado)}`,
    tom: fluxo === 'informativo' ? 'violeta' : fluxo === 'saida' ? 'vermelho' : 'verde',
  };
}
