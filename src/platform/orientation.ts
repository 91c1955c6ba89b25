import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

// Some devices can't lock the orientation. The app works in any orientation, so ignore the error.
const ignoreError = () => {};

export const lockPortrait = (): void =>
  void lockAsync(OrientationLock.PORTRAIT_UP).catch(ignoreError);

export const unlockOrientation = (): void => void unlockAsync().catch(ignoreError);
