import { Settings } from '@/core/Settings';
import { opensOutside } from '@/platform/linkSchemes';
import { enteredAddress } from '../enteredAddress';

/** A link that somebody typed, if it is one that opens: a web address in the service's own scheme, a mail or a number. */
export function enteredLink(text: string): string | undefined {
  const address = enteredAddress(text)?.replace(/^http:/, `${Settings.HOST_HTTP}:`);
  return address && opensOutside(address) ? address : undefined;
}
