import Ionicons from '@expo/vector-icons/Ionicons';
import { useFonts } from 'expo-font';
import { gabarito } from './gabarito';
import './textoMaior.web';

export function useFontes(): boolean {
  const [prontas, erro] = useFonts({ ...Ionicons.font, ...gabarito });
  return prontas || erro !== null;
}
