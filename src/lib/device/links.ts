import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';

/** Hands the address to the app that answers for it. False when there is none; never rejects. */
export async function abrirLink(url: string): Promise<boolean> {
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}

export async function podeAbrir(url: string): Promise<boolean> {
  try {
    return await Linking.canOpenURL(url);
  } catch {
    return false;
  }
}

/** Shows a web page inside the app. Rejects when it can't. */
export async function abrirNavegador(url: string): Promise<void> {
  await WebBrowser.openBrowserAsync(url);
}
