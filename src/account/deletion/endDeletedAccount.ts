import { forgetPostsOf, writerOf } from '@/composer/draftStorage';
import { resetTo } from '@/core/navigation/service';
import { logout } from '@/core/store/appActions';
import { reset as resetScreens } from '@/core/store/screens';
import { selectIsUserLoggedIn } from '@/core/store/selectors';
import { getStore } from '@/core/store/store';
import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';

/** So that the signed-out screens have come before anything covers them. */
const pause = 5000;

/** Leaves nothing of a person whose account is gone. It outlives the screen, which goes with the sign-out. */
export async function endDeletedAccount() {
  const { dispatch, getState } = getStore();
  const writer = writerOf(getState().app);
  dispatch(logout());
  await Promise.all([
    forgetPostsOf(writer).catch((error) => console.warn('[DeleteAccount] posts stay:', error)),
    new Promise((resolve) => setTimeout(resolve, pause)),
  ]);

  const goToFirstScreen = () => {
    // Somebody else may have signed in meanwhile.
    if (selectIsUserLoggedIn(getState())) return;
    dispatch(resetScreens());
    resetTo('WelcomeScreen', { saveTenantedHost: false });
  };
  showSystemAlert(
    __('Account Deleted'),
    __('We have successfully deleted your account.'),
    [{ text: __('Okay'), onPress: goToFirstScreen }],
    { cancelable: false },
  );
}
