import { randomBytes } from 'node:crypto';
import { type Person, seedOrganisations, seedPeople } from './people';

/** A one-time code of the browser sign-in, with what it was asked for. */
export type SignInCode = {
  userId: number;
  clientId: string;
  challenge: string;
  expiresAt: number;
};

const seed = () => ({
  organisations: seedOrganisations(),
  people: seedPeople(),
  /** Access tokens with the person that each stands for. */
  tokens: new Map<string, number>(),
  signInCodes: new Map<string, SignInCode>(),
});

/** All that the service knows. Every route reads and changes this one record. */
export type Data = ReturnType<typeof seed>;

export const createData = seed;
export const resetData = (data: Data) => void Object.assign(data, seed());

export const secret = () => randomBytes(24).toString('hex');

export function issueToken(data: Data, person: Person): string {
  const token = secret();
  data.tokens.set(token, person.id);
  return token;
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

const nextId = (records: { id: number }[]) => Math.max(0, ...records.map(({ id }) => id)) + 1;

export function addPerson(
  data: Data,
  { email, password, name, tenantId }: Pick<Person, 'email' | 'password' | 'name' | 'tenantId'>,
): Person {
  const person: Person = {
    id: nextId(data.people),
    name,
    username: `${email.split('@')[0]!.toLowerCase().replace(/\W/g, '_')}_${nextId(data.people)}`,
    email,
    password,
    roads: ['password'],
    tenantId,
    role: 'teacher',
    isTeacher: true,
    lang: null,
    bio: null,
    createdAt: new Date().toISOString(),
  };
  data.people.push(person);
  return person;
}
