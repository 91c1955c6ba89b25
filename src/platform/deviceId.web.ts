import { keyValueStore } from './keyValueStore';

const storageKey = 'corkel.device-id';
let deviceId: Promise<string> | undefined;

export const getDeviceId = (): Promise<string | null> => (deviceId ??= readOrMake());

async function readOrMake() {
  const stored = await keyValueStore.getItem(storageKey);
  if (stored) return stored;
  const made = crypto.randomUUID();
  await keyValueStore.setItem(storageKey, made);
  return made;
}
