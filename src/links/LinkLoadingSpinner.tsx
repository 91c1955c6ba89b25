import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { useHardwareBack } from '@/platform/useHardwareBack';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';
import { linkLoadingStore } from './awaitUnlessCancelled';

/** In milliseconds. Without this delay, the spinner would flash when the service replies quickly. */
const spinnerDelay = 400;

/** Shows a spinner while a link is loading. The user can tap the screen or press the back button to cancel. */
export function LinkLoadingSpinner() {
  const isWaiting = useStore(linkLoadingStore, ({ cancel }) => cancel !== undefined);
  return isWaiting && <DelayedSpinner cancel={() => linkLoadingStore.getState().cancel?.()} />;
}

export function DelayedSpinner({ cancel }: { cancel: () => void }) {
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsVisible(true), spinnerDelay);
    return () => clearTimeout(timer);
  }, []);

  useHardwareBack(() => {
    cancel();
    return true;
  });
  return isVisible && <LoadingSpinnerOverlay close={cancel} />;
}
