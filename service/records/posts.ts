/*
 * Converts stored posts, sections, comments and reactions into the records that the app receives,
 * and selects which posts and sections belong to a board. `visiblePostsOf` narrows the ordered
 * result of `postsOf` to what one reader may see. The record builders don't check access, so code
 * that serves a reader must filter the posts first.
 */
import { canSeePost } from '../access';
import type { Board, Comment, Post, Reaction, Section } from '../data/boards';
import type { Data } from '../data/data';
import type { User } from '../data/users';
import { boardPathOf } from './boards';
import { tenantHostOf, publicUserRecord } from './users';

/**
 * Describes a poll, a plain link or, with neither, an empty object. A poll wins if the post also
 * has an attachment.
 */
function attachmentProps({ content: { attachment }, poll, id }: Post, readerId?: number) {
  if (!poll) return attachment ? { url: attachment } : {};
  // Without a reader, the id 0 is looked up instead, so 0 must not occur among the voters.
  const hasVoted = poll.choices.some(({ voterIds }) => voterIds.includes(readerId ?? 0));
  return {
    type: 'poll',
    question: poll.question,
    poll_id: id,
    user_voted: hasVoted,
    closed_at: null,
    poll_choices: poll.choices.map((choice) => ({
      poll_choice_id: choice.id,
      choice_text: choice.text,
      total_votes: choice.voterIds.length,
      user_voted: choice.voterIds.includes(readerId ?? 0),
    })),
  };
}

/** Returns a post as this user sees it, with their own votes. */
export function postRecord(data: Data, post: Post, readerId?: number) {
  // The post's board must exist, because its tenant and path are needed for the permalink.
  const board = data.boards.find(({ id }) => id === post.boardId)!;
  const { content } = post;
  const page = `https://${tenantHostOf(data, board.tenantId)}/${boardPathOf(data, board)}`;
  // The content is spread first, so the fields below replace any of the same name. Subject and
  // body appear again in `wish_content`.
  return {
    ...content,
    id: post.id,
    wall_id: post.boardId,
    author_id: post.authorId,
    headline: content.subject,
    permalink: `${page}/wish/${post.id}`,
    row_id: null,
    col_id: null,
    row_span: 1,
    col_span: 1,
    is_content_hidden: false,
    position: { left: content.left, top: content.top },
    rank: null,
    label: null,
    created_at: post.createdAt,
    updated_at: post.updatedAt,
    content_updated_at: post.updatedAt,
    wish_content: {
      id: post.id,
      subject: content.subject,
      body: content.body,
      is_processed: true,
      version: 1,
      attachment_props: attachmentProps(post, readerId),
    },
  };
}

export const sectionRecord = ({ id, title, sortIndex, createdAt, updatedAt }: Section) => ({
  id,
  title,
  sort_index: sortIndex,
  created_at: createdAt,
  updated_at: updatedAt,
  color: null,
});

/**
 * Wraps each record in `attributes` and the list in `data`, unlike the bare records on a board's
 * page.
 */
export const sectionRecords = (data: Data, boardId: number) => ({
  data: sectionsOf(data, boardId).map((section) => ({ attributes: sectionRecord(section) })),
});

/**
 * Tags go first, so that an escaped "&lt;b&gt;" survives as visible text. The ampersand must be
 * decoded last: "&amp;lt;" then correctly gives "&lt;", not "<".
 */
export const toPlainText = (html: string) =>
  html
    .replace(/<[^>]*>/g, '')
    .replace(/&lt;/g, '<')
    .replace(/&gt;/g, '>')
    .replace(/&quot;/g, '"')
    .replace(/&#39;/g, "'")
    .replace(/&amp;/g, '&');

/**
 * Sends the comment both as plain text and as HTML. The commenting user must exist in
 * `data.users`.
 */
export const commentRecord = (data: Data, { id, postId, userId, ...comment }: Comment) => ({
  id,
  wish_id: postId,
  user_id: userId,
  body: toPlainText(comment.html),
  html_body: comment.html,
  created_at: comment.createdAt,
  updated_at: comment.updatedAt,
  user: publicUserRecord(data.users.find((user) => user.id === userId)!),
});

export const reactionRecord = ({ id, postId, userId, type, value, updatedAt }: Reaction) => ({
  id,
  wish_id: postId,
  user_id: userId,
  reaction_type: type,
  value,
  updated_at: updatedAt,
});

/** Returns the posts in their manual order, usually the newest first. A board's web page may sort them differently. */
export const postsOf = (data: Data, { id }: Pick<Board, 'id'>) =>
  data.posts
    .filter(({ boardId }) => boardId === id)
    .sort((a, b) => b.content.sort_index - a.content.sort_index);

export const visiblePostsOf = (data: Data, board: Board, user?: User) =>
  postsOf(data, board).filter((post) => canSeePost(data, board, post, user));

/**
 * Sorts upwards, while `postsOf` sorts downwards. `filter` returns a new array, so sorting leaves
 * the stored order alone.
 */
export const sectionsOf = (data: Data, boardId: number) =>
  data.sections
    .filter((section) => section.boardId === boardId)
    .sort((a, b) => a.sortIndex - b.sortIndex);
