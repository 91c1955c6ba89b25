import { toCamelCaseKeys } from '@/records/keyCase';
import type { Wish } from '@/records/Wish';
import type { EditingPost, PostAttributes } from './store/PostModalState';

/** A post of the board in the page's words. A poll is left out: the app reads only a part of it. */
export const fieldsOf = (wish: Wish): Partial<PostAttributes> => ({
  subject: wish.subject,
  body: wish.body,
  attachment: wish.attachment,
  attachment_caption: wish.attachmentCaption,
  color: wish.color,
  location_name: wish.locationName,
  location_point: wish.locationPoint as PostAttributes['location_point'],
  wall_section_id: wish.wallSectionId,
  scheduled_at: wish.scheduledAt?.toISOString() ?? null,
  sort_index: wish.sortIndex,
  rank: wish.rank,
});

/** Whether a post of the board says everything that its writer changed. */
export function holdsChanges(wish: Wish, { original, changes = {} }: EditingPost): boolean {
  const fields = fieldsOf(wish);
  return Object.entries(changes).every(([field, changed]) => {
    // What went along as it was is others' to change.
    if ((changed || null) === (original[field] || null)) return true;
    switch (field) {
      case 'subject':
      case 'body':
      case 'attachment_caption':
        return holdsText(fields[field], changed as string, original[field]);
      case 'wish_content':
        return (
          pollWords(wish.wishContent?.attachmentProps) ===
          pollWords(changes.wish_content?.attachment_props)
        );
      case 'scheduled_at':
        return isSameMoment(wish.scheduledAt, changed as string | null);
      // The service may round it. Its name says which place it is.
      case 'location_point':
        return true;
      default:
        return !(field in fields) || (fields[field] || null) === (changed || null);
    }
  });
}

type MaybeText = string | null | undefined;

/** The service may write the same words in its own way. Where only their look was changed, the old one must be gone. */
const holdsText = (now: MaybeText, changed: MaybeText, before: MaybeText) =>
  (now || '') === (changed || '') ||
  (wordsOf(now) === wordsOf(changed) && (now || '') !== (before || ''));

/** A text without what the service may write in another way: tags, entities and blanks. */
export const wordsOf = (text: MaybeText) => (text ?? '').replace(/<[^>]*>|&(#?\w+;)?|[\s<>]/g, '');

/** What a poll asks, and between what. */
export function pollWords(poll?: object | null): string {
  const { question = '', pollChoices = [] } = toCamelCaseKeys((poll ?? {}) as Poll);
  return [question, ...pollChoices.map(({ choiceText }) => choiceText)].map(wordsOf).join('|');
}
type Poll = { question?: string; poll_choices?: { choice_text: string }[] };

/** The service drops the date of a post once it has come. */
function isSameMoment(now: Date | null, changed: MaybeText): boolean {
  const [is, should] = [now?.getTime() ?? 0, changed ? Date.parse(changed) : 0];
  return Math.abs(is - should) < 1000 || (is === 0 && should <= Date.now());
}
