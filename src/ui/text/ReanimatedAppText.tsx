import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { withTextVariant } from './AppText';

export const ReanimatedAppText = withTextVariant<ComponentProps<typeof Animated.Text>>(
  Animated.Text,
);
