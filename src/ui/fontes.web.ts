/*
 * Loads the icon font and four weights of Gabarito in the browser, and tells when drawing can
 * start.
 */
import { Gabarito_400Regular } from '@expo-google-fonts/gabarito/400Regular';
import { Gabarito_500Medium } from '@expo-google-fonts/gabarito/500Medium';
import { Gabarito_600SemiBold } from '@expo-google-fonts/gabarito/600SemiBold';
import { Gabarito_700Bold } from '@expo-google-fonts/gabarito/700Bold';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useFonts } from 'expo-font';

export function useFontes(): boolean {
  const [prontas, erro] = useFonts({
    ...Ionicons.font,
    Gabarito_400Regular,
    Gabarito_500Medium,
    Gabarito_600SemiBold,
    Gabarito_700Bold,
  });
  // A failed load gives true as well, so that whoever waits for this isn't held up forever.
  return prontas || erro !== null;
}
