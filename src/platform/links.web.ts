import { opensOutside } from './linkSchemes';
import { reach } from './reach';
import { startParameters } from './startParameters';

// The page's own address would read as a link to the home page, so only a start parameter counts.
export const getLaunchUrl = async (): Promise<string | null> => startParameters.open ?? null;

/** A test sends links as `new CustomEvent('corkel:url', { detail: url })` on the window. */
export function onIncomingUrl(listener: (url: string) => void): () => void {
  const hear = (event: Event) => listener((event as CustomEvent<string>).detail);
  window.addEventListener('corkel:url', hear);
  return () => window.removeEventListener('corkel:url', hear);
}

export async function openInSystem(url: string): Promise<void> {
  if (!opensOutside(url)) throw new Error(`Nothing here opens ${url}`);
  window.open(reach(url), '_blank', 'noopener');
}

/** This is the browser. */
export const findBrowser = async (): Promise<string | undefined> => undefined;

export { openInSystem as openInBrowser };

export async function openAppLink(url: string): Promise<void> {
  console.info('[Links] A phone would open', url);
  throw new Error('A browser has no such apps');
}

export async function openDownloads(): Promise<void> {
  console.info('[Links] Downloads stand in the menu of the browser');
}

export async function openAppSettings(): Promise<void> {
  throw new Error('A browser keeps permissions in its own menus');
}
