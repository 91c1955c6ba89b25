import type { EditingPost, PostAttributes } from './PostModalState';

/**
 * Returns the given section ID. If that section has been deleted, returns the board's first section, because the post
 * wouldn't be visible in the deleted one. The service moves published posts to the first section as well.
 */
export function getExistingSectionId<Id extends number | null | undefined>(
  id: Id,
  sections: number[],
  previousSections: number[] = [],
): Id | number {
  const isGone =
    id &&
    sections.length > 0 &&
    !sections.includes(id) &&
    // An unknown section isn't necessarily deleted: the user may have just created it, and the page hasn't reported it
    // yet.
    (previousSections.length === 0 || previousSections.includes(id));
  return isGone ? sections[0]! : id;
}

export function moveToExistingSection(
  post: EditingPost,
  sections: number[],
  previousSections?: number[],
): EditingPost {
  const moved = <Fields extends Partial<PostAttributes>>(fields: Fields): Fields => {
    const { wall_section_id: id } = fields;
    const existing = getExistingSectionId(id, sections, previousSections);
    return existing === id ? fields : { ...fields, wall_section_id: existing };
  };
  return { ...post, original: moved(post.original), changes: post.changes && moved(post.changes) };
}
