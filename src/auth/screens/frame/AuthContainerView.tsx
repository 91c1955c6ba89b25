import type { ReactNode } from 'react';
import { BusyOverlay } from '@/auth/BusyOverlay';
import { KeyboardDismissArea } from '@/ui/KeyboardDismissArea';
import { OfflineIndicator } from '@/ui/status/OfflineIndicator';

/** The base of each sign-in screen. Tapping outside the controls closes the keyboard. */
export const AuthContainerView = ({ children }: { children: ReactNode }) => (
  <KeyboardDismissArea className="flex-1">
    <OfflineIndicator />
    <BusyOverlay />
    {children}
  </KeyboardDismissArea>
);
