/*
 * Puts the summary tab together: the figures, which fade and grow in, then the pending bar, and
 * under it the daily movement, the attention points and the result panels. What is open and the
 * animated values live in estado, which is handed in, so they don't depend on this component
 * staying mounted. The only state kept here is a count of how often the attention points were
 * opened.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { AVista } from '@/ui/pagina/AVista';
import { Depois } from '@/ui/pagina/Depois';
import { Pilha } from '@/ui/pagina/Pilha';

import type { Aba } from '../modelo/tabelas';
import type { FinancasDoPeriodo } from '../useFinancas';
import { BarraPendencias } from './BarraPendencias';
import { FigurasResumo } from './FigurasResumo';
import { MovimentoDiario } from './MovimentoDiario';
import { PontosAtencao } from './PontosAtencao';
import { FidelidadeProdutos, ResultadoPeriodo } from './ResultadoPeriodo';
import type { EstadoResumo } from './useResumo';

interface Props {
  financas: FinancasDoPeriodo;
  estado: EstadoResumo;
  aoAbrirAba: (aba: Aba) => void;
  aoAbrirServicos: () => void;
}

export function Resumo({ financas, estado, aoAbrirAba, aoAbrirServicos }: Props) {
  const { pontosAtencaoAbertos } = estado;
  // Handed to AVista as quando, so each opening brings a new value: open gives 1, close leaves 1,
  // open again gives 2.
  const [aberturas, setAberturas] = useState(0);
  // A new function at every render of useResumo. Listed as a dependency, it would start the
  // animation over after each of them.
  const { entrar } = estado;
  useEffect(() => {
    entrar();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each showing
  }, []);
  return (
    <>
      <Animated.View style={estado.entrada}>
        <FigurasResumo financas={financas} aoAbrirAba={aoAbrirAba} aoAbrirServicos={aoAbrirServicos} />
      </Animated.View>
      <Pilha style={{ marginTop: -4 }}>
        <BarraPendencias
          financas={financas}
          aberta={pontosAtencaoAbertos}
          aoTocar={() => {
            // Counted on the way to open only, in the same tap that flips the flag, so AVista
            // mounts with the new number already in place.
            if (!pontosAtencaoAbertos) setAberturas(aberturas + 1);
            estado.setPontosAtencaoAbertos(!pontosAtencaoAbertos);
          }}
        />
        <Depois>
          <MovimentoDiario
            financas={financas}
            diaExpandido={estado.diaExpandido}
            aoExpandir={estado.setDiaExpandido}
          />
          {pontosAtencaoAbertos && (
            <AVista quando={aberturas} noTopo>
              <PontosAtencao financas={financas} />
            </AVista>
          )}
          <ResultadoPeriodo totais={financas.totais} />
          <FidelidadeProdutos totais={financas.totais} />
        </Depois>
      </Pilha>
    </>
  );
}
