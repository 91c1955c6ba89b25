import { UserApi } from '@/api/people/UserApi';
import { navigate } from '@/core/navigation/service';
import type { StoredUser } from '@/core/store/appSlice';
import { whileSameScreen } from '@/core/whileSameScreen';
import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';

/**
 * Opens the screen for deleting the account if the new token belongs to the signed-in user. Otherwise, shows an alert.
 */
export async function openAccountDeletionIfVerified(
  user: StoredUser | null,
  token: string,
  failureTitle = __('Oops!'),
): Promise<void> {
  if (await whileSameScreen(isTokenOf(user, token)))
    return navigate('DeleteAccountScreen', { token });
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
    // If the service refuses the token, the response contains no ID. A signed-out user has none either, and two missing
    // IDs must not count as a match.
    return Boolean(user?.id) && response.id === user?.id;
  } catch {
    return false; // Without a response, the user's identity isn't verified.
  }
}
