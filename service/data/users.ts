import { rootHost, tenantSuffix } from '../configuration';

export type SignInMethod = 'password' | 'apple' | 'google' | 'microsoft' | 'skoletube';

export type User = {
  id: number;
  name: string;
  username: string;
  email: string;
  password?: string;
  signInMethods: SignInMethod[];
  tenantId: number;
  role: 'student' | 'member' | 'teacher' | 'admin' | 'owner';
  isTeacher: boolean;
  isSuspended?: boolean;
  /** The user's upload limit, if it isn't the usual 250 MB. */
  uploadMegabytes?: number;
  lang: string | null;
  bio: string | null;
  avatar?: string;
  /** The library in which the app creates the user's new boards. */
  defaultLibraryId?: number;
  /** The features of the drawn avatar. `skin` and `hair` are indexes of colours, and `isLong` refers to the hair. */
  face?: [skin: number, hair: number, isLong: boolean];
  createdAt: string;
  /** Describes the user in the list of accounts that the service prints when it starts. */
  note?: string;
};

export type Organisation = {
  id: number;
  label: string;
  name: string;
  domainName: string;
  type: 'native' | 'school' | 'business';
  signInMethods: (SignInMethod | 'saml_1' | 'saml_2')[];
};

export const isEmailAddress = (text: string) => /^\S+@\S+\.\S+$/.test(text);

/** The password of all seeded accounts that have one. */
export const seedPassword = 'blackboard';

export const seedOrganisations = (): Organisation[] => [
  {
    id: 1,
    label: rootHost.split('.')[0]!,
    name: 'Corkel',
    domainName: rootHost,
    type: 'native',
    signInMethods: ['password', 'google', 'microsoft', 'apple'],
  },
  {
    id: 5,
    label: 'acme',
    name: 'Acme Academy',
    domainName: `acme${tenantSuffix}`,
    type: 'school',
    signInMethods: ['password', 'google', 'saml_1', 'saml_2'],
  },
  {
    id: 6,
    label: 'fjordskolen',
    name: 'Fjordskolen',
    domainName: `fjordskolen${tenantSuffix}`,
    type: 'school',
    signInMethods: ['password', 'skoletube'],
  },
];

type Identity = Pick<User, 'id' | 'name' | 'username' | 'face'>;

const teacher = (identity: Identity, more?: Partial<User>): User => ({
  ...identity,
  email: `${identity.username}@${rootHost}`,
  password: seedPassword,
  signInMethods: ['password'],
  tenantId: 1,
  role: 'teacher',
  isTeacher: true,
  lang: 'en',
  bio: null,
  createdAt: '2023-08-14T07:30:00.000Z',
  ...more,
});
export const student = (identity: Identity, more?: Partial<User>) =>
  teacher(identity, { role: 'student', isTeacher: false, ...more });

export const seedUsers = (): User[] => [
  teacher(
    { id: 7, name: 'Ada Lindqvist', username: 'ada', face: [0, 2, true] },
    {
      signInMethods: ['password', 'google', 'microsoft', 'apple'],
      bio: 'Year 5 class teacher. Science, maps and too many sticky notes.',
      note: 'class teacher with many boards',
    },
  ),
  teacher(
    { id: 12, name: 'Ann Okafor', username: 'ann_okafor', face: [3, 0, true] },
    {
      email: 'ann@example.org',
      defaultLibraryId: 12,
      note: 'history teacher, works with Ada; makes new boards in a library',
    },
  ),
  student(
    { id: 21, name: 'Mateo Ruiz', username: 'mateo', face: [1, 1, false] },
    { note: "student in Ada's class" },
  ),
  student({ id: 22, name: 'Priya Nair', username: 'priya', face: [2, 0, true] }),
  student({ id: 23, name: 'Jonas Weber', username: 'jonas', face: [0, 2, false] }),
  student({ id: 24, name: 'Chloé Martin', username: 'chloe', face: [0, 3, true] }),
  teacher(
    { id: 30, name: 'ليلى حداد', username: 'layla', face: [1, 0, true] },
    { lang: 'ar', note: 'reads the app in Arabic, right to left' },
  ),
  teacher(
    { id: 31, name: 'Grace Kim', username: 'grace', face: [0, 0, true] },
    { password: undefined, signInMethods: ['google'], note: 'signs in with Google only' },
  ),
  teacher(
    { id: 32, name: 'Søren Holm', username: 'soren', face: [0, 2, false] },
    {
      password: undefined,
      signInMethods: ['skoletube'],
      lang: 'da',
      note: 'signs in with Skoletube only',
    },
  ),
  teacher(
    { id: 33, name: 'Nora Blake', username: 'nora', face: [1, 1, true] },
    { note: 'new account without any board' },
  ),
  teacher(
    { id: 34, name: 'Victor Duval', username: 'victor', face: [0, 4, false] },
    { note: 'five years of boards, 2,000 in all' },
  ),
  teacher(
    { id: 39, name: 'Sam Porter', username: 'sam', face: [0, 1, false] },
    { isSuspended: true, note: 'suspended account' },
  ),
  teacher(
    { id: 61, name: 'Rosa Almeida', username: 'rosa', face: [2, 1, true] },
    {
      email: 'rosa@example.org',
      uploadMegabytes: 25,
      note: 'free account: files of up to 25 MB',
    },
  ),
  teacher(
    { id: 62, name: 'Tom Whitfield', username: 'tom', face: [0, 4, false] },
    { email: 'tom@example.org' },
  ),
  teacher(
    { id: 63, name: 'Yuki Tanaka', username: 'yuki', face: [0, 0, true] },
    { email: 'yuki@example.org' },
  ),
  teacher(
    { id: 51, name: 'Helen Marsh', username: 'helen', face: [0, 4, true] },
    {
      email: `helen@acme${tenantSuffix}`,
      tenantId: 5,
      role: 'owner',
      signInMethods: ['password', 'google'],
      note: 'runs the organisation "acme"',
    },
  ),
  student(
    { id: 52, name: 'Ben Carter', username: 'ben', face: [3, 0, false] },
    { email: `ben@acme${tenantSuffix}`, tenantId: 5, note: 'student at "acme"' },
  ),
];
