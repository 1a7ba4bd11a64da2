import { useContext, useEffect, useSyncExternalStore } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icone } from '../Icone';
import { JanelaDaqui, janelas } from './janelas';
import { cores, mensagens, sombras, tons, type TipoMensagem } from '../tema';
import { Texto } from '../Texto';
import { toastAtual } from './toasts';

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
  const janela = useContext(JanelaDaqui);
  const insets = useSafeAreaInsets();
  useEffect(() => janelas.entrar(janela), [janela]);
  const ler = () => toastAtual.ler(janela);
  const toast = useSyncExternalStore(toastAtual.ouvir, ler, ler);
  if (!toast) return null;
  return (
    <Animated.View
      accessibilityRole="alert"
      style={[
        estilos.toast,
        {
          ...(toast.noAlto ? { top: insets.top + 8 } : { bottom: insets.bottom + distanciaFundo }),
          backgroundColor: FUNDOS[toast.tipo],
          opacity: toastAtual.opacidade,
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
    ...sombras.sobrePagina,
  },
  texto: { flex: 1 },
});
