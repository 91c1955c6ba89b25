import { useEffect, useState } from 'react';
import {
  type Coordinates,
  requestLocationPermission,
  getCurrentPosition,
} from '@/platform/location';

/** Returns the device's location. Reads it again each time `mode` changes to "once". */
export function useCurrentLocation(mode: 'once' | 'disabled'): Coordinates | undefined {
  const [permission, setPermission] = useState<'indeterminate' | 'granted' | 'denied'>(
    'indeterminate',
  );
  const [position, setPosition] = useState<Coordinates>();

  const shouldAskPermission = mode !== 'disabled' && permission === 'indeterminate';
  useEffect(() => {
    if (!shouldAskPermission) return;
    requestLocationPermission().then(
      (isAllowed) => {
        if (!isAllowed) console.warn('[useCurrentLocation] Location permission denied');
        setPermission(isAllowed ? 'granted' : 'denied');
      },
      (error) => console.warn('[useCurrentLocation] Failed to ask for the permission:', error),
    );
  }, [shouldAskPermission]);

  const shouldReadPosition = mode === 'once' && permission === 'granted';
  useEffect(() => {
    if (!shouldReadPosition) return;
    let isActive = true;
    getCurrentPosition().then(
      (found) => isActive && setPosition(found),
      (error) => console.warn('[useCurrentLocation] Failed to get current location:', error),
    );
    return () => {
      isActive = false;
      setPosition(undefined);
    };
  }, [shouldReadPosition]);

  return position;
}
