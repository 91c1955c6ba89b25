import { useEffect, useState } from 'react';
import { getDeviceId } from '@/platform/deviceId';

/** This device's own id, which arrives a moment after the first drawing. */
export function useDeviceId(): { deviceId?: string } {
  const [deviceId, setDeviceId] = useState<string>();
  useEffect(() => {
    void getDeviceId().then((id) => setDeviceId(id ?? undefined));
  }, []);
  return { deviceId };
}
