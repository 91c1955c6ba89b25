import { randomBytes } from 'node:crypto';
import type { Message } from '../realtime';
import type { BoardSeed } from './boardSeed';
import type { User } from './users';
import { seedTables } from './seed';

/** The sign-in step in which a one-time code is valid. */
type CodePurpose = 'browser' | 'oauth' | 'google' | 'microsoft' | 'microsoft token' | 'support';

type OneTimeCode = {
  purpose: CodePurpose;
  userId: number;
  expiresAt: number;
  /**
   * `clientId` and `challenge` are only for sign-ins in the browser. They ensure that no other app can use the code
   * (PKCE).
   */
  clientId?: string;
  challenge?: string;
};

export type Upload = { name: string; type: string; content: Buffer; userId: number };

/** A file that is uploaded in chunks. `stored` is the number of bytes received so far. */
type UploadSession = Upload & { stored: number };

export const createData = (moreBoards?: BoardSeed[], moreUsers?: User[]) => ({
  ...seedTables(moreBoards, moreUsers),
  /** User IDs, by access token. */
  tokens: new Map<string, number>(),
  codes: new Map<string, OneTimeCode>([
    ['support-mateo', { purpose: 'support', userId: 21, expiresAt: Infinity }],
  ]),
  uploads: new Map<string, Upload>(),
  uploadSessions: new Map<string, UploadSession>(),
  /** The ID of the newest record of any kind. The IDs of deleted records aren't reused. */
  lastId: 10_000,
  /** The realtime messages of all boards, oldest first. */
  messages: [] as Message[],
  /** Tokens for the boards' realtime channels. A new connection receives the messages after `number`. */
  channelTokens: new Map<string, { boardId: number; userId?: number; number: number }>(),
  /** Copies of boards. The keys are the tokens that the app uses to check whether a copy is ready. */
  remakes: new Map<string, { sourceId: number; boardId: number }>(),
  /** The IDs of exported boards, by the key in the exported file's URL. */
  exports: new Map<string, number>(),
  /** The users who have opened the announcements. Their IDs are in the app's format, such as "production7". */
  announcementReaders: new Set<string>(),
});

/** All of the service's data. Every route reads and changes this one object. */
export type Data = ReturnType<typeof createData>;

export const resetData = (data: Data, moreBoards?: BoardSeed[]) =>
  void Object.assign(data, createData(moreBoards));

export const createSecret = () => randomBytes(24).toString('hex');

export const createId = (data: Data) => (data.lastId += 1);

export function issueToken(data: Data, user: User): string {
  const token = createSecret();
  data.tokens.set(token, user.id);
  return token;
}

export function issueCode(
  data: Data,
  purpose: CodePurpose,
  { id }: User,
  more?: Pick<OneTimeCode, 'clientId' | 'challenge'>,
): string {
  const code = createSecret();
  data.codes.set(code, { purpose, userId: id, expiresAt: Date.now() + 600_000, ...more });
  return code;
}

/**
 * Returns a one-time code's details and its user, or undefined if the code is invalid. Each code can be tried only
 * once.
 */
export function redeemCode(data: Data, purpose: CodePurpose, code: unknown) {
  const found = data.codes.get(String(code));
  data.codes.delete(String(code));
  if (!found || found.purpose !== purpose || found.expiresAt < Date.now()) return undefined;
  const user = data.users.find(({ id }) => id === found.userId);
  return user && { ...found, user };
}

/** Finds a user by email address or username, ignoring case. */
export function findUser(data: Data, login: unknown, tenantId?: number): User | undefined {
  const wanted = String(login ?? '')
    .trim()
    .toLowerCase();
  return data.users.find(
    (user) =>
      (user.email.toLowerCase() === wanted || user.username === wanted) &&
      (tenantId === undefined || user.tenantId === tenantId),
  );
}

export function addUser(
  data: Data,
  user: Pick<User, 'email' | 'name' | 'tenantId' | 'signInMethods'> & { password?: string },
): User {
  const id = createId(data);
  const added: User = {
    ...user,
    id,
    username: `${user.email.split('@')[0]!.toLowerCase().replace(/\W/g, '_')}_${id}`,
    role: 'teacher',
    isTeacher: true,
    lang: null,
    bio: null,
    createdAt: new Date().toISOString(),
  };
  data.users.push(added);
  return added;
}
