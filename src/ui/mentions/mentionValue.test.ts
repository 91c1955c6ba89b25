import { writeMention } from '../text/richText';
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
const quoted = { ...ann, mentioneeDisplayName: 'Ann "<b>" & Co' };

const edit = (value: string, changedText: string) => {
  const { parts, plainText } = parseMentionValue(value);
  return generateValueFromPartsAndChangedText(parts, plainText, changedText);
};
const people = (value: string) =>
  parseMentionValue(value)
    .parts.filter(({ data }) => data)
    .map(({ text, position }) => [text, position.start, position.end]);

it.each(['a < b & <b>c</b>', '&amp; "quoted"', 'two\n\nlines\n', ' blanks  ', ''])(
  'gives %j back as it was typed',
  (text) => {
    const value = edit('', text);
    expect(value).not.toMatch(/<b>|[^<]\n/);
    expect(parseMentionValue(value).plainText).toBe(text);
  },
);

it('keeps a name with quotes and tags in it', () => {
  const { parts, plainText } = parseMentionValue(`Hi ${writeMention(quoted)}!`);
  expect(plainText).toBe('Hi Ann "<b>" & Co!');
  expect(parts[1]).toMatchObject({ position: { start: 3, end: 17 }, data: quoted });
});

const A = writeMention(ann);
it.each([
  ['typing before', `x ${A}`, 'xy Ann', [['Ann', 3, 6]]],
  ['typing its first letter before it', A, 'AAnn', [['Ann', 1, 4]]],
  ['typing its last letter behind it', A, 'Annn', [['Ann', 0, 3]]],
  ['deleting its first letter before it', `A${A}`, 'Ann', [['Ann', 0, 3]]],
  [
    'typing between two of the same name',
    `${A}${A}`,
    'Ann Ann',
    [
      ['Ann', 0, 3],
      ['Ann', 4, 7],
    ],
  ],
  ['deleting in the second of two', `${A} ${A}`, 'Ann An', [['Ann', 0, 3]]],
  ['typing inside', A, 'An-n', []],
  ['replacing everything', `${A} and ${A}`, 'x', []],
])('%s keeps the right mentions', (_, value, changedText, mentions) => {
  const changed = edit(value, changedText);
  expect(parseMentionValue(changed).plainText).toBe(changedText);
  expect(people(changed)).toEqual(mentions);
});

it.each([
  ['Hi @', 4, ''],
  ['Hi @an', 6, 'an'],
  ['Hi @ann ex', 10, 'ann ex'],
  ['Hi @ann said so', 15, undefined],
  ['Hi @an there', 6, 'an'],
  ['ann@corkel', 10, undefined],
  ['@an\nd', 5, undefined],
])('in %j at %i the keyword is %j', (text, caret, keyword) => {
  const { parts, plainText } = parseMentionValue(text);
  const at = { start: caret, end: caret };
  expect(getMentionPartSuggestionKeywords(parts, plainText, at)).toBe(keyword);
  expect(
    getMentionPartSuggestionKeywords(parts, plainText, { start: 0, end: caret }),
  ).toBeUndefined();
});

it('puts a person in place of the keyword, with a blank behind, and keeps the others', () => {
  const { parts } = parseMentionValue(`@an ${A}`);
  const suggestion = { ...quoted, mentioneeDisplayName: 'Anna' };
  const add = (caret: number) =>
    generateValueWithAddedSuggestion({
      suggestion,
      parts,
      selection: { start: caret, end: caret },
    });
  expect(parseMentionValue(add(3)!).plainText).toBe('Anna Ann');
  expect(people(add(3)!)).toEqual([
    ['Anna', 0, 4],
    ['Ann', 5, 8],
  ]);
  expect(parseMentionValue(add(2)!).plainText).toBe('Anna n Ann');
  expect(add(8 - 1)).toBeUndefined();
});
