import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

/** Returns whether the app may use the device's location. Asks the user if they haven't decided yet. */
export async function requestLocationPermission(): Promise<boolean> {
  const { granted } = await getForegroundPermissionsAsync();
  return granted || (await requestForegroundPermissionsAsync()).granted;
}

export type Coordinates = { latitude: number; longitude: number };

export async function getCurrentPosition(): Promise<Coordinates | undefined> {
  return (await getCurrentPositionAsync())?.coords;
}
