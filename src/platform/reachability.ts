import NetInfo from '@react-native-community/netinfo';

// Whether there is a connection, not where it leads: the library would also call an outside address.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Whether the device is connected; null while it cannot tell. */
export const readReachability = async (): Promise<boolean | null> =>
  (await NetInfo.fetch()).isConnected;

export const onReachabilityChange = (
  listener: (isConnected: boolean | null) => void,
): (() => void) => NetInfo.addEventListener(({ isConnected }) => listener(isConnected));
