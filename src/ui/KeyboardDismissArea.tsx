import type { ComponentProps } from 'react';
import { Keyboard } from 'react-native';
import { View } from './primitives';

/** The background of a form. Tapping outside the fields and buttons closes the keyboard. */
export const KeyboardDismissArea = (props: ComponentProps<typeof View>) => (
  // Not a `Pressable`: in browsers, that would also receive taps on the fields.
  <View
    onStartShouldSetResponder={() => true}
    onResponderRelease={() => Keyboard.dismiss()}
    {...props}
  />
);
