import { BlurView, type BlurViewProps } from 'expo-blur';
import { isIOS } from '@/platform/device';
import { useTheme } from './theme/useTheme';

/** Blurs what lies behind it, in the tint of the colour scheme. */
export const ThemedBlurView = (props: BlurViewProps) => (
  <BlurView tint={useTheme()} intensity={isIOS ? 75 : 100} {...props} />
);
