import { isIOS } from '@/platform/device';
import { FocusAwareNavigationBar } from './FocusAwareNavigationBar';
import { FocusAwareStatusBar } from './FocusAwareStatusBar';

/** Keeps the system bars readable on a full-screen window, which may have its own colour scheme. */
export const WindowSystemBars = () => (
  <>
    {/* On iOS, such a window is a sheet. The status bar is above the sheet, on the dimmed screen. */}
    <FocusAwareStatusBar barStyle={isIOS ? 'light-content' : 'use-theme'} />
    <FocusAwareNavigationBar />
  </>
);
