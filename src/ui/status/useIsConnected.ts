import { useEffect, useState } from 'react';
import { onAppStateChange } from '@/platform/appState';
import { onReachabilityChange, readReachability } from '@/platform/reachability';

/** Whether the device is online, or null if that is unknown. */
export function useIsConnected() {
  const [isConnected, setIsConnected] = useState<boolean | null>(true);

  useEffect(() => {
    const unsubscribeReachability = onReachabilityChange(setIsConnected);
    // The app may miss changes while it is in the background.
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
