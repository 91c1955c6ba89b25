import { useIsConnected } from './useIsConnected';

/** Whether the device is offline. Unknown counts as offline. */
export const useIsOffline = () => !useIsConnected();
