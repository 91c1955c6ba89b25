import { useIsConnected } from './useIsConnected';

/** Whether the device has no network. One that cannot tell counts as cut off. */
export const useIsOffline = () => !useIsConnected();
