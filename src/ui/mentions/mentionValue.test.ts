/*
 * Checks the round trip between the visible text of a comment and its HTML value. The tests feed a
 * value through `parseMentionValue`, apply an edit or a suggestion to the parts, and parse the
 * result again, so they compare text and mention ranges instead of exact HTML. The cases
 * concentrate on ambiguous edits, where the old and new text alone don't show which characters
 * were typed.
 */
import { mentionToHtml } from '../text/richText';
import {
  generateValueFromPartsAndChangedText,
  generateValueWithAddedSuggestion,
  getMentionPartSuggestionKeywords,
  parseMentionValue,
} from './mentionValue';

const ann = {
  mentioneeId: 'h1',
  mentioneeUsername: 'ann',
  mentioneeDisplayName: 'Ann',
  mentionType: 'user',
  mentionerId: 'h2',
};
/**
 * A name full of characters that HTML must escape. It is 14 characters long, so after "Hi " its
 * range is 3 to 17.
 */
const quoted = { ...ann, mentioneeDisplayName: 'Ann "<b>" & Co' };

/**
 * Does what a text field does on each change: it knows only the old value and the whole new text,
 * not the position of the edit.
 */
const edit = (value: string, changedText: string) => {
  const { parts, plainText } = parseMentionValue(value);
  return generateValueFromPartsAndChangedText(parts, plainText, changedText);
};
const getMentions = (value: string) =>
  parseMentionValue(value)
    .parts.filter(({ data }) => data)
    .map(({ text, position }) => [text, position.start, position.end]);

it.each(['a < b & <b>c</b>', '&amp; "quoted"', 'two\n\nlines\n', ' blanks  ', ''])(
  'returns %j as it was typed',
  (text) => {
    const value = edit('', text);
    // Typed tags must be escaped, and a line break that follows another character must not stay
    // raw in the HTML.
    expect(value).not.toMatch(/<b>|[^<]\n/);
    expect(parseMentionValue(value).plainText).toBe(text);
  },
);

it('keeps a mentioned name that contains quotes and tags', () => {
  const { parts, plainText } = parseMentionValue(`Hi ${mentionToHtml(quoted)}!`);
  expect(plainText).toBe('Hi Ann "<b>" & Co!');
  expect(parts[1]).toMatchObject({ position: { start: 3, end: 17 }, data: quoted });
});

const A = mentionToHtml(ann);
// For "AAnn", the common start (1) and the common end (3) overlap in the old "Ann". An insertion
// at 1 would split the mention, so the one at 0 is chosen and the mention moves to 1–4.
it.each([
  ['typing before a mention keeps it', `x ${A}`, 'xy Ann', [['Ann', 3, 6]]],
  ['typing an "A" before "Ann" keeps the mention', A, 'AAnn', [['Ann', 1, 4]]],
  ['typing an "n" after "Ann" keeps the mention', A, 'Annn', [['Ann', 0, 3]]],
  ['deleting an "A" before "Ann" keeps the mention', `A${A}`, 'Ann', [['Ann', 0, 3]]],
  [
    'typing between two mentions of the same name keeps both',
    `${A}${A}`,
    'Ann Ann',
    [
      ['Ann', 0, 3],
      ['Ann', 4, 7],
    ],
  ],
  [
    'deleting a letter of the second mention keeps only the first',
    `${A} ${A}`,
    'Ann An',
    [['Ann', 0, 3]],
  ],
  ['typing inside a mention turns it into plain text', A, 'An-n', []],
  ['replacing the whole text removes all mentions', `${A} and ${A}`, 'x', []],
])('%s', (_, value, changedText, mentions) => {
  const changed = edit(value, changedText);
  // The text must match even where a mention is lost: only the link disappears, never what the
  // user typed.
  expect(parseMentionValue(changed).plainText).toBe(changedText);
  expect(getMentions(changed)).toEqual(mentions);
});

it.each([
  ['Hi @', 4, ''],
  ['Hi @an', 6, 'an'],
  ['Hi @ann ex', 10, 'ann ex'],
  ['Hi @ann said so', 15, undefined],
  ['Hi @an there', 6, 'an'],
  ['ann@corkel', 10, undefined],
  ['ありがとう@ann', 9, 'ann'],
  ['@an\nd', 5, undefined],
])('in %j with the caret at %i, the keyword is %j', (text, caret, keyword) => {
  const { parts, plainText } = parseMentionValue(text);
  const selection = { start: caret, end: caret };
  expect(getMentionPartSuggestionKeywords(parts, plainText, selection)).toBe(keyword);
  // A selected range never gives a keyword, even if it ends where a caret would give one.
  expect(
    getMentionPartSuggestionKeywords(parts, plainText, { start: 0, end: caret }),
  ).toBeUndefined();
});

it('replaces the keyword with a mention and a space, and keeps the other mentions', () => {
  const { parts } = parseMentionValue(`@an ${A}`);
  const suggestion = { ...quoted, mentioneeDisplayName: 'Anna' };
  const add = (caret: number) =>
    generateValueWithAddedSuggestion({
      suggestion,
      parts,
      selection: { start: caret, end: caret },
    });
  // The rest, " Ann", already starts with a space, so none is added. The text grows from 7 to 8
  // characters, which moves the old mention from 4–7 to 5–8.
  expect(parseMentionValue(add(3)!).plainText).toBe('Anna Ann');
  expect(getMentions(add(3)!)).toEqual([
    ['Anna', 0, 4],
    ['Ann', 5, 8],
  ]);
  expect(parseMentionValue(add(2)!).plainText).toBe('Anna n Ann');
  // At 7, the end of the text, "an Ann" would match as a keyword with one space, but it overlaps
  // the existing mention and is rejected.
  expect(add(8 - 1)).toBeUndefined();
});
