import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { goBack } from './service';

/**
 * Keeps the screen open while the user has unfinished work on it. When they leave a board that was opened from a link,
 * the app closes all screens below it. With this hook, it goes back only one screen instead.
 */
export function useKeepScreen(hasUnfinishedWork: boolean) {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (!hasUnfinishedWork) return;
    return navigation?.addListener('beforeRemove', (event) => {
      if (event.data.action.type !== 'POP_TO_TOP' || event.defaultPrevented) return;
      if (navigation.isFocused()) return; // the user is leaving this screen itself
      event.preventDefault();
      goBack();
    });
  }, [navigation, hasUnfinishedWork]);
}
