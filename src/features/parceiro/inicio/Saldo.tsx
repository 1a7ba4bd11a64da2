/*
 * Shows the balance that can be asked for, how many commissions make it up, and a key to the
 * statement. Both figures come ready from the portfolio summary, and what the key does is up to
 * the parent.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { plural } from '@/lib/texto';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { TeclaClara } from '@/ui/teclas/TeclaClara';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { ResumoCarteira } from './indicadores';

export function Saldo({ resumo, aoVerExtrato }: { resumo: ResumoCarteira; aoVerExtrato: () => void }) {
  // The count is tested apart from the amount: a commission whose amount can't be read still
  // counts, so there can be commissions with a balance of zero. A count of 1 gives '1 comissão
  // liberada', 2 gives '2 comissões liberadas', and 0 a sentence of its own.
  const { valorDisponivel, comissoesDisponiveis: total } = resumo;
  return (
    <Cartao aro style={estilos.cartao}>
      <View style={estilos.textos}>
        <Linha icone="wallet" texto="Saldo disponível" forte />
        <Texto papel="boasVindas" encolher style={estilos.valor}>
          {formatarMoeda(valorDisponivel)}
        </Texto>
        <Linha
          icone="calendar-outline"
          texto={
            total
              ? `${total} ${plural(total, 'comissão liberada', 'comissões liberadas')}`
              : 'Nenhuma comissão liberada no momento'
          }
        />
      </View>
      <TeclaClara texto="Ver extrato" icone="arrow-down" aoTocar={aoVerExtrato} />
    </Cartao>
  );
}

/**
 * forte changes both the icon's colour and the text role, to set the heading line apart from the
 * count below.
 */
const Linha = ({ icone, texto, forte }: { icone: NomeIcone; texto: string; forte?: boolean }) => (
  <View style={estilos.linha}>
    <Icone nome={icone} tamanho={16} cor={forte ? cores.iconeEscolhido : cores.destaque} />
    <Texto papel={forte ? 'subrotulo' : 'apoio'} style={estilos.encolhe}>
      {texto}
    </Texto>
  </View>
);

/**
 * encolhe lets a long line wrap beside its icon instead of running out of the row.
 */
const estilos = StyleSheet.create({
  cartao: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 14, paddingVertical: 14 },
  textos: { flex: 1, minWidth: 0 },
  valor: { lineHeight: 36 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  encolhe: { flexShrink: 1 },
});
