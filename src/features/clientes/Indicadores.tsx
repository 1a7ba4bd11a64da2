import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { CartaoIndicador, GradeIndicadores } from '@/ui/CartaoIndicador';
import { querMenosMovimento, useNativeDriver } from '@/ui/plataforma';

import type { BaseClientes, Grupos } from './base';
import type { FiltroClientes } from './filtros';

interface Props {
  base: BaseClientes;
  grupos: Grupos;
  aoFiltrar: (filtro: FiltroClientes) => void;
}

export function Indicadores({ base, grupos, aoFiltrar }: Props) {
  return (
    <Animated.View style={useEntrada()}>
      <GradeIndicadores>
        <CartaoIndicador
          principal
          rotulo="Total de clientes"
          valor={String(base.clientes.length)}
          dica="Base carregada"
          icone="people"
          aoTocar={() => aoFiltrar('todos')}
        />
        <CartaoIndicador
          rotulo="Com WhatsApp"
          valor={String(grupos.clientesComWhatsapp)}
          dica="Prontos para contato"
          icone="logo-whatsapp"
          tom="verde"
          aoTocar={() => aoFiltrar('com_whatsapp')}
        />
        <CartaoIndicador
          rotulo="Recorrentes"
          valor={String(grupos.clientesRecorrentes)}
          dica="2 ou mais agendamentos"
          icone="repeat"
          aoTocar={() => aoFiltrar('recorrentes')}
        />
        <CartaoIndicador
          rotulo="Total gasto"
          valor={formatarMoeda(base.totalGastoBase)}
          dica="Histórico registrado"
          icone="cash-outline"
          tom="esmeralda"
        />
      </GradeIndicadores>
    </Animated.View>
  );
}

/** The figures come up once. */
function useEntrada() {
  const [parada] = useState(querMenosMovimento);
  const [opacity] = useState(() => new Animated.Value(parada ? 1 : 0));
  const [scale] = useState(() => new Animated.Value(parada ? 1 : 0.95));
  useEffect(() => {
    const entrada = Animated.parallel([
      Animated.timing(opacity, { toValue: 1, duration: 600, useNativeDriver }),
      Animated.spring(scale, { toValue: 1, friction: 8, tension: 40, useNativeDriver }),
    ]);
    entrada.start();
    return () => entrada.stop();
  }, [opacity, scale]);
  return { opacity, transform: [{ scale }] };
}
