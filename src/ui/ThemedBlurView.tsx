import { BlurTargetView, BlurView, type BlurViewProps } from 'expo-blur';
import { createRef, type ReactNode } from 'react';
import type { View } from 'react-native';
import { isIOS } from '@/platform/device';
import { useTheme } from './theme/useTheme';

const screens = createRef<View>();

/** The app's screens, which its windows blur. */
export const BlurredByWindows = ({ children }: { children: ReactNode }) => (
  <BlurTargetView ref={screens} style={{ flex: 1 }}>
    {children}
  </BlurTargetView>
);

/**
 * Blurs what lies behind it, in the tint of the colour scheme. Android blurs the screens alone, for a window above them:
 * what lies in a screen itself takes the `blurMethod` "none", which is a veil there. So do older devices.
 */
export const ThemedBlurView = (props: BlurViewProps) => (
  <BlurView
    tint={useTheme()}
    intensity={isIOS ? 75 : 100}
    blurTarget={screens}
    blurMethod="dimezisBlurViewSdk31Plus"
    {...props}
  />
);
