import { useEffect, useState } from 'react';
import { getDeviceId } from '@/platform/deviceId';

/** Returns the device's ID, which is undefined in the first render. */
export function useDeviceId(): { deviceId?: string } {
  const [deviceId, setDeviceId] = useState<string>();
  useEffect(() => {
    void getDeviceId().then((id) => setDeviceId(id ?? undefined));
  }, []);
  return { deviceId };
}
