import { failureText } from '@/core/failureText';
import { alert } from '@/core/requests/alerts';
import { whileSamePerson } from '@/core/whileHere';
import { openCorkel, type OpenCorkelOptions } from './openCorkel';

/** Opens the board of a link from outside. No screen has asked for it, so none can tell that it failed. */
export async function openLinkedCorkel(options: OpenCorkelOptions): Promise<void> {
  try {
    await openCorkel({ ...options, wait: whileSamePerson });
  } catch (failure) {
    await alert(failureText(failure));
  }
}
