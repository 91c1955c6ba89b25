import type { ReactNode } from 'react';
import { BusyOverlay } from '@/auth/BusyOverlay';
import { KeyboardDismissArea } from '@/ui/KeyboardDismissArea';
import { OfflineIndicator } from '@/ui/status/OfflineIndicator';

/** The ground of each sign-in screen: a press beside the controls puts the keyboard away. */
export const AuthContainerView = ({ children }: { children: ReactNode }) => (
  <KeyboardDismissArea className="flex-1">
    <OfflineIndicator />
    <BusyOverlay />
    {children}
  </KeyboardDismissArea>
);
