import { fileStore } from '@/platform/fileStore';
import type { AppSliceState } from './appSlice';
import { parseStoredState } from './parseStoredState';
import { RNSecureStorage } from './secureToken';

const rootKey = 'persist:root';
const oldFilePrefix = 'reduxPersist-';

type StoredRecord = Record<string, unknown> & { app?: Partial<AppSliceState> };

const fileNameFromStorageKey = (key: string) => key.replaceAll(':', '-');
const stateKeyFromFileName = (name: string) => name.slice(oldFilePrefix.length);
const getStoragePath = () => 'persistStore';
const pathForKey = (key: string) => `${getStoragePath()}/${fileNameFromStorageKey(key)}`;

/** Saves the store's state in a JSON file, and its token separately in the secure store. */
export class FilesystemStorage {
  private lastWrite: Promise<unknown> = Promise.resolve();
  private latestWriteIds = new Map<string, symbol>();
  // Set if the stored state couldn't be read. The app then starts signed out, but must not overwrite the stored state,
  // because the next launch may be able to read it.
  private hasReadFailed = false;

  setItem = (key: string, record: StoredRecord): Promise<void> => {
    // Serialize the record immediately, because redux-persist reuses and changes it.
    const { token, ...app } = record.app ?? {};
    const isRoot = key === rootKey;
    const text = JSON.stringify(isRoot && record.app ? { ...record, app } : record);
    const writeId = Symbol(key);
    this.latestWriteIds.set(key, writeId);
    const write = this.lastWrite.then(async () => {
      // Skip this write if a newer one is queued, because this token may belong to the previous user.
      if (this.latestWriteIds.get(key) !== writeId) return;
      if (this.hasReadFailed && !token) return;
      if (isRoot) await (token ? RNSecureStorage.setToken(token) : RNSecureStorage.clearToken());
      this.hasReadFailed = false;
      await fileStore.write(pathForKey(key), text);
    });
    // A failed write must not block the next one.
    this.lastWrite = write.catch(() => {});
    return write;
  };

  getItem = async (key: string): Promise<StoredRecord> => {
    let stored: [StoredRecord | undefined, string | null];
    try {
      stored = await Promise.all([readRecord(pathForKey(key)), RNSecureStorage.getToken()]);
    } catch (error) {
      // Start signed out, but keep the stored state for the next launch.
      console.warn('[PersistStore] The stored state could not be read:', error);
      this.hasReadFailed = true;
      return {};
    }
    const [record, token] = stored;
    if (record) return parseStoredState({ ...record, app: { ...record.app, token } }) ?? {};
    // The secure store can survive uninstalling the app. A token without a state is from an earlier installation, so
    // ignore it.
    return parseStoredState(await fetchOldStateIfPresent()) ?? {};
  };

  removeItem = async (key: string): Promise<void> => {
    await fileStore.delete(pathForKey(key));
    if (key === rootKey) await RNSecureStorage.clearToken();
  };
}

/** Reads a stored record. Treats a damaged file as empty so that the app still starts and the user stays signed in. */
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

/**
 * Returns the state that an older version of the app stored, and deletes that version's files. It used one file for
 * each slice, and stored the token in one of them.
 */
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
      // Keep the old files so that the next launch can try again.
      console.warn('[PersistStore] The token could not be saved:', error);
      return record;
    }
  }
  // Delete the old files only after their token has been moved to the secure store.
  await Promise.all(names.map((name) => fileStore.delete(path(name))));
  return record;
}
