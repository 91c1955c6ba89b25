import { BlurTargetView, BlurView, type BlurViewProps } from 'expo-blur';
import { createRef, type ReactNode } from 'react';
import type { View } from 'react-native';
import { isIOS } from '@/platform/device';
import { useTheme } from './theme/useTheme';

const blurTarget = createRef<View>();

/** Wraps the app's screens. Android can blur only the content of such a wrapper. */
export const AppBlurTarget = ({ children }: { children: ReactNode }) => (
  <BlurTargetView ref={blurTarget} style={{ flex: 1 }}>
    {children}
  </BlurTargetView>
);

/**
 * Blurs the content behind it. On Android, it blurs only the app's screens, and only from a separate window. Inside a
 * screen, pass `blurMethod="none"` to render a translucent overlay instead. Android 11 and older always do so.
 */
export const ThemedBlurView = (props: BlurViewProps) => (
  <BlurView
    tint={useTheme()}
    intensity={isIOS ? 75 : 100}
    blurTarget={blurTarget}
    blurMethod="dimezisBlurViewSdk31Plus"
    {...props}
  />
);
