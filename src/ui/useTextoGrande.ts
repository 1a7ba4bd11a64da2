import { useWindowDimensions } from 'react-native';

/** Texts are set so large, for the phone's width, that what stands side by side goes one below the other. */
export function useTextoGrande(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width < 330 * fontScale;
}
