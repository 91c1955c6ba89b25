import type { DisplayAttributes } from '@/surface/attachments/displayAttributes';
import type { EditingPost } from './store/PostModalState';

/** A post in the composer, for tests: a new one unless it has an id. */
export const aPost = (
  original: Partial<EditingPost['original']> = {},
  fields: Partial<EditingPost> = {},
): EditingPost => ({
  original: { cid: 'c_new', ...original },
  attachmentStatus: { type: 'unselected' },
  bodySelection: null,
  ...fields,
});

/** An attachment that has been described. */
export const attached = (url: string): EditingPost['attachmentStatus'] => ({
  type: 'uploaded',
  attributes: { url, content_category: 'photo' } as DisplayAttributes,
});
