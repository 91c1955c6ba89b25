import { PermissionsAndroid, type Permission, Platform } from 'react-native';
import { isAndroid } from './device';

export type { Permission };

/** The number of Android's programming interface, on which permissions depend; 0 on other systems. */
export const androidLevel = isAndroid ? Number(Platform.Version) : 0;

/** Asks for all of them in one system request. */
export async function requestPermissions(names: Permission[]): Promise<boolean> {
  const answers = await PermissionsAndroid.requestMultiple(names);
  return names.every((name) => answers[name] === PermissionsAndroid.RESULTS.GRANTED);
}
