import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { BusyOverlay } from '@/auth/BusyOverlay';
import { Pressable } from '@/ui/primitives';
import { OfflineIndicator } from '@/ui/status/OfflineIndicator';

/** The ground of each sign-in screen: a press beside the controls puts the keyboard away. */
export const AuthContainerView = ({ children }: { children: ReactNode }) => (
  <Pressable accessible={false} tabIndex={-1} className="flex-1" onPress={Keyboard.dismiss}>
    <OfflineIndicator />
    <BusyOverlay />
    {children}
  </Pressable>
);
