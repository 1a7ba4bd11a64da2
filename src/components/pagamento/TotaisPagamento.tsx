/*
 * Sums the rows through `somarPagamentos` on each render and lists the balance, what is received
 * now, what is due later if there is any, and the verdict.
 */
import { View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { emVozAlta } from '@/ui/base/plataforma';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { cores, tons } from '@/ui/tema';

import type { PropsPagamentos } from './opcoes';
import { somarPagamentos } from './pagamentos';

/**
 * The keys must stay those of `situacao`: the same value picks colour and icon here and the label
 * in `totais`.
 */
const SITUACOES = {
  falta: { cor: cores.textoErro, icone: 'alert-circle' },
  excede: { cor: tons.ambar.texto, icone: 'warning' },
  distribuido: { cor: tons.verde.texto, icone: 'checkmark-circle' },
} as const;

type Props = Pick<PropsPagamentos, 'linhas' | 'saldo' | 'opcoes'>;

/** What there is to pay, what the rows make of it, and whether they agree. */
export function TotaisPagamento({ linhas, saldo, opcoes: { totais, tolerancia } }: Props) {
  // Rows of 100 against a balance of 90 give a difference of -10 and `excede`; it is shown as 10,
  // since the label already tells the direction. "cortesia" lowers the difference but is in
  // neither partial sum, so the lines needn't add up to the balance.
  const somas = somarPagamentos(linhas, saldo, tolerancia);
  return (
    <View style={{ paddingHorizontal: 4 }}>
      <LinhaValor rotulo={totais.saldo} valor={formatarMoeda(saldo)} />
      <LinhaValor rotulo={totais.recebido} valor={formatarMoeda(somas.recebidoAgora)} />
      {somas.aReceberDepois > 0 && (
        <LinhaValor rotulo="A receber (fiado)" valor={formatarMoeda(somas.aReceberDepois)} />
      )}
      <View {...emVozAlta}>
        <LinhaValor
          forte
          rotulo={totais[somas.situacao]}
          valor={formatarMoeda(Math.abs(somas.diferencaPagamentos))}
          {...SITUACOES[somas.situacao]}
        />
      </View>
    </View>
  );
}
