import { useEffect, useRef, useState } from 'react';
import { Keyboard, type ScrollView } from 'react-native';
import { isIOS } from '@/platform/device';

/**
 * Brings the end of a form above the keyboard and its top back afterwards. From one field to the next the
 * keyboard goes and comes again at once: the page must not jump then.
 */
export function useKeyboardSpacer({ isStill = false } = {}) {
  const scrollArea = useRef<ScrollView>(null);
  const [height, setHeight] = useState(0);

  useEffect(() => {
    if (isStill) return;
    let keyboardShowLock = false;
    const subscriptions = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', (event) => {
        keyboardShowLock = true;
        setTimeout(() => (keyboardShowLock = false), 50);
        setHeight(event.endCoordinates.height + 32);
        // Once the page has grown.
        setTimeout(() => scrollArea.current?.scrollToEnd({ animated: true }));
      }),
      Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', () =>
        setTimeout(() => {
          if (keyboardShowLock) return;
          scrollArea.current?.scrollTo({ y: 0, animated: true });
          setTimeout(() => setHeight(0), 300);
        }, 50),
      ),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [isStill]);

  return { scrollArea, keyboardSpace: isIOS ? height : 0 };
}
