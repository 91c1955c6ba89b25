import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

/** Whether the app may know where the device is. Whoever has not decided yet is asked. */
export async function isLocationAllowed(): Promise<boolean> {
  const { granted } = await getForegroundPermissionsAsync();
  return granted || (await requestForegroundPermissionsAsync()).granted;
}

export type Coordinates = { latitude: number; longitude: number };

export async function readPosition(): Promise<Coordinates | undefined> {
  return (await getCurrentPositionAsync())?.coords;
}
