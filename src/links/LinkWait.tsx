import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { useHardwareBack } from '@/platform/useHardwareBack';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';
import { linkWait } from './newestLink';

/** Most answers come sooner, and a spinner that only flashes disturbs. */
const patience = 400;

/** Shows that a followed link is on its way. A tap or the back button gives it up. */
export function LinkWait() {
  const isWaiting = useStore(linkWait, ({ leave }) => leave !== undefined);
  return isWaiting && <Wait leave={() => linkWait.getState().leave?.()} />;
}

export function Wait({ leave }: { leave: () => void }) {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), patience);
    return () => clearTimeout(timer);
  }, []);

  useHardwareBack(() => {
    leave();
    return true;
  });
  return isLong && <LoadingSpinnerOverlay close={leave} />;
}
