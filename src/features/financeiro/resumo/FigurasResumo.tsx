/*
 * Lays out the period's main numbers: the cash balance, a grid of six metric cards, the cash
 * result and two cards for billed services and products. The amounts come ready from totais; the
 * lists are read only to tell how many overdue items are to receive and how many to pay. Each
 * metric card passes its tap up as the tab to open, except services, which has a callback of its
 * own. The balance and the cash result can't be tapped.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { Gradiente } from '@/ui/Gradiente';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { lerItem } from '../modelo/leitura';
import type { Aba } from '../modelo/tabelas';
import { textoPrevisto, type Totais } from '../modelo/totais';
import type { FinancasDoPeriodo } from '../useFinancas';
import { CartaoMetrica } from './CartaoMetrica';
import { CartaoSaldo } from './CartaoSaldo';

interface Props {
  financas: FinancasDoPeriodo;
  aoAbrirAba: (aba: Aba) => void;
  /**
   * Separate from aoAbrirAba because the services card doesn't pass an Aba.
   */
  aoAbrirServicos: () => void;
}

/** The period at a glance. Every figure leads to what it is made of. */
export function FigurasResumo({ financas, aoAbrirAba, aoAbrirServicos }: Props) {
  const { totais, listas, hoje } = financas;
  // Decided by the sum, not by the number of items. It switches the whole last card at once: icon,
  // tone, alert look, hint and the tab it opens, which is 'geral' when nothing is overdue.
  const vencido = totais.totalVencidos > 0;
  // An item's status depends on the day it is read, so hoje goes into lerItem along with the item.
  const aReceber = listas.aReceber.filter((item) => lerItem(item, hoje).status === 'vencido').length;
  // Relies on listas.vencidos holding the overdue receivables together with the overdue payables.
  // With 5 overdue and 2 of them to receive, 3 are to pay.
  const aPagar = listas.vencidos.length - aReceber;
  // A count of zero leaves the number 0 in the array in place of a text, and filter(Boolean) drops
  // it before the join. So 2 and 3 read "2 a receber · 3 a pagar", while 0 and 3 read just "3 a
  // pagar".
  const deQuem = [aReceber && `${aReceber} a receber`, aPagar && `${aPagar} a pagar`];
  return (
    <Pilha>
      <CartaoSaldo saldoEmCaixa={totais.saldoEmCaixa} />
      <GradeIndicadores recuo={false}>
        <CartaoMetrica
          rotulo="Recebido"
          valor={totais.totalRecebido}
          icone="trending-up-outline"
          tom="verde"
          aoTocar={() => aoAbrirAba('receitas')}
        />
        <CartaoMetrica
          rotulo="Despesas"
          valor={totais.totalSaidas}
          icone="remove-circle-outline"
          tom="vermelho"
          aoTocar={() => aoAbrirAba('despesas')}
        />
        <CartaoMetrica
          rotulo="A receber"
          valor={totais.totalAReceberRealizado}
          dica="Contas, fiado e cartão"
          icone="hourglass-outline"
          tom="ambar"
          aoTocar={() => aoAbrirAba('em_aberto')}
        />
        <CartaoMetrica
          rotulo="Previsto na agenda"
          valor={totais.totalPrevistoDidura}
          dica="Ainda não realizado"
          icone="calendar-outline"
          tom="violeta"
          aoTocar={() => aoAbrirAba('em_aberto')}
        />
        <CartaoMetrica
          rotulo="A pagar"
          valor={totais.totalAPagar}
          icone="receipt-outline"
          tom="vermelho"
          aoTocar={() => aoAbrirAba('a_pagar')}
        />
        <CartaoMetrica
          rotulo="Vencidos"
          valor={totais.totalVencidos}
          dica={vencido ? deQuem.filter(Boolean).join(' · ') : undefined}
          icone={vencido ? 'alert-circle' : 'checkmark-circle-outline'}
          tom={vencido ? 'vermelho' : 'verde'}
          alerta={vencido}
          aoTocar={() => aoAbrirAba(vencido ? 'em_aberto' : 'geral')}
        />
      </GradeIndicadores>
      <ResultadoCaixa totais={totais} />
      <GradeIndicadores recuo={false}>
        <CartaoMetrica
          rotulo="Serviços faturados"
          valor={totais.servicosFaturados}
          icone="calendar-outline"
          tom="violeta"
          aoTocar={aoAbrirServicos}
        />
        <CartaoMetrica
          rotulo="Produtos faturados"
          valor={totais.produtosFaturados}
          icone="bag-handle-outline"
          tom="petroleo"
          aoTocar={() => aoAbrirAba('produtos')}
        />
      </GradeIndicadores>
    </Pilha>
  );
}

/**
 * Shows the cash result in one of two looks, the hero gradient or a pale red ground, along with
 * the forecast text from textoPrevisto. That text is built once and placed either under the title
 * or below the whole row, depending on whether there is an amount to receive.
 */
function ResultadoCaixa({ totais }: { totais: Totais }) {
  const valor = totais.resultadoCaixa;
  // Zero counts as not negative, so an empty period gets the gradient and the cyan tone.
  const negativo = valor < 0;
  const tom = negativo ? tons.vermelho : tons.ciano;
  /** With an amount in it, it doesn't fit beside the value. */
  const longo = totais.totalAReceber > 0;
  // Kept in a variable because it has two possible places below; longo and its negation make sure
  // that it is drawn in just one of them.
  const previsto = (
    <Texto papel="dica" cor={cores.apoioForte}>
      {textoPrevisto(totais)}
    </Texto>
  );
  return (
    <View style={[estilos.resultado, negativo && { backgroundColor: tom.palido, borderColor: tom.linha }]}>
      {!negativo && <Gradiente tipo="hero" style={StyleSheet.absoluteFill} />}
      <Petala
        icone={negativo ? 'trending-down-outline' : 'stats-chart-outline'}
        tamanho={28}
        tamanhoIcone={17}
        fundo={cores.branco}
        cor={tom.forte}
      />
      <View style={estilos.cresce}>
        <View style={estilos.linha}>
          <View>
            <Texto papel="pilula">Resultado caixa</Texto>
            {!longo && previsto}
          </View>
          <Texto
            papel="numero"
            encolher
            cor={negativo ? tom.texto : cores.destaqueHero}
            style={estilos.valor}
          >
            {formatarMoeda(valor)}
          </Texto>
        </View>
        {longo && previsto}
      </View>
    </View>
  );
}

/**
 * The hidden overflow clips the gradient to the rounded corners. On valor, flex with minWidth 0
 * confines the amount to the space the title leaves, so a long one can't push the row wider.
 */
const estilos = StyleSheet.create({
  resultado: {
    minHeight: 48,
    overflow: 'hidden',
    borderRadius: raios.indicador,
    borderWidth: 1,
    borderColor: tons.petroleo.linha,
    paddingVertical: 4,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  cresce: { flex: 1, minWidth: 0 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  valor: { flex: 1, minWidth: 0, textAlign: 'right' },
});
