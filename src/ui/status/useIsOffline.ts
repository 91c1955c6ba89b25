import { useIsConnected } from './useIsConnected';

/** Also returns true if the state of the connection is unknown. */
export const useIsOffline = () => !useIsConnected();
