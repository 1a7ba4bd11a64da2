import { useEffect, useRef } from 'react';
import { Animated, View } from 'react-native';

import { Depois } from '@/ui/Depois';
import { Pilha } from '@/ui/Pilha';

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
  /** Scrolls a piece that lies further down to the top. */
  aoMostrar: (peca: View) => void;
}

export function Resumo({ financas, estado, aoAbrirAba, aoAbrirServicos, aoMostrar }: Props) {
  const { pontosAtencaoAbertos } = estado;
  const pontos = useRef<View>(null);
  const pedidos = useRef(false);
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
            pedidos.current = !pontosAtencaoAbertos;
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
            <View
              ref={pontos}
              onLayout={() => {
                if (pedidos.current && pontos.current) aoMostrar(pontos.current);
                pedidos.current = false;
              }}
            >
              <PontosAtencao financas={financas} />
            </View>
          )}
          <ResultadoPeriodo totais={financas.totais} />
          <FidelidadeProdutos totais={financas.totais} />
        </Depois>
      </Pilha>
    </>
  );
}
