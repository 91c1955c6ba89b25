import { may, notFound, requireBoard, requirePerson, signedInPerson } from '../access';
import { type Data, newId } from '../data/data';
import { findBoard } from '../records/boards';
import { avatarOf, hashidOf } from '../records/people';
import { readerOfLink, startingState } from '../records/surface';
import type { Realtime } from '../realtime';
import type { Router } from '../router';

/** What an open board asks for beside its posts. */
export function surfaceRoutes(router: Router, data: Data, realtime: Realtime) {
  router.get('/api/1/corkel-starting-state/{namespace}/{name}', (request) => {
    const { namespace = '', name = '' } = request.params;
    const board = findBoard(data, namespace, name);
    const person =
      signedInPerson(data, request) ?? (board && readerOfLink(data, board, request.query));
    if (!board || !may(data, board, 'read', person)) throw notFound('This corkel does not exist.');
    return startingState(data, board, person);
  });

  const follow = ({ id, boardId, userId, follows }: Data['boardFollows'][number]) => {
    const toFollower = () => ({ wall_follow_id: id, follows });
    realtime.announce({ boardId, userId, type: 'wall_follow', payloadFor: toFollower });
    realtime.announce({ boardId, type: 'wall_follows_count', payloadFor: () => ({ follows }) });
    return {};
  };
  const follows = '/api/7/notification_settings/wall_follows';
  router.post(follows, (request) => {
    const { id: userId } = requirePerson(data, request);
    const { wall_id: wallId } = request.body?.data?.attributes ?? {};
    const { id: boardId } = requireBoard(data, request, wallId, 'read');
    const known = data.boardFollows.find((one) => one.boardId === boardId && one.userId === userId);
    if (known?.follows) return {};
    const started = known ?? { id: newId(data), boardId, userId, follows: true };
    started.follows = true;
    if (!known) data.boardFollows.push(started);
    return follow(started);
  });
  router.patch(`${follows}/{id}`, (request) => {
    const { id: userId } = requirePerson(data, request);
    const known = data.boardFollows.find(
      (one) => one.id === Number(request.params.id) && one.userId === userId,
    );
    if (!known) throw notFound('You do not follow this corkel.');
    const wanted = request.body?.data?.attributes?.follows === true;
    if (known.follows === wanted) return {};
    known.follows = wanted;
    return follow(known);
  });

  router.get('/api/1/mention_suggestions', (request) => {
    const { id: ownId, tenantId } = requirePerson(data, request);
    const board = requireBoard(data, request, request.query.get('wall_id'), 'read');
    const words = (request.query.get('q') ?? '').trim().toLowerCase();
    const found = data.people.filter(
      ({ id, name, username, ...person }) =>
        id !== ownId &&
        person.tenantId === tenantId &&
        [name, username].some((text) => text.toLowerCase().includes(words)),
    );
    return {
      data: found.slice(0, 10).map((person) => ({
        type: 'user',
        attributes: {
          id: person.id,
          hashid: hashidOf(person),
          username: person.username,
          display_name: person.name,
          avatar: avatarOf(person),
          has_access: may(data, board, 'read', person),
        },
      })),
    };
  });
}
