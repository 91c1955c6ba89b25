/*
 * Creates, changes, lists and deletes posts, and announces each new, edited or deleted post to the
 * readers of its board. New and edited posts go through writePost, which copies the content, then
 * saves the poll, then applies the approval rule. The routes work directly on the shared arrays in
 * data, after a check of the user's rights. An announcement computes its payload per reader, and a
 * post with a future date gets a timer that announces it again when it is due.
 */
import {
  forbidden,
  isAwaitingPublication,
  hasRight,
  canSeePost,
  needsApproval,
  notFound,
  requireBoard,
  requireUser,
  getSignedInUser,
} from '../access';
import { type Board, emptyContent, type Post, type PostContent } from '../data/boards';
import { type Data, createId } from '../data/data';
import type { User } from '../data/users';
import type { Realtime } from '../realtime';
import { postRecord, visiblePostsOf, postsOf } from '../records/posts';
import type { Router, ServiceRequest } from '../router';
import { markAsUpdated } from './boards';

/** Copies the fields that users can change, and ignores all others in the request. */
export function updateContent(content: PostContent, changes: any) {
  // The keys of emptyContent decide what can be copied, so a new content field must be added there
  // before requests can set it. An absent field keeps its value, while null overwrites it. The
  // content object is changed in place.
  for (const key of Object.keys(emptyContent)) {
    if (changes?.[key] !== undefined) Object.assign(content, { [key]: changes[key] });
  }
}

/** Saves the poll, which is part of `wish_content`. Choices that already exist keep their votes. */
function writePoll(data: Data, post: Post, { wish_content: content }: any) {
  // A request that doesn't mention wish_content leaves the poll alone. If it is null or describes
  // something other than a poll, the poll is removed.
  if (content === undefined) return;
  const { type, question = '', poll_choices: choices = [] } = content?.attachment_props ?? {};
  // This still reads the old poll, because post.poll is assigned only after the new choices are
  // complete. If choice 7 has the voters 3 and 4, and the request sends choice 7 and one without
  // an ID, then 7 keeps both voters and the other gets a new ID and no voters. A choice that the
  // request leaves out loses its votes.
  const votersOf = (id: number) => post.poll?.choices.find((one) => one.id === id)?.voterIds ?? [];
  post.poll =
    type === 'poll'
      ? {
          question,
          choices: choices.map(({ choice_text: text, poll_choice_id: id }: any) => ({
            id: id ?? createId(data),
            text,
            voterIds: votersOf(id),
          })),
        }
      : undefined;
}

export function holdForApprovalIfNeeded(data: Data, board: Board, post: Post, user: User) {
  // This can only withdraw a post. It never sets published to true, so an approval has to come
  // from elsewhere.
  if (needsApproval(data, board, user)) post.content.published = false;
}

/** Saves the user's changes to a post. If the board requires approval, the post must be approved again. */
function writePost(data: Data, board: Board, post: Post, user: User, body: any) {
  // The approval check must stay last. Otherwise, a published value in the request could replace
  // the one it sets.
  updateContent(post.content, body);
  writePoll(data, post, body ?? {});
  holdForApprovalIfNeeded(data, board, post, user);
}

function addPost(data: Data, realtime: Realtime, request: ServiceRequest) {
  const user = requireUser(data, request);
  const { body } = request;
  const board = requireBoard(data, request, body?.wall_id, 'write');
  // If the app receives no reply, it sends a new post again. Don't create the post twice.
  const sent = data.posts.find(({ cid }) => cid && cid === body.cid);
  // A matching cid counts as a repeat only if the same user wrote the post. Otherwise, a separate
  // post is created. A repeat returns early, so it adds and announces nothing.
  if (sent?.authorId === user.id) {
    // Save the content again, because the author may have edited the post since the first request.
    writePost(data, board, sent, user, body);
    return postRecord(data, sent, user.id);
  }
  // With the indexes 1000 and 2000, a new post gets 3000 at the top or -1000 at the bottom. The 0
  // in both calls covers an empty board, where Math.max without values would be -Infinity, and
  // gives 1000 or -1000.
  const others = postsOf(data, board).map(({ content }) => content.sort_index);
  const isFirst = board.settings.new_wish_loc === 'top';
  const now = new Date().toISOString();
  const post: Post = {
    id: createId(data),
    boardId: board.id,
    authorId: user.id,
    cid: body.cid,
    createdAt: now,
    updatedAt: now,
    content: {
      ...emptyContent,
      sort_index: isFirst ? Math.max(0, ...others) + 1000 : Math.min(0, ...others) - 1000,
      wall_section_id: board.settings.wish_arrangement.default_section_id,
    },
  };
  // The post is stored and announced only after its content, poll and approval state are set, so
  // no reader receives a half-filled post.
  writePost(data, board, post, user, body);
  data.posts.push(post);
  markAsUpdated(board);
  announcePost(data, realtime, 'add_wish', post);
  return postRecord(data, post, user.id);
}

/**
 * Visibility is checked for each reader when the payload is computed. Those who may see the post
 * get a record made for them, and the others get undefined. The board of the post must still
 * exist.
 */
export function announcePost(data: Data, realtime: Realtime, type: string, post: Post) {
  const { id, boardId } = post;
  const board = data.boards.find((one) => one.id === boardId)!;
  const isSeenBy = (reader?: User) => canSeePost(data, board, post, reader);
  realtime.announce({
    boardId,
    type,
    payloadFor: (reader) => (isSeenBy(reader) ? postRecord(data, post, reader?.id) : undefined),
  });
  if (!isAwaitingPublication(post)) return;
  // Remove the post from the screens of users who can no longer see it.
  if (type === 'edit_wish') {
    // This is the reverse of the payload above: only readers who can't see the post get its ID, so
    // an edit that hides it reaches them as a deletion.
    const payloadFor = (reader?: User) => (isSeenBy(reader) ? undefined : { id });
    realtime.announce({ boardId, type: 'delete_wish', payloadFor });
  }
  announceWhenDue(data, realtime, post);
}

/** The longest delay that `setTimeout` supports, in milliseconds. */
const longestTimer = 2 ** 31 - 1;

function announceWhenDue(data: Data, realtime: Realtime, post: Post) {
  const { scheduled_at: date } = post.content;
  const wait = Date.parse(date ?? '') - Date.now();
  // A missing or unreadable date makes wait NaN, and every comparison with NaN is false, so the
  // negated form returns for it too. Dates more than about 24.8 days ahead get no timer, because
  // setTimeout would fire almost at once for a longer delay.
  if (!(wait > 0 && wait < longestTimer)) return;
  // The extra millisecond makes sure that the date has passed when the timer fires. Through unref,
  // a waiting timer does not keep the process running.
  setTimeout(() => {
    // A timer is not cancelled when its post changes. Instead, it does nothing if the post was
    // deleted or has another date by now, since the edit has started a timer of its own.
    const isStillDue = data.posts.includes(post) && post.content.scheduled_at === date;
    if (isStillDue) announcePost(data, realtime, 'edit_wish', post);
  }, wait + 1).unref();
}

/** Returns a post that the user wrote or can edit, and marks its board as updated. Otherwise, refuses the request. */
export function requireEditablePost(data: Data, request: ServiceRequest) {
  const user = requireUser(data, request);
  const post = data.posts.find(({ id }) => id === Number(request.params.id));
  if (!post) throw notFound('This post does not exist.');
  const board = data.boards.find(({ id }) => id === post.boardId)!;
  // Authors can change their own posts without the edit right on the board. Everybody else needs
  // it.
  if (post.authorId !== user.id && !hasRight(data, board, 'edit', user)) {
    throw forbidden('This post belongs to somebody else.');
  }
  // This comes after both checks, so a refused request leaves the board as it was.
  markAsUpdated(board);
  return { post, board, user };
}

export function postRoutes(router: Router, data: Data, realtime: Realtime) {
  router.get('/walls/{id}/wishes', (request) => {
    const board = requireBoard(data, request, request.params.id, 'read');
    const user = getSignedInUser(data, request);
    return visiblePostsOf(data, board, user).map((post) => postRecord(data, post, user?.id));
  });
  router.get('/api/7/wishes', (request) => {
    const { query } = request;
    const boardId = query.get('wallId') ?? query.get('wall_id');
    const user = getSignedInUser(data, request);
    const posts = visiblePostsOf(data, requireBoard(data, request, boardId, 'read'), user);
    // Pages hold 20 posts. With 45 posts, the replies name 20, then 40, then null as the next
    // start. A missing or unreadable start counts as 0.
    const start = Number(query.get('pageStart') ?? query.get('page_start')) || 0;
    const end = start + 20;
    return {
      data: posts.slice(start, end).map((post) => ({
        id: String(post.id),
        attributes: postRecord(data, post, user?.id),
      })),
      meta: { next: end < posts.length ? String(end) : null },
    };
  });

  for (const path of ['/wishes', '/api/5/wishes']) {
    router.post(path, (request) => addPost(data, realtime, request));
    router.put(`${path}/{id}`, (request) => {
      const { post, board, user } = requireEditablePost(data, request);
      writePost(data, board, post, user, request.body);
      // The time is set before the announcement, so that the record sent to readers can include
      // it.
      post.updatedAt = new Date().toISOString();
      announcePost(data, realtime, 'edit_wish', post);
      return postRecord(data, post);
    });
    router.delete(`${path}/{id}`, (request) => {
      const { post } = requireEditablePost(data, request);
      // The record is made before anything is removed, so the reply describes the post as it was.
      const record = postRecord(data, post);
      data.posts = data.posts.filter(({ id }) => id !== post.id);
      data.comments = data.comments.filter(({ postId }) => postId !== post.id);
      data.reactions = data.reactions.filter(({ postId }) => postId !== post.id);
      const { id, boardId } = post;
      // Every reader gets the ID, whether or not they could see the post.
      realtime.announce({ boardId, type: 'delete_wish', payloadFor: () => ({ id }) });
      return record;
    });
  }
}
