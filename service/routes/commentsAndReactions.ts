import {
  forbidden,
  invalid,
  hasRight,
  canSeePost,
  notFound,
  requireBoard,
  requireUser,
  getSignedInUser,
} from '../access';
import type { Comment, Reaction } from '../data/boards';
import { type Data, createId } from '../data/data';
import { html } from '../html';
import type { Realtime } from '../realtime';
import { commentRecord, reactionRecord } from '../records/posts';
import type { Router, ServiceRequest } from '../router';

export function requirePost(data: Data, request: ServiceRequest, postId: unknown) {
  const post = data.posts.find(({ id }) => id === Number(postId));
  if (!post) throw notFound('This post does not exist.');
  const board = requireBoard(data, request, post.boardId, 'read');
  if (!canSeePost(data, board, post, getSignedInUser(data, request))) {
    throw notFound('This post does not exist.');
  }
  return { post, board };
}

const now = () => new Date().toISOString();

/**
 * Refreshes the board's web page after a comment or reaction has changed. Boards that the app renders itself ignore
 * this message. They fetch the comments and reactions of each post separately.
 */
function announceResponses(data: Data, realtime: Realtime, postId: number) {
  const { boardId } = data.posts.find(({ id }) => id === postId)!;
  realtime.announce({ boardId, type: 'edit_responses', payloadFor: () => ({ wish_id: postId }) });
}

/** Returns the text of a comment as HTML. Some parts of the app send HTML, others send plain text in `body`. */
const getCommentHtml = ({ body }: ServiceRequest): string =>
  body?.attributes?.html_body ??
  (body?.body === undefined ? (body?.html_body ?? '') : html`${body.body}`.text);

export function commentRoutes(router: Router, data: Data, realtime: Realtime) {
  const addComment = (request: ServiceRequest) => {
    const user = requireUser(data, request);
    const { body } = request;
    const { post, board } = requirePost(data, request, body?.attributes?.wish_id ?? body?.wish_id);
    if (!board.settings.is_commentable) throw forbidden('Comments are off on this corkel.');
    const text = getCommentHtml(request);
    if (!text.trim()) throw invalid('A comment needs some text.');
    const comment: Comment = {
      id: createId(data),
      postId: post.id,
      userId: user.id,
      html: text,
      createdAt: now(),
      updatedAt: now(),
    };
    data.comments.push(comment);
    announceResponses(data, realtime, post.id);
    return commentRecord(data, comment);
  };
  const requireOwnComment = (request: ServiceRequest) => {
    const user = requireUser(data, request);
    const comment = data.comments.find(({ id }) => id === Number(request.params.id));
    if (!comment) throw notFound('This comment does not exist.');
    const { board } = requirePost(data, request, comment.postId);
    if (comment.userId !== user.id && !hasRight(data, board, 'edit', user)) {
      throw forbidden('This comment belongs to somebody else.');
    }
    return comment;
  };
  const changeComment = (request: ServiceRequest) => {
    const comment = requireOwnComment(request);
    const text = getCommentHtml(request);
    if (!text.trim()) throw invalid('A comment needs some text.');
    Object.assign(comment, { html: text, updatedAt: now() });
    announceResponses(data, realtime, comment.postId);
    return commentRecord(data, comment);
  };

  router.get('/comments', (request) => {
    const { post } = requirePost(data, request, request.query.get('wish_id'));
    return data.comments
      .filter(({ postId }) => postId === post.id)
      .map((comment) => commentRecord(data, comment))
      .reverse(); // newest first
  });
  for (const path of ['/comments', '/api/{5|7}/comments']) {
    router.post(path, addComment);
    router.put(`${path}/{id}`, changeComment);
    router.patch(`${path}/{id}`, changeComment);
    router.delete(`${path}/{id}`, (request) => {
      const { id, postId } = requireOwnComment(request);
      data.comments = data.comments.filter((comment) => comment.id !== id);
      announceResponses(data, realtime, postId);
      return { id };
    });
  }
}

export function reactionRoutes(router: Router, data: Data, realtime: Realtime) {
  const announceReaction = (reaction: Reaction) => {
    announceResponses(data, realtime, reaction.postId);
    return { data: { attributes: reactionRecord(reaction) } };
  };
  const requireOwnReaction = (request: ServiceRequest) => {
    const user = requireUser(data, request);
    const reaction = data.reactions.find(
      ({ id, userId }) => id === Number(request.params.id) && userId === user.id,
    );
    if (!reaction) throw notFound('This reaction does not exist.');
    return reaction;
  };

  router.post('/api/7/reactions', (request) => {
    const { id: userId } = requireUser(data, request);
    const { wish_id: wishId, reaction_type: type, value } = request.body ?? {};
    const { post, board } = requirePost(data, request, wishId);
    if (!board.settings.is_reactable) throw forbidden('Reactions are off on this corkel.');
    // A double tap sends two requests, but each user can have only one reaction to a post. Update the first one instead
    // of adding another.
    const earlier = data.reactions.find(
      (one) => one.postId === post.id && one.userId === userId && one.type === type,
    );
    const reaction = earlier ?? {
      id: createId(data),
      postId: post.id,
      userId,
      type,
      value,
      updatedAt: now(),
    };
    Object.assign(reaction, { value, updatedAt: now() });
    if (!earlier) data.reactions.push(reaction);
    return announceReaction(reaction);
  });
  router.put('/api/7/reactions/{id}', (request) => {
    const reaction = requireOwnReaction(request);
    Object.assign(reaction, { value: request.body?.value ?? reaction.value, updatedAt: now() });
    return announceReaction(reaction);
  });
  router.delete('/api/7/reactions/{id}', (request) => {
    const reaction = requireOwnReaction(request);
    data.reactions = data.reactions.filter(({ id }) => id !== reaction.id);
    return announceReaction(reaction);
  });
}
