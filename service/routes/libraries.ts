import { requirePerson } from '../access';
import type { Data } from '../data/data';
import { mayMakeBoards } from '../data/libraries';
import { avatarOf } from '../records/people';
import type { Router } from '../router';

export function libraryRoutes(router: Router, data: Data) {
  const librariesOf = (person: { id: number }) =>
    data.memberships
      .filter(({ userId }) => userId === person.id)
      .map((membership) => ({
        membership,
        library: data.libraries.find(({ id }) => id === membership.libraryId)!,
      }));

  router.get('/api/*/dashboard/libraries', (request) => {
    const mustMakeBoards = request.query.get('filter')?.startsWith('wall_creatable');
    return {
      data: librariesOf(requirePerson(data, request))
        .map(({ library, membership }) => ({
          attributes: {
            id: library.id,
            ownerId: library.ownerId,
            libraryType: library.type,
            name: library.name,
            slug: library.slug,
            avatar: library.avatar,
            libraryAccess: {
              canViewGallery: true,
              canMakeWalls: mayMakeBoards(library, membership),
            },
          },
        }))
        .filter(({ attributes }) => !mustMakeBoards || attributes.libraryAccess.canMakeWalls),
    };
  });

  router.get('/api/*/users/*/libraries/memberships', (request) => {
    const person = requirePerson(data, request);
    const { id, name, username, email } = person;
    const user = { id, name, username, email, avatar: avatarOf(person) };
    return {
      data: librariesOf(person).map(({ membership }) => ({
        attributes: { ...membership, updatedAt: membership.createdAt, status: 'added', user },
      })),
    };
  });

  router.get('/api/*/dashboard_settings/user_library_settings', (request) => {
    const none = { libraryId: '', libraryType: '', name: '', namespace: '', avatar: '' };
    return {
      data: {
        attributes: {
          defaultLibrary: { ...none, visible: false },
          librarySettings: librariesOf(requirePerson(data, request)).map(({ library }) => ({
            libraryId: String(library.id),
            libraryType: library.type,
            name: library.name,
            namespace: library.slug,
            avatar: library.avatar,
            visible: true,
          })),
        },
      },
    };
  });

  // The people and libraries that have shared a board with this person.
  router.get('/api/*/libraries/combined_shared/collections', (request) => {
    const person = requirePerson(data, request);
    const shared = data.boards.filter(
      ({ ownerId, access }) =>
        ownerId !== person.id && access.collaborators.some(({ userId }) => userId === person.id),
    );
    const people = data.people
      .filter(({ id }) => shared.some((board) => board.ownerId === id && !board.libraryId))
      .map((one) => ({ id: one.id, name: one.name, avatar: avatarOf(one), type: 'user' }));
    const libraries = data.libraries
      .filter(({ id }) => shared.some(({ libraryId }) => libraryId === id))
      .map(({ id, name, avatar }) => ({ id, name, avatar, type: 'library' }));
    return { data: [...people, ...libraries].map((attributes) => ({ attributes })) };
  });
}
