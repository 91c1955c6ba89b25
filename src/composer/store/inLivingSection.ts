import type { EditingPost, PostAttributes } from './PostModalState';

/**
 * Out of a section that somebody has deleted a post goes to the first one, as the board's own posts do: else it would
 * be saved where nobody sees it.
 */
export function inLivingSection(
  post: EditingPost,
  sections: number[],
  before: number[] = [],
): EditingPost {
  const isGone = (id: number) =>
    sections.length > 0 &&
    !sections.includes(id) &&
    // The writer may have made it a moment ago, and the page has never told of it.
    (before.length === 0 || before.includes(id));
  const moved = <Fields extends Partial<PostAttributes>>(fields: Fields): Fields =>
    fields.wall_section_id && isGone(fields.wall_section_id)
      ? { ...fields, wall_section_id: sections[0] }
      : fields;
  return { ...post, original: moved(post.original), changes: post.changes && moved(post.changes) };
}
