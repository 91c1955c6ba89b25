import type { PollAttachmentProps } from '@/records/WishContent';
import { parseRichText } from '@/ui/text/richText';
import { attachedUrl, getPostToSave } from './postStatus';
import type { EditingPost } from './store/PostModalState';

/** Returns everything that the user has added to a post, as plain text. */
export function getPostText(post: EditingPost): string {
  const { subject, body, attachment, attachment_caption, wish_content } = getPostToSave(
    post,
    attachedUrl(post),
  );
  const bodyLines = parseRichText(body ?? '').map(({ text }) => text);
  const poll = wish_content?.attachment_props as Partial<PollAttachmentProps> | undefined;
  const choices = poll?.poll_choices?.map(({ choice_text }) => choice_text) ?? [];
  return [
    ...[subject, bodyLines.join(''), post.file?.name ?? attachment, attachment_caption],
    ...[poll?.question, ...choices],
  ]
    .filter(Boolean)
    .join('\n');
}
