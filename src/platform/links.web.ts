import { canOpenExternally } from './linkSchemes';
import { getReachableUrl } from './getReachableUrl';
import { startParameters } from './startParameters';

// Ignore the page's own URL: it would always count as a link to the home page.
export const getLaunchUrl = async (): Promise<string | null> => startParameters.open ?? null;

/** Tests send links with `new CustomEvent('corkel:url', { detail: url })` on the window. */
export function onIncomingUrl(listener: (url: string) => void): () => void {
  const handleEvent = (event: Event) => listener((event as CustomEvent<string>).detail);
  window.addEventListener('corkel:url', handleEvent);
  return () => window.removeEventListener('corkel:url', handleEvent);
}

export async function openExternally(url: string): Promise<void> {
  if (!canOpenExternally(url)) throw new Error('The app does not open links of this kind');
  window.open(getReachableUrl(url), '_blank', 'noopener');
}

/** Only Android needs a package name to open a browser. */
export const getBrowserPackage = async (): Promise<string | undefined> => undefined;

export { openExternally as openInBrowser };

export async function openUncheckedUrl(url: string): Promise<void> {
  console.info('[Links] A device would open another app:', url);
  throw new Error('Browsers cannot open other apps');
}

export async function openDownloads(): Promise<void> {
  console.info('[Links] Open the downloads from the menu of the browser');
}

export async function openAppSettings(): Promise<void> {
  throw new Error('Change the permissions in the menu of the browser');
}
