import {
  flag,
  headerSafeText,
  listOf,
  number,
  nullable,
  objectWith,
  recordOf,
  text,
} from '@/records/parsers';
import type { AppSliceState, BoardRecord, StoredUser } from './appSlice';
import type { ShareSliceState } from './smallSlices';

const optionalText = nullable(text);
/** For fields that are reset at each launch. */
const notRestored = () => undefined;

const user = objectWith<StoredUser>({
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
  quota: objectWith({ advertized_max_upload_megabytes: number, max_upload_megabytes: number }),
});

export function parseUser(value: unknown): StoredUser | undefined {
  const parsed = user(value);
  return parsed?.id ? parsed : undefined;
}

function parseBoard(value: unknown): BoardRecord | undefined {
  const board = objectWith<BoardRecord>({ id: number })(value);
  return board?.id === undefined ? undefined : (board as BoardRecord);
}

const parseAppSlice = objectWith<AppSliceState>({
  user: nullable(parseUser),
  token: nullable(headerSafeText),
  authScreen: optionalText,
  logInProcess: notRestored,
  hostName: optionalText,
  hostHTTP: optionalText,
  tenantedHostName: optionalText,
  rootHostName: text,
  serverStatus: notRestored,
  deferredLink: optionalText,
  referralCode: optionalText,
  isInitialLaunch: flag,
  updateAvailable: flag,
  lastSearchSection: text,
  corkels: recordOf(listOf(parseBoard)),
  authLang: text,
});

const parseShareSlice = objectWith<ShareSliceState>({
  walls: nullable(listOf(parseBoard)),
  pickedWall: nullable(parseBoard),
});

/**
 * Reads the state that the previous launch stored. Drops invalid values so that the store uses its defaults instead.
 */
export const parseStoredState = objectWith<{
  app: Partial<AppSliceState>;
  share: Partial<ShareSliceState>;
}>({
  app: parseAppSlice,
  share: parseShareSlice,
});
