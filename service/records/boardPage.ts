/*
 * Assembles what one board page needs for one reader: rights, board, sections, posts, reactions
 * and drafts. The visible posts are found first, because comments and reactions are then picked
 * only for those posts. Record builders from the neighbouring modules supply the basic fields, and
 * `pagePost` adds author details, comments and frame URLs.
 */
import { getCollaboratorRight, isAwaitingPublication, hasRight } from '../access';
import type { Board, Post } from '../data/boards';
import type { Data } from '../data/data';
import type { User } from '../data/users';
import { boardRecord } from './boards';
import { avatarOf } from './users';
import {
  commentRecord,
  postRecord,
  visiblePostsOf,
  reactionRecord,
  sectionRecord,
  sectionsOf,
} from './posts';
import { draftRecord } from './surface';

function pagePost(data: Data, post: Post, path: string, readerId?: number) {
  // The author must exist in `data.users`, because the name is read without a check.
  const author = data.users.find(({ id }) => id === post.authorId)!;
  // The spread comes first, so the fields below win over those of `postRecord`. Post 12 without a
  // `cid` gets "c_12".
  return {
    ...postRecord(data, post, readerId),
    cid: post.cid ?? `c_${post.id}`,
    is_waiting: isAwaitingPublication(post),
    author_display_name: author.name,
    author_avatar_url: avatarOf(author),
    attachment_frame_url: `${path}/frames/attachment/${post.id}`,
    body_frame_url: `${path}/frames/body/${post.id}`,
    comments: data.comments
      .filter(({ postId }) => postId === post.id)
      .map((comment) => commentRecord(data, comment)),
  };
}

/** Returns the data for a board's web page, with only the posts that this user can see. */
export function getBoardPageState(data: Data, board: Board, user?: User) {
  const wall = boardRecord(data, board, user);
  const canIEdit = hasRight(data, board, 'edit', user);
  const posts = visiblePostsOf(data, board, user);
  // Reactions are filtered by this set so that those on hidden posts don't reach the reader.
  const postIds = new Set(posts.map(({ id }) => id));
  // `canIWrite` needs a user, so it is false without one, whatever the board's rights say.
  return {
    /** The number of the latest realtime message. This data already includes its change. */
    number: data.messages.length,
    wall,
    userId: user?.id ?? null,
    canIWrite: !!user && hasRight(data, board, 'write', user),
    canIEdit,
    canIAdminister: hasRight(data, board, 'administer', user),
    amICollaborator: getCollaboratorRight(board, user) !== 'none',
    sections: sectionsOf(data, board.id).map(sectionRecord),
    posts: posts.map((post) => pagePost(data, post, `/${wall.address}`, user?.id)),
    reactions: data.reactions.filter(({ postId }) => postIds.has(postId)).map(reactionRecord),
    drafts: data.drafts
      .filter(({ boardId, authorId }) => boardId === board.id && authorId === user?.id)
      .map(draftRecord),
  };
}
export type BoardPageState = ReturnType<typeof getBoardPageState>;
