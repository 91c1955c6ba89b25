import { PermissionsAndroid, type Permission, Platform } from 'react-native';
import { isAndroid } from './device';

export type { Permission };

/** The Android API level, which determines the necessary permissions. 0 on other systems. */
export const androidApiLevel = isAndroid ? Number(Platform.Version) : 0;

export async function requestPermissions(names: Permission[]): Promise<boolean> {
  const results = await PermissionsAndroid.requestMultiple(names);
  return names.every((name) => results[name] === PermissionsAndroid.RESULTS.GRANTED);
}
