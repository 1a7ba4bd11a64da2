/*
 * Pads its view by as much as the keyboard covers of it, then asks the caller to scroll if the
 * focused field is still too low. Both measurements compare with `topo`, the keyboard's upper edge
 * on the screen, or null while it is hidden.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Dimensions, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTeclado } from '@/lib/device/teclado';

const FOLGA = 20;

type Props = {
  /** Moves the content up by so many points, when the focused field would be covered. */
  rolar?: (pontos: number) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Ends where the keyboard begins, and keeps the focused field in view. */
export function AcimaDoTeclado({ rolar, style, children }: Props) {
  const { visivel, altura } = useTeclado();
  const { bottom } = useSafeAreaInsets();
  const topo = visivel ? Dimensions.get('screen').height - altura - bottom : null;
  const area = useRef<View>(null);
  // Holds the newest callback, so that a new function on each render doesn't start the measuring
  // again.
  const rolagem = useRef(rolar);
  const [coberto, setCoberto] = useState(0);

  useEffect(() => {
    rolagem.current = rolar;
  });

  useEffect(() => {
    if (topo === null) return;
    area.current?.measureInWindow((_x, y, _l, alta) => setCoberto(Math.max(0, y + alta - topo)));
    const depois = setTimeout(() => {
      const campo = TextInput.State.currentlyFocusedInput();
      campo?.measureInWindow((_x: number, y: number, _l: number, alta: number) => {
        // A field at 500, 48 high, with the edge at 520, needs 500 + 48 + 20 - 520 = 48 points.
        const falta = y + alta + FOLGA - topo;
        if (falta > 0) rolagem.current?.(falta);
      });
    }, 80);
    return () => clearTimeout(depois);
  }, [topo]);

  return (
    <View
      ref={area}
      collapsable={false}
      style={[{ flex: 1, paddingBottom: topo === null ? 0 : coberto }, style]}
    >
      {children}
    </View>
  );
}
