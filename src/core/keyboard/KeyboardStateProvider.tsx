import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { KeyboardEvents } from '@/platform/keyboard';

type Visibility = 'hidden' | 'showing' | 'shown' | 'dismissing';

export type KeyboardState = {
  visibility: Visibility;
  /** True from the moment the keyboard begins to come until it begins to go. */
  visible: boolean;
  height: number;
  /** Follows the keyboard while it moves. */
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

/** The soft keyboard's state for everything beneath. In a browser it stays hidden. */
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
        // Beside views that are laid out anew on every step, which the native driver cannot do.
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
