import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

export async function requestLocationPermission(): Promise<boolean> {
  const { granted } = await getForegroundPermissionsAsync();
  return granted || (await requestForegroundPermissionsAsync()).granted;
}

export type Coordinates = { latitude: number; longitude: number };

export const getCurrentPosition = async (): Promise<Coordinates> =>
  (await getCurrentPositionAsync()).coords;
