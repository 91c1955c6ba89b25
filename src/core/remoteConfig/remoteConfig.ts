import { configuration } from '@/platform/configuration';
import { keyValueStore } from '@/platform/keyValueStore';
import { fetchAndRead } from '../connection/fetchAndRead';

const storageKey = '@corkel/main-app:remote-config';

type Kinds = { string: string; number: number; boolean: boolean };
export type RemoteValueKind = keyof Kinds;
export type RemoteValue = Kinds[RemoteValueKind];

let currentValues: Record<string, string> = {};
let restoring: Promise<void> | undefined;
let fetching: Promise<boolean> | undefined;

/**
 * Returns a value from the remote configuration, or undefined if no valid value has been fetched. The caller then uses
 * its own default.
 */
export function readRemoteValue<Kind extends RemoteValueKind>(
  key: string,
  kind: Kind,
): Kinds[Kind] | undefined;
export function readRemoteValue(key: string, kind: RemoteValueKind): RemoteValue | undefined {
  const text = currentValues[key];
  if (text === undefined || kind === 'string') return text;
  if (kind === 'boolean') return text === 'true';
  const number = Number(text);
  return Number.isNaN(number) ? undefined : number;
}

/**
 * Fetches the remote configuration and returns whether it has changed. If the request fails, the promise rejects and
 * the previous values still apply.
 */
export function updateRemoteConfig(): Promise<boolean> {
  fetching ??= (async () => {
    try {
      await (restoring ??= restore());
      return await activate(await fetchAndRead(configuration.remoteConfigUrl, {}, readValues));
    } finally {
      fetching = undefined;
    }
  })();
  return fetching;
}

async function restore() {
  try {
    currentValues = JSON.parse((await keyValueStore.getItem(storageKey)) ?? '{}');
  } catch {
    // Use the defaults until new values arrive.
  }
}

async function readValues(reply: Response): Promise<Record<string, string>> {
  if (!reply.ok) throw new Error(`The remote configuration failed to load: ${reply.status}`);
  const values: Record<string, unknown> = await reply.json();
  return Object.fromEntries(
    Object.entries(values).map(([key, value]) => [
      key,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  );
}

async function activate(values: Record<string, string>) {
  const text = JSON.stringify(values);
  if (text === JSON.stringify(currentValues)) return false;
  currentValues = values;
  await keyValueStore.setItem(storageKey, text);
  return true;
}
