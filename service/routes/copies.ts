import { hasRight, requireBoard, requireUser } from '../access';
import type { Board, Post } from '../data/boards';
import { type Data, createId, createSecret } from '../data/data';
import type { User } from '../data/users';
import type { Realtime } from '../realtime';
import { boardRecord } from '../records/boards';
import { postsOf, sectionsOf } from '../records/posts';
import type { Router, ServiceRequest } from '../router';
import { addBoard, markAsUpdated } from './boards';
import { announcePost, holdForApprovalIfNeeded, requireEditablePost } from './posts';
import { requirePost } from './commentsAndReactions';

/** Returns the board to which a post is copied or moved. Creates a new one if the request contains no board ID. */
function getTargetBoard(data: Data, request: ServiceRequest, user: User): Board {
  const { body } = request;
  if (body?.wall_id != null) return requireBoard(data, request, body.wall_id, 'write');
  const board = addBoard(data, request, user, body?.wall_viz ?? 'grid');
  board.settings.title = body?.wall_title || board.settings.title;
  board.settings.description = body?.wall_description ?? '';
  return board;
}

function getTargetSectionId(data: Data, board: Board, requestedId?: unknown): number | null {
  const sections = sectionsOf(data, board.id);
  const found = sections.find(({ id }) => id === requestedId) ?? sections[0];
  return found?.id ?? null;
}

const copyOf = (data: Data, post: Post, boardId: number, authorId: number): Post => {
  const now = new Date().toISOString();
  return {
    ...structuredClone(post),
    id: createId(data),
    cid: undefined,
    boardId,
    authorId,
    createdAt: now,
    updatedAt: now,
  };
};

/**
 * Copies a board and, if requested, its published posts. Only admins can also copy the privacy setting and the posts'
 * authors.
 */
function remake(data: Data, request: ServiceRequest, source: Board, user: User): Board {
  const { body } = request;
  const isAdmin = hasRight(data, source, 'administer', user);
  const board = addBoard(data, request, user, source.settings.viz);
  const { name } = board.settings;
  board.settings = {
    ...structuredClone(source.settings),
    name,
    title: body?.title || source.settings.title,
    description: body?.description ?? '',
  };
  if (isAdmin && body?.with_same_privacy) {
    board.access = structuredClone(source.access);
    board.isInGallery = source.isInGallery;
  }

  const newSections = new Map<number | null, number>();
  const now = new Date().toISOString();
  for (const section of sectionsOf(data, source.id)) {
    const copy = {
      ...section,
      id: createId(data),
      boardId: board.id,
      createdAt: now,
      updatedAt: now,
    };
    newSections.set(section.id, copy.id);
    data.sections.push(copy);
  }
  const newSectionOf = (id: number | null) => newSections.get(id) ?? null;
  const arrangement = board.settings.wish_arrangement;
  arrangement.default_section_id = newSectionOf(arrangement.default_section_id);

  if (!body?.with_posts) return board;
  const keepsAuthors = isAdmin && body.with_original_authors;
  for (const post of postsOf(data, source).filter(({ content }) => content.published)) {
    const copy = copyOf(data, post, board.id, keepsAuthors ? post.authorId : user.id);
    copy.content.wall_section_id = newSectionOf(post.content.wall_section_id);
    data.posts.push(copy);
  }
  return board;
}

export function copyRoutes(router: Router, data: Data, realtime: Realtime) {
  router.post('/api/5/wishes/{id}/copy', (request) => {
    const user = requireUser(data, request);
    const { post } = requirePost(data, request, request.params.id);
    const board = getTargetBoard(data, request, user);
    const copy = copyOf(data, post, board.id, user.id);
    copy.content.wall_section_id = getTargetSectionId(data, board, request.body?.wall_section_id);
    holdForApprovalIfNeeded(data, board, copy, user);
    data.posts.push(copy);
    markAsUpdated(board);
    announcePost(data, realtime, 'add_wish', copy);
    return { data: { attributes: { wall_id: board.id } } };
  });
  router.put('/api/5/wishes/{id}/transfer', (request) => {
    const { post, user } = requireEditablePost(data, request);
    const board = getTargetBoard(data, request, user);
    const { id, boardId } = post;
    if (board.id !== boardId) {
      realtime.announce({ boardId, type: 'delete_wish', payloadFor: () => ({ id }) });
    }
    post.boardId = board.id;
    post.content.wall_section_id = getTargetSectionId(data, board, request.body?.wall_section_id);
    holdForApprovalIfNeeded(data, board, post, user);
    markAsUpdated(board);
    announcePost(data, realtime, 'add_wish', post);
    return { data: { attributes: { wall_id: board.id } } };
  });

  router.post('/walls/{id}/remake', (request) => {
    const user = requireUser(data, request);
    const source = requireBoard(data, request, request.params.id, 'read');
    const board = remake(data, request, source, user);
    const remake_token = createSecret();
    data.remakes.set(remake_token, { sourceId: source.id, boardId: board.id });
    return { remake_token };
  });
  router.get('/walls/{id}/remake_status', (request) => {
    const remade = data.remakes.get(request.query.get('remake_token') ?? '');
    const isKnown = remade?.sourceId === Number(request.params.id);
    const board = isKnown && data.boards.find(({ id }) => id === remade.boardId);
    if (!board) return { status: 'failed' };
    return { status: 'success', url: boardRecord(data, board).links.show };
  });
}
