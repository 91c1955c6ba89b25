import { isWebAddress } from '@/platform/linkSchemes';
import { openInBrowser, openInSystem } from '@/platform/links';
import { isOwnAddress } from './connection/headersFor';

/**
 * Opens a link in whatever takes it, and fails when nothing does. The system would hand the app's own links and
 * the pages of the service straight back to it.
 */
export async function leaveApp(address: string): Promise<void> {
  if (/^corkel:/i.test(address)) throw new Error('No other app takes these links');
  await (isOwnPage(address) ? openInBrowser(address) : openInSystem(address));
}

const isOwnPage = (address: string) =>
  isWebAddress(address) && URL.canParse(address) && isOwnAddress(address);
