import { staticHost } from '../configuration';
import { getEmojiCode } from './emojis';

export type Library = {
  id: number;
  ownerId: number;
  type: 'solo' | 'team' | 'school' | 'classroom';
  name: string;
  slug: string;
  avatar: string;
  tenantId: number;
};

type Membership = {
  id: number;
  libraryId: number;
  userId: number;
  role: 'owner' | 'admin' | 'maker' | 'teacher' | 'student' | 'contributor' | 'guest';
  createdAt: string;
};

const getEmblemUrl = (emoji: string) => `https://${staticHost}/emblems/${getEmojiCode(emoji)}.png`;

// Some IDs belong to both a user and a library so that tests notice if the app confuses them: 7 is Ada and the Science
// Department, 12 is Ann and the History Department.
export const seedLibraries = (): Library[] => [
  {
    id: 7,
    ownerId: 7,
    type: 'team',
    name: 'Science Department',
    slug: 'science_department',
    avatar: getEmblemUrl('🔬'),
    tenantId: 1,
  },
  {
    id: 8,
    ownerId: 12,
    type: 'classroom',
    name: 'Staff Training',
    slug: 'staff_training',
    avatar: getEmblemUrl('🎓'),
    tenantId: 1,
  },
  {
    id: 12,
    ownerId: 12,
    type: 'team',
    name: 'History Department',
    slug: 'history_department',
    avatar: getEmblemUrl('🏛'),
    tenantId: 1,
  },
  {
    id: 15,
    ownerId: 51,
    type: 'school',
    name: 'Acme Academy',
    slug: 'acme_academy',
    avatar: getEmblemUrl('🏫'),
    tenantId: 5,
  },
];

export const seedMemberships = (): Membership[] =>
  (
    [
      [7, 7, 'owner'],
      [7, 12, 'maker'],
      [8, 12, 'owner'],
      [8, 7, 'student'],
      [12, 12, 'owner'],
      [15, 51, 'owner'],
      [15, 52, 'student'],
    ] as const
  ).map(([libraryId, userId, role], index) => ({
    id: index + 1,
    libraryId,
    userId,
    role,
    createdAt: '2024-01-08T08:00:00.000Z',
  }));

export const canCreateBoards = ({ type }: Library, { role }: Membership) =>
  ['owner', 'admin', 'maker', 'teacher'].includes(role) ||
  (role === 'student' && type !== 'classroom');
