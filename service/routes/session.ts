import { staticHost } from '../configuration';
import type { Data } from '../data/data';
import type { Person } from '../data/people';
import { Refusal } from '../replies';
import type { Router, ServiceRequest } from '../router';

export function signedInPerson(data: Data, { headers }: ServiceRequest): Person | undefined {
  const [, token] = /^Bearer (.+)$/.exec(headers.authorization ?? '') ?? [];
  const id = token && data.tokens.get(token);
  return data.people.find((person) => person.id === id);
}

export function requirePerson(data: Data, request: ServiceRequest): Person {
  const person = signedInPerson(data, request);
  if (!person) throw new Refusal(401, { error: 'You need to log in first.' });
  return person;
}

export const avatarOf = ({ id, avatar }: Person) =>
  avatar ?? `https://${staticHost}/avatars/${id}.png`;

export const shortNameOf = ({ name }: Person) => name.split(' ')[0]!;

export const hashidOf = ({ id }: Person) => `u${(id * 7919).toString(36).padStart(6, '0')}`;

function sessionRecord(data: Data, person: Person) {
  const tenant = data.organisations.find(({ id }) => id === person.tenantId);
  return {
    id: person.id,
    hashid: hashidOf(person),
    name: person.name,
    short_name: shortNameOf(person),
    display_name: person.name,
    username: person.username,
    identities: Object.fromEntries(
      person.roads.filter((road) => road !== 'password').map((road) => [road, person.email]),
    ),
    avatar: avatarOf(person),
    lang: person.lang,
    status: 'active',
    role: person.role,
    email: person.email,
    is_teacher: person.isTeacher,
    bio: person.bio,
    tenant_id: person.tenantId,
    created_at: person.createdAt,
    updated_at: person.createdAt,
    registered_at: person.createdAt,
    quota: { advertized_max_upload_megabytes: 250, max_upload_megabytes: 251 },
    tenant_type: tenant?.type,
    beta: false,
    visible: true,
  };
}

export function sessionRoutes(router: Router, data: Data) {
  router.get('/session', (request) => sessionRecord(data, requirePerson(data, request)));
}
