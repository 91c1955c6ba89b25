import { fileStore } from '@/platform/fileStore';
import type { AppSliceState } from './appState';
import { readStoredState } from './readStoredState';
import { RNSecureStorage } from './secureToken';

const rootKey = 'persist:root';
const oldFilePrefix = 'reduxPersist-';

type StoredRecord = Record<string, unknown> & { app?: Partial<AppSliceState> };

const fileNameFromStorageKey = (key: string) => key.replaceAll(':', '-');
const stateKeyFromFileName = (name: string) => name.slice(oldFilePrefix.length);
const getStoragePath = () => 'persistStore';
const pathForKey = (key: string) => `${getStoragePath()}/${fileNameFromStorageKey(key)}`;

/** Keeps the store's state in one JSON file, and its token apart in the secure store. */
export class FilesystemStorage {
  private lastWrite: Promise<unknown> = Promise.resolve();
  private latestTurns = new Map<string, symbol>();
  // While the token or the file could not be read, a state without a token proves nothing and must not erase them.
  private isUnread = false;

  setItem = (key: string, record: StoredRecord): Promise<void> => {
    // The record is reused and changed by whoever hands it over, so its text is taken at once.
    const { token, ...app } = record.app ?? {};
    const isRoot = key === rootKey;
    const text = JSON.stringify(isRoot && record.app ? { ...record, app } : record);
    const turn = Symbol(key);
    this.latestTurns.set(key, turn);
    const write = this.lastWrite.then(async () => {
      // A newer record waits behind this one. This one's token may be the last person's by now.
      if (this.latestTurns.get(key) !== turn) return;
      if (this.isUnread && !token) return;
      if (isRoot) await (token ? RNSecureStorage.setToken(token) : RNSecureStorage.clearToken());
      this.isUnread = false;
      await fileStore.write(pathForKey(key), text);
    });
    // A failed write does not stand in the way of the next one.
    this.lastWrite = write.catch(() => {});
    return write;
  };

  getItem = async (key: string): Promise<StoredRecord> => {
    let stored: [StoredRecord | undefined, string | null];
    try {
      stored = await Promise.all([readRecord(pathForKey(key)), RNSecureStorage.getToken()]);
    } catch (error) {
      // For this run nobody is signed in. The next one finds everything as it was.
      console.warn('[PersistStore] The stored state could not be read:', error);
      this.isUnread = true;
      return {};
    }
    const [record, token] = stored;
    if (record) return readStoredState({ ...record, app: { ...record.app, token } }) ?? {};
    // A key store can outlive the app: a token without a state is left from an earlier installation.
    return readStoredState(await fetchOldStateIfPresent()) ?? {};
  };

  removeItem = async (key: string): Promise<void> => {
    await fileStore.delete(pathForKey(key));
    if (key === rootKey) await RNSecureStorage.clearToken();
  };
}

/** A damaged file costs what stood in it, but neither the start of the app nor the token. */
async function readRecord(path: string): Promise<StoredRecord | undefined> {
  const text = await fileStore.read(path);
  if (text === null) return undefined;
  try {
    return JSON.parse(text) ?? {};
  } catch {
    console.warn('[PersistStore] The stored state is damaged, starting without it');
    return {};
  }
}

/** Older versions kept a file for each slice, with the token inside. */
async function fetchOldStateIfPresent(): Promise<StoredRecord> {
  const names = (await fileStore.list(getStoragePath())).filter((name) =>
    name.startsWith(oldFilePrefix),
  );
  if (names.length === 0) return {};
  console.info('[PersistStore] Found old persisted states in files:', names);

  const path = (name: string) => `${getStoragePath()}/${name}`;
  const slices = await Promise.all(
    names.map(async (name) => [stateKeyFromFileName(name), await readRecord(path(name))]),
  );
  const record: StoredRecord = Object.fromEntries(slices);
  if (record.app?.token) {
    console.info('[PersistStore] Found token in old persisted state, saving to secure storage');
    try {
      await RNSecureStorage.setToken(record.app.token);
    } catch (error) {
      // The old files stay, and the next start tries again unless a write succeeds before.
      console.warn('[PersistStore] The token could not be saved:', error);
      return record;
    }
  }
  // Only now is everything they held in a safe place.
  await Promise.all(names.map((name) => fileStore.delete(path(name))));
  return record;
}
