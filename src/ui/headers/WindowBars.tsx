import { isIOS } from '@/platform/device';
import { FocusAwareNavigationBar } from './FocusAwareNavigationBar';
import { FocusAwareStatusBar } from './FocusAwareStatusBar';

/**
 * For a window as large as the screen, which can have another colour scheme than what it covers: the system's signs
 * above and below stay readable.
 */
export const WindowBars = () => (
  <>
    {/* On iOS such a window is a sheet, above which the dimmed screen is still to be seen. */}
    <FocusAwareStatusBar barStyle={isIOS ? 'light-content' : 'use-theme'} />
    <FocusAwareNavigationBar />
  </>
);
