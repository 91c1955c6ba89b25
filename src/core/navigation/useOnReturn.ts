import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Calls `onReturn` each time the user returns to the screen, but not when the screen first opens. */
export function useOnReturn(onReturn: () => void) {
  const navigation = useNavigation();
  const handleReturn = useEffectEvent(onReturn);

  useEffect(() => {
    // A screen that was added below another one isn't focused yet, so its first focus counts as a return.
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
