import { isIOS } from '@/platform/device';
import { FocusAwareNavigationBar } from './FocusAwareNavigationBar';
import { FocusAwareStatusBar } from './FocusAwareStatusBar';

/** Keeps the system bars readable on a full-screen window, which may have its own colour scheme. */
export const WindowSystemBars = () => (
  <>
    {/* On iOS, a full-screen window is a sheet that ends below the status bar. The status bar needs light text, because
        the screen behind it is dimmed. */}
    <FocusAwareStatusBar barStyle={isIOS ? 'light-content' : 'use-theme'} />
    <FocusAwareNavigationBar />
  </>
);
