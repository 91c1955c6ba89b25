import { Settings } from '@/core/Settings';
import { canOpenExternally } from '@/platform/linkSchemes';
import { parseUrlInput } from '../parseUrlInput';

/** Returns the typed link if the app can open it (web, mail or phone). Upgrades http to https. */
export function parseLinkInput(text: string): string | undefined {
  const address = parseUrlInput(text)?.replace(/^http:/, `${Settings.HOST_HTTP}:`);
  return address && canOpenExternally(address) ? address : undefined;
}
