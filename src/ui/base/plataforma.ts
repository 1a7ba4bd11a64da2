import { AccessibilityInfo, Easing, Platform, type TextStyle, type ViewStyle } from 'react-native';

export const navegador = Platform.OS === 'web';

/** The browser has no native animation thread. */
export const useNativeDriver = !navegador;
export const suave = Easing.out(Easing.cubic);

/** The field draws its own focus: no second ring by the browser. */
export const semContorno = (navegador ? { outlineStyle: 'none' } : {}) as TextStyle;

/** A field of several lines grows with its text, as it does on the phone. */
export const cresceComTexto = (navegador ? { fieldSizing: 'content' } : {}) as TextStyle;

/** For what lies covered: in a browser the tab key would still reach it. */
export const semFoco = (navegador ? { visibility: 'hidden' } : {}) as ViewStyle;

/**
 * For a view whose changes are read out as they come. The phone has no view of its own for what only holds others, and so
 * no region to listen to, unless told to keep it.
 */
export const emVozAlta = { accessibilityLiveRegion: 'polite', collapsable: false } as const;

let movimentoReduzido = false;
void AccessibilityInfo.isReduceMotionEnabled().then((reduzido) => {
  movimentoReduzido = reduzido;
});
AccessibilityInfo.addEventListener('reduceMotionChanged', (reduzido) => {
  movimentoReduzido = reduzido;
});
/** For who asked the phone for less motion: things may fade, but don't travel. */
export const querMenosMovimento = () => movimentoReduzido;
