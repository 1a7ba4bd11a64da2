import type { ReactNode } from 'react';
import {
  Pressable,
  type AccessibilityRole,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useMexer } from '../base/janelas';
import { navegador } from '../base/plataforma';
import { useToqueInteiro } from './useToqueInteiro';

type Props = Omit<PressableProps, 'style' | 'children' | 'disabled'> & {
  rotulo?: string;
  papel?: AccessibilityRole;
  /** The visible height, when below 44: the touch area is extended to reach it. */
  altura?: number;
  desabilitado?: boolean;
  ocupado?: boolean;
  escolhido?: boolean;
  marcado?: boolean;
  style?: StyleProp<ViewStyle> | ((estado: { pressionado: boolean }) => StyleProp<ViewStyle>);
  children?: ReactNode | ((estado: { pressionado: boolean }) => ReactNode);
};

/**
 * Everything that can be pressed: fades while the finger is on it, and reaches 44 points. What has just come under the
 * finger isn't pressed by the second half of a double tap. One that chooses (`escolhido`, `marcado`) marks its window as
 * filled in.
 */
export function Toque({
  rotulo,
  papel = 'button',
  altura = 44,
  desabilitado = false,
  ocupado,
  escolhido,
  marcado,
  style,
  children,
  onPress,
  ...resto
}: Props) {
  const mexer = useMexer();
  const ehEscolha = papel !== 'tab' && (escolhido !== undefined || marcado !== undefined);
  const aoTocar = useToqueInteiro(
    onPress &&
      ((evento) => {
        if (ehEscolha) mexer();
        onPress(evento);
      }),
    ocupado,
    rotulo,
  );
  const folga = Math.max(0, Math.ceil((44 - altura) / 2));
  return (
    <Pressable
      accessibilityRole={papel}
      accessibilityLabel={rotulo}
      accessibilityState={{ disabled: desabilitado, busy: ocupado, selected: escolhido, checked: marcado }}
      aria-busy={ocupado}
      aria-checked={marcado}
      {...(navegador && { [papel === 'tab' ? 'aria-selected' : 'aria-pressed']: escolhido })}
      disabled={desabilitado || ocupado}
      hitSlop={folga}
      {...resto}
      onPress={aoTocar}
      style={({ pressed }) => [
        typeof style === 'function' ? style({ pressionado: pressed }) : style,
        pressed && typeof style !== 'function' && { opacity: 0.65 },
      ]}
    >
      {typeof children === 'function' ? ({ pressed }) => children({ pressionado: pressed }) : children}
    </Pressable>
  );
}
