import { useWindowDimensions } from 'react-native';
import { LARGURA_ESTREITA } from './tema';

/** The phone's width as its texts see it: where they are set larger, it holds less. */
function useLargura(): number {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale;
}

/** A few pieces tuck in. */
export const useEstreita = () => useLargura() < LARGURA_ESTREITA;

/** Texts are so large that what shares a row at the usual size stands one below the other. */
export const useTextoGrande = () => useLargura() < 330;
