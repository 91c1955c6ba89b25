import { BlurTargetView, BlurView, type BlurViewProps } from 'expo-blur';
import { createRef, type ReactNode } from 'react';
import type { View } from 'react-native';
import { isIOS } from '@/platform/device';
import { useTheme } from './theme/useTheme';

const blurTarget = createRef<View>();

/** Wrap the app's screens in this. On Android, `ThemedBlurView` can blur only the content of this view. */
export const AppBlurTarget = ({ children }: { children: ReactNode }) => (
  <BlurTargetView ref={blurTarget} style={{ flex: 1 }}>
    {children}
  </BlurTargetView>
);

/**
 * Blurs the content behind it. On Android, this works only in a separate window, such as a dialog. Inside a screen,
 * pass `blurMethod="none"` to show a translucent overlay instead. Android 11 and older show this overlay everywhere.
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
