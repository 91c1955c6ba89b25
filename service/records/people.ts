/*
 * Derives what the app receives about a person: addresses, avatar, short name and two records.
 * `publicPerson` is the base, and `sessionRecord` adds account details such as the email address
 * to it, so a field added to the base appears in both.
 */
import { staticHost } from '../configuration';
import type { Data } from '../data/data';
import type { Person } from '../data/people';

/**
 * A person without an avatar of their own gets a default image, whose URL depends on their id.
 */
export const avatarOf = ({ id, avatar }: Person) =>
  avatar ?? `https://${staticHost}/avatars/${id}.png`;

/**
 * Takes the text before the first space: "Jane Doe" gives "Jane". A name without a space is
 * returned whole.
 */
const shortNameOf = ({ name }: Person) => name.split(' ')[0]!;

/**
 * Person 1 gives 7919, which is "63z" in base 36 and is padded to "u00063z".
 */
export const hashidOf = ({ id }: Person) => `u${(id * 7919).toString(36).padStart(6, '0')}`;

/**
 * Throws if no organisation has this id.
 */
export const tenantHostOf = (data: Data, tenantId: number) =>
  data.organisations.find(({ id }) => id === tenantId)!.domainName;

/** Returns the public data of a user, for example of a board's builder or a comment's author. */
export const publicPerson = (person: Person) => ({
  id: person.id,
  name: person.name,
  short_name: shortNameOf(person),
  display_name: person.name,
  username: person.username,
  avatar: avatarOf(person),
  role: person.role,
  registered: true,
});

export const profileAddress = (data: Data, person: Person) =>
  `https://${tenantHostOf(data, person.tenantId)}/${person.username}`;

/** Returns the data that users receive about their own account. */
export const sessionRecord = (data: Data, person: Person) => ({
  ...publicPerson(person),
  hashid: hashidOf(person),
  identities: Object.fromEntries(
    person.signInMethods
      .filter((method) => method !== 'password')
      .map((method) => [method, person.email]),
  ),
  lang: person.lang,
  status: 'active',
  email: person.email,
  is_teacher: person.isTeacher,
  bio: person.bio,
  tenant_id: person.tenantId,
  created_at: person.createdAt,
  updated_at: person.createdAt,
  registered_at: person.createdAt,
  quota: {
    advertized_max_upload_megabytes: person.uploadMegabytes ?? 250,
    max_upload_megabytes: person.uploadMegabytes ?? 251,
  },
  tenant_type: data.organisations.find(({ id }) => id === person.tenantId)!.type,
  beta: false,
  has_recent_corkels: data.visits.some(({ userId }) => userId === person.id),
  visible: true,
});
