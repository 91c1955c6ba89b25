import { useEffectEvent, useLayoutEffect } from 'react';
import { addBackListener } from './hardwareBack';

/**
 * Handles the back button while the component is mounted. The newest listener is called first. If it returns false, the
 * one added before it is called next. Change `key` to make this listener the newest again.
 */
export function useHardwareBack(listener: () => boolean, key?: unknown) {
  const callListener = useEffectEvent(listener);
  // Use a layout effect, because the user could press the button before other effects have run.
  useLayoutEffect(() => addBackListener(() => callListener()), [key]);
}
