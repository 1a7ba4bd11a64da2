import { useEffect, useId, useSyncExternalStore } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icone } from './Icone';
import { cores, mensagens, tons, type TipoMensagem } from './tema';
import { Texto } from './Texto';
import { camadasToast } from './toasts';

const FUNDOS: Record<TipoMensagem, string> = {
  success: tons.verde.texto,
  error: cores.textoErro,
  warning: tons.ambar.texto,
  info: cores.marinho,
};

/**
 * Where a toast can appear: once above the screens, and once in every window that opens over them. Only the
 * window on top shows it. Touches pass through.
 */
export function CamadaToast({ distanciaFundo = 92 }: { distanciaFundo?: number }) {
  const camada = useId();
  const insets = useSafeAreaInsets();
  useEffect(() => camadasToast.entrar(camada), [camada]);
  const ler = () => camadasToast.ler(camada);
  const toast = useSyncExternalStore(camadasToast.ouvir, ler, ler);
  if (!toast) return null;
  return (
    <Animated.View
      accessibilityRole="alert"
      style={[
        estilos.toast,
        {
          bottom: insets.bottom + distanciaFundo,
          backgroundColor: FUNDOS[toast.tipo],
          opacity: camadasToast.opacidade,
        },
      ]}
    >
      <Icone nome={mensagens[toast.tipo].icone} tamanho={20} cor={cores.branco} />
      <Texto papel="rotulo" cor={cores.branco} style={estilos.texto}>
        {toast.texto}
      </Texto>
    </Animated.View>
  );
}

const estilos = StyleSheet.create({
  toast: {
    position: 'absolute',
    left: 18,
    right: 18,
    maxWidth: 560,
    marginHorizontal: 'auto',
    minHeight: 48,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    pointerEvents: 'none',
    boxShadow: '0px 8px 24px rgba(7, 29, 70, 0.22)',
  },
  texto: { flex: 1 },
});
