import { arredondarCentavos, numeroParaValorTexto, valorTextoParaNumero } from '@/lib/dinheiro';
import type { RegraPagamento } from '@/services/admin/configuracoes';
import { ehCartao, parcelasCreditoConfiguradas, regraCartao } from '@/services/estimativaCartao';

import { FORMAS_PAGAMENTO, type FormaPagamento } from '../formatos';

/** One way in which a part of the balance is paid, as it is edited. */
export interface LinhaPagamento {
  /** Only tells rows apart. */
  id: string;
  forma_pagamento: FormaPagamento;
  /** As typed. */
  valor: string;
  parcelas: number;
  /** YYYY-MM-DD, for "fiado"; else empty. */
  data_vencimento: string;
}

/** The least difference that counts: anything smaller is not even a cent. */
export const MEIO_CENTAVO = 0.009;

export const valorDaLinha = (linha: LinhaPagamento): number => valorTextoParaNumero(linha.valor);

export const novaLinha = (id: string, valor: number): LinhaPagamento => ({
  id,
  forma_pagamento: 'pix',
  valor: numeroParaValorTexto(valor),
  parcelas: 1,
  data_vencimento: '',
});

/** A single row follows the balance; once the user has split it, the rows stay. Nothing to pay, no row. */
export function sincronizarPagamentosConclusao(
  linhas: readonly LinhaPagamento[],
  saldoAPagar: number,
  novoId: string,
): readonly LinhaPagamento[] {
  if (saldoAPagar <= 0) return [];
  if (linhas.length > 1) return linhas;
  const [linha] = linhas;
  return [linha ? { ...linha, valor: numeroParaValorTexto(saldoAPagar) } : novaLinha(novoId, saldoAPagar)];
}

/** Instalments and due date belong to one method each, and go with it. */
export function trocarForma(
  linha: LinhaPagamento,
  forma: FormaPagamento,
  regras: readonly RegraPagamento[],
): LinhaPagamento {
  return {
    ...linha,
    forma_pagamento: forma,
    parcelas: forma === 'cartao_credito' ? (parcelasCreditoConfiguradas(regras)[0] ?? 1) : 1,
    data_vencimento: forma === 'fiado' ? linha.data_vencimento : '',
  };
}

const somar = (linhas: readonly LinhaPagamento[]) =>
  arredondarCentavos(linhas.reduce((soma, linha) => soma + valorDaLinha(linha), 0));

export interface SomasPagamento {
  somaPagamentos: number;
  /** Above zero there is an amount left to distribute; below, the rows exceed the balance. */
  diferencaPagamentos: number;
  situacao: 'falta' | 'excede' | 'distribuido';
  recebidoAgora: number;
  aReceberDepois: number;
}

export function somarPagamentos(linhas: readonly LinhaPagamento[], saldoAPagar: number): SomasPagamento {
  const somaPagamentos = somar(linhas);
  const diferencaPagamentos = arredondarCentavos(saldoAPagar - somaPagamentos);
  return {
    somaPagamentos,
    diferencaPagamentos,
    situacao:
      diferencaPagamentos > MEIO_CENTAVO
        ? 'falta'
        : diferencaPagamentos < -MEIO_CENTAVO
          ? 'excede'
          : 'distribuido',
    recebidoAgora: somar(
      linhas.filter(({ forma_pagamento: forma }) => forma !== 'fiado' && forma !== 'cortesia'),
    ),
    aReceberDepois: somar(linhas.filter(({ forma_pagamento: forma }) => forma === 'fiado')),
  };
}

/** The first card row that the company has a rule for is the one whose fee the screen explains. */
export function cartaoComRegra(linhas: readonly LinhaPagamento[], regras: readonly RegraPagamento[]) {
  const linha = linhas.find(({ forma_pagamento: forma }) => ehCartao(forma));
  return linha && regraCartao(regras, linha.forma_pagamento, linha.parcelas) ? linha : null;
}

export const dadosDaForma = (forma: string) =>
  FORMAS_PAGAMENTO.find(({ valor }) => valor === forma) ?? FORMAS_PAGAMENTO[0];

const DENTES = 18;

/** The balance as a comb, a colour for each method; `vazio` is what is still to distribute. */
export function dentesPagamento(
  linhas: readonly LinhaPagamento[],
  saldoAPagar: number,
  vazio: string,
): string[] {
  const partes = linhas.map((linha) => Math.max(0, valorDaLinha(linha)));
  const total = Math.max(
    saldoAPagar,
    partes.reduce((soma, parte) => soma + parte, 0),
  );
  if (total <= 0) return Array.from({ length: DENTES }, () => vazio);
  let ate = 0;
  const limites = partes.map((parte) => Math.round(((ate += parte) / total) * DENTES));
  return Array.from({ length: DENTES }, (_, dente) => {
    const linha = linhas[limites.findIndex((limite) => dente < limite)];
    return linha ? dadosDaForma(linha.forma_pagamento).color : vazio;
  });
}
