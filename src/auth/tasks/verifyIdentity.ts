import { UserApi } from '@/api/people/UserApi';
import { navigate } from '@/core/navigation/service';
import type { StoredUser } from '@/core/store/appState';
import { whileHere } from '@/core/whileHere';
import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';

/** Goes on to delete the account, once a fresh token proves to be the signed-in person's own. */
export async function verifyIdentity(
  user: StoredUser | null,
  token: string,
  failureTitle = __('Oops!'),
): Promise<void> {
  if (await whileHere(isTokenOf(user, token))) return navigate('DeleteAccountScreen', { token });
  showSystemAlert(
    failureTitle,
    __('We failed to verify your identity. Please try again.'),
    [{ text: __('Dismiss') }],
    { cancelable: true },
  );
}

async function isTokenOf(user: StoredUser | null, token: string): Promise<boolean> {
  try {
    const { response } = await UserApi.fetchUser(token);
    // A refusal has no id, and neither has somebody who is signed out: they are not the same person.
    return Boolean(user?.id) && response.id === user?.id;
  } catch {
    return false; // who cannot be asked about is not let through
  }
}
