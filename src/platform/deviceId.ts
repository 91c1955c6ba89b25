import { getAndroidId, getIosIdForVendorAsync } from 'expo-application';
import { isIOS } from './device';

/** Returns an ID that stays the same for as long as the app is installed. */
export const getDeviceId = async (): Promise<string | null> =>
  isIOS ? getIosIdForVendorAsync() : getAndroidId();
