import { isWebAddress } from '@/platform/linkSchemes';
import { openInBrowser, openExternally } from '@/platform/links';
import { isServiceUrl } from './connection/getAllowedHeaders';

/**
 * Opens a link outside the app, and rejects if no other app can open it. The service's own pages open in a browser,
 * because the system would open them in this app again.
 */
export async function openInOtherApp(address: string): Promise<void> {
  if (/^corkel:/i.test(address)) throw new Error('No other app can open this link');
  await (isOwnPage(address) ? openInBrowser(address) : openExternally(address));
}

const isOwnPage = (address: string) =>
  isWebAddress(address) && URL.canParse(address) && isServiceUrl(address);
