import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { KeyboardEvents } from '@/platform/keyboard';

type Visibility = 'hidden' | 'showing' | 'shown' | 'dismissing';

export type KeyboardState = {
  visibility: Visibility;
  /** True from when the keyboard starts to open until it starts to close. */
  visible: boolean;
  height: number;
  animatedHeight: Animated.Value;
};

const KeyboardContext = createContext<KeyboardState>({
  visibility: 'hidden',
  visible: false,
  height: 0,
  animatedHeight: new Animated.Value(0),
});

const visibilityAfter = {
  keyboardWillShow: 'showing',
  keyboardDidShow: 'shown',
  keyboardWillHide: 'dismissing',
  keyboardDidHide: 'hidden',
} as const;

/**
 * Provides the state of the on-screen keyboard. In a browser, the keyboard is always hidden unless the app simulates a
 * phone.
 */
export function KeyboardStateProvider({ children }: { children: ReactNode }) {
  const [animatedHeight] = useState(() => new Animated.Value(0));
  const [keyboard, setKeyboard] = useState<Omit<KeyboardState, 'animatedHeight'>>({
    visibility: 'hidden',
    visible: false,
    height: 0,
  });

  useEffect(() => {
    const names = Object.keys(visibilityAfter) as (keyof typeof visibilityAfter)[];
    const subscriptions = names.map((name) =>
      KeyboardEvents.addListener(name, (event) => {
        const visibility = visibilityAfter[name];
        const visible = visibility === 'showing' || visibility === 'shown';
        const height = visible ? event.height : 0;
        setKeyboard({ visibility, visible, height });
        // Other views use this value for their layout, which the native driver can't animate.
        Animated.timing(animatedHeight, {
          toValue: height,
          duration: event.duration,
          useNativeDriver: false,
        }).start();
      }),
    );
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [animatedHeight]);

  return (
    <KeyboardContext.Provider value={{ ...keyboard, animatedHeight }}>
      {children}
    </KeyboardContext.Provider>
  );
}

export const useKeyboard = () => useContext(KeyboardContext);
