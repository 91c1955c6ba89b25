import type { DisplayAttributes } from '@/surface/attachments/displayAttributes';
import type { EditingPost } from './store/PostModalState';

/** Without an `id`, the post is new. */
export const aPost = (
  original: Partial<EditingPost['original']> = {},
  fields: Partial<EditingPost> = {},
): EditingPost => ({
  original: { cid: 'c_new', ...original },
  attachmentStatus: { type: 'unselected' },
  bodySelection: null,
  ...fields,
});

/** The status of an attachment whose details have loaded. */
export const loadedAttachment = (url: string): EditingPost['attachmentStatus'] => ({
  type: 'uploaded',
  attributes: { url, content_category: 'photo' } as DisplayAttributes,
});
