import { selectIsUserLoggedIn } from '@/core/store/selectors';
import { getStore } from '@/core/store/store';
import { signedInScreens, signedOutScreens } from './screens';

/** Loads the code of the screen that the person is going to see first. */
export async function fetchFirstScreen() {
  const isLoggedIn = selectIsUserLoggedIn(getStore().getState());
  const [firstScreen] = isLoggedIn ? signedInScreens : signedOutScreens;
  await firstScreen?.component.fetch?.();
}
