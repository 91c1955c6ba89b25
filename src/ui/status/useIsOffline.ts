import { useEffect, useState } from 'react';
import { onAppStateChange } from '@/platform/appState';
import { isOnline, onReachabilityChange } from '@/platform/reachability';

/** Whether the device has no network. */
export function useIsOffline() {
  const [isConnected, setIsConnected] = useState(true);

  useEffect(() => {
    const endReachability = onReachabilityChange(setIsConnected);
    // Changes while the app lay in the background may have gone unheard.
    const endAppState = onAppStateChange(() => void isOnline().then(setIsConnected));
    return () => {
      endReachability();
      endAppState();
    };
  }, []);
  return !isConnected;
}
