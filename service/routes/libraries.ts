import { requireUser } from '../access';
import type { Data } from '../data/data';
import { canCreateBoards, type Library } from '../data/libraries';
import { avatarOf } from '../records/users';
import type { Router } from '../router';
import { getChoiceParam } from '../requestValues';

const libraryFilters = [
  'wall_creatable',
  'all_walls_viewable',
  'wall_creatable_and_visible',
  'all_walls_viewable_and_visible',
] as const;

const settingOf = ({ id, type, name, slug, avatar }: Library) => ({
  libraryId: String(id),
  libraryType: type as string,
  name,
  namespace: slug,
  avatar,
  visible: true,
});

const noLibrary: ReturnType<typeof settingOf> = {
  libraryId: '',
  libraryType: '',
  name: '',
  namespace: '',
  avatar: '',
  visible: false,
};

export function libraryRoutes(router: Router, data: Data) {
  const librariesOf = (user: { id: number }) =>
    data.memberships
      .filter(({ userId }) => userId === user.id)
      .map((membership) => ({
        membership,
        library: data.libraries.find(({ id }) => id === membership.libraryId)!,
      }));

  router.get('/api/1/dashboard/libraries', (request) => {
    const mustMakeBoards = getChoiceParam(request, 'filter', libraryFilters)?.startsWith(
      'wall_creatable',
    );
    return {
      data: librariesOf(requireUser(data, request))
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
              canMakeWalls: canCreateBoards(library, membership),
            },
          },
        }))
        .filter(({ attributes }) => !mustMakeBoards || attributes.libraryAccess.canMakeWalls),
    };
  });

  router.get('/api/1/users/*/libraries/memberships', (request) => {
    const user = requireUser(data, request);
    const { id, name, username, email } = user;
    const member = { id, name, username, email, avatar: avatarOf(user) };
    return {
      data: librariesOf(user).map(({ membership }) => ({
        attributes: {
          ...membership,
          updatedAt: membership.createdAt,
          status: 'added',
          user: member,
        },
      })),
    };
  });

  router.get('/api/1/dashboard_settings/user_library_settings', (request) => {
    const user = requireUser(data, request);
    const librarySettings = librariesOf(user).map(({ library }) => settingOf(library));
    const defaultLibrary =
      librarySettings.find(({ libraryId }) => libraryId === String(user.defaultLibraryId)) ??
      noLibrary;
    return { data: { attributes: { defaultLibrary, librarySettings } } };
  });

  // Returns the users and libraries that have shared a board with the current user.
  router.get('/api/{1|7}/libraries/combined_shared/collections', (request) => {
    const user = requireUser(data, request);
    const shared = data.boards.filter(
      ({ ownerId, access }) =>
        ownerId !== user.id && access.collaborators.some(({ userId }) => userId === user.id),
    );
    const users = data.users
      .filter(({ id }) => shared.some((board) => board.ownerId === id && !board.libraryId))
      .map((one) => ({ id: one.id, name: one.name, avatar: avatarOf(one), type: 'user' }));
    const libraries = data.libraries
      .filter(({ id }) => shared.some(({ libraryId }) => libraryId === id))
      .map(({ id, name, avatar }) => ({ id, name, avatar, type: 'library' }));
    return { data: [...users, ...libraries].map((attributes) => ({ attributes })) };
  });
}
