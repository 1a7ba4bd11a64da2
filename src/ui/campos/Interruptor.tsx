/*
 * Draws a switch and takes its tap, in two parts, so that a row can use the drawing alone. Neither
 * part keeps the on/off state: a tap hands the opposite of `ligado` to aoMudar, and the knob moves
 * once the parent passes the new value.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { suave, useNativeDriver } from '../base/plataforma';
import { cores } from '../tema';
import { Toque } from '../teclas/Toque';

type Props = { rotulo: string; ligado: boolean; aoMudar: (ligado: boolean) => void; desabilitado?: boolean };

export function Interruptor({ rotulo, ligado, aoMudar, desabilitado }: Props) {
  return (
    <Toque
      papel="switch"
      rotulo={rotulo}
      marcado={ligado}
      desabilitado={desabilitado}
      altura={32}
      onPress={() => aoMudar(!ligado)}
      style={{ opacity: desabilitado ? 0.5 : 1 }}
    >
      <FormaInterruptor ligado={ligado} />
    </Toque>
  );
}

/** The switch's drawing, for rows that are pressed as a whole. */
export function FormaInterruptor({ ligado }: { ligado: boolean }) {
  // The knob's way is 20: 52 wide, less 4 of padding on either side and its own 24. Starting at
  // its place, a switch that is already on doesn't slide in when it appears.
  const [lugar] = useState(() => new Animated.Value(ligado ? 20 : 0));
  useEffect(() => {
    Animated.timing(lugar, {
      toValue: ligado ? 20 : 0,
      duration: 140,
      easing: suave,
      useNativeDriver,
    }).start();
  }, [lugar, ligado]);
  return (
    <Animated.View
      style={{
        width: 52,
        height: 32,
        borderRadius: 16,
        padding: 4,
        backgroundColor: ligado ? cores.destaque : cores.interruptorDesligado,
      }}
    >
      <Animated.View
        style={{
          width: 24,
          height: 24,
          borderRadius: 12,
          backgroundColor: cores.branco,
          transform: [{ translateX: lugar }],
        }}
      />
    </Animated.View>
  );
}
