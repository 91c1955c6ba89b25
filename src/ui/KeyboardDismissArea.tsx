import type { ComponentProps } from 'react';
import { Keyboard } from 'react-native';
import { View } from './primitives';

/** The ground of a form: a tap beside its fields and buttons puts the keyboard away. */
export const KeyboardDismissArea = (props: ComponentProps<typeof View>) => (
  // No pressable: in a browser, that hears the taps on fields, too.
  <View
    onStartShouldSetResponder={() => true}
    onResponderRelease={() => Keyboard.dismiss()}
    {...props}
  />
);
