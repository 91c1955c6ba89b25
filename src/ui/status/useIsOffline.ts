import { useIsConnected } from './useIsConnected';

/** Returns whether the device is offline. Also true if that is unknown. */
export const useIsOffline = () => !useIsConnected();
