import { useEffect, useLayoutEffect } from 'react';
import { useDispatch } from 'react-redux';
import { getTitleOptions } from '@/core/navigation/presentation';
import type { ScreenProps } from '@/core/navigation/routes';
import { fetchUser } from '@/core/store/appActions';
import { selectIsUserLoggedIn } from '@/core/store/selectors';
import { getStore } from '@/core/store/store';
import { AccountPage } from './AccountPage';

/** Shows an account settings page on phones. Tablets show these pages beside the menu. */
export function SettingsOptionsScreen({ navigation, route }: ScreenProps<'SettingsOptionsScreen'>) {
  const { uri = '', panel, title = '' } = route.params ?? {};
  const dispatch = useDispatch();

  useLayoutEffect(() => {
    navigation.setOptions(getTitleOptions(title));
  }, [navigation, title]);

  // The user may have changed their data on the page, so fetch it again when the screen closes.
  useEffect(
    () => () => {
      if (selectIsUserLoggedIn(getStore().getState())) dispatch(fetchUser({ isQuiet: true }));
    },
    [dispatch],
  );

  return <AccountPage uri={uri} panel={panel} title={title} isOwnPage={(url) => url === uri} />;
}
