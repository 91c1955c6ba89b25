import { useEffect, useState } from 'react';
import { onAppStateChange } from '@/platform/appState';
import { onReachabilityChange, readReachability } from '@/platform/reachability';

/** Whether the device has a network; null while it cannot tell. */
export function useIsConnected() {
  const [isConnected, setIsConnected] = useState<boolean | null>(true);

  useEffect(() => {
    const endReachability = onReachabilityChange(setIsConnected);
    // Changes while the app lay in the background may have gone unheard.
    const endAppState = onAppStateChange(() => void readReachability().then(setIsConnected));
    return () => {
      endReachability();
      endAppState();
    };
  }, []);
  return isConnected;
}
