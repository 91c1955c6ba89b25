import { parseMentionValue, type MentionValue } from '@/ui/mentions/mentionValue';
import { textToHtml } from '@/ui/text/richText';
import type { PostComment } from '../presenter/expandedPost';
import type { NewComment } from '../presenter/useCommentOperations';

type CommentDraft = { wishId: number; comment: MentionValue };

/** Comments are sent as HTML or, if the service doesn't support that, as plain text with a list of mentions. */
export function createCommentPayload(
  { wishId, comment }: CommentDraft,
  { isRichText, userHashid }: { isRichText: boolean; userHashid?: string },
): NewComment {
  if (isRichText) return { wishId, htmlBody: comment };
  const { plainText: body, parts } = parseMentionValue(comment);
  if (!userHashid) return { wishId, body };
  const mentions = parts.flatMap(({ data, position: { start, end } }) => {
    if (!data) return [];
    const { mentioneeId, mentioneeUsername, mentioneeDisplayName } = data;
    const person = { mentioneeId, mentioneeUsername, mentioneeDisplayName };
    const mention = { type: 'user' as const, ...person, mentionerId: userHashid };
    return [{ range: [start, end - 1] as [number, number], mention }];
  });
  return { wishId, body, mentions };
}

/** Returns a comment's text as HTML. Older comments have only plain text, so it is converted. */
export const getEditableValue = ({ htmlBody, body }: PostComment): MentionValue =>
  htmlBody ?? textToHtml(body);
