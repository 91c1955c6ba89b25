import type { ReactNode } from 'react';
import { SignInProgressOverlay } from '@/auth/SignInProgressOverlay';
import { KeyboardDismissArea } from '@/ui/KeyboardDismissArea';
import { OfflineIndicator } from '@/ui/status/OfflineIndicator';

export const AuthContainerView = ({ children }: { children: ReactNode }) => (
  <KeyboardDismissArea className="flex-1">
    <OfflineIndicator />
    <SignInProgressOverlay />
    {children}
  </KeyboardDismissArea>
);
