import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

// A device that refuses a lock turns as it likes; nothing depends on it.
const ignoreRefusal = () => {};

export const lockPortrait = (): void =>
  void lockAsync(OrientationLock.PORTRAIT_UP).catch(ignoreRefusal);

export const unlockOrientation = (): void => void unlockAsync().catch(ignoreRefusal);
