import { arredondarCentavos, confiraDinheiro, lerDinheiro, numeroParaValorTexto } from '@/lib/dinheiro';
import type { Falta } from '@/lib/falta';
import type { RegraPagamento } from '@/services/admin/empresa';
import { ehCartao, parcelasCreditoConfiguradas, regraCartao } from '@/services/cartaoResumo';

import { dadosDaForma, type FormaPagamento } from './formas';

/** One way in which a part of the balance is paid, as it is edited. */
export interface LinhaPagamento {
  /** Only tells rows apart. */
  id: number;
  forma_pagamento: FormaPagamento;
  /** As typed. */
  valor: string;
  parcelas: number;
  /** YYYY-MM-DD, for "fiado"; else empty. */
  data_vencimento: string;
}
export type LinhasPagamento = readonly LinhaPagamento[];

/** The least difference that counts: anything smaller is not even a cent. */
export const MEIO_CENTAVO = 0.009;

/** The row's part in the sums: 0 while its field holds no amount. */
export const valorDaLinha = (linha: LinhaPagamento): number => lerDinheiro(linha.valor) || 0;

/** A row as a form's checks call it. */
export const campoDaLinha = ({ id }: Pick<LinhaPagamento, 'id'>) => `pagamento-${id}`;

/** The first row whose amount has to be typed again, or null. */
export function acharValorIlegivel(linhas: LinhasPagamento): Falta | null {
  const i = linhas.findIndex(({ valor }) => Number.isNaN(lerDinheiro(valor)));
  const linha = linhas[i];
  if (!linha) return null;
  const nome = `Pagamento ${i + 1} (${dadosDaForma(linha.forma_pagamento).label})`;
  return { campo: campoDaLinha(linha), mensagem: confiraDinheiro(nome) };
}

/** One more row. Without a value its field starts empty. */
export function adicionarPagamento(
  linhas: LinhasPagamento,
  valor: number,
  forma: FormaPagamento = 'pix',
): LinhasPagamento {
  const linha: LinhaPagamento = {
    id: 1 + linhas.reduce((maior, { id }) => Math.max(maior, id), 0),
    forma_pagamento: forma,
    valor: valor > 0 ? numeroParaValorTexto(valor) : '',
    parcelas: 1,
    data_vencimento: '',
  };
  return [...linhas, linha];
}

/** The last row stays: a balance is always paid somehow. */
export const removerPagamento = (linhas: LinhasPagamento, id: number): LinhasPagamento =>
  linhas.length < 2 ? linhas : linhas.filter((linha) => linha.id !== id);

export const mudarPagamento = (
  linhas: LinhasPagamento,
  id: number,
  mudanca: Partial<LinhaPagamento>,
): LinhasPagamento => linhas.map((linha) => (linha.id === id ? { ...linha, ...mudanca } : linha));

/** A single row follows the balance; once the user has split it, the rows stay. Nothing to pay, no row. */
export function acompanharSaldo(linhas: LinhasPagamento, saldo: number): LinhasPagamento {
  if (saldo <= 0) return [];
  if (linhas.length > 1) return linhas;
  const [linha] = linhas;
  return linha ? [{ ...linha, valor: numeroParaValorTexto(saldo) }] : adicionarPagamento([], saldo);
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

const somar = (linhas: LinhasPagamento) =>
  arredondarCentavos(linhas.reduce((soma, linha) => soma + valorDaLinha(linha), 0));

interface SomasPagamento {
  somaPagamentos: number;
  /** Above zero there is an amount left to distribute; below, the rows exceed the balance. */
  diferencaPagamentos: number;
  situacao: 'falta' | 'excede' | 'distribuido';
  recebidoAgora: number;
  aReceberDepois: number;
}

/** `tolerancia` is the difference that still counts as distributed. */
export function somarPagamentos(
  linhas: LinhasPagamento,
  saldo: number,
  tolerancia = MEIO_CENTAVO,
): SomasPagamento {
  const somaPagamentos = somar(linhas);
  const diferencaPagamentos = arredondarCentavos(saldo - somaPagamentos);
  return {
    somaPagamentos,
    diferencaPagamentos,
    situacao:
      diferencaPagamentos > tolerancia
        ? 'falta'
        : diferencaPagamentos < -tolerancia
          ? 'excede'
          : 'distribuido',
    recebidoAgora: somar(
      linhas.filter(({ forma_pagamento: forma }) => forma !== 'fiado' && forma !== 'cortesia'),
    ),
    aReceberDepois: somar(linhas.filter(({ forma_pagamento: forma }) => forma === 'fiado')),
  };
}

/** The first card row that the company has a rule for is the one whose fee the screen explains. */
export function cartaoComRegra(linhas: LinhasPagamento, regras: readonly RegraPagamento[]) {
  const linha = linhas.find(({ forma_pagamento: forma }) => ehCartao(forma));
  return linha && regraCartao(regras, linha.forma_pagamento, linha.parcelas) ? linha : null;
}

/** A row as it is sent. */
export const paraComposicao = (linha: LinhaPagamento) => ({
  forma_pagamento: linha.forma_pagamento,
  valor: valorDaLinha(linha),
  parcelas: linha.forma_pagamento === 'cartao_credito' ? Math.max(1, linha.parcelas) : 1,
});

const DENTES = 18;

/** The balance as a comb, a colour for each method; `vazio` is what is still to distribute. */
export function dentesPagamento(linhas: LinhasPagamento, saldo: number, vazio: string): string[] {
  const partes = linhas.map((linha) => Math.max(0, valorDaLinha(linha)));
  const total = Math.max(
    saldo,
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
