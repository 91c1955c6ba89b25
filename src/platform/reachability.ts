import NetInfo from '@react-native-community/netinfo';

// Only check for a connection. By default, the library also sends requests to an outside server.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Whether the device is connected, or null if that isn't known yet. */
export const readReachability = async (): Promise<boolean | null> =>
  (await NetInfo.fetch()).isConnected;

export const onReachabilityChange = (
  listener: (isConnected: boolean | null) => void,
): (() => void) => NetInfo.addEventListener(({ isConnected }) => listener(isConnected));
