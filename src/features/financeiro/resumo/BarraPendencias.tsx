/*
 * Draws a tappable bar that counts the open receivables and payables and sums them up in one line
 * of money. It keeps no state: the parent says whether it is open and handles the tap, and the bar
 * turns its chevron to match. With nothing pending it renders nothing.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { Icone } from '@/ui/Icone';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import type { FinancasDoPeriodo } from '../useFinancas';

interface Props {
  financas: FinancasDoPeriodo;
  /**
   * Steers the chevron and aria-expanded only. What the tap reveals is rendered by the parent,
   * outside this bar.
   */
  aberta: boolean;
  aoTocar: () => void;
}

/** How much is still open; a tap shows what matters most of it. */
export function BarraPendencias({ financas: { listas, totais }, aberta, aoTocar }: Props) {
  // Counts entries, not money: 3 to receive and 2 to pay give 5. The overdue list isn't added, as
  // FigurasResumo finds overdue receivables inside aReceber itself and they would be counted
  // twice.
  const pendencias = listas.aReceber.length + listas.aPagar.length;
  if (!pendencias) return null;
  return (
    <Toque aria-expanded={aberta} onPress={aoTocar} style={estilos.barra}>
      <View style={estilos.linha}>
        <Icone nome="warning" tamanho={18} cor={tons.ambar.forte} />
        <Texto papel="rotulo" peso={700} linhas={1} style={estilos.titulo}>
          {`${pendencias} pendência(s) financeira(s)`}
        </Texto>
        <Icone nome={aberta ? 'chevron-up' : 'chevron-down'} tamanho={18} cor={cores.destaque} />
      </View>
      <Texto papel="dica">
        {`${formatarMoeda(totais.totalVencidos)} vencidos · ${formatarMoeda(totais.totalAReceberRealizado)} a receber · ${formatarMoeda(totais.totalAPagar)} a pagar`}
      </Texto>
    </Toque>
  );
}

const estilos = StyleSheet.create({
  barra: {
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.indicador,
    paddingTop: 8,
    paddingBottom: 9,
    paddingHorizontal: 12,
    gap: 3,
  },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  titulo: { flex: 1, minWidth: 0 },
});
