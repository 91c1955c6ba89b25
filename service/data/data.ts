import { randomBytes } from 'node:crypto';
import type { Message } from '../realtime';
import type { BoardSeed } from './board_seed';
import type { Person } from './people';
import { seedTables } from './seed';

/** What a one-time code opens: each road of sign-in has its own. */
type CodePurpose = 'browser' | 'oauth' | 'google' | 'microsoft' | 'microsoft token' | 'support';

type OneTimeCode = {
  purpose: CodePurpose;
  userId: number;
  expiresAt: number;
  /** Of the browser sign-in: who asked, and the digest of what only that one knows. */
  clientId?: string;
  challenge?: string;
};

export type Upload = { name: string; type: string; content: Buffer; userId: number };

/** A file that arrives in pieces. Its first `stored` bytes are there. */
type UploadSession = Upload & { stored: number };

const seed = (moreBoards?: BoardSeed[]) => ({
  ...seedTables(moreBoards),
  /** Access tokens with the person that each stands for. */
  tokens: new Map<string, number>(),
  codes: new Map<string, OneTimeCode>([
    ['support-mateo', { purpose: 'support', userId: 21, expiresAt: Infinity }],
  ]),
  uploads: new Map<string, Upload>(),
  uploadSessions: new Map<string, UploadSession>(),
  /** Records of every kind count on from here, and no id comes back after its record is gone. */
  lastId: 10_000,
  /** All that happened on the boards, in its order. */
  messages: [] as Message[],
  /** What opens a board's realtime channel: for whom, and which messages they know already. */
  channelPasses: new Map<string, { boardId: number; userId?: number; number: number }>(),
  /** Boards that were made after others, by the token that asks for them. */
  remakes: new Map<string, { sourceId: number; boardId: number }>(),
  /** Boards that were exported, by the key in the address of the file. */
  exports: new Map<string, number>(),
  deviceTokens: [] as { userId: number; token: string }[],
  supportMails: [] as Record<string, unknown>[],
  /** Who has opened the announcements, by the names that their service knows. */
  newsReaders: new Set<string>(),
});

/** All that the service knows. Every route reads and changes this one record. */
export type Data = ReturnType<typeof seed>;

export const createData = seed;
export const resetData = (data: Data, moreBoards?: BoardSeed[]) =>
  void Object.assign(data, seed(moreBoards));

export const secret = () => randomBytes(24).toString('hex');

export const newId = (data: Data) => (data.lastId += 1);

export function issueToken(data: Data, person: Person): string {
  const token = secret();
  data.tokens.set(token, person.id);
  return token;
}

export function issueCode(
  data: Data,
  purpose: CodePurpose,
  { id }: Person,
  more?: Pick<OneTimeCode, 'clientId' | 'challenge'>,
): string {
  const code = secret();
  data.codes.set(code, { purpose, userId: id, expiresAt: Date.now() + 600_000, ...more });
  return code;
}

/** What the code stands for, if it is still good. It is used up by the question. */
export function takeCode(data: Data, purpose: CodePurpose, code: unknown) {
  const found = data.codes.get(String(code));
  data.codes.delete(String(code));
  if (!found || found.purpose !== purpose || found.expiresAt < Date.now()) return undefined;
  const person = data.people.find(({ id }) => id === found.userId);
  return person && { ...found, person };
}

/** People are known by e-mail address or user name, in any case. */
export function findPerson(data: Data, login: unknown, tenantId?: number): Person | undefined {
  const wanted = String(login ?? '')
    .trim()
    .toLowerCase();
  return data.people.find(
    (person) =>
      (person.email.toLowerCase() === wanted || person.username === wanted) &&
      (tenantId === undefined || person.tenantId === tenantId),
  );
}

export function addPerson(
  data: Data,
  person: Pick<Person, 'email' | 'name' | 'tenantId' | 'roads'> & { password?: string },
): Person {
  const id = newId(data);
  const added: Person = {
    ...person,
    id,
    username: `${person.email.split('@')[0]!.toLowerCase().replace(/\W/g, '_')}_${id}`,
    role: 'teacher',
    isTeacher: true,
    lang: null,
    bio: null,
    createdAt: new Date().toISOString(),
  };
  data.people.push(added);
  return added;
}
