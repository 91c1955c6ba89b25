import type { ReactNode } from 'react';
import { BusyOverlay } from '@/auth/BusyOverlay';
import { KeyboardDismissArea } from '@/ui/KeyboardDismissArea';
import { OfflineIndicator } from '@/ui/status/OfflineIndicator';

export const AuthContainerView = ({ children }: { children: ReactNode }) => (
  <KeyboardDismissArea className="flex-1">
    <OfflineIndicator />
    <BusyOverlay />
    {children}
  </KeyboardDismissArea>
);
