import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Calls `onReturn` each time the user returns to the screen, but not when the screen first opens. */
export function useOnReturn(onReturn: () => void) {
  const navigation = useNavigation();
  const handleReturn = useEffectEvent(onReturn);

  useEffect(() => {
    // If this screen was added below another one, the user first sees it by going back, so its first focus counts as a
    // return.
    let hasLeft = !navigation.isFocused();
    const subscriptions = [
      navigation.addListener('blur', () => {
        hasLeft = true;
      }),
      navigation.addListener('focus', () => {
        if (hasLeft) handleReturn();
        hasLeft = false;
      }),
    ];
    return () => subscriptions.forEach((unsubscribe) => unsubscribe());
  }, [navigation]);
}
