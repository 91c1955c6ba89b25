import NetInfo from '@react-native-community/netinfo';

// Whether there is a connection, not where it leads: the library would also call an outside address.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** A device that cannot tell counts as cut off. */
export const isOnline = async () => (await NetInfo.fetch()).isConnected === true;

export const onReachabilityChange = (listener: (isOnline: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => listener(isConnected === true));
