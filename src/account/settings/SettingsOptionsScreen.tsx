import { useEffect, useLayoutEffect } from 'react';
import { useDispatch } from 'react-redux';
import { fittingTitle } from '@/core/navigation/presentation';
import type { ScreenProps } from '@/core/navigation/routes';
import { fetchUser } from '@/core/store/appActions';
import { selectIsUserLoggedIn } from '@/core/store/selectors';
import { getStore } from '@/core/store/store';
import { AccountPage } from './AccountPage';

/** One page of the account on the whole screen. */
export function SettingsOptionsScreen({ navigation, route }: ScreenProps<'SettingsOptionsScreen'>) {
  const { uri = '', panel, title = '' } = route.params ?? {};
  const dispatch = useDispatch();

  useLayoutEffect(() => {
    navigation.setOptions(fittingTitle(title));
  }, [navigation, title]);

  // The page may have changed what the app knows of the person.
  useEffect(
    () => () => {
      if (selectIsUserLoggedIn(getStore().getState())) dispatch(fetchUser({ isQuiet: true }));
    },
    [dispatch],
  );

  return <AccountPage uri={uri} panel={panel} title={title} isOwnPage={(url) => url === uri} />;
}
