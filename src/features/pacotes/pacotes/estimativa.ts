import type { TextoEstimativa } from '@/components/pagamento/opcoes';
import type { FormaPagamento } from '@/components/pagamento/formas';
import { formatarMoeda } from '@/lib/dinheiro';
import type { RegraPagamento } from '@/services/admin/empresa';
import { calcularResumoCartaoMobile, regraCartao } from '@/services/cartaoResumo';

/** How a package can be paid, in the order of the grid. */
export const FORMAS_RECEBIMENTO_PACOTE: readonly FormaPagamento[] = [
  'pix',
  'dinheiro',
  'cartao_debito',
  'cartao_credito',
  'transferencia',
  'outro',
];

/** What a card payment of this balance is expected to cost and to bring. */
export function estimarRecebimento(
  saldo: number,
  forma: FormaPagamento,
  parcelas: number,
  regras: readonly RegraPagamento[],
): TextoEstimativa {
  const resumo = calcularResumoCartaoMobile(saldo, regraCartao(regras, forma, parcelas));
  if (!resumo) {
    return {
      alerta: true,
      linhas: [
        'Sem regra de cartão configurada para esta opção. Configure taxas e parcelas em Configurações › Cartões e recebimentos.',
      ],
    };
  }
  const repasses = resumo.modelo === 'antecipado' || forma === 'cartao_debito' ? 1 : parcelas;
  const antecipacao =
    resumo.valorAntecipacao > 0 ? ` + antecipação ${formatarMoeda(resumo.valorAntecipacao)}` : '';
  const taxa = String(resumo.taxaOperadora).replace('.', ',');
  return {
    titulo: 'Estimativa do cartão',
    linhas: [
      `Cliente paga ${formatarMoeda(resumo.valorCobrado)} · líquido estimado ${formatarMoeda(resumo.valorLiquido)}`,
      `Taxa ${taxa}%${antecipacao} · ${repasses} ${repasses > 1 ? 'repasses' : 'repasse'} em "A receber" no Financeiro`,
    ],
  };
}
