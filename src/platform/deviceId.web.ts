import { keyValueStore } from './keyValueStore';

const storageKey = 'corkel.device-id';
let deviceId: Promise<string> | undefined;

export const getDeviceId = (): Promise<string | null> => (deviceId ??= readOrCreate());

async function readOrCreate() {
  const stored = await keyValueStore.getItem(storageKey);
  if (stored) return stored;
  const id = crypto.randomUUID();
  await keyValueStore.setItem(storageKey, id);
  return id;
}
