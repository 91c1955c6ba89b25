import { extractMarkdownText } from './Markdown';

it.each([
  ['Log in with Google', 'Log in with Google', ''],
  ['Log in with **Google** now', 'Log in with  now', 'Google'],
  ['a single * in between', 'a single  in between', ''],
  ['*begins with one', '', 'begins with one'],
])('splits "%s" into the plain text "%s" and the bold text "%s"', (text, plain, bold) => {
  const runs = extractMarkdownText(text);
  const textOf = (wanted: boolean) =>
    runs.flatMap(({ text, isBold }) => (isBold === wanted ? text : [])).join('');
  expect([textOf(false), textOf(true)]).toEqual([plain, bold]);
});
