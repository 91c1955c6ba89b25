import type { PollAttachmentProps } from '@/records/WishContent';
import { readRichText } from '@/ui/text/richText';
import { attachedUrl, savedPost } from './contentRules';
import type { EditingPost } from './store/PostModalState';

/** All that somebody has put into a post, as plain text. */
export function writtenText(post: EditingPost): string {
  const { subject, body, attachment, attachment_caption, wish_content } = savedPost(
    post,
    attachedUrl(post),
  );
  const bodyLines = readRichText(body ?? '').map(({ text }) => text);
  const poll = wish_content?.attachment_props as Partial<PollAttachmentProps> | undefined;
  const choices = poll?.poll_choices?.map(({ choice_text }) => choice_text) ?? [];
  return [
    ...[subject, bodyLines.join(''), attachment ?? post.file?.name, attachment_caption],
    ...[poll?.question, ...choices],
  ]
    .filter(Boolean)
    .join('\n');
}
