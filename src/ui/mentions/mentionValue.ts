import { parseRichText, mentionToHtml, textToHtml, type Mention } from '../text/richText';

/** The HTML of a comment that is being written, as sent to the service. Typed text is escaped. */
export type MentionValue = string;

export type TextSegment = {
  text: string;
  /** The part's range in the whole text. `end` is exclusive. */
  position: TextRange;
  data?: Mention & { original: string };
};

export type TextRange = { start: number; end: number };

/** Splits a value into its plain text and its parts. A part is either a mention or the text between mentions. */
export function parseMentionValue(value: MentionValue) {
  const parts: TextSegment[] = [];
  let plainText = '';
  for (const { text, mention } of parseRichText(value)) {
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

const overlaps = ({ start, end }: TextRange, { position }: TextSegment) =>
  start < position.end && end > position.start;

/** Returns the value after the user has edited the visible text. An edited mention becomes plain text. */
export function generateValueFromPartsAndChangedText(
  parts: TextSegment[],
  plainText: string,
  changedText: string,
): MentionValue {
  const mentions = parts.filter((part) => part.data);
  return createValue(changedText, parts, findChange(plainText, changedText, mentions));
}

/** Returns the range of the old text that was replaced. */
function findChange(before: string, after: string, mentions: TextSegment[]): TextRange {
  const shorter = Math.min(before.length, after.length);
  let sameStart = 0;
  while (sameStart < shorter && before[sameStart] === after[sameStart]) sameStart++;
  let sameEnd = 0;
  while (sameEnd < shorter && before.at(-1 - sameEnd) === after.at(-1 - sameEnd)) sameEnd++;

  const first = shorter - sameEnd;
  if (sameStart <= first) return { start: sameStart, end: before.length - sameEnd };

  // Different changes can lead to the same text: typing an "A" before "Ann" or after its first letter always gives
  // "AAnn". Choose a change that leaves the mentions intact.
  const length = Math.max(0, before.length - after.length);
  const changes = [sameStart, ...mentions.map(({ position }) => position.start - length)]
    .filter((start) => start >= first && start <= sameStart)
    .map((start) => ({ start, end: start + length }));
  return (
    changes.find((change) => !mentions.some((mention) => overlaps(change, mention))) ?? changes[0]!
  );
}

/**
 * Matches the name that is being typed after an "@", up to the caret. It may contain one space: "@ann ex". After a Latin
 * letter, the "@" belongs to an email address. Japanese, Chinese and Thai have no spaces between words, so their letters
 * may precede a name.
 */
const keywordPattern = /(?:^|[\s(]|[^!-\u024f])@([^\s@]*(?: [^\s@]*)?)$/;

/** Returns the name that is being typed at the caret, without the "@", or undefined if there is none. */
export function getMentionPartSuggestionKeywords(
  parts: TextSegment[],
  plainText: string,
  { start: caret, end }: TextRange,
): string | undefined {
  const keyword = keywordPattern.exec(plainText.slice(0, caret))?.[1];
  if (caret !== end || keyword === undefined) return undefined;
  const typed = { start: caret - keyword.length - 1, end: caret };
  return parts.some((part) => part.data && overlaps(typed, part)) ? undefined : keyword;
}

export type MentionInsertion = { suggestion: Mention; parts: TextSegment[]; selection: TextRange };

/** Returns the value with the name at the caret replaced by a mention, or undefined if no name is being typed. */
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
  const needsSpace = /^($|[\p{L}\p{N}])/u.test(rest);
  const name = suggestion.mentioneeDisplayName + (needsSpace ? ' ' : '');
  const mention = { start, end, html: mentionToHtml(suggestion) };
  return createValue(
    plainText.slice(0, start) + name + rest,
    parts,
    { start, end: selection.end },
    mention,
  );
}

/** Returns the new text as HTML, with the added mention and every old mention that the change didn't touch. */
function createValue(
  text: string,
  parts: TextSegment[],
  change: TextRange,
  added?: TextRange & { html: string },
): MentionValue {
  const lengthChange = text.length - (parts.at(-1)?.position.end ?? 0);
  const mentions = parts
    .filter((part) => part.data && !overlaps(change, part))
    .map(({ data, position: { start, end } }) => {
      const shift = start >= change.end ? lengthChange : 0;
      return { start: start + shift, end: end + shift, html: data!.original };
    });
  if (added) mentions.push(added);
  mentions.sort((one, other) => one.start - other.start);

  let value = '';
  let end = 0;
  for (const mention of mentions) {
    value += textToHtml(text.slice(end, mention.start)) + mention.html;
    end = mention.end;
  }
  return value + textToHtml(text.slice(end));
}
