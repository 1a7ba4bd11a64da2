import Ionicons from '@expo/vector-icons/Ionicons';
import { useFonts } from 'expo-font';

/**
 * The installed app has its fonts built in (app.config.ts), so that they are there from the first frame. The
 * store's generic client, which can run the app during development, has not.
 */
// eslint-disable-next-line @typescript-eslint/no-require-imports
const texto = __DEV__ ? (require('./gabarito') as typeof import('./gabarito')).gabarito : {};
const fontes = { ...Ionicons.font, ...texto };

/** True once texts and icons can be drawn. */
export function useFontes(): boolean {
  const [prontas, erro] = useFonts(fontes);
  return prontas || erro !== null;
}
