import type { ComponentProps } from 'react';
import { Keyboard } from 'react-native';
import { View } from './primitives';

/** Wrap a form in this so that a tap outside its fields and buttons closes the keyboard. */
export const KeyboardDismissArea = (props: ComponentProps<typeof View>) => (
  // Don't use a `Pressable` here: in browsers, it would also receive taps on the fields.
  <View
    onStartShouldSetResponder={() => true}
    onResponderRelease={() => Keyboard.dismiss()}
    {...props}
  />
);
