import { rejectIfRefused } from '@/api/replies/rejectIfRefused';
import { logInAsUser as logInAsUserRequest } from '@/api/signIn/logInAsUser';
import { AppConstants } from '@/core/AppConstants';
import { getApiClient } from '@/core/connection/ApiClientContainer';
import { navigate } from '@/core/navigation/service';
import { logout, setTokenAndUser } from '@/core/store/appActions';
import { getStore } from '@/core/store/store';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { warningSign } from '@/ui/dialogs/warningSign';
import { isSignedIn } from './linkScreens';

/** Signs in with the token from a support link, after signing out the current user. */
export async function logInAsUser(token: string): Promise<void> {
  const request = { token, clientId: AppConstants.appId };
  let accessToken: string;
  try {
    const client = getApiClient({ tenant: null });
    ({ accessToken } = await rejectIfRefused(client.request(logInAsUserRequest, request)));
  } catch {
    AlertModule.showAlert({
      emojiIcon: warningSign,
      title: 'Invalid token',
      message: 'The token may have expired, please refresh the page',
      buttons: [
        { title: 'Okay', style: 'primary' },
        { title: 'Retry', onPress: () => void logInAsUser(token) },
      ],
    });
    return;
  }
  // Sign out first so that none of the previous user's data remains.
  if (isSignedIn()) getStore().dispatch(logout());
  else navigate('WelcomeScreen', {});
  setTimeout(() => getStore().dispatch(setTokenAndUser({ token: accessToken })));
}
