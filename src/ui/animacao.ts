import { Easing, Platform } from 'react-native';

/** The browser has no native animation thread. */
export const useNativeDriver = Platform.OS !== 'web';
export const suave = Easing.out(Easing.cubic);
