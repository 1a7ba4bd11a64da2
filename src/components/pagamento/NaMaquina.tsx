import { formatarMoeda } from '@/lib/dinheiro';
import { comoLista } from '@/lib/valores';
import { calcularResumoCartaoMobile, regraCartao, type OpcoesEstimativa } from '@/services/cartaoResumo';
import { LinhaValor } from '@/ui/pagina/LinhaValor';

import type { PropsPagamentos } from './opcoes';
import { cartaoComRegra, valorDaLinha } from './pagamentos';

type Props = Pick<PropsPagamentos, 'linhas' | 'regras'> & OpcoesEstimativa;

/** What goes into the card machine, where the client bears its fee: a review tells the visit's or the sale's own amount. */
export function NaMaquina({ linhas, regras: lidas, ...opcoes }: Props) {
  const regras = comoLista(lidas);
  const cartao = cartaoComRegra(linhas, regras);
  if (!cartao) return null;
  const regra = regraCartao(regras, cartao.forma_pagamento, cartao.parcelas);
  const resumo = calcularResumoCartaoMobile(valorDaLinha(cartao), regra, opcoes);
  if (!resumo || resumo.valorCobrado === resumo.valorBase) return null;
  return <LinhaValor forte rotulo="Passar na máquina" valor={formatarMoeda(resumo.valorCobrado)} />;
}
