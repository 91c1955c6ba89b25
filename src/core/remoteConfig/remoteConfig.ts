import { configuration } from '@/platform/configuration';
import { keyValueStore } from '@/platform/keyValueStore';

const storageKey = '@corkel/main-app:remote-config';

type Kinds = { string: string; number: number; boolean: boolean };
export type RemoteValueKind = keyof Kinds;
export type RemoteValue = Kinds[RemoteValueKind];

/** What was fetched last, as texts by key. */
let activated: Record<string, string> = {};
let restoring: Promise<void> | undefined;
let fetching: Promise<boolean> | undefined;

/** The value that is in force, or nothing where the reader's own default counts. */
export function readRemoteValue<Kind extends RemoteValueKind>(
  key: string,
  kind: Kind,
): Kinds[Kind] | undefined;
export function readRemoteValue(key: string, kind: RemoteValueKind): RemoteValue | undefined {
  const text = activated[key];
  if (text === undefined || kind === 'string') return text;
  if (kind === 'boolean') return text === 'true';
  const number = Number(text);
  return Number.isNaN(number) ? undefined : number;
}

/** Answers whether there were new values. When nothing can be fetched, the last ones stay in force. */
export function fetchAndActivate(): Promise<boolean> {
  fetching ??= (async () => {
    try {
      await (restoring ??= restore());
      return await activate(await fetchValues());
    } finally {
      fetching = undefined;
    }
  })();
  return fetching;
}

async function restore() {
  try {
    activated = JSON.parse((await keyValueStore.getItem(storageKey)) ?? '{}');
  } catch {
    // Without the stored values the defaults count until new ones arrive.
  }
}

async function fetchValues(): Promise<Record<string, string>> {
  const reply = await fetch(configuration.remoteConfigUrl);
  if (!reply.ok) throw new Error(`Remote configuration answered ${reply.status}`);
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
  if (text === JSON.stringify(activated)) return false;
  activated = values;
  await keyValueStore.setItem(storageKey, text);
  return true;
}
