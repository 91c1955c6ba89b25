import { addEventListener, getInitialURL, openURL } from 'expo-linking';

/** The link that opened the app, if one did. */
export const getLaunchUrl = (): Promise<string | null> => getInitialURL();

/** Links that arrive while the app runs. */
export function onIncomingUrl(listener: (url: string) => void): () => void {
  const subscription = addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** Opens an address in the system's browser, or in the app that claims it. */
export const openInSystem = async (url: string): Promise<void> => void (await openURL(url));

/** The app's own page in the system's settings, where permissions are given back. */
export { openSettings as openAppSettings } from 'expo-linking';
