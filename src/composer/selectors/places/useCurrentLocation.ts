import { useEffect, useState } from 'react';
import { showMessage } from '@/core/requests/alerts';
import { __ } from '@/i18n/runtime';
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

  const isRefused = mode !== 'disabled' && permission === 'denied';
  useEffect(() => {
    if (isRefused) void showMessage(__('Location not available'), __('Missing Permission'));
  }, [isRefused]);

  const shouldReadPosition = mode === 'once' && permission === 'granted';
  useEffect(() => {
    if (!shouldReadPosition) return;
    let isActive = true;
    getCurrentPosition().then(
      (found) => isActive && setPosition(found),
      (error) => {
        console.warn('[useCurrentLocation] Failed to get current location:', error);
        if (isActive) void showMessage(__('Location not available'));
      },
    );
    return () => {
      isActive = false;
      setPosition(undefined);
    };
  }, [shouldReadPosition]);

  return position;
}
