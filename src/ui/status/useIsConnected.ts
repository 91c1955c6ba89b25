import { useEffect, useState } from 'react';
import { onAppStateChange } from '@/platform/appState';
import { onReachabilityChange, readReachability } from '@/platform/reachability';

/** Whether the device is online, or null if that is unknown. */
export function useIsConnected() {
  const [isConnected, setIsConnected] = useState<boolean | null>(true);

  useEffect(() => {
    const unsubscribeReachability = onReachabilityChange(setIsConnected);
    // Check again when the app returns to the front, because it may have missed changes in the background.
    const unsubscribeAppState = onAppStateChange(
      () => void readReachability().then(setIsConnected),
    );
    return () => {
      unsubscribeReachability();
      unsubscribeAppState();
    };
  }, []);
  return isConnected;
}
