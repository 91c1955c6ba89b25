import { useEffect, useState } from 'react';
import { type Coordinates, isLocationAllowed, readPosition } from '@/platform/location';

/** Where the device is, read anew each time that the mode turns to "once". */
export function useCurrentLocation(mode: 'once' | 'disabled'): Coordinates | undefined {
  const [permission, setPermission] = useState<'indeterminate' | 'granted' | 'denied'>(
    'indeterminate',
  );
  const [position, setPosition] = useState<Coordinates>();

  const mustAsk = mode !== 'disabled' && permission === 'indeterminate';
  useEffect(() => {
    if (!mustAsk) return;
    isLocationAllowed().then(
      (isAllowed) => {
        if (!isAllowed) console.warn('[useCurrentLocation] Location permission denied');
        setPermission(isAllowed ? 'granted' : 'denied');
      },
      (error) => console.warn('[useCurrentLocation] Failed to ask for the permission:', error),
    );
  }, [mustAsk]);

  const isWanted = mode === 'once' && permission === 'granted';
  useEffect(() => {
    if (!isWanted) return;
    let isStillWanted = true;
    readPosition().then(
      (reading) => isStillWanted && setPosition(reading),
      (error) => console.warn('[useCurrentLocation] Failed to get current location:', error),
    );
    return () => {
      isStillWanted = false;
      setPosition(undefined);
    };
  }, [isWanted]);

  return position;
}
