import {
  flag,
  headerText,
  listOf,
  number,
  orNull,
  record,
  recordOf,
  text,
} from '@/records/readers';
import type { AppSliceState, BoardRecord, StoredUser } from './appState';
import type { ShareSliceState } from './smallSlices';

const optionalText = orNull(text);
/** What lasts no longer than a run of the app. */
const forgotten = () => undefined;

const user = record<StoredUser>({
  id: (value) => number(value) || text(value) || undefined,
  username: optionalText,
  email: optionalText,
  lang: optionalText,
  role: optionalText,
  status: optionalText,
  beta: flag,
  created_at: text,
  registered_at: optionalText,
  tenant_id: number,
  quota: record({ advertized_max_upload_megabytes: number, max_upload_megabytes: number }),
});

/** Somebody who can be signed in, from a reply or from the device. */
export function readUser(value: unknown): StoredUser | undefined {
  const read = user(value);
  return read?.id ? read : undefined;
}

function readBoard(value: unknown): BoardRecord | undefined {
  const board = record<BoardRecord>({ id: number })(value);
  return board?.id === undefined ? undefined : (board as BoardRecord);
}

const readApp = record<AppSliceState>({
  user: orNull(readUser),
  token: orNull(headerText),
  authScreen: optionalText,
  logInProcess: forgotten,
  hostName: optionalText,
  hostHTTP: optionalText,
  tenantedHostName: optionalText,
  rootHostName: text,
  serverStatus: forgotten,
  deferredLink: optionalText,
  referralCode: optionalText,
  isInitialLaunch: flag,
  updateAvailable: flag,
  lastSearchSection: text,
  corkels: recordOf(listOf(readBoard)),
  authLang: text,
});

const readShare = record<ShareSliceState>({
  walls: orNull(listOf(readBoard)),
  pickedWall: orNull(readBoard),
});

/** What an earlier run left. A value that the app cannot use is missing, and begins afresh. */
export const readStoredState = record<{
  app: Partial<AppSliceState>;
  share: Partial<ShareSliceState>;
}>({
  app: readApp,
  share: readShare,
});
