import { readRichText, writeMention, writePlainText, type Mention } from '../text/richText';

/** A comment while it is written, as HTML: what the service is sent. Typed text is escaped in it. */
export type MentionValue = string;

export type MentionPart = {
  /** As it is shown. */
  text: string;
  /** In the whole text; the end does not belong to the part. */
  position: TextRange;
  data?: Mention & { original: string };
};

export type TextRange = { start: number; end: number };

/** Takes a value apart into what is edited and shown, and the people mentioned in it. */
export function parseMentionValue(value: MentionValue) {
  const parts: MentionPart[] = [];
  let plainText = '';
  for (const { text, mention } of readRichText(value)) {
    const start = plainText.length;
    plainText += text;
    const last = parts.at(-1);
    if (last && !last.data && !mention) {
      last.text += text;
      last.position.end = plainText.length;
    } else {
      parts.push({ text, position: { start, end: plainText.length }, data: mention });
    }
  }
  return { plainText, parts };
}

const touches = ({ start, end }: TextRange, { position }: MentionPart) =>
  start < position.end && end > position.start;

/**
 * The value after somebody edited the shown text. A mention that was edited becomes plain text, the others stay.
 */
export function generateValueFromPartsAndChangedText(
  parts: MentionPart[],
  plainText: string,
  changedText: string,
): MentionValue {
  const mentions = parts.filter((part) => part.data);
  return writeValue(changedText, parts, findChange(plainText, changedText, mentions));
}

/** The range of the old text that was replaced. */
function findChange(before: string, after: string, mentions: MentionPart[]): TextRange {
  const shorter = Math.min(before.length, after.length);
  let sameStart = 0;
  while (sameStart < shorter && before[sameStart] === after[sameStart]) sameStart++;
  let sameEnd = 0;
  while (sameEnd < shorter && before.at(-1 - sameEnd) === after.at(-1 - sameEnd)) sameEnd++;

  const first = shorter - sameEnd;
  if (sameStart <= first) return { start: sameStart, end: before.length - sameEnd };

  // An "A" typed before "Ann" could also be one typed behind her "A". Whatever spares the mentions is meant.
  const length = Math.max(0, before.length - after.length);
  const changes = [sameStart, ...mentions.map(({ position }) => position.start - length)]
    .filter((start) => start >= first && start <= sameStart)
    .map((start) => ({ start, end: start + length }));
  return (
    changes.find((change) => !mentions.some((mention) => touches(change, mention))) ?? changes[0]!
  );
}

/** The name that is being typed at the caret, behind an "@". It may have one blank, as "@ann ex". */
const keywordPattern = /(?:^|[\s(])@([^\s@]*(?: [^\s@]*)?)$/;

/** The keyword of the mention that is being typed at the caret; "" directly behind the "@". */
export function getMentionPartSuggestionKeywords(
  parts: MentionPart[],
  plainText: string,
  { start: caret, end }: TextRange,
): string | undefined {
  const keyword = keywordPattern.exec(plainText.slice(0, caret))?.[1];
  if (caret !== end || keyword === undefined) return undefined;
  const typed = { start: caret - keyword.length - 1, end: caret };
  return parts.some((part) => part.data && touches(typed, part)) ? undefined : keyword;
}

export type MentionInsertion = { suggestion: Mention; parts: MentionPart[]; selection: TextRange };

/** The value with the person in place of the keyword at the caret, or nothing when none is being typed. */
export function generateValueWithAddedSuggestion({
  suggestion,
  parts,
  selection,
}: MentionInsertion): MentionValue | undefined {
  const plainText = parts.map(({ text }) => text).join('');
  const keyword = getMentionPartSuggestionKeywords(parts, plainText, selection);
  if (keyword === undefined) return undefined;

  const start = selection.end - keyword.length - 1;
  const end = start + suggestion.mentioneeDisplayName.length;
  const rest = plainText.slice(selection.end);
  const needsBlank = /^($|[\p{L}\p{N}])/u.test(rest);
  const name = suggestion.mentioneeDisplayName + (needsBlank ? ' ' : '');
  const mention = { start, end, html: writeMention(suggestion) };
  return writeValue(
    plainText.slice(0, start) + name + rest,
    parts,
    { start, end: selection.end },
    mention,
  );
}

/** Writes the new text with the mentions that the change did not touch, and the one that it brought. */
function writeValue(
  text: string,
  parts: MentionPart[],
  change: TextRange,
  added?: TextRange & { html: string },
): MentionValue {
  const growth = text.length - (parts.at(-1)?.position.end ?? 0);
  const mentions = parts
    .filter((part) => part.data && !touches(change, part))
    .map(({ data, position: { start, end } }) => {
      const shift = start >= change.end ? growth : 0;
      return { start: start + shift, end: end + shift, html: data!.original };
    });
  if (added) mentions.push(added);
  mentions.sort((one, other) => one.start - other.start);

  let value = '';
  let end = 0;
  for (const mention of mentions) {
    value += writePlainText(text.slice(end, mention.start)) + mention.html;
    end = mention.end;
  }
  return value + writePlainText(text.slice(end));
}
