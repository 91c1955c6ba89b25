import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { withTextVariant } from './AppText';

/** An `AppText` whose style can be animated with Reanimated. */
export const ReanimatedAppText = withTextVariant<ComponentProps<typeof Animated.Text>>(
  Animated.Text,
);
