import Ionicons from '@expo/vector-icons/Ionicons';
import { useFonts } from 'expo-font';

/** True once texts and icons can be drawn. On the phone Gabarito is part of the installed app. */
export function useFontes(): boolean {
  const [prontas, erro] = useFonts(Ionicons.font);
  return prontas || erro !== null;
}
