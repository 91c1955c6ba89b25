import type { EditingPost, PostAttributes } from './PostModalState';

/**
 * Out of a section that somebody has deleted a post goes to the first one, as the board's own posts do: else it would
 * stand where nobody sees it.
 */
export function livingSection<Id extends number | null | undefined>(
  id: Id,
  sections: number[],
  before: number[] = [],
): Id | number {
  const isGone =
    id &&
    sections.length > 0 &&
    !sections.includes(id) &&
    // The writer may have made it a moment ago, and the page has never told of it.
    (before.length === 0 || before.includes(id));
  return isGone ? sections[0]! : id;
}

export function inLivingSection(
  post: EditingPost,
  sections: number[],
  before?: number[],
): EditingPost {
  const moved = <Fields extends Partial<PostAttributes>>(fields: Fields): Fields => {
    const { wall_section_id: id } = fields;
    const living = livingSection(id, sections, before);
    return living === id ? fields : { ...fields, wall_section_id: living };
  };
  return { ...post, original: moved(post.original), changes: post.changes && moved(post.changes) };
}
