import { deleteStoredUserPosts, getWriterId } from '@/composer/draftStorage';
import { resetTo } from '@/core/navigation/service';
import { logout } from '@/core/store/appActions';
import { reset as resetScreens } from '@/core/store/screensSlice';
import { selectIsUserLoggedIn } from '@/core/store/selectors';
import { getStore } from '@/core/store/store';
import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';
import { deleteCommentDrafts } from '@/surface/responses/commentDrafts';

/** In milliseconds. Gives the signed-out screens time to open before the alert. */
const alertDelay = 5000;

/**
 * Signs the user out, and then shows an alert that confirms the deletion. This isn't a hook, because signing out closes
 * the screen that calls it.
 */
export async function handleAccountDeleted() {
  const { dispatch, getState } = getStore();
  const writerId = getWriterId(getState().app);
  dispatch(logout());
  await Promise.all([
    deleteCommentDrafts(writerId ?? undefined),
    deleteStoredUserPosts(writerId).catch((error) =>
      console.warn('[DeleteAccount] Failed to delete unsent posts:', error),
    ),
    new Promise((resolve) => setTimeout(resolve, alertDelay)),
  ]);

  const goToFirstScreen = () => {
    // If another user signed in before the alert was closed, leave their screens open.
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
