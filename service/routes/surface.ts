import { hasRight, notFound, requireBoard, requireUser, getSignedInUser } from '../access';
import { type Data, createId } from '../data/data';
import { findBoard } from '../records/boards';
import { avatarOf, hashidOf } from '../records/users';
import { findUserBySignature, getStartingState } from '../records/surface';
import type { Realtime } from '../realtime';
import type { Router } from '../router';

export function surfaceRoutes(router: Router, data: Data, realtime: Realtime) {
  router.get('/api/1/corkel-starting-state/{namespace}/{name}', (request) => {
    const { namespace = '', name = '' } = request.params;
    const board = findBoard(data, namespace, name);
    const user =
      getSignedInUser(data, request) ?? (board && findUserBySignature(data, board, request.query));
    if (!board || !hasRight(data, board, 'read', user))
      throw notFound('This corkel does not exist.');
    return getStartingState(data, board, user);
  });

  const announceFollow = ({ id, boardId, userId, follows }: Data['boardFollows'][number]) => {
    const toFollower = () => ({ wall_follow_id: id, follows });
    realtime.announce({ boardId, userId, type: 'wall_follow', payloadFor: toFollower });
    realtime.announce({ boardId, type: 'wall_follows_count', payloadFor: () => ({ follows }) });
    return {};
  };
  const follows = '/api/7/notification_settings/wall_follows';
  router.post(follows, (request) => {
    const { id: userId } = requireUser(data, request);
    const { wall_id: wallId } = request.body?.data?.attributes ?? {};
    const { id: boardId } = requireBoard(data, request, wallId, 'read');
    const existing = data.boardFollows.find(
      (one) => one.boardId === boardId && one.userId === userId,
    );
    if (existing?.follows) return {};
    const boardFollow = existing ?? { id: createId(data), boardId, userId, follows: true };
    boardFollow.follows = true;
    if (!existing) data.boardFollows.push(boardFollow);
    return announceFollow(boardFollow);
  });
  router.patch(`${follows}/{id}`, (request) => {
    const { id: userId } = requireUser(data, request);
    const existing = data.boardFollows.find(
      (one) => one.id === Number(request.params.id) && one.userId === userId,
    );
    if (!existing) throw notFound('You do not follow this corkel.');
    const shouldFollow = request.body?.data?.attributes?.follows === true;
    if (existing.follows === shouldFollow) return {};
    existing.follows = shouldFollow;
    return announceFollow(existing);
  });

  router.get('/api/1/mention_suggestions', (request) => {
    const { id: ownId, tenantId } = requireUser(data, request);
    const board = requireBoard(data, request, request.query.get('wall_id'), 'read');
    const words = (request.query.get('q') ?? '').trim().toLowerCase();
    const found = data.users.filter(
      ({ id, name, username, ...user }) =>
        id !== ownId &&
        user.tenantId === tenantId &&
        [name, username].some((text) => text.toLowerCase().includes(words)),
    );
    return {
      data: found.slice(0, 10).map((user) => ({
        type: 'user',
        attributes: {
          id: user.id,
          hashid: hashidOf(user),
          username: user.username,
          display_name: user.name,
          avatar: avatarOf(user),
          has_access: hasRight(data, board, 'read', user),
        },
      })),
    };
  });
}
