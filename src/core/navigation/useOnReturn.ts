import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Calls back each time that the person comes back to the screen, not when it is first shown. */
export function useOnReturn(onReturn: () => void) {
  const navigation = useNavigation();
  const report = useEffectEvent(onReturn);

  useEffect(() => {
    // A screen that was put beneath another one has been left before anybody saw it.
    let hasLeft = !navigation.isFocused();
    const subscriptions = [
      navigation.addListener('blur', () => {
        hasLeft = true;
      }),
      navigation.addListener('focus', () => {
        if (hasLeft) report();
        hasLeft = false;
      }),
    ];
    return () => subscriptions.forEach((unsubscribe) => unsubscribe());
  }, [navigation]);
}
