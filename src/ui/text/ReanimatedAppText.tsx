import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { withTextVariant } from './AppText';

/** For a style that is worked out on the UI thread. */
export const ReanimatedAppText = withTextVariant<ComponentProps<typeof Animated.Text>>(
  Animated.Text,
);
