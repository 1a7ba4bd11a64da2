/*
 * Lists what pontosDeAtencao picks out of the period's lists, one row for each point, or a
 * reassuring message when it finds none. The choice, the order and the wording of the points come
 * from that function; this code adds only the icon, the tone and the money format.
 */
import { View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import type { NomeIcone } from '@/ui/Icone';
import { tons, type Tom } from '@/ui/tema';

import { LinhaPainel } from '../LinhaPainel';
import { pontosDeAtencao, type PontoAtencao } from '../modelo/atencao';
import { Painel } from '../Painel';
import { SemNada } from '../SemNada';
import type { FinancasDoPeriodo } from '../useFinancas';

/**
 * Typed by the kinds that a point can have, so adding a kind there won't compile until it has an
 * icon and a tone here.
 */
const APARENCIA: Record<PontoAtencao['tipo'], { icone: NomeIcone; tom: Tom }> = {
  vencido: { icone: 'alert-circle', tom: 'vermelho' },
  receber: { icone: 'cash-outline', tom: 'ambar' },
  pagar: { icone: 'receipt-outline', tom: 'vermelho' },
};

export function PontosAtencao({ financas: { listas, hoje } }: { financas: FinancasDoPeriodo }) {
  // Worked out again at each render, without a memo. Resumo mounts this panel only while it is
  // open, so a closed one costs nothing.
  const pontos = pontosDeAtencao(listas, hoje);
  return (
    <Painel
      icone="alert-circle-outline"
      tom="ambar"
      titulo="Pontos de atenção"
      apoio="Vencimentos, recebíveis e obrigações relevantes."
    >
      <View style={{ marginTop: 4, marginBottom: -8 }}>
        {pontos.map((ponto, i) => (
          <LinhaPainel
            key={i}
            {...APARENCIA[ponto.tipo]}
            primeira={i === 0}
            titulo={ponto.titulo}
            apoio={ponto.detalhe}
            valor={formatarMoeda(ponto.valor)}
          />
        ))}
      </View>
      {!pontos.length && (
        <SemNada
          icone="checkmark-circle"
          cor={tons.verde.forte}
          texto="Nenhum alerta importante no período."
        />
      )}
    </Painel>
  );
}
